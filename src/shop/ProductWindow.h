#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// One product, and what is in it.
class ProductWindow : public Component {
public:
    static inline Static<Ref<ProductWindow>> Instance;
    void RefreshWindow();
};
