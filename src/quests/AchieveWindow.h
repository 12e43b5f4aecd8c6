/*
 * Declares a window component with one static reference, shared program-wide.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Missions and achievements.
class AchieveWindow : public Component {
public:
    static inline Static<Ref<AchieveWindow>> Instance;
    void RefreshWeeklyPanel();
};
