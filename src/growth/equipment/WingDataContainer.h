/*
 * Declares the container that gives out wings by number.
 */
#pragma once
#include "core/base/Dictionary.h"

struct WingData;

/// The wings.
class WingDataContainer {
public:
    Dictionary<int, Shared<WingData>> AddData();
};
