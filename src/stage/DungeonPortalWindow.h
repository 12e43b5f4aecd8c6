#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The stages that can be entered.
class DungeonPortalWindow : public Component {
public:
    static inline Static<Ref<DungeonPortalWindow>> Instance;
    static bool CanEnterTrialStage();
    static void PortalEffectControl(bool isTrialOpen);
};
