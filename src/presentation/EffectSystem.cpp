// The pools of all effects, and the moments of skills. How states show on creatures: CreatureEffects.cpp.
#include "presentation/EffectSystem.h"

#include "battle/BattleCreature.h"
#include "battle/CreatureData.h"
#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/ResourcesManager.h"
#include "growth/equipment/BulletData.h"
#include "growth/equipment/BulletDataContainer.h"
#include "platform/Pool.h"
#include "presentation/EffectTransformController.h"
#include "presentation/OperationEffect.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/SkillProjectileInfo.h"

COMPONENT(EffectSystem);

namespace {
constexpr int IdleEffects = 15;

/// The row, or another one that takes its place while a certain operation runs on the creature.
template <class Row>
Shared<Row> presentRow(const Dictionary<std::pair<int, int>, Shared<Row>>& rows, const Shared<Row>& row,
                       const Ref<BattleCreature>& firedCreature) {
    // Without a firing creature there is no row, and the callers then show nothing.
    if (!firedCreature) return nullptr;
    const List<int>& condition = row->ChangeEffectByHasOperation;
    const List<std::string>& changed = row->ChangedEffectData;
    // Both lists need two entries, the skill and the operation; with fewer the row stands for
    // itself.
    if (condition.count() < 2 || changed.count() < 2) return row;
    if (!firedCreature->OperationController->HasOperation(condition[0], condition[1])) return row;
    constexpr bool isOfSkill = std::is_same_v<Row, BeginFireSkillEffectData>;
    // A change to "120" and "3" leads to the key (120, 3), but to (120, 0) for rows of beginning
    // skills, whose table has no operation number.
    return rows.get(std::pair(readInt(changed[0]), isOfSkill ? 0 : readInt(changed[1])));
}
}  // namespace

// ---- The pools

void EffectSystem::onCreated() {
    // Needs GameRoot::instance with its containers already filled. Paths are registered here ahead
    // of use, because EffectPool::GetManager looks only among registered paths and returns nothing
    // for others.
    InitEffectAsset();
    GameRoot& root = *GameRoot::instance;
    // Creatures and bullets may share a path or have none; Register skips both cases, so no check
    // is needed in these loops.
    for (const auto& [index, creature] : root.CreatureDataContainer) Register(creature->ForcedDeadEffectPath);
    for (const auto& [index, bullet] : root.BulletManager->BulletDataDic) {
        Register(bullet->EffectPathEmit);
        Register(bullet->EffectPathObject);
        Register(bullet->EffectPathHit);
    }
    Register("Effect/Stun");
    Register(root.ConstantDataDic.at("EnemyDeadEffectPath")->Value);
    const std::string folder = "Effect/NonBattleEffect/";
    for (const char* name : {"run_fx", "touch_fx", "LvUpEffect", "weaponItem_lvup", "skillItem_lvup",
                             "stat_lvup", "statwindow_lvup"}) {
        // The key is the whole path, such as "Effect/NonBattleEffect/touch_fx". Whoever asks for
        // the effect must use the same text, folder included.
        Register(folder + name);
    }
    for (const char* list : {"DropEffectList", "StatUpgradeEffectList"}) {
        // These constants hold bare names, so the folder is put before them as well.
        for (const auto& name : ConstantDataContainer::ReturnConstantStringArrayValue(list)) {
            Register(folder + name);
        }
    }
}
void EffectSystem::InitEffectAsset() {
    // A generic lambda, because each container has its own row type; all that it needs of them is
    // EffectPath.
    const auto registerAll = [](const auto& rows) {
        for (const auto& [key, row] : rows) Register(row->EffectPath);
    };
    const GameRoot& root = *GameRoot::instance;
    registerAll(root.BeginFireSkillEffectDataContainer);
    registerAll(root.BeginOperationEffectDataContainer);
    registerAll(root.BeginProjectileEffectDataContainer);
    registerAll(root.ReserveOperationEffectDataContainer);
    registerAll(root.FireOperationEffectDataContainer);
    registerAll(root.ObjectApproachEffectDataContainer);
    registerAll(root.EndOperationEffectDataContainer);
}
void EffectSystem::Register(const std::string& path) {
    // An empty path belongs to a row that only plays sounds. A known path keeps its pool, so its
    // template is loaded once however many rows name it.
    if (path.empty() || EffectListDictionary->contains(path)) return;
    EffectListDictionary->add(path, MakeEffectPool(path, IdleEffects));
}
Shared<Pool> EffectSystem::MakeEffectPool(const std::string& name, int maxvalue) {
    const Shared<Template> original = ResourcesManager::instance->LoadEffect(name);
    // A failed load is logged, yet the pool is still made and entered under the path, so later
    // calls of Register do not try the load again.
    if (!original) DebugLog::LogError("이펙트 파일이 존재하지 않습니다." + name);
    return make<Pool>(original, maxvalue);
}

