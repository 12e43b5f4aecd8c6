#pragma once
#include "core/base/Dictionary.h"

struct MoonBlessData;
struct MoonBlessPointData;

/// The tables of the moon's blessings.
class MoonBlessDataContainer {
public:
    Dictionary<int, Shared<MoonBlessData>> AddData();
    Dictionary<int, Shared<MoonBlessPointData>> AddData2();
};
