#include "presentation/BattleFieldMapController.h"

#include "core/CreateVector3.h"
#include "core/ResourcesManager.h"
#include "platform/NotBuilt.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"
#include "platform/Template.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "ui/SpriteSelecter.h"
#include "ui/UIManager.h"

COMPONENT(BattleFieldMapController);

void BattleFieldMapController::describe(ComponentType& type) {
    type.REFERENCES(SpriteRenderer);
}

void BattleFieldMapController::SetFieldMapImage(const Shared<CampaignDungeonData>&) {
    NOT_BUILT("BattleFieldMapController::SetFieldMapImage");
}

void BattleFieldMapController::SetFilterTexture(const Shared<CampaignDungeonData>&) {
    NOT_BUILT("BattleFieldMapController::SetFilterTexture");
}

Routine BattleFieldMapController::SetBreakTime() {
    for (float brightness = 1; brightness > 0;) {
        brightness -= Time::frame();
        SetBrightness(brightness);
        if (brightness > 0) co_await Wait{0.02f};
    }
}
Routine BattleFieldMapController::EndBreakTime() {
    for (float brightness = 0; brightness < 1;) {
        brightness += Time::frame();
        SetBrightness(brightness);
        if (brightness < 1) co_await Wait{0.02f};
    }
}
void BattleFieldMapController::SetBrightness(float to) {
    SpriteRenderer->color = {to, to, to, 1};
}
