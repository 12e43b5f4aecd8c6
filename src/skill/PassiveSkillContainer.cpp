/*
 * Holds a creature's passive skills and decides when those that depend on a state or on the clock
 * run. Register and Unregister keep the list and the count for each trigger type in step, and
 * lookups use the counts to stop early. Update starts and ends OnStart skills and redraws timer
 * intervals once modifiers have changed. UpdateTriggeredTimerSkillList moves the timers on and
 * returns the skills that are due, which its caller has to use. Both go by GetPassiveEnabled,
 * which joins the togglers' word with the skill's own condition.
 */
#include "skill/PassiveSkillContainer.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Player.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/SkillTriggers.h"
#include "skill/operations/SkillModifierContainer.h"

void PassiveSkillContainer::Update() {
    UpdateOnStartSkillCondition();
    UpdateSkillTriggerTimeMs();
}

// ---- Coming and going

Shared<PassiveSkillInfo> PassiveSkillContainer::Register(int skillIndex) {
    const auto skill = GameRoot::instance->SkillDataContainer.get(skillIndex);
    if (!skill) {
        DebugLog::LogError("SkillData Is Null Index =" + toText(skillIndex));
        return nullptr;
    }
    // Without a player creature the skill counts as level 1.
    return Register(skill, Player::battleCreature ? Player::battleCreature->GetUserSkillLevel(*skill) : 1);
}
Shared<PassiveSkillInfo> PassiveSkillContainer::Register(const Shared<SkillData>& skillData, int skillLevel) {
    if (!skillData) {
        DebugLog::LogError("Registering null skill data.");
        return nullptr;
    }
    const int index = skillData->Index;
    // A skill index can be registered once. The second attempt returns null, as missing data does,
    // and leaves the first entry as it is.
    if (GetPassiveSkill(index)) {
        DebugLog::LogWarning("Duplicate passive skill : Creature=" + toText(Owner.CreatureIndex()) +
                             " Skill=" + toText(index));
        return nullptr;
    }
    const SkillTriggerType type = skillData->SkillTriggerType;
    const auto info = make<PassiveSkillInfo>(PassiveSkillInfo{skillData, skillLevel, 0, 0, index, type});
    // A timer needs its first interval now, or the 0 it starts with would let it fire on the next
    // update.
    if (type == SkillTriggerType::OnTimer) info->TriggerStartTimeMs = GetRandomTriggerTimeMs(skillData);
    _passiveSkillInfoList.add(info);
    ++OwnerTriggerTypeList.obtain(type);
    return info;
}

bool PassiveSkillContainer::Unregister(int skillIndex) {
    return Unregister(GetPassiveSkill(skillIndex));
}
bool PassiveSkillContainer::Unregister(const Shared<PassiveSkillInfo>& passiveSkillInfo) {
    const Shared<PassiveSkillInfo> info = passiveSkillInfo;  // the caller's may be the list's own
    // Only an entry that was in the list goes further, so unregistering twice does not lower the
    // count twice.
    if (!info || !_passiveSkillInfoList.remove(info)) return false;
    CancelOperations(info->SkillIndex);
    // The key has to go at 0, because HasPassiveSkill asks only whether it is there. With two
    // OnTimer skills, the first removal leaves 1 and the second removes the key.
    if (--OwnerTriggerTypeList.at(info->TriggerType) == 0) OwnerTriggerTypeList.remove(info->TriggerType);
    return true;
}
void PassiveSkillContainer::CancelOperations(int skillIndex) {
    // The owner's operations can be on any creature, so all of them are asked; the index limits it
    // to this one skill.
    for (const auto& creature : BattleCreatureContainer::instance->GetAllCreatures()) {
        Owner.CancelMyOperation(creature, false, skillIndex);
    }
}

// ---- Which there are

bool PassiveSkillContainer::HasPassiveSkill(SkillTriggerType triggerType) const {
    return OwnerTriggerTypeList.contains(triggerType);
}
Shared<PassiveSkillInfo> PassiveSkillContainer::GetPassiveSkill(int skillIndex) const {
    const auto* info =
        _passiveSkillInfoList.find([=](const auto& each) { return each->SkillIndex == skillIndex; });
    return info ? *info : nullptr;
}
List<Shared<PassiveSkillInfo>> PassiveSkillContainer::GetPassiveSkillsByTrigger(SkillTriggerType triggerType,
                                                                                bool enabledOnly) const {
    // Callers get a list even when no skill matches, so they can loop over it without a null test.
    List<Shared<PassiveSkillInfo>> passives = New;
    if (!HasPassiveSkill(triggerType)) return passives;
    for (const auto& info : _passiveSkillInfoList) {
        if (info->TriggerType != triggerType) continue;
        if (!enabledOnly || GetPassiveEnabled(info->SkillData)) passives.add(info);
    }
    return passives;
}

// ---- On and off

