#pragma once
#include "core/base/Dictionary.h"

struct PlayerLevelExpData;

/// The experience that each level asks for.
class PlayerLevelExpDataContainer {
public:
    Dictionary<int, Shared<PlayerLevelExpData>> AddData(const Dictionary<std::string, std::string>& userData);
};
