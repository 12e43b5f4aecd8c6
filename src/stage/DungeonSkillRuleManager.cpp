#include "stage/DungeonSkillRuleManager.h"

#include "platform/NotBuilt.h"

void DungeonSkillRuleManager::InitManager() {
    NOT_BUILT("DungeonSkillRuleManager::InitManager");
}
