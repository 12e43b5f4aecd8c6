#include "battle/BattleCreature.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BattleCreature);
