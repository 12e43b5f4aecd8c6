#include "core/GameRoot.h"

#include "platform/NotBuilt.h"

void GameRoot::AppSetting() {
    NOT_BUILT("GameRoot::AppSetting");
}
void GameRoot::ReadLocalData(bool) {
    NOT_BUILT("GameRoot::ReadLocalData");
}
void GameRoot::InitServerListManager(const List<Shared<ServerListData>>&) {
    NOT_BUILT("GameRoot::InitServerListManager");
}
void GameRoot::ReadyFirstTable() {
    NOT_BUILT("GameRoot::ReadyFirstTable");
}
void GameRoot::SetUpUsingClientDatas(const Dictionary<std::string, std::string>&,
                                     const List<Shared<DBItemInstance>>&, const List<Shared<DBStarForce>>&,
                                     const List<Shared<DBFirstClearDungeon>>&,
                                     const List<Shared<UserFriendCreatureData>>&,
                                     const List<Shared<GuideQuestDBData>>&,
                                     const List<Shared<DBSkillSlot>>&) {
    NOT_BUILT("GameRoot::SetUpUsingClientDatas");
}
void GameRoot::SetUpClientCacheData() {
    NOT_BUILT("GameRoot::SetUpClientCacheData");
}
std::string GameRoot::GetCharDataValue(CharData) {
    NOT_BUILT("GameRoot::GetCharDataValue");
    return {};
}
int GameRoot::GetCharDataIntValue(CharData) {
    NOT_BUILT("GameRoot::GetCharDataIntValue");
    return 0;
}
void GameRoot::SetCharDataValue(CharData, const std::string&) {
    NOT_BUILT("GameRoot::SetCharDataValue");
}
void GameRoot::SetUserSkillSlotList(int, int, bool) {
    NOT_BUILT("GameRoot::SetUserSkillSlotList");
}
void GameRoot::AddPlayTime() {
    NOT_BUILT("GameRoot::AddPlayTime");
}
void GameRoot::UpdateServerLocalDic() {
    NOT_BUILT("GameRoot::UpdateServerLocalDic");
}
void GameRoot::SetEventBingo(const std::string&) {
    NOT_BUILT("GameRoot::SetEventBingo");
}
void GameRoot::ReloadTableForLinkedApple() {
    NOT_BUILT("GameRoot::ReloadTableForLinkedApple");
}
List<int> GameRoot::TranslateStringArrayToIntList(const std::vector<std::string>&) {
    NOT_BUILT("GameRoot::TranslateStringArrayToIntList");
    return New;
}
