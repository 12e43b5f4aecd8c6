#pragma once
#include "core/base/Shared.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class Pool;

/// Answers every touch with a small effect and a sound. It stands on the area in which they show.
class TouchEffectManager : public Component {
public:
    static inline Static<Ref<TouchEffectManager>> Instance;
    Shared<Pool> TouchEffect;

    void SpawnTouchEffect();
    void ReleaseAll();

protected:
    void onCreated() override { Instance = this; }
    void onFixedStep() override;
};
