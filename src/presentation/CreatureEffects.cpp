// How the states of creatures show: their end, their steps, and looks of the whole creature.
#include "battle/BattleCreature.h"
#include "battle/CreatureData.h"
#include "core/GameManager.h"
#include "platform/Log.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/Pool.h"
#include "platform/Runtime.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/EffectPool.h"
#include "presentation/EffectSystem.h"
#include "skill/operations/OperationInfo.h"
#include "stage/LoadingSystem.h"

namespace {
// These paths double as keys: the stun path goes to EffectPool, the run and level-up paths to
// EffectListDictionary, and the boss path is compared with the path of a death effect.
constexpr const char* StunEffect = "Effect/Stun";
constexpr const char* RunEffect = "Effect/NonBattleEffect/run_fx";
constexpr const char* LevelUpEffect = "Effect/NonBattleEffect/LvUpEffect";
constexpr const char* BossDeadEffect = "Effect/NonBattleEffect/boss_deadeffect";
constexpr const char* Iced = "_iced";
constexpr const char* Hit = "_hit";
// StepMs and StepSeconds are the same step in two units. The loops below wait StepSeconds and add
// StepMs to their own count instead of reading a clock, so change both together or looks will last
// too long or too short.
constexpr int StepMs = 40;
constexpr float StepSeconds = 0.04f;

bool isBattleOver() {
    return GameManager::WaveEnd || LoadingSystem::_StartLoading;
}
// A look ends by its counted time, early when its operation has expired, or with the battle.
bool isLookOver(const OperationInfo& operation, int elapsedMs, int durationMs) {
    return isBattleOver() || elapsedMs >= durationMs || operation.Expired;
}
void setLook(const BattleCreature& creature, std::string_view name, float value) {
    if (creature.ModelMeshRenderer) creature.ModelMeshRenderer->setLook(name, value);
}
}  // namespace

// ---- Effects beside creatures

Ref<SceneObject> EffectSystem::ShowFor(const std::string& path, Vec3 position, float ground, float seconds) {
    // The effect hangs under the EffectPool object, not under a creature, so it outlives whatever
    // caused it. The result is null when the pool hands out nothing; otherwise the effect goes
    // back to the same pool by itself after the given seconds.
    const Shared<Pool> pool = EffectListDictionary->at(path);
    const Ref<SceneObject> effect = pool->take(&EffectPool::Instance->object());
    if (!effect) return nullptr;
    effect->setPosition(position);
    if (auto* const manager = effect->get<EffectParticleManager>()) manager->StandBy(nullptr, ground);
    startRoutine(ReleaseUIEffect(effect, pool, seconds));
    return effect;
}

// The effect appears at the owner's hit pivot; of position only the height is used, as the ground.
// The owner must not be null.
void EffectSystem::CreateDeadEffect(const std::string& DeadEffectPath, Vec3 position,
                                    const Ref<BattleCreature>& owner) {
    if (GameManager::SleepMode) return;
    guarded("a death effect", [&] {
        const Ref<SceneObject> effect = ShowFor(DeadEffectPath, CreaturePivotData::HitPosition(*owner),
                                                position.y, DeadEffectPath == BossDeadEffect ? 4 : 0.8f);
        // SizeMm counts thousandths, so 1500 gives a scale of 1.5. The sound doesn't depend on the
        // effect and plays even when the pool had none.
        if (effect) effect->setScale(static_cast<float>(owner->CreatureData->SizeMm) / 1000);
        const std::string& sound = owner->CreatureData->ForcedDeadSoundPath;
        AudioComponentPool::PlayEffectSound(sound.empty() ? "Sounds/Dead" : sound);
    });
}
void EffectSystem::CreateRunEffect(Vec3 position) {
    if (!GameManager::SleepMode) ShowFor(RunEffect, position, position.y, 0.5f);
}

