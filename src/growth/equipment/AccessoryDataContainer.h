/*
 * Declares the container of the accessories.
 */
#pragma once
#include "core/base/Dictionary.h"

// Forward declarations are enough, since the methods below use these types just inside Shared.
struct AccessoryData;
struct DBItemInstance;

/// The accessories.
class AccessoryDataContainer {
public:
    Dictionary<int, Shared<AccessoryData>> AddData();
    void AccessoryDictionaryWithServerData(const List<Shared<DBItemInstance>>& items);
    void ApplyCollectionOption(const Shared<AccessoryData>& accData);
    bool AddAccessory(int index, int count);
};
