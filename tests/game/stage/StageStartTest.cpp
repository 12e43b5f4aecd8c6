/*
 * Tests what StartStage() does with its numbers and its row, and how the stage's places and the
 * player's boundary come out of them. Stages are started directly through start(), without the
 * waiting of the loading system. The manager lives on between the starts of one test, so what an
 * earlier start left behind is part of what is checked.
 */
#include "StageTest.h"
#include "battle/Player.h"
#include "player/CharData.h"

namespace {
using StageStartTest = StageTest;
}

TEST_F(StageStartTest, BothNumbersChangeTheStage) {
    struct Case {
        int chapter, dungeon;
        std::pair<int, int> started;
    };
    addStage(50, 2, "Campaign", "Timer");
    CampaignDungeonManager& manager = start(2);
    // A 0 in either number leaves the running stage 50-2 as it is; the change to 50-1 needs both.
    for (const Case& each : {Case{0, 0, {50, 2}}, Case{50, 0, {50, 2}}, Case{50, 1, {50, 1}}}) {
        manager.StartStage(each.chapter, each.dungeon, true);
        EXPECT_EQ(std::pair(manager._ChapterIndex, manager._DungeonIndex), each.started);
    }
    EXPECT_EQ(GameRoot::instance->GetCharDataValue(CharData::LastCampaign), "50|1");
}

TEST_F(StageStartTest, WhatCannotStartStillEndsTheLoading) {
    CampaignDungeonManager& manager = start();
    addStage(50, 2, "Campagne", "Timer");
    addStage(50, 3, "Campaign", "Sometimes");
    addStage(50, 4, "Campaign", "Timer")->CampPositionIndex = 99;
    addStage(50, 5, "Campaign", "Timer")->CampIndex.reset();
    const auto unknownCamp = addStage(50, 6, "Campaign", "Timer");
    unknownCamp->CampIndex = List<int>{123456};
    unknownCamp->CampCount = {1};
    for (int dungeon = 2; dungeon <= 7; ++dungeon) {  // there is no 7th at all
        // Lowered before each start, so a true afterwards can come from this start alone.
        manager.CompleteSetDungeon = false;
        start(dungeon);
        EXPECT_TRUE(manager.CompleteSetDungeon) << dungeon;
        takeFailures();
    }
}

TEST_F(StageStartTest, MarksInsideTheFieldAreThePlaces) {
    stage->CampPositionIndex = 1;
    stage->FieldMapSize = {17, 6};  // a mark at y -3 lies on its rim
    CampaignDungeonManager& manager = start();
    const auto& places = manager.FixedCampPositionData->CampPositionData;
    EXPECT_EQ(places.count(), 1);
    const auto before = places[0];
    start();
    EXPECT_EQ(manager.FixedCampPositionData->CampPositionData[0], before) << "the same stage keeps them";
}

TEST_F(StageStartTest, NobodyLeavesTheBox) {
    const auto held = [](List<float> box, int64_t x, int64_t y) {
        // Four numbers are left, right, top and bottom, and two are half sizes; positions count in
        // thousandths. So x 25000 is held at 20 * 1000, and with {3, 2} a y of 1999 just stays
        // inside. The last case relies on the box of the one before it.
        Player().SetPlayerMoveBoundary({20, 15}, box);
        const auto at = CampaignDungeonManager::GetValidPosition({x, y, 5});
        return std::array{at.x, at.y, at.z};
    };
    EXPECT_EQ(held({-20, 20, 8, -8}, 25000, -9000), (std::array<int64_t, 3>{20000, -8000, 5}));
    EXPECT_EQ(held({3, 2}, -4000, 1999), (std::array<int64_t, 3>{-3000, 1999, 5}));
    EXPECT_EQ(held({1}, -4000, 0), (std::array<int64_t, 3>{-3000, 0, 5})) << "another form changes nothing";
}
