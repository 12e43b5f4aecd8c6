#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// What the abyss pays this week.
class AbyssRewardWindow : public Component {
public:
    static inline Static<Ref<AbyssRewardWindow>> Instance;
    void SetRewardButtonState();
};
