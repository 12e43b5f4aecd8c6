// Reward tables, and what they give.
#include "player/RewardManager.h"

#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/DebugLog.h"
#include "core/EnumParser.h"
#include "core/Json_Extension_Method.h"
#include "core/Probability.h"
#include "player/ItemGroupTable.h"
#include "shop/SelectPickUpContainer.h"
#include "social/MailDataContainer.h"
#include "social/PackageMailData.h"

namespace {
/// One row of the reward table; a slot without a code is empty.
struct RewardTable {
    struct Slot {
        std::string RewardType;
        std::optional<std::string> ItemCode;
        int Count = 0;
        int Rate = 0;
    };
    int RewardIndex = 0;
    std::array<Slot, 10> slots;

    void describe(Shape& shape) {
        shape.FIELDS(RewardIndex);
        shape.key(RewardIndex);
        // Columns count from 1 and slots from 0, so slots[0] is read from RewardType1, ItemCode1,
        // Count1 and Rate1. The names must stay in the same order as the values passed after them.
        for (size_t i = 0; i < slots.size(); ++i) {
            const std::string n = toText(int32_t(i + 1));
            const std::string names = "RewardType" + n + ", ItemCode" + n + ", Count" + n + ", Rate" + n;
            shape.fields(names.c_str(), slots[i].RewardType, slots[i].ItemCode, slots[i].Count,
                         slots[i].Rate);
        }
    }
};
const Table<RewardTable> rewardTable("RewardTable");

const Table<ItemGroupTable> itemGroupTable("ItemGroupTable");

// Bounds the passes of GetItemGroupTableByFilter, where a group that contains itself would
// otherwise be opened forever.
constexpr int MostPasses = 1000;
}  // namespace

// Numbered like the reward slots: entries[0] is read from IsGroupItem1, ItemType1 and so on.
// Anyone who reorders the names must reorder the arguments with them.
void ItemGroupTable::describe(Shape& shape) {
    shape.FIELDS(ItemGroupKey, ReplaceIconName, RepresentThisForUI);
    shape.key(ItemGroupKey);
    for (size_t i = 0; i < entries.size(); ++i) {
        const std::string n = toText(int32_t(i + 1));
        const std::string names =
            "IsGroupItem" + n + ", ItemType" + n + ", ItemCode" + n + ", Rate" + n + ", Count" + n;
        Entry& entry = entries[i];
        shape.fields(names.c_str(), entry.IsGroupItem, entry.ItemType, entry.ItemCode, entry.Rate,
                     entry.Count);
    }
}

Dictionary<int, List<Shared<RewardData>>> RewardManager::SetupRewardDic() {
    Dictionary<int, List<Shared<RewardData>>> all = New;
    for (const Shared<RewardTable>& row : GameRoot::instance->GetTableData<RewardTable>("RewardTable")) {
        // For a repeated RewardIndex the first row wins and later ones are ignored.
        if (all.contains(row->RewardIndex)) continue;
        List<Shared<RewardData>> slots = New;
        for (const RewardTable::Slot& slot : row->slots) {
            // Empty slots are dropped, so a list can be shorter than the row, and a position in it
            // need not match the column number.
            if (!slot.ItemCode) continue;
            const auto type = EnumParser::Parse<EItemCategory>(slot.RewardType);
            slots.add(make<RewardData>(RewardData{type, *slot.ItemCode, slot.Count, slot.Rate}));
        }
        all.add(row->RewardIndex, slots);
    }
    return all;
}

Dictionary<std::string, List<Shared<ItemGroupData>>> RewardManager::SetupItemGroupDic() {
    // Besides building the returned dictionary, this fills three collections on GameRoot: the
    // replacement icons, the represented groups and the data that stands for each group.
    // GetItemGroupTableByFilter reads the last two.
    GameRoot& root = *GameRoot::instance;
    Dictionary<std::string, List<Shared<ItemGroupData>>> all = New;
    for (const Shared<ItemGroupTable>& row : root.GetTableData<ItemGroupTable>("ItemGroupTable")) {
        const std::string& key = row->ItemGroupKey;
        // These steps come before the duplicate check below. A second row with the same key can
        // therefore still set the icon or mark the group as represented, although its entries are
        // ignored.
        if (row->ReplaceIconName) root.ItemGroupReplaceIcon.set(key, *row->ReplaceIconName);
        if (row->RepresentThisForUI) root.ItemGroupRepresentList.add(key);
        if (!root.ItemGroupData.contains(key)) {
            // Stands for the group as a whole: its code is the group's own key, and its rate and
            // count are 0. Whoever shows it has to take the count from elsewhere, as showGroup
            // does.
            root.ItemGroupData.add(
                key, make<ItemGroupData>(ItemGroupData{true, EItemCategory::ItemGroup, key, 0, 0, {}}));
        }
        if (all.contains(key)) continue;
        List<Shared<ItemGroupData>> entries = New;
        for (const ItemGroupTable::Entry& entry : row->entries) {
            if (!entry.ItemCode) continue;
            const auto type = EnumParser::Parse<EItemCategory>(entry.ItemType);
            entries.add(make<ItemGroupData>(
                ItemGroupData{entry.IsGroupItem, type, *entry.ItemCode, entry.Rate, entry.Count, {}}));
        }
        all.add(key, entries);
    }
    return all;
}

