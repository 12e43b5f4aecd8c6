/*
 * Checks how final stats are worked out from base stats, registered modifiers and, for a
 * companion, the hero's stats, and how health and mana move within their limits. Each test builds
 * creatures from a list of base stats and reads the results through their StatController. Results
 * are cached, so a changed modifier or base stat has to be marked dirty before the next read
 * counts it. Ratios are given in thousandths, so 500 stands for a half.
 */
#include "BattleTest.h"
#include "battle/IStatModifier.h"

namespace {
using enum StatType;

struct Modifier : Tracked, IStatModifier {
    List<StatType> types = {Defence};
    int added = 0, multed = 0;
    // Grows with each GetAddedStat call, which tells a fresh computation from a cached answer.
    int asked = 0;

    List<StatType> GetStatTypes() override { return types; }
    int GetAddedStat() override {
        ++asked;
        return added;
    }
    int GetMultedStat() override { return multed; }
    int64_t GetOperationUid() override { return 0; }
};

class StatControllerTest : public BattleTest {};

TEST_F(StatControllerTest, OperationsChangeStatsWhileTheyLast) {
    StatController& stats = *addMonster({{MaxHp, 100}, {Defence, 200}}).StatController;
    EXPECT_EQ(stats.GetFinalStat(Defence), 200);

    Modifier modifier;
    // The multiplied part scales the base alone and the added part comes after it: 200 * 1100 /
    // 1000 + 50 = 270. A factor below zero counts as zero, so -1500 leaves just the added 50, and
    // a negative total such as 200 - 500 ends at 0.
    const struct {
        int added, multed;
        int64_t result;
    } cases[] = {{50, 100, 270}, {50, -1500, 50}, {-500, 0, 0}, {0, 0, 200}};
    stats.AddModifier(&modifier);
    for (const auto& [added, multed, result] : cases) {
        modifier.added = added;
        modifier.multed = multed;
        stats.MakeDirtyModifier(&modifier);
        EXPECT_EQ(stats.GetFinalStat(Defence), result) << added << " " << multed;
    }

    modifier.added = 10;
    stats.AddModifier(&modifier);
    EXPECT_EQ(stats.GetFinalStat(Defence), 220) << "each registration counts";
    // Each removal takes off one of the two registrations, and the third finds none left and
    // returns false.
    EXPECT_TRUE(stats.RemoveModifier(&modifier));
    EXPECT_EQ(stats.GetFinalStat(Defence), 210);
    EXPECT_TRUE(stats.RemoveModifier(&modifier));
    EXPECT_FALSE(stats.RemoveModifier(&modifier));
    EXPECT_EQ(stats.GetFinalStat(Defence), 200);
}

TEST_F(StatControllerTest, NothingIsComputedTwice) {
    StatController& stats = *addMonster({{MaxHp, 100}, {Defence, 200}}).StatController;
    Modifier modifier;
    stats.AddModifier(&modifier);
    for (int i = 0; i < 5; ++i) stats.GetFinalStat(Defence);
    EXPECT_EQ(modifier.asked, 1);
    stats.MakeStatDirty(Attack);
    stats.GetFinalStat(Defence);
    EXPECT_EQ(modifier.asked, 1);
    // Defence is computed from AddedDefenceR too, so dirtying that stat must also drop the cached
    // Defence, while Attack above leaves it alone.
    stats.MakeStatDirty(AddedDefenceR);
    stats.GetFinalStat(Defence);
    EXPECT_EQ(modifier.asked, 2) << "the defence hangs on it";
}

TEST_F(StatControllerTest, EveryShareOfTheAttackIsCutByItself) {
    StatController& stats =
        *addHero({{Attack, 1000}, {AddedAttack, 1}, {AddedAttackR, 500}, {AttackR2, 333}}).StatController;
    // With each share cut to a whole number, 1001 + 500 = 1501 and 1501 + 499 = 2000. Cutting just
    // once at the end would give 2001.
    EXPECT_EQ(stats.GetFinalStat(Attack), 2000);
}

TEST_F(StatControllerTest, CompanionsInheritAShareOfTheHero) {
    addAttribute(CriticalPower, [](StatAttributeData& row) {
        row.IsFriendRatioStat = true;
        row.DeleteBaseStatValue = 100;
    });
    BattleCreature& hero = addHero({{MaxHp, 1000}, {CriticalPower, 500}});
    StatController& companion =
        *addCompanion({{MaxHp, 1000}, {CriticalPower, 10}, {FriendAttackRatio, 250}}).StatController;
    // The companion gets (500 - 100) * 250 / 1000 = 100 from the hero, where 100 is the row's
    // DeleteBaseStatValue and 250 its own FriendAttackRatio.
    EXPECT_EQ(companion.GetFinalStat(CriticalPower), 10 + 100);
    hero.CreateInfo->StatData->AddStat(CriticalPower, 400);
    // Dirtying the hero's stat must reach the companion's cache as well, since nothing is called
    // on the companion before its next read.
    hero.StatController->MakeStatDirty(CriticalPower);
    EXPECT_EQ(companion.GetFinalStat(CriticalPower), 10 + 200);
    EXPECT_EQ(addMonster({{MaxHp, 1}}).StatController->GetFinalStat(CriticalPower), 0);
}

TEST_F(StatControllerTest, HpAndMpAreSpentAndNeverOverfilled) {
    StatController& stats =
        *addHero({{MaxHp, 10'000'000}, {MaxMp, 100}, {MpRecoverPower, 1500}}).StatController;
    EXPECT_FALSE(stats.AddMp(5)) << "full";
    EXPECT_TRUE(stats.ConsumeMp(30));
    // MpRecoverPower scales what is gained, so 10 becomes 15 and 70 rises to 85.
    EXPECT_TRUE(stats.AddMp(10));
    EXPECT_EQ(stats.Mp, 85);
    EXPECT_TRUE(stats.ConsumeMp(1000));
    EXPECT_EQ(stats.Mp, 0);
    EXPECT_FALSE(stats.ConsumeMp(1));

    stats.SetHp(10);
    // The ratio is taken of the current health, not of the ten million maximum. Half of 10 is 5,
    // but half of 1 is cut to 0, and then nothing is spent and the call returns false.
    EXPECT_TRUE(stats.ConsumeHpRatio(500, 0));
    EXPECT_EQ(stats.Hp, 5);
    stats.SetHp(1);
    EXPECT_FALSE(stats.ConsumeHpRatio(500, 0));
    // One point of ten million would round down to 0 thousandths, so a living creature reports at
    // least 1.
    EXPECT_EQ(stats.GetHpRatioM(), 1);
    stats.SetHp(0);
    EXPECT_EQ(stats.GetHpRatioM(), 0);
}

TEST_F(StatControllerTest, RegeneratesOnceASecond) {
    StatController& stats = *addHero({{MaxHp, 1000},
                                      {MaxMp, 1000},
                                      {HpRecoverPower, 1000},
                                      {HpRegen, 3},
                                      {HpRegenRatio, 10},
                                      {MpRegen, 2},
                                      {MpRegenRatio, 5}})
                                 .StatController;
    stats.SetHp(100);
    stats.SetMp(100);
    // 62 updates of 16 ms make 992 ms, just short of a second, and the 63rd reaches 1008. Health
    // then gains 3 + 1000 * 10 / 1000 = 13 and mana 2 + 5 = 7.
    for (int i = 0; i < 62; ++i) stats.Update(16);
    EXPECT_EQ(stats.Hp, 100);
    stats.Update(16);
    EXPECT_EQ(stats.Hp, 113);
    EXPECT_EQ(stats.Mp, 107);
    stats.SetHp(0);
    stats.Update(1200);
    EXPECT_EQ(stats.Hp, 0) << "the dead stay dead";
}

TEST_F(StatControllerTest, SpeedsScaleTime) {
    BattleCreature& creature = addMonster({{MaxHp, 1}, {AttackSpeed, 1500}, {MoveSpeed, 3000}});
    StatController& stats = *creature.StatController;
    Modifier faster;
    faster.types = {MoveSpeed};
    faster.multed = 500;
    stats.AddModifier(&faster);
    EXPECT_EQ(stats.MultiplyAttackSpeed(40), 60);
    // Attack speed counts against 1000, but move speed against 3000: the modifier lifts it to
    // 4500, and 40 * 4500 / 3000 = 60. The float variant divides whole numbers first, so 1.5
    // becomes 1.
    EXPECT_EQ(stats.MultiplyMoveSpeed(40), 60);
    EXPECT_EQ(stats.MultiplyMoveSpeedFloat(), 1.0f) << "only whole factors";
    creature.CreateInfo->StatData->SetStat(MoveSpeed, 0);
    stats.MakeStatDirty(MoveSpeed);
    EXPECT_EQ(stats.MultiplyMoveSpeed(40), 0);
}

TEST_F(StatControllerTest, TheSummonedFallWithTheirSummoner) {
    BattleCreature& summoner = addMonster();
    BattleCreature& summoned = addMonster();
    summoned.SetSummoner(&summoner);
    summoned.StatController->Update(40);
    EXPECT_TRUE(summoned.IsAlive());
    summoner.StatController->SetHp(0);
    // The summoned creature notices the death in its own update, so it has to be updated again
    // after the summoner's health is gone.
    summoned.StatController->Update(40);
    EXPECT_FALSE(summoned.IsAlive());
}
}  // namespace
