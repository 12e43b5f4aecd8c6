/*
 * Shows one spoken line with a face on either side of the screen and counts down until it ends.
 * Both setters go through Start, which fills the chosen side and sets StartChat. From then on
 * onFixedStep lowers LifeTime, and at zero it hands the component to GuideChattingManager, which
 * hides it and queues it for reuse.
 */
#include "presentation/GuideChattingComponent.h"

#include "core/ResourcesManager.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "presentation/GuideChattingManager.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIManager.h"

COMPONENT(GuideChattingComponent);

void GuideChattingComponent::describe(ComponentType& type) {
    type.REFERENCES(Deem, PlayerChatting, Portrait, Background, GuideText, OthersChatting, PortraitOthers,
                    BackgroundOthers, GuideTextOthers);
}

void GuideChattingComponent::SetPlayerGuideChatting(const std::string& localKey, float lifeTime,
                                                    const std::string& portrait, bool hasDeem) {
    Start(false, localKey, portrait, lifeTime);
    Deem->setActive(hasDeem);
    if (!hasDeem) return;
    SetDeem(true);
    // The darkening ends after a delay of its own, whatever lifeTime is.
    callLater(&GuideChattingComponent::DeemOff, 4);
}
void GuideChattingComponent::SetOthersGuideChatting(const std::string& localKey,
                                                    const std::string& OthersNamePath, float lifeTime) {
    Start(true, localKey, OthersNamePath, lifeTime);
    Deem->setActive(false);
}

void GuideChattingComponent::Start(bool isOther, const std::string& localKey, const std::string& portrait,
                                   float lifeTime) {
    object().setActive(true);
    PlayerChatting->setActive(!isOther);
    OthersChatting->setActive(isOther);
    Image& face = isOther ? *PortraitOthers : *Portrait;
    const Ref<Label> text = isOther ? GuideTextOthers : GuideText;
    // Hints pass an empty portrait and so get the smiling face.
    face.sprite =
        ResourcesManager::instance->LoadSprite(portrait.empty() ? GuideChattingManager::smilePath : portrait);
    LocalizationTextManager::instance->SetUpText(text, localKey);
    LifeTime = lifeTime;
    face.color = (isOther ? BackgroundOthers : Background)->color = {};
    text->color = {0, 0, 0, 1};
    object().moveToFirst();
    StartChat = true;
}

void GuideChattingComponent::SetDeem(bool on) {
    const Ref<UIManager> ui = UIManager::Instance;
    // The window manager and its parts may be absent; then there is nothing to darken.
    if (!ui) return;
    if (ui->DeemController) ui->DeemController->setActive(on);
    if (!ui->DeemMaskList) return;
    for (const auto& mask : ui->DeemMaskList) mask->setActive(on);
}

void GuideChattingComponent::onFixedStep() {
    if (!StartChat) return;
    LifeTime -= 0.02f;
    // The line stays opaque until less than 1 is left, then fades: 0.4 left gives an alpha of 0.4.
    const float alpha = std::clamp(LifeTime, 0.0f, 1.0f);
    Background->color = Portrait->color = {1, 1, 1, alpha};
    GuideText->color = {0, 0, 0, alpha};
    if (LifeTime > 0) return;
    // Cleared before the return, so that an idle component isn't counted down and returned again.
    StartChat = false;
    GuideChattingManager::Instance->Return(this);
}
