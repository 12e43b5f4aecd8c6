/*
 * Ties the options window to its page and offers a shared reference to it.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class GameOptionPanel;

/// The window of the options.
class GameOptionWindow : public Component {
public:
    static inline Static<Ref<GameOptionWindow>> Instance;
    Ref<::GameOptionPanel> GameOptionPanel;
};
