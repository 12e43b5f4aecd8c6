#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Offers that open for a short time.
class HotDealWindow : public Component {
public:
    static inline Static<Ref<HotDealWindow>> Instance;
    void RefreshProductComponent();
};
