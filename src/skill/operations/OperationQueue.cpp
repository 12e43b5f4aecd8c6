/*
 * Keeps the operations that a creature has fired until their delay is over, then finds their
 * targets and sends a clone to each living one. Add makes and reserves an operation, UpdateQueue
 * counts its time, and OnOperationReady picks the targets and hands them to CloneAndAddOperation,
 * which gives the clone to the target's OperationController with a delay of its own. A reservation
 * and its clones share one fire record and one uid. Firing can come back into this queue through
 * the owner's death, so the list is changed with care. Operations no longer held elsewhere are
 * blanked and pooled by skill for later reservations.
 */
#include "skill/operations/OperationQueue.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/base/Numbers.h"
#include "presentation/EffectSystem.h"
#include "presentation/WarningLineController.h"
#include "presentation/WarningObject.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationRuntimeFactory.h"
#include "skill/operations/ReservedOperationInfo.h"
#include "skill/operations/SkillModifierContainer.h"

namespace {
using Utility::Vector3;

// Limits the pool of one skill, and is also what the pending list is measured against.
constexpr int maxPoolSize = 100;
Static<Dictionary<int, List<Shared<OperationInfo>>>> OperationInfoPoolDictionary = New;

// Rows may give fewer numbers than are read here; the missing ones count as 0.
int entry(const List<int>& numbers, int index) {
    return index < numbers.count() ? numbers[index] : 0;
}

/// A reservation stays on the list while it is fired, and leaves it even when that fails.
struct FiredReservation {
    const List<Shared<ReservedOperationInfo>> reservations;
    const Shared<ReservedOperationInfo> reservation;
    // Runs on every way out of the loop body, a skip as well as an exception.
    ~FiredReservation() { reservations.remove(reservation); }
};
}  // namespace

// ---- Reservations

Shared<OperationInfo> OperationQueue::Add(const Shared<FiredOperationInfo>& firedInfo, int fixedDelayMs) {
    if (!firedInfo) return nullptr;
    // A limit below 1 means no limit. With a limit of 2 and two of the same skill and number on
    // the list, a third is refused with null.
    if (const int most = MaxAccCountOf(*firedInfo); most >= 1) {
        int reserved = 0;
        for (const auto& reservation : ReservedOperationList) {
            reserved +=
                reservation->OperationInfo->BelongsTo(firedInfo->SkillIndex(), firedInfo->OperationNo());
        }
        if (reserved >= most) return nullptr;
    }
    // No owner and uid 0: this makes a reservation, with a new uid and without a Runtime.
    const Shared<OperationInfo> operation = Create(firedInfo, nullptr, 0);
    Reserve(operation, fixedDelayMs);
    return operation;
}
// The same limit is used twice: for how many reservations may wait, and for how many targets one
// firing may reach. It is worked out anew on each call, so modifiers gained in between count.
int OperationQueue::MaxAccCountOf(const FiredOperationInfo& firedInfo) const {
    return Owner.SkillController->ModifierContainer->GetModifiedInt(
        firedInfo.SkillIndex(), firedInfo.OperationNo(), OperationFieldType::MaxAccCount, 0,
        firedInfo.OperationData->MaxAccCount);
}

void OperationQueue::Reserve(const Shared<OperationInfo>& operationInfo, int fixedDelayMs) {
    const auto reservation = make<ReservedOperationInfo>(ReservedOperationInfo{operationInfo, fixedDelayMs});
    ReservedOperationList.add(reservation);
    const auto row =
        EffectSystem::RowToShow(GameRoot::instance->ReserveOperationEffectDataContainer,
                                operationInfo->SkillIndex(), operationInfo->OperationNo(), &Owner);
    // The row is just for what is shown. Without it the operation is still reserved and will fire.
    if (!row) return;
    GameManager::EffectSystem->ReserveOperationEffect(operationInfo, &Owner, row);
    const Ref<WarningLineController> warnings = WarningLineController::Instance;
    if (row->HasWarningEffect && warnings) warnings->InstanceWarningObj(reservation);
}

