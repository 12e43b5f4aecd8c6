/*
 * Sets StarTowerClearWindow up with COMPONENT; its reward method uses neither the time nor the two
 * lists it gets.
 */
#include "dungeons/StarTowerClearWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(StarTowerClearWindow);

void StarTowerClearWindow::SetUpAndGiveRewards(float, const List<Shared<RewardResult>>&,
                                               const List<Shared<RewardResult>>&) {
    NOT_BUILT("StarTowerClearWindow::SetUpAndGiveRewards");
}
