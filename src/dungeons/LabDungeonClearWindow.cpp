/*
 * Sets LabDungeonClearWindow up with COMPONENT; its reward method uses neither the time nor the
 * two lists it gets.
 */
#include "dungeons/LabDungeonClearWindow.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(LabDungeonClearWindow);

void LabDungeonClearWindow::SetUpAndGiveRewards(float, const List<Shared<RewardResult>>&,
                                                const List<Shared<RewardResult>>&) {
    NOT_BUILT("LabDungeonClearWindow::SetUpAndGiveRewards");
}
