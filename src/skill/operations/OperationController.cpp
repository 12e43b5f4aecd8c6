/*
 * Runs the life of the operations on one creature: they wait out a delay or begin at once, are
 * held by uid while they last, and end by time, by the wave's end or by removal. A step serves the
 * delayed ones before the live ones, so one that begins from the delay list already gets the time
 * of that same step. Live operations that end go through RemoveOperationInfo, which takes them out
 * of the dictionary before OnEndOperation runs. The owner is held by reference and must outlive
 * its controller.
 */
#include "skill/operations/OperationController.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/BossHpBarController.h"
#include "battle/StateController.h"
#include "battle/StateData.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "presentation/EffectSystem.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillModifierContainer.h"

namespace {
/// Longer ones never end by time.
constexpr int LongestDurationMs = 999'998;

bool isOfStartPassive(const OperationInfo& operation) {
    const Shared<SkillData> skill = operation.SkillData();
    return skill && skill->SkillTriggerType == SkillTriggerType::OnStart;
}
/// The wave's end takes what creatures have fired, but for what works from the start or for ever.
bool survivesWaveEnd(const OperationInfo& operation) {
    return operation.HasOperationFlag(OperationFlag::IsSticky) && operation.DurationMs > LongestDurationMs;
}
bool isHaltedByWaveEnd(const OperationInfo& operation) {
    // The firer need only have been set, so an operation whose firer has gone since is halted as
    // well, while one that never had a firer runs on.
    return GameManager::WaveEnd && operation.FiredInfo && operation.FiredInfo->FiredCreature.wasSet() &&
           !isOfStartPassive(operation);
}
/// Its skill takes time, and its firer has stopped using it.
bool outlivesUse(const OperationInfo& operation) {
    if (!operation.HasOperationFlag(OperationFlag::WhileSkillUse)) return false;
    const Shared<SkillData> skill = operation.SkillData();
    // A skill that takes no time has no use to outlive, so WhileSkillUse changes nothing for it.
    if (!skill || !skill->IsDurationalSkill()) return false;
    const Ref<BattleCreature> firer = operation.FiredCreature();
    const auto use = firer ? firer->SkillController->UsingSkillInfo : nullptr;
    // A firer that has gone, uses nothing or has moved on to another skill counts as having
    // stopped.
    return !use || use->SkillData != skill;
}
bool isOver(const OperationInfo& operation) {
    if (operation.IsWithdrawn || outlivesUse(operation)) return true;
    // Above 999,998 ms neither Expired nor the duration counts, so an operation of 999,999 ms
    // lasts until it is withdrawn, outlives its use or is removed from outside.
    return operation.DurationMs <= LongestDurationMs && (operation.Expired || operation.IsDurationEnded());
}

/// Lists of what a step has to do are made when there is something to do.
template <class T>
void note(List<T>& list, const T& value) {
    // A default list is null rather than empty, which is why callers can test the list itself to
    // see if anything was noted.
    if (!list) list = New;
    list.add(value);
}
}  // namespace

OperationController::~OperationController() {
    // Operations are closed here without OnEndOperation, so this path starts none of its end
    // effects.
    DropDelayed([](const OperationInfo&) { return true; });
    for (const auto& [uid, operation] : OperationDictionary) operation->Close();
}

// ---- Begin and end

OperationResult OperationController::Add(const Shared<OperationInfo>& operationInfo, int delayMs) {
    if (!operationInfo) return OperationResult::Fail;
    // Without a delay the caller gets the real result. A queued operation reports Success before
    // immunity, hit chance and conditions have been checked; a later refusal is seen only by
    // UpdateDelayed.
    if (delayMs < 1) return Begin(operationInfo);
    operationInfo->ElapsedDelayTimeMs = 0;
    DelayedOperationList.add(operationInfo);
    return OperationResult::Success;
}

