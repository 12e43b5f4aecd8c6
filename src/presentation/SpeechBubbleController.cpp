/*
 * Shows one spoken line in a bubble, then fades it out and hides it. ApplySpeechBubble picks the
 * speaker, sets text and lifetime and activates the object; the fixed step then moves the bubble
 * and counts curtime up to its end. A new line may come while an old one shows: it replaces the
 * text and starts the time again.
 */
#include "presentation/SpeechBubbleController.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/FriendCreature.h"
#include "battle/Player.h"
#include "battle/TransformController.h"
#include "core/GameRoot.h"
#include "growth/character/FriendCreatureContainer.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(SpeechBubbleController);

namespace {
constexpr Vec3 BesideSpeaker{-2.5f, 1.5f, 0};

Ref<BattleCreature> companion() {
    if (!GameRoot::instance->FriendCreatureManager->HasFriendCreature()) return nullptr;
    const Ref<Player> player = Player::Instance;
    return player && player->FriendCreature ? player->FriendCreature->battleCreature : nullptr;
}
}  // namespace

void SpeechBubbleController::describe(ComponentType& type) {
    type.REFERENCES(SpeechText, bubbleImage);
}

void SpeechBubbleController::ApplySpeechBubble(const std::string& Key, float _lifeTime, bool followPlayer,
                                               int friendIndex) {
    // Looked up at the first line and kept; an empty reference is looked up again.
    if (!_Player) _Player = BattleCreatureContainer::instance->GetPlayerBattleCreature();
    const Ref<BattleCreature> speaker = friendIndex == 0 ? _Player : companion();
    // Nothing has been changed yet, so a bubble that is already showing goes on undisturbed.
    if (!speaker) return;
    FollowPlayer = followPlayer;
    target = speaker;
    Place();
    LocalizationTextManager::instance->SetUpText(SpeechText, Key);
    lifeTime = _lifeTime;
    Reset();
    object().setActive(true);
}

void SpeechBubbleController::Place() {
    if (FollowPlayer && target) {
        object().setWorldPosition(Vec3(target->TransformController->Position) + BesideSpeaker);
    }
}

void SpeechBubbleController::onFixedStep() {
    Place();
    curtime += Time::frame();
    // With a lifeTime of 3, alpha is 0.6 at 3.4 s and 0 from 4 s on, when the bubble is hidden.
    if (curtime > lifeTime) SetAlpha(1 - std::clamp(curtime - lifeTime, 0.0f, 1.0f));
    if (curtime > lifeTime + 1) {
        // Makes it opaque again before it is hidden, so no faded colours are left for the next
        // line.
        Reset();
        object().setActive(false);
    }
}

void SpeechBubbleController::Reset() {
    curtime = 0;
    SetAlpha(1);
}
void SpeechBubbleController::SetAlpha(float alpha) {
    bubbleImage->color = {1, 1, 1, alpha};
    SpeechText->color = {0, 0, 0, alpha};
}
