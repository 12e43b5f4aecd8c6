#pragma once
#include "core/base/Dictionary.h"

struct GameGuideData;

/// The steps of the game's guide.
class GameGuideDataContainer {
public:
    Dictionary<int, Shared<GameGuideData>> AddData();
};
