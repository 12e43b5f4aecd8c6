/*
 * Loads a scene but holds it back until its progress has stayed at 0.9 or more for a second,
 * counted in frame times.
 */
#include "boot/LeadToScene.h"

#include "platform/Runtime.h"
#include "platform/SceneLoad.h"

Routine LeadToScene(std::string name) {
    const Shared<SceneLoad> load = loadScene(name);
    load->allowActivation = false;
    for (float ready = 0; !load->done && ready < 1;) {
        co_await NextFrame();
        ready = load->progress >= 0.9f ? ready + Time::frame() : 0;
    }
    load->allowActivation = true;
}
