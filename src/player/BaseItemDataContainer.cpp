/*
 * Builds the dictionaries of the item tables, answers questions about an item by code or index,
 * and turns the records brought by the login into inventories. Look-ups by code first find the
 * index in a cached reverse map and then the row in GameRoot's item dictionary, so that dictionary
 * has to be set before records are split or inventories built. Splitting walks the records and
 * asks the table for their kind. The general inventory goes the other way: it walks the table and
 * looks for a record of each item.
 */
#include "player/BaseItemDataContainer.h"

#include "boot/BackendItem.h"
#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemBreakTable.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "player/LoginRecords.h"
#include "player/UserBaseItemInventory.h"
#include "rules/RewardResult.h"

namespace {
// The kinds whose login records go to their own containers.
constexpr ItemType SplitTypes[] = {ItemType::WeaponCollection,
                                   ItemType::SkillBook,
                                   ItemType::Costume,
                                   ItemType::EnterKey,
                                   ItemType::SkillStone,
                                   ItemType::Accessory,
                                   ItemType::FriendWeaponCollection,
                                   ItemType::DailyReward,
                                   ItemType::Booster,
                                   ItemType::SkillJewel,
                                   ItemType::SwapAwake,
                                   ItemType::Bullet};
// The kinds that the general inventory leaves to others; two of them are no members of ItemType.
constexpr std::string_view NotGeneral[] = {"SetItem", "WeaponCollection", "SetCollection",
                                           "FriendWeaponCollection", "SwapAwake"};

// Used both to fill the split and to read from it, so the keys agree. A costume goes under the
// name of its kind, while a kind that is not in SplitTypes shares "Default" with the others.
std::string splitKey(ItemType type) {
    const bool isSplit =
        std::find(std::begin(SplitTypes), std::end(SplitTypes), type) != std::end(SplitTypes);
    return isSplit ? nameOf(type) : "Default";
}

const Shared<ItemData>* itemOf(int index) {
    return GameRoot::instance->ItemDic.find(index);
}
const Shared<ItemData>* itemOf(const DBItemInstance& record) {
    return itemOf(BaseItemDataContainer::ItemCodeToIndex(record.ItemId));
}
}  // namespace

void ItemBreakTable::describe(Shape& shape) {
    shape.FIELDS(ItemIndex, UseLevel, Level, ResultItemCode1, Count1, ResultItemCode2, Count2);
    shape.refers(ItemIndex, "ItemTable");
    shape.refers(ResultItemCode1, "Rewards");
    shape.refers(ResultItemCode2, "Rewards");
}
static const Table<ItemBreakTable> breakTable("ItemBreakTable");

const List<Shared<RewardResult>>& ItemBreakTable::ResultItemList() {
    // The list is built on the first call and kept. Its categories come from GameRoot's tables, so
    // that call has to wait until the tables are set up, or wrong categories would stay. A row
    // with both codes empty yields an empty list.
    if (!_results.isEmpty()) return _results;
    for (const auto& [code, count] :
         {std::pair(ResultItemCode1, Count1), std::pair(ResultItemCode2, Count2)}) {
        if (!code.empty()) {
            _results.add(RewardResult::Of(BaseItemDataContainer::CodeToEItemCategory(code), code, count));
        }
    }
    return _results;
}

void UserBaseItemInventory::InitData(int index, const std::string& code, const std::string& instanceId,
                                     int64_t count, const std::string& icon) {
    ItemIndex = index;
    ItemKey = code;
    // Name and description are text keys made from the index, not texts: index 7 gives ITEM_NAME_7
    // and ITEM_DESC_7.
    ItemName = BaseItemDataContainer::GetItemNameKey(index);
    ItemDesc = "ITEM_DESC_" + toText(index);
    InstanceId = instanceId;
    Count = count;
    Icon = icon;
}
void UserBaseItemInventory::InitData(const DBItemInstance& record) {
    const Shared<ItemData>* item = itemOf(record);
    // A record whose code is not in the table is logged, and the entry keeps the values it had.
    if (!item) return DebugLog::LogError("아이템 테이블에 다음 아이템이 없음 - " + record.ItemId);
    InitData((*item)->Index, record.ItemId, record.InstanceId, record.GetCountToLong(),
             (*item)->GetIconCode());
}

// ---- Tables

Dictionary<int, Shared<ItemData>> BaseItemDataContainer::SetUpItemDic() {
    return uniqueByKey(GameRoot::instance->GetTableData<ItemData>("ItemTable"), &ItemData::Index);
}

Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> BaseItemDataContainer::SetUpItemBreakDic() {
    Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> all = New;
    for (const auto& row : GameRoot::instance->GetTableData<ItemBreakTable>("ItemBreakTable")) {
        // The first row of an item finds no levels yet, and AddLevelDictionary then makes a new
        // dictionary. It has to be set back here, or those levels would be lost.
        all.set(row->ItemIndex, AddLevelDictionary(row, all.get(row->ItemIndex)));
    }
    return all;
}
Dictionary<int, Shared<ItemBreakTable>> BaseItemDataContainer::AddLevelDictionary(
    const Shared<ItemBreakTable>& row, Dictionary<int, Shared<ItemBreakTable>> levels) {
    if (!levels) levels = New;
    // Rows that do not use levels go under 0, whatever their Level says: Level 5 is stored under 5
    // with UseLevel and under 0 without it.
    levels.set(row->UseLevel ? row->Level : 0, row);
    return levels;
}

// ---- Look-ups

