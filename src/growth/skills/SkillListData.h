#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/List.h"

class Shape;
struct UserSkillStoneInventory;

/// A skill that the player can own, and what the player has made of it.
struct SkillListData {
    /// How gladly the automatic battle uses it.
    NAMED_ENUM_IN(AutoPrefer, NoUse, Less, Normal, More)

    int SkillIndex = 0;
    int SkillAttrIndex = 0;              // its element: 1 to 4
    List<int> RegisterExtraSkill = New;  // come with it while it is in a slot
    int SkillGrade = 0;
    std::string CollectionStatType;  // grows by owning it
    List<int> CollectionStatValue = New;
    std::string RequireSkillUpStoneItemCode;
    int RequireSkillUpStoneValue = 0;
    int SkillUpStoneIncreaseFactor = 0;  // a column of the levels' factors
    List<int> MaxLevel = New;
    List<int> SkillAwakeRequireCount = New;  // copies for each step
    int MaxAwakeSkillIndex = 0;              // comes with it from awakening 5 on
    int LeftSkillIndex = 0;
    int RightSkillIndex = 0;

    // The player's.
    bool HasSkill = false;
    bool Equiped = false;
    int SkillLevel = 1;
    int AwakeGrade = 0;
    bool CollectionOptionApplied = false;
    std::string ItemCode;
    int SkillCount = 0;             // copies, the first one included
    std::string EquipSkillStoneID;  // "None" when there is none
    std::string SkillInstanceId;
    List<int> SkillStoneItems;  // the stones that fit
    bool IsNewItem = false;
    AutoPrefer _AutoPrefer = AutoPrefer::Normal;

    void describe(Shape& shape);

    Shared<UserSkillStoneInventory> GetSkillStoneData() const;
    int GetMaxLevel() const { return MaxLevel[AwakeGrade]; }
    bool IsMaxLevel() const { return SkillLevel >= GetMaxLevel(); }
    /// What the next level costs.
    int GetSkillUpStoneValue() const;
    bool HasSkillLevelUpItem() const;
    bool IsMaxAwake() const { return AwakeGrade == SkillAwakeRequireCount.count(); }
    bool IsAwake5() const { return AwakeGrade >= 5; }
    bool CheckCanAwakeByAwakeGrade(int AwakeIndex) const;
    bool CanAwakeThis() const;
    bool HasSkillStone() const;
    /// A stone that fits waits to be put on.
    bool MustEquipSkillStone() const;
    bool CanBreakSkill() const { return SkillCount > 0; }
    void ChangeAutoPrefer();
};
