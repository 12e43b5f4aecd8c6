#include "ui/EnemyHpBarComponent.h"

#include <algorithm>
#include <cmath>

#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"

COMPONENT(EnemyHpBarComponent);

namespace {
// So near below another bar, a name would lie across that monster. In units of the scene.
constexpr float NameWidth = 2.2f, NameHeight = 1.7f;
constexpr float FadeSeconds = 0.2f;
}  // namespace

void EnemyHpBarComponent::describe(ComponentType& type) {
    type.REFERENCES(CreatureNameText, HpSlider);
}

void EnemyHpBarComponent::onShown() {
    shownBars->add(this);
    CreatureNameText->color.a = isNameCovered() ? 0 : 1;
}
void EnemyHpBarComponent::onHidden() {
    shownBars->remove(this);
}

void EnemyHpBarComponent::onFrame() {
    const float step = Time::frame() / FadeSeconds;
    float& alpha = CreatureNameText->color.a;
    alpha = std::clamp(alpha + (isNameCovered() ? -step : step), 0.0f, 1.0f);
}

/// The upper of two keeps its name.
bool EnemyHpBarComponent::isNameCovered() const {
    const Vec3 place = object().worldPosition();
    for (const Ref<EnemyHpBarComponent>& other : *shownBars) {
        const Vec3 away = other->object().worldPosition() - place;
        if (std::abs(away.x) < NameWidth && away.y > 0 && away.y < NameHeight) return true;
    }
    return false;
}
