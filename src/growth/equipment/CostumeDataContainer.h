#pragma once
#include "core/base/Dictionary.h"

struct CostumeData;
struct DBItemInstance;
struct UserBaseItemInventory;

/// Costumes, in the table and owned.
class CostumeDataContainer {
public:
    Dictionary<int, Shared<CostumeData>> CostumeDataDic;
    Dictionary<int, int> CostumeLinkItemDic;  // the costume that a weapon puts on

    void InitManager() {}
    Dictionary<int, Shared<CostumeData>> SetUpCostumeData();
    Dictionary<int, int> GetCostumeIndexAtLinkItem();
    /// A record for each costume, owned or not, by its item.
    Dictionary<int, Shared<UserBaseItemInventory>> SetUpUserCostumeDic(
        const List<Shared<DBItemInstance>>& items);
    /// -1 for what is no costume.
    int GetCostumeIndexAtItemCode(const std::string& itemCode);

private:
    void MakeCostumeCacheData();

    Dictionary<std::string, int> CostumeIndexAtItemCode;
    Dictionary<int, int> CostumeIndexAtLinkItem;
};
