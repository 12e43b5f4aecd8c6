/*
 * Decides whether a creature may use a skill, takes the cost and turns the skill into operations
 * for the creature's OperationQueue. UseSkill asks CanUseSkill, which also picks the targets, then
 * pays and calls FireSkill; FireSkill itself asks for no cost, cooldown or range, so its callers
 * have to. FireSingleSkill filters operations and targets, and BeginOperation queues a
 * FiredOperationInfo for each pair whose condition lets it begin. A skill that takes time is kept
 * in UsingSkillInfo, while an instant one may fire its next skill nested inside its own firing.
 * UpdateSkill moves the queue, timers and cooldowns on.
 */
#include "skill/SkillController.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/BossWarningDataContainer.h"
#include "battle/CreatureData.h"
#include "battle/SkillUseResult.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "growth/skills/SkillSlotComponent.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CharacterVoiceManager.h"
#include "presentation/EffectSystem.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillAnimationData.h"
#include "skill/SkillData.h"
#include "skill/SkillTriggers.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/FiredOperationInfo.h"
#include "skill/operations/OperationConditionFactory.h"
#include "skill/operations/OperationData.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillModifierContainer.h"
#include "ui/CenterMessage.h"
#include "ui/LocalizationTextManager.h"

using Creatures = SkillController::Creatures;

namespace {
/// Lists a skill while it is fired, also when that fails.
class Firing {
public:
    // The destructor takes off the last entry, so these objects have to end in the reverse order
    // of their making, as locals of nested calls do.
    Firing(std::vector<int>& skills, int skillIndex) : _skills(skills) { _skills.push_back(skillIndex); }
    ~Firing() { _skills.pop_back(); }

private:
    std::vector<int>& _skills;
};
}  // namespace

SkillController::SkillController(BattleCreature& owner) : Owner(owner) {
    Init();
}
// Replaces the queue, modifiers, passives and cooldowns with fresh ones, so nobody should keep a
// pointer to the old ones across this call. UsingSkillInfo, baseSkillData and reservedSkillData
// are left as they are.
void SkillController::Init() {
    ModifierContainer = New;
    OperationQueue = make<::OperationQueue>(Owner);
    PassiveSkillContainer = make<::PassiveSkillContainer>(Owner);
    CoolTimeManager = make<::CoolTimeManager>(Owner);
}

void SkillController::UpdateSkill(int deltaTimeMs) {
    // Cooldowns and timed passives stand still as well while the creature is dead.
    if (!Owner.IsAlive()) return;
    OperationQueue->UpdateQueue(deltaTimeMs);
    UpdateUsingDurationalSkill(deltaTimeMs);
    UpdateBaseAttack();
    PassiveSkillContainer->Update();
    UpdateTimerTrigger(deltaTimeMs);
    // Comes last, so a cooldown begun earlier in this step already goes through UpdateCoolTime
    // with the same deltaTimeMs.
    CoolTimeManager->UpdateCoolTime(deltaTimeMs);
}

// ---- May it be used?

