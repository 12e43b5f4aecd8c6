/*
 * Lets a monster of a running campaign fire summoning operations and checks how many creatures or
 * camps appear, where they stand and to whom they belong. The constructor prepares the data,
 * starts the campaign and picks the summoner from the first camp; fire() builds an operation by
 * hand and begins it on that monster. Summoned monsters join the summoner's camp, where summoned()
 * reads their places and removes them again.
 */
#include "../stage/StageTest.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/TransformController.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"

namespace {
using Utility::Vector3;

/// A monster of a camp summons.
class SpawnOperationsTest : public StageTest {
protected:
    SpawnOperationsTest() {
        const auto three = line();
        three->CreatureCount = 3;
        GameRoot::instance->CampCreatureInfoDataContainer.set(900, three);
        GameRoot::instance->CreatureDataContainer.at(three->CreatureIndex)->IgnoreBoundary = true;
        // The camp is added before start(), so that it is there as the first spawned one to take
        // the summoner from.
        addCamp(1);
        manager = &start();
        camp = manager->SpawnedCampList[0];
        summoner = camp->_enemyList[0]->battleCreature;
        summoner->TransformController->Position = {1000, 2000, 0};
    }
    void fire(OperationType type, const List<std::string>& values) {
        Shared<OperationData> data = New;
        data->OperationNo = 1;
        data->Type = type;
        data->Values = values;
        Shared<FiredOperationInfo> fired = New;
        fired->OperationData = data;
        // The summoner is firer and target in one, so MyselfFix and TargetRandom both start from
        // its place.
        fired->FiredCreature = summoner;
        fired->SkillData = fired->FiredSkillData = New;
        const auto operation = summoner->SkillController->OperationQueue->Create(fired, summoner, 0);
        summoner->OperationController->Begin(operation);
    }
    /// Where the summoned ones stand; they go again.
    std::vector<Vector3> summoned() {
        std::vector<Vector3> places;
        // Index 0 is the summoner and stays. Removing at 1 moves the next one up, and in the end
        // the camp is ready for another summoning.
        for (; camp->_enemyList.count() > 1; camp->_enemyList.removeAt(1)) {
            const Ref<BattleCreature>& monster = camp->_enemyList[1]->battleCreature;
            EXPECT_EQ(monster->summonerCreature, summoner);
            EXPECT_EQ(monster->ModelPrefab->scale().x, 1) << "as it is drawn, where its line says nothing";
            places.push_back(monster->TransformController->Position);
        }
        return places;
    }

    Ref<CampaignDungeonManager> manager;
    Ref<SpawnCamp> camp;
    Ref<BattleCreature> summoner;
};

TEST_F(SpawnOperationsTest, SummonedMonstersStandWhereTheOperationSays) {
    const auto spawn = [this](const std::string& type, const std::string& x, const std::string& y) {
        fire(OperationType::SpawnCreature, {"900", type, x, y});
        return summoned();
    };
    // MyselfFix adds to the summoner's place, 1000 + 500 = 1500, while Ground takes the numbers as
    // they are. The three monsters share one spot; at Ground 0, 0 a single one appears.
    EXPECT_EQ(spawn("MyselfFix", "500", "0"), std::vector(3, Vector3(1500, 2000, 0)));
    EXPECT_EQ(spawn("Ground", "-500", "700"), std::vector(3, Vector3(-500, 700, 0)));
    EXPECT_EQ(spawn("Ground", "0", "0").size(), 1u);
    // TargetRandom starts from 1000 + 10 and 2000 + 20 and moves each monster by at least one size
    // of the summoner, along x by no more than four.
    const int size = summoner->CreatureData->SizeMm;
    for (const Vector3 place : spawn("TargetRandom", "10", "20")) {
        EXPECT_GE(place.x, 1010 + size);
        EXPECT_LE(place.x, 1010 + 4 * size);
        EXPECT_GE(place.y, 2020 + size);
    }
    fire(OperationType::SpawnCreature, {"901", "Ground", "0", "0"});
    EXPECT_TRUE(summoned().empty());
    EXPECT_TRUE(warned("캠프 크리쳐 인포인덱스가 없음 : 901"));
}

TEST_F(SpawnOperationsTest, WholeCampsAreSummoned) {
    const int index = addCamp(0)->CampIndex;
    fire(OperationType::SpawnDungeonCamp, {toText(index), "2", "Fixed", "50", "7"});
    // One camp stood from the start, and the second value asks for two more. The assertion ends
    // the test before index 2 is read from a shorter list. The last value, 7, becomes the tier of
    // the monsters.
    ASSERT_EQ(manager->SpawnedCampList.count(), 3);
    const Ref<SpawnCamp> second = manager->SpawnedCampList[2];
    EXPECT_EQ(second->object().position().x, 2);
    EXPECT_EQ(second->_enemyList[0]->battleCreature->CreateInfo->Tier, 7);
    // The first call fails for its camp index, the second for its position index: 50 exists, 51
    // does not.
    fire(OperationType::SpawnDungeonCamp, {"1", "2", "Fixed", "50"});
    fire(OperationType::SpawnDungeonCamp, {toText(index), "2", "Fixed", "51"});
    EXPECT_TRUE(warned("던전 캠프 인덱스가 없음 : 1"));
    EXPECT_TRUE(warned("포지션 인덱스가 없음51"));
}
}  // namespace
