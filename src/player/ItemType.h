#pragma once
#include "core/base/Enum.h"

/// The kind of an item, which decides who keeps its count.
NAMED_ENUM(ItemType, None, WeaponCollection, SkillStone, SkillBook, Costume, Wing, EnterKey, AdsRemove,
           BattlePass, SkillUpStone, RerollFragment, GachaTicket, Package, MoonBlessPoint, DarkPoint,
           ElementalCore, SkillSoul, Event, Accessory, Material, SelectItem, Exp, FriendWeaponCollection,
           Booster, DailyReward, SkillJewel, SwapAwake, Bullet)
