#include "growth/equipment/BulletDataContainer.h"

#include "platform/NotBuilt.h"

void BulletDataContainer::InitManager() {
    NOT_BUILT("BulletDataContainer::InitManager");
}
void BulletDataContainer::ApplyDBData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("BulletDataContainer::ApplyDBData");
}
