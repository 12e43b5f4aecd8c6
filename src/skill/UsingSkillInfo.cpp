#include "skill/UsingSkillInfo.h"

#include "platform/NotBuilt.h"

void UsingSkillInfo::InitSkillTickTime(const Ref<BattleCreature>&) {
    NOT_BUILT("UsingSkillInfo::InitSkillTickTime");
}
