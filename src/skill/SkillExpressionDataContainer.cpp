#include "skill/SkillExpressionDataContainer.h"

#include "battle/StatType.h"
#include "platform/NotBuilt.h"

void SkillExpressionData::describe(Shape&) {
    NOT_BUILT("SkillExpressionData::describe");
}
int64_t SkillExpressionData::GetValueExpression(const OperationInfo&, int64_t) const {
    NOT_BUILT("SkillExpressionData::GetValueExpression");
    return 0;
}
void SkillExpressionDataContainer::InitManager() {
    NOT_BUILT("SkillExpressionDataContainer::InitManager");
}
Shared<SkillExpressionData> SkillExpressionDataContainer::GetData(const std::string&) {
    NOT_BUILT("SkillExpressionDataContainer::GetData");
    return {};
}
