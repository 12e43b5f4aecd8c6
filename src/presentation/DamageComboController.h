/*
 * Holds the running hit count with its display settings; AddHitCount drives the rest, reached
 * through Instance.
 */
#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class SpriteLabel;

/// Counts hits that follow each other.
class DamageComboController : public Component {
public:
    static inline Static<Ref<DamageComboController>> Instance;

    int HitCount = 0;
    int HitCountForApplyUI = 5;  // fewer aren't shown
    // Seconds that one pulse of the number takes.
    float scaleTimer = 0.08f;
    // Seconds until the count falls back to zero, started anew by each call of ResetLater.
    float resetTimer = 1.5f;
    /// Counts that are celebrated.
    List<int> EffectNumber = {5,    10,    50,    100,   200,    500,    1000,   2000,
                              5000, 10000, 20000, 50000, 100000, 200000, 500000, 1000000};

    void describe(ComponentType& type);
    void AddHitCount();
    void SetUIHitCount();
    void ResetHitCount();

protected:
    void onCreated() override;
    void onStarted() override;

private:
    void ResetLater();
    Routine Pulse();

    Ref<SpriteLabel> HitCountText;
    Ref<SceneObject> EffectObject;
    // Kept so that the next hit can stop a pulse that is still running.
    RoutineHandle _pulse;
};
