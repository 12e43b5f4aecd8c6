#pragma once
#include "core/base/Enum.h"

/// What the server is told of a killed monster.
NAMED_ENUM(MonsterType, Normal, Elite, Boss, Summonee)
