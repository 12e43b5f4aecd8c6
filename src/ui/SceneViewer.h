#pragma once
#include "platform/Component.h"

/// A small stage outside the battle that shows models in windows.
class SceneViewer : public Component {
public:
};
