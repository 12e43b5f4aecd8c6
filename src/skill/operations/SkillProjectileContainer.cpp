/*
 * Moves projectiles over the field and fires the skill they carry at the creatures they reach.
 * AddProjectile appends a filled-in info to ProjectileInfoList; Update then passes each one to
 * UpdateProjectile, which moves it, ends it when its time is up, or has FindTargets fill
 * FireTargetList and chooseSkill pick the skill to fire. TouchedCreatureList lasts from step to
 * step and tells who was struck and is still inside, so the skill can be cancelled when a creature
 * leaves or dies. DestroyProjectile cancels it for those who remain and shows the end effect.
 */
#include "skill/operations/SkillProjectileContainer.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/CreateVector3.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "core/Timer.h"
#include "core/base/Numbers.h"
#include "platform/SceneObject.h"
#include "presentation/EffectSystem.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/SkillProjectileData.h"
#include "skill/operations/SkillProjectileInfo.h"

namespace {
using Utility::Vector3;

constexpr int PlayerTeam = 1;

/// A faster creature's projectiles strike more often.
int quickened(int intervalMs, float speed, int ratio) {
    // Speeds below 1 count as 1, so a slowed creature never lengthens the interval. The ratio is
    // in thousandths: speed 3 with ratio 500 gives a bonus of 1, and 1000 ms become 500.
    const float bonus = (std::max(speed, 1.0f) - 1) * ratio / 1000;
    return bonus == 0 ? intervalMs : toInt(intervalMs / (1 + bonus));
}

// Needs FiredCreature and ProjectileData to be set already. Without an interval it leaves
// NextTickTimeMs as it is.
void scheduleTick(SkillProjectileInfo& projectile) {
    const SkillProjectileData& row = *projectile.ProjectileData;
    const List<int>& range = row.TickIntervalMs;
    if (range.isEmpty()) return;
    // One entry is a fixed interval; with more, the first two bound a random one, drawn anew for
    // each tick.
    int interval = range.count() == 1 ? range[0] : Probability::RandomRange(range[0], range[1]);
    StatController& stats = *projectile.FiredCreature->StatController;
    if (row.ApplyAttackSpeed) {
        interval = quickened(interval, stats.MultiplyAttackSpeedFloat(), row.AttackSpeedRatio);
    }
    if (row.ApplyCastingSpeed) {
        interval = quickened(interval, stats.MultiplyCastingSpeedFloat(), row.CastingSpeedRatio);
    }
    // Zero marks a projectile that has not been scheduled yet, so its first tick comes one
    // interval after its start. Later ones count from the previous due time and not from now, so
    // late steps do not add up: with 500 ms from 10000, a tick noticed at 10520 is still followed
    // by one at 11000.
    if (projectile.NextTickTimeMs == 0) {
        projectile.NextTickTimeMs = GameManager::MainTimer->GetCurrentTimeMs();
    }
    projectile.NextTickTimeMs += interval;
}

// A dead target is replaced only if the row retargets; otherwise it is returned as it is and the
// projectile keeps heading for it. A row that follows but has no target gets one here. The
// substitute is not stored in FollowTarget, so the search runs again in the next step.
Ref<BattleCreature> followed(const SkillProjectileInfo& projectile) {
    const SkillProjectileData& row = *projectile.ProjectileData;
    const Ref<BattleCreature>& target = projectile.FollowTarget;
    const bool isLost = target ? !target->IsAlive() && row.RetargetOnDead : row.FollowTarget;
    return isLost ? BattleCreatureContainer::instance->GetClosedAliveCreature(projectile.Position, PlayerTeam)
                  : target;
}

/// Beyond all but the upper end of x a projectile goes back to a whole unit.
Vector3 insideField(Vector3 position) {
    // Boundaries are in units and positions in thousandths of one: a lower bound of -8 holds a
    // projectile at -8000.
    const auto whole = [](float boundary) { return int64_t(toInt(boundary)) * 1000; };
    const float x1 = Player::BoundaryX1, x2 = Player::BoundaryX2;
    const float y1 = Player::BoundaryY1, y2 = Player::BoundaryY2;
    if (position.x > x1 * 1000) {
        position.x = toLong(x1 * 1000);
    } else if (position.x < x2 * 1000) {
        position.x = whole(x2);
    }
    if (position.y > y1 * 1000) {
        position.y = whole(y1);
    } else if (position.y < y2 * 1000) {
        position.y = whole(y2);
    }
    return position;
}

// The target may be null here, since forgetDead passes on references that are already empty.
void cancelSkill(const SkillProjectileInfo& projectile, const Ref<BattleCreature>& target) {
    const Ref<BattleCreature>& firer = projectile.FiredCreature;
    if (firer && target && projectile.SkillData) {
        firer->CancelMyOperation(target, false, projectile.SkillData->Index);
    }
}

/// The dead may have left the battle already.
void forgetDead(const SkillProjectileInfo& projectile) {
    const auto& touched = projectile.TouchedCreatureList;
    // Backwards, so that removeAt does not shift the entries still to be visited.
    for (int i = touched.count() - 1; i >= 0; --i) {
        // A copy, because the entry is gone from the list by the time cancelSkill needs it.
        const Ref<BattleCreature> creature = touched[i];
        if (creature && creature->IsAlive()) continue;
        touched.removeAt(i);
        cancelSkill(projectile, creature);
    }
}

// Both the circle and the band must hold the creature, and a size of 0 switches its test off.
// SetRadiusMm can only narrow: for a row of 3000, 2000 gives 2000, while 0 or 4000 leave 3000. A
// row with radius 0 stays unlimited whatever is set.
bool isInside(const SkillProjectileInfo& projectile, const Ref<BattleCreature>& creature) {
    const SkillProjectileData& row = *projectile.ProjectileData;
    const bool isNarrower = projectile.SetRadiusMm >= 1 && projectile.SetRadiusMm < row.RadiusMm;
    const int radius = isNarrower ? projectile.SetRadiusMm : row.RadiusMm;
    if (radius >= 1 && !BattleCreatureContainer::IsInRadius(creature, projectile.Position, radius)) {
        return false;
    }
    return row.Width < 1 ||
           BattleCreatureContainer::IsInWidth(creature, projectile.Position, projectile.Direction, row.Width);
}

// None also covers a creature that was struck before and is still inside. Ends is for one that was
// struck and is now outside.
enum class Contact { None, Strikes, Ends };

/// What is between a projectile and a creature in this step.
class Judge {
public:
    // The side is read once, from the skill carried at this moment: a skill aimed at Myself
    // reaches the firer's own team, any other the opposing one. The judge keeps references into
    // the projectile, so it must not outlive it.
    Judge(const SkillProjectileInfo& projectile, bool isTickMode, bool isFiring)
        : _projectile(projectile),
          _firer(projectile.FiredCreature),
          _isFriendly(projectile.SkillData->GetSkillTargetType(_firer) == SkillTargetType::Myself),
          _isTickMode(isTickMode),
          _isFiring(isFiring) {}

