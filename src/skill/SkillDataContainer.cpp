#include "skill/SkillDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillData>> SkillDataContainer::AddData() {
    NOT_BUILT("SkillDataContainer::AddData");
    return New;
}
