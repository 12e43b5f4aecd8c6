#include "growth/character/FriendCreatureContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<FriendCreatureData>> FriendCreatureContainer::AddData() {
    NOT_BUILT("FriendCreatureContainer::AddData");
    return New;
}
Dictionary<int, Shared<FriendStatData>> FriendCreatureContainer::AddData2() {
    NOT_BUILT("FriendCreatureContainer::AddData2");
    return New;
}
Dictionary<int, Shared<FriendWeaponData>> FriendCreatureContainer::AddData3() {
    NOT_BUILT("FriendCreatureContainer::AddData3");
    return New;
}
Dictionary<int, Shared<FriendSkillData>> FriendCreatureContainer::AddData4() {
    NOT_BUILT("FriendCreatureContainer::AddData4");
    return New;
}
void FriendCreatureContainer::InitUserData(const List<Shared<UserFriendCreatureData>>&,
                                           const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("FriendCreatureContainer::InitUserData");
}
bool FriendCreatureContainer::HasFriendCreature() const {
    NOT_BUILT("FriendCreatureContainer::HasFriendCreature");
    return false;
}
bool FriendCreatureContainer::CheckOnFriendDungeon() const {
    NOT_BUILT("FriendCreatureContainer::CheckOnFriendDungeon");
    return false;
}
void FriendCreatureContainer::ApplyCollectionOption(const FriendWeaponData&) {
    NOT_BUILT("FriendCreatureContainer::ApplyCollectionOption");
}
bool FriendCreatureContainer::FriendPortalRedDotCheck() {
    NOT_BUILT("FriendCreatureContainer::FriendPortalRedDotCheck");
    return false;
}
void FriendCreatureContainer::ApplyCollectionOptionAll() {
    NOT_BUILT("FriendCreatureContainer::ApplyCollectionOptionAll");
}
void FriendCreatureContainer::ApplyAwakeCollectionOptionAll() {
    NOT_BUILT("FriendCreatureContainer::ApplyAwakeCollectionOptionAll");
}
void FriendCreatureContainer::ApplyStatOption() {
    NOT_BUILT("FriendCreatureContainer::ApplyStatOption");
}
void FriendCreatureContainer::ApplyAwakeOption() {
    NOT_BUILT("FriendCreatureContainer::ApplyAwakeOption");
}
void FriendCreatureContainer::ApplyWeaponEquipOption() {
    NOT_BUILT("FriendCreatureContainer::ApplyWeaponEquipOption");
}
