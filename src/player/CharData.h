#pragma once
#include "core/base/Enum.h"

/// The fields of the player's character record, in the order of its text.
NAMED_ENUM(CharData, Exp, Level, Grade, EquipWeapon, EquipWing, BodyCostume, WeaponCostume, WingCostume,
           GachaPoint, GachaLevel, GuideIndex, GuideValue, SkillGachaGauge, FirstClearDungeon, SkillSlot,
           LastCampaign, CurrentGachaLevelReward, CreateNickNameClear, SelectPreset, SkillSlot_2, SkillSlot_3,
           EquipAccessoryRing, SelectStarForcePreset, PickupSkillGachaGauge, SkillSlot_4, SkillSlot_5,
           SkillSlot_6, Profile, Bullet)