SkillUseResult SkillController::CanUseSkill(const Shared<SkillData>& skillData, Creatures& targetCreatures,
                                            const Creatures& forcedTargetCreatures, bool isAutoUse,
                                            bool isEquipSkill) {
    using enum SkillUseResult;
    // Cleared before forcedTargetCreatures is read, so a caller must not pass the same list object
    // for both. The targets are meant for use only after Success, since later checks can fail with
    // the list already filled.
    targetCreatures = nullptr;
    if (!skillData) return Fail;
    targetCreatures = forcedTargetCreatures;
    // Equipment skips only the check for death, the end of the wave and states; cooldown, MP and
    // range still count.
    if (!isEquipSkill) {
        const SkillUseResult result = CheckSituation(skillData);
        if (result != Success) return result;
    }
    SkillData& skill = *skillData;
    if (CoolTimeManager->IsInCooltime(skill.Index)) return Cooltime;
    const int mp = skill.GetRequireMpBySkillLevel(&Owner);
    // A cost equal to what is left passes: 30 MP pay for a cost of 30. A cost of 0 is never
    // refused.
    if (mp > 0 && mp > Owner.StatController->Mp) return NotEnoughMp;
    if (skill.SkillTriggerType != SkillTriggerType::OnStart && !skill.CanActiveTrigger(&Owner, isAutoUse)) {
        return ConditionFail;
    }
    // Only a skill that itself takes time can be blocked here. It is refused while another such
    // skill runs that is no base attack and can't be canceled, unless it carries CancelUsingSkill.
    if (skill.IsDurationalSkill() && UsingSkillInfo && !UsingSkillInfo->IsBaseAttack &&
        !UsingSkillInfo->IsCanBeCanceled() &&
        !skill.HasTriggerFlag(SkillTriggerFlag::CancelUsingSkill, &Owner)) {
        return AlreadyUsing;
    }
    // Forced targets are taken as they are; the search runs only when there are none.
    if (!targetCreatures || targetCreatures.isEmpty()) {
        targetCreatures =
            BattleCreatureContainer::instance->FindSkillTargetCreature(&Owner, skillData, nullptr);
        if (targetCreatures.isEmpty()) {
            // Putting on equipment needs no enemy nearby: the creature becomes its own target
            // instead.
            if (!isEquipSkill) return InvalidTarget;
            targetCreatures = {&Owner};
        }
    }
    if (skill.GetSkillTargetType(&Owner) == SkillTargetType::RandomEnemy) return Success;
    const int range = skill.GetMaxRangeMm(&Owner);
    if (range <= 0) return Success;
    // One target within range is enough, and the whole list is kept, the distant ones included.
    // FireSingleSkill can still drop those by its own range.
    for (const auto& target : targetCreatures) {
        if (BattleCreatureContainer::IsInSkillRange(&Owner, target, range) == Success) return Success;
    }
    return TargetTooFar;
}
SkillUseResult SkillController::CanUseSkill(const Shared<SkillData>& skillData,
                                            const Creatures& forcedTargetCreatures, bool isAutoUse,
                                            bool isEquipSkill) {
    Creatures targets;
    return CanUseSkill(skillData, targets, forcedTargetCreatures, isAutoUse, isEquipSkill);
}

/// Death, the end of the wave and states keep most skills from being used.
SkillUseResult SkillController::CheckSituation(const Shared<SkillData>& skillData) {
    using enum SkillUseResult;
    const SkillTriggerType type = skillData->SkillTriggerType;
    const auto has = [&](SkillTriggerFlag flag) { return skillData->HasTriggerFlag(flag, &Owner); };
    // A dead creature gets past this with an OnDie skill or with the CanUseWhenDied flag.
    if (!Owner.IsAlive() && type != SkillTriggerType::OnDie && !has(SkillTriggerFlag::CanUseWhenDied)) {
        return Died;
    }
    // Stands after the check for death but before those for the wave and states, so a skill that
    // lasts from the start ignores the latter two.
    if (type == SkillTriggerType::OnStart) return Success;
    if (GameManager::WaveEnd && !has(SkillTriggerFlag::CanUseOnBattleEnd)) return BattleDisabled;
    const bool isBaseAttack = skillData->Index == Owner.CreatureData->BaseSkillIndex;
    if (!has(SkillTriggerFlag::IgnoreCc) &&
        !Owner.StateController->CheckSkillState(skillData, isBaseAttack)) {
        return InvalidState;
    }
    return Success;
}

// ---- Its use

SkillUseResult SkillController::UseSkill(const Shared<SkillData>& skillData,
                                         const Shared<ISkillTriggerInfo>& triggerInfo, bool isAutoUse,
                                         bool isEquipSkill) {
    // Swapped before anything is checked, so conditions and costs are those of the skill that
    // takes the place.
    const Shared<SkillData> skill = ChangedSkill(skillData);
    Creatures targets;
    // Nothing has been paid up to here, so a refusal leaves MP and HP untouched.
    const SkillUseResult result = CanUseSkill(skill, targets, nullptr, isAutoUse, isEquipSkill);
    if (result != SkillUseResult::Success) return result;

    Owner.StatController->ConsumeMp(skill->GetRequireMpBySkillLevel(&Owner));
    // The unmodified ratio decides whether HP is taken at all; a modifier changes the amount only
    // for a skill that already has one.
    if (skill->ReqHpRatio > 0) {
        const int ratio = skill->GetModified(&Owner, OperationFieldType::SkillReqHpRatio, skill->ReqHpRatio);
        Owner.StatController->ConsumeHpRatio(ratio, 0);
    }
    if (skill->IsDurationalSkill()) ViewFirst(targets);
    // A level below 1 is raised, so a skill that the creature has at level 0 fires at level 1.
    FireSkill(skill, std::max(Owner.GetUserSkillLevel(*skill), 1), triggerInfo, targets, nullptr, false,
              false);
    TellOfActiveSkill(*skill, targets);
    return SkillUseResult::Success;
}
SkillUseResult SkillController::UseSkillByIndex(int skillIndex, bool isAutoUse, bool isEquipSkill) {
    return UseSkill(GameRoot::instance->SkillDataContainer.get(skillIndex), nullptr, isAutoUse, isEquipSkill);
}

