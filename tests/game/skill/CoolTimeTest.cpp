/*
 * Checks how cooldowns start, run down, change and end on a hero whose stats set their speed and
 * length. The cases start or change a cooldown, run it in steps of 40 ms and read what is left.
 * One update moves the hero's cooldowns together, so steps spent waiting for one skill count for
 * the others too.
 */
#include "SkillTest.h"

namespace {
using enum StatType;

class CoolTimeTest : public SkillTest {
protected:
    BattleCreature& hero =
        addHero({{MaxHp, 1000}, {CoolTimeSpeed, 1250}, {FireCoolTimeRatio, -200}, {WaterCoolTimeRatio, 100}});
    CoolTimeManager& times = *hero.SkillController->CoolTimeManager;

    int stepsToEnd(int skill) {
        int steps = 0;
        for (; times.IsInCooltime(skill); ++steps) times.UpdateCoolTime(40);
        return steps;
    }
    /// 0 without a cooldown.
    int remaining(int skill) {
        const CoolTimeDatas time = times.RemainCoolTime(skill);
        return static_cast<int>(time.coolTime - time.curCoolTime);
    }
};

TEST_F(CoolTimeTest, TheyRunAtTheCreaturesSpeed) {
    const auto plain = addSkill(1, "'CoolTimeMs':10000");
    const auto steady = addSkill(2, "'CoolTimeMs':10000,'TriggerFlag':['IgnoreCoolTimeSpeed']");
    const auto fire = addSkill(3, "'CoolTimeMs':10000,'SkillAttrType':'Fire'");
    allowNegative(FireCoolTimeRatio);
    for (const auto& skill : {plain, steady, fire}) hero.SkillController->StartCooltime(skill);
    // Fire takes 200 thousandths off, so 10000 starts as 8000.
    EXPECT_EQ(remaining(3), 8000);
    // At speed 1250 a step of 40 ms counts as 50, so 10000 takes 200 steps. The second skill
    // counts plain 40s: it has had 8000 by then and needs 50 steps more. The third needed 160 and
    // is already over.
    EXPECT_EQ(stepsToEnd(1), 200);
    EXPECT_EQ(stepsToEnd(2), 50);
    EXPECT_EQ(stepsToEnd(3), 0);
}

TEST_F(CoolTimeTest, OperationsLengthenAndShortenThem) {
    struct Case {
        const char* columns;
        int before, value;
        bool isRatio;
        int after;
    };
    // Water makes the full time 8800, and half of that off 8000 leaves 3600. Amounts that aren't
    // ratios go unscaled, and the rest stops at 0.
    const Case cases[] = {
        {"'CoolTimeMs':8000", 2000, -3000, false, 0},
        {"'CoolTimeMs':8000", 2000, 3000, false, 5000},
        {"'CoolTimeMs':8000", 0, 3000, false, 3000},
        {"'CoolTimeMs':8000", 0, -3000, false, 0},
        {"'CoolTimeMs':8000,'SkillAttrType':'Water'", 8000, -500, true, 3600},
        {"'CoolTimeMs':8000,'SkillAttrType':'Water'", 8000, -1000, false, 7000},
        {"'CoolTimeMs':8000,'TriggerFlag':['IgnoreCoolTimeChange']", 2000, 3000, false, 2000},
    };
    int index = 10;
    for (const Case& each : cases) {
        const auto skill = addSkill(++index, each.columns);
        times.StartCoolTime(*skill, each.before, true);
        times.ChangeCoolTime(index, each.value, each.isRatio);
        EXPECT_EQ(remaining(index), each.after) << each.columns << " " << each.value;
    }
    // The index is still that of the last case, whose flag has just kept a change out.
    times.SetCoolTime(index, 10'000, false);
    EXPECT_EQ(remaining(index), 10'000) << "setting asks for no flag";
    times.SetCoolTime(index, 0, false);
    EXPECT_FALSE(times.IsInCooltime(index));
}

TEST_F(CoolTimeTest, InitialOnesAddUpForPassivesOfTheRow) {
    addSkill(1, "'TriggerType':'OnKill','InitialCoolTimeMs':[1000,2000]");
    addSkill(2, "'InitialCoolTimeMs':[500]");
    hero.CreatureData->ExtraSkill = {1};
    hero.CreatureData->SkillIndex = {2};
    hero.SkillController->InitPassiveSkill();
    // Twice the bounds in the row: its initial time is added two times.
    EXPECT_GE(remaining(1), 2000);
    EXPECT_LE(remaining(1), 4000);
    EXPECT_EQ(remaining(2), 500);
}
}  // namespace
