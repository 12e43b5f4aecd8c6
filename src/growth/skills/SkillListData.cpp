/*
 * Describes the rows of the skill list table and answers what the player can do with a skill:
 * level it up, awaken it or put a stone on. The answers combine the row's costs with the player's
 * fields and the inventories in GameRoot, so those must be filled first. Only ChangeAutoPrefer
 * changes the skill.
 */
#include "growth/skills/SkillListData.h"

#include "core/GameRoot.h"
#include "core/LevelFactors.h"
#include "core/base/Numbers.h"
#include "core/base/Record.h"
#include "growth/skills/UserSkillStoneInventory.h"
#include "player/BaseItemDataContainer.h"
#include "player/UserBaseItemInventory.h"

static const Table<SkillListData> table("SkillListTable");
void SkillListData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, SkillAttrIndex, RegisterExtraSkill, SkillGrade, CollectionStatType,
                 CollectionStatValue, RequireSkillUpStoneItemCode, RequireSkillUpStoneValue,
                 SkillUpStoneIncreaseFactor, MaxLevel, SkillAwakeRequireCount, MaxAwakeSkillIndex,
                 LeftSkillIndex, RightSkillIndex);
    shape.key(SkillIndex);
    shape.refers(SkillIndex, "SkillTable");
    shape.refers(SkillIndex, "ItemTable");
    shape.refers(RegisterExtraSkill, "SkillTable");
    shape.refers(RequireSkillUpStoneItemCode, "ItemTable", "ItemCode");
    shape.refers(MaxAwakeSkillIndex, "SkillTable");
    shape.refers(LeftSkillIndex, "SkillListTable");
    shape.refers(RightSkillIndex, "SkillListTable");
}

Shared<UserSkillStoneInventory> SkillListData::GetSkillStoneData() const {
    return GameRoot::instance->userSkillStoneItemDataDic.get(EquipSkillStoneID);
}

int SkillListData::GetSkillUpStoneValue() const {
    const LevelFactors& level = *GameRoot::instance->SkillLevelDataContainer.at(SkillLevel);
    // Factors are in thousandths, and 1000 leaves the cost as it is. A factor of 1500 gives a
    // growth of 0.5, so a base of 10 becomes 15.
    const float growth = static_cast<float>(level.GetFactor(SkillUpStoneIncreaseFactor) - 1000) / 1000;
    const float base = static_cast<float>(RequireSkillUpStoneValue);
    return toInt(base + growth * base);
}
bool SkillListData::HasSkillLevelUpItem() const {
    const int item = BaseItemDataContainer::ItemCodeToIndex(RequireSkillUpStoneItemCode);
    // No entry for the item means that the player has none, which counts as too few.
    const auto* stones = GameRoot::instance->userBaseItemDataDic.find(item);
    return stones && (*stones)->Count >= GetSkillUpStoneValue();
}

bool SkillListData::CheckCanAwakeByAwakeGrade(int AwakeIndex) const {
    // Steps can't be skipped: at grade 2 only index 3 can pass.
    return AwakeIndex == AwakeGrade + 1 && CanAwakeThis();
}
bool SkillListData::CanAwakeThis() const {
    // The maximum is tested first because the grade is also the index: with 5 counts, grade 5 has
    // no entry to read.
    return !IsMaxAwake() && SkillCount >= SkillAwakeRequireCount[AwakeGrade];
}

bool SkillListData::HasSkillStone() const {
    for (const auto& [id, stone] : GameRoot::instance->userSkillStoneItemDataDic) {
        if (stone->EquipAbleSkillIndex == SkillIndex) return true;
    }
    return false;
}
bool SkillListData::MustEquipSkillStone() const {
    return HasSkill && !GetSkillStoneData() && HasSkillStone();
}

void SkillListData::ChangeAutoPrefer() {
    // Goes round in the declared order, NoUse, Less, Normal, More and back to NoUse, so the
    // enumerators must stay consecutive.
    _AutoPrefer = _AutoPrefer == AutoPrefer::More ? AutoPrefer::NoUse
                                                  : static_cast<AutoPrefer>(int32_t(_AutoPrefer) + 1);
}
