/*
 * Each method passes its qualified name to NOT_BUILT; the two set-up methods then return a new,
 * empty dictionary, so a caller can search the result without finding any stone.
 */
#include "growth/skills/SkillStoneDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<SkillStoneData>> SkillStoneDataContainer::SetUpSkillStoneData() {
    NOT_BUILT("SkillStoneDataContainer::SetUpSkillStoneData");
    return New;
}
Dictionary<std::string, Shared<UserSkillStoneInventory>> SkillStoneDataContainer::SetUpUserSkillStoneData(
    const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("SkillStoneDataContainer::SetUpUserSkillStoneData");
    return New;
}
void SkillStoneDataContainer::AddStoneItem(int, RewardReasonType, const Shared<ServerSkillStoneOption>&) {
    NOT_BUILT("SkillStoneDataContainer::AddStoneItem");
}
