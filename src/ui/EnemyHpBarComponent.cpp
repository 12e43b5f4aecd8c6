#include "ui/EnemyHpBarComponent.h"

#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"

COMPONENT(EnemyHpBarComponent);

void EnemyHpBarComponent::describe(ComponentType& type) {
    type.REFERENCES(CreatureNameText, HpSlider);
}
