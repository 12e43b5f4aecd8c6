/*
 * Gives the guide quest calls bodies that pass their names to NOT_BUILT. The progress list and the
 * checked condition go unread, and the reward check answers false for every category.
 */
#include "quests/GuideQuestContainer.h"

#include "platform/NotBuilt.h"

void GuideQuestContainer::InitManager() {
    NOT_BUILT("GuideQuestContainer::InitManager");
}
void GuideQuestContainer::UpdateOnData() {
    NOT_BUILT("GuideQuestContainer::UpdateOnData");
}
void GuideQuestContainer::ApplyDBData(const List<Shared<GuideQuestDBData>>&) {
    NOT_BUILT("GuideQuestContainer::ApplyDBData");
}
void GuideQuestContainer::CheckGuideComplete(GuideConditionType, const std::string&, bool) {
    NOT_BUILT("GuideQuestContainer::CheckGuideComplete");
}
bool GuideQuestContainer::CheckCanGetAnyRewardByCategory(int) {
    NOT_BUILT("GuideQuestContainer::CheckCanGetAnyRewardByCategory");
    return false;
}
