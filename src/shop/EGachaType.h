#pragma once
#include "core/base/Enum.h"

/// The draws of the shop.
NAMED_ENUM(EGachaType, Weapon, Skill, PickUpSkill, SelectSkillPickUp, FriendWeapon)