int BaseItemDataContainer::ItemCodeToIndex(const std::string& code) {
    // The table does not change once it is built.
    static Static<Dictionary<int, Shared<ItemData>>> source;
    // The reverse map from code to index, shared by all calls so that a look-up does not walk the
    // table.
    static Static<Dictionary<std::string, int>> indices;
    const auto& items = GameRoot::instance->ItemDic;
    // Before the table is there the answer is 0 and nothing is cached, so a later call can still
    // build the map.
    if (!items) return 0;
    // The map is filled on first use, and again if GameRoot holds another table than the one it
    // was made from. When two items share a code, the first one met keeps it.
    if (!(*source == items)) {
        *indices = New;
        for (const auto& [index, item] : items) indices->obtain(item->ItemCode, index);
        *source = items;
    }
    // An unknown code gives 0, which callers take as "no such item", so 0 is not usable as the
    // index of a real item.
    return indices->get(code);
}

std::string BaseItemDataContainer::GetItemCodeByItemIndex(int index) {
    const Shared<ItemData>* item = itemOf(index);
    return item ? (*item)->ItemCode : "";
}
ItemType BaseItemDataContainer::GetItemTypeByItemIndex(int index) {
    const Shared<ItemData>* item = itemOf(index);
    return item ? (*item)->GetItemType() : ItemType::None;
}
ItemType BaseItemDataContainer::GetItemTypeByItemCode(const std::string& code) {
    return GetItemTypeByItemIndex(ItemCodeToIndex(code));
}

EItemCategory BaseItemDataContainer::CodeToEItemCategory(const std::string& code) {
    const GameRoot& root = *GameRoot::instance;
    // The first match decides, so a code known both as a currency and as an item is a currency.
    // The item table comes last, and its index 0 turns into None.
    if (CurrencyCalculater::IsCurrencyCode(code)) return EItemCategory::Currency;
    if (root.ItemGroupTableData.contains(code)) return EItemCategory::ItemGroup;
    if (root.PackageMailDataDic.contains(code)) return EItemCategory::PackageMail;
    if (code == "Exp") return EItemCategory::Exp;
    return ItemCodeToIndex(code) ? EItemCategory::Item : EItemCategory::None;
}

// ---- What the login brought

BaseItemDataContainer::SplitItems BaseItemDataContainer::SplitInvenDataUsingType(const Items& items) {
    SplitItems split = New;
    for (const Shared<DBItemInstance>& record : items) {
        const Shared<ItemData>* item = itemOf(*record);
        // Records whose code is not in the table are dropped here and appear under no key, not
        // even "Default".
        if (item) split.obtain(splitKey((*item)->GetItemType()), New).add(record);
    }
    return split;
}
BaseItemDataContainer::Items BaseItemDataContainer::GetSpecialItemClass(ItemType type,
                                                                        const SplitItems& split) {
    // A kind without records gives a new empty list instead of null. A kind that is not in
    // SplitTypes gives the whole "Default" list, with other kinds mixed in.
    return split.get(splitKey(type), New);
}
BaseItemDataContainer::Items BaseItemDataContainer::GetSpecialItemClass(ItemType type, const Items& items) {
    Items all = New;
    for (const Shared<DBItemInstance>& record : items) {
        const Shared<ItemData>* item = itemOf(*record);
        // Compares with the kind's own name and not with the split key, so unlike the overload
        // above this one returns records of the asked kind alone.
        if (item && (*item)->ItemType == nameOf(type)) all.add(record);
    }
    return all;
}
List<Shared<BackendItem>> BaseItemDataContainer::GetSpecialItemClass(ItemType type,
                                                                     const List<Shared<BackendItem>>& items) {
    // removeIf works on the list itself, so it runs on a copy; without that the caller's list
    // would lose the other kinds.
    List<Shared<BackendItem>> all = items.copy();
    all.removeIf([&](const Shared<BackendItem>& item) { return item->ItemClass != nameOf(type); });
    return all;
}

List<Shared<UserBaseItemInventory>> BaseItemDataContainer::SetUpUserBaseItemDataInventory(
    const Items& items) {
    Dictionary<std::string, Shared<DBItemInstance>> records = New;  // the first of each code counts
    for (const Shared<DBItemInstance>& record : items) records.obtain(record->ItemId, record);

    List<Shared<UserBaseItemInventory>> all = New;
    for (const auto& [index, item] : GameRoot::instance->ItemDic) {
        // The table's text is compared, not the enum, since not all of these names have a member
        // there.
        if (std::find(std::begin(NotGeneral), std::end(NotGeneral), item->ItemType) != std::end(NotGeneral))
            continue;
        // An item without a record still gets an entry, with a count of 0 and no instance id.
        // Later gains depend on it, because a change of count looks for an existing entry and adds
        // none.
        const Shared<DBItemInstance>* record = records.find(item->ItemCode);
        Shared<UserBaseItemInventory> entry = New;
        entry->InitData(index, item->ItemCode, record ? (*record)->InstanceId : "",
                        record ? (*record)->GetCountToLong() : 0, item->GetIconCode());
        all.add(entry);
    }
    return ShowWeaponCollectionInventory(all);
}
Dictionary<int, Shared<UserBaseItemInventory>> BaseItemDataContainer::SetUpUserBaseItemDataDic(
    const Items& items) {
    return uniqueByKey(SetUpUserBaseItemDataInventory(items), &UserBaseItemInventory::ItemIndex);
}
List<Shared<UserBaseItemInventory>> BaseItemDataContainer::ShowWeaponCollectionInventory(
    const List<Shared<UserBaseItemInventory>>& items) {
    // Sorts the given list itself and returns it, so the caller's list is in index order
    // afterwards too.
    items.sort([](const auto& a, const auto& b) { return a->ItemIndex < b->ItemIndex; });
    return items;
}
