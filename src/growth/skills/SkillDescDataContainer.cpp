/*
 * Defines SkillDescDataContainer::AddData, which goes to NOT_BUILT, followed by New.
 */
#include "growth/skills/SkillDescDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillDescData>> SkillDescDataContainer::AddData() {
    NOT_BUILT("SkillDescDataContainer::AddData");
    return New;
}
