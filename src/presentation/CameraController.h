#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class Camera;
class CameraRig;
struct CampaignDungeonData;

/// Fits the cameras of the battle to its field.
class CameraController : public Component {
public:
    static inline Static<Ref<CameraController>> Instance;
    static inline Static<float> DefaultCameraSize = 0.0f;
    void describe(ComponentType& type);

    Ref<CameraRig> Rig;  // moves the main camera
    Ref<Camera> MainCamera, UICamera, MinimapCamera;
    Ref<SceneObject> BossObject;  // kept in sight as well
    /// The player's option: the camera follows its targets.
    bool CanCameraMove = true;
    Shared<CampaignDungeonData> CurrentCampaign;

    void SetCameraBoundaries(const Shared<CampaignDungeonData>& campaignDungeonData);
    void SetDefaultCamera(float fieldMapSizeX, float fieldMapSizeY, bool zoomDefault);
    /// 1 to 1.3, the player's option.
    void SetZoomFactor(float zoom);
    /// None: the boss leaves. The offset is in units.
    void SetBossCamera(const Ref<SceneObject>& boss, const List<int>& offset);
    void CameraSizeSync();

protected:
    void onCreated() override;
    void onStarted() override;
    void onFixedStep() override { CameraSizeSync(); }

private:
    float oldDefaultCameraSize = 0;
    float zoomFactor = 1;
    int updateCount = 0;
};
