#pragma once
#include "core/base/Enum.h"

/// The elements of skills.
NAMED_ENUM(SkillAttributeType, None, Light, Dark, Fire, Water, Passive)
