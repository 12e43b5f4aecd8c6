/*
 * Gives the requirement calls bodies that only pass their own names to NOT_BUILT. The measuring
 * one then answers 0 whatever its arguments.
 */
#include "quests/AchieveRequire.h"

#include "platform/NotBuilt.h"

void AchieveRequire::CheckAchieveCondition(AchieveRequireType, bool, bool) {
    NOT_BUILT("AchieveRequire::CheckAchieveCondition");
}
void AchieveRequire::TryBuyCostume(int, bool, bool) {
    NOT_BUILT("AchieveRequire::TryBuyCostume");
}
int64_t AchieveRequire::CheckAchieveProcess(const std::string&, const List<Shared<RequireDatas>>&) {
    NOT_BUILT("AchieveRequire::CheckAchieveProcess");
    return 0;
}