    Contact operator()(const Ref<BattleCreature>& creature) const {
        // The dead give None and never Ends, which is why forgetDead has to deal with them
        // beforehand.
        if (!creature->IsAlive() || (creature->TeamType == _firer->TeamType) != _isFriendly)
            return Contact::None;
        // This comes before the test of place, so a touched creature that cannot be targeted stays
        // in the list for now, even outside.
        if (_projectile.ProjectileData->CheckCanTargeted &&
            !creature->StateController->CanBeTargetedState(_firer)) {
            return Contact::None;
        }
        const bool isTouched = _projectile.TouchedCreatureList.contains(creature);
        if (!isInside(_projectile, creature)) return isTouched ? Contact::Ends : Contact::None;
        // With ticks, everyone inside is struck whenever one is due. Without them only newcomers
        // are, so a forced fire does not strike again those already touched.
        return (_isTickMode ? _isFiring : !isTouched) ? Contact::Strikes : Contact::None;
    }
    // Stops at the first contact of either kind, which spares FindTargets from sorting or
    // shuffling all creatures for nothing.
    bool seesAny(const Dictionary<int, Ref<BattleCreature>>& creatures) const {
        for (const auto& [uid, creature] : creatures) {
            if (creature && (*this)(creature) != Contact::None) return true;
        }
        return false;
    }

private:
    const SkillProjectileInfo& _projectile;
    const Ref<BattleCreature>& _firer;
    const bool _isFriendly;
    const bool _isTickMode;
    const bool _isFiring;
};

// ---- Which of its skills a projectile fires

bool isMet(const SkillProjectileInfo& projectile, SkillProjectileConditionType type,
           const List<std::string>& condition) {
    // Three entries are needed: the type, the number to compare with, and the comparison. A
    // shorter list is logged and counts as not met.
    if (condition.count() < 3) {
        DebugLog::LogError("SkillFireCondition Data Short");
        return false;
    }
    int count = 0;
    if (type == SkillProjectileConditionType::EnemyInProjectileCount) {
        // These are the targets of this very step, already cut down to MaxTargetCount.
        count = projectile.FireTargetList.count();
    } else if (type == SkillProjectileConditionType::EnemyTotalCount) {
        count = BattleCreatureContainer::instance
                    ->GetAliveCreaturesOfOtherTeam(projectile.FiredCreature->TeamType, nullptr)
                    .count();
    } else {
        return false;
    }
    // Text that is no number makes the condition fail.
    const auto wanted = parseLong(condition[1]);
    return wanted && SkillData::CompareConditionValue(count, *wanted, condition[2]);
}

// The number of conditions met in a row is the index into SkillIndex. With skills 101, 102 and
// 103, none met gives 101, the first alone 102, both 103; the second is not looked at when the
// first fails. If there is no entry or no such skill, the projectile keeps the one it has.
void chooseSkill(SkillProjectileInfo& projectile) {
    const SkillProjectileData& row = *projectile.ProjectileData;
    if (row.FireConditionType1 == SkillProjectileConditionType::None || row.SkillIndex.count() == 1) return;
    int met = 0;
    if (isMet(projectile, row.FireConditionType1, row.SkillFireCondition1)) {
        met = isMet(projectile, row.FireConditionType2, row.SkillFireCondition2) ? 2 : 1;
    }
    if (met >= row.SkillIndex.count()) return;
    const auto skill = GameRoot::instance->SkillDataContainer.get(row.SkillIndex[met]);
    if (skill) projectile.SkillData = skill;
}
}  // namespace

