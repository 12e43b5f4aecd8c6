#pragma once
#include "platform/Component.h"

class Label;
class Slider;

/// The bar above a monster.
class EnemyHpBarComponent : public Component {
public:
    Ref<Label> CreatureNameText;
    Ref<Slider> HpSlider;
    void describe(ComponentType& type);
};
