/*
 * Checks the numbers behind a single creature: what a kill gives back, how a skill's level adds
 * up, how a tier multiplies a monster's stats, and how StatData adds, compares and subtracts. The
 * tests write their own rows into GameRoot's containers and work out the results from those.
 * Ratios are in thousandths, so 1000 stands for one.
 */
#include "BattleTest.h"
#include "battle/StatData.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/UserSkillStoneInventory.h"
#include "skill/SkillData.h"
#include "stage/DungeonCampDataContainer.h"

namespace {
using enum StatType;

class BattleCreatureTest : public BattleTest {};

TEST_F(BattleCreatureTest, KillsFeedTheHeroWhoeverMadeThem) {
    const Stats stats = {{MaxHp, 1000},        {MaxMp, 100},   {HpRecoverPower, 1000}, {HpPerKill, 20},
                         {HpRatioPerKill, 10}, {MpPerKill, 3}, {MpRatioPerKill, 50}};
    BattleCreature& hero = addHero(stats);
    BattleCreature& companion = addCompanion(stats);
    for (BattleCreature* each : {&hero, &companion}) {
        each->StatController->SetHp(100);
        each->StatController->SetMp(10);
    }
    BattleCreature& monster = addMonster();
    monster.StatController->SetHp(0);
    monster.OnDied(&companion, 0, 0);
    // 20 for the kill and 10 thousandths of 1000 make 30; for Mp it is 3 and 50 thousandths of
    // 100, so 8. The companion is named as the killer, yet its own Hp stays at 100.
    EXPECT_EQ(hero.StatController->Hp, 130);
    EXPECT_EQ(hero.StatController->Mp, 18);
    EXPECT_EQ(companion.StatController->Hp, 100);
    companion.Die();  // it has no monster's body, and no reward
    EXPECT_EQ(hero.StatController->Hp, 130);
}

TEST_F(BattleCreatureTest, SkillLevelsCountStonesOnlyOnLearnedSkills) {
    GameRoot& root = *GameRoot::instance;
    root.SkillListDataContainer = {{10, New}};
    root.SkillListDataContainer.at(10)->EquipSkillStoneID = "stone";
    root.userSkillStoneItemDataDic = {{"stone", New}};
    root.userSkillStoneItemDataDic.at("stone")->StoneBaseOption = 5;
    const Shared<SkillData> skill = New;
    skill->Index = 11;
    // The level is looked up under 10, not under the skill's own Index, so the row and the stone
    // of 10 count for skill 11.
    skill->FollowLevelIndex = 10;
    skill->SkillAttrType = "Fire";

    BattleCreature& hero = addHero({{MaxHp, 1}, {FireSkillLevel, 100}, {AllSkillLevel, 1000}});
    // Not learned yet, the skill counts as level 1, plus 100 for fire and 1000 for all skills; the
    // stone's 5 is left out. Once learned at 20 it is 20 + 5 + 100 + 1000.
    EXPECT_EQ(hero.GetUserSkillLevel(*skill), 1101);
    hero.SetSkillLevelData(10, 20);
    EXPECT_EQ(hero.GetUserSkillLevel(*skill), 1125);
    EXPECT_EQ(addMonster().GetUserSkillLevel(*skill), 1);
    EXPECT_EQ(hero.GetUserSkillLevel(99), 1);
}

TEST_F(BattleCreatureTest, TiersScaleMonsters) {
    GameRoot& root = *GameRoot::instance;
    Shared<CreatureStatData> base = New;
    base->Stats.SetStat(Attack, 1001);
    base->Stats.SetStat(Defence, 1003);
    base->Stats.SetStat(MaxHp, 10);
    root.CreatureStatDataContainerRaw->D_CreatureStatData.add(7, base);
    root.MonsterTierDataContainer.add(
        1, make<MonsterTierData>(MonsterTierData{1, 3000, 1000, 1500, 1500, 1000, 0}));
    Shared<CampCreatureInfoData> camp = New;
    camp->CreatureScale = 1250.9f;

    const auto statsOf = [&](bool isPlayer, int tier) {
        const auto info = BattleCreatureCreateInfo::CreateInfo(7, isPlayer, tier, false, false, camp);
        EXPECT_EQ(info->CreatureScaleR, 1250);
        const StatData& stats = *info->StatData;
        return std::tuple(stats.GetStat(Attack), stats.GetStat(Defence), stats.GetStat(MaxHp));
    };
    // Attack is 1001 * 1.5 = 1501.5, which goes up to 1502; Defence is 1003 * 1.5 = 1504.5, which
    // goes down to 1504. A player's creature ignores the tier.
    EXPECT_EQ(statsOf(false, 1), std::tuple(1502, 1504, 30)) << "halves go to the even neighbour";
    EXPECT_EQ(statsOf(true, 1), std::tuple(1001, 1003, 10));
    EXPECT_EQ(statsOf(false, 9), std::tuple(1001, 1003, 10)) << "no such tier";
}

TEST_F(BattleCreatureTest, AddedStatsMayChangeTheBattleScore) {
    auto& score = CalculateBattleScoreDataContainer::cachedBattleScore;
    StatData stats;
    score = "12";
    stats.AddStat(Attack, 0);
    EXPECT_EQ(*score, "12");
    stats.AddStat({Attack, Defence}, {5, -7});
    // A real change empties the cached score, while adding 0 above left it alone.
    EXPECT_EQ(*score, "");
    // Defence is -7 here, but the maximum does not go below 0.
    EXPECT_EQ(stats.GetMaxStat({Defence}), 0);
    StatType different;
    EXPECT_FALSE(StatData::IsEqual(stats, StatData(), different));
    EXPECT_EQ(different, Attack);
    // There are fewer values than types: MaxHp has no partner and stays as it was, so the stats
    // are equal to empty ones again.
    stats.SubStat({Attack, Defence, MaxHp}, {5, -7});
    EXPECT_TRUE(StatData::IsEqual(stats, StatData(), different));
}
}  // namespace
