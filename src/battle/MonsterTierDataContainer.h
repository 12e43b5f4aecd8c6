#pragma once
#include "core/base/Dictionary.h"

class Shape;

/// Thousandths of a creature's base stats.
struct MonsterTierData {
    int Index = 0;
    int64_t MaxHp = 0, MaxMp = 0, Attack = 0, Defence = 0, MoveSpeed = 0;
    int64_t DividedHp = 0;  // as it is
    void describe(Shape& shape);
};

/// How much stronger a monster is at each tier.
class MonsterTierDataContainer {
public:
    Dictionary<int, Shared<MonsterTierData>> AddData();
};
