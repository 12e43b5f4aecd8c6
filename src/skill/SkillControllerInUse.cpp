// Skills that take time, the base attack among them.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/SkillUseResult.h"
#include "battle/StatController.h"
#include "battle/StatData.h"
#include "battle/TransformController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/ReservedOperationInfo.h"

using Creatures = SkillController::Creatures;

// ---- The skill in use

void SkillController::UpdateUsingDurationalSkill(int deltaTimeMs) {
    // The local handle keeps this use alive after StopUsingDurationalSkill has cleared the member,
    // because UseNextSkill still needs it at the end.
    const Shared<::UsingSkillInfo> use = UsingSkillInfo;
    if (!use) return;
    // Stopping as a cancel also withdraws what the skill has reserved for later, unless it is the
    // base attack.
    if (!use->SkillData || !Owner.IsAlive() || GameManager::WaveEnd) return StopUsingDurationalSkill(true);
    StatController& stats = *Owner.StatController;
    // Speed scales the passing time, not the tick moments: if 100 ms become 150, a tick at 300 ms
    // is due after two updates instead of three.
    use->Update(use->IsBaseAttack ? stats.MultiplyAttackSpeed(deltaTimeMs)
                                  : stats.MultiplyCastingSpeed(deltaTimeMs));
    // Checked before the ticks, so a use that has lost its targets fires nothing more. It counts
    // as an ordinary end, and reserved operations stay.
    if (!WatchTargets(*use)) return StopUsingDurationalSkill(false);

    const auto& ticks = use->SkillTickTimeList;
    // A long frame can pass several ticks. With ticks at 200 and 500 and the elapsed time going
    // from 150 to 600, both fire now, in order. The list must ascend, since a tick waits for those
    // before it.
    while (use->TickIndex < ticks.count() && use->ElapsedTimeMs >= ticks[use->TickIndex]->TickMs) {
        FireUsingDurationalSkill(ticks[use->TickIndex]);
        ++use->TickIndex;
    }
    if (use->IsUsing()) return;
    // The slot is emptied first; the other way round, a use that UseNextSkill put into it would be
    // wiped.
    StopUsingDurationalSkill(false);
    UseNextSkill(use, false);
}

/// False when the targets are dead and all others too far for the base attack.
bool SkillController::WatchTargets(const ::UsingSkillInfo& use) {
    Creatures targets = use.FiredTargetCreatures;
    // The loop ends at the first living target. An empty or null list skips it, and the use goes
    // on.
    for (int i = 0; targets && i < targets.count(); ++i) {
        if (targets[i] && targets[i]->IsAlive()) break;
        // Reached for a null or dead target. Only TargetTooFar ends the use; other refusals, such
        // as a cooldown, let it run on. The call can refill targets, which ViewFirst then works
        // with.
        if (CanUseSkill(baseSkillData, targets, nullptr, false, false) == SkillUseResult::TargetTooFar) {
            return false;
        }
    }
    if (use.SkillData->ViewTargetWhileUse) ViewFirst(targets);
    return true;
}

void SkillController::FireUsingDurationalSkill(const Shared<SkillTickTime>& tickTime) {
    const Shared<::UsingSkillInfo> use = UsingSkillInfo;
    if (!use || !use->SkillData) return;
    Creatures targets = use->UsedTargetCreatures;
    // Targets found anew are stored in FiredTargetCreatures, so WatchTargets follows them from the
    // next update. Without the flag, or after the end of the wave, the tick goes to
    // UsedTargetCreatures.
    if (use->SkillData->RetargetOnFire && !GameManager::WaveEnd) {
        targets = BattleCreatureContainer::instance->FindSkillTargetCreature(&Owner, use->SkillData, nullptr);
        use->FiredTargetCreatures = targets;
        if (use->SkillData->ViewTargetWhileUse) ViewFirst(targets);
    }
    FireSingleSkill(*use, tickTime, targets, {});
}

void SkillController::StopUsingDurationalSkill(bool isCancel) {
    if (!UsingSkillInfo) return;
    // Only a break-off withdraws reserved operations. After a normal end they still come, and
    // those of a base attack are left alone in both cases.
    if (isCancel && !UsingSkillInfo->IsBaseAttack && UsingSkillInfo->SkillData) {
        CancelReserved(UsingSkillInfo->SkillData->Index);
    }
    UsingSkillInfo = nullptr;
}
void SkillController::CancelReserved(int skillIndex) {
    // The uids are gathered first, so that the reserved list is not walked while CancelReserve
    // changes it.
    List<int64_t> uids = New;
    for (const auto& reserved : OperationQueue->ReservedOperationList) {
        const OperationInfo& operation = *reserved->OperationInfo;
        // Operations of the same skill without the CancelReserve flag stay reserved.
        if (operation.SkillIndex() == skillIndex &&
            operation.HasOperationFlag(OperationFlag::CancelReserve)) {
            uids.add(operation.OperationUid);
        }
    }
    for (const int64_t uid : uids) OperationQueue->CancelReserve(uid);
    if (!uids.isEmpty()) ::OperationQueue::CancelWarnings(skillIndex);
}

