/*
 * Loads the companion table and joins it with what the player owns. AddData supplies the table
 * rows, InitUserData records the player's companions and copies their state onto the rows held by
 * GameRoot, and the lookups read either of the two.
 */
#include "growth/character/FriendCreatureContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "growth/character/FriendCreatureData.h"
#include "growth/character/UserFriendCreatureData.h"
#include "platform/NotBuilt.h"

// The Index of a row becomes its key, which is what lets InitUserData find a row by a companion's
// Index.
Dictionary<int, Shared<FriendCreatureData>> FriendCreatureContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<FriendCreatureData>("FriendCreatureTable"),
                      &FriendCreatureData::Index);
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
// GameRoot's companion table has to be filled before this runs, or no row receives the player's
// state.
void FriendCreatureContainer::InitUserData(const List<Shared<UserFriendCreatureData>>& companions,
                                           const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("FriendCreatureContainer::InitUserData");  // their weapons, skills and stat lines
    for (const auto& companion : companions) {
        UserFriendCreature.obtain(companion->Index, companion);
        // The row is shared, so the writes below are seen by everyone who holds it.
        const auto* row = GameRoot::instance->FriendCreatureDataContainer.find(companion->Index);
        // A companion without a table row still stays in UserFriendCreature; only the copy is
        // skipped.
        if (!row) continue;
        (*row)->AwakeGrade = companion->Awake;
        (*row)->EquipCostume = companion->EquipCostume;
        (*row)->EquipWeaponCostume = companion->EquipWeaponCostume;
    }
}
// Ownership is judged by UserFriendCreature alone, so it is false until InitUserData has stored a
// companion.
bool FriendCreatureContainer::HasFriendCreature() const {
    return !UserFriendCreature.isEmpty();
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
std::string FriendCreatureContainer::GetWeaponCostumeCode(int) const {
    NOT_BUILT("FriendCreatureContainer::GetWeaponCostumeCode");
    return "None";
}
// Walks the whole table, so a companion the player does not own is found too. The comparison is
// exact, including case, and the first match in the dictionary's order wins.
int FriendCreatureContainer::GetFriendIndexUsingCreatureCode(const std::string& code) const {
    for (const auto& [index, row] : GameRoot::instance->FriendCreatureDataContainer) {
        if (row->CodeName == code) return index;
    }
    // Callers must test for -1 before they use the result as a key.
    return -1;
}
bool FriendCreatureContainer::GetNewCreature(int, int) {
    NOT_BUILT("FriendCreatureContainer::GetNewCreature");
    return false;
}
int FriendCreatureContainer::GetFriendIndexUsingChapterDungeon(int, int) {
    NOT_BUILT("FriendCreatureContainer::GetFriendIndexUsingChapterDungeon");
    return -1;
}
bool FriendCreatureContainer::SpawnWaitFriend() {
    NOT_BUILT("FriendCreatureContainer::SpawnWaitFriend");
    return false;
}
