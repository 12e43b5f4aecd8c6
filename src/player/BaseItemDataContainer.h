#pragma once
#include "core/base/Dictionary.h"

struct BackendItem;
struct DBItemInstance;
enum class EItemCategory : int32_t;
struct ItemBreakTable;
struct ItemData;
enum class ItemType : int32_t;
enum class RewardReasonType : int32_t;
struct ServerSkillJewelOption;
struct ServerSkillStoneOption;
struct UserBaseItemInventory;

/// The item table and every change of what the player owns. Who keeps an item's count depends on its kind;
/// all changes come through here.
class BaseItemDataContainer {
public:
    using Items = List<Shared<DBItemInstance>>;
    using SplitItems = Dictionary<std::string, Items>;

    // ---- Tables
    static Dictionary<int, Shared<ItemData>> SetUpItemDic();
    static Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> SetUpItemBreakDic();
    static Dictionary<int, Shared<ItemBreakTable>> AddLevelDictionary(
        const Shared<ItemBreakTable>& row, Dictionary<int, Shared<ItemBreakTable>> levels);

    // ---- Look-ups; 0, None or the empty text for what is not in the table
    static int ItemCodeToIndex(const std::string& code);
    static int GetItemIndexByItemCode(const std::string& code) { return ItemCodeToIndex(code); }
    static std::string GetItemCodeByItemIndex(int index);
    static ItemType GetItemTypeByItemCode(const std::string& code);
    static ItemType GetItemTypeByItemIndex(int index);
    static std::string GetItemNameKey(const std::string& code) {
        return GetItemNameKey(ItemCodeToIndex(code));
    }
    static std::string GetItemNameKey(int index) { return "ITEM_NAME_" + std::to_string(index); }
    static EItemCategory CodeToEItemCategory(const std::string& code);

    // ---- What the login brought
    /// By the kinds that have owners of their own; the rest is under "Default".
    static SplitItems SplitInvenDataUsingType(const Items& items);
    static Items GetSpecialItemClass(ItemType type, const SplitItems& split);
    static Items GetSpecialItemClass(ItemType type, const Items& items);
    static List<Shared<BackendItem>> GetSpecialItemClass(ItemType type,
                                                         const List<Shared<BackendItem>>& items);
    /// An entry for every item of the general inventory, also for those that the player lacks.
    static List<Shared<UserBaseItemInventory>> SetUpUserBaseItemDataInventory(const Items& items);
    static Dictionary<int, Shared<UserBaseItemInventory>> SetUpUserBaseItemDataDic(const Items& items);
    static List<Shared<UserBaseItemInventory>> ShowWeaponCollectionInventory(
        const List<Shared<UserBaseItemInventory>>& items);

    // ---- Counts and changes
    static int64_t GetItemCount(int index);
    static int64_t GetItemCount(const std::string& code) { return GetItemCount(ItemCodeToIndex(code)); }
    static bool HasItem(int index, int count) { return GetItemCount(index) >= count; }
    static bool HasItem(const std::string& code, const std::string& count);
    static bool AddAndSubItem(int index, int64_t count, bool alreadyAddServer, RewardReasonType reason,
                              const List<Shared<ServerSkillStoneOption>>& stones = nullptr,
                              bool onTitle = false,
                              const List<Shared<ServerSkillJewelOption>>& jewels = nullptr);
    static bool AddAndSubItem(const std::string& code, int64_t count, bool alreadyAddServer,
                              RewardReasonType reason);
    static bool AddAndSubItem(const List<int>& indices, const List<int64_t>& counts, bool alreadyAddServer,
                              RewardReasonType reason);
    /// Gives the hero the experience of so many.
    static void GetExpItem(int index, int64_t count);
    static bool AddFriendWeapon(int index, int count);
    static void CheckNeedUpdateUIManager(int index);

private:
    static bool AddToOwner(int index, int64_t count, bool alreadyAddServer, RewardReasonType reason,
                           const List<Shared<ServerSkillStoneOption>>& stones,
                           const List<Shared<ServerSkillJewelOption>>& jewels);
};
