#pragma once
#include <string>

#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"

class Shape;

/// What a level asks for.
struct PlayerLevelExpData {
    int Level = 0;
    std::string RequireExp;  // in all, to leave the level
    void describe(Shape& shape);

    /// Read once.
    const BigNumber& GetRequireExp() const;

private:
    mutable BigNumber CacheIntRequireExp;
    mutable bool isInit = false;
};

/// The experience that each level asks for.
class PlayerLevelExpDataContainer {
public:
    /// Only the levels that the player may still come to.
    Dictionary<int, Shared<PlayerLevelExpData>> AddData(const Dictionary<std::string, std::string>& userData);
};
