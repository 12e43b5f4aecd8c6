#pragma once
#include "core/base/Dictionary.h"

struct FixedCampPositionData;

/// Where camps stand.
class FixedCampPositionDataContainer {
public:
    Dictionary<int, Shared<FixedCampPositionData>> AddData();
};
