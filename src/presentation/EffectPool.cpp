/*
 * Lends out effects by path and takes them back when their life ends. GetEffect prefers an idle
 * effect of the path and otherwise has GetManager take one from the pools that EffectSystem
 * registered. ReleaseEffect then waits until the time is up or isOver finds a reason to stop, and
 * Release puts the effect into its idle queue and returns its sounds.
 */
#include "presentation/EffectPool.h"

#include "battle/BattleCreature.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "platform/Pool.h"
#include "platform/Sound.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/EffectSystem.h"
#include "skill/SkillController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/SkillProjectileData.h"
#include "skill/operations/SkillProjectileInfo.h"

COMPONENT(EffectPool);

namespace {
constexpr float DefaultSeconds = 10;
constexpr float SyncedSeconds = 999;

bool isAlive(const Ref<BattleCreature>& creature) {
    return creature && creature->IsAlive();
}
bool isOver(const SkillProjectileInfo& projectile) {
    const int duration = projectile.ProjectileData->DurationMs;
    // A duration of 0 or less sets no time limit. With 500 ms the projectile is over once 500 have
    // elapsed.
    return projectile.IsExpired || !isAlive(projectile.FiredCreature) ||
           (duration > 0 && projectile.ElapsedTimeMs >= duration);
}
bool isOver(const EffectLife& life) {
    const Ref<BattleCreature>& fired = life.firedCreature;
    const auto& operation = life.operationInfo;
    const auto& projectile = life.skillProjectileInfo;
    // The effect of a beginning skill also ends when its creature is gone, since nothing is left
    // that could be using the skill.
    if (life.isBeginFireSkillEffect && !(fired && fired->SkillController->UsingSkillInfo)) return true;
    // Effects of projectiles end with the wave even without DestroyOnBattleEnd.
    if ((life.DestroyOnBattleEnd || projectile) && GameManager::WaveEnd) return true;
    if (life.IsSyncLifeTime && operation && (operation->Expired || !isAlive(operation->Creature)))
        return true;
    if (life.IsSyncLifeTime && projectile && isOver(*projectile)) return true;
    // The death of the firing creature ends an effect here only if IsPlayer(false) holds for it;
    // effects of others run on.
    return fired && !fired->IsAlive() && fired->IsPlayer(false);
}
}  // namespace

Ref<EffectParticleManager> EffectPool::GetEffect(const std::string& effectPath) {
    auto* const idle = EffectQueue.find(effectPath);
    Ref<EffectParticleManager> effect = idle ? idle->take() : nullptr;
    if (!effect) effect = GetManager(effectPath);
    if (!effect) return nullptr;
    // The queue is made only after an effect was really obtained, so unknown paths leave no entry,
    // and Release finds a queue for every effect handed out here.
    if (!idle) EffectQueue.add(effectPath, IdleQueue<EffectParticleManager>(MostIdle));
    effect->object().setActive(true);
    return effect;
}
Ref<EffectParticleManager> EffectPool::GetManager(const std::string& effectPath) {
    const Shared<Pool> pool = EffectSystem::EffectListDictionary->get(effectPath);
    const Ref<SceneObject> effect = pool ? pool->take(&object()) : nullptr;
    if (!effect) return nullptr;
    if (auto* manager = effect->get<EffectParticleManager>()) return manager;
    DebugLog::LogWarning("이펙트파티클매니저 안붙어있는 이펙트다" + effectPath);
    return &effect->add<EffectParticleManager>();
}

// The arguments are copies, because the routine outlives the call that started it.
Routine EffectPool::ReleaseEffect(std::string effectPath, Ref<EffectParticleManager> effect,
                                  EffectLife life) {
    // A synced effect is meant to end through isOver; its 999 seconds are only an upper limit.
    const float seconds = life.IsSyncLifeTime      ? SyncedSeconds
                          : life.durationTime == 0 ? DefaultSeconds
                                                   : life.durationTime;
    // The effect is tested at each look, as it may be destroyed during a wait. A life of 1 second
    // takes 20 waits of 0.05, and one that is already over takes none.
    for (EffectWatch watch; effect && watch.seconds() <= seconds && !isOver(life);) co_await watch.next();
    // The effect will serve others: the projectile must not drag it along.
    if (const auto& projectile = life.skillProjectileInfo;
        effect && projectile && projectile->ProjectileEffect == &effect->object()) {
        projectile->ProjectileEffect = nullptr;
    }
    Release(effectPath, effect, life.audioComponent);
}

void EffectPool::Release(const std::string& effectPath, const Ref<EffectParticleManager>& effect,
                         const List<Ref<AudioComponent>>& audioComponent) {
    // Leaves the list first, so that EffectSystem::onFixedStep no longer moves an idle effect.
    GameManager::EffectSystem->EffectTransformList.remove(effect);
    if (auto* const idle = EffectQueue.find(effectPath)) {
        idle->giveBack(effect, object());
    } else {
        DebugLog::LogWarning("이펙트 큐가 없다" + effectPath);
    }
    for (const auto& sound : audioComponent) {
        if (!sound) continue;
        // A looping sound has no end of its own and goes back at once.
        if (sound->AudioSource->loop) {
            AudioComponentPool::Instance->Return(sound);
        } else {
            AudioComponentPool::Instance->Return(sound, 1);
        }
    }
}
