/*
 * Defines the set-up of the stat levels and the level-up check; both pass their names to
 * NOT_BUILT, with New and false as return values.
 */
#include "growth/character/PlayerStatDataContainer_2.h"

#include "platform/NotBuilt.h"

Dictionary<StatType, Shared<PlayerStatData>> PlayerStatDataContainer_2::SetUpUserStatLevelData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("PlayerStatDataContainer_2::SetUpUserStatLevelData");
    return New;
}
bool PlayerStatDataContainer_2::CheckCanLevelUpStat() {
    NOT_BUILT("PlayerStatDataContainer_2::CheckCanLevelUpStat");
    return false;
}
