/*
 * Counts hits and shows the count as a row of sprites once it is high enough. AddHitCount leads to
 * SetUIHitCount, which writes the number, starts the pulse and puts off the reset. In sleep mode
 * hits are still counted and the reset is put off, but nothing is drawn.
 */
#include "presentation/DamageComboController.h"

#include "core/GameManager.h"
#include "core/base/Text.h"
#include "platform/SceneObject.h"
#include "platform/SpriteLabel.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(DamageComboController);

void DamageComboController::describe(ComponentType& type) {
    type.REFERENCES(HitCountText, EffectObject);
    type.FIELDS(HitCountForApplyUI, scaleTimer, resetTimer, EffectNumber);
}
void DamageComboController::onCreated() {
    Instance = this;
}
void DamageComboController::onStarted() {
    if (HitCount == 0) object().setActive(false);
}

void DamageComboController::AddHitCount() {
    ++HitCount;
    if (GameManager::SleepMode) {
        ResetLater();
    } else if (HitCount >= HitCountForApplyUI) {
        SetUIHitCount();
    }
}
void DamageComboController::ResetLater() {
    // The waiting reset is dropped first, so that only the latest hit decides when the count ends.
    cancelCall(&DamageComboController::ResetHitCount);
    callLater(&DamageComboController::ResetHitCount, resetTimer);
}
void DamageComboController::ResetHitCount() {
    HitCount = 0;
    object().setActive(false);
}

void DamageComboController::SetUIHitCount() {
    object().setActive(true);
    HitCountText->spriteFont =
        LocalizationTextManager::instance->GetDamageFontAsset(DamageFontType::critical);
    HitCountText->text.clear();
    // A count of 12 becomes "<sprite=1><sprite=2>".
    for (const char digit : toText(HitCount)) HitCountText->text += "<sprite=" + std::string(1, digit) + ">";
    if (EffectNumber.contains(HitCount)) {
        // Switched off first so that the effect is activated afresh even if it is still on from an
        // earlier count.
        EffectObject->setActive(false);
        EffectObject->setActive(true);
    }
    // Two pulses at once would fight over the scale of the same label.
    stopRoutine(_pulse);
    _pulse = startRoutine(Pulse());
    ResetLater();
}

Routine DamageComboController::Pulse() {
    constexpr float Step = 0.02f;
    constexpr float Largest = 1.6f;
    for (float time = Step;; time += Step) {
        const float part = time / scaleTimer;
        const float scale = part < 0.5f ? blend(1, Largest, part) : blend(Largest, 1, part);
        HitCountText->object().setScale(scale);
        if (time > scaleTimer) co_return;
        co_await Wait{Step};
    }
}