// ---- Draws

RewardDraws RewardManager::Draws() {
    GameRoot& root = *GameRoot::instance;
    // Built anew for each call over the shared tables and cache. The lambda asks for the player's
    // selection when it is called, and it captures the GameRoot object itself, so it can run after
    // this function has returned.
    return RewardDraws(
        Probability::seedProbability(), root.ItemGroupTableData, root.CacheItemGroupData,
        [&root](const std::string& code) { return root.SelectPickUpManager->GetUserSelectItemList(code); });
}

RewardManager::Results RewardManager::AddTotalResultList(const RewardSlots& slots, int count,
                                                         RewardReasonType reason) {
    // Only drops from chapter monsters get the hero's bonus item chance; for other reasons the
    // bonus passed is 0.
    const bool isDrop = reason == RewardReasonType::ChapterMonsterDrop;
    return Draws().AddTotalResultList(slots, count,
                                      isDrop ? Player::GetHeroStat(StatType::BonusItemPercent) : 0);
}
Shared<ItemGroupResultData> RewardManager::GetTotalItemGroupTable(const std::string& key) {
    return Draws().GetTotalItemGroupTable(key);
}
Shared<RewardResult> RewardManager::GetItemFromItemGroupTable(const ItemGroupResultData& group) {
    return Draws().GetItemFromItemGroupTable(group);
}
Shared<RewardResult> RewardManager::GetPlayerPickupItem(const std::string& code) {
    return Draws().GetPlayerPickupItem(code);
}
RewardManager::Results RewardManager::GetItemGroupResultReward(const ItemGroupResultData& group) {
    return Draws().GetItemGroupResultReward(group);
}
RewardManager::Results RewardManager::GetItemFromItemGroup(const std::string& key) {
    // Looks the group up and draws from it in one go. To draw repeatedly, fetch the group once, as
    // GiveItemGroupFromOutOfReward does.
    return GetItemGroupResultReward(*GetTotalItemGroupTable(key));
}

// ---- Previews

Shared<ItemGroupResultData> RewardManager::GetItemGroupTableByFilter(const std::string& key) {
    GameRoot& root = *GameRoot::instance;
    const auto& groups = root.ItemGroupTableData;
    // For an unknown key this goes back with its result unset, which showGroup tests for before
    // looping.
    Shared<ItemGroupResultData> shown = New;
    if (!groups.contains(key)) {
        DebugLog::LogWarning("아이템그룹데이터 없다" + key);
        return shown;
    }
    // A represented group is shown as one entry and never opened. IsFirstRepresentOwn tells
    // showGroup to use the reward's count, since the entry's own is 0.
    if (root.ItemGroupRepresentList.contains(key)) {
        shown->result = {root.ItemGroupData.at(key)};
        shown->IsFirstRepresentOwn = true;
        return shown;
    }
    const auto isGroup = [](const Shared<ItemGroupData>& entry) {
        return entry->ItemType == EItemCategory::ItemGroup;
    };
    List<Shared<ItemGroupData>> entries = New;
    // Works on copies, so changes to the shown entries do not reach the shared table.
    for (const Shared<ItemGroupData>& entry : groups.at(key)) entries.add(entry->GetCopy());

    bool again = entries.find(isGroup);
    // Each pass opens one level of nesting. If A holds x and group B, B holds y and group C, and C
    // holds z, the first pass gives x, y, C and the second x, y, z.
    for (int pass = 1; again; ++pass) {
        again = false;
        List<Shared<ItemGroupData>> next = New;
        for (const Shared<ItemGroupData>& entry : entries) {
            // A represented group inside another stays whole. It can cause one further pass, but
            // keeping it does not set again, so the loop still ends.
            if (!isGroup(entry) || root.ItemGroupRepresentList.contains(entry->ItemCode)) {
                next.add(entry);
                continue;
            }
            const auto* inner = groups.find(entry->ItemCode);
            if (!inner) {
                DebugLog::LogWarning("아이템 그룹에 없는데 타입이 아이템 그룹으로 들어옴");
                continue;
            }
            for (const Shared<ItemGroupData>& each : *inner) {
                again |= each->IsGroupItem;
                next.add(each->GetCopy());
            }
        }
        entries = next;
        // The pass limit stops a group that leads back to itself, and the size limit one that also
        // multiplies: a single entry doubling each pass exceeds 100,000 after 17 passes, long
        // before the pass limit. The half-opened list is then replaced by the fallback.
        if (pass == MostPasses || entries.count() > 100'000) {
            DebugLog::LogError("ItemGroupTable내에서 무한루프");
            entries = RewardDraws::Fallback();
            break;
        }
    }
    shown->result = entries;
    shown->finalRates = New;
    return shown;
}

