#pragma once
#include "core/base/Enum.h"

/// Whether a skill can be used, and if not, why.
NAMED_ENUM(SkillUseResult, Success, Fail, BattleDisabled, Died, AlreadyCasting, AlreadyUsing, InvalidState,
           Cooltime, NotEnoughMp, NotEnoughHp, InvalidTarget, InvalidFriendlyType, InvalidSkillLevel,
           TargetTooFar, TargetTooNear, ConditionFail)