// ---- Its start

void SkillProjectileContainer::AddProjectile(const Shared<OperationInfo>& spawnOperationInfo,
                                             const Shared<SkillProjectileData>& projectileData,
                                             const Ref<BattleCreature>& firedCreature, int skillLevel,
                                             Vector3 originPosition, Vector3 direction,
                                             const Ref<BattleCreature>& followTarget, int radiusMm) {
    // A projectile needs a firer, a row and a first skill that exists; otherwise nothing is added.
    // spawnOperationInfo must not be null, as both ShowBegin and DestroyProjectile read the skill
    // and operation number from it.
    if (!firedCreature || !projectileData || projectileData->SkillIndex.isEmpty()) return;
    const auto skill = GameRoot::instance->SkillDataContainer.get(projectileData->SkillIndex[0]);
    if (!skill) return;
    const Shared<SkillProjectileInfo> projectile = New;
    projectile->Uid = ++_lastProjectileUidHolder;
    projectile->FiredCreature = firedCreature;
    projectile->SkillData = skill;
    projectile->ProjectileData = projectileData;
    projectile->SkillLevel = skillLevel;
    projectile->Position = originPosition;
    projectile->Direction = direction.normalized();
    projectile->SetRadiusMm = radiusMm;
    projectile->OperationInfo = spawnOperationInfo;
    if (projectileData->FollowTarget) projectile->FollowTarget = followTarget;
    // Only now, since it reads the firer and the row set above.
    scheduleTick(*projectile);
    ProjectileInfoList.add(projectile);
    ShowBegin(projectile);

    // The new one is counted too: with a limit of 3, a fourth makes the count 4 and the oldest
    // goes. One removal is enough, because each call adds one.
    const int most = projectileData->MaxProjectileCount;
    const auto live = LiveOf(projectileData->Index, true);
    if (most >= 1 && live.count() > most) DestroyProjectile(live.first());
}

void SkillProjectileContainer::ShowBegin(const Shared<SkillProjectileInfo>& projectileInfo) {
    const ::OperationInfo& spawner = *projectileInfo->OperationInfo;
    const auto row =
        EffectSystem::RowToShow(GameRoot::instance->BeginProjectileEffectDataContainer, spawner.SkillIndex(),
                                spawner.OperationNo(), projectileInfo->FiredCreature);
    if (!row) return;
    // Kept in the info so that Move can carry the effect along.
    projectileInfo->ProjectileEffect =
        GameManager::EffectSystem->BeginProjectileEffect(projectileInfo, projectileInfo->FiredCreature, row);
    if (!row->AddedPosition.isEmpty()) {
        AddedPosition = Vector3(CreateVector3::MakeVector3(row->AddedPosition));
    }
}

