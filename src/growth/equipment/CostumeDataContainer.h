#pragma once
#include "core/base/Dictionary.h"

enum class StatType : int32_t;

/// A costume of the table, and whether the player has it.
struct CostumeData {
    std::string ItemCode;
    bool HasCostume = false;
    List<StatType> StatTypeList = New;
    List<int64_t> StatValueList = New;
};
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
