#pragma once
#include <cstdint>
#include <string>

struct DBItemInstance;

/// One kind of item that the player owns.
struct UserBaseItemInventory {
    int ItemIndex = 0;
    std::string ItemKey;   // the item's code
    std::string ItemName;  // keys of texts
    std::string ItemDesc;
    std::string InstanceId;
    int64_t Count = 0;
    int Grade = 0;
    std::string Icon;

    void InitData(int index, const std::string& code, const std::string& instanceId, int64_t count,
                  const std::string& icon);
    /// Leaves an item that the table lacks empty.
    void InitData(const DBItemInstance& record);
};