// The index is ignored: whatever is in use is broken off, a base attack included.
void SkillController::CancelSkill(int) {
    StopUsingDurationalSkill(true);
}
void SkillController::CancelBaseAttack() {
    if (UsingSkillInfo && UsingSkillInfo->IsBaseAttack) StopUsingDurationalSkill(true);
}

// ---- The base attack

void SkillController::UpdateBaseAttack() {
    const bool isSteered = Owner.IsPlayer(true) && ::TransformController::PlayerForceMove();
    if (UsingSkillInfo || isSteered || Owner.isDummy()) return;
    // Looked up on first need and then kept. An index of 0 means that the creature has no base
    // attack.
    if (!baseSkillData && Owner.CreatureData->BaseSkillIndex) {
        baseSkillData = GameRoot::instance->SkillDataContainer.get(Owner.CreatureData->BaseSkillIndex);
    }
    // FireAutoSkill stands last because it already fires: it may run only when a base attack would
    // be allowed, and its success takes the place of one.
    if (!baseSkillData || !CanFireBaseAttack() || FireAutoSkill()) return;

    const Creatures targets =
        BattleCreatureContainer::instance->FindSkillTargetCreature(&Owner, baseSkillData, nullptr);
    if (targets.isEmpty()) return;
    // During the cooldown the creature still closes in and turns, so that it can strike once the
    // cooldown is over.
    if (CoolTimeManager->IsInCooltime(baseSkillData->Index)) {
        ApproachToBaseAttack(*baseSkillData, targets.first());
        return;
    }
    const SkillUseResult result = CanUseSkill(baseSkillData, targets, false, false);
    // TargetTooFar is let through because the approach below deals with it.
    if (result != SkillUseResult::Success && result != SkillUseResult::TargetTooFar) return;
    if (ApproachToBaseAttack(*baseSkillData, targets.first())) return;
    FireSkill(baseSkillData, Owner.GetUserSkillLevel(*baseSkillData), nullptr, targets, nullptr, true, true);
}

bool SkillController::CanFireBaseAttack() const {
    return Owner.IsAlive() && !GameManager::WaveEnd && !UsingSkillInfo &&
           !Owner.TransformController->IsManualMoving();
}

/// The passive skills that a creature uses by itself instead of its base attack. The last that can be used is
/// it.
bool SkillController::FireAutoSkill() {
    Shared<SkillData> chosen;
    Creatures chosenTargets;
    for (const auto& passive : PassiveSkillContainer->GetAllPassiveSkills()) {
        if (passive->TriggerType != SkillTriggerType::OnAuto) continue;
        if (!PassiveSkillContainer->GetPassiveEnabled(passive->SkillData)) continue;
        Creatures targets;
        // Each round has its own target list, so a refused skill cannot disturb the targets of the
        // one chosen before.
        if (CanUseSkill(passive->SkillData, targets, nullptr, false, false) != SkillUseResult::Success)
            continue;
        chosen = passive->SkillData;
        chosenTargets = targets;
    }
    if (!chosen) return false;
    if (chosen->IsDurationalSkill()) ViewFirst(chosenTargets);
    // A level of 0 is raised to 1 here, whereas UseSkillByTrigger skips such a skill.
    FireSkill(chosen, std::max(Owner.GetUserSkillLevel(*chosen), 1), nullptr, chosenTargets, nullptr, false,
              false);
    return true;
}

// True means that the creature is not yet in place and must not strike. The target must not be
// null.
bool SkillController::ApproachToBaseAttack(const SkillData& baseSkill, const Ref<BattleCreature>& target) {
    TransformController& body = *Owner.TransformController;
    const Utility::Vector3 targetPosition = target->TransformController->Position;
    const int range = baseSkill.GetMaxRangeMm(&Owner);
    if (BattleCreatureContainer::IsInSkillRange(&Owner, target, range) == SkillUseResult::Success) {
        body.ViewPosition(targetPosition);
        if (Owner.IsAi()) Owner.SetChaseState();
        return false;
    }
    // An AI creature that cannot see its target goes on to its patrol destination at a third of
    // its speed, rounded down: 1000 becomes 333. With the patrol complete it gets no order to
    // move, but the attack still waits.
    if (Owner.IsAi() &&
        !Owner.IsPlayerInSight(Vec3(body.Position), Vec3(targetPosition), body.UpdateAttackSight())) {
        constexpr int ApproachDistanceMm = 200;
        const int64_t speed = Owner.CreateInfo->StatData->GetStat(StatType::MoveSpeed) / 3;
        if (!body.patrolComplete) {
            body.MoveToPosition(body.GetPatrolDestination(), ApproachDistanceMm, static_cast<int>(speed), 0,
                                false);
        }
        return true;
    }
    body.MoveToCreature(target, range, 0, 0);
    return true;
}
