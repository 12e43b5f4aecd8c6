#pragma once
#include "core/base/Dictionary.h"

struct WingLevelFactorData;
struct WingOptionData;

/// What wings add, and how it grows.
class WingOptionDataContainer {
public:
    Dictionary<int, Shared<WingOptionData>> AddData();
    Dictionary<int, Shared<WingLevelFactorData>> AddData2();
};
