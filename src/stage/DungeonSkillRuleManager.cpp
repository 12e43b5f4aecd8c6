/*
 * Loads the skill rules by chapter and turns a chapter's rule into the list of skills that may be
 * used there. InitDic has to run first, since a chapter without a rule counts as unrestricted. The
 * rule found last stays in SkillRuleData.
 */
#include "stage/DungeonSkillRuleManager.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<DungeonSkillRuleData> table("DungeonSkillRuleTable");

void DungeonSkillRuleData::describe(Shape& shape) {
    shape.FIELDS(ChapterIndex, CanUseSkillIndex, ReverseCheck, DescKey);
    shape.key(ChapterIndex);
    shape.refers(CanUseSkillIndex, "SkillListTable");
}

void DungeonSkillRuleManager::InitDic() {
    SkillRuleDic =
        uniqueByKey(GameRoot::instance->GetTableData<DungeonSkillRuleData>("DungeonSkillRuleTable"),
                    &DungeonSkillRuleData::ChapterIndex);
}

List<int> DungeonSkillRuleManager::GetSkillListCanUse(int chapterIndex) {
    const auto* rule = SkillRuleDic.find(chapterIndex);
    // None means no restriction; an empty list would mean that no skill is allowed.
    if (!rule) return nullptr;
    SkillRuleData = *rule;
    const List<int>& named = SkillRuleData->CanUseSkillIndex;
    // A copy, so that callers can't alter the table row.
    if (!SkillRuleData->ReverseCheck) return named.copy();
    // Here the row names the forbidden skills: of 1, 2 and 3 with 2 named, 1 and 3 are left.
    List<int> allowed = New;
    for (const auto& [skill, row] : GameRoot::instance->SkillListDataContainer) {
        if (!named.contains(skill)) allowed.add(skill);
    }
    return allowed;
}
