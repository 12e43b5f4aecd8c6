#pragma once
#include "../battle/BattleTest.h"
#include "core/base/Json.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"

/// Creatures that fight with skills of the test's own.
class SkillTest : public BattleTest {
protected:
    static void allowNegative(StatType type) {
        addAttribute(type, [](StatAttributeData& attribute) { attribute.IsAllowNegative = true; });
    }

    /// A row as the table has it, with ' for ".
    static Shared<SkillData> addSkill(int index, const std::string& columns) {
        const std::string row = "{'Index':" + toText(index) + "," + columns + "}";
        const auto skill = make<SkillData>(fromJson<SkillData>(replaceAll(row, "'", "\"")));
        skill->ReadNames();
        GameRoot::instance->SkillDataContainer.set(index, skill);
        return skill;
    }
};
