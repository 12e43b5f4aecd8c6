#include "battle/BossHpBarController.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(BossHpBarController);

void BossHpBarController::ApplyHpBar(const Ref<BattleCreature>&, bool, bool, int,
                                     const Shared<::BossTacticData>&) {
    NOT_BUILT("BossHpBarController::ApplyHpBar");
}
void BossHpBarController::AddTotalDamage(int64_t, int64_t) {
    NOT_BUILT("BossHpBarController::AddTotalDamage");
}
void BossHpBarController::AddTotalDamage(const BigNumber&, int64_t) {
    NOT_BUILT("BossHpBarController::AddTotalDamage");
}
void BossHpBarController::ApplyCcGaugeByDamage(const Ref<BattleCreature>&) {
    NOT_BUILT("BossHpBarController::ApplyCcGaugeByDamage");
}
