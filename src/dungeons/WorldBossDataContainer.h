/*
 * Declares three int-keyed tables of the world boss; their row types are only declared ahead, not
 * defined.
 */
#pragma once
#include "core/base/Dictionary.h"

struct WorldBossData;
struct WorldBossGradeRewardData;
struct WorldBossRankingRewardData;

/// The tables of the world boss.
class WorldBossDataContainer {
public:
    Dictionary<int, Shared<WorldBossData>> AddData();
    Dictionary<int, Shared<WorldBossGradeRewardData>> AddData2();
    Dictionary<int, Shared<WorldBossRankingRewardData>> AddData3();
};
