#pragma once
#include <array>
#include <cstdint>

class Shape;

/// How values grow: a row for each level, in thousandths of the base value. Whatever grows names the factor
/// that it follows. 1 never grows; 2 to 12 add 1, 2, 3, 5, 8, 10, 15, 20, 30, 50 and 100 % of the base value
/// each level; 13 to 30 grow by 0.4, 0.8 and so on to 7.2 % of the last level's value, as costs do.
struct LevelFactors {
    std::array<int32_t, 30> Factors{};

    /// 0 for a factor that there is not.
    int32_t GetFactor(int32_t type) const;

protected:
    void describeFactors(Shape& shape);
};

struct SkillLevelData : LevelFactors {
    int32_t SkillLevel = 0;
    void describe(Shape& shape);
};

struct WeaponLevelFactorData : LevelFactors {
    int32_t Level = 0;
    void describe(Shape& shape);
};
