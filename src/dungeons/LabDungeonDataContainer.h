#pragma once
#include "core/base/Dictionary.h"

struct LabDungeonData;
struct LabDungeonRankRewardData;

/// The lab.
class LabDungeonDataContainer {
public:
    void InitContainer();
    Dictionary<int, Shared<LabDungeonData>> GetLabDic();
    Dictionary<int, Shared<LabDungeonRankRewardData>> GetLabRankRewardDic();
    void UpdateTopFloor();
};
