/*
 * Gives the guild container bodies that invoke NOT_BUILT and leave its fields alone. Table loaders
 * with a result return an empty dictionary, and the questions about the guild answer false.
 * Methods that take a callback don't call it.
 */
#include "social/GuildDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<GuildLevelData>> GuildDataContainer::AddData() {
    NOT_BUILT("GuildDataContainer::AddData");
    // New makes an empty dictionary rather than a null one, so a caller can search or walk it at
    // once.
    return New;
}
Dictionary<int, Shared<GuildMarkData>> GuildDataContainer::AddData2() {
    NOT_BUILT("GuildDataContainer::AddData2");
    return New;
}
Dictionary<int, Shared<GuildCaveData>> GuildDataContainer::AddData3() {
    NOT_BUILT("GuildDataContainer::AddData3");
    return New;
}
Dictionary<int, Shared<GuildCaveRewardData>> GuildDataContainer::AddData4() {
    NOT_BUILT("GuildDataContainer::AddData4");
    return New;
}
void GuildDataContainer::AddData5() {
    NOT_BUILT("GuildDataContainer::AddData5");
}
void GuildDataContainer::AddData6() {
    NOT_BUILT("GuildDataContainer::AddData6");
}
void GuildDataContainer::AddData7() {
    NOT_BUILT("GuildDataContainer::AddData7");
}
void GuildDataContainer::SetMyGuildId(const Dictionary<std::string, std::string>&) {
    NOT_BUILT("GuildDataContainer::SetMyGuildId");
}
// The callback isn't run, so a caller must not make its next step depend on it.
void GuildDataContainer::GetGuildDBData(std::function<void(GuildResultCode)>, bool) {
    NOT_BUILT("GuildDataContainer::GetGuildDBData");
}
void GuildDataContainer::Get_GuildBattle_Status(std::function<void(GuildResultCode, bool)>, bool) {
    NOT_BUILT("GuildDataContainer::Get_GuildBattle_Status");
}
bool GuildDataContainer::HasGuild() const {
    NOT_BUILT("GuildDataContainer::HasGuild");
    // Callers take the path of a player without a guild.
    return false;
}
bool GuildDataContainer::CheckGuildBattleNoEnterAll() {
    NOT_BUILT("GuildDataContainer::CheckGuildBattleNoEnterAll");
    // The answer is fixed and doesn't depend on the guild's data.
    return false;
}
void GuildDataContainer::Update_GuildState(std::function<void(GuildResultCode)>) {
    NOT_BUILT("GuildDataContainer::Update_GuildState");
}
void GuildDataContainer::EndBattleGuildBattle(int, int, const std::string&, std::function<void(int)>) {
    NOT_BUILT("GuildDataContainer::EndBattleGuildBattle");
}
// Neither reward list is produced here, as the callback that would receive them isn't run.
void GuildDataContainer::EndBattleGuildCave(
    int, int, bool,
    std::function<void(const List<Shared<RewardResult>>&, const List<Shared<RewardResult>>&)>) {
    NOT_BUILT("GuildDataContainer::EndBattleGuildCave");
}
