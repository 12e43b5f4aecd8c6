/*
 * Hands out the three tables of the world boss, for the boss, its grade rewards and its ranking
 * rewards; each method returns New.
 */
#include "dungeons/WorldBossDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<WorldBossData>> WorldBossDataContainer::AddData() {
    NOT_BUILT("WorldBossDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<WorldBossGradeRewardData>> WorldBossDataContainer::AddData2() {
    NOT_BUILT("WorldBossDataContainer::AddData2");
    return New;
}
Dictionary<int, Shared<WorldBossRankingRewardData>> WorldBossDataContainer::AddData3() {
    NOT_BUILT("WorldBossDataContainer::AddData3");
    return New;
}
