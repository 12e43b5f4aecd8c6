#pragma once
#include <string>

#include "platform/Component.h"

class BattleCreature;
class Image;
class Label;

/// The bubble in which the hero or the companion speaks.
class SpeechBubbleController : public Component {
public:
    void describe(ComponentType& type);

    Ref<Label> SpeechText;
    Ref<Image> bubbleImage;
    float lifeTime = 3;  // before it fades
    float curtime = 0;
    bool FollowPlayer = false;
    Ref<BattleCreature> target;  // who speaks

    /// friendIndex 0 is the hero. A companion that isn't there stays silent.
    void ApplySpeechBubble(const std::string& Key, float _lifeTime, bool followPlayer, int friendIndex);

protected:
    void onFixedStep() override;

private:
    void Place();
    void Reset();
    void SetAlpha(float alpha);

    Ref<BattleCreature> _Player;
};
