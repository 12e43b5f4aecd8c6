#include "boot/LogoScene.h"

#include "platform/Runtime.h"
#include "platform/SceneLoad.h"
#include "platform/SceneObject.h"
#include "platform/Sound.h"
#include "ui/OptionFunctionType.h"
#include "ui/PlayerOptionDataContainer.h"

COMPONENT(LogoScene);

void LogoScene::describe(ComponentType& type) {
    type.REFERENCES(Audio);
}

void LogoScene::onStarted() {
    startRoutine(LeadToTitle());
}

Routine LogoScene::LeadToTitle() {
    const auto options = PlayerOptionDataContainer().SetUpPlayerSelectOptionData();
    const List<int>* volume = options.find(OptionFunctionType::ControlBGM);
    Audio->volume = float(volume && *volume && !volume->isEmpty() ? volume->first() : 100) / 100;
    co_await Wait(2);
    Audio->play();
    co_await Wait(1);

    const Shared<SceneLoad> load = loadScene("TitleScene");
    load->allowActivation = false;
    // A second on top, so that the logo never flickers away on a quick device.
    for (float ready = 0; !load->done && ready < 1;) {
        co_await NextFrame();
        ready = load->progress >= 0.9f ? ready + Time::frame() : 0;
    }
    load->allowActivation = true;
}