/// Operations can put another skill in a skill's place.
Shared<SkillData> SkillController::ChangedSkill(const Shared<SkillData>& skillData) const {
    // Looked up once, without following further changes: with 5 to 6 and 6 to 7 listed, 5 gives 6.
    // A null skill comes back as null, which CanUseSkill answers with Fail.
    const int* other = skillData ? Owner.SkillChangeDictionary.find(skillData->Index) : nullptr;
    return other ? GameRoot::instance->SkillDataContainer.get(*other) : skillData;
}

void SkillController::TellOfActiveSkill(const SkillData& skillData, const Creatures& targetCreatures) {
    // The owner needs a passive with this trigger itself and the skill has to sit in a slot;
    // otherwise no creature is told.
    if (!HasPassiveSkill(SkillTriggerType::OnActiveSkill) ||
        !SkillSlotComponent::IsSkillSlotRegisted(skillData.Index)) {
        return;
    }
    // Each creature gets a trigger of its own, because the target type is set from the view of
    // that creature.
    for (const auto& creature : BattleCreatureContainer::instance->GetAliveCreatures(New)) {
        const auto trigger = make<OnActiveSkillTrigger>();
        trigger->TriggerCreature = &Owner;
        trigger->TargetCreatures = targetCreatures;
        trigger->SkillIndex = skillData.Index;
        trigger->SetAttrType(skillData);
        trigger->SetSkillTargetType(creature, &Owner);
        creature->SkillController->UseSkillByTrigger(trigger, false);
    }
}

void SkillController::ViewFirst(const Creatures& targetCreatures) {
    if (const Ref<BattleCreature> first = BattleCreatureContainer::FirstOf(targetCreatures)) {
        Owner.TransformController->ViewPosition(first->TransformController->Position);
    }
}

// ---- Firing

void SkillController::FireSkill(const Shared<SkillData>& skillData, int skillLevel,
                                const Shared<ISkillTriggerInfo>& triggerInfo,
                                const Creatures& targetCreatures, const Shared<SkillData>& firedSkillData,
                                bool isCanBeCancel, bool isBaseAttack) {
    // Callers such as UseNextSkill hand over the skill as listed, so the swap has to happen here
    // too.
    const Shared<SkillData> skill = ChangedSkill(skillData);
    if (!skill) return;
    const bool isDurational = skill->IsDurationalSkill();
    if (isDurational) Owner.TransformController->CurrentMoveHandle.reset();
    StartVoice(skill->Index);
    // The running skill has to be stopped before UsingSkillInfo is set below, or the stop would
    // meet the new use instead of the old one.
    if (isDurational) StopUsingDurationalSkill(true);

    const auto use = make<::UsingSkillInfo>();
    use->SkillData = skill;
    // Remembers which skill began a chain: when A leads to B and B to C, both B and C carry A
    // here.
    use->FiredSkillData = firedSkillData ? firedSkillData : skill;
    use->SkillLevel = skillLevel;
    use->TriggerInfo = triggerInfo;
    use->UsedTargetCreatures = use->FiredTargetCreatures = targetCreatures;
    const Ref<BattleCreature> target = BattleCreatureContainer::FirstOf(targetCreatures);
    // Fixed at the moment of use, so it stays where the first target stood even if that target
    // moves on. Without a target it is the creature's own position.
    use->UsedTargetPosition = (target ? *target : Owner).TransformController->Position;
    use->DurationTimeMs = skill->DurationTimeMs;
    use->IsCanBeCancel = isCanBeCancel;
    use->IsBaseAttack = isBaseAttack;
    use->InitSkillTickTime(&Owner);
    if (isDurational) UsingSkillInfo = use;

    // Lasts until the end of this method and so covers UseNextSkill below; the length of
    // _firingSkills is therefore the depth of nested firings.
    const Firing firing(_firingSkills, skill->Index);
    // A use with tick times leaves its operations to those ticks. Without any, all of them are
    // considered at once, which the null tickTime stands for.
    if (use->SkillTickTimeList.isEmpty()) FireSingleSkill(*use, nullptr, targetCreatures, {});
    // Started before the next skill, so a chain that comes back to this one is checked after its
    // cooldown was begun.
    StartCooltime(skill);
    ShowFiring(use);
    // A skill that takes time has only just begun here, so its follower has to wait.
    if (!isDurational && skill->NextIndex > 0) UseNextSkill(use, false);
    ShowBossWarning(skill->Index);
}