OperationResult OperationController::Begin(const Shared<OperationInfo>& operationInfo) {
    if (!operationInfo || operationInfo->OperationUid == 0) return OperationResult::Fail;
    OperationInfo& operation = *operationInfo;
    if (operation.DurationMs > 0) operation.InitFinalOperationDurationMs();
    const Ref<BossHpBarController> bossBar = BossHpBarController::Instance;
    // Comes before the checks for immunity and hit chance, so an operation that is then refused
    // has still been passed to the boss's gauge.
    if (bossBar && bossBar->BossTacticData) bossBar->ApplyCCGauge(operationInfo);

    if (IsImmuneToCcOperation(operation)) return OperationResult::Immune;
    if (CheckOperationHitChance(operation)) return OperationResult::Miss;
    if (operation.HasOperationFlag(OperationFlag::CheckConditionOnBegin)) {
        const Ref<BattleCreature> firer = operation.FiredCreature();
        // CheckMeetCondition needs a container to refer to, so an empty one stands in when the
        // firer has gone.
        const auto modifiers =
            firer ? firer->SkillController->ModifierContainer : make<SkillModifierContainer>();
        if (!SkillController::CheckMeetCondition(*modifiers, operation.OperationData(), operation.FiredInfo,
                                                 &Owner)) {
            return OperationResult::Fail;
        }
    }
    // An instant operation begins and ends within this call and does not enter the dictionary, so
    // HasOperation and RemoveOperationInfo cannot find it.
    if (operation.DurationMs < 1) {
        OnBeginOperation(operationInfo);
        OnEndOperation(operationInfo);
        return OperationResult::Success;
    }
    if (OperationDictionary.contains(operation.OperationUid)) return OperationResult::Fail;
    // Added before it begins, so that what its runtime does in Begin can already find this
    // operation or remove it.
    OperationDictionary.add(operation.OperationUid, operationInfo);
    OnBeginOperation(operationInfo);
    return OperationResult::Success;
}

bool OperationController::IsImmuneToCcOperation(const OperationInfo& operationInfo) const {
    const Shared<StateData> state = operationInfo.StateData();
    if (!state || !state->IsCc) return false;
    const ::StateController& states = *Owner.StateController;
    return states.IsImmuneCc() || Owner.BattleCreatureData->CanIgnoreState(state->StateType) ||
           states.IsImmuneToState(state->StateType);
}
bool OperationController::CheckOperationHitChance(const OperationInfo& operationInfo) {
    return !Probability::Random1000(operationInfo.HitChance == 0 ? 1000.0f : operationInfo.HitChance);
}

void OperationController::OnBeginOperation(const Shared<OperationInfo>& operationInfo) {
    // This copy keeps the runtime alive through Begin: if the operation is removed meanwhile,
    // OnEndOperation takes the pointer out of operationInfo.
    const Shared<IOperationRuntime> runtime = operationInfo->Runtime;
    if (!runtime) return;
    runtime->Begin();

    const Ref<BattleCreature> firer = operationInfo->FiredCreature();
    // This also decides on the down motion below, which is started on the owner and not through
    // EffectSystem.
    if (!EffectSystem::CanShow(firer)) return;
    EffectSystem& effects = **GameManager::EffectSystem;
    switch (operationInfo->Type) {
        case OperationType::Stun:
            effects.BeginStunEffect(operationInfo);
            break;
        case OperationType::Frozen:
            effects.BeginFrozenEffect(operationInfo);
            break;
        case OperationType::Down:
        case OperationType::BossDown:
            Owner.StartDownMotion(static_cast<float>(operationInfo->GetBreakDurationMs()), false);
            break;
        default:
            break;
    }
    const auto row = GameRoot::instance->BeginOperationEffectDataContainer.get(
        std::pair(operationInfo->SkillIndex(), operationInfo->OperationNo()));
    if (row) effects.BeginOperationEffect(operationInfo, firer, row);
}

