#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// Counts hits that follow each other.
class DamageComboController : public Component {
public:
    static inline Static<Ref<DamageComboController>> Instance;

    void AddHitCount();
};
