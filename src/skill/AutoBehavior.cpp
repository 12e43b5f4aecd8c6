/*
 * Polls for a skill to use, in a coroutine that starts when the component is shown. CanChooseSkill
 * first gives a reserved skill its turn and then tells whether an automatic one may follow.
 * GetAvailableSkill narrows a preference group to the skills that can be used now, and one of them
 * is drawn at random. The switches are static, so they hold for every instance.
 */
#include "skill/AutoBehavior.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/SkillUseResult.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "growth/skills/SkillInfoWindow.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "platform/SceneObject.h"
#include "skill/SkillController.h"
#include "skill/UsingSkillInfo.h"
#include "stage/LoadingSystem.h"

COMPONENT(AutoBehavior);

void AutoBehavior::onCreated() {
    Owner = object().get<BattleCreature>();
}
void AutoBehavior::onShown() {
    startRoutine(UseAutoSkill());
}

Routine AutoBehavior::UseAutoSkill() {
    using enum SkillListData::AutoPrefer;
    while (true) {
        // This comes first because CanChooseSkill reads Owner without a test of its own.
        if (!Owner || (Player::Instance && Player::Instance->InCutScene)) {
            co_await Wait{1};
            continue;
        }
        if (CanChooseSkill()) {
            // One pass can use a skill from each group: after a use it pauses, then goes on to the
            // next group and checks that group's skills only then.
            for (const auto prefer : {More, Normal, Less}) {
                const List<int> skills = GetAvailableSkill(SkillInfoWindow::GetAutoPrefer(prefer));
                if (skills.isEmpty()) continue;
                // The upper bound is the last index, so three skills give 0 to 2; the test for an
                // empty list keeps it from being -1.
                const int chosen = skills[Probability::RandomRange(0, skills.count() - 1)];
                Owner->SkillController->UseSkillByIndex(chosen, true, false);
                co_await Wait{0.1f};
            }
        }
        // Needed even when nothing was used: without it the loop would spin and never give control
        // back.
        co_await Wait{0.1f};
    }
}

/// The reserved skill comes first.
bool AutoBehavior::CanChooseSkill() {
    SkillController& skills = *Owner->SkillController;
    // A base attack in progress does not hold a skill back; any other skill does.
    if (skills.UsingSkillInfo && !skills.UsingSkillInfo->IsBaseAttack) return false;
    if (GameManager::WaveEnd || LoadingSystem::_StartLoading) return false;
    if (useSkillReserve && skills.reservedSkillData) {
        if (skills.CanUseReserveSkill()) {
            skills.FireReserveSkill();
            // The reserved skill has taken this turn, so no automatic one is chosen as well.
            return false;
        }
        if (reservedSkillBlocksOtherSkiils) return false;
    }
    // isAuto is asked only here, so a reserved skill is fired even when the battle is not
    // automatic.
    return isAuto && !GameRoot::instance->SkillUIManager->SelectSkillSlotList.isEmpty();
}

List<int> AutoBehavior::GetAvailableSkill(const List<int>& skills) {
    List<int> available = New;
    for (int index : skills) {
        const auto skill = GameRoot::instance->SkillDataContainer.get(index);
        if (Owner->SkillController->CanUseSkill(skill, nullptr, true, false) == SkillUseResult::Success) {
            available.add(index);
        }
    }
    return available;
}
