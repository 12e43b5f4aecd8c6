#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

class Image;
class Label;
class StatController;

/// The hero's health and mana, as two orbs that fill like a liquid.
class PlayerHpBarController : public Component {
public:
    void describe(ComponentType& type);

    Ref<Image> HpOrbImage, MpOrbImage;
    Ref<Label> HpText, MpText;
    Shared<::StatController> StatController;

    /// Shows or hides the number.
    void SetOrbText(bool isHp);

protected:
    void onStarted() override;
    void onFixedStep() override;

private:
    int updateCount = 0;
};
