#pragma once
#include "core/base/Enum.h"
#include "core/base/List.h"
#include "core/base/Static.h"

/// The kinds of requirement; the tables use these names.
NAMED_ENUM(AchieveRequireType, Null = -1, Monster, AchieveAddItem, AddCurrency, ConsumeCurrency, Character,
           Chapter, AddItem, EquipItem, WeaponItem, SkillItem, WingItem, ItemUpgrade, ItemLevelUp, ItemAwake,
           Gacha, GachaCount, PlayTime, AccessoryItem, LoginCount, EndBattle, EndMissionCount,
           GuildAttendance, Friend, ChapterClear, StarBless)

/// One requirement.
struct RequireDatas {
    AchieveRequireType RequireType = AchieveRequireType::Null;
    std::string condition;
    List<std::string> conditionTarget;
};

/// Measures how far the player has come on a requirement.
class AchieveRequire {
public:
    static inline Singleton<AchieveRequire> Instance;

    void CheckAchieveCondition(AchieveRequireType AchieveType, bool ableApplyModel, bool onTitle);
    void TryBuyCostume(int costumeIndex, bool ableApplyModel, bool onTitle);
    int64_t CheckAchieveProcess(const std::string& type, const List<Shared<RequireDatas>>& data);
};