void OperationController::OnEndOperation(const Shared<OperationInfo>& operationInfo) {
    operationInfo->Expired = true;
    // What it does as it ends may ask for its end again.
    if (const auto runtime = std::exchange(operationInfo->Runtime, nullptr)) runtime->End();
    // Comes after End, which may still need the operation. The lines below read it too, so this
    // call may only line it up for release.
    if (GameManager::UseOperationPool) OperationQueue::AddPendingReleaseOperation(operationInfo);

    const Ref<BattleCreature> firer = operationInfo->FiredCreature();
    const auto row =
        EffectSystem::RowToShow(GameRoot::instance->EndOperationEffectDataContainer,
                                operationInfo->SkillIndex(), operationInfo->OperationNo(), firer);
    if (row && !row->IsProjectile) {
        GameManager::EffectSystem->EndOperationEffect(operationInfo, firer, row, nullptr);
    }
}

// ---- One battle step

void OperationController::UpdateOperationController(int deltaTimeMs) {
    if (!DelayedOperationList.isEmpty()) UpdateDelayed(deltaTimeMs);
    if (!OperationDictionary.isEmpty()) UpdateLive(deltaTimeMs);
}

void OperationController::UpdateDelayed(int deltaTimeMs) {
    List<Shared<OperationInfo>> ready;
    for (const auto& operation : DelayedOperationList) {
        operation->UpdateDelay(deltaTimeMs);
        // The wave's end makes each delayed operation due in this step, whatever is left of its
        // delay.
        if (GameManager::WaveEnd) operation->Expired = true;
        if (GameManager::WaveEnd || operation->IsReady()) note(ready, operation);
    }
    if (!ready) return;
    // Works from the separate list, because Begin may add to DelayedOperationList or drop from it.
    // Each operation leaves that list before it begins.
    for (const auto& operation : ready) {
        if (!DelayedOperationList.remove(operation)) continue;  // withdrawn by one before it
        // A dead owner still receives sticky operations; the others are closed without beginning.
        const bool isWanted = Owner.IsAlive() || operation->HasOperationFlag(OperationFlag::IsSticky);
        if (!isWanted || Begin(operation) != OperationResult::Success) operation->Close();
    }
}

void OperationController::UpdateLive(int deltaTimeMs) {
    List<int64_t> over;
    List<Shared<OperationInfo>> ticking;
    for (const auto& [uid, operation] : OperationDictionary) {
        // Tested before the step's length, so that a step of 0 ms still clears operations at the
        // wave's end. A halted one that survives gets neither time nor ticks.
        if (isHaltedByWaveEnd(*operation)) {
            if (!survivesWaveEnd(*operation)) note(over, uid);
            continue;
        }
        if (deltaTimeMs == 0) continue;
        if (isOver(*operation)) {  // since its last tick
            note(over, uid);
            continue;
        }
        operation->ElapsedTimeMs += deltaTimeMs;
        if (operation->TickTimeMs >= 1) {
            operation->TickedTimeMs += static_cast<float>(deltaTimeMs);
            // With a tick time of 500 and steps of 200, the count goes 200, 400, 600 and ticks on
            // the third step. It then restarts from 0, without the 100 left over.
            if (operation->TickedTimeMs >= static_cast<float>(operation->TickTimeMs)) {
                operation->TickedTimeMs = 0;
                note(ticking, operation);
                // Skips the check for its end, so a tick that falls on the last moment is still
                // carried out; a later step then removes the operation.
                continue;
            }
        }
        if (isOver(*operation)) note(over, uid);
    }
    if (ticking) {
        for (const auto& operation : ticking) {
            // The runtime is null if an earlier tick in this list has already ended the operation.
            if (const auto runtime = operation->Runtime) runtime->Tick();
        }
    }
    if (over) {
        for (const int64_t uid : over) RemoveOperationInfo(uid);
    }
}

// ---- Removal

