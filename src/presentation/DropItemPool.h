#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

struct ItemData;
struct RewardResult;

/// What monsters drop, as it flies to the hero.
class DropItemPool : public Component {
public:
    static inline Static<Ref<DropItemPool>> Instance;

    void DropItemControlStart(const List<Shared<RewardResult>>& rewardList, Vec3 pos, bool IsInTrial);
    void SpawnComponent(const std::string& ItemCode, int grade, Vec3 Position,
                        const Shared<ItemData>& itemData);
};
