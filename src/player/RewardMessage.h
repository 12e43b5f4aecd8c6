/*
 * Offers four ways to fill one reward popup: from a list of results, from one code with a plain or
 * a big count, or from two amount texts. They work on the same object and row of cards, so a
 * message that opens the popup replaces the one on screen and doesn't wait behind it.
 */
#pragma once
#include "core/base/List.h"
#include "platform/Component.h"
#include "platform/RowTemplate.h"

class BigNumber;
class ItemComponent;
class Label;
struct RewardResult;
class ScrollArea;

/// Shows for a moment what the player has just received. What comes as mail is only mentioned.
class RewardMessage : public Component {
public:
    void describe(ComponentType& type);

    // The member hides the type of the same name, which is why the type is written with :: in this
    // class.
    RowTemplate<::ItemComponent> ItemComponent;
    Ref<SceneObject> Contents;
    List<Ref<::ItemComponent>> ItemComponentList = New;
    Ref<SceneObject> RewardInfoPanel;
    Ref<Label> RewardInfoText;
    Ref<SceneObject> EffectObject;
    Ref<ScrollArea> ScrollView;
    // True between Open and End, the time in which a call of End is pending.
    bool isOpen = false;

    void SetRewardMessage(const List<Shared<RewardResult>>& rewards, float duration, bool SpawnEffect);
    void SetRewardMessage(const std::string& code, int count, float duration, bool SpawnEffect);
    void SetRewardMessage(const std::string& code, const BigNumber& count, float duration, bool SpawnEffect);
    /// Experience, then gold.
    void SetRewardMessage(const List<std::string>& amounts, float duration, bool SpawnEffect);
    void End();

    static bool CheckOnlyMailReward(const List<Shared<RewardResult>>& rewards);

private:
    void Open(float duration, bool SpawnEffect);
    void SpawnItemComponent(const List<Shared<RewardResult>>& rewards);
    void ShowOne(const std::string& code, const std::function<void(::ItemComponent&)>& fill);
    void FitToCards();
};
