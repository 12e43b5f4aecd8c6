#pragma once
#include <cstdint>
#include <string>

/// One kind of item that the player owns.
struct UserBaseItemInventory {
    int ItemIndex = 0;
    std::string ItemKey;  // the item's code
    int64_t Count = 0;
};