void OperationQueue::UpdateQueue(int deltaTimeMs) {
    if (ReservedOperationList.isEmpty()) return;
    if (Owner.IsAlive()) return UpdateReserved(deltaTimeMs);
    // By index, since UpdateReserved removes from the list while this loop runs. Passing 0 lets no
    // time go by: what is due goes out, and Clear cancels the rest.
    for (int i = 0; i < ReservedOperationList.count(); ++i) {
        const Shared<SkillData> skill = ReservedOperationList[i]->OperationInfo->SkillData();
        if (skill && skill->SkillTriggerType == SkillTriggerType::OnDie) UpdateReserved(0);
    }
    Clear();
}

// What is fired may kill the owner, whose death comes back here while this still runs.
void OperationQueue::UpdateReserved(int deltaTimeMs) {
    // Collected first and fired afterwards, as firing changes the list that is walked here.
    List<Shared<ReservedOperationInfo>> ready;
    for (const auto& reservation : ReservedOperationList) {
        // It is on the list while it is being fired, so a nested run would meet it again.
        if (reservation->IsFired) continue;
        if (!reservation->IsReadyToFire()) {
            // After the end of the wave, one with a DelayTimeMs above 1000 is given up if it isn't
            // ready yet; one of exactly 1000 still waits.
            if (GameManager::WaveEnd && reservation->DelayTimeMs > 1000) {
                reservation->OperationInfo->Expired = true;
            }
            // An expired one joins the ready list too, not to be fired but to be taken off the
            // reservations below.
            if (!reservation->IsExpired()) {
                // Added after the readiness check, so this step's time counts from the next step
                // on.
                reservation->ElapsedTimeMs += deltaTimeMs;
                continue;
            }
        }
        if (!ready) ready = New;
        ready.add(reservation);
    }
    if (!ready) return;
    for (const auto& reservation : ready) {
        // Stands before the check below, so that a skipped reservation leaves the list as well.
        const FiredReservation fired{ReservedOperationList, reservation};
        // Asked again, because an earlier one in this loop may have killed the owner, and Clear
        // then expired the rest.
        if (reservation->IsFired || reservation->IsExpired()) continue;
        // Set before the call, or a nested run would fire it a second time.
        reservation->IsFired = true;
        OnOperationReady(reservation->OperationInfo);
    }
}

bool OperationQueue::CancelReserve(int64_t operationUid) {
    for (int i = 0; i < ReservedOperationList.count(); ++i) {
        // A holder of its own: after removeAt the list no longer keeps the operation alive, and
        // Expired is still to be set.
        const Shared<OperationInfo> operation = ReservedOperationList[i]->OperationInfo;
        if (operation->OperationUid != operationUid) continue;
        ReservedOperationList.removeAt(i);
        // Tells those who still hold it, such as the loop in UpdateReserved, that it won't fire.
        operation->Expired = true;
        break;
    }
    return false;
}
void OperationQueue::Clear() {
    if (ReservedOperationList.isEmpty()) return;
    // Walks a copy, as CancelReserve removes from the real list.
    for (const auto& reservation : ReservedOperationList.copy()) {
        CancelReserve(reservation->OperationInfo->OperationUid);
        CancelWarnings(reservation->OperationInfo->SkillIndex());
    }
}
// Matches by skill and not by uid, so all warnings of that skill go together. They are just marked
// here; the list itself is not changed.
void OperationQueue::CancelWarnings(int skillIndex) {
    const Ref<WarningLineController> warnings = WarningLineController::Instance;
    if (!warnings) return;
    for (const auto& warning : warnings->WarningList) {
        if (warning && warning->OperationInfo && warning->OperationInfo->SkillIndex() == skillIndex) {
            warning->IsCanceled = true;
        }
    }
}

// ---- A reservation is over