bool PassiveSkillContainer::GetPassiveEnabled(const Shared<SkillData>& skillData) const {
    // The toggle is asked first, and it is false for null data, so skillData is not read when it
    // is null.
    return IsToggleEnabled(skillData) && skillData->CanActiveTrigger(&Owner, false);
}
bool PassiveSkillContainer::IsToggleEnabled(const Shared<SkillData>& skillData) const {
    if (!skillData) return false;
    bool enabled = !skillData->TriggerDisabled;
    for (const auto& toggler : _togglerListHolder) {
        // The last toggler for the skill decides, not the strictest: if one says on and a later
        // one says off, the skill is off. Null references are skipped.
        if (toggler && toggler->GetSkillIndex() == skillData->Index) enabled = toggler->GetEnabled();
    }
    return enabled;
}
void PassiveSkillContainer::AddPassiveToggler(const Ref<IPassiveToggler>& toggler) {
    // Each toggler is held once, and adding it again does not move it to the end, where it would
    // outweigh the others.
    if (toggler && !_togglerListHolder.contains(toggler)) _togglerListHolder.add(toggler);
}
bool PassiveSkillContainer::RemovePassiveToggler(const Ref<IPassiveToggler>& toggler) {
    return toggler && _togglerListHolder.remove(toggler);
}

void PassiveSkillContainer::UpdateOnStartSkillCondition() {
    if (!HasPassiveSkill(SkillTriggerType::OnStart)) return;
    // By their places: what ends with a skill may take other skills away.
    for (int i = 0; i < _passiveSkillInfoList.count(); ++i) {
        // The copy keeps the entry alive if starting or ending the skill takes it out of the list.
        const Shared<PassiveSkillInfo> info = _passiveSkillInfoList[i];
        if (info->TriggerType != SkillTriggerType::OnStart) continue;
        const bool isOn = GetPassiveEnabled(info->SkillData);
        // Only a change of state acts, so a skill that stays on is not used again at each update.
        if (isOn == info->IsStarted) continue;
        // Set before the skill is used, so that a check made from within that use already finds
        // the new state.
        info->IsStarted = isOn;
        if (isOn) {
            const auto trigger = make<OnStart>();
            trigger->TriggerCreature = &Owner;
            Owner.SkillController->UseSkill(info->SkillData, trigger, false, false);
        } else {
            CancelOperations(info->SkillIndex);
        }
    }
}

// ---- By the clock

int64_t PassiveSkillContainer::GetRandomTriggerTimeMs(const Shared<SkillData>& skillData) const {
    // In milliseconds, for a skill that is no timer or gives no first value.
    constexpr int Otherwise = 1000;
    if (!skillData || skillData->SkillTriggerType != SkillTriggerType::OnTimer) return Otherwise;
    const auto shortest = skillData->GetTriggerValueT<int>(&Owner, 0);
    if (!shortest) return Otherwise;
    const auto longest = skillData->GetTriggerValueT<int>(&Owner, 1);
    // One value is a fixed interval, two are the bounds of a random one: 3000 and 5000 draw a new
    // length between them each time.
    return longest ? Probability::RandomRange(*shortest, *longest) : *shortest;
}

/// Skill modifiers that the creature begins with change the first intervals too.
void PassiveSkillContainer::UpdateSkillTriggerTimeMs() {
    if (!ModifierUpdated) return;
    // Cleared before the work, so one change leads to no more than one recalculation.
    ModifierUpdated = false;
    if (Owner.SkillController->ModifierContainer->IsReadyModifier()) RecalculateTimerSkill();
}
void PassiveSkillContainer::RecalculateTimerSkill() {
    // Disabled skills are included, because their timers run on too.
    for (const auto& info : GetPassiveSkillsByTrigger(SkillTriggerType::OnTimer, false)) {
        // The time already counted stays: with 2000 ms gone, a new interval of 1500 is over at the
        // next update.
        info->TriggerStartTimeMs = GetRandomTriggerTimeMs(info->SkillData);
    }
}

List<Shared<SkillData>> PassiveSkillContainer::UpdateTriggeredTimerSkillList(int deltaTimeMs) {
    // Stays null until a skill is due, so a caller must test for null before using it.
    List<Shared<SkillData>> fired;
    for (const auto& info : _passiveSkillInfoList) {
        if (info->TriggerType != SkillTriggerType::OnTimer) continue;
        info->TriggerTimeMs += deltaTimeMs;
        if (info->TriggerTimeMs < info->TriggerStartTimeMs) continue;
        // What goes beyond the interval is dropped: 1030 ms against 1000 start again at 0, not at
        // 30. A long step therefore fires a skill once at most.
        info->TriggerTimeMs = 0;
        info->TriggerStartTimeMs = GetRandomTriggerTimeMs(info->SkillData);
        // Asked after the restart, so a disabled skill lets its turn pass and does not fire the
        // moment it is enabled.
        if (!GetPassiveEnabled(info->SkillData)) continue;
        if (!fired) fired = New;
        // The skill is only noted here, not used, so the loop is not disturbed by what its use
        // might add or remove.
        fired.add(info->SkillData);
    }
    return fired;
}
