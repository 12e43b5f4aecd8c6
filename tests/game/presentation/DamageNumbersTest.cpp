/*
 * Checks the numbers that fly up when someone is hit and the combination counter beside them. A
 * number's look depends on who hit, whether it was critical and how large the amount is, and its
 * digits are written as sprite tags. The pool also limits how many numbers appear when the player
 * asks for fewer, and takes them back after a time. The counter lives on the same canvas, stays
 * hidden for the first hits and clears itself after a pause.
 */
#include "../battle/BattleTest.h"
#include "core/base/BigNumber.h"
#include "platform/SpriteLabel.h"
#include "platform/Template.h"
#include "presentation/DamageComboController.h"
#include "presentation/DmgTextPool.h"
#include "ui/LocalizationTextManager.h"

namespace {
class DamageNumbersTest : public BattleTest {
protected:
    DamageNumbersTest() {
        Template::read("numbers.xml", R"(<Canvas with="DmgTextPool" overScreen="false" text="Row">
            <DamageText name="Row" row="true" text="Number"><SpriteLabel name="Number"/></DamageText>
            <DamageComboController>
                <Object name="EffectObject" active="false"/><SpriteLabel name="HitCountText"/>
            </DamageComboController></Canvas>)")
            ->copy();
        // Each type gets a font object of its own. They hold nothing, but being different objects
        // is enough for fontOf to tell them apart.
        for (const EnumMember& type : enumMembersOf<DamageFontType>()) {
            LocalizationTextManager::instance->DamageFontDic.set(DamageFontType(type.number), New);
        }
    }
    // Finds the type by the identity of the font and not by its content. A number whose font isn't
    // in the dictionary fails the test.
    static DamageFontType fontOf(const DamageText& number) {
        for (const auto& [type, font] : LocalizationTextManager::instance->DamageFontDic) {
            if (font == number.text->spriteFont) return type;
        }
        fail("no font");
    }
};

TEST_F(DamageNumbersTest, LookByWhoHitWhom) {
    using enum DamageFontType;
    BattleCreature* const creatures[] = {&addHero(), &addCompanion(), &addMonster()};
    enum { Hero, Companion, Monster };
    const struct {
        int attacker;
        int64_t amount;
        bool isCritical;
        int64_t divided;
        DamageFontType font;
        std::string signs;
        float size;
    } cases[] = {
        {Hero, 12, false, 1, normal, "<sprite=1><sprite=2>", 6},
        {Hero, 12, true, 10, critical, "<sprite=1><sprite=2><sprite=0>", 8},
        {Companion, 7, true, 1, critical_friend, "<sprite=7>", 8},
        {Companion, 7, false, 1, normal_friend, "<sprite=7>", 6},
        {Monster, 5, true, 1, damaged, "<sprite=5>", 8},
        {Hero, 9'999'999, false, 1, normal,
         "<sprite=9><sprite=9><sprite=9><sprite=9><sprite=9><sprite=9><sprite=9>", 6},
        {Hero, 12'340'000, false, 1, normal, "<sprite=1><sprite=2><sprite=3><sprite=4><sprite=10> ", 5},
        {Hero, 12'340'056, true, 1, critical,
         "<sprite=1><sprite=2><sprite=3><sprite=4><sprite=10> <sprite=5><sprite=6>", 8.5f},
        {Monster, 10'000'000, false, 1, damaged,
         "<sprite=1><sprite=0><sprite=0><sprite=0><sprite=0><sprite=0><sprite=0><sprite=0>", 5},
    };
    for (const auto& [attacker, amount, isCritical, divided, font, signs, size] : cases) {
        const auto number =
            DmgTextPool::AddDmgText(amount, {1, 2, 0}, creatures[attacker], isCritical, divided);
        EXPECT_EQ(nameOf(fontOf(*number)), nameOf(font)) << amount;
        EXPECT_EQ(number->text->text, signs);
        EXPECT_FLOAT_EQ(number->text->fontSize, size) << amount;
        EXPECT_EQ(number->object().worldPosition(), (Vec3{1, 2, 0}));
    }
    // Healing looks the same whoever gives it, and a heal without a healer must work too.
    for (BattleCreature* const healer : {creatures[Hero], creatures[Monster], (BattleCreature*)nullptr}) {
        EXPECT_EQ(fontOf(*DmgTextPool::AddHealText(100, {}, healer, 1)), heal);
    }
}

TEST_F(DamageNumbersTest, TheFewerOptionHoldsThemAt31) {
    BattleCreature& hero = addHero();
    DmgTextPool& pool = **DmgTextPool::Instance;
    pool.DamageTextLess = true;
    int shown = 0;
    // Requests beyond the limit return an empty reference, so adding them up as bools counts the
    // numbers that really appeared.
    for (int i = 0; i < 40; ++i) shown += bool(DmgTextPool::AddDmgText(1, {}, &hero, false, 1));
    EXPECT_EQ(shown, 31);
    advance(0.9);  // they go back by themselves, and once is enough
    const auto again = DmgTextPool::AddDmgText(1, {}, &hero, false, 1);
    ASSERT_TRUE(again);
    EXPECT_EQ(pool.object().childCount(), 32);  // the combo beside them
    // The second return must change nothing. If it counted again, the limit would be off by one
    // and the next 40 requests would show more than 31.
    DmgTextPool::ReturnText(again);
    DmgTextPool::ReturnText(again);
    shown = 0;
    for (int i = 0; i < 40; ++i) shown += bool(DmgTextPool::AddDmgText(1, {}, &hero, false, 1));
    EXPECT_EQ(shown, 31);
}

// Uses whole frames for the bounce and seconds for the end. The counter is expected to be hidden
// at four hits, so HitCount alone doesn't tell whether it can be seen.
TEST_F(DamageNumbersTest, ACombinationShowsFromTheFifthHitAndEnds) {
    DamageComboController& combo = **DamageComboController::Instance;
    SceneObject& burst = *combo.object().childNamed("EffectObject");
    const auto& label = *combo.object().getInChildren<SpriteLabel>();
    frame();
    for (int i = 0; i < 4; ++i) combo.AddHitCount();
    EXPECT_FALSE(combo.object().isShown());
    combo.AddHitCount();
    EXPECT_TRUE(combo.object().isShown() && burst.isShown());
    EXPECT_EQ(label.text, "<sprite=5>");
    // The burst belongs to the moment the counter appears. It is switched off by hand here, so
    // that the sixth hit would be caught turning it on again.
    burst.setActive(false);
    combo.AddHitCount();
    EXPECT_FALSE(burst.isShown());
    float largest = 0;
    // The label swells to 1.3 and is back at 1 within these ten frames. The peak lasts briefly, so
    // the largest value is collected on the way.
    for (int i = 0; i < 10; ++i) {
        frame();
        largest = std::max(largest, label.object().scale().x);
    }
    EXPECT_NEAR(largest, 1.3f, 0.01f);
    EXPECT_NEAR(label.object().scale().x, 1, 0.01f);
    advance(1.4);
    EXPECT_FALSE(combo.object().isShown());
    EXPECT_EQ(combo.HitCount, 0);

    // In sleep mode hits are counted and nothing is shown. The count still has to run out, or the
    // next combination would go on from nine.
    GameManager::SleepMode = true;
    for (int i = 0; i < 9; ++i) combo.AddHitCount();
    EXPECT_FALSE(combo.object().isShown());
    advance(1.6);
    EXPECT_EQ(combo.HitCount, 0);
}
}  // namespace
