#include "core/SkillLevelDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillLevelData>> SkillLevelDataContainer::AddData() {
    NOT_BUILT("SkillLevelDataContainer::AddData");
    return New;
}
