#include "skill/CoolTimeManager.h"

#include "platform/NotBuilt.h"

void CoolTimeManager::UpdateCoolTime(int) {
    NOT_BUILT("CoolTimeManager::UpdateCoolTime");
}
bool CoolTimeManager::IsInCooltime(int) const {
    NOT_BUILT("CoolTimeManager::IsInCooltime");
    return false;
}
CoolTimeDatas CoolTimeManager::RemainCoolTime(int) const {
    NOT_BUILT("CoolTimeManager::RemainCoolTime");
    return {};
}
void CoolTimeManager::StartCoolTime(const SkillData&, int, bool) {
    NOT_BUILT("CoolTimeManager::StartCoolTime");
}
void CoolTimeManager::AddCoolTime(const SkillData&, int) {
    NOT_BUILT("CoolTimeManager::AddCoolTime");
}
void CoolTimeManager::ChangeCoolTime(int, int, bool) {
    NOT_BUILT("CoolTimeManager::ChangeCoolTime");
}
void CoolTimeManager::ChangeActiveSlotCoolTime(int, bool, SkillAttributeType) {
    NOT_BUILT("CoolTimeManager::ChangeActiveSlotCoolTime");
}
void CoolTimeManager::SetCoolTime(int, int, bool) {
    NOT_BUILT("CoolTimeManager::SetCoolTime");
}
int CoolTimeManager::GetAttrCoolTime(SkillAttributeType, int) const {
    NOT_BUILT("CoolTimeManager::GetAttrCoolTime");
    return 0;
}