void OperationQueue::OnOperationReady(const Shared<OperationInfo>& operationInfo) {
    const OperationInfo& operation = *operationInfo;
    const FiredOperationInfo& fired = *operation.FiredInfo;
    // With this flag the condition is judged now, after the delay. If it fails, nothing is shown
    // and nobody is hit.
    if (operation.HasOperationFlag(OperationFlag::CheckConditionOnReady) &&
        !SkillController::CheckMeetCondition(*Owner.SkillController->ModifierContainer, fired.OperationData,
                                             operation.FiredInfo, fired.TargetCreature)) {
        return;
    }
    // The effect comes before the search for targets, so it is shown even when nobody is found.
    const auto row = EffectSystem::RowToShow(GameRoot::instance->FireOperationEffectDataContainer,
                                             operation.SkillIndex(), operation.OperationNo(), &Owner);
    if (row) GameManager::EffectSystem->FireOperationEffect(operationInfo, &Owner, row);

    const Creatures targets = FindTargets(operationInfo);
    const int most = MaxAccCountOf(fired);
    // Sorted only when there is a limit, since the order then decides who is left out.
    if (most >= 1) BattleCreatureContainer::SortBySkillDistance(&Owner, 0, targets);
    int count = 0;
    for (const auto& target : targets) {
        // Skipped before the count, so the excluded target uses up no place of the limit.
        if (operation.HasOperationFlag(OperationFlag::ExcludeTarget) && target == fired.TargetCreature) {
            continue;
        }
        if (most >= 1 && ++count > most) break;  // the dead count too
        CloneAndAddOperation(operation, target);
    }
}

// The radius goes before the type: Myself with a radius is an area around the owner, without one
// it is the owner alone. Ground types without a radius find nobody.
OperationQueue::Creatures OperationQueue::FindTargets(const Shared<OperationInfo>& operationInfo) const {
    const OperationInfo& operation = *operationInfo;
    if (operation.TargetType == OperationTargetType::None) return New;
    if (operation.RadiusMm >= 1) return FindTargetsInArea(operationInfo);
    if (operation.TargetType == OperationTargetType::Myself) return {&Owner};
    if (operation.TargetType != OperationTargetType::Target) return New;
    const Ref<BattleCreature> target = FindSingleTarget(operation);
    return target ? Creatures{target} : New;
}

// RetargetOnAdd searches in any case, RetargetOnAddIfDied only when the target is missing or dead.
// With neither, the old target is returned even if dead, and CloneAndAddOperation turns it down.
Ref<BattleCreature> OperationQueue::FindSingleTarget(const OperationInfo& operationInfo) const {
    const Ref<BattleCreature> target = operationInfo.TargetCreature();
    const bool isGone = !target || !target->IsAlive();
    if (!operationInfo.HasOperationFlag(OperationFlag::RetargetOnAdd) &&
        !(isGone && operationInfo.HasOperationFlag(OperationFlag::RetargetOnAddIfDied))) {
        return target;
    }
    return BattleCreatureContainer::FirstOf(BattleCreatureContainer::instance->FindSkillTargetCreature(
        &Owner, operationInfo.SkillData(), nullptr));
}

// Takes all creatures in a circle, keeps one side of the battle, and then narrows them by angle
// and width.
OperationQueue::Creatures OperationQueue::FindTargetsInArea(
    const Shared<OperationInfo>& operationInfo) const {
    const OperationInfo& operation = *operationInfo;
    const FiredOperationInfo& fired = *operation.FiredInfo;
    const TransformController& place = *Owner.TransformController;
    const bool isFromGround = operation.TargetType == OperationTargetType::FiredGround;
    // FiredGround keeps the place and direction recorded at firing; the other types use the
    // owner's present direction.
    const Vector3 direction = isFromGround ? fired.FiredDirection : place.Direction;
    const Vector3 offset{entry(operation.AreaOffsetMm, 0), entry(operation.AreaOffsetMm, 1), 0};

    Vector3 center = place.Position;
    if (isFromGround) {
        center = fired.FiredPosition;
    } else if (operation.TargetType == OperationTargetType::FiredTargetGround) {
        center = fired.FiredTargetPosition;
    } else if (operation.TargetType == OperationTargetType::Target) {
        // Follows the target to where it is now. The recorded position serves when there is no
        // target.
        center = fired.TargetCreature ? fired.TargetCreature->TransformController->Position
                                      : fired.FiredTargetPosition;
    }
    // The third number moves the centre along the direction, in thousandths of that vector; the
    // first two are plain x and y and don't turn with it. {100, 0, 500} with direction (0, 1000,
    // 0) shifts by (100, 500, 0).
    center += direction * entry(operation.AreaOffsetMm, 2) / 1000 + offset;

    Creatures targets =
        BattleCreatureContainer::instance->GetCreatureListOfRange(center, operation.RadiusMm, operationInfo);
    const bool isFriendly = IsFriendlyOperation(fired.SkillData->GetSkillTargetType(&Owner),
                                                fired.OperationData->TargetSelectType == "Opponent");
    targets = isFriendly ? BattleCreatureContainer::GetTeamInCreatureList(Owner.TeamType, targets)
                         : BattleCreatureContainer::GetOtherTeamInCreatureList(Owner.TeamType, targets);

    // Angle and width are measured from the firer's side, not from the centre of the circle, so
    // the forward offset is left out here.
    const Vector3 origin = (isFromGround ? fired.FiredPosition : place.Position) + offset;
    const Vector3 line = operation.ForcedDirection == Vector3::zero ? direction : operation.ForcedDirection;
    // 0 means no limit by angle. When a width is given too, a creature has to pass both.
    if (operation.Angle != 0) {
        targets = BattleCreatureContainer::GetCreatureListOfAngle(origin, line, targets, operation.Angle);
    }
    if (operation.Width >= 1) {
        targets = BattleCreatureContainer::GetCreatureListOfWidth(origin, line, targets, operation.Width);
    }
    return targets;
}
// The reverse flag swaps the sides: Myself gives the own team and, reversed, the others; any other
// type gives the others and, reversed, the own team.
bool OperationQueue::IsFriendlyOperation(SkillTargetType targetType, bool IsReverse) {
    return (targetType == SkillTargetType::Myself) != IsReverse;
}

