#pragma once
#include <string>

#include "platform/Component.h"

class Image;
class Label;

/// What somebody says at the edge of the screen: the hero on the left, others on the right.
class GuideChattingComponent : public Component {
public:
    void describe(ComponentType& type);

    Ref<SceneObject> Deem;
    Ref<SceneObject> PlayerChatting, OthersChatting;
    Ref<Image> Portrait, Background, PortraitOthers, BackgroundOthers;
    Ref<Label> GuideText, GuideTextOthers;
    float LifeTime = 8;
    bool StartChat = false;

    /// hasDeem: all but what is spoken of darkens for a while.
    void SetPlayerGuideChatting(const std::string& localKey, float lifeTime, const std::string& portrait,
                                bool hasDeem);
    void SetOthersGuideChatting(const std::string& localKey, const std::string& OthersNamePath,
                                float lifeTime);

protected:
    void onFixedStep() override;

private:
    void Start(bool isOther, const std::string& localKey, const std::string& portrait, float lifeTime);
    void SetDeem(bool on);
    void DeemOff() { SetDeem(false); }
};
