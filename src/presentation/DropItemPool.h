/*
 * Declares the component that turns battle rewards into flying item components, with a list of the
 * spawned ones, a queue for the idle ones and one shared instance.
 */
#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Static.h"
#include "presentation/DropItemComponent.h"
#include "presentation/IdleQueue.h"

struct RewardResult;

/// What monsters drop, as it flies to the hero.
class DropItemPool : public Component {
public:
    static inline Static<Ref<DropItemPool>> Instance;
    /// The player's option.
    bool DropItemOn = true;
    void describe(ComponentType& type);

    List<Ref<::DropItemComponent>> SpawnedList = New;

    /// One after the other.
    void DropItemControlStart(const List<Shared<RewardResult>>& rewardList, Vec3 pos, bool IsInTrial);
    /// None while drops are off.
    Ref<::DropItemComponent> SpawnComponent(const std::string& ItemCode, int grade, Vec3 Position,
                                            const Shared<ItemData>& itemData);
    void Return(const Ref<::DropItemComponent>& component);
    void ReturnAllComponent();

protected:
    void onCreated() override;

private:
    // The rewards and the position come by value, because a routine can go on after the caller's
    // references are gone.
    Routine DropItems(List<Shared<RewardResult>> rewards, Vec3 pos, bool isInTrial);
    void DropItem(const RewardResult& reward, Vec3 pos);

    // This member has the name of its type, so the type is written with a leading :: throughout
    // the class.
    RowTemplate<::DropItemComponent> DropItemComponent;
    IdleQueue<::DropItemComponent> Queue;
};
