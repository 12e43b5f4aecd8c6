#pragma once
#include <string>

#include "core/base/Shared.h"

class Template;

/// A scene on its way. It waits at 0.9 until it may take the place of the present one.
struct SceneLoad {
    std::string name;
    float progress = 0;
    bool allowActivation = true;
    bool done = false;

    Shared<Template> scene;  // once it is read
};

/// Loads the template "Scene/" + name between frames. It takes over at the end of a frame: everything that
/// is not kept across scenes ends, then the new scene is made.
Shared<SceneLoad> loadScene(const std::string& name);
