#include "presentation/DropItemPool.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(DropItemPool);

void DropItemPool::DropItemControlStart(const List<Shared<RewardResult>>&, Vec3, bool) {
    NOT_BUILT("DropItemPool::DropItemControlStart");
}
void DropItemPool::SpawnComponent(const std::string&, int, Vec3, const Shared<ItemData>&) {
    NOT_BUILT("DropItemPool::SpawnComponent");
}