// ---- One battle step

void SkillProjectileContainer::Update(int deltaTimeMs) {
    if (ProjectileInfoList.isEmpty()) return;
    if (GameManager::WaveEnd) return Clear();
    const int64_t now = GameManager::MainTimer->GetCurrentTimeMs();
    List<Shared<SkillProjectileInfo>> ended;
    // The count is read anew on each turn and the handle is copied, so the walk holds if the list
    // grows while a projectile fires.
    for (int i = 0; i < ProjectileInfoList.count(); ++i) {
        const Shared<SkillProjectileInfo> projectile = ProjectileInfoList[i];
        if (UpdateProjectile(now, deltaTimeMs, projectile, false)) continue;
        // The list is made only when something ends, which most steps can do without.
        if (!ended) ended = New;
        ended.add(projectile);
    }
    if (!ended) return;
    // After the walk, because removing during it would shift the indexes and skip a projectile.
    for (const auto& projectile : ended) DestroyProjectile(projectile);
}

// A forced fire leaves age, place and tick schedule untouched, so the regular ticks go on as
// planned; the times passed with it are not used.
bool SkillProjectileContainer::UpdateProjectile(int64_t currentGlobalTimeMs, int deltaTimeMs,
                                                const Shared<SkillProjectileInfo>& projectileInfo,
                                                bool isForcedFire) {
    SkillProjectileInfo& projectile = *projectileInfo;
    const SkillProjectileData& row = *projectile.ProjectileData;
    if (!isForcedFire) {
        projectile.ElapsedTimeMs += deltaTimeMs;
        if (row.SpeedMms != 0 || row.FollowTarget) Move(projectile, deltaTimeMs);
        // The step that reaches the duration ends the projectile before it can strike once more.
        if (row.DurationMs > 0 && projectile.ElapsedTimeMs >= row.DurationMs) return false;
    }

    const bool isTickMode = !row.TickIntervalMs.isEmpty() && row.TickIntervalMs[0] > 0;
    const bool isDue = isTickMode && !isForcedFire && currentGlobalTimeMs >= projectile.NextTickTimeMs;
    // The tick is used up even if nobody is inside, and at most one is handled in a step.
    if (isDue) scheduleTick(projectile);
    FindTargets(projectile, isTickMode, isForcedFire || isDue);
    if (projectile.FireTargetList.isEmpty()) return true;

    // Must follow FindTargets, since a condition may count FireTargetList. The choice stays in
    // SkillData and decides in the next step which side is struck.
    chooseSkill(projectile);
    // Each target gets a call of its own with a list of one.
    for (const auto& target : projectile.FireTargetList) {
        projectile.FiredCreature->SkillController->FireProjectileSkill(
            projectile.SkillData, projectile.SkillLevel, {target}, projectile.Position);
    }
    return true;
}

void SkillProjectileContainer::Move(SkillProjectileInfo& projectile, int deltaTimeMs) const {
    const SkillProjectileData& row = *projectile.ProjectileData;
    const Ref<BattleCreature> target = followed(projectile);
    const Vector3 goal = target ? target->TransformController->Position : projectile.Position;
    // Aimed anew in each step, so the path bends after a moving target.
    if (target) projectile.Direction = (goal - projectile.Position).normalized();
    // With a target and speed 0 the goal itself is the next place, so the projectile sits on the
    // creature it follows.
    Vector3 next = goal;
    if (row.SpeedMms != 0) {
        next = projectile.Position + projectile.Direction * row.SpeedMms / 200 * deltaTimeMs / 1000;
    }
    if (row.DisableFieldOut) next = insideField(next);
    // It halts before it would pass its target.
    if (target && (row.SpeedMms == 0 || Vector3::DotProduct(projectile.Direction, goal - next) > 0)) {
        // The product is positive only while the goal still lies ahead of the new place.
        projectile.Position = next;
    }
    if (projectile.ProjectileEffect) projectile.ProjectileEffect->setPosition(Vec3(next + AddedPosition));
}

