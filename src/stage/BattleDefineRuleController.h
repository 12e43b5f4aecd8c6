#pragma once
#include "platform/Component.h"

/// The rules of the present battle: its time, its goal, and what the screen shows of them.
class BattleDefineRuleController : public Component {
public:
    void EndBattleFromOtherReason();
    void UpdateDungeonUI(bool forcedUpdate);
};
