/*
 * Reads the skill level table on first demand and keeps its rows by level; a repeated level
 * throws.
 */
#include "core/SkillLevelDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/LevelFactors.h"
#include "core/TableRows.h"

Dictionary<int, Shared<SkillLevelData>> SkillLevelDataContainer::AddData() {
    // An empty dictionary counts as unread, so a table without rows is asked for again on each
    // call.
    if (D_skillLevelData.isEmpty()) D_skillLevelData = GetSkillLevelData(ReadSkillTable());
    return D_skillLevelData;
}
List<Shared<SkillLevelData>> SkillLevelDataContainer::ReadSkillTable() {
    return skillLevelData = GameRoot::instance->GetTableData<SkillLevelData>("SkillLevelTable");
}
Dictionary<int, Shared<SkillLevelData>> SkillLevelDataContainer::GetSkillLevelData(
    const List<Shared<SkillLevelData>>& rows) {
    return uniqueByKey(rows, &SkillLevelData::SkillLevel);
}
