#include "skill/SkillAnimationDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillAnimationData>> SkillAnimationDataContainer::AddData() {
    NOT_BUILT("SkillAnimationDataContainer::AddData");
    return New;
}
