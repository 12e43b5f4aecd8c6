#pragma once
#include "core/base/Dictionary.h"

struct AbyssData;
struct AbyssRewardBoxData;

/// The tables of the abyss.
class AbyssDataContainer {
public:
    Dictionary<int, Shared<AbyssData>> AddData();
    Dictionary<int, Shared<AbyssRewardBoxData>> AddData2();
};
