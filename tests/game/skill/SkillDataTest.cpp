/*
 * Covers what a skill row turns into and what can be asked of it afterwards. One test packs small
 * tables into a bundle and lets the container load them, while others build single rows with
 * addSkill and question them directly. Conditions, Mp costs and expressions are worked out for a
 * given creature, so their answers depend on its stats, levels and surroundings as well as on the
 * row. Ratios are counted in thousandths.
 */
#include "SkillTest.h"
#include "battle/DamageFlag.h"
#include "platform/Bundle.h"
#include "platform/BundleFormat.h"
#include "skill/SkillDataContainer.h"
#include "skill/SkillExpressionDataContainer.h"
#include "skill/operations/OperationData.h"
#include "skill/operations/OperationInfo.h"

namespace {
using enum StatType;

class SkillDataTest : public SkillTest {
protected:
    static bool isAllowed(const std::string& condition, BattleCreature& creature, bool isAutoUse = true) {
        const auto skill = addSkill(1, "'ActiveCondition':[" + condition + "]");
        return skill->CanActiveTrigger(&creature, isAutoUse);
    }
};

TEST_F(SkillDataTest, TheTableGoesOnUntilAFileIsMissing) {
    const std::string path = dataFolder() + "/table";
    // SkillTable2 is left out on purpose: loading stops at the gap, so skill 4 from SkillTable3
    // isn't read. Skill 1 stands in two tables to show which row wins, and skill 2 has a trigger
    // name that doesn't exist.
    Files::write(
        path, packBundle({{"SkillTable", R"([{"Index":1,"SkillAttrType":"Fire","OperationType2":"GetDamageR",
                                       "OperationValue2":["70"]},
                                      {"Index":2,"TriggerType":"OnNothing"}])"},
                          {"SkillTable1", R"([{"Index":1,"SkillAttrType":"Water"},{"Index":3}])"},
                          {"SkillTable3", R"([{"Index":4}])"}}));
    // AddData takes no bundle as an argument, so the opened one has to be in GameRoot before the
    // call.
    GameRoot::instance->tableBundle = Bundle::open(path);
    const auto skills = SkillDataContainer().AddData();
    EXPECT_TRUE(skills.keys().sameElements({1, 3})) << "a name that doesn't exist costs one skill";
    const SkillData& first = *skills.at(1);
    // The row from the first table stays, and the Water of the later one is ignored.
    EXPECT_EQ(first.SkillAttrTypeEnum, SkillAttributeType::Fire);
    EXPECT_EQ(first.DamageAttrTypeEnum, DamageFlag::Fire);
    // The only operation keeps its number 2 although it is the first one filled in. Numbers
    // outside the row's operations, such as 0 and 6, give nothing.
    EXPECT_EQ(first.GetOperationCount(), 1);
    EXPECT_EQ(first.GetOperationDataNo(2)->Values.first(), "70");
    // The row sets no delays, but the operation still gets a list of three.
    EXPECT_EQ(first.GetOperationDataNo(2)->DelayMs.count(), 3);
    EXPECT_FALSE(first.GetOperationDataNo(0));
    EXPECT_FALSE(first.GetOperationDataNo(6));
}

TEST_F(SkillDataTest, TicksKeepTheOrderOfTheTable) {
    const auto skill = addSkill(1, "'TickTimeValue':['300','700[1:3]','abc','900[2']");
    std::vector<std::pair<int, int>> ticks;
    for (const auto& tick : skill->TickTime) ticks.emplace_back(tick->TickMs, tick->OperationNo.count());
    // Brackets name the operations of a tick, here 1 and 3. Text that is no number becomes a tick
    // at 0 and keeps its place instead of moving to the front, and an unclosed bracket costs the
    // operations but not the time.
    EXPECT_EQ(ticks, (std::vector<std::pair<int, int>>{{300, 0}, {700, 2}, {0, 0}, {900, 0}}));
    EXPECT_TRUE(skill->TickTime[1]->OperationNo.sameElements({1, 3}));
}

