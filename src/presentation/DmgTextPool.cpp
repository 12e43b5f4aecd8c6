#include "presentation/DmgTextPool.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(DmgTextPool);

void DmgTextPool::AddDmgText(const BigNumber&, Vec3, const Ref<BattleCreature>&, bool, int64_t) {
    NOT_BUILT("DmgTextPool::AddDmgText");
}
void DmgTextPool::AddHealText(int64_t, Vec3, const Ref<BattleCreature>&, int64_t) {
    NOT_BUILT("DmgTextPool::AddHealText");
}
