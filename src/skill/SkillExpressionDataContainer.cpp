#include "skill/SkillExpressionDataContainer.h"

#include "platform/NotBuilt.h"

void SkillExpressionDataContainer::InitManager() {
    NOT_BUILT("SkillExpressionDataContainer::InitManager");
}
