/*
 * Lets the rewards of a battle fall one after another and keeps the drops for later use.
 * DropItemControlStart begins a routine that passes each reward to DropItem, which finds its grade
 * and data for SpawnComponent. SpawnedList holds the drops that are out, so that all of them can
 * be called back.
 */
#include "presentation/DropItemPool.h"

#include "core/GameRoot.h"
#include "platform/SceneObject.h"
#include "player/BaseItemDataContainer.h"
#include "player/ItemData.h"
#include "rules/RewardResult.h"

COMPONENT(DropItemPool);

void DropItemPool::describe(ComponentType& type) {
    type.REFERENCES(DropItemComponent);
}

void DropItemPool::onCreated() {
    Instance = this;
    for (int i = 0; i < 3; ++i) Queue.giveBack(&DropItemComponent.copy(&object()), object());
}

void DropItemPool::DropItemControlStart(const List<Shared<RewardResult>>& rewardList, Vec3 pos,
                                        bool IsInTrial) {
    startRoutine(DropItems(rewardList, pos, IsInTrial));
}
// The list is copied because the routine goes on after the caller has returned. In a trial three
// rewards fall after about 1.7, 2.0 and 2.3 seconds, otherwise after 0, 0.2 and 0.4.
Routine DropItemPool::DropItems(List<Shared<RewardResult>> rewards, Vec3 pos, bool isInTrial) {
    if (isInTrial) co_await Wait{1.7f};
    for (int i = 0; i < rewards.count(); ++i) {
        DropItem(*rewards[i], pos);
        co_await Wait{isInTrial ? 0.3f : 0.2f};
    }
}

// Rewards that are neither items nor currency drop nothing.
void DropItemPool::DropItem(const RewardResult& reward, Vec3 pos) {
    const std::string& code = reward.RewardItem;
    if (reward.RewardType == EItemCategory::Item) {
        const auto& item =
            GameRoot::instance->ItemDic.at(BaseItemDataContainer::GetItemIndexByItemCode(code));
        SpawnComponent(code, item->Grade, pos, item);
    } else if (reward.RewardType == EItemCategory::Currency) {
        // Currency has no ItemData, so its grade, which picks the shine, is chosen here.
        SpawnComponent(code, code == "Gem_Free" ? 6 : 0, pos, nullptr);
    }
}

Ref<::DropItemComponent> DropItemPool::SpawnComponent(const std::string& ItemCode, int grade, Vec3 Position,
                                                      const Shared<ItemData>& itemData) {
    // Gives null when drops are switched off.
    if (!DropItemOn) return nullptr;
    const auto drop = Queue.take(DropItemComponent, object());
    SpawnedList.add(drop);
    drop->SetDropItem(ItemCode, grade, Position, itemData);
    return drop;
}

void DropItemPool::Return(const Ref<::DropItemComponent>& component) {
    Queue.giveBack(component, object());
    // ReturnAllComponent relies on this removal: its loop takes the last drop until the list is
    // empty.
    SpawnedList.remove(component);
}
void DropItemPool::ReturnAllComponent() {
    stopRoutines();  // the next stage is no place for what would still come
    while (!SpawnedList.isEmpty()) SpawnedList.last()->ReturnComponent();
}
