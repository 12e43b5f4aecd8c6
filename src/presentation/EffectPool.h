#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Runtime.h"
#include "presentation/EffectParticleManager.h"
#include "presentation/IdleQueue.h"

class AudioComponent;
struct OperationInfo;
struct SkillProjectileInfo;

/// What ends an effect: its time, or the end of what it belongs to.
struct EffectLife {
    Ref<BattleCreature> firedCreature;
    float durationTime = 0;       // 0: ten seconds
    bool IsSyncLifeTime = false;  // as long as its operation or projectile
    bool DestroyOnBattleEnd = false;
    Shared<OperationInfo> operationInfo;
    Shared<SkillProjectileInfo> skillProjectileInfo;
    bool isBeginFireSkillEffect = false;  // as long as the creature uses a skill
    List<Ref<AudioComponent>> audioComponent = New;
};

/// Twenty looks a second at whether something is over, however long the frames last:
/// `for (EffectWatch watch; watch.seconds() <= 3;) co_await watch.next();`
class EffectWatch {
public:
    float seconds() const { return static_cast<float>(_looks) * Interval; }
    Wait next() {
        const double due = _start + static_cast<double>(_looks++) * Interval;
        return Wait{static_cast<float>(due - Time::now())};
    }

private:
    static constexpr float Interval = 0.05f;
    double _start = Time::now();
    int _looks = 1;
};

/// Hands out the effects of battles, watches them, and keeps them for the next time.
class EffectPool : public Component {
public:
    static inline Static<Ref<EffectPool>> Instance;

    /// None when there is no such effect.
    Ref<EffectParticleManager> GetEffect(const std::string& effectPath);
    Ref<EffectParticleManager> GetManager(const std::string& effectPath);
    /// Gives the effect back when its life is over.
    Routine ReleaseEffect(std::string effectPath, Ref<EffectParticleManager> effect, EffectLife life);
    void Release(const std::string& effectPath, const Ref<EffectParticleManager>& effect,
                 const List<Ref<AudioComponent>>& audioComponent);

protected:
    void onCreated() override { Instance = this; }

private:
    static constexpr size_t MostIdle = 15;
    Dictionary<std::string, IdleQueue<EffectParticleManager>> EffectQueue = New;
};
