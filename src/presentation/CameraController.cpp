/*
 * Fits the battle cameras to a stage and gives the rig its targets, the hero and at times a boss.
 * SetCameraBoundaries keeps the stage, lets SetDefaultCamera choose the base size, sets the limits
 * and applies the player's zoom again, because base size and farthest zoom both depend on the
 * stage. The camera of the windows takes over the main camera's size there and then on every 51st
 * fixed step.
 */
#include "presentation/CameraController.h"

#include "battle/Player.h"
#include "core/CreateVector3.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "dungeons/StarTowerDataContainer.h"
#include "platform/Camera.h"
#include "platform/CameraRig.h"
#include "platform/SceneObject.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/GrowthDungeonManager.h"

COMPONENT(CameraController);

void CameraController::describe(ComponentType& type) {
    type.OPTIONAL(Rig, MainCamera, UICamera, MinimapCamera);
}

void CameraController::onCreated() {
    Instance = this;
    // The starting size is kept a second time, as stages with ZoomDefault overwrite
    // DefaultCameraSize and later ones need the first value back.
    if (MainCamera) DefaultCameraSize = oldDefaultCameraSize = MainCamera->size;
}

// Whom the hero meets counts as well, but never so much that the hero leaves the picture.
void CameraController::onStarted() {
    const Ref<Player> player = Player::Instance;
    if (player && Rig) Rig->addTarget(player->object(), 2, 2, 0, {0, 1});
}

void CameraController::SetCameraBoundaries(const Shared<CampaignDungeonData>& campaignDungeonData) {
    // Both are needed from here on: SetDefaultCamera and SetZoomFactor use them without a further
    // check.
    if (!MainCamera || !Rig) return DebugLog::LogWarning("메인카메라 필드맵제한이 이상하다");
    CurrentCampaign = campaignDungeonData;
    constexpr float Rim = 0.1f;
    const CampaignDungeonData& stage = *campaignDungeonData;
    const Vec3 scale = CreateVector3::MakeVector3(stage.FieldMapScale, {1, 1, 1});
    // The rim comes off before scaling: a size of 10 at scale 2 gives (10 - 0.1) * 2 = 19.8, so
    // the limits run from -19.8 to 19.8.
    const float x = (static_cast<float>(stage.FieldMapSize[0]) - Rim) * scale.x;
    const float y = (static_cast<float>(stage.FieldMapSize[1]) - Rim) * scale.y;
    SetDefaultCamera(x, y, stage.ZoomDefault);
    Rig->setLimits(-x, x, y, -y);
    SetZoomFactor(zoomFactor);

    const bool isWide = GrowthDungeonManager::Instance->InGrowthDungeon ||
                        GameRoot::instance->StarTowerManager->CheckInStarTowerDungeon();
    if (MinimapCamera) MinimapCamera->size = isWide ? 25 : 15;
}

void CameraController::SetDefaultCamera(float fieldMapSizeX, float fieldMapSizeY, bool zoomDefault) {
    const float smaller = std::min(fieldMapSizeX, fieldMapSizeY);
    // For a field of 12 by 9 with zoomDefault the size is 9 - 0.5 = 8.5. Without it a starting
    // size of 10 stays the default, but the rig gets only 9, and the main camera's size isn't
    // touched below because 10 is not under 9.
    if (zoomDefault) {
        DefaultCameraSize = smaller - 0.5f;
        Rig->setScreenSize(DefaultCameraSize);
    } else {
        DefaultCameraSize = oldDefaultCameraSize;
        Rig->setScreenSize(std::min(oldDefaultCameraSize, smaller));
    }
    Rig->zoomToFit = !zoomDefault;
    if (DefaultCameraSize < smaller) MainCamera->size = DefaultCameraSize;
    if (UICamera) UICamera->size = MainCamera->size;
}

void CameraController::SetZoomFactor(float zoom) {
    zoomFactor = zoom;
    const float farthest = CurrentCampaign ? CurrentCampaign->MaxZoomOutRatio : Rig->defaultMaxZoomOut;
    // Only the part above 1 is divided, so the result stays at 1 or more while farthest does. A
    // farthest of 1.5 at zoom 1.25 gives 0.5 / 1.25 + 1 = 1.4. The zoom must not be 0.
    Rig->maxZoomOut = (farthest - 1) / zoom + 1;
    Rig->resetStartSize();
    if (!CanCameraMove) MainCamera->size = DefaultCameraSize * zoomFactor;
}

void CameraController::SetBossCamera(const Ref<SceneObject>& boss, const List<int>& offset) {
    if (boss) {
        const Vec2 away{static_cast<float>(offset[0]), static_cast<float>(offset[1])};
        Rig->addTarget(*boss, 1, 1, 0, away);
    } else if (BossObject) {
        // The call for leaving brings no object, so the target to remove is the one remembered in
        // BossObject.
        Rig->removeTarget(BossObject);
    }
    BossObject = boss;
}

// The windows may stay behind for a second: their camera changes the place of everything in them.
void CameraController::CameraSizeSync() {
    if (++updateCount < 51) return;
    if (MainCamera && UICamera) UICamera->size = MainCamera->size;
    updateCount = 0;
}
