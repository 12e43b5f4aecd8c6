/*
 * Checks how modifiers change the fields of a skill when they are read. The fixture puts two skill
 * rows into GameRoot, fills a container through add and reads numbers, texts, enums and switches
 * back through it. The caller hands in the original value with each question and gets the changed
 * one back, so removing a modifier is enough to undo it. Which modifiers count depends on skill,
 * operation, field and place, with 0 for skill or operation standing for no limit.
 */
#include "../GameTest.h"
#include "core/GameRoot.h"
#include "skill/SkillData.h"
#include "skill/operations/SkillModifierContainer.h"

namespace {
using Field = OperationFieldType;
using Type = SkillModifier::ModifyType;

class SkillModifierTest : public GameTest {
protected:
    SkillModifierTest() {
        GameRoot::instance->SkillDataContainer = New;
        // Skill 11 follows skill 10, and skill 10 follows none.
        for (const auto& [index, followed] : {std::pair(10, 0), {11, 10}}) {
            Shared<SkillData> row = New;
            row->Index = index;
            row->FollowModifyIndex = followed;
            GameRoot::instance->SkillDataContainer.add(index, row);
        }
    }
    // The defaults reach operations of both skills. The result is kept by tests that remove the
    // modifier later.
    Shared<SkillModifier> add(Type type, const std::string& value, int skill = 0, int operation = 0,
                              Field field = Field::Value) const {
        Shared<SkillModifier> modifier = New;
        modifier->Type = type;
        modifier->SkillIndex = skill;
        modifier->OperationNo = operation;
        modifier->FieldType = field;
        modifier->Value = value;
        modifier->Init();
        modifiers.AddModifier(modifier);
        return modifier;
    }
    int number(int skill, int operation, int original = 1000) const {
        return modifiers.GetModifiedInt(skill, operation, Field::Value, 0, original);
    }

    // The helpers are const, and add still has to change the container.
    mutable SkillModifierContainer modifiers;
};

TEST_F(SkillModifierTest, NumbersAreSetThenAddedToThenMultiplied) {
    EXPECT_EQ(number(10, 1), 1000);
    const auto hundred = add(Type::Multi, "100");
    add(Type::Multi, "200");
    // 1000 * (1000 + 100 + 200) / 1000 = 1300. Applied one after the other, the two ratios would
    // give 1320.
    EXPECT_EQ(number(10, 1), 1300) << "ratios add up";
    modifiers.RemoveModifier(hundred);
    add(Type::Set, "300");
    add(Type::Add, "10");
    add(Type::Sub, "-5");
    // Taking away -5 adds 5, so 300 + 10 + 5 = 315. The ratio of 200 left over from above then
    // adds 63, although it was there before the others.
    EXPECT_EQ(number(10, 1), 315 + 63);
    add(Type::Set, "no number");
    // Text that is no number sets 0, and the older 300 no longer counts. What remains is 10 + 5 =
    // 15 and a fifth of it.
    EXPECT_EQ(number(10, 1), 15 + 3) << "the newest counts";
    // Another place or another field is left alone, and a number too big for 32 bits comes through
    // whole.
    EXPECT_EQ(modifiers.GetModifiedInt(10, 1, Field::Value, 1, 7), 7);
    EXPECT_EQ(modifiers.GetModifiedInt(10, 1, Field::RadiusMm, 0, int64_t(1) << 40), int64_t(1) << 40);
}

TEST_F(SkillModifierTest, ASkillThatFollowsAnotherIsChangedLikeIt) {
    add(Type::Add, "1", 10);
    add(Type::Add, "20", 11);
    add(Type::Add, "300", 0, 2);
    EXPECT_EQ(number(10, 1, 0), 1);
    // Skill 11 gets the 1 meant for skill 10, and its own 20 is left out. For operation 2 the 300
    // without a skill comes on top, which makes 301.
    EXPECT_EQ(number(11, 1, 0), 1);
    EXPECT_EQ(number(11, 2, 0), 301);
    // FindModifier goes by the index as given and doesn't follow skill 10, so it finds the 20 that
    // the numbers above left out.
    EXPECT_EQ(modifiers.FindModifier(11, 0, Field::Value, 0, Type::All).count(), 1) << "this very skill's";
    EXPECT_FALSE(modifiers.FindModifier(11, 0, Field::Value, 0, Type::Set));
}

TEST_F(SkillModifierTest, TextsAreReplacedAndWholeNumbersAddedTo) {
    const auto text = [this](const std::string& original, bool addable) {
        return modifiers.GetModifiedString(10, 1, Field::Value, 0, original, addable);
    };
    // Without a Set or an addition the text isn't turned into a number and back, so the leading
    // zero survives. Ratios don't touch texts.
    EXPECT_EQ(text("010", true), "010");
    add(Type::Multi, "500");
    EXPECT_EQ(text("010", true), "010");
    add(Type::Add, "5");
    add(Type::Sub, "3");
    // 10 + 5 - 3 = 12. This happens only if the caller allows adding and the text is a number, so
    // "Stun" stays as it is.
    EXPECT_EQ(text("10", true), "12");
    EXPECT_EQ(text("10", false), "10");
    EXPECT_EQ(text("", true), "2");
    EXPECT_EQ(text("Stun", true), "Stun");
    add(Type::Set, "Frozen");
    EXPECT_EQ(text("10", true), "Frozen");
}

TEST_F(SkillModifierTest, EnumsAndSwitchesTakeTheNewestText) {
    const auto target = [this] {
        return modifiers.GetModifiedT(10, 0, Field::SkillTargetType, 0, SkillTargetType::Enemy);
    };
    add(Type::Add, "Ally", 10, 0, Field::SkillTargetType);
    // An enum has nothing to add to, so a modifier that isn't Set is passed over.
    EXPECT_EQ(target(), SkillTargetType::Enemy);
    // Spaces around a name and its case don't matter. An unknown name gives the caller's original,
    // Enemy, and not the Myself set just before it, because the newest modifier decides even when
    // it can't be read.
    const std::pair<std::string, SkillTargetType> cases[] = {{" Ally ", SkillTargetType::Ally},
                                                             {"MYSELF", SkillTargetType::Myself},
                                                             {"friend", SkillTargetType::Enemy},
                                                             {"Trigger", SkillTargetType::Trigger},
                                                             {"", SkillTargetType::Myself}};
    for (const auto& [value, expected] : cases) {
        add(Type::Set, value, 10, 0, Field::SkillTargetType);
        EXPECT_EQ(target(), expected) << value;
    }
    EXPECT_TRUE(modifiers.GetModifiedBool(10, 1, Field::Disabled, 0, true));
    add(Type::Set, "yes", 10, 1, Field::Disabled);
    // A text other than true switches off, even where the original was on.
    EXPECT_FALSE(modifiers.GetModifiedBool(10, 1, Field::Disabled, 0, true));
    add(Type::Set, "True", 10, 1, Field::Disabled);
    EXPECT_TRUE(modifiers.GetModifiedBool(10, 1, Field::Disabled, 0, false));
}
}  // namespace
