#include "presentation/TouchEffectManager.h"

#include "core/GameManager.h"
#include "platform/Camera.h"
#include "platform/Element.h"
#include "platform/Input.h"
#include "platform/NotBuilt.h"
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
    NOT_BUILT("TouchEffectManager::SpawnTouchEffect");
}

void TouchEffectManager::ReleaseAll() {
    if (!TouchEffect) return;
    for (int i = object().childCount(); i-- > 0;) TouchEffect->giveBack(&object().child(i));
}
