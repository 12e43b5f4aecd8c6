/*
 * Checks how the text of a constant is read as a number, a truth value or a list, and how level
 * tables answer at and beyond their ends. Unreadable numbers become -1 and unreadable truth values
 * false, rather than errors.
 */
#include "core/ConstantDataContainer.h"

#include "../TablesTest.h"
#include "core/LevelFactors.h"

namespace {
ConstantData constant(const char* value) {
    ConstantData row;
    row.Value = value;
    return row;
}
}  // namespace

TEST(ConstantData, ReadsItsTextAsWhatItsReadersWant) {
    const ConstantData list = constant("[1, x,3.5,true]");
    // Elements are split at commas and not trimmed, so " x" keeps its space. 3.5 is no whole
    // number and reads as -1 in the list of ints.
    EXPECT_TRUE(list.StringListValue().sameElements({"1", " x", "3.5", "true"}));
    EXPECT_TRUE(list.IntListValue().sameElements({1, -1, -1, -1}));
    EXPECT_TRUE(list.FloatListValue().sameElements({1, -1, 3.5f, -1}));
    EXPECT_TRUE(list.BoolListValue().sameElements({false, false, false, true}));
    EXPECT_EQ(list.IntListValue(), list.IntListValue());
    EXPECT_EQ(list.IntValue(), -1);

    // A colon separates elements only when there is no comma, so "a:1,b:2" keeps its colons. Empty
    // brackets still give one empty element, which as a number is -1, and text without a bracket
    // is no list.
    EXPECT_TRUE(constant("[1:2]").IntListValue().sameElements({1, 2}));
    EXPECT_TRUE(constant("[a:1,b:2]").StringListValue().sameElements({"a:1", "b:2"}));
    EXPECT_TRUE(constant("[]").IntListValue().sameElements({-1}));
    EXPECT_TRUE(constant("[").StringListValue().sameElements({""}));
    EXPECT_TRUE(constant("12").GetSplitValue().isEmpty());
    EXPECT_EQ(constant("12").IntValue(), 12);
    EXPECT_TRUE(constant("TRUE").BoolValue());
    EXPECT_FALSE(constant("1").BoolValue());
}

class CoreTables : public TablesTest {};

TEST_F(CoreTables, HandOutListsOfConstantsAndFactorsOfLevels) {
    GameRoot& root = *GameRoot::instance;
    root.ConstantDataDic.set("list", make<ConstantData>(constant("[5]")));
    root.ConstantDataDic.set("number", make<ConstantData>(constant("7")));
    EXPECT_TRUE(ConstantDataContainer::ReturnConstantArrayValue("list").sameElements({"5"}));
    EXPECT_TRUE(ConstantDataContainer::ReturnConstantArrayValue("number").isEmpty());
    EXPECT_TRUE(ConstantDataContainer::ReturnConstantArrayValue("missing").isEmpty());

    const SkillLevelData& level = *root.SkillLevelDataContainer.at(10);
    EXPECT_EQ(level.GetFactor(1), 1000);
    EXPECT_EQ(level.GetFactor(12), 11'000);
    EXPECT_EQ(level.GetFactor(30), level.Factors.back());
    // The last level is 30, and the levels just outside, 0 and 31, give 0 instead of failing.
    EXPECT_EQ(level.GetFactor(0) + level.GetFactor(31), 0);
    EXPECT_EQ(root.WeaponLevelFactorDataContainer.at(10)->GetFactor(12), 11'000);
}
