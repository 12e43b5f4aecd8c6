/*
 * Tests how the texts and lists of the stage tables are read, and what comes out when they are
 * short, unknown or missing.
 */
#include "StageTest.h"
#include "core/base/Json.h"

namespace {
using StageTablesTest = StageTest;
}

TEST_F(StageTablesTest, PlacesAreWrittenInBrackets) {
    const auto place = [](const char* text) -> std::string {
        const auto slot = FixedCampPositionData::CreateCampPositionData(4, text);
        if (!slot) return "none";
        const Vec3 at = slot->Position;
        return toText(slot->index) + ": " + toText(at.x) + " " + toText(at.y) + " " + toText(at.z);
    };
    EXPECT_EQ(place("[12.5:-3]"), "4: 12.5 -3 1");
    EXPECT_EQ(place("[1:2:3]"), "4: 1 2 3");
    // A part that is no number counts as 0, and a z that is left out becomes 1.
    EXPECT_EQ(place("[a:2]"), "4: 0 2 1");
    EXPECT_EQ(place("1:2"), "none");
    EXPECT_EQ(place("[1:2"), "none");
    EXPECT_TRUE(warnings.empty());
    // With a single number y becomes 1 as well, and this is the first form that warns; hence the
    // check for no warnings just before.
    EXPECT_EQ(place("[7]"), "4: 7 1 1");
    EXPECT_EQ(warnings.size(), 1u);
}

TEST_F(StageTablesTest, RulesNameWhatTheScreenShows) {
    const auto shown = [](const List<std::string>& names) {
        BattleDefineData rules;
        rules.BattleUI = names;
        std::string all;
        for (const BattleUIType type : rules.E_BattleUI()) all += nameOf(type) + " ";
        return all;
    };
    EXPECT_EQ(shown(New), "None ");
    // An unknown name is skipped without a substitute. None stands for an empty list, not for a
    // list in which no name was known.
    EXPECT_EQ(shown({"Moon", "Sun"}), "Moon ");
    EXPECT_EQ(shown({"Sun"}), "");
}

TEST_F(StageTablesTest, AStageWithoutAListOfCampsSaysSo) {
    const auto campsOf = [](const char* row) {
        return CampaignDungeonManager::CheckCampIndex(fromJson<CampaignDungeonData>(row));
    };
    EXPECT_EQ(campsOf(R"({"DungeonIndex":1})"), nullptr);
    // Two camps but one count: the missing count is filled up with 0.
    EXPECT_EQ(campsOf(R"({"CampIndex":[7,8],"CampCount":[2]})").values().sameElements({2, 0}), true);
}

TEST_F(StageTablesTest, CampsWithoutAnyMonsterStandEmpty) {
    addCamp(1)->CreatureInfoData = nullptr;
    const auto broken = line();
    // Tier 0 makes this line unusable, yet the line after it still gets its monster.
    broken->CreatureTier = 0;
    addCamp(1)->CreatureInfoData = {broken, line()};
    CampaignDungeonManager& manager = start();
    EXPECT_EQ(manager.CampObject[0]->_enemyList.count(), 0);
    EXPECT_EQ(manager.CampObject[1]->_enemyList.count(), 1);
    EXPECT_TRUE(warned("CreatureInfoData Null"));
    EXPECT_TRUE(warned("던전 크리쳐 데이터 누락1"));
}