// ---- Its way to a target

Shared<OperationInfo> OperationQueue::CloneAndAddOperation(const OperationInfo& operationInfo,
                                                           const Ref<BattleCreature>& targetCreature) {
    if (!targetCreature || !targetCreature->IsAlive()) return nullptr;
    // Not a copy of the fields: it is built again from the same fire record, so the firer's
    // modifiers apply as they are now. The uid is handed on to keep the firing together.
    const Shared<OperationInfo> clone =
        Create(operationInfo.FiredInfo, targetCreature, operationInfo.OperationUid);
    const List<int>& delays = operationInfo.DelayMs;
    // Entry 1 is the fixed part and entry 2 grows with the distance from the owner. Entry 3, if
    // given, adds the spread from the point of impact.
    int delay = GetDistanceDelayMs(&Owner, targetCreature, entry(delays, 1), entry(delays, 2));
    if (delays.count() > 3) delay += GetSpreadDelayMs(operationInfo, targetCreature, delays[3]);
    clone->LastDelayMs = delay;
    if (targetCreature->OperationController->Add(clone, delay) == OperationResult::Success) return clone;
    // Refused by the target. The clone and its Runtime may hold each other, so dropping the
    // pointer alone would not free them.
    clone->Close();
    return nullptr;
}
// Measures from where the operation took place, so creatures further from that point are reached
// later. With no target to measure from, nothing is added.
int OperationQueue::GetSpreadDelayMs(const OperationInfo& operationInfo,
                                     const Ref<BattleCreature>& targetCreature, int delayMs) {
    const FiredOperationInfo& fired = *operationInfo.FiredInfo;
    switch (operationInfo.TargetType) {
        case OperationTargetType::FiredTargetGround:
            return GetDistanceDelayMs(fired.FiredTargetPosition, targetCreature, 0, delayMs);
        case OperationTargetType::Myself:
            return GetDistanceDelayMs(fired.FiredPosition, targetCreature, 0, delayMs);
        default:
            return fired.TargetCreature ? GetDistanceDelayMs(fired.TargetCreature, targetCreature, 0, delayMs)
                                        : 0;
    }
}
int OperationQueue::GetDistanceDelayMs(const Ref<BattleCreature>& firedCreature,
                                       const Ref<BattleCreature>& targetCreature,
                                       int tableDistanceFixedDelayMs, int tableDistanceDelayMs) {
    return GetDistanceDelayMs(firedCreature->TransformController->Position, targetCreature,
                              tableDistanceFixedDelayMs, tableDistanceDelayMs);
}
// Adds tableDistanceDelayMs for every 10 units of length: a length of 30 with 100 fixed and 20 by
// distance gives 100 + 30 * 20 / 10 = 160 ms.
int OperationQueue::GetDistanceDelayMs(Vector3 firedPosition, const Ref<BattleCreature>& targetCreature,
                                       int tableDistanceFixedDelayMs, int tableDistanceDelayMs) {
    const Vec3 way = Vec3(firedPosition) - Vec3(targetCreature->TransformController->Position);
    return tableDistanceFixedDelayMs + toInt(way.length() * tableDistanceDelayMs / 10);
}

