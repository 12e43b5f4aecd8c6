/*
 * Shows the mark of the death penalty and drains its circle. SetDeadPenalty makes the object
 * visible and restarts the time; the fixed steps then redraw the circle until Player::DeadCount
 * falls below 1, which hides the mark. The elapsed time only drives the drawing and does not end
 * the penalty.
 */
#include "battle/DeadPenaltyComponent.h"

#include "battle/Player.h"
#include "core/base/Text.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "ui/InfoBoxController.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(DeadPenaltyComponent);

void DeadPenaltyComponent::describe(ComponentType& type) {
    type.REFERENCES(DurationTimeCircle, CountText, DescPanel, DescText);
    type.OPERATIONS(OpenDescPanel);
}

void DeadPenaltyComponent::onCreated() {
    Instance = this;
    object().setActive(false);
}

void DeadPenaltyComponent::SetDeadPenalty() {
    object().setActive(true);
    elapsedTime = 0;
    CountText->text = toText(*Player::DeadCount);
    // The ratio kept is in thousandths and the text takes percent: 900 gives (1000 - 900) / 10 =
    // 10.
    const int lost = (1000 - Player::GetDeadPenaltyRatio()) / 10;
    LocalizationTextManager::instance->SetUpParameterOnLocalKey(DescText, toText(lost));
}

void DeadPenaltyComponent::onFixedStep() {
    if (updateCount < 5) {
        ++updateCount;
        return;
    }
    if (Player::DeadCount < 1) {
        elapsedTime = 0;
        object().setActive(false);
        return;
    }
    elapsedTime += Time::frame();
    // After 75 of 300 the circle is 0.75 full; past 300 it stays at 0.
    DurationTimeCircle->fill = std::clamp((durationTime - elapsedTime) / durationTime, 0.0f, 1.0f);
}

void DeadPenaltyComponent::OpenDescPanel() {
    DescPanel->SetStaticInfo();
}
