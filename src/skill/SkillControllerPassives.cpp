// Passive skills and cooldowns.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/SkillUseResult.h"
#include "battle/TriggerPassives.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "growth/character/FriendSkillData.h"
#include "growth/equipment/WeaponData.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/SkillTriggers.h"
#include "skill/operations/OperationFieldType.h"

void SkillController::InitPassiveSkill() {
    GameRoot& root = *GameRoot::instance;
    // Copied because the list grows below, while the creature data must keep its own.
    List<int> candidates = Owner.CreatureData->ExtraSkill.copy();
    if (Owner.CreateInfo->AddExtraSkill) candidates.addAll(Owner.CreateInfo->AddExtraSkill);
    // Friend skills are applied directly and never join the candidates; the weapons of a player
    // add theirs to the list.
    if (Owner.IsFriend()) {
        for (const auto& [index, skill] : root.FriendSkillDataContainer) {
            if (skill->IsLearn && skill->CheckUseSkill == 1) skill->ApplyFriendSkill();
        }
    } else if (Owner.IsPlayer(false)) {
        for (const auto& [index, weapon] : root.WeaponDataContainer) {
            if (weapon->LearnedWeaponSkillGrade > 0)
                candidates.add(weapon->GetCurrentLearnWeaponSkillIndex());
        }
    }

    List<Shared<SkillData>> passives = New;
    for (int index : candidates) {
        const auto skill = root.SkillDataContainer.get(index);
        // An unknown index is logged and skipped, so one bad entry does not cost the creature its
        // other passives. Active skills are dropped without a message.
        if (!skill) {
            DebugLog::LogError("ExtraSkillData is Null... Index ==" + toText(index));
        } else if (skill->IsPassiveSkill()) {
            passives.add(skill);
        }
    }
    InitCustomSkills(passives);
}
void SkillController::InitCustomSkills(const List<Shared<SkillData>>& extraSkillDatas) {
    if (extraSkillDatas.isEmpty()) return;
    // All are registered before the cooldowns begin, because BeginAutoSkillInitialCooltime walks
    // the container.
    for (const auto& skill : extraSkillDatas) PassiveSkillContainer->Register(skill->Index);
    BeginAutoSkillInitialCooltime();
}

bool SkillController::HasPassiveSkill(SkillTriggerType triggerType) const {
    return PassiveSkillContainer->HasPassiveSkill(triggerType);
}

void SkillController::UseSkillByTrigger(const Shared<ISkillTriggerInfo>& triggerInfo, bool isEquipSkill) {
    const SkillTriggerType type = triggerInfo->TriggerType();
    if (type == SkillTriggerType::None) return DebugLog::Log("액티브스킬");
    for (const auto& passive : PassiveSkillContainer->GetPassiveSkillsByTrigger(type, true)) {
        const Shared<SkillData>& skill = passive->SkillData;
        // Its own cooldown begins while it is fired, and would fire it again.
        const bool isBeingFired = std::count(_firingSkills.begin(), _firingSkills.end(), skill->Index);
        if (type == SkillTriggerType::OnCoolTime && isBeingFired) continue;
        // The trigger's own test and the roll come before the search for targets, so most work is
        // saved when the skill does not fire.
        if (!triggerInfo->CheckTriggerValue(&Owner, *skill)) continue;
        // The chance is in thousandths and passes through the creature's modifiers first: an
        // unmodified 250 means one time in four.
        const int ratio =
            skill->GetModified(&Owner, OperationFieldType::SkillTriggerRatio, skill->TriggerRatio);
        if (!Probability::Random1000(ratio)) continue;
        const int level = Owner.GetUserSkillLevel(*skill);
        if (level <= 0) continue;
        const Creatures found =
            BattleCreatureContainer::instance->FindSkillTargetCreature(&Owner, skill, triggerInfo);
        Creatures targets;
        // The creatures found go in as candidates, and targets comes back with those to fire at.
        if (CanUseSkill(skill, targets, found, false, isEquipSkill) != SkillUseResult::Success) continue;
        FireSkill(skill, level, triggerInfo, targets, nullptr, false, false);
    }
}

void SkillController::UpdateTimerTrigger(int deltaTimeMs) {
    // Without such a passive no timer is advanced.
    if (!HasPassiveSkill(SkillTriggerType::OnTimer)) return;
    const auto due = PassiveSkillContainer->UpdateTriggeredTimerSkillList(deltaTimeMs);
    if (!due) return;
    for (const auto& skill : due) {
        // Each due skill gets its own trigger, with the owner as both cause and only target. It
        // goes straight to UseSkill, not through the roll in UseSkillByTrigger.
        const auto trigger = make<OnTimer>();
        trigger->TriggerCreature = &Owner;
        trigger->TargetCreatures = {&Owner};
        UseSkill(skill, trigger, false, false);
    }
}

// ---- Cooldowns

void SkillController::StartCooltime(const Shared<SkillData>& skillData) {
    // The skill modifiers are applied first and the attribute's adjustment to their result. A
    // cooldown of 0 or less skips the second step.
    int coolTimeMs = skillData->GetCoolTimeMs(&Owner);
    if (coolTimeMs > 0)
        coolTimeMs = CoolTimeManager->GetAttrCoolTime(skillData->SkillAttrTypeEnum, coolTimeMs);
    // The cooldown begins before the OnCoolTime passives run, so they meet it already started.
    // Both steps happen even for a time of 0.
    CoolTimeManager->StartCoolTime(*skillData, coolTimeMs, true);
    triggerPassives<OnCoolTime>(&Owner, &Owner, &Owner, skillData->Index);
}

void SkillController::BeginAutoSkillInitialCooltime() {
    const auto begin = [&](const SkillData& skill) {
        const List<int>& range = skill.InitialCoolTimeMs;
        // An empty list means no initial cooldown. A single entry is both ends of the range, while
        // {2000, 5000} gives a random time between the two.
        if (range.isEmpty()) return;
        CoolTimeManager->AddCoolTime(skill, Probability::RandomRange(range.first(), range.last()));
    };
    for (const auto& passive : PassiveSkillContainer->GetAllPassiveSkills()) begin(*passive->SkillData);
    for (int index : Owner.GetSkillIndexList(true, true)) {
        // A missing skill is logged, and the rest still get their cooldowns.
        if (const auto skill = GameRoot::instance->SkillDataContainer.get(index)) {
            begin(*skill);
        } else {
            DebugLog::LogError("SkillData Invalid" + toText(index));
        }
    }
}
