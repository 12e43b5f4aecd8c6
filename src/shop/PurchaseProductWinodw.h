#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Asks before a product is bought.
class PurchaseProductWinodw : public Component {
public:
    static inline Static<Ref<PurchaseProductWinodw>> Instance;
    void RefreshWindow();
};
