#include "skill/operations/OperationData.h"

#include "platform/NotBuilt.h"

OperationData::OperationData(const SkillData&, int) {
    NOT_BUILT("OperationData::OperationData");
}
int64_t OperationData::GetOperationValueInt(const OperationInfo&, int, int64_t defaultValue) const {
    NOT_BUILT("OperationData::GetOperationValueInt");
    return defaultValue;
}
int OperationData::GetOperationLevelValue(int, int) const {
    NOT_BUILT("OperationData::GetOperationLevelValue");
    return 0;
}
int OperationData::GetLevelFactor(int, int, const Dictionary<int, Shared<SkillLevelData>>&) {
    NOT_BUILT("OperationData::GetLevelFactor");
    return 0;
}
