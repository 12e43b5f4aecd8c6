/*
 * Brings the game up without a server. The bundles are put in place, the tables are read, and each
 * row of "NewPlayer" goes to the BackendConnect callback that would take the real answer. What the
 * callbacks have stored is then passed to GameRoot in one call, so all rows must be dealt out
 * before it.
 */
#include "boot/NewPlayer.h"

#include <map>

#include "boot/BackendConnect.h"
#include "boot/BuiltBundles.h"
#include "core/Json_Extension_Method.h"
#include "core/Probability.h"

namespace {
using Answer = void (BackendConnect::*)(const std::string& data);
// Maps a row's Action to its callback. The lookup uses at, which throws for an Action that is not
// listed here.
const std::map<std::string, Answer> answers = {
    {"GET_USER_DB_DATA", &BackendConnect::GainPlayerDataCallback},
    {"GET_CURRENCY_DB_DATA", &BackendConnect::GainUserCurrencyDataCallback},
    {"GET_INVENTORY_DB_DATA", &BackendConnect::GainUserInventoryDataCallback},
    {"GET_STARFORCE_DB_DATA", &BackendConnect::GainUserStarForceDataCallback},
    {"GET_FIRSTCLEARDUNGEON_DB_DATA", &BackendConnect::GainUserFirstClearDungeonDataCallback},
    {"GET_FRIENDCREATURE_DB_DATA", &BackendConnect::GainUserFriendCreatureDataCallback},
    {"GET_GUIDE_QUEST_DB_DATA", &BackendConnect::GainUserGuideQuestDataCallback},
    {"GET_SKILL_SLOT_DB_DATA", &BackendConnect::GainUserSkillSlotDataCallback}};
}  // namespace

// The server list manager starts with an empty list.
GameRoot& startWithTables() {
    GameRoot& root = *GameRoot::instance;
    root.AppSetting();
    root.InitServerListManager(New);
    root.ReadyFirstTable();
    return root;
}

void startAsNewPlayer() {
    copyBuiltBundles();
    // Must come before the rows, because the currency callback goes through GameRoot's
    // CurrencyDataDic.
    GameRoot& root = startWithTables();
    Probability::seedProbability().SetSeedNumber(Probability::RandomRange(0, 2222));

    BackendConnect& player = *BackendConnect::instance;
    const JsonValue rows =
        parseJson(Json_Extension_Method::ReadJsonFile("NewPlayer", jsonReadType::PatchTableJson, ""));
    // Data is turned back into text, since the callbacks parse their answers themselves.
    for (const JsonValue& row : rows.items()) {
        (player.*answers.at(row.at("Action").asText()))(toJson(row.at("Data")));
    }
    root.SetUpUsingClientDatas(player.userDataDic, player.playerInventory, player.playerStarForce,
                               player.playerFirstClearDungeons, player.playerFriendCreatures,
                               player.playerGuideQuest, player.playerSkillSlot);
    root.SetUpClientCacheData();
    root.userClientSaveData.obtain("AutoButton", "True");  // whoever only watches shall see the hero's skills
}
