#include "skill/SkillData.h"

#include "platform/NotBuilt.h"

SkillTargetType SkillData::GetSkillTargetType(const Ref<BattleCreature>&) {
    NOT_BUILT("SkillData::GetSkillTargetType");
    return SkillTargetType::Enemy;
}
int SkillData::GetMaxRangeMm(const Ref<BattleCreature>&) {
    NOT_BUILT("SkillData::GetMaxRangeMm");
    return 0;
}
int SkillData::GetTargetCount(const Ref<BattleCreature>&) {
    NOT_BUILT("SkillData::GetTargetCount");
    return 0;
}
bool SkillData::HasTriggerFlag(SkillTriggerFlag, const Ref<BattleCreature>&) {
    NOT_BUILT("SkillData::HasTriggerFlag");
    return false;
}