bool OperationController::RemoveOperationInfo(int64_t operationUid) {
    // Holds on to the operation, as the dictionary's pointer may be the last one. It is removed
    // before it ends, so a second request made from its End finds nothing and gives back false.
    const Shared<OperationInfo> operation = GetOperationInfo(operationUid);
    if (!operation) return false;
    OperationDictionary.remove(operationUid);
    OnEndOperation(operation);
    return true;
}

template <class Test>
int OperationController::RemoveLive(Test test, int most) {
    // Uids are collected first because ending an operation changes the dictionary, which must not
    // happen while it is being walked.
    List<int64_t> uids;
    for (const auto& [uid, operation] : OperationDictionary) {
        if (uids && uids.count() >= most) break;
        if (test(*operation)) note(uids, uid);
    }
    int count = 0;
    if (!uids) return count;
    for (const int64_t uid : uids) count += RemoveOperationInfo(uid);  // one may take others with it
    return count;
}
template <class Test>
void OperationController::DropDelayed(Test test) {
    // Goes from the back, so that removeAt does not shift entries still to be visited.
    for (int i = DelayedOperationList.count() - 1; i >= 0; --i) {
        const Shared<OperationInfo> operation = DelayedOperationList[i];
        if (!test(*operation)) continue;
        DelayedOperationList.removeAt(i);
        operation->Close();
    }
}

int OperationController::RemoveOperationOfFiredCreature(int firedCreatureUid, bool passiveOnly,
                                                        int skillIndex, int operationNo) {
    const auto passes = [=](const OperationInfo& operation) {
        const Ref<BattleCreature> firer = operation.FiredCreature();
        // Each 0 drops its own test: with 0, true, 0, 0 the start passives of all creatures go. An
        // operation whose firer has gone matches only a uid of 0. The skill is compared by
        // FiredSkillIndex here, while ClearOperationBySkillIndex goes by SkillIndex.
        return (firedCreatureUid == 0 || (firer && firer->Uid == firedCreatureUid)) &&
               (!passiveOnly || isOfStartPassive(operation)) &&
               (skillIndex == 0 || operation.FiredSkillIndex() == skillIndex) &&
               (operationNo == 0 || operation.OperationNo() == operationNo);
    };
    const int count = RemoveLive(passes);
    DropDelayed(passes);
    return count;
}
void OperationController::ClearOperationBySkillIndex(int skillIndex) {
    const Shared<SkillData> skill = GameRoot::instance->SkillDataContainer.get(skillIndex);
    if (!skill) return;
    // Ends at most as many as the skill has operations, and leaves delayed ones waiting.
    RemoveLive([=](const OperationInfo& operation) { return operation.SkillIndex() == skillIndex; },
               skill->GetOperationCount());
}
void OperationController::Clear(bool clearPassive, bool ClearByDead) {
    if (!clearPassive) return;
    RemoveLive([=](const OperationInfo& operation) {
        return !ClearByDead || !operation.HasOperationFlag(OperationFlag::IsSticky);
    });
    // Delayed operations go even if sticky, also when ClearByDead spares the sticky live ones.
    DropDelayed([](const OperationInfo&) { return true; });
}

// ---- Which there are

Shared<OperationInfo> OperationController::GetOperationInfo(int64_t operationUid) const {
    return OperationDictionary.get(operationUid);
}
// Looks at live operations only; one still waiting out its delay is not found.
bool OperationController::HasOperation(int skillIndex, int operationNo) const {
    for (const auto& [uid, operation] : OperationDictionary) {
        if (operation->BelongsTo(skillIndex, operationNo)) return true;
    }
    return false;
}
List<Shared<OperationInfo>> OperationController::FindBreakOperation(int skillIndex) {
    List<Shared<OperationInfo>> found = New;
    for (const auto& [uid, operation] : OperationDictionary) {
        if (operation->SkillIndex() != skillIndex) continue;
        // More than a query: each operation found is marked as well. With none found, the list is
        // empty, not null.
        operation->IsBreakTimeOperation = true;
        found.add(operation);
    }
    return found;
}
