/*
 * Loads the costume table once, builds two lookups over it on first use, and joins it with the
 * player's items. Both getters go through MakeCostumeCacheData, which in turn loads the table, so
 * callers need no order of calls.
 */
#include "growth/equipment/CostumeDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "growth/equipment/CostumeData.h"
#include "player/BaseItemDataContainer.h"
#include "player/LoginRecords.h"
#include "player/UserBaseItemInventory.h"

Dictionary<int, Shared<CostumeData>> CostumeDataContainer::SetUpCostumeData() {
    // None means not loaded yet; later calls give the dictionary that is already there.
    if (!CostumeDataDic) {
        CostumeDataDic = firstByKey(GameRoot::instance->GetTableData<CostumeData>("CostumeTable"),
                                    &CostumeData::CostumeIndex);
    }
    return CostumeDataDic;
}

void CostumeDataContainer::MakeCostumeCacheData() {
    // Both lookups are made together below, so testing one of them is enough.
    if (CostumeIndexAtItemCode) return;
    CostumeIndexAtItemCode = New;
    CostumeIndexAtLinkItem = New;
    for (const auto& [index, costume] : SetUpCostumeData()) {
        CostumeIndexAtItemCode.obtain(costume->ItemCode, index);
        // A LinkItemIndex of 0 means no weapon, and those costumes would otherwise all meet under
        // key 0.
        if (costume->LinkItemIndex != 0) CostumeIndexAtLinkItem.obtain(costume->LinkItemIndex, index);
    }
}
Dictionary<int, int> CostumeDataContainer::GetCostumeIndexAtLinkItem() {
    MakeCostumeCacheData();
    return CostumeIndexAtLinkItem;
}
int CostumeDataContainer::GetCostumeIndexAtItemCode(const std::string& itemCode) {
    MakeCostumeCacheData();
    const int* found = CostumeIndexAtItemCode.find(itemCode);
    return found ? *found : -1;
}

Dictionary<int, Shared<UserBaseItemInventory>> CostumeDataContainer::SetUpUserCostumeDic(
    const List<Shared<DBItemInstance>>& items) {
    const auto owned = firstByKey(items, &DBItemInstance::ItemId);
    Dictionary<int, Shared<UserBaseItemInventory>> all = New;
    for (const auto& [index, costume] : SetUpCostumeData()) {
        const int item = BaseItemDataContainer::ItemCodeToIndex(costume->ItemCode);
        // Costumes that share an item get one record, named after the first of them: if 5 and 6
        // share one and 5 comes first, the name is COSTUME_NAME_5.
        if (all.contains(item)) continue;
        const auto* instance = owned.find(costume->ItemCode);
        const Shared<UserBaseItemInventory> record = New;
        record->ItemIndex = item;
        record->ItemKey = costume->ItemCode;
        record->ItemName = "COSTUME_NAME_" + toText(index);
        record->ItemDesc = "COSTUME_DESC_" + toText(index);
        // A costume that the player lacks still gets a record, with an empty InstanceId and a
        // Count of 0.
        record->InstanceId = instance ? (*instance)->InstanceId : "";
        record->Count = instance ? (*instance)->GetCountToLong() : 0;
        all.add(item, record);
    }
    return all;
}
