#pragma once
#include "core/base/Dictionary.h"

/// What this device keeps for a player between runs.
class ClientUserDataContainer {
public:
    Dictionary<std::string, std::string> SetUpUserClientSaveData();
};
