#pragma once
#include "core/base/Dictionary.h"

struct SelectItemData;

/// The items from which the player picks one.
class SelectItemDataContainer {
public:
    Dictionary<std::string, Shared<SelectItemData>> AddData();
};