// Returns null when there is no living creature or no effect to take. The stun animation starts
// before the effect is asked for, so it plays even if the mark can't be shown.
Ref<SceneObject> EffectSystem::BeginStunEffect(const Shared<OperationInfo>& operationInfo) {
    const Ref<BattleCreature>& creature = operationInfo->Creature;
    if (!creature || !creature->IsAlive()) return nullptr;
    if (creature->IsPlayer(false)) creature->ChangeSkeletonAnimation("Stun", 0, true, true);
    const Ref<EffectParticleManager> effect = EffectPool::Instance->GetEffect(StunEffect);
    if (!effect) return nullptr;
    SceneObject& mark = effect->object();
    const float height = creature->CreatureData->Height;
    // The parent is set first because scale and position are meant relative to the creature. A
    // height of 3 puts the mark at 2; a height of 0 counts as unknown and gives 1.2.
    mark.setParent(&creature->object());
    mark.setScale(1);
    mark.setPosition({0, height == 0 ? 1.2f : height / 1.5f, 0});
    effect->StandBy(creature, 0);

    EffectLife life;
    life.firedCreature = operationInfo->FiredCreature();
    life.durationTime = static_cast<float>(operationInfo->DurationMs) / 1000;
    life.IsSyncLifeTime = true;
    life.DestroyOnBattleEnd = true;
    life.operationInfo = operationInfo;
    startRoutine(EffectPool::Instance->ReleaseEffect(StunEffect, effect, life));
    return &mark;
}

// The arguments are held by value because the routine runs on after its caller has returned. The
// end of a wave doesn't cut these effects short, only the start of loading does.
Routine EffectSystem::ReleaseUIEffect(Ref<SceneObject> effect, Shared<Pool> pool, float durationTime) {
    for (EffectWatch watch; watch.seconds() <= durationTime && !LoadingSystem::_StartLoading;) {
        co_await watch.next();
    }
    pool->giveBack(effect);
}
// Expects an effect taken from the LevelUpEffect pool, since that is where it is given back, after
// a second or at the end of the battle.
Routine EffectSystem::EndLevelUpEffect(Ref<SceneObject> effect) {
    for (EffectWatch watch; watch.seconds() <= 1 && !isBattleOver();) co_await watch.next();
    EffectListDictionary->at(LevelUpEffect)->giveBack(effect);
}

// ---- Looks of whole creatures. Several operations may give one the same look: it ends with the last.

void EffectSystem::BeginFrozenEffect(const Shared<OperationInfo>& operationInfo) {
    const Ref<BattleCreature>& creature = operationInfo->Creature;
    if (!creature || !creature->IsAlive()) return;
    setLook(*creature, Iced, 1);
    // With its tracks cleared the skeleton plays nothing while frozen; the thaw has to start an
    // animation again.
    if (creature->CreatureSkeletonAnimation) creature->CreatureSkeletonAnimation->clearTracks();
    startRoutine(EndFrozenEffect(creature, operationInfo->DurationMs, operationInfo));
}
// Each freeze runs its own copy of this routine and FrozenStack counts them. With freezes of 100
// and 200 ms begun together the count is 2; the first to end leaves 1 and the ice stays, the
// second leaves 0 and thaws.
Routine EffectSystem::EndFrozenEffect(Ref<BattleCreature> effectTarget, int durationTime,
                                      Shared<OperationInfo> operationInfo) {
    ++effectTarget->FrozenStack;
    for (int elapsed = StepMs; effectTarget; elapsed += StepMs) {
        // Death thaws at once, whatever the count, and is checked first so that a dead creature
        // isn't sent back to its idle animation.
        if (!effectTarget->IsAlive()) {
            EndFrozenEffect(*effectTarget, true);
            co_return;
        }
        // The count starts at one step, so a duration of 100 ms is compared with 40, 80 and 120
        // and ends after two waits. One of 40 ms or less ends without waiting.
        if (isLookOver(*operationInfo, elapsed, durationTime)) {
            if (--effectTarget->FrozenStack <= 0) EndFrozenEffect(*effectTarget, false);
            co_return;
        }
        co_await Wait{StepSeconds};
    }
}
void EffectSystem::EndFrozenEffect(BattleCreature& effectTarget, bool isDead) {
    effectTarget.FrozenStack = 0;
    setLook(effectTarget, Iced, 0);
    // A dead creature loses the ice but keeps its animation as it is; a living one gets a new idle
    // track, and AnimationTrack must follow it.
    if (isDead || !effectTarget.CreatureSkeletonAnimation) return;
    effectTarget.AnimationTrack = effectTarget.CreatureSkeletonAnimation->play(0, "Idle", true);
}