void EffectSystem::onFixedStep() {
    for (const auto& effect : EffectTransformList) {
        // An entry can be empty when its object was destroyed without passing through
        // EffectPool::Release, which takes effects off this list.
        if (effect) effect->EffectTransformController->UpdateTransform();
    }
}

// ---- The moments of skills

bool EffectSystem::CanShow(const Ref<BattleCreature>& firedCreature) {
    // The order matters: the effect system may not exist yet, and GetCanSpawnEffect is asked only
    // once there is a creature to ask about.
    return GameManager::EffectSystem && !GameManager::SleepMode && firedCreature &&
           GameManager::GetCanSpawnEffect(firedCreature);
}

Ref<SceneObject> EffectSystem::BeginFireSkillEffect(const Shared<UsingSkillInfo>& usingSkillInfo,
                                                    const Ref<BattleCreature>& firedCreature,
                                                    const Shared<BeginFireSkillEffectData>& row) {
    const auto present =
        presentRow(GameRoot::instance->BeginFireSkillEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    const List<Ref<BattleCreature>>& targets = usingSkillInfo->UsedTargetCreatures;
    // The list of targets may itself be null, not just empty. Without a target the effect is aimed
    // at the firing creature itself.
    OperationEffect effect(OperationEffect::FireSkill, present, firedCreature,
                           targets && !targets.isEmpty() ? targets.first() : firedCreature);
    // Base attacks name the bullet field to use at each of their moments: EffectPathEmit here,
    // EffectPathObject in flight and EffectPathHit on arrival. It must be set before Show.
    if (usingSkillInfo->IsBaseAttack) effect.UseBullet(&BulletData::EffectPathEmit);
    // Ends the effect as soon as the creature is no longer using a skill, even if its time is not
    // up.
    effect.life.isBeginFireSkillEffect = true;
    return effect.Show();
}

Ref<SceneObject> EffectSystem::ReserveOperationEffect(const Shared<OperationInfo>& operationInfo,
                                                      const Ref<BattleCreature>& firedCreature,
                                                      const Shared<ReserveOperationEffectData>& row) {
    const auto present =
        presentRow(GameRoot::instance->ReserveOperationEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    OperationEffect effect(OperationEffect::Reservation, present, firedCreature,
                           operationInfo->TargetCreature());
    effect.BelongTo(operationInfo);
    effect.areaOffset = operationInfo->AreaOffsetMm;
    // The place is handed over under a name, as the position at which the target was when the
    // operation was fired, not where it is now.
    effect.grounds = {{"FiredTargetGround", operationInfo->FiredTargetPosition()}};
    return effect.Show();
}

Ref<SceneObject> EffectSystem::FireOperationEffect(const Shared<OperationInfo>& operationInfo,
                                                   const Ref<BattleCreature>& firedCreature,
                                                   const Shared<FireOperationEffectData>& row) {
    const auto present = presentRow(GameRoot::instance->FireOperationEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    OperationEffect effect(OperationEffect::Reservation, present, firedCreature,
                           operationInfo->TargetCreature());
    // Unlike a reservation, a fired operation also passes its direction and the place it was fired
    // from, both taken from the moment of firing.
    effect.direction = operationInfo->FiredDirection();
    effect.BelongTo(operationInfo);
    effect.areaOffset = operationInfo->AreaOffsetMm;
    effect.grounds = {{"FiredGround", operationInfo->FiredPosition()},
                      {"FiredTargetGround", operationInfo->FiredTargetPosition()}};
    return effect.Show();
}

Ref<SceneObject> EffectSystem::ObjectApproachEffect(const Shared<FiredOperationInfo>& firedOperationInfo,
                                                    const Ref<BattleCreature>& firedCreature, int delayMs,
                                                    const Shared<ObjectApproachEffectData>& row) {
    const auto present =
        presentRow(GameRoot::instance->ObjectApproachEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    OperationEffect effect(OperationEffect::Approach, present, firedCreature,
                           firedOperationInfo->TargetCreature);
    if (firedOperationInfo->IsBaseAttack) effect.UseBullet(&BulletData::EffectPathObject);
    // The approach starts from the place of firing, which is passed under the same name that
    // projectiles use for their position.
    effect.grounds = {{"Projectile", firedOperationInfo->FiredPosition}};
    effect.approachMs = delayMs;
    // The life lasts as long as the approach: 750 ms become 0.75 seconds. The cast comes before
    // the division, as whole numbers would give 0, which EffectPool::ReleaseEffect takes for its
    // default of ten seconds.
    effect.life.durationTime = static_cast<float>(delayMs) / 1000;
    return effect.Show();
}

Ref<SceneObject> EffectSystem::BeginOperationEffect(const Shared<OperationInfo>& operationInfo,
                                                    const Ref<BattleCreature>& firedCreature,
                                                    const Shared<BeginOperationEffectData>& row) {
    const auto present =
        presentRow(GameRoot::instance->BeginOperationEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    // Comes before the test of the holder below, so the look of the material begins even when no
    // separate effect is shown.
    if (!present->MaterialEffectType.empty()) {
        BeginMaterialEffect(present->MaterialEffectTypeEnum, operationInfo);
    }
    const Ref<BattleCreature>& holder = operationInfo->Creature;
    // An effect synced with an operation on a dead or vanished creature would be over at the first
    // look, so it is not made at all. Effects that are not synced may still appear there.
    if (present->SyncOperationLifeTime && !(holder && holder->IsAlive())) return nullptr;
    OperationEffect effect(OperationEffect::Operation, present, firedCreature, holder);
    if (operationInfo->IsBaseAttack()) effect.UseBullet(&BulletData::EffectPathHit);
    effect.BelongTo(operationInfo);
    // With this set, the effect lasts until the operation expires or its holder dies, instead of
    // for the duration in the row.
    effect.life.IsSyncLifeTime = present->SyncOperationLifeTime;
    return effect.Show();
}

Ref<SceneObject> EffectSystem::BeginProjectileEffect(const Shared<SkillProjectileInfo>& projectileInfo,
                                                     const Ref<BattleCreature>& firedCreature,
                                                     const Shared<BeginProjectileEffectData>& row) {
    const auto present =
        presentRow(GameRoot::instance->BeginProjectileEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    // No target is given; the place comes from the projectile alone.
    OperationEffect effect(OperationEffect::Projectile, present, firedCreature, nullptr);
    effect.grounds = {{"Projectile", projectileInfo->Position}};
    effect.follows = false;
    // This link lets EffectPool end the effect with the wave and, before the effect is reused,
    // clear the projectile's hold on it. The sync flag below adds the end of the projectile itself
    // as a reason to stop.
    effect.life.skillProjectileInfo = projectileInfo;
    effect.life.IsSyncLifeTime = present->SyncOperationLifeTime;
    return effect.Show();
}

Ref<SceneObject> EffectSystem::EndOperationEffect(const Shared<OperationInfo>& operationInfo,
                                                  const Ref<BattleCreature>& firedCreature,
                                                  const Shared<EndOperationEffectData>& row,
                                                  const Shared<SkillProjectileInfo>& projectileInfo) {
    const auto present = presentRow(GameRoot::instance->EndOperationEffectDataContainer, row, firedCreature);
    if (!present) return nullptr;
    OperationEffect effect(OperationEffect::Operation, present, firedCreature, operationInfo->Creature);
    effect.BelongTo(operationInfo);
    // An operation brought by a projectile ends where the projectile is at this moment. Without
    // one, no named place is passed, and the effect has only its creatures to go by.
    if (projectileInfo) effect.grounds = {{"Projectile", projectileInfo->Position}};
    return effect.Show();
}
