/*
 * Declares the loader of growth dungeons, keyed by text and number.
 */
#pragma once
#include "core/base/Dictionary.h"

struct GrowthDungeonData;

/// The growth dungeons.
class GrowthDungeonDataContainer {
public:
    Dictionary<std::pair<std::string, int>, Shared<GrowthDungeonData>> AddData();
};
