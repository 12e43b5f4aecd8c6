#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/Geometry.h"
#include "presentation/EffectData.h"

class AudioComponent;
class BattleCreature;
class EffectParticleManager;
struct FiredOperationInfo;
struct OperationInfo;
class Pool;
struct SkillProjectileInfo;
struct UsingSkillInfo;

/// Shows the effects of battles.
class EffectSystem : public Component {
public:
    /// Effects that are used again and again, by their paths.
    static inline Static<Dictionary<std::string, Shared<Pool>>> EffectListDictionary = New;
    /// The player's option.
    static inline Static<bool> CanCameraShake = true;
    /// Those that move with something.
    List<Ref<EffectParticleManager>> EffectTransformList = New;

    static Shared<Pool> MakeEffectPool(const std::string& name, int maxvalue);

    // ---- The moments of skills. They give the effect that they show, or none.

    /// Not in sleep mode, nor for the player's side when the player wants none.
    static bool CanShow(const Ref<BattleCreature>& firedCreature);
    /// What the creature's skill shows at a moment, with one of GameRoot's effect tables; none when there is
    /// nothing to show now. Skills themselves have the operation 0.
    template <class Row>
    static Shared<Row> RowToShow(const Dictionary<std::pair<int, int>, Shared<Row>>& rows, int skillIndex,
                                 int operationNo, const Ref<BattleCreature>& firedCreature) {
        return CanShow(firedCreature) ? rows.get(std::pair(skillIndex, operationNo)) : nullptr;
    }
    Ref<SceneObject> BeginFireSkillEffect(const Shared<UsingSkillInfo>& usingSkillInfo,
                                          const Ref<BattleCreature>& firedCreature,
                                          const Shared<BeginFireSkillEffectData>& row);
    Ref<SceneObject> ReserveOperationEffect(const Shared<OperationInfo>& operationInfo,
                                            const Ref<BattleCreature>& firedCreature,
                                            const Shared<ReserveOperationEffectData>& row);
    Ref<SceneObject> FireOperationEffect(const Shared<OperationInfo>& operationInfo,
                                         const Ref<BattleCreature>& firedCreature,
                                         const Shared<FireOperationEffectData>& row);
    /// Flies to the target within the delay.
    Ref<SceneObject> ObjectApproachEffect(const Shared<FiredOperationInfo>& firedOperationInfo,
                                          const Ref<BattleCreature>& firedCreature, int delayMs,
                                          const Shared<ObjectApproachEffectData>& row);
    Ref<SceneObject> BeginOperationEffect(const Shared<OperationInfo>& operationInfo,
                                          const Ref<BattleCreature>& firedCreature,
                                          const Shared<BeginOperationEffectData>& row);
    Ref<SceneObject> BeginProjectileEffect(const Shared<SkillProjectileInfo>& projectileInfo,
                                           const Ref<BattleCreature>& firedCreature,
                                           const Shared<BeginProjectileEffectData>& row);
    /// projectileInfo: of a row that is shown where a projectile ends.
    Ref<SceneObject> EndOperationEffect(const Shared<OperationInfo>& operationInfo,
                                        const Ref<BattleCreature>& firedCreature,
                                        const Shared<EndOperationEffectData>& row,
                                        const Shared<SkillProjectileInfo>& projectileInfo);

    // ---- The states of creatures
    Ref<SceneObject> BeginStunEffect(const Shared<OperationInfo>& operationInfo);
    void BeginFrozenEffect(const Shared<OperationInfo>& operationInfo);
    void BeginMaterialEffect(MaterialEffectType type, const Shared<OperationInfo>& operationInfo);
    void BeginDamageEffect(const Ref<BattleCreature>& damagedCreature);
    void CreateDeadEffect(const std::string& DeadEffectPath, Vec3 position, const Ref<BattleCreature>& owner);
    void CreateRunEffect(Vec3 position);

    /// Gives the effect back to its pool when it is over.
    Routine EndLevelUpEffect(Ref<SceneObject> effect);
    /// The same for effects of windows and touches, after so many seconds.
    Routine ReleaseUIEffect(Ref<SceneObject> effect, Shared<Pool> pool, float durationTime);

protected:
    void onCreated() override;
    void onFixedStep() override;

private:
    static void InitEffectAsset();
    static void Register(const std::string& path);
    /// From a pool by its path, back in it after so many seconds.
    Ref<SceneObject> ShowFor(const std::string& path, Vec3 position, float ground, float seconds);

    Routine EndFrozenEffect(Ref<BattleCreature> effectTarget, int durationTime,
                            Shared<OperationInfo> operationInfo);
    static void EndFrozenEffect(BattleCreature& effectTarget, bool isDead);
    Routine EndMaterialEffect(Ref<BattleCreature> effectTarget, int durationTime,
                              Shared<OperationInfo> operationInfo, MaterialEffectType type);
    Routine LerpMaterialFloat(Ref<BattleCreature> effectTarget, MaterialEffectType type);
    Routine DamageEffectControl(Ref<BattleCreature> damagedCreature);
};
