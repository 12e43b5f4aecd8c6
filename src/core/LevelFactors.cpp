/*
 * Looks up growth factors by a number counted from 1, and describes the rows of the skill and
 * weapon level tables, keyed by level, with the fields Factor1 to Factor30.
 */
#include "core/LevelFactors.h"

#include "core/base/Record.h"

// Type 1 reads Factors[0] and 30 reads Factors[29]; 0 and 31 give 0.
int32_t LevelFactors::GetFactor(int32_t type) const {
    return type >= 1 && type <= static_cast<int32_t>(Factors.size()) ? Factors[type - 1] : 0;
}
void LevelFactors::describeFactors(Shape& shape) {
    for (size_t i = 0; i < Factors.size(); ++i) shape.field("Factor" + std::to_string(i + 1), Factors[i]);
}

static const Table<SkillLevelData> skillTable("SkillLevelTable");
void SkillLevelData::describe(Shape& shape) {
    shape.FIELDS(SkillLevel);
    shape.key(SkillLevel);
    describeFactors(shape);
}

static const Table<WeaponLevelFactorData> weaponTable("WeaponLevelFactorTable");
void WeaponLevelFactorData::describe(Shape& shape) {
    shape.FIELDS(Level);
    shape.key(Level);
    describeFactors(shape);
}
