/*
 * Declares the raid table, whose rows are keyed by int.
 */
#pragma once
#include "core/base/Dictionary.h"

struct RaidData;

/// The raids.
class RaidDataContainer {
public:
    Dictionary<int, Shared<RaidData>> AddData();
};
