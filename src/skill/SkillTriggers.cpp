/*
 * Decides whether a battle event fires a given passive skill, by comparing the event's fields with
 * the trigger values of that passive. Values 0 and 3 hold lists of skills, which the base check
 * tests against the skill that caused the event. Most of the overrides run that check first and
 * then read values 1 and 2 in their own way. The event must therefore be filled in completely
 * before CheckTriggerValue is called. The checks change nothing in the event, so one event can be
 * tested against many passives.
 */
#include "skill/SkillTriggers.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/DamageFlag.h"
#include "battle/StateController.h"
#include "core/GameRoot.h"
#include "skill/SkillData.h"

bool ISkillTriggerInfo::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                          const ITriggerValueGetter& valueGetter) const {
    const auto skill = GameRoot::instance->SkillDataContainer.get(SkillIndex);
    // A skill also counts as the one it follows: if skill 105 has FollowModifyIndex 100, a list
    // with 100 matches it. 0 means that it follows none, and the lambda below never matches then.
    const int followed = skill ? skill->FollowModifyIndex : 0;
    const auto isFollowedOneOf = [&](const List<int>& skills) {
        return followed != 0 && skills.contains(followed);
    };
    const List<int> excluded = valueGetter.GetTriggerValues(firedCreature, 3, ";");
    // Exclusion is tested before admission, so a skill that is in both lists is refused.
    if (excluded) {
        // A leading 0 switches off the direct comparison, but the followed skill is still looked
        // up in the list.
        if (excluded.first() != 0 && excluded.contains(SkillIndex)) return false;
        if (isFollowedOneOf(excluded)) return false;
    }
    const List<int> admitted = valueGetter.GetTriggerValues(firedCreature, 0, ";");
    // No list, or one that starts with 0, admits whatever skill was not excluded above.
    return !admitted || admitted.first() == 0 || admitted.contains(SkillIndex) || isFollowedOneOf(admitted);
}

template <SkillTriggerType Of>
bool HitTrigger<Of>::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                       const ITriggerValueGetter& valueGetter) const {
    if (!ISkillTriggerInfo::CheckTriggerValue(firedCreature, valueGetter)) return false;
    const auto flags = [&](int valueIndex) {
        // The member DamageFlag hides the enum of the same name in this class, hence the leading
        // colons.
        return valueGetter.GetTriggerValueT<::DamageFlag>(firedCreature, valueIndex)
            .value_or(::DamageFlag::None);
    };
    const ::DamageFlag required = flags(1);
    // Value 1 holds the flags that are asked for, and without them this step is skipped. Value 2,
    // tested last, holds those that rule the hit out.
    if (required != ::DamageFlag::None && !HasFlag(required, DamageFlag)) return false;
    return !HasFlag(flags(2), DamageFlag);
}
// The body of the template is in this file, so each kind of hit must be instantiated here. A new
// one without its line would not link.
template class HitTrigger<SkillTriggerType::OnDamage>;
template class HitTrigger<SkillTriggerType::OnAttack>;
template class HitTrigger<SkillTriggerType::OnBaseAttack>;
template class HitTrigger<SkillTriggerType::OnCriticalSkill>;
template class HitTrigger<SkillTriggerType::OnFriendAttack>;

bool OnHpRatio::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                  const ITriggerValueGetter& valueGetter) const {
    if (!ISkillTriggerInfo::CheckTriggerValue(firedCreature, valueGetter)) return false;
    const auto lowest = valueGetter.GetTriggerValueT<int>(firedCreature, 1);
    // Without a lower bound the passive never fires.
    if (!lowest) return false;
    // A missing upper bound falls back to the lower one, which leaves an exact match. Values 300
    // and 500 admit 300 through 500, while 300 alone admits just 300.
    const int highest = valueGetter.GetTriggerValueT<int>(firedCreature, 2).value_or(*lowest);
    return *lowest <= HpRatioM && HpRatioM <= highest;
}

bool OnState::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                const ITriggerValueGetter& valueGetter) const {
    if (!ISkillTriggerInfo::CheckTriggerValue(firedCreature, valueGetter)) return false;
    const std::string state = valueGetter.GetTriggerValue(firedCreature, 1);
    // One name can stand for a single state or for a whole group; an empty one admits any state.
    return state.empty() || equalsIgnoringCase(state, StateType) || equalsIgnoringCase(state, StateGroup);
}

bool OnCreatureKill::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                       const ITriggerValueGetter& valueGetter) const {
    if (!ISkillTriggerInfo::CheckTriggerValue(firedCreature, valueGetter)) return false;
    const Ref<BattleCreature> fallen = BattleCreatureContainer::FirstOf(TargetCreatures);
    // An event without a fallen creature is refused even when no state is asked for.
    if (!fallen) return false;
    const std::string state = valueGetter.GetTriggerValue(firedCreature, 1);
    return state.empty() || fallen->StateController->IsInState(state);
}

void OnActiveSkillTrigger::SetAttrType(const SkillData& skillData) {
    _attrType = skillData.SkillAttrTypeEnum;
}
void OnActiveSkillTrigger::SetSkillTargetType(const Ref<BattleCreature>& owner,
                                              const Ref<BattleCreature>& other) {
    // Tested before the teams, since a creature shares its own team and would otherwise count as
    // an ally of itself.
    if (owner == other) {
        _targetType = "Myself";
    } else {
        _targetType = owner->TeamType == other->TeamType ? "Ally" : "Enemy";
    }
}
bool OnActiveSkillTrigger::CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                             const ITriggerValueGetter& valueGetter) const {
    if (!ISkillTriggerInfo::CheckTriggerValue(firedCreature, valueGetter)) return false;
    const auto targetType = valueGetter.GetTriggerValueT<TargetType>(firedCreature, 1);
    // _targetType is empty until SetSkillTargetType has run, and then no named target type can
    // match.
    if (targetType && nameOf(*targetType) != _targetType) return false;

    const std::string elements = valueGetter.GetTriggerValue(firedCreature, 2);
    const std::string element = nameOf(_attrType);
    if (elements.empty()) return true;
    // In a list the names are compared as plain text, so "Fire;Water" admits a Fire skill, and
    // "All" has no special meaning there.
    if (elements.find(';') != elements.npos) {
        const auto parts = split(elements, ";");
        return std::find(parts.begin(), parts.end(), element) != parts.end();
    }
    const auto required = enumNamed<AttrType>(elements);
    // Alone, "All" admits any attribute except None. Other names must belong to AttrType and equal
    // the skill's attribute exactly.
    if (required == AttrType::All) return _attrType != SkillAttributeType::None;
    return required && elements == element;
}
