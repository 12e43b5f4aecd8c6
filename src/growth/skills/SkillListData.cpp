#include "growth/skills/SkillListData.h"

#include "platform/NotBuilt.h"

bool SkillListData::CheckCanAwakeByAwakeGrade(int) {
    NOT_BUILT("SkillListData::CheckCanAwakeByAwakeGrade");
    return false;
}
bool SkillListData::MustEquipSkillStone() {
    NOT_BUILT("SkillListData::MustEquipSkillStone");
    return false;
}
