/*
 * Shows or hides two groups of the main screen by whether a battle's list names them.
 */
#include "ui/UIBattleDefineController.h"

#include "platform/SceneObject.h"
#include "stage/BattleDefineDataContainer.h"

COMPONENT(UIBattleDefineController);

void UIBattleDefineController::describe(ComponentType& type) {
    type.REFERENCES(MoonGroup, MiniMapGroup);
}
void UIBattleDefineController::SetUpUI(const List<BattleUIType>& types) {
    // Both groups are set on each call, so an empty list hides both.
    MoonGroup->setActive(types.contains(BattleUIType::Moon));
    MiniMapGroup->setActive(types.contains(BattleUIType::MiniMap));
}
