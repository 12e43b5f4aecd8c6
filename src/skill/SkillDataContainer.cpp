/*
 * Reads the skill tables on first request and keeps each row under its index, once the names in it
 * have been turned into enums.
 */
#include "skill/SkillDataContainer.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationType.h"

Dictionary<int, Shared<SkillData>> SkillDataContainer::AddData() {
    // If nothing could be read, the next request tries again.
    if (_skillData.isEmpty()) ReadSkillTable();
    return _skillData;
}

void SkillDataContainer::ReadSkillTable() {
    std::string name = "SkillTable";
    // The call in the condition loads the table and also tells whether it was there. The names run
    // SkillTable, SkillTable1, SkillTable2, and the first gap ends the search.
    for (int next = 1; GetSkillData(name); ++next) name = "SkillTable" + toText(next);
}

bool SkillDataContainer::GetSkillData(const std::string& tablePath) {
    const std::string json = Json_Extension_Method::ReadJsonFile(tablePath, jsonReadType::PatchTableJson, "");
    if (json.empty()) return false;
    for (const auto& skill : Json_Extension_Method::getJsonArray<SkillData>(json)) {
        try {
            // A row with an unknown name is dropped alone; the rest of the table is still read.
            skill->ReadNames();
        } catch (const std::exception& failure) {
            DebugLog::LogError("the skill " + toText(skill->Index) + " is left out: " + failure.what());
            continue;
        }
        const OperationColumns& first = skill->Operations[0];
        const bool changesSkills =
            first.Type == OperationType::ModSkill || first.Type == OperationType::ModSkillR;
        // These two types need at least four values. A shorter row is reported but kept.
        if (changesSkills && first.Values.count() <= 3) DebugLog::LogError("스킬에러" + toText(skill->Index));
        _skillData.obtain(skill->Index, skill);
    }
    return true;
}
