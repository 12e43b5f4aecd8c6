#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

enum class CharData : int32_t;

/// The hero.
class Player : public Component {
public:
    static inline Static<Ref<Player>> Instance;

    void MakeCharDataDirty(CharData charData);
};
