#pragma once
#include <string>

#include "core/base/List.h"
#include "platform/Component.h"
#include "platform/Geometry.h"

class Camera;

/// One way to shake the view, with the name that the tables use.
struct ShakePreset {
    std::string name;
    float seconds = 0.3f;
    float strengthX = 0.2f, strengthY = 0.2f;  // units
    float perSecond = 20;                      // swings
    void describe(Shape& shape);
};

/// Moves a camera so that it follows the weighted middle of its targets.
class CameraRig : public Component {
public:
    struct Target {
        Ref<SceneObject> object;
        Vec2 influence;
        Vec2 offset;
        float weight = 1;    // of the influence, while it blends in or out
        float blending = 0;  // weight a second
        bool isLeaving = false;
    };

    void describe(ComponentType& type);

    /// The influence grows to its full size within so many seconds; 0: at once.
    void addTarget(SceneObject& object, float influenceX, float influenceY, float seconds = 0,
                   Vec2 offset = {});
    void removeTarget(const Ref<SceneObject>& object, float seconds = 0);
    bool hasTarget(const Ref<SceneObject>& object) const;
    /// Destroyed ones have left already.
    const std::vector<Target>& targets();

    /// The view stays inside.
    void setLimits(float left, float right, float top, float bottom);
    /// Half the height of the view.
    void setScreenSize(float halfHeight);
    /// What zoom to fit starts from is the present size, without what it has added itself.
    void resetStartSize();

    /// Enlarges the view until all targets are seen, at most to the start size x maxZoomOut.
    bool zoomToFit = false;
    float maxZoomOut = 1.5f;
    float defaultMaxZoomOut = 1.5f;
    /// Seconds in which it catches up with most of a distance.
    float slowness = 0.12f;

    /// No name: the first preset. An unknown name shakes nothing.
    void shake(std::string_view preset = {});

    Ref<Camera> camera;  // none: the one below its object

protected:
    void onStarted() override;
    void onAnimate() override;

private:
    struct Shake {
        ShakePreset preset;
        float time = 0;
        float phase = 0;
    };
    void blendTargets(float seconds);
    void follow(float seconds);
    void fit(float seconds);
    Vec2 shaken(float seconds);

    List<ShakePreset> _shakes = New;
    std::vector<Shake> _running;
    std::vector<Target> _targets;
    std::optional<Rect> _limits;
    std::optional<Vec2> _middle;  // none until there was a target
    Vec2 _shift;                  // of the present shakes
    float _startSize = 0;
    float _fittedSize = 0;  // the camera's size, if zoom to fit has set it
};
