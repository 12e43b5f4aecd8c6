#pragma once
#include "core/base/Dictionary.h"

struct CostumeData;
struct DBItemInstance;
struct UserBaseItemInventory;

/// Costumes, in the table and owned.
class CostumeDataContainer {
public:
    Dictionary<int, Shared<CostumeData>> CostumeDataDic;
    Dictionary<int, int> CostumeLinkItemDic;

    void InitManager();
    Dictionary<int, Shared<CostumeData>> SetUpCostumeData();
    Dictionary<int, int> GetCostumeIndexAtLinkItem();
    Dictionary<int, Shared<UserBaseItemInventory>> SetUpUserCostumeDic(
        const List<Shared<DBItemInstance>>& items);
    int GetCostumeIndexAtItemCode(const std::string& itemCode);
};
