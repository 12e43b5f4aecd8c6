#include "stage/BattleDefineRuleController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BattleDefineRuleController);

void BattleDefineRuleController::EndBattleFromOtherReason() {
    NOT_BUILT("BattleDefineRuleController::EndBattleFromOtherReason");
}
void BattleDefineRuleController::UpdateDungeonUI(bool) {
    NOT_BUILT("BattleDefineRuleController::UpdateDungeonUI");
}
