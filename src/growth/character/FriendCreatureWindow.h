/*
 * Declares the companion window with a shared Instance and a static red dot query.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The companions.
class FriendCreatureWindow : public Component {
public:
    static inline Static<Ref<FriendCreatureWindow>> Instance;
    // Static, so it can be asked without a window.
    static bool RedDotEnabled();
};
