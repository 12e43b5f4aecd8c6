#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The loading screen between stages.
class LoadingSystem : public Component {
public:
    static inline Static<bool> _StartLoading = false;
};
