/*
 * Declares the container of the bullets, which holds its dictionary itself.
 */
#pragma once
#include "core/base/Dictionary.h"

struct BulletData;
struct DBItemInstance;

/// The bullets.
class BulletDataContainer {
public:
    static constexpr int BaseBulletIndex = 1;

    // Starts as a made dictionary, not as none, so it can be searched before InitManager has run.
    Dictionary<int, Shared<BulletData>> BulletDataDic = New;

    void InitManager();
    /// None when nothing sensible is saved.
    Shared<BulletData> GetEquipedBulletData();
    void ApplyAllBulletOption();
    void ApplyDBData(const List<Shared<DBItemInstance>>& items);
    bool HasAnyBulletCanOpen();
    bool HasAnyBulletCanSkillUp();
};
