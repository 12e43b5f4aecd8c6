#pragma once
#include "core/base/Dictionary.h"

struct ContentsKeyData;
struct DBItemInstance;
struct UserBaseItemInventory;

/// The entry keys that fill up with time.
class ContentsKeyManager {
public:
    Dictionary<int, Shared<ContentsKeyData>> AddTableData();
    Dictionary<int, Shared<UserBaseItemInventory>> SetUpContentsKeyBaseDic();
    void ContentsKeyDictionaryWithServerData(const List<Shared<DBItemInstance>>& items);
};
