#pragma once
#include <cstdint>

/// The fields of skills and operations that skill modifiers can change.
enum class OperationFieldType : int32_t {
    None = 0,
    SkillPower = 43,
    SkillPowerR = 44,
    CriticalChance = 45,
    PiercePower = 47,
    AttackByBossRatio = 48,
    AttackExcludeBossRatio = 49,
};
