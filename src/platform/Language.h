#pragma once
#include "core/base/Enum.h"

/// The languages of devices and of the game. Saves hold their numbers.
NAMED_ENUM(Language, English = 10, Japanese = 22, Korean = 23, Thai = 36, Vietnamese = 39,
           ChineseSimplified = 40, ChineseTraditional = 41, Unknown = 42)
