/*
 * Declares the loader that hands out projectile rows by index.
 */
#pragma once
#include "core/base/Dictionary.h"

struct SkillProjectileData;

/// The projectile table.
class SkillProjectileDataContainer {
public:
    Dictionary<int, Shared<SkillProjectileData>> AddData();
};
