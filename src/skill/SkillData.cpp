#include "skill/SkillData.h"

#include "platform/NotBuilt.h"

void SkillData::describe(Shape&) {
    NOT_BUILT("SkillData::describe");
}
void SkillData::ReadNames() {
    NOT_BUILT("SkillData::ReadNames");
}
int SkillData::GetMp(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetMp");
    return Mp;
}
int SkillData::GetCoolTimeMs(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetCoolTimeMs");
    return CoolTimeMs;
}
int SkillData::GetMaxRangeMm(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetMaxRangeMm");
    return 0;
}
int SkillData::GetTargetCount(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetTargetCount");
    return 0;
}
SkillTargetType SkillData::GetSkillTargetType(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetSkillTargetType");
    return ::SkillTargetType::Enemy;
}
int SkillData::GetRequireMpBySkillLevel(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetRequireMpBySkillLevel");
    return Mp;
}
int SkillData::GetOriginalMpBySkillLevel(const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::GetOriginalMpBySkillLevel");
    return Mp;
}
bool SkillData::HasTriggerFlag(::SkillTriggerFlag, const Ref<BattleCreature>&) const {
    NOT_BUILT("SkillData::HasTriggerFlag");
    return false;
}
bool SkillData::HasTriggerValue(int) const {
    NOT_BUILT("SkillData::HasTriggerValue");
    return false;
}
std::string SkillData::GetTriggerValue(const Ref<BattleCreature>&, int) const {
    NOT_BUILT("SkillData::GetTriggerValue");
    return {};
}
bool SkillData::CanActiveTrigger(const Ref<BattleCreature>&, bool) const {
    NOT_BUILT("SkillData::CanActiveTrigger");
    return true;
}
bool SkillData::CompareConditionValue(int64_t, int64_t, const std::string&) {
    NOT_BUILT("SkillData::CompareConditionValue");
    return false;
}
Shared<OperationData> SkillData::GetOperationDataNo(int) const {
    NOT_BUILT("SkillData::GetOperationDataNo");
    return nullptr;
}
const std::array<Shared<OperationData>, SkillData::MaxOperationCount>& SkillData::GetOperationDataAll()
    const {
    NOT_BUILT("SkillData::GetOperationDataAll");
    return _operationData;
}
int SkillData::GetOperationCount() const {
    NOT_BUILT("SkillData::GetOperationCount");
    return 0;
}
Shared<SkillTickTime> SkillData::CreateTickTimeData(int, const std::string&) {
    NOT_BUILT("SkillData::CreateTickTimeData");
    return New;
}
