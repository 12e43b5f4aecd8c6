/*
 * Turns the game server's JSON answers into the containers of the player's data. Each Gain
 * callback parses one text and stores it in its own member, so they can come in different orders.
 * GameRoot's CurrencyDataDic has to be filled before the currency answer comes, since that answer
 * is read against it.
 */
#include "boot/BackendConnect.h"

#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "core/base/Json.h"
#include "growth/character/StarForceOptionServerData.h"
#include "growth/character/UserFriendCreatureData.h"
#include "platform/NotBuilt.h"
#include "player/CurrencyCalculater.h"
#include "player/LoginRecords.h"
#include "quests/GuideQuestDBData.h"

void BackendConnect::UpdateSessionKey() {
    NOT_BUILT("BackendConnect::UpdateSessionKey");
}
void BackendConnect::ForcedExpireSession() {
    NOT_BUILT("BackendConnect::ForcedExpireSession");
}

// Merges into what is there: a key that comes again takes the new text, and keys missing from this
// answer keep their old one.
void BackendConnect::GainPlayerDataCallback(const std::string& data) {
    const JsonValue texts = parseJson(data);
    for (const auto& [key, value] : texts.members()) userDataDic.set(key, value.asText());
}
// Goes through the known currencies, not through the answer. With A and B in the table and {"A":
// "500"} as the answer, A is read from "500" and B becomes 0; a name the table lacks is passed
// over.
void BackendConnect::GainUserCurrencyDataCallback(const std::string& data) {
    const JsonValue amounts = parseJson(data);
    userCurrencyDic = New;
    for (const auto& [type, rows] : GameRoot::instance->CurrencyDataDic) {
        const JsonValue* amount = amounts.find(nameOf(type));
        userCurrencyDic.add(type, amount ? NumberCalculator::StringNumberToInt(amount->asText()) : 0);
    }
}
// Replaces the whole list, as do the callbacks below, so an answer has to carry all rows and not
// just the changed ones.
void BackendConnect::GainUserInventoryDataCallback(const std::string& data) {
    playerInventory = fromJson<List<Shared<DBItemInstance>>>(data);
}
void BackendConnect::GainUserStarForceDataCallback(const std::string& data) {
    playerStarForce = fromJson<List<Shared<DBStarForce>>>(data);
}
void BackendConnect::GainUserFirstClearDungeonDataCallback(const std::string& data) {
    playerFirstClearDungeons = fromJson<List<Shared<DBFirstClearDungeon>>>(data);
}
void BackendConnect::GainUserFriendCreatureDataCallback(const std::string& data) {
    playerFriendCreatures = fromJson<List<Shared<UserFriendCreatureData>>>(data);
}
void BackendConnect::GainUserGuideQuestDataCallback(const std::string& data) {
    playerGuideQuest = fromJson<List<Shared<GuideQuestDBData>>>(data);
}
void BackendConnect::GainUserSkillSlotDataCallback(const std::string& data) {
    playerSkillSlot = fromJson<List<Shared<DBSkillSlot>>>(data);
}

void BackendConnect::GetLeaderBoardMyRank(ERankType, ELeaderBoardResultTarget, bool) {
    NOT_BUILT("BackendConnect::GetLeaderBoardMyRank");
}
void BackendConnect::CheckWorldBossState(WorldBossCheckReturn, bool) {
    NOT_BUILT("BackendConnect::CheckWorldBossState");
}
