/*
 * Sets JewelMineResultWindow up with COMPONENT; its reward method leaves the list it gets
 * untouched.
 */
#include "dungeons/JewelMineResultWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(JewelMineResultWindow);

void JewelMineResultWindow::SetUpAndGiveRewards(const List<Shared<RewardResult>>&) {
    NOT_BUILT("JewelMineResultWindow::SetUpAndGiveRewards");
}
