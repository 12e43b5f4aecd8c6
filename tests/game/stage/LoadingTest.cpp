/*
 * Measures in game time how long a stage change takes, with the fixture's constructor already 0.02
 * seconds into the first one.
 */
#include "StageTest.h"

namespace {
class LoadingTest : public StageTest {
protected:
    LoadingTest() {
        addStage(50, 2, "Campaign", "Timer");
        start();
        advance(0.02);
    }
    int dungeon() { return CampaignDungeonManager::Instance->_DungeonIndex; }
    static void load(int dungeon) {
        CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(50, dungeon, false, false);
    }
};
}  // namespace

TEST_F(LoadingTest, TheFirstStageTakesLongerThanTheOthers) {
    EXPECT_TRUE(LoadingSystem::_StartLoading);
    // The first loading ends between 2.72 and 2.92 seconds; the later one below swaps the stage
    // between 1.1 and 1.3 and is over by 1.9.
    advance(2.7);
    EXPECT_TRUE(LoadingSystem::_StartLoading);
    advance(0.2);
    EXPECT_FALSE(LoadingSystem::_StartLoading || GameManager::WaveEnd);

    load(2);
    EXPECT_TRUE(GameManager::WaveEnd);
    advance(1.1);
    EXPECT_EQ(dungeon(), 1);
    advance(0.2);
    EXPECT_EQ(dungeon(), 2);
    EXPECT_TRUE(LoadingSystem::_StartLoading);
    advance(0.6);
    EXPECT_FALSE(LoadingSystem::_StartLoading || GameManager::WaveEnd);
}

TEST_F(LoadingTest, IgnoresRequestsMeanwhile) {
    advance(3);
    load(2);
    // Comes while the change to 2 is running and is dropped, or the stage would end up as 1.
    load(1);
    advance(2);
    EXPECT_EQ(dungeon(), 2);
}
