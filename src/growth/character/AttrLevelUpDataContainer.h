/*
 * Declares the attribute level table, whose rows are keyed by int.
 */
#pragma once
#include "core/base/Dictionary.h"

struct AttrLevelUpData;

/// The attribute levels.
class AttrLevelUpDataContainer {
public:
    Dictionary<int, Shared<AttrLevelUpData>> AddData();
};
