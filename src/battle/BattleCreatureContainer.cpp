#include "battle/BattleCreatureContainer.h"

#include "platform/NotBuilt.h"

void BattleCreatureContainer::UpdateCreature(int) {
    NOT_BUILT("BattleCreatureContainer::UpdateCreature");
}
void BattleCreatureContainer::UpdateCreatureTransform(int) {
    NOT_BUILT("BattleCreatureContainer::UpdateCreatureTransform");
}
