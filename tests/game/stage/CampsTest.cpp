/*
 * Tests where a stage puts its camps of monsters, when they come back, what they pay and when
 * their deaths end the stage. A test writes its rows with addCamp() and line(), then start()
 * builds the camps from them. After that the test plays the game's part itself: kill() lets a
 * monster die and UpdateRespawnTimer() moves the time. Results are read from the manager's
 * CampObject or from the static loading flag.
 */
#include "StageTest.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/StatController.h"
#include "battle/TransformController.h"
#include "core/ConstantDataContainer.h"

namespace {
using CampsTest = StageTest;

// The x alone tells the places apart, as the fixture puts them at 1, 2 and 3 with y 0. A camp that
// got no place shows up as 0.
std::vector<float> placesOf(const CampaignDungeonManager& manager) {
    std::vector<float> places;
    for (const auto& camp : manager.CampObject) places.push_back(camp->object().position().x);
    return places;
}
}  // namespace

TEST_F(CampsTest, StandOnTheirPlacesAndSayWhenThereAreTooFew) {
    addCamp(2);
    addCamp(2);
    // Two rows of two copies make four camps for three places: the fixed order hands out 1, 2 and
    // 3, and the fourth camp stays at 0.
    EXPECT_EQ(placesOf(start()), (std::vector<float>{1, 2, 3, 0}));
    EXPECT_TRUE(warned("campindex"));
    EXPECT_TRUE(warned("4개라서 부족함"));

    stage->CampPositionType = "Random";
    stage->CampCount = {5, 0};
    const auto places = placesOf(start());
    // There is no 0 in the set, so the fourth camp shares one of the three places here. Five were
    // asked for, and the fifth is not made.
    EXPECT_EQ(std::set(places.begin(), places.end()), (std::set<float>{1, 2, 3}));
    EXPECT_EQ(places.size(), 4u) << "one more than there are places, and no other after it";
    EXPECT_TRUE(warned("3saved-camp3"));
}

TEST_F(CampsTest, NeedUsablePlacesUnlessTheyHaveTheirOwn) {
    addCamp(1);
    addCamp(1)->ForcedCampPosition = {7, 7};
    stage->CampPositionType = "Random";
    const auto places = GameRoot::instance->FixedCampPositionDataContainer.at(50);
    // Without brackets the text gives no place. It has to be parsed again, because changing
    // Position alone leaves the parsed list as it was.
    places->Position = {"nowhere"};
    places->ParseCampPosition();
    EXPECT_EQ(placesOf(start()), std::vector<float>{7});
    EXPECT_TRUE(warned("캠프 포지션 데이터가 없음"));
}

TEST_F(CampsTest, ComeBackAfterTheirTime) {
    stage->RespawnType = "Timer";
    addCamp(2)->RespawnTime = 100;
    auto delayed = addCamp(1);
    delayed->FirstDelay = {80, 80};
    CampaignDungeonManager& manager = start();
    EXPECT_EQ(manager.SpawnedCampList.count(), 2) << "the third one waits";
    manager.UpdateRespawnTimer(40);
    manager.UpdateRespawnTimer(40);
    EXPECT_EQ(manager.SpawnedCampList.count(), 3);

    kill(manager.CampObject[0]);
    kill(manager.CampObject[1]);
    EXPECT_EQ(manager.SpawnedCampList.count(), 1);
    // After two steps 80 of the 100 have passed and both camps are still away; the third step
    // makes 120.
    for (int i = 0; i < 2; ++i) manager.UpdateRespawnTimer(40);
    EXPECT_EQ(manager.SpawnedCampList.count(), 1);
    manager.UpdateRespawnTimer(40);
    EXPECT_EQ(manager.SpawnedCampList.count(), 3);

    kill(manager.CampObject[0]);
    manager.ResetCurrentStage();
    for (int i = 0; i < 10; ++i) manager.UpdateRespawnTimer(40);
    EXPECT_EQ(BattleCreatureContainer::instance->GetCreatureCount(), 0) << "nobody comes back after a reset";
}

TEST_F(CampsTest, StayWhileOneOfTheirMonstersLives) {
    for (const std::string rule : {"Timer", "ClearTrial"}) {
        stage->RespawnType = rule;
        // The second pass needs empty lists, or the camp of the first would still belong to the
        // stage.
        stage->CampIndex = List<int>(New);
        stage->CampCount = New;
        addCamp(1)->CreatureInfoData = {line(true), line()};
        CampaignDungeonManager& manager = start();
        kill(manager.CampObject[0]);
        manager.UpdateRespawnTimer(40);
        EXPECT_EQ(manager.CampObject[0]->_enemyList.count(), 1) << rule;
        manager.ResetCurrentStage();
        EXPECT_EQ(BattleCreatureContainer::instance->GetCreatureCount(), 0) << rule;
    }
}

TEST_F(CampsTest, LeaveTheirPlacesToTheNextStage) {
    stage->RespawnType = "ClearTrial";
    stage->CampPositionType = "Random";
    // Three camps take up the three places. Were one not given back, the second start would run
    // short and warn.
    addCamp(3);
    CampaignDungeonManager& manager = start();
    for (const auto& camp : manager.CampObject) kill(camp);
    manager.ResetCurrentStage();
    start();
    EXPECT_FALSE(warned("saved-camp"));
}

