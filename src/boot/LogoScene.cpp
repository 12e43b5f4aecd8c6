/*
 * Sets the volume from the saved options, waits two seconds, plays the sound, and a second later
 * starts loading the title scene.
 */
#include "boot/LogoScene.h"

#include "boot/LeadToScene.h"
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
    // The option is a percentage: 50 gives 0.5. A missing or empty entry counts as 100, full
    // volume.
    Audio->volume = float(volume && *volume && !volume->isEmpty() ? volume->first() : 100) / 100;
    co_await Wait(2);
    Audio->play();
    co_await Wait(1);

    startRoutine(LeadToScene("TitleScene"));
}
