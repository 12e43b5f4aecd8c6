#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class BattleCreature;
class Pool;

/// Shows the effects of battles.
class EffectSystem : public Component {
public:
    /// Effects that are used again and again, by their paths.
    static inline Static<Dictionary<std::string, Shared<Pool>>> EffectListDictionary = New;

    /// Gives the effect back to its pool when it is over.
    Routine EndLevelUpEffect(Ref<SceneObject> effect);
    void BeginDamageEffect(const Ref<BattleCreature>& damagedCreature);
    void CreateDeadEffect(const std::string& DeadEffectPath, Vec3 position, const Ref<BattleCreature>& owner);
};
