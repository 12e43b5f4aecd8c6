#pragma once
#include "core/base/List.h"

struct DBItemInstance;

/// The bullets.
class BulletDataContainer {
public:
    static constexpr int BaseBulletIndex = 1;

    void InitManager();
    void ApplyAllBulletOption();
    void ApplyDBData(const List<Shared<DBItemInstance>>& items);
    bool HasAnyBulletCanOpen();
    bool HasAnyBulletCanSkillUp();
};
