#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
struct ItemBreakTable;
struct ItemData;
enum class ItemType : int32_t;
struct UserBaseItemInventory;

/// The item table and every change of what the player owns.
class BaseItemDataContainer {
public:
    static Dictionary<int, Shared<ItemData>> SetUpItemDic();
    static Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> SetUpItemBreakDic();
    static Dictionary<std::string, List<Shared<DBItemInstance>>> SplitInvenDataUsingType(
        const List<Shared<DBItemInstance>>& items);
    static List<Shared<DBItemInstance>> GetSpecialItemClass(
        ItemType type, const Dictionary<std::string, List<Shared<DBItemInstance>>>& split);
    static Dictionary<int, Shared<UserBaseItemInventory>> SetUpUserBaseItemDataDic(
        const List<Shared<DBItemInstance>>& items);
    static int ItemCodeToIndex(const std::string& code);
};
