#pragma once
#include "core/base/Enum.h"

/// The options that the player can set.
NAMED_ENUM(OptionFunctionType, ControlBGM, ControlEffectSound, ControlUISound, ControlVoiceSound,
           ChangeLanguage, ControlUIPivot, FrameRate, DPI, DeleteAccount, SaveAccount, ControlCameraShake,
           ControlCameraMove, ControlDamageText, ControlDropItem, SleepModeTimer, SleepModeImage,
           ControlTextAlpha, ControlCameraScale, CanSpawnEffect, JoystickType, UseSkillReserve,
           ReserveSkillBlocksOther)
