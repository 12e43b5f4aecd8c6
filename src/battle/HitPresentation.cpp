/*
 * Shows hits and heals that the battle has already worked out. A hit first gets its number above
 * the creature; then, for creatures run by the AI, the damage effect and the combo count, and for
 * bosses the health bar. Each early return in show narrows the circle, so a step's place decides
 * for whom it runs.
 */
#include "battle/HitPresentation.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/BossHpBarController.h"
#include "battle/CreatureData.h"
#include "battle/TransformController.h"
#include "core/GameManager.h"
#include "core/Probability.h"
#include "presentation/DamageComboController.h"
#include "presentation/DmgTextPool.h"
#include "presentation/EffectSystem.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
bool areNumbersShown() {
    const Ref<DmgTextPool> texts = DmgTextPool::Instance;
    return texts && texts->DamageTextOn && !GameManager::SleepMode;
}
/// The creature's height times the share, or a usual height.
float heightOf(const BattleCreature& creature, float share) {
    // Height 0 gives 0.5 whatever the share and scale are. Otherwise the scale counts in
    // thousandths: height 3, a share of 1/3 and CreatureScaleR 1500 give 1.5.
    const float height = creature.CreatureData->Height;
    return height == 0 ? 0.5f : height * share * creature.CreateInfo->CreatureScaleR / 1000;
}
Vec3 above(const BattleCreature& creature, float height) {
    return Vec3(creature.TransformController->Position) + Vec3{0, height, 0} + creature.ModelOffset;
}
// Any gap on the way from the stage to its battle rules means that damage is not counted.
bool countsBossDamage() {
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const auto data = stage ? stage->CampaignDungeonData : nullptr;
    return data && data->BattleDefineData && data->BattleDefineData->BossDamageScore;
}
}  // namespace

void HitPresentation::show() const {
    // A bigDamage other than zero takes the place of damage, both in the number shown and in the
    // boss's total.
    const bool isBig = !bigDamage.isZero();
    if (areNumbersShown()) {
        const Vec3 place = above(*damaged, heightOf(*damaged, 1 / 3.0f) + damaged->DmgTextPosition);
        DmgTextPool::AddDmgText(isBig ? bigDamage : BigNumber(damage), place, attacker, isCritical,
                                dividedHp);
    }
    // Stands outside the check for numbers, so effects, combo and boss bar go on when the numbers
    // are switched off.
    if (!damaged->IsAi()) return;
    if (const Ref<EffectSystem> effects = GameManager::EffectSystem) effects->BeginDamageEffect(damaged);
    if (const Ref<DamageComboController> combo = DamageComboController::Instance) combo->AddHitCount();

    const Ref<BossHpBarController> bossBar = BossHpBarController::Instance;
    if (!damaged->CreateInfo->IsBoss || !bossBar) return;
    if (countsBossDamage()) {
        isBig ? bossBar->AddTotalDamage(bigDamage, dividedHp) : bossBar->AddTotalDamage(damage, dividedHp);
    }
    // The gauge depends on the boss having tactic data, not on whether its damage is counted.
    if (bossBar->BossTacticData) bossBar->ApplyCcGaugeByDamage(attacker);
}

void HitPresentation::showHeal(const Ref<BattleCreature>& healed, const Ref<BattleCreature>& healer,
                               int64_t heal, int64_t dividedHp) {
    if (!areNumbersShown()) return;
    // The random shift keeps heals that follow each other from covering one another: a base height
    // of 1 lands between 0.5 and 1.5.
    const float height = heightOf(*healed, 0.5f) + Probability::RandomRange(-0.5f, 0.5f);
    DmgTextPool::AddHealText(heal, above(*healed, height), healer, dividedHp);
}
