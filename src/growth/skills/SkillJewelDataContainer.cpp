/*
 * Holds the bodies of the skill jewel calls: each passes its own qualified name to NOT_BUILT, and
 * those that take arguments leave them unnamed. The two queries then return false, which a caller
 * reads as no new jewel and none to equip.
 */
#include "growth/skills/SkillJewelDataContainer.h"

#include "platform/NotBuilt.h"

void SkillJewelDataContainer::InitManager() {
    NOT_BUILT("SkillJewelDataContainer::InitManager");
}
void SkillJewelDataContainer::ApplyUserDBData(const std::string&, const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("SkillJewelDataContainer::ApplyUserDBData");
}
void SkillJewelDataContainer::AddSkillJewelItem(int, const Shared<ServerSkillJewelOption>&) {
    NOT_BUILT("SkillJewelDataContainer::AddSkillJewelItem");
}
bool SkillJewelDataContainer::HasNewSkillJewel() {
    NOT_BUILT("SkillJewelDataContainer::HasNewSkillJewel");
    return false;
}
bool SkillJewelDataContainer::MustEquipSkillJewel() {
    NOT_BUILT("SkillJewelDataContainer::MustEquipSkillJewel");
    return false;
}
void SkillJewelDataContainer::ApplyJewelStatAtFirst() {
    NOT_BUILT("SkillJewelDataContainer::ApplyJewelStatAtFirst");
}
