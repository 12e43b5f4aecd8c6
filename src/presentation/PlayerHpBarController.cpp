/*
 * Copies the hero's health and mana from the stat controller into two orbs and their numbers, on
 * every second fixed step.
 */
#include "presentation/PlayerHpBarController.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "core/GameManager.h"
#include "core/NumberCalculator.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"

COMPONENT(PlayerHpBarController);

void PlayerHpBarController::describe(ComponentType& type) {
    type.REFERENCES(HpOrbImage, MpOrbImage, HpText, MpText);
    type.OPERATIONS(SetOrbText);
}

void PlayerHpBarController::onStarted() {
    // Read once, so Player::battleCreature must be set before this component starts.
    StatController = Player::battleCreature->StatController;
}

void PlayerHpBarController::onFixedStep() {
    // In sleep mode the counter stands still too, because the first condition already returns.
    if (GameManager::SleepMode || ++updateCount < 2) return;
    updateCount = 0;
    // The ratio comes in thousandths: 750 fills 0.75 of the orb.
    HpOrbImage->fill = StatController->GetHpRatioM() / 1000.0f;
    MpOrbImage->fill = StatController->GetMpRatioM() / 1000.0f;
    HpText->text = NumberCalculator::NumberCalculateByLength(StatController->Hp);
    MpText->text = NumberCalculator::NumberCalculateByLength(StatController->Mp);
}

void PlayerHpBarController::SetOrbText(bool isHp) {
    SceneObject& text = (isHp ? HpText : MpText)->object();
    text.setActive(!text.isActive());
}
