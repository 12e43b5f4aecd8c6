#pragma once
#include "core/base/List.h"

struct DBItemInstance;

/// The bullets.
class BulletDataContainer {
public:
    void InitManager();
    void ApplyDBData(const List<Shared<DBItemInstance>>& items);
};
