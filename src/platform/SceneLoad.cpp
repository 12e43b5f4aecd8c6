#include "platform/SceneLoad.h"

#include "core/base/Static.h"
#include "platform/Runtime.h"
#include "platform/Template.h"

namespace {
Static<Shared<SceneLoad>> coming;  // a later load takes the place of an earlier one

void goOn() {
    const Shared<SceneLoad> load = *coming;
    if (!load) return;
    if (!load->scene) {
        coming = nullptr;  // until it is read: a scene with a mistake is not tried again
        load->scene = loadTemplate("Scene/" + load->name);
        if (!load->scene) fail("there is no scene " + load->name);
        load->progress = 0.9f;
        coming = load;
    } else if (load->allowActivation) {
        coming = nullptr;
        Runtime::get().endScene();
        load->scene->copy();
        load->progress = 1;
        load->done = true;
    }
}
const PhaseHook hook(Phase::FrameEnd, 0, &goOn);
}  // namespace

Shared<SceneLoad> loadScene(const std::string& name) {
    Shared<SceneLoad> load = New;
    load->name = name;
    coming = load;
    return load;
}
