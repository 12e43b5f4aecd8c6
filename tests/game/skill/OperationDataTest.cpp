/*
 * Checks what an operation reads from its columns once level, modifiers and text formats have had
 * their say. The make() helper lets the hero's queue create an operation without giving it to a
 * creature, so no steps are needed and the tests read or set its fields directly. Level rows go
 * into the global tables and modifiers into the hero's container. Both must be there before make()
 * runs, since they are applied when the operation is created.
 */
#include "FightTest.h"
#include "core/LevelFactors.h"
#include "skill/SkillExpressionDataContainer.h"
#include "skill/operations/SkillModifierContainer.h"

namespace {
class OperationDataTest : public FightTest {
protected:
    // Creates operation 1 of skill 1 with the hero as its firer and no holder.
    Shared<OperationInfo> make(const std::string& columns, int level = 1) {
        Shared<FiredOperationInfo> fired = New;
        fired->SkillData = fired->FiredSkillData = addSkill(1, columns);
        fired->OperationData = fired->SkillData->GetOperationDataNo(1);
        fired->FiredCreature = &hero;
        fired->SkillLevel = level;
        return hero.SkillController->OperationQueue->Create(fired, nullptr, 0);
    }
    static void addLevel(int level, int factor) {
        const Shared<SkillLevelData> row = New;
        // Columns of level factors count from 1, so Factors[2] is what the column number 3 in the
        // tests refers to.
        row->Factors[2] = factor;
        GameRoot::instance->SkillLevelDataContainer.add(level, row);
    }
};

TEST_F(OperationDataTest, LevelsAddToValues) {
    // A value gains (factor / 1000 - 1) * multiplier: 1500 with 200 makes 100 + 0.5 * 200 = 200,
    // and 0 with 30 makes 70. Halves go to the even number: 100.5 becomes 100, 101.5 becomes 102
    // and 99.5 becomes 100.
    const std::tuple<int, int, int> cases[] = {{1000, 200, 100}, {1500, 200, 200}, {1250, 2, 100},
                                               {1750, 2, 102},   {750, 2, 100},    {0, 30, 70}};
    int level = 10;
    for (const auto& [factor, multiplier, expected] : cases) {
        // Each case gets a level of its own, so no row has to be replaced.
        addLevel(++level, factor);
        const auto operation = make(
            "'OperationType1':'GetHeal','OperationValue1':['100','100'],"
            "'OperationValueLevelFactor1':[3," +
                toText(multiplier) + ",3]",
            level);
        EXPECT_EQ(operation->GetValueInt(0), expected) << factor;
        EXPECT_EQ(operation->GetValueInt(1), 100) << "its pair is not whole";
    }
    // A column that does not exist counts as factor 0, so the whole multiplier is taken away: 100
    // - 40 = 60.
    const auto unknownColumn = make(
        "'OperationType1':'GetHeal','OperationValue1':['100'],"
        "'OperationValueLevelFactor1':[31,40]",
        level);
    EXPECT_EQ(unknownColumn->GetValueInt(0), 60);
}

TEST_F(OperationDataTest, ValuesAreReadInManyWays) {
    const auto operation = make(
        "'OperationType1':'GetHeal','OperationValue1':"
        "[' 7 ','TRUE','light|Dark|Nothing|Fire','$Any(x)','$Any',' a | b ','onkill']");
    EXPECT_EQ(operation->GetValueInt(0), 7);
    // The default is for a place beyond the list.
    EXPECT_EQ(operation->GetValueInt(9, 5), 5);
    EXPECT_TRUE(operation->GetValueBool(1));
    // Only Dark and Fire are kept; the other two parts drop out without spoiling the rest.
    EXPECT_TRUE(operation->GetValueEnums<SkillAttributeType>(2).sameElements(
        {SkillAttributeType::Dark, SkillAttributeType::Fire}));
    // The numbers are joined bit by bit, so 2 | 3 is 3.
    EXPECT_EQ(operation->GetValueFlag<SkillAttributeType>(2), SkillAttributeType(2 | 3));
    // There is a text at this place, so the result is 0 and not the default 5.
    EXPECT_EQ(operation->GetValueInt(3, 5), 0);
    EXPECT_EQ(operation->GetValueInt(4, 5), 0);
    EXPECT_TRUE(operation->GetValueStrings(5, '|').sameElements({"a", "b"}));
    // A missing place gives null and not an empty list, so callers have to check.
    EXPECT_EQ(operation->GetValueStrings(9, '|'), nullptr);
    // Letter case does not matter here, and a text that matches nothing gives None.
    EXPECT_EQ(operation->GetValueEnum<SkillTriggerType>(6), SkillTriggerType::OnKill);
    EXPECT_EQ(operation->GetValueEnum<SkillTriggerType>(5), SkillTriggerType::None);
}

TEST_F(OperationDataTest, ModifiersOfItsFirerChangeIt) {
    // Skill 1 and operation 1 are what make() creates, so the modifier applies to what is made
    // after it.
    const auto modify = [&](OperationFieldType field, const std::string& value, int place = 0) {
        const Shared<SkillModifier> modifier = New;
        modifier->Type = SkillModifier::ModifyType::Set;
        modifier->SkillIndex = modifier->OperationNo = 1;
        modifier->FieldType = field;
        modifier->FieldIndex = place;
        modifier->Value = value;
        modifier->Init();
        hero.SkillController->ModifierContainer->AddModifier(modifier);
    };
    const std::string columns =
        "'OperationType1':'GetHeal','OperationValue1':['1','2'],"
        "'OperationDurationMs1':500,'OperationRadiusMm1':700";
    const auto before = make(columns);
    // An operation without modified values has no list of its own and reads those of its data row,
    // as GetValueInt() below still shows.
    EXPECT_EQ(before->Values, nullptr);
    modify(OperationFieldType::Type, "ModPower");
    modify(OperationFieldType::DurationMs, "900");
    modify(OperationFieldType::Value, "20", 1);
    const auto after = make(columns);
    EXPECT_EQ(after->Type, OperationType::ModPower);
    EXPECT_EQ(after->DurationMs, 900);
    EXPECT_EQ(after->RadiusMm, 700);
    EXPECT_EQ(after->GetValueInt(0), 1);
    EXPECT_EQ(after->GetValueInt(1), 20);
    EXPECT_EQ(before->GetValueInt(1), 2) << "what lives already stays as it is";
    modify(OperationFieldType::Value, "30");
    EXPECT_EQ(make("'OperationType1':'GetHeal'")->GetValueInt(0), 30) << "also one that has no values";
}

TEST_F(OperationDataTest, BossesStayBrokenLonger) {
    // In thousandths on top of the duration: 5000 * 1.2 = 6000 ms, but only for an operation
    // marked as break time.
    hero.CreateInfo->StatData->SetStat(StatType::BreakTimeRatio, 200);
    const auto operation = make("'OperationType1':'Silence','OperationDurationMs1':5000");
    operation->ElapsedTimeMs = 5000;
    EXPECT_TRUE(operation->IsDurationEnded());
    operation->IsBreakTimeOperation = true;
    EXPECT_FALSE(operation->IsDurationEnded());
    // Already true while IsDurationEnded() is still false, so the one cannot stand in for the
    // other.
    EXPECT_TRUE(operation->WillDurationEnd());
    operation->ElapsedTimeMs = 6000;
    EXPECT_TRUE(operation->IsDurationEnded());
}
}  // namespace