TEST_F(SkillDataTest, ConditionsOfTheirUse) {
    BattleCreature& hero = addHero({{MaxHp, 1000}, {MaxMp, 100}});
    hero.StatController->SetHp(400);
    addMonster();
    addMonster();
    hero.SkillController->CoolTimeManager->StartCoolTime(*addSkill(7, "'Mp':0"), 1000, true);
    // The hero has 400 of 1000 HP, full Mp and two enemies, and he counts as his own ally. A
    // condition that can't be read is refused, not passed over: a missing comparison, the number
    // "half", the comparison "Below" and a state without its count all give false.
    const std::pair<const char*, bool> cases[] = {
        {"", true},
        {"'None'", true},
        {"'HpRatio','500'", false},
        {"'HpRatio','500','Less'", true},
        {"'HpRatio','400','Less'", false},
        {"'HpRatio','400','LessOrEqual'", true},
        {"'HpRatio','half','Less'", false},
        {"'HpRatio','500','Below'", false},
        {"'MpRatio','1000','Equal'", true},
        {"'EnemyCount','2','Equal'", true},
        {"'AllyCount','1','NotEqual'", false},
        {"'BossExist','0','Equal'", false},
        {"'StateCount','Stun|0','Equal'", true},
        {"'StateCount','Stun','Equal'", false},
        {"'IsCoolTime','7','Equal'", true},
        {"'IsCoolTime','8','Equal'", false},
        {"'State','Stun','Equal'", false},
        {"'BattleType','Campaign','Equal'", false},
    };
    for (const auto& [condition, allowed] : cases)
        EXPECT_EQ(isAllowed(condition, hero), allowed) << condition;
    // 400 thousandths is not less than 100, so the condition fails. The fourth value limits it to
    // automatic use, which is why a use by hand gets through.
    EXPECT_TRUE(isAllowed("'HpRatio','100','Less','true'", hero, false)) << "the player's own decision";
    EXPECT_FALSE(isAllowed("'HpRatio','100','Less','true'", hero, true));
}

TEST_F(SkillDataTest, EachLevelCostsAHundredthMore) {
    BattleCreature& hero = addHero({{MaxHp, 1}});
    const auto skill = addSkill(5, "'Mp':40");
    EXPECT_EQ(skill->GetRequireMpBySkillLevel(&hero), 40);
    hero.SetSkillLevelData(5, 11);
    // Level 11 is ten above the first, so the price is 40 * 110 / 100 = 44. Levels belong to the
    // creature, and the monster below still pays 40.
    EXPECT_EQ(skill->GetRequireMpBySkillLevel(&hero), 44);
    EXPECT_EQ(skill->GetRequireMpBySkillLevel(&addMonster()), 40);
}

TEST_F(SkillDataTest, ExpressionsFollowAStatUpToALimit) {
    SkillExpressionData expression;
    expression.eExpressionTargetType = ExpressionTargetType::Target;
    expression.eExpressionType = ExpressionType::Stat;
    expression.eMultiedStatType = Attack;
    expression.BaseValue = 1000;
    expression.MultiedValue = 100;
    expression.LimitTypeAmount = 5000;
    expression.OverLimitValue = 50;
    expression.OverLimitTypeAmount = 3000;
    // At 4000 the stat stays under the limit: 1000 + 4000 * 100 / 1000 = 1400, and the 1200 has no
    // part in it. At 7000 the first 5000 add 500 and the other 2000 add 50 thousandths, which is
    // 100, and 1600 * 1200 / 1000 = 1920. At 20000 the part over the limit stops at 3000 and adds
    // 150, so 1650 becomes 1980.
    for (const auto& [attack, value] : {std::pair(4000, 1400), {7000, 1920}, {20000, 1980}}) {
        OperationInfo operation;
        operation.Creature = &addMonster({{MaxHp, 1}, {Attack, attack}});
        EXPECT_EQ(expression.GetValueExpression(operation, 1200), value) << attack;
    }
    EXPECT_EQ(expression.GetValueExpression(OperationInfo(), 1200), 0) << "nobody holds it any more";
}
}  // namespace
