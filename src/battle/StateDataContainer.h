#pragma once
#include "core/base/Dictionary.h"

struct StateData;

/// The table of states.
class StateDataContainer {
public:
    Dictionary<std::string, Shared<StateData>> AddData();
};
