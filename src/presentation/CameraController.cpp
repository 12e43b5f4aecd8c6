#include "presentation/CameraController.h"

#include "core/CreateVector3.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "dungeons/StarTowerDataContainer.h"
#include "platform/Camera.h"
#include "platform/CameraRig.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/GrowthDungeonManager.h"

COMPONENT(CameraController);

void CameraController::describe(ComponentType& type) {
    type.OPTIONAL(Rig, MainCamera, UICamera, MinimapCamera);
}

void CameraController::onCreated() {
    Instance = this;
    if (MainCamera) DefaultCameraSize = oldDefaultCameraSize = MainCamera->size;
}

void CameraController::SetCameraBoundaries(const Shared<CampaignDungeonData>&) {
    NOT_BUILT("CameraController::SetCameraBoundaries");
}

void CameraController::SetDefaultCamera(float fieldMapSizeX, float fieldMapSizeY, bool zoomDefault) {
    const float smaller = std::min(fieldMapSizeX, fieldMapSizeY);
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
    const float farthest = Rig->defaultMaxZoomOut;
    Rig->maxZoomOut = (farthest - 1) / zoom + 1;
    Rig->resetStartSize();
    if (!CanCameraMove) MainCamera->size = DefaultCameraSize * zoomFactor;
}

void CameraController::SetBossCamera(const Ref<SceneObject>& boss, const List<int>& offset) {
    if (boss) {
        const Vec2 away{static_cast<float>(offset[0]), static_cast<float>(offset[1])};
        Rig->addTarget(*boss, 1, 1, 0, away);
    } else if (BossObject) {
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
