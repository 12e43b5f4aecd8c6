#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class Label;
class Slider;

/// The bar above a monster. In a crowd names give way, so that every bar can be read.
class EnemyHpBarComponent : public Component {
public:
    Ref<Label> CreatureNameText;
    Ref<Slider> HpSlider;
    void describe(ComponentType& type);

protected:
    void onShown() override;
    void onFrame() override;
    void onHidden() override;

private:
    bool isNameCovered() const;

    static inline Static<List<Ref<EnemyHpBarComponent>>> shownBars = New;
};
