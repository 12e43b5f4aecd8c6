#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The steps of a battle pass.
class BattlePassWindow : public Component {
public:
    static inline Static<Ref<BattlePassWindow>> Instance;
    void UpdateComponentList();
};