TEST_F(CampsTest, EndTheStageOnceWhenAllAreGone) {
    addCamp(2);
    CampaignDungeonManager& manager = start();
    kill(manager.CampObject[0]);
    EXPECT_FALSE(LoadingSystem::_StartLoading);
    kill(manager.CampObject[1]);
    EXPECT_TRUE(LoadingSystem::_StartLoading);
    // Cleared by hand, so that a second ending would show by setting it again.
    LoadingSystem::_StartLoading = false;
    manager.EndCampaign(BattleType::None, false);
    EXPECT_FALSE(LoadingSystem::_StartLoading) << "a battle ends once";
}

TEST_F(CampsTest, EndTheStageWithTheLastBoss) {
    stage->RespawnType = "ClearBoss";
    addCamp(2)->CreatureInfoData = {line(true), line()};
    CampaignDungeonManager& manager = start();
    // The ordinary monster goes first, while the boss is still at 0. In the second camp just the
    // boss dies, so an ordinary survivor does not hold up the end.
    kill(manager.CampObject[0], 1);
    kill(manager.CampObject[0]);
    EXPECT_FALSE(LoadingSystem::_StartLoading) << "another boss lives";
    kill(manager.CampObject[1]);
    EXPECT_TRUE(LoadingSystem::_StartLoading);
}

TEST_F(CampsTest, DontUseABodyThatIsStillDying) {
    addCamp(2);
    CampaignDungeonManager& manager = start();
    const Ref<Enemy> dying = manager.CampObject[0]->_enemyList[0];
    kill(manager.CampObject[0]);
    EXPECT_NE(manager.AddEnemy(), dying);
    // Until this has run, AddEnemy() hands out another enemy; afterwards the old one is used
    // again.
    BattleCreatureContainer::instance->DeleteCreature();
    EXPECT_EQ(manager.AddEnemy(), dying);
}

TEST_F(CampsTest, PayByTheKindOfMonster) {
    // The second number works as a bonus in thousandths: 100 gold becomes 100 + 100 * 500 / 1000 =
    // 150 for the elite and 200 for the boss.
    GameRoot::instance->ConstantDataDic.at("BossGoldExpBonusRate")->Value = "[0,1000]";
    GameRoot::instance->ConstantDataDic.at("EliteGoldExpBonusRate")->Value = "[0,500]";
    stage->Gold = "100";
    stage->Exp = "10";
    stage->RewardIndex = 1;
    stage->EliteRewardIndex = 2;
    stage->BossRewardIndex = 3;
    const auto elite = line(), forced = line();
    elite->IsElite = true;
    forced->ForcedRewardIndex = 77;
    addCamp(1)->CreatureInfoData = {line(), elite, line(true), forced};
    CampaignDungeonManager& manager = start();
    const auto paid = [&](int monster) {
        const EnemyData& data = *manager.CampObject[0]->_enemyList[monster]->enemyData;
        return toText(data.rewardIndex) + " " + data.rewardGold.toText() + " " + data.rewardExp.toText();
    };
    EXPECT_EQ(paid(0), "1 100 10");
    EXPECT_EQ(paid(1), "2 150 15");
    EXPECT_EQ(paid(2), "3 200 20");
    EXPECT_EQ(paid(3), "77 100 10");

    // Summoned ones pay nothing, and may be stronger than their line says.
    manager.CreateCamp(CampPoistionType::Fixed, manager.CheckCampIndex(*stage), manager.CampPositionData,
                       true, nullptr, 3);
    EXPECT_EQ(paid(0), "0 0 0");
    const auto tierOf = [&] {
        return manager.CampObject[0]->_enemyList[0]->battleCreature->CreateInfo->Tier;
    };
    // The 3 replaces the line's tier 1 and is not added to it, which would give 4. The next
    // start() is back at 1, so the row itself was not changed.
    EXPECT_EQ(tierOf(), 3);
    start();
    EXPECT_EQ(tierOf(), 1);
}

TEST_F(CampsTest, ReactTogether) {
    addCamp(1)->CreatureInfoData = {line(), line()};
    const Ref<SpawnCamp> camp = start().CampObject[0];
    const auto& monsters = camp->_enemyList;
    const Vec3 home = monsters[0]->enemyData->myStartPos;
    monsters[0]->battleCreature->TransformController->SetPositionInternal({9000, 9000, 0}, true);
    monsters[0]->battleCreature->StatController->SetHp(1);
    monsters[0]->battleCreature->OnDamage(false);
    EXPECT_TRUE(monsters[1]->enemyData->partyDamaged);

    camp->ResetPosition();
    EXPECT_EQ(monsters[0]->object().worldPosition(), home);
    EXPECT_EQ(monsters[0]->battleCreature->StatController->GetHpRatioM(), 1000);
    EXPECT_FALSE(monsters[1]->enemyData->partyDamaged);
}