void SkillController::StartVoice(int skillIndex) {
    CharacterVoiceManager& voices = *CharacterVoiceManager::Instance;
    if (!voices.SkillVoiceDictionary.contains(skillIndex)) return;
    Owner.IsFriend() ? voices.StartFriendSkillVoice(skillIndex) : voices.StartSkillVoice(skillIndex);
}
void SkillController::ShowFiring(const Shared<::UsingSkillInfo>& use) {
    GameRoot& root = *GameRoot::instance;
    const int index = use->SkillData->Index;
    const auto motion = root.SkillAnimationDataContainer.get(index);
    if (motion && Owner.CreatureSkeletonAnimation) {
        Owner.ChangeSkeletonAnimation(motion->AnimationTrigger, motion->DurationTime, motion->Loop, false);
        if (Owner.IsPlayer(false) && motion->AnimationTrigger == "Skill") {
            AudioComponentPool::PlayEffectSound("Sounds/Casting_Skill1");
        }
    }
    // Independent of the motion above: a skill without an animation row can still show its effect.
    if (const auto row = EffectSystem::RowToShow(root.BeginFireSkillEffectDataContainer, index, 0, &Owner)) {
        GameManager::EffectSystem->BeginFireSkillEffect(use, &Owner, row);
    }
}
void SkillController::ShowBossWarning(int skillIndex) {
    const auto warning = GameRoot::instance->BossWarningDataContainer.get(skillIndex);
    if (!warning) return;
    CenterMessage::Open(LocalizationTextManager::instance->GetStringWithLocalKey(warning->LocalizationKey),
                        warning->DurationTime, false, CenterMessage::MessagePositionType::Middle);
}

void SkillController::FireSingleSkill(const ::UsingSkillInfo& use, const Shared<SkillTickTime>& tickTime,
                                      const Creatures& targetCreatures,
                                      Utility::Vector3 forcedFiredPosition) {
    if (!targetCreatures || targetCreatures.isEmpty()) return;
    const SkillData& skill = *use.SkillData;
    // One list serves all calls and is refilled each time, so its content belongs to the latest
    // call only.
    ValidOperationDataList.clear();
    for (const auto& operation : skill.GetOperationDataAll()) {
        // A tick that names no operations means all of them; one that names only 2 leaves out the
        // operations 1 and 3.
        const bool isInTick = !tickTime || tickTime->OperationNo.isEmpty() ||
                              tickTime->OperationNo.contains(operation->OperationNo);
        // The chance is rolled here, once per operation and not per target: with three targets,
        // the operation is tried on all three or on none.
        if (isInTick && TakesPart(*operation)) ValidOperationDataList.add(operation);
    }
    if (ValidOperationDataList.isEmpty()) return;
    const int range =
        skill.GetModified(&Owner, OperationFieldType::SkillFireTargetRangeMm, skill.FireTargetRangeMm);
    // A range of 0 means no limit, not that nobody is reached.
    const Creatures targets = range ? GetValidTargetList(targetCreatures, range) : targetCreatures;
    // The first target gets all of its operations before the second gets any.
    for (const auto& target : targets) {
        for (const auto& operation : ValidOperationDataList) {
            BeginOperation(operation, use, tickTime, target, targets, forcedFiredPosition);
        }
    }
}

bool SkillController::TakesPart(const OperationData& operation) {
    if (operation.Type == OperationType::None) return false;
    if (!HasRequiredSkill(operation.ReqSkillIndex)) {
        DebugLog::LogError(toText(operation.ReqSkillIndex) +
                           " ReqSkillIndex 스킬을 보유하지 않아서 오퍼레이션 취소 ");
        return false;
    }
    const auto isSet = [&](OperationFieldType field) {
        return ModifierContainer->GetModifiedBool(operation.SkillIndex, operation.OperationNo, field, 0,
                                                  false);
    };
    // The flag turns the meaning round: an operation flagged Disabled takes part only if a
    // modifier sets Enabled, any other one unless a modifier sets Disabled.
    if (operation.HasFlag(OperationFlag::Disabled) ? !isSet(OperationFieldType::Enabled)
                                                   : isSet(OperationFieldType::Disabled)) {
        return false;
    }
    const int chance = ModifierContainer->GetModifiedInt(
        operation.SkillIndex, operation.OperationNo, OperationFieldType::FireChance, 0, operation.FireChance);
    // A chance of 0 stands for no roll at all, so the operation takes part.
    return chance == 0 || Probability::Random1000(chance);
}
bool SkillController::HasRequiredSkill(int skillIndex) const {
    // An index of 0 means that the operation requires no skill.
    if (skillIndex == 0 || PassiveSkillContainer->GetPassiveSkill(skillIndex)) return true;
    const List<int>& added = Owner.CreateInfo->AddExtraSkill;
    return (added && !added.isEmpty()) || Owner.GetSkillIndexList(true, true).contains(skillIndex);
}

