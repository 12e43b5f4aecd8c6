/*
 * Gives stage tests a small world to build in: rows for stages, places and camps that go straight
 * into the game's containers, and a manager that starts them on demand. The constructor prepares
 * the timer, the characters, a fixed random seed and the log reader before it adds the first
 * stage. A test then adds camps to the member stage and calls start(), which reads the rows.
 * Whatever the game logs above a note gathers in warnings, where warned() searches it.
 */
#pragma once
#include "../WindowTest.h"
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Enemy.h"
#include "battle/Player.h"
#include "core/GameManager.h"
#include "core/Timer.h"
#include "core/base/RandomSource.h"
#include "player/CharacterDataContainer.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/DungeonCampDataContainer.h"
#include "stage/FixedCampPositionDataContainer.h"
#include "stage/LoadingSystem.h"
#include "stage/SpawnCamp.h"

/// Stages of the test's own, 50-1 at first, beside the game's tables. Nobody fights in them: monsters die
/// when the test says so.
class StageTest : public WindowTest {
protected:
    StageTest() {
        GameManager::MainTimer = make<Timer>();
        GameRoot::instance->userCharacterDataDic = CharacterDataContainer().SetUpCharacterData(New);
        Player::DeadPenaltyData = List<std::string>{"1000"};
        gameRandom().seed(1);
        // The reader holds a pointer to this fixture, so the destructor must take it away again;
        // otherwise a later message would be written into a destroyed list.
        setLogReader([this](LogLevel level, std::string_view text) {
            if (level != LogLevel::Note) warnings.emplace_back(text);
        });
        stage = addStage(50, 1, "Campaign", "AllDie");
    }
    ~StageTest() override { setLogReader(nullptr); }

    static Shared<CampaignDungeonData> addStage(int chapter, int dungeon, const std::string& battleType,
                                                const std::string& respawnType) {
        Shared<CampaignDungeonData> row = New;
        row->ChapterIndex = chapter;
        row->DungeonIndex = dungeon;
        row->BattleType = battleType;
        row->RespawnType = respawnType;
        row->FieldMapSize = {20, 15};
        row->PlayerMoveBoundary = {18, 12};
        row->CampPositionType = "Fixed";
        row->CampPositionIndex = 50;
        row->CampIndex = List<int>(New);
        row->CampCount = New;
        GameRoot::instance->CampaignDungeonDataContainer.set(std::pair(chapter, dungeon), row);
        Shared<FixedCampPositionData> places = New;
        places->Position = {"[1:0]", "[2:0]", "[3:0]"};
        places->ParseCampPosition();
        // Stages made here share the places at 50, and each addStage() puts new ones there. A test
        // that changes the places must do so after its last addStage().
        GameRoot::instance->FixedCampPositionDataContainer.set(50, places);
        return row;
    }
    /// Of one monster; more are lines of their own. The stage gets so many copies.
    Shared<DungeonCampData> addCamp(int copies) {
        Shared<DungeonCampData> row = New;
        // Counted up first, so the camps of a test get 5001, 5002 and so on, and none overwrites
        // another.
        row->CampIndex = 5000 + ++_camps;
        row->CreatureInfoData = {line()};
        GameRoot::instance->DungeonCampDataContainer.set(row->CampIndex, row);
        // Index and count belong together by their position in the two lists, so both grow by one
        // here.
        stage->CampIndex->add(row->CampIndex);
        stage->CampCount.add(copies);
        return row;
    }
    static Shared<CampCreatureInfoData> line(bool isBoss = false) {
        Shared<CampCreatureInfoData> row = New;
        row->Index = 1;
        row->CreatureIndex = 101;
        row->CreatureCount = 1;
        row->CreatureTier = 1;
        row->IsBoss = isBoss;
        return row;
    }

    /// Starts the stage at once. Nothing steps before the test lets time pass.
    CampaignDungeonManager& start(int dungeon = 1) {
        // Copying the template is what brings the manager into being. Later starts in the same
        // test use that one again.
        if (!CampaignDungeonManager::Instance) Template::read("stages.xml", "<Stages/>")->copy();
        CampaignDungeonManager& manager = **CampaignDungeonManager::Instance;
        manager.StartStage(50, dungeon, false);
        return manager;
    }
    // The number is a position among those still listed: after a death the ones behind it move up.
    static void kill(const Ref<SpawnCamp>& camp, int monster = 0) {
        camp->_enemyList[monster]->battleCreature->Die();
    }
    bool warned(std::string_view text) const {
        return std::any_of(warnings.begin(), warnings.end(),
                           [&](const std::string& each) { return each.find(text) != each.npos; });
    }

    Shared<CampaignDungeonData> stage;
    std::vector<std::string> warnings;

private:
    int _camps = 0;
};
