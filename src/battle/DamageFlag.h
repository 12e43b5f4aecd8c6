#pragma once
#include "core/base/Enum.h"

/// What is true of a hit; it travels with the hit to whatever changes it or reacts to it.
FLAG_ENUM(DamageFlag, None = 0, Physical = 1 << 0, Magical = 1 << 1, Critical = 1 << 2, NoCritical = 1 << 3,
          Unavoidable = 1 << 4, Blocked = 1 << 5, Dodged = 1 << 6, Dot = 1 << 7, IgnoreDefence = 1 << 8,
          Immune = 1 << 9, Reflected = 1 << 10, StateAction = 1 << 11, Modified = 1 << 12,
          IgnoreImmune = 1 << 13, IgnoreBlock = 1 << 14, IgnoreToughness = 1 << 15, IgnoreWeakness = 1 << 16,
          IgnoreDefensePower = 1 << 17, IgnoreModAttackByRace = 1 << 18, IgnoreModAttackByBoss = 1 << 19,
          Light = 1 << 20, Dark = 1 << 21, Fire = 1 << 22, Water = 1 << 23)

enum class DamageResultType : int32_t { Success, AlreadyDied, Immune, BattleClosing, Absorbed };
enum class HealResultType : int32_t { Success, AlreadyDied, BattleClosing };
