/*
 * Keeps one timer for each skill index and counts its elapsed time up to its duration. A skill
 * without a timer, or with one that has ended, is not cooling down. StartCoolTime replaces a timer
 * and AddCoolTime lengthens it, while ChangeCoolTime and SetCoolTime move the elapsed time and
 * leave the duration alone. Times are whole milliseconds, and ratios and speed are in thousandths.
 */
#include "skill/CoolTimeManager.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SlotData.h"
#include "skill/SkillData.h"

void CoolTimeManager::UpdateCoolTime(int deltaTimeMs) {
    if (CoolTimeDictionary.isEmpty()) return;
    // During a cutscene only the cooldowns of creatures for which IsAi holds stand still.
    if (Owner.IsAi() && Player::Instance && Player::Instance->InCutScene) return;
    const int speed = static_cast<int>(Owner.StatController->GetFinalStat(StatType::CoolTimeSpeed));
    // A speed of 1500 turns 16 ms into 24; a fraction of a millisecond is dropped.
    const int scaledTimeMs = deltaTimeMs * speed / 1000;
    cooltimeEndedList.clear();
    for (auto& [skillIndex, timer] : CoolTimeDictionary) {
        timer.ElapsedTimeMs += timer.IgnoreCoolTimeSpeed ? deltaTimeMs : scaledTimeMs;
        if (timer.IsEnded()) cooltimeEndedList.add(skillIndex);
    }
    // Removed after the loop, so that the dictionary does not change while it is walked.
    for (int skillIndex : cooltimeEndedList) RemoveCooltimeTimer(skillIndex);
}

bool CoolTimeManager::IsInCooltime(int skillIndex) const {
    const CoolTimeTimer* timer = GetCooltimeTimer(skillIndex);
    return timer && !timer->IsEnded();
}
// Gives the whole duration and the elapsed part, not the rest: 5000 and 2000 mean that 3000 ms
// remain.
CoolTimeDatas CoolTimeManager::RemainCoolTime(int skillIndex) const {
    const CoolTimeTimer* timer = GetCooltimeTimer(skillIndex);
    if (!timer) return {};
    return {static_cast<float>(timer->DurationTimeMs), static_cast<float>(timer->ElapsedTimeMs)};
}

void CoolTimeManager::StartCoolTime(const SkillData& skillData, int coolTimeMs, bool returnIfZero) {
    if (GameManager::Instance && GameManager::Instance->NoCoolTime) coolTimeMs = 0;
    // With returnIfZero off, a timer of length 0 is stored; it counts as ended at once and goes
    // with a later update.
    if (coolTimeMs == 0 && returnIfZero) return;
    const bool ignoresSpeed = skillData.HasTriggerFlag(SkillTriggerFlag::IgnoreCoolTimeSpeed, &Owner);
    // A timer that already runs is replaced and begins again at 0. Whether it ignores the speed
    // stat is settled now and kept until it ends.
    CoolTimeDictionary.set(skillData.Index, {0, coolTimeMs, ignoresSpeed});
}
void CoolTimeManager::AddCoolTime(const SkillData& skillData, int coolTimeMs) {
    if (CoolTimeTimer* timer = GetCooltimeTimer(skillData.Index)) {
        timer->DurationTimeMs += coolTimeMs;
    } else {
        StartCoolTime(skillData, coolTimeMs, true);
    }
}

void CoolTimeManager::ChangeCoolTime(int skillIndex, int value, bool isRatio) {
    const auto skill = GameRoot::instance->SkillDataContainer.get(skillIndex);
    if (!skill || skill->HasTriggerFlag(SkillTriggerFlag::IgnoreCoolTimeChange, &Owner)) return;
    // For a cooldown of 10000 ms, a ratio of -200 gives -2000.
    int change = isRatio ? value * skill->GetCoolTimeMs(&Owner) / 1000 : value;
    // A flat reduction is taken as it is; flat increases, and ratios in both directions, are
    // scaled by the element's stat.
    if (change > 0 || isRatio) change = GetAttrCoolTime(skill->SkillAttrTypeEnum, change);
    if (CoolTimeTimer* timer = GetCooltimeTimer(skillIndex)) {
        // Less to wait means more elapsed: a change of -2000 moves 3000 to 5000. An increase can
        // push the elapsed time below 0, which makes the wait longer than the duration.
        timer->ElapsedTimeMs -= change;
        if (timer->IsEnded()) RemoveCooltimeTimer(skillIndex);
    } else if (value >= 0) {
        // Only a value of 0 or more gets here, so a reduction never starts a cooldown; a change of
        // 0 starts none either.
        AddCoolTime(*skill, change);
    }
}
void CoolTimeManager::ChangeActiveSlotCoolTime(int value, bool isRatio, SkillAttributeType forcedAttr) {
    GameRoot& root = *GameRoot::instance;
    for (const auto& slot : root.SkillUIManager->SelectSkillSlotList) {
        const auto skill = root.SkillDataContainer.get(slot->SkillIndex);
        // The element test below reads the skill's data, so a slot without any is passed over.
        if (!skill) continue;
        if (forcedAttr == SkillAttributeType::None || forcedAttr == skill->SkillAttrTypeEnum) {
            ChangeCoolTime(slot->SkillIndex, value, isRatio);
        }
    }
}
void CoolTimeManager::SetCoolTime(int skillIndex, int value, bool isRatio) {
    const auto skill = GameRoot::instance->SkillDataContainer.get(skillIndex);
    if (!skill) return;
    int remaining = isRatio ? value * skill->GetCoolTimeMs(&Owner) / 1000 : value;
    if (remaining > 0) remaining = GetAttrCoolTime(skill->SkillAttrTypeEnum, remaining);
    if (CoolTimeTimer* timer = GetCooltimeTimer(skillIndex)) {
        // With a duration of 10000 and 3000 to remain, 7000 count as elapsed. If 12000 are to
        // remain, elapsed becomes -2000; if 0 or less, the timer has ended and is removed.
        timer->ElapsedTimeMs = timer->DurationTimeMs - remaining;
        if (timer->IsEnded()) RemoveCooltimeTimer(skillIndex);
    } else if (value >= 0) {
        AddCoolTime(*skill, remaining);
    }
}

int CoolTimeManager::GetAttrCoolTime(SkillAttributeType attr, int coolTime) const {
    constexpr std::pair<SkillAttributeType, StatType> Ratios[] = {
        {SkillAttributeType::Light, StatType::LightCoolTimeRatio},
        {SkillAttributeType::Dark, StatType::DarkCoolTimeRatio},
        {SkillAttributeType::Fire, StatType::FireCoolTimeRatio},
        {SkillAttributeType::Water, StatType::WaterCoolTimeRatio}};
    for (const auto& [element, ratio] : Ratios) {
        if (element != attr) continue;
        // The stat is added to a base of 1000: at -200, 5000 ms become 4000. An element outside
        // the table keeps its time.
        return static_cast<int>(coolTime * (1000 + Owner.StatController->GetFinalStat(ratio)) / 1000);
    }
    return coolTime;
}
