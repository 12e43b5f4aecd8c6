#include "growth/skills/SkillLevelBonusPanel.h"

#include "platform/NotBuilt.h"

void SkillLevelBonusPanel::MakeTotalSkillLevelDirty() {
    NOT_BUILT("SkillLevelBonusPanel::MakeTotalSkillLevelDirty");
}
