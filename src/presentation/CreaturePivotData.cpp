#include "presentation/CreaturePivotData.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(CreaturePivotData);

void CreaturePivotData::describe(ComponentType& type) {
    type.OPTIONAL(Hit, Hit2, Weapon, Weapon2, Hand_R, Hand_L, FootStep_R, FootStep_L, Head, ChargePivot);
}

void CreaturePivotData::PlayRunEffect(bool) {
    NOT_BUILT("CreaturePivotData::PlayRunEffect");
}
