#pragma once
#include "core/base/Enum.h"

/// What a costume changes; the costume table uses these names.
NAMED_ENUM(CostumePart, None, Body, Weapon, Wing, Moon)