Creatures SkillController::GetValidTargetList(const Creatures& targetCreatures, int fireTargetRange) const {
    Creatures targets = New;
    for (const auto& target : targetCreatures) {
        if (!target) continue;
        // The target's size counts towards the reach, and the limit itself is outside: with a
        // range of 3000 and a size of 500, a distance of 3499 is hit and 3500 is not.
        const int reach = fireTargetRange + target->CreatureData->SizeMm;
        if (Owner.TransformController->CheckDistance(target) < reach) targets.add(target);
    }
    return targets;
}

void SkillController::BeginOperation(const Shared<OperationData>& operation, const ::UsingSkillInfo& use,
                                     const Shared<SkillTickTime>& tickTime, const Ref<BattleCreature>& target,
                                     const Creatures& targetCreatures, Utility::Vector3 forcedFiredPosition) {
    const auto fired = make<FiredOperationInfo>();
    fired->OperationData = operation;
    fired->FiredCreature = &Owner;
    fired->TargetCreature = target;
    fired->TargetCreatures = targetCreatures;
    // A zero vector stands for no forced position, as FireSkill passes it; the operation then
    // starts from the creature.
    fired->FiredPosition =
        forcedFiredPosition.approximatelyZero() ? Owner.TransformController->Position : forcedFiredPosition;
    fired->FiredTargetPosition = target ? target->TransformController->Position : use.UsedTargetPosition;
    fired->FiredDirection = (fired->FiredTargetPosition - fired->FiredPosition).normalized();
    fired->UsedTargetPosition = use.UsedTargetPosition;
    fired->TriggerInfo = use.TriggerInfo;
    fired->SkillData = use.SkillData;
    fired->FiredSkillData = use.FiredSkillData;
    fired->SkillLevel = use.SkillLevel;
    fired->TickIndex = tickTime ? tickTime->TickIndex : 0;
    fired->IsBaseAttack = use.IsBaseAttack;
    // Asked only once the info is filled in, since the condition is judged from it. A refusal
    // leaves nothing in the queue and shows no effect.
    if (!CheckCondition(operation, fired)) return;

    // Entries that the row leaves out count as 0, so a list of just 200 gives a delay of 200 and
    // zeros for the two distance values.
    const auto delay = [&](int i) { return i < operation->DelayMs.count() ? operation->DelayMs[i] : 0; };
    OperationQueue->Add(fired, delay(0));
    const auto row = EffectSystem::RowToShow(GameRoot::instance->ObjectApproachEffectDataContainer,
                                             operation->SkillIndex, operation->OperationNo, &Owner);
    if (!row || !target) return;
    // The effect gets the delay for the distance on top of the plain one: 300 for the way and a
    // first entry of 200 make 500 ms.
    const int delayMs =
        ::OperationQueue::GetDistanceDelayMs(fired->FiredPosition, target, delay(1), delay(2)) + delay(0);
    GameManager::EffectSystem->ObjectApproachEffect(fired, &Owner, delayMs, row);
}

bool SkillController::CheckCondition(const Shared<OperationData>& operation,
                                     const Shared<FiredOperationInfo>& fired) {
    // Operations that watch their condition over a duration, or check it later, begin even if it
    // isn't met now. WatchCondition without a duration doesn't count as watched.
    const bool isWatched = operation->HasFlag(OperationFlag::WatchCondition) && operation->DurationMs > 0;
    return isWatched || operation->HasDelayedConditionCheckFlag() ||
           CheckMeetCondition(*ModifierContainer, operation, fired, fired->TargetCreature);
}
bool SkillController::CheckMeetCondition(SkillModifierContainer& skillModifier,
                                         const Shared<OperationData>& operationData,
                                         const Shared<FiredOperationInfo>& firedOperationInfo,
                                         const Ref<BattleCreature>& appliedCreature) {
    const OperationData& operation = *operationData;
    // Judged by the unmodified type, so a modifier can exchange a condition but can't give one to
    // an operation that has none.
    if (operation.ConditionType == OperationConditionType::None) return true;
    const auto type =
        skillModifier.GetModifiedT(operation.SkillIndex, operation.OperationNo,
                                   OperationFieldType::ConditionType, 0, operation.ConditionType);
    List<std::string> values = New;
    for (const std::string& value : operation.ConditionValues) {
        // The count before adding is the position of the value, so modifiers are looked up with 0
        // for the first value and 1 for the second.
        values.add(skillModifier.GetModifiedString(operation.SkillIndex, operation.OperationNo,
                                                   OperationFieldType::ConditionValue, values.count(), value,
                                                   false));
    }
    return GameRoot::instance->OperationConditionFactory->MeetCondition(
        type, firedOperationInfo, appliedCreature, values, operation.ReverseCheck);
}

