/*
 * Passes the name of the called method to NOT_BUILT and, where a result is due, returns an empty
 * container, 0 or false. No argument is read and no member is touched, so the methods don't depend
 * on each other or on an order of calls.
 */
#include "quests/AchieveDataContainer.h"

#include "platform/NotBuilt.h"

void AchieveDataContainer::Init() {
    NOT_BUILT("AchieveDataContainer::Init");
}
Dictionary<int, List<Shared<SetAchieveData>>> AchieveDataContainer::SetUpAchieveData() {
    NOT_BUILT("AchieveDataContainer::SetUpAchieveData");
    return New;
}
// Both overloads pass the same text to NOT_BUILT, so the text alone doesn't tell which of them was
// called.
Dictionary<int, Shared<UserAchieveData>> AchieveDataContainer::SetUpAchieveData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("AchieveDataContainer::SetUpAchieveData");
    return New;
}
Dictionary<std::string, int64_t> AchieveDataContainer::SetUpUpgradeItemData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("AchieveDataContainer::SetUpUpgradeItemData");
    return New;
}
Dictionary<int, int64_t> AchieveDataContainer::SetUpChapterKillData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("AchieveDataContainer::SetUpChapterKillData");
    return New;
}
Dictionary<std::string, int64_t> AchieveDataContainer::SetUpGachaCountData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("AchieveDataContainer::SetUpGachaCountData");
    return New;
}
int64_t AchieveDataContainer::SetUpLoginCount(const Dictionary<std::string, std::string>&) {
    NOT_BUILT("AchieveDataContainer::SetUpLoginCount");
    return 0;
}
List<int> AchieveDataContainer::GetWindowMissionList() {
    NOT_BUILT("AchieveDataContainer::GetWindowMissionList");
    return New;
}
// The answer is false for every index.
bool AchieveDataContainer::GetCanGetReward(int) {
    NOT_BUILT("AchieveDataContainer::GetCanGetReward");
    return false;
}
// The parameters have no names because none is used; the values go nowhere from here.
void AchieveDataContainer::SaveAchieveData(AchieveType, int, int, int64_t, const std::string&,
                                           const std::string&) {
    NOT_BUILT("AchieveDataContainer::SaveAchieveData");
}
