/*
 * Finds the places on a model where effects are put, and raises dust at the feet. Pivots the model
 * leaves out stay null, except the hit pivots, which onCreated fills in so that HitPosition can
 * rely on them. The dust goes through the EffectSystem and is limited by a short pause.
 */
#include "presentation/CreaturePivotData.h"

#include "battle/BattleCreature.h"
#include "core/GameManager.h"
#include "platform/SceneObject.h"
#include "presentation/EffectSystem.h"

COMPONENT(CreaturePivotData);

void CreaturePivotData::describe(ComponentType& type) {
    type.OPTIONAL(Hit, Hit2, Weapon, Weapon2, Hand_R, Hand_L, FootStep_R, FootStep_L, Head, ChargePivot);
}

void CreaturePivotData::onCreated() {
    // Without a set pivot, a "Hit" found beneath one of the children is taken, the last one
    // winning, or else the object itself. Hit2 copies the result and so has to come after.
    if (!Hit) {
        Hit = &object();
        for (const auto& child : object().children()) {
            if (SceneObject* const found = child->childNamed("Hit")) Hit = found;
        }
    }
    if (!Hit2) Hit2 = Hit;
}

Ref<SceneObject> CreaturePivotData::GetPivotObject(const std::string& pivotName) const {
    // In the order of EPivotPos.
    const Ref<SceneObject> pivots[] = {Hit,    Hit2, Weapon,      Weapon2,    Hand_R,
                                       Hand_L, Head, ChargePivot, FootStep_R, FootStep_L};
    // The number of the enum value is the index into the array, so a new pivot needs the same
    // place in both.
    const auto pivot = enumNamed<EPivotPos>(pivotName);
    return pivot ? pivots[numberOf(*pivot)] : nullptr;
}
Vec3 CreaturePivotData::HitPosition(const BattleCreature& creature) {
    const Ref<CreaturePivotData>& pivots = creature.CreaturePivotData;
    return pivots ? pivots->Hit->worldPosition() : creature.object().worldPosition();
}

void CreaturePivotData::PlayRunEffect(bool left) {
    const Ref<SceneObject>& foot = left ? FootStep_L : FootStep_R;
    const Ref<EffectSystem> effects = GameManager::EffectSystem;
    // Both feet share one pause of 0.2 seconds, which begins only when dust was really made.
    if (!CanRunEffect || GameManager::SleepMode || !GameManager::CanSpawnEffect || !foot || !effects) return;
    effects->CreateRunEffect(foot->worldPosition());
    CanRunEffect = false;
    callLater(&CreaturePivotData::RunEffectCoolTime, 0.2f);
}
