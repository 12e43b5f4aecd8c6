/*
 * Tracks how many entry keys the player holds. An empty inventory is made for each item of type
 * "EnterKey", and the server's item lists then fill in the instance and count of keys already
 * present in GameRoot's userContentsKeyDic. That dictionary therefore has to be in place before
 * server data is applied.
 */
#include "player/ContentsKeyManager.h"

#include "boot/BackendItem.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "player/BaseItemDataContainer.h"
#include "player/ItemData.h"
#include "player/LoginRecords.h"
#include "player/UserBaseItemInventory.h"

void ContentsKeyData::describe(Shape& shape) {
    shape.FIELDS(ContentsKeyIndex, AddCount, NewUserCount, MaxCount, AddTime);
    shape.key(ContentsKeyIndex);
    shape.refers(ContentsKeyIndex, "ItemTable");
}
static const Table<ContentsKeyData> table("ContentsKeyTable");

Dictionary<int, Shared<ContentsKeyData>> ContentsKeyManager::AddTableData() {
    return firstByKey(GameRoot::instance->GetTableData<ContentsKeyData>("ContentsKeyTable"),
                      &ContentsKeyData::ContentsKeyIndex);
}

Dictionary<int, Shared<UserBaseItemInventory>> ContentsKeyManager::SetUpContentsKeyBaseDic() {
    Dictionary<int, Shared<UserBaseItemInventory>> keys = New;
    for (const auto& [index, item] : GameRoot::instance->ItemDic) {
        if (item->ItemType == "EnterKey") keys.add(index, New);
    }
    return keys;
}

namespace {
// Items that are not keys are passed over, so a caller can hand in a full item list. The count is
// replaced, not added to: of two items with the same code the later one stands, and a key that the
// list lacks keeps its former count.
void hold(const std::string& code, const std::string& instanceId, int64_t count) {
    const auto& keys = GameRoot::instance->userContentsKeyDic;
    if (const auto* key = keys.find(BaseItemDataContainer::ItemCodeToIndex(code))) {
        (*key)->InstanceId = instanceId;
        (*key)->Count = count;
    }
}
}  // namespace

void ContentsKeyManager::ContentsKeyDictionaryWithServerData(const List<Shared<DBItemInstance>>& items) {
    for (const auto& item : items) hold(item->ItemId, item->InstanceId, item->GetCountToLong());
}
void ContentsKeyManager::ContentsKeyDictionaryWithServerData(const List<Shared<BackendItem>>& items) {
    for (const auto& item : items) {
        // This form carries its count as text in CustomData. Without CustomData, or with text that
        // is no number, the key is set to 0.
        const std::string count = item->CustomData ? item->CustomData.get("Count") : "";
        hold(item->ItemId, item->ItemInstanceId, parseLong(count).value_or(0));
    }
}
