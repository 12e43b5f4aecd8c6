#include "skill/operations/OperationInfo.h"

#include "battle/IStateModifier.h"
#include "platform/NotBuilt.h"
#include "skill/SkillData.h"

int FiredOperationInfo::OperationNo() const {
    return OperationData ? OperationData->OperationNo : 0;
}

int OperationInfo::SkillIndex() const {
    return SkillData() ? SkillData()->Index : 0;
}
int OperationInfo::FiredSkillIndex() const {
    return FiredInfo && FiredInfo->FiredSkillData ? FiredInfo->FiredSkillData->Index : 0;
}
SkillAttributeType OperationInfo::SkillAttributeType() const {
    return SkillData() ? SkillData()->SkillAttrTypeEnum : ::SkillAttributeType::None;
}
DamageFlag OperationInfo::DamageAttributeType() const {
    return SkillData() ? SkillData()->DamageAttrTypeEnum : DamageFlag();
}

List<std::string> OperationInfo::GetValueStrings(int, char) const {
    NOT_BUILT("OperationInfo::GetValueStrings");
    return nullptr;
}
Shared<StateData> OperationInfo::StateData() const {
    auto* modifier = dynamic_cast<IStateModifier*>(Runtime.get());
    return modifier ? modifier->GetStateData() : nullptr;
}

void OperationInfo::InitOperationData() {
    NOT_BUILT("OperationInfo::InitOperationData");
}
bool OperationInfo::RecalculateValue(int) {
    NOT_BUILT("OperationInfo::RecalculateValue");
    return false;
}
void OperationInfo::InitFinalOperationDurationMs() {
    NOT_BUILT("OperationInfo::InitFinalOperationDurationMs");
}
bool OperationInfo::IsDurationEnded() const {
    return ElapsedTimeMs >= DurationMs;
}
bool OperationInfo::WillDurationEnd() const {
    return ElapsedTimeMs + 1000 >= DurationMs;
}
int OperationInfo::GetBreakDurationMs() const {
    return DurationMs;
}
