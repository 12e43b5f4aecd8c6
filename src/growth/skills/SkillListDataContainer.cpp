#include "growth/skills/SkillListDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillListData>> SkillListDataContainer::AddData() {
    NOT_BUILT("SkillListDataContainer::AddData");
    return New;
}
void SkillListDataContainer::SkillListDictionaryWithServerData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("SkillListDataContainer::SkillListDictionaryWithServerData");
}
void SkillListDataContainer::CheckIntegritySkillList() {
    NOT_BUILT("SkillListDataContainer::CheckIntegritySkillList");
}
bool SkillListDataContainer::AddSkill(int, int) {
    NOT_BUILT("SkillListDataContainer::AddSkill");
    return false;
}
