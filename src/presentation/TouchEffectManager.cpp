/*
 * Watches for the pointer going down and answers with a pooled effect and a sound, except while
 * loading. The effect is placed under the touch area, and a routine on the EffectSystem gets it
 * together with its pool and its 0.7 seconds.
 */
#include "presentation/TouchEffectManager.h"

#include "core/GameManager.h"
#include "platform/Element.h"
#include "platform/Input.h"
#include "platform/PointerTarget.h"
#include "platform/Pool.h"
#include "platform/SceneObject.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/EffectSystem.h"
#include "stage/LoadingSystem.h"
#include "ui/UIManager.h"

COMPONENT(TouchEffectManager);

void TouchEffectManager::onFixedStep() {
    if (Input::pointerWentDown() && !LoadingSystem::_StartLoading) SpawnTouchEffect();
}

void TouchEffectManager::SpawnTouchEffect() {
    constexpr float Seconds = 0.7f;
    if (!TouchEffect) {
        TouchEffect = EffectSystem::EffectListDictionary->get("Effect/NonBattleEffect/touch_fx");
    }
    // Without a pool there is no sound either; the next touch looks for it again.
    if (!TouchEffect) return;
    const Ref<Element> area = UIManager::Instance->TouchParents;
    // The effect becomes a child of the area, so the screen point is turned into the area's own
    // coordinates.
    const Vec2 point = screenToLocal(*area, Input::pointerPosition());
    const Ref<SceneObject> effect = TouchEffect->take(&area->object());
    effect->setPosition({point.x, point.y, 0});
    effect->setScale(1);
    const Ref<EffectSystem> effects = GameManager::EffectSystem;
    effects->startRoutine(effects->ReleaseUIEffect(effect, TouchEffect, Seconds));
    AudioComponentPool::PlayUISound("Sounds/Touch");
}

void TouchEffectManager::ReleaseAll() {
    if (!TouchEffect) return;
    // Counts down so that a child that leaves doesn't shift those still to come. Each child is
    // given to this pool, so nothing else may lie below this object.
    for (int i = object().childCount(); i-- > 0;) TouchEffect->giveBack(&object().child(i));
}
