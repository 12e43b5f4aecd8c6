#pragma once
#include "platform/Component.h"

class Camera;

/// Lets the image beside it show what a camera sees.
class CameraPicture : public Component {
public:
    static constexpr bool InElement = true;
    void describe(ComponentType& type);

protected:
    void onCreated() override;

private:
    Ref<Camera> _camera;
};
