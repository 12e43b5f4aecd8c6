#pragma once
#include "core/base/List.h"

struct DBItemInstance;

/// The weapons that the player owns.
class EquipItemDataContainer {
public:
    void WeaponDictionaryWithServerData(const List<Shared<DBItemInstance>>& items);
};