void SkillProjectileContainer::FindTargets(SkillProjectileInfo& projectile, bool isTickMode, bool isFiring) {
    const SkillProjectileData& row = *projectile.ProjectileData;
    const auto& targets = projectile.FireTargetList;
    // The list outlives the step. It has to be emptied before the early returns below, or
    // UpdateProjectile would strike the former targets again.
    targets.clear();
    forgetDead(projectile);
    // Between ticks nobody can be struck, and with nobody touched nobody can leave either.
    if (isTickMode && !isFiring && projectile.TouchedCreatureList.isEmpty()) return;
    const BattleCreatureContainer& registry = *BattleCreatureContainer::instance;
    const Judge judge(projectile, isTickMode, isFiring);
    if (!judge.seesAny(registry.GetCreatureDictionary())) return;  // as in most steps

    // The order decides who is struck when MaxTargetCount is smaller than the number inside.
    const auto candidates = row.TargetByDistance ? BattleCreatureContainer::SortBySkillDistance(
                                                       projectile.Position, 0, registry.GetAllCreatures())
                                                 : registry.GetAllCreatureByRandom();
    for (const auto& creature : candidates) {
        // Creatures further down are not judged in this step, so those that have left wait for a
        // later one.
        if (row.MaxTargetCount >= 1 && targets.count() >= row.MaxTargetCount) return;
        switch (judge(creature)) {
            case Contact::None:
                break;
            case Contact::Strikes:
                targets.add(creature);
                // Not with ticks, where the same creature is to be struck each time.
                if (!isTickMode) projectile.TouchedCreatureList.add(creature);
                break;
            case Contact::Ends:
                // Once off the list it counts as a newcomer and is struck again if it comes back
                // in.
                projectile.TouchedCreatureList.remove(creature);
                cancelSkill(projectile, creature);
        }
    }
}

// ---- By the operations of others

List<Shared<SkillProjectileInfo>> SkillProjectileContainer::LiveOf(int projectileIndex, bool all) const {
    // A list of its own, so callers can destroy projectiles while they walk it.
    List<Shared<SkillProjectileInfo>> found = New;
    for (const auto& projectile : ProjectileInfoList) {
        if (projectile->ProjectileData->Index != projectileIndex) continue;
        found.add(projectile);
        if (!all) break;
    }
    return found;
}
int SkillProjectileContainer::GetCurrentProjectileCount(int projectileIndex) const {
    return LiveOf(projectileIndex, true).count();
}
void SkillProjectileContainer::FireProjectileSkillByOperation(int projectileIndex, bool activeAll) {
    if (GameManager::WaveEnd) return;
    for (const auto& projectile : LiveOf(projectileIndex, activeAll)) {
        UpdateProjectile(0, 0, projectile, true);
    }
}
void SkillProjectileContainer::DestroyProjectileByOperation(int projectileIndex, bool destroyAll) {
    if (GameManager::WaveEnd) return;
    for (const auto& projectile : LiveOf(projectileIndex, destroyAll)) DestroyProjectile(projectile);
}

// ---- Its end

void SkillProjectileContainer::DestroyProjectile(const Shared<SkillProjectileInfo>& projectileInfo) {
    // Remove tells whether it was still listed, so a second call does not cancel the skills again.
    if (ProjectileInfoList.remove(projectileInfo)) {
        for (const auto& creature : projectileInfo->TouchedCreatureList) {
            cancelSkill(*projectileInfo, creature);
        }
    }
    projectileInfo->IsExpired = true;
    const ::OperationInfo& spawner = *projectileInfo->OperationInfo;
    const auto row =
        EffectSystem::RowToShow(GameRoot::instance->EndOperationEffectDataContainer, spawner.SkillIndex(),
                                spawner.OperationNo(), projectileInfo->FiredCreature);
    // Only a row marked for projectiles replaces the effect handle.
    if (row && row->IsProjectile) {
        projectileInfo->ProjectileEffect = GameManager::EffectSystem->EndOperationEffect(
            projectileInfo->OperationInfo, projectileInfo->FiredCreature, row, projectileInfo);
    }
}
void SkillProjectileContainer::Clear() {
    // Walks a copy, because DestroyProjectile takes entries out of the list itself.
    for (const auto& projectile : ProjectileInfoList.copy()) DestroyProjectile(projectile);
}
void SkillProjectileContainer::ClearBreakTimeProjectile() {
    for (const auto& projectile : ProjectileInfoList.copy()) {
        if (projectile->ProjectileData->IsBreakTimeProjectile) DestroyProjectile(projectile);
    }
}
