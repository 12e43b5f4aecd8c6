#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;

/// Uses the hero's skills by itself: the reserved one as soon as it can be used, and while the battle is
/// automatic the others by the player's preference.
class AutoBehavior : public Component {
public:
    static inline Static<bool> isAuto = false;
    static inline Static<bool> useSkillReserve = false;
    /// No other skill is used while one is reserved.
    static inline Static<bool> reservedSkillBlocksOtherSkiils = false;

    Ref<BattleCreature> Owner;

protected:
    void onCreated() override;
    void onShown() override;

private:
    Routine UseAutoSkill();
    bool CanChooseSkill();
    List<int> GetAvailableSkill(const List<int>& skills);
};
