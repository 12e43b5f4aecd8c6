#pragma once
#include "core/base/Dictionary.h"

/// An item as the backend service keeps it.
struct BackendItem {
    std::string ItemId;  // the item's code
    std::string ItemInstanceId;
    std::string ItemClass;
    Dictionary<std::string, std::string> CustomData;  // none when it carries none
};
