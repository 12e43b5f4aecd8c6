#include "growth/equipment/BulletDataContainer.h"

#include "platform/NotBuilt.h"

void BulletDataContainer::InitManager() {
    NOT_BUILT("BulletDataContainer::InitManager");
}
void BulletDataContainer::ApplyDBData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("BulletDataContainer::ApplyDBData");
}
bool BulletDataContainer::HasAnyBulletCanOpen() {
    NOT_BUILT("BulletDataContainer::HasAnyBulletCanOpen");
    return false;
}
bool BulletDataContainer::HasAnyBulletCanSkillUp() {
    NOT_BUILT("BulletDataContainer::HasAnyBulletCanSkillUp");
    return false;
}
void BulletDataContainer::ApplyAllBulletOption() {
    NOT_BUILT("BulletDataContainer::ApplyAllBulletOption");
}
