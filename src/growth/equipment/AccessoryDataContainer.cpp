/*
 * Defines the four methods of the accessory container: loading, merging owned items, adding, and
 * applying a collection option. Their bodies pass their own names to NOT_BUILT; AddData has New
 * and AddAccessory false as return value.
 */
#include "growth/equipment/AccessoryDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<AccessoryData>> AccessoryDataContainer::AddData() {
    NOT_BUILT("AccessoryDataContainer::AddData");
    return New;
}
void AccessoryDataContainer::AccessoryDictionaryWithServerData(const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("AccessoryDataContainer::AccessoryDictionaryWithServerData");
}
bool AccessoryDataContainer::AddAccessory(int, int) {
    NOT_BUILT("AccessoryDataContainer::AddAccessory");
    return false;
}
void AccessoryDataContainer::ApplyCollectionOption(const Shared<AccessoryData>&) {
    NOT_BUILT("AccessoryDataContainer::ApplyCollectionOption");
}
