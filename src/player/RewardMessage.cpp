/*
 * Fills a popup with reward cards and closes it after the given time. A message that opens the
 * popup first goes through Open, which shows the object and books End, then fills the row with
 * fillList and fits the scroll area to the cards. A list with nothing but mail turns off before
 * that, into a centre notice and the red dot. The overloads share ItemComponentList, so the cards
 * of one message are handed to fillList again by the next, except where amounts are shown.
 */
#include "player/RewardMessage.h"

#include "core/NumberCalculator.h"
#include "platform/Element.h"
#include "platform/Label.h"
#include "platform/ScrollArea.h"
#include "player/RedDotManager.h"
#include "presentation/AudioComponentPool.h"
#include "rules/RewardResult.h"
#include "ui/CenterMessage.h"
#include "ui/ItemComponent.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(RewardMessage);

namespace {
constexpr int CardsThatFit = 7;

bool isMail(const Shared<RewardResult>& reward) {
    return reward->RewardType == EItemCategory::PackageMail ||
           reward->RewardType == EItemCategory::DailyRewardProduct;
}
}  // namespace

void RewardMessage::describe(ComponentType& type) {
    type.REFERENCES(ItemComponent, Contents, RewardInfoPanel, RewardInfoText, EffectObject, ScrollView);
}

bool RewardMessage::CheckOnlyMailReward(const List<Shared<RewardResult>>& rewards) {
    // Looks for a first reward that isn't mail. An empty list has none either, so it also gives
    // true.
    return !rewards.find([](const Shared<RewardResult>& reward) { return !isMail(reward); });
}

void RewardMessage::SetRewardMessage(const List<Shared<RewardResult>>& rewards, float duration,
                                     bool SpawnEffect) {
    if (CheckOnlyMailReward(rewards)) {
        CenterMessage::Open(
            LocalizationTextManager::instance->GetStringWithLocalKey("GET_REWARD_PACKAGE_MAIL_NOTICE"), 1.5f);
        return RedDotManager::ShowMailRedDot();
    }
    Open(duration, SpawnEffect);
    SpawnItemComponent(rewards);
    // With 7 entries in the list the row stays fixed, with 8 it scrolls.
    ScrollView->scrolling = ItemComponentList.count() > CardsThatFit;
    FitToCards();
}
void RewardMessage::SetRewardMessage(const std::string& code, int count, float duration, bool SpawnEffect) {
    Open(duration, SpawnEffect);
    ShowOne(code, [&](auto& card) { card.SetUpItemIconComponent(code, count, true, false); });
}
void RewardMessage::SetRewardMessage(const std::string& code, const BigNumber& count, float duration,
                                     bool SpawnEffect) {
    Open(duration, SpawnEffect);
    ShowOne(code, [&](auto& card) { card.SetUpItemIconComponent(code, count, true, false); });
}
void RewardMessage::SetRewardMessage(const List<std::string>& amounts, float duration, bool SpawnEffect) {
    Open(duration, SpawnEffect);
    // The cards of the earlier message are removed here instead of being filled anew, and the list
    // is cleared so that fillList is not handed destroyed ones.
    for (const auto& card : ItemComponentList) {
        card->object().setActive(false);  // it would still take its place in the row
        SceneObject::destroy(&card->object());
    }
    ItemComponentList.clear();
    fillList<::ItemComponent>(
        ItemComponentList, ItemComponent, 2,
        [&](::ItemComponent& card, int index) {
            // Card 0 reads amounts[0] and card 1 reads amounts[1], so the caller must pass at
            // least two texts.
            if (index == 0) {
                card.SetUpItemIconComponentForExp(amounts[0], true, false);
                card.ApplyItemNameText("Exp");
            } else {
                card.SetUpItemIconComponentForCurrency(
                    "Gold", NumberCalculator::StringNumberToInt(amounts[1]), true, false);
                card.ApplyItemNameText("Gold");
            }
        },
        Contents.get());
    FitToCards();
}

/// The close comes first: whatever a card fails on, the popup does not stay.
void RewardMessage::Open(float duration, bool SpawnEffect) {
    object().setActive(true);
    EffectObject->setActive(false);  // so that it begins anew
    EffectObject->setActive(SpawnEffect);
    RewardInfoPanel->setActive(false);
    // An open popup still has its End pending, and that call would close the new message too
    // early. Opened for 3 seconds and again for 3 after 2, it would vanish 1 second into the
    // second message.
    if (isOpen) cancelCall(&RewardMessage::End);
    callLater(&RewardMessage::End, duration);
    isOpen = true;
    AudioComponentPool::PlayUISound("Sounds/RewardMessage");
}
void RewardMessage::End() {
    object().setActive(false);
    isOpen = false;
}

void RewardMessage::SpawnItemComponent(const List<Shared<RewardResult>>& rewards) {
    // removeIf takes the mail out of the list it works on, so it gets a copy and the caller's list
    // keeps its entries. Of three rewards with one mail, two become cards and the third only
    // causes the info line below.
    List<Shared<RewardResult>> shown = rewards.copy();
    const bool hasMail = shown.removeIf(isMail) > 0;
    fillList<::ItemComponent>(
        ItemComponentList, ItemComponent, shown.count(),
        [&](::ItemComponent& card, int index) {
            const RewardResult& reward = *shown[index];
            card.SetUpItemIconComponent(reward, true, false);
            card.ApplyItemNameText(reward.RewardItem);
        },
        Contents.get());
    if (!hasMail) return;
    RewardInfoPanel->setActive(true);
    LocalizationTextManager::instance->SetUpText(RewardInfoText, "SUCCESS_GET_REWARD_MAIL_SONETHING");
}

void RewardMessage::ShowOne(const std::string& code, const std::function<void(::ItemComponent&)>& fill) {
    fillList<::ItemComponent>(
        ItemComponentList, ItemComponent, 1,
        [&](::ItemComponent& card, int) {
            fill(card);
            card.ApplyItemNameText(code);
        },
        Contents.get());
    FitToCards();
}

/// A few cards stand in the middle, many begin at the left edge.
void RewardMessage::FitToCards() {
    Element& area = *ScrollView->object().get<Element>();
    // The limit is read from the parent because the area's own width is what the last message set:
    // measured against itself, it could shrink but never grow again. In a room of 700, contents of
    // 300 give a width of 300 and contents of 1000 give 700.
    const float room = area.object().parent()->get<Element>()->size().x;
    area.setSize({std::min(Contents->get<Element>()->size().x, room), area.size().y});
    ScrollView->toStart();
}