namespace {
/// Shown for a reward of a group: all that it may give, or the group itself.
template <class CountOf>
void showGroup(const RewardManager::Results& shown, const RewardResult& reward, CountOf countOf) {
    const Shared<ItemGroupResultData> group = RewardManager::GetItemGroupTableByFilter(reward.RewardItem);
    if (!group->result) return;
    for (const Shared<ItemGroupData>& entry : group->result) {
        const int count = group->IsFirstRepresentOwn ? reward.Count : countOf(*entry);
        shown.add(RewardResult::Of(entry->ItemType, entry->ItemCode, count));
    }
}

using MailRewards = Dictionary<std::string, List<Shared<MailRewardData>>>;

/// With all mails that follow. A chain may lead back to itself.
RewardManager::Results packageContents(const std::string& code, const MailRewards& rewards,
                                       const List<std::string>& followed) {
    const auto& mails = GameRoot::instance->PackageMailDataDic;
    // The chain ends at a code without a mail, without rewards, or already followed.
    if (!mails.contains(code) || !rewards.contains(code) || followed.contains(code)) return New;
    // Must be noted before the recursion below, which gets the same list. For a chain A, B, A the
    // second A is found here and returns nothing, so the recursion stops.
    followed.add(code);
    RewardManager::Results all = New;
    for (const Shared<MailRewardData>& reward : rewards.at(code)) {
        Shared<RewardResult> result = New;
        if (reward->NeedUseArray()) {
            result->InitRewardResult(reward->Type, reward->Code, reward->CountArr);
        } else {
            result->InitRewardResult(reward->Type, reward->Code, reward->Count);
        }
        all.add(result);
    }
    all.addAll(packageContents(mails.at(code)->NextMailCode, rewards, followed));

    // Contents of groups are collected apart and appended, so direct rewards are listed first: a
    // group followed by Gold is shown as Gold, then the group's entries.
    RewardManager::Results kept = New, replaced = New;
    for (const Shared<RewardResult>& result : all) {
        if (result->RewardType == EItemCategory::ItemGroup) {
            showGroup(replaced, *result, [](const ItemGroupData& entry) { return entry.Count; });
        } else {
            kept.add(result);
        }
    }
    kept.addAll(replaced);
    return kept;
}
}  // namespace

RewardManager::Results RewardManager::ShowAllRewardResultList(int rewardIndex, int count) {
    const auto* slots = GameRoot::instance->RewardTableData.find(rewardIndex);
    if (!slots) {
        DebugLog::LogWarning("리워드 인덱스가 없다" + toText(rewardIndex));
        return New;
    }
    Results kept = New, replaced = New;
    // Takes the path that needs no generator, so showing a preview does not use up any of the
    // seeded draws.
    for (const Shared<RewardResult>& result : AddAlwaysResultList(*slots, count)) {
        if (result->RewardType == EItemCategory::PackageMail) {
            replaced.addAll(GetPackageItemTotalReward(result->RewardItem));
        } else if (result->RewardType == EItemCategory::ItemGroup) {
            // The count is multiplied in here for opened groups: an entry of 5 with count 3 is
            // shown as 15. A represented group uses the result's own count instead.
            showGroup(replaced, *result, [&](const ItemGroupData& entry) { return entry.Count * count; });
        } else {
            kept.add(result);
        }
    }
    kept.addAll(replaced);
    return kept;
}

RewardManager::Results RewardManager::GetPackageItemTotalReward(const std::string& mailCode) {
    // The mail rewards are set up once here and passed down the whole chain, which starts with no
    // code followed.
    return packageContents(mailCode, MailDataContainer::SetUpPackageMailRewardData(), New);
}
