#pragma once
#include <string>

#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;

/// Shows the effects of battles.
class EffectSystem : public Component {
public:
    void BeginDamageEffect(const Ref<BattleCreature>& damagedCreature);
    void CreateDeadEffect(const std::string& DeadEffectPath, Vec3 position, const Ref<BattleCreature>& owner);
};