void EffectSystem::BeginMaterialEffect(MaterialEffectType type, const Shared<OperationInfo>& operationInfo) {
    const Ref<BattleCreature>& creature = operationInfo->Creature;
    if (!creature || !creature->IsAlive()) return;
    setLook(*creature, nameOf(type), 1);
    startRoutine(EndMaterialEffect(creature, operationInfo->DurationMs, operationInfo, type));
}
// Two counts are kept: one for each type, which decides when that look fades, and MaterialStack
// over all types, which DamageEffectControl reads to hold back the hit flash.
Routine EffectSystem::EndMaterialEffect(Ref<BattleCreature> effectTarget, int durationTime,
                                        Shared<OperationInfo> operationInfo, MaterialEffectType type) {
    ++effectTarget->MaterialEffectStack.obtain(type);
    ++effectTarget->MaterialStack;
    for (int elapsed = StepMs; effectTarget; elapsed += StepMs) {
        // Looked up anew in each round, because other routines may add types to the dictionary
        // during the wait and a kept reference might no longer hold.
        int& running = effectTarget->MaterialEffectStack.obtain(type);
        bool isLast = true;
        if (!effectTarget->IsAlive()) {
            effectTarget->MaterialStack = 0;
        } else if (isLookOver(*operationInfo, elapsed, durationTime)) {
            // Decided before the count goes down: at 2 another operation still needs the look, at
            // 1 this is the last. In the branch for the dead isLast stays true, so the look fades
            // whatever is still counted.
            isLast = running <= 1;
            --running;
            --effectTarget->MaterialStack;
        } else {
            co_await Wait{StepSeconds};
            continue;
        }
        if (isLast) {
            // Must be zero before the fade starts, since LerpMaterialFloat gives up as soon as it
            // finds a count of 1 or more.
            running = 0;
            startRoutine(LerpMaterialFloat(effectTarget, type));
        }
        co_return;
    }
}
// The look drops from 1 to just under 0.3 and then fades by one frame's time in each step. At
// frames of 0.02 s that takes about 15 steps of 0.04 s. The clamp makes the last value written
// exactly 0.
Routine EffectSystem::LerpMaterialFloat(Ref<BattleCreature> effectTarget, MaterialEffectType type) {
    for (float value = 0.3f; value > 0 && effectTarget;) {
        if (effectTarget->MaterialEffectStack.get(type) >= 1) co_return;  // it has begun again
        value -= Time::frame();
        setLook(*effectTarget, nameOf(type), std::max(value, 0.0f));
        co_await Wait{StepSeconds};
    }
}

void EffectSystem::BeginDamageEffect(const Ref<BattleCreature>& damagedCreature) {
    if (!damagedCreature->IsAlive() || GameManager::SleepMode || !GameManager::CanSpawnEffect) return;
    startRoutine(DamageEffectControl(damagedCreature));
}
// Raises the hit look to the peak and down again in quarters of the peak. A peak of 1 gives 0.25,
// 0.5, 0.75, 1, 0.75, 0.5, 0.25 and 0.
Routine EffectSystem::DamageEffectControl(Ref<BattleCreature> damagedCreature) {
    co_await Wait{0.05f};
    if (!damagedCreature || !damagedCreature->ModelMeshRenderer) co_return;
    const Ref<ModelRenderer> renderer = damagedCreature->ModelMeshRenderer;
    const float peak = damagedCreature->CreatureData->DamageEffectRatio;
    // A peak of 0 would also make the step 0, and the loop below would never end. A flash that is
    // still showing isn't started again by the next hit.
    if (peak == 0 || renderer->lookNamed(Hit) > 0) co_return;
    for (float time = peak / 4; time <= 2 * peak && damagedCreature && renderer; time += peak / 4) {
        // Ice and material looks take precedence over the flash; the line after the loop clears it
        // then too.
        if (damagedCreature->FrozenStack >= 1 || damagedCreature->MaterialStack >= 1) break;
        renderer->setLook(Hit, time < peak ? time : 2 * peak - time);
        co_await Wait{0.01f};
    }
    if (renderer) renderer->setLook(Hit, 0);
}
