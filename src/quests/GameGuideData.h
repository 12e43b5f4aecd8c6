#pragma once
#include <string>

/// A step of the game's guide.
struct GameGuideData {
    std::string ArrowContentsName;  // where its arrow points; empty: nowhere
};
