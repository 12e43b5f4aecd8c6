#pragma once
#include "core/base/Dictionary.h"

struct BackendItem;
struct DBItemInstance;
class Shape;
struct UserBaseItemInventory;

/// The limits of an entry key.
struct ContentsKeyData {
    int ContentsKeyIndex = 0;  // the key's item
    int AddCount = 0;          // how the server fills them up
    int NewUserCount = 0;
    int MaxCount = 0;
    std::string AddTime;
    void describe(Shape& shape);
};

/// The keys that open challenge dungeons. Their counts are kept apart from the other items.
class ContentsKeyManager {
public:
    Dictionary<int, Shared<ContentsKeyData>> AddTableData();
    /// None of each key.
    Dictionary<int, Shared<UserBaseItemInventory>> SetUpContentsKeyBaseDic();
    void ContentsKeyDictionaryWithServerData(const List<Shared<DBItemInstance>>& items);
    void ContentsKeyDictionaryWithServerData(const List<Shared<BackendItem>>& items);
};
