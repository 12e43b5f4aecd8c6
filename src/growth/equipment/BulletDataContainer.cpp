/*
 * Defines the methods of the bullet container, from set-up and saved data to the equipped bullet,
 * the options and the two checks. Their bodies pass their own names to NOT_BUILT; a null bullet or
 * false follows where a result is due.
 */
#include "growth/equipment/BulletDataContainer.h"

#include "growth/equipment/BulletData.h"
#include "platform/NotBuilt.h"

void BulletDataContainer::InitManager() {
    NOT_BUILT("BulletDataContainer::InitManager");
}
Shared<BulletData> BulletDataContainer::GetEquipedBulletData() {
    NOT_BUILT("BulletDataContainer::GetEquipedBulletData");
    return nullptr;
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
