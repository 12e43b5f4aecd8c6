#include "skill/SkillTriggers.h"

#include "platform/NotBuilt.h"

bool ISkillTriggerInfo::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("ISkillTriggerInfo::CheckTriggerValue");
    return false;
}
bool OnCreatureKill::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("OnCreatureKill::CheckTriggerValue");
    return false;
}
bool OnState::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("OnState::CheckTriggerValue");
    return false;
}
bool OnHpRatio::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("OnHpRatio::CheckTriggerValue");
    return false;
}
void OnActiveSkillTrigger::SetAttrType(const SkillData&) {
    NOT_BUILT("OnActiveSkillTrigger::SetAttrType");
}
void OnActiveSkillTrigger::SetSkillTargetType(const Ref<BattleCreature>&, const Ref<BattleCreature>&) {
    NOT_BUILT("OnActiveSkillTrigger::SetSkillTargetType");
}
bool OnActiveSkillTrigger::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("OnActiveSkillTrigger::CheckTriggerValue");
    return false;
}
template <SkillTriggerType Of>
bool HitTrigger<Of>::CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const {
    NOT_BUILT("HitTrigger::CheckTriggerValue");
    return true;
}
template class HitTrigger<SkillTriggerType::OnDamage>;
template class HitTrigger<SkillTriggerType::OnAttack>;
template class HitTrigger<SkillTriggerType::OnBaseAttack>;
template class HitTrigger<SkillTriggerType::OnCriticalSkill>;
template class HitTrigger<SkillTriggerType::OnFriendAttack>;
