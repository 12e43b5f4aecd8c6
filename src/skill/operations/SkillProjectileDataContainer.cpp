#include "skill/operations/SkillProjectileDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillProjectileData>> SkillProjectileDataContainer::AddData() {
    NOT_BUILT("SkillProjectileDataContainer::AddData");
    return New;
}