// ---- Operations are made, and used again

int64_t OperationQueue::UidOf(int creatureUid, int64_t firedBefore) {
    // Creature 7 gets 7,000,001 for its first and 8,000,000 for its millionth, just before the
    // first of creature 8. The next one starts a new lap at 4,000,000,007,000,001. The + 1 keeps
    // creature 0 from getting uid 0, which Create takes as a request for a new one.
    constexpr int64_t PerCreature = 1'000'000;
    constexpr int64_t Lap = 4'000'000'000'000'000;  // beyond the uids of all creatures
    return creatureUid * PerCreature + firedBefore % PerCreature + 1 + firedBefore / PerCreature * Lap;
}

Shared<OperationInfo> OperationQueue::Create(const Shared<FiredOperationInfo>& firedInfo,
                                             const Ref<BattleCreature>& operationOwner,
                                             int64_t operationUid) {
    if (!firedInfo) return nullptr;
    const Shared<OperationInfo> operation =
        CreateOperationInfo(firedInfo->SkillIndex(), static_cast<bool>(operationOwner));
    // Must be set before InitOperationData, which reads the row through it.
    operation->FiredInfo = firedInfo;
    operation->Creature = operationOwner;
    // The counter moves on only when a new uid is made, so clones use up none.
    operation->OperationUid = operationUid ? operationUid : UidOf(Owner.Uid, OperationUid++);
    operation->InitOperationData();
    if (!operationOwner) return operation;
    // Comes after InitOperationData because a modifier may have changed the Type. Init gets the
    // operation with its creature and values already in place.
    operation->Runtime = GameRoot::instance->OperationRuntimeFactory->Create(operation->Type);
    if (operation->Runtime) operation->Runtime->Init(operation);
    return operation;
}
// Operations that go onto a creature are made new; reservations may come from the pool of their
// skill.
Shared<OperationInfo> OperationQueue::CreateOperationInfo(int skillIndex, bool useNewOperation) {
    const auto* pool = useNewOperation || !GameManager::UseOperationPool
                           ? nullptr
                           : OperationInfoPoolDictionary->find(skillIndex);
    if (!pool || pool->isEmpty()) return New;
    // Held here before it leaves the pool, so that it stays alive.
    const Shared<OperationInfo> operation = pool->last();
    pool->removeAt(pool->count() - 1);
    return operation;
}

void OperationQueue::AddPendingReleaseOperation(const Shared<OperationInfo>& operationInfo) {
    const Ref<BattleCreature> holder = operationInfo->Creature;
    // One without a living holder is not queued for reuse and goes away with its last holder.
    if (pendingReleaseList->count() <= maxPoolSize && holder && holder->IsAlive()) {
        pendingReleaseList->add(operationInfo);
    }
}
void OperationQueue::ReleaseOperationInfo(const Shared<OperationInfo>& operationInfo) {
    // The caller's own pointer counts as one, so a second one means that somebody else still reads
    // it, and blanking it would change what they see.
    if (operationInfo.holders() > 1) return;  // still shown somewhere
    // The skill has to be read before the blanking below, which drops FiredInfo and would turn the
    // key into 0.
    const List<Shared<OperationInfo>>& pool =
        OperationInfoPoolDictionary->obtain(operationInfo->SkillIndex(), New);
    if (pool.count() >= maxPoolSize) return;
    // A runtime should be gone by now. It is reported, and the blanking lets go of it.
    if (operationInfo->Runtime) DebugLog::LogError("RunTime Exist");
    *operationInfo = OperationInfo();
    // Goes in blank, so CreateOperationInfo can hand it out without clearing it.
    pool.add(operationInfo);
}
