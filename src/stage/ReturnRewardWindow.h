#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// What the hero earned while the player was away.
class ReturnRewardWindow : public Component {
public:
    static inline Static<int> OffLineTime = 0;
};
