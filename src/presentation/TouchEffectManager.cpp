#include "presentation/TouchEffectManager.h"

#include "core/GameManager.h"
#include "platform/Camera.h"
#include "platform/Element.h"
#include "platform/Input.h"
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
    if (!TouchEffect) return;
    const UIManager& ui = **UIManager::Instance;
    SceneObject& area = ui.TouchParents->object();
    const Vec2 point = ui.UICamera->view().toWorld(Input::pointerPosition());
    const Ref<SceneObject> effect = TouchEffect->take(&area);
    effect->setPosition(area.world().inverse().apply({point.x, point.y, area.worldPosition().z}));
    effect->setScale(1);
    const Ref<EffectSystem> effects = GameManager::EffectSystem;
    effects->startRoutine(effects->ReleaseUIEffect(effect, TouchEffect, Seconds));
    AudioComponentPool::PlayUISound("Sounds/Touch");
}

void TouchEffectManager::ReleaseAll() {
    if (!TouchEffect) return;
    for (int i = object().childCount(); i-- > 0;) TouchEffect->giveBack(&object().child(i));
}
