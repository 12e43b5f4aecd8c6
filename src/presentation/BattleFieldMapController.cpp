/*
 * Dresses the battle ground for a stage and darkens it for a while on demand. SetFieldMapImage
 * loads the picture, swaps the effect over it and derives scale and size from the stage's data.
 * The two break routines move the sprite's brightness down or up in small steps through
 * SetBrightness.
 */
#include "presentation/BattleFieldMapController.h"

#include "core/CreateVector3.h"
#include "core/ResourcesManager.h"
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

void BattleFieldMapController::SetFieldMapImage(const Shared<CampaignDungeonData>& CampaignDungeonData) {
    const auto& stage = *CampaignDungeonData;
    ResourcesManager& resources = *ResourcesManager::instance;
    const auto picture = resources.LoadSprite("Sprites/fieldmap/" + stage.BattleFieldMap);

    if (EnviEffect) SceneObject::destroy(EnviEffect);
    // Cleared at once, since the new stage may name no effect or one that doesn't load, and the
    // reference would then point to a destroyed object.
    EnviEffect = nullptr;
    if (!stage.BattleFieldEffect.empty()) {
        if (const auto effect = resources.LoadEffect(stage.BattleFieldEffect)) {
            EnviEffect = &effect->copy(&object());
            EnviEffect->setPosition({});
        }
    }
    const Vec3 scale = CreateVector3::MakeVector3(stage.FieldMapScale, {1, 1, 1});
    object().setScale(scale);
    SpriteRenderer->sprite = picture;
    SpriteRenderer->color = {};
    const Vec3 own = SpriteRenderer->object().scale();
    // FieldMapSize reaches from the centre to the edge, hence the 2, and the sprite's own scale is
    // divided out. A size of 10 with an own scale of 2 and a stage scale of 1 gives 10 / 2 * 2 * 1
    // = 10.
    SpriteRenderer->size = {static_cast<float>(stage.FieldMapSize[0]) / own.x * 2 * scale.x,
                            static_cast<float>(stage.FieldMapSize[1]) / own.y * 2 * scale.y};
}

void BattleFieldMapController::SetFilterTexture(const Shared<CampaignDungeonData>& campaignDungeonData) {
    const Ref<UIManager> ui = UIManager::Instance;
    const std::string& filter = campaignDungeonData->BattleFieldCameraFilter;
    if (!filter.empty() && ui && ui->FilterImageList) ui->FilterImageList->GetSprite(filter);
}

Routine BattleFieldMapController::SetBreakTime() {
    for (float brightness = 1; brightness > 0;) {
        // With frames of 0.25 seconds the brightness goes 0.75, 0.5, 0.25, 0, and the routine ends
        // there without another wait. EndBreakTime climbs in the same way.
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