// ---- Skills that follow others

bool SkillController::UseNextSkill(const Shared<::UsingSkillInfo>& usingSkillInfo, bool isEquipSkill) {
    const int index = usingSkillInfo ? usingSkillInfo->SkillData->NextIndex : 0;
    if (index <= 0) return false;
    // Skills may follow each other in a circle.
    constexpr size_t MostAtOnce = 100;
    // Each follower fires inside the call of the one before, so a circle would use up the stack.
    // With 100 firings open another may still start; with 101 the chain ends.
    if (_firingSkills.size() > MostAtOnce) {
        DebugLog::LogWarning("the skill " + toText(index) + " would follow without end");
        return false;
    }
    const auto next = GameRoot::instance->SkillDataContainer.get(index);
    if (!next) {
        DebugLog::LogError("SkillData Invalid" + toText(index));
        return false;
    }
    // The roll comes last, so it is made only for a skill that is neither disabled nor switched
    // off.
    if (ModifierContainer->GetModifiedBool(index, 0, OperationFieldType::Disabled, 0, false) ||
        !PassiveSkillContainer->IsToggleEnabled(next) || !Probability::Random1000(next->TriggerRatio)) {
        return false;
    }
    Creatures targets;
    // Targets are sought anew instead of taken over from the skill before. Enough MP has to be
    // there, yet none is taken, since only UseSkill pays.
    if (CanUseSkill(next, targets, nullptr, false, isEquipSkill) != SkillUseResult::Success) return false;
    FireSkill(next, Owner.GetUserSkillLevel(*next), usingSkillInfo->TriggerInfo, targets,
              usingSkillInfo->FiredSkillData, false, usingSkillInfo->IsBaseAttack);
    return true;
}

void SkillController::FireProjectileSkill(const Shared<SkillData>& skillData, int skillLevel,
                                          const Creatures& targetCreatures, Utility::Vector3 firedPosition) {
    // Keeps a circle from running on: when 10 leads to 11 and 11 back to 10, each fires once and
    // the loop ends.
    List<int> fired = New;
    for (auto skill = skillData; skill && !fired.contains(skill->Index);
         skill = GameRoot::instance->SkillDataContainer.get(skill->NextIndex)) {
        ::UsingSkillInfo use;
        // Each skill counts as its own origin here, unlike in UseNextSkill, which passes on the
        // one that began the chain.
        use.SkillData = use.FiredSkillData = skill;
        use.SkillLevel = skillLevel;
        use.UsedTargetPosition = Owner.TransformController->Position;
        // Goes past FireSkill, so the followers start no cooldown, voice or motion, and all of
        // them share the projectile's targets and position.
        FireSingleSkill(use, nullptr, targetCreatures, firedPosition);
        fired.add(skill->Index);
    }
}

// ---- The reserved skill

void SkillController::ReserveSkillByIndex(int skillIndex) {
    // Reserving 5 twice leaves nothing reserved, while 6 after 5 simply takes its place.
    const bool isReserved = reservedSkillData && reservedSkillData->Index == skillIndex;
    reservedSkillData = isReserved ? nullptr : GameRoot::instance->SkillDataContainer.get(skillIndex);
}
bool SkillController::CanUseReserveSkill() {
    // With nothing reserved the skill is null, which gives Fail and so false.
    return CanUseSkill(reservedSkillData, nullptr, false, false) == SkillUseResult::Success;
}
void SkillController::FireReserveSkill() {
    // Emptied before the use, so the reservation is gone even if the use is refused, and a skill
    // reserved during it is kept.
    const Shared<SkillData> reserved = std::exchange(reservedSkillData, nullptr);
    if (reserved) UseSkillByIndex(reserved->Index, false, false);
}
