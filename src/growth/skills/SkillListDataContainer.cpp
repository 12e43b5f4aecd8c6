/*
 * Builds the skill list from the table, overlays what the server stored for the player, and later
 * adds or removes copies. AddData comes first, since the other steps walk the registry's list. A
 * skill's first copy also raises the level bonus, applies the collection option and checks the
 * achievement.
 */
#include "growth/skills/SkillListDataContainer.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/base/Text.h"
#include "growth/skills/SkillInfoWindow.h"
#include "growth/skills/SkillLevelBonusPanel.h"
#include "growth/skills/SkillListData.h"
#include "player/BaseItemDataContainer.h"
#include "player/ItemData.h"
#include "player/LoginRecords.h"
#include "player/RewardReasonType.h"
#include "quests/AchieveRequire.h"

namespace {
constexpr int FirstSkill = 1010;  // every player has it from the start

/// "1;7;2;stone;3": equipped, level, awakening, stone, preference.
void ReadOwned(SkillListData& skill, const DBItemInstance& item) {
    std::vector<std::string> parts = split(item.Data, ";");
    // Short data is padded with empty parts, which then get defaults: "1;7" reads as equipped,
    // level 7, awakening 0, no stone and preference Normal.
    parts.resize(5);
    skill.HasSkill = true;
    skill.SkillInstanceId = item.InstanceId;
    skill.Equiped = parts[0] == "1";
    skill.SkillLevel = parts[1].empty() ? 1 : readInt(parts[1]);
    skill.SkillCount = readInt(item.Count);
    skill.AwakeGrade = parts[2].empty() ? 0 : readInt(parts[2]);
    skill.EquipSkillStoneID = parts[3].empty() ? "None" : parts[3];
    using enum SkillListData::AutoPrefer;
    skill._AutoPrefer = static_cast<SkillListData::AutoPrefer>(parseInt(parts[4]).value_or(int32_t(Normal)));
}
}  // namespace

Dictionary<int, Shared<SkillListData>> SkillListDataContainer::AddData() {
    GameRoot& root = *GameRoot::instance;
    Dictionary<int, Shared<SkillListData>> all = New;
    int position = 0;
    for (const auto& skill : root.GetTableData<SkillListData>("SkillListTable")) {
        // Positions follow the table's rows and start at 1.
        root.SkillSortDic.obtain(skill->SkillIndex, ++position);
        all.obtain(skill->SkillIndex, skill);
    }
    return all;
}

void SkillListDataContainer::SkillListDictionaryWithServerData(
    const List<Shared<DBItemInstance>>& mServerDataDic) {
    const GameRoot& root = *GameRoot::instance;
    for (const auto& [index, skill] : root.SkillListDataContainer) {
        // A skill and its item share one index, so the skill's index finds the item row, whose
        // code then matches the server's items.
        const auto* row = root.ItemDic.find(index);
        if (!row) {
            DebugLog::LogWarning("다음 스킬이 아이템 테이블에 없음 : " + toText(index));
            continue;
        }
        skill->ItemCode = (*row)->ItemCode;
        for (const Shared<DBItemInstance>& item : mServerDataDic) {
            // An item without data is passed over; the first match that has some is used and ends
            // the search.
            if (item->ItemId != skill->ItemCode || item->Data.empty()) continue;
            ReadOwned(*skill, *item);
            break;
        }
    }
}

void SkillListDataContainer::CheckIntegritySkillList() {
    const GameRoot& root = *GameRoot::instance;
    for (const auto& [index, skill] : root.SkillListDataContainer) {
        std::string& stone = skill->EquipSkillStoneID;
        // The owned stones must be loaded by now, or every stone put on would be forgotten here.
        if (!stone.empty() && !root.userSkillStoneItemDataDic.contains(stone)) stone = "None";
    }
}

bool SkillListDataContainer::AddSkill(int index, int count) {
    if (count == 0) return false;
    const Shared<SkillListData> skill = GameRoot::instance->SkillListDataContainer.at(index);
    if (count > 0 && !skill->HasSkill) {
        // Set before the level bonus is updated, because that sum counts only skills with
        // HasSkill.
        skill->HasSkill = true;
        skill->IsNewItem = index != FirstSkill;
        SkillLevelBonusPanel::MakeTotalSkillLevelDirty();
        SkillInfoWindow::ApplySkillCollectionOption(skill);
        AchieveRequire::Instance->CheckAchieveCondition(AchieveRequireType::SkillItem, true, false);
    }
    // Taking 3 from 2 copies gives -1 and is refused with the count unchanged. Taking 2 leaves 0,
    // and HasSkill stays true.
    const int left = skill->SkillCount + count;
    if (left < 0) {
        DebugLog::LogWarning("스킬 보유가 0보다 작다?" + toText(left));
        return false;
    }
    skill->SkillCount = left;
    return true;
}
bool SkillListDataContainer::AddSkill(const SkillListData& skillListData, int count) {
    // Goes through the item inventory with the skill's index as item index, instead of changing
    // SkillCount here.
    return BaseItemDataContainer::AddAndSubItem(skillListData.SkillIndex, count, false,
                                                RewardReasonType::AddSkill);
}
