// Keeping apart, and the walks of monsters that have not seen the player.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/Enemy.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/Probability.h"
#include "core/base/Numbers.h"
#include "skill/SkillController.h"
#include "stage/CampaignDungeonManager.h"

using Utility::Vector3;

namespace {
constexpr int AlertedSight = 999;
constexpr float PatrolRestSeconds = 1.5f;

// CreatureScaleR counts in thousandths: a size of 500 at scale 1200 gives 600.
int radiusOf(const BattleCreature& creature) {
    return creature.CreatureData->SizeMm * creature.CreateInfo->CreatureScaleR / 1000;
}
bool isUsingSkill(const BattleCreature& creature) {
    return bool(creature.SkillController->UsingSkillInfo);
}
}  // namespace

// ---- Keeping apart

void TransformController::UpdatePositionSeparation() {
    const CreatureData& kind = *Owner.CreatureData;
    // These creatures are not pushed: those that ignore collision, the dead, those in the middle
    // of a skill and those under crowd control.
    if (kind.IgnoreCollision || Owner.StatController->IsDead() || isUsingSkill(Owner) ||
        Owner.StateController->IsInCcState()) {
        return;
    }
    const int64_t speed = Owner.StatController->GetFinalStat(StatType::MoveSpeed);
    if (speed == 0) return;
    // PushOf reads checkRangeMm too, so it has to be set before the neighbours are summed.
    checkRangeMm = radiusOf(Owner);
    nearCreatureList = BattleCreatureContainer::instance->GetCreatureListOfRange(
        Position, checkRangeMm * kind.CollisionFactor / 1000, nullptr);
    if (nearCreatureList.count() < 2) return;

    separateAmount = Vector3();
    // Pushes go at right angles to the way the creature looks, so they steer it around others
    // rather than back.
    const Vector3 side = Vector3::CrossProduct(Vector3::forward, Direction).normalized();
    for (const Ref<BattleCreature>& neighbour : nearCreatureList) separateAmount += PushOf(*neighbour, side);
    // The quick give way further.
    const int64_t divisor = std::max<int64_t>(10000 / speed, 1);
    // The order is kept: giving way does not end the walk.
    SetPositionInternal(Position + separateAmount / divisor, false);
}

/// How far a neighbour pushes to the side: fully from close by, not at all from the edge of its reach.
Vector3 TransformController::PushOf(const BattleCreature& neighbour, Vector3 side) const {
    const CreatureData& kind = *neighbour.CreatureData;
    const ::TransformController& other = *neighbour.TransformController;
    // A neighbour out on a patrol walk does not push; one that rests or chases does.
    if (kind.IgnoreCollision || isUsingSkill(neighbour) || !other.patrolComplete) return {};
    const Vector3 way = other.Position - Position;
    // Also covers the creature itself, should the search return it, and leaves no direction to
    // push in.
    if (way == Vector3()) return {};
    // Both radii count, scaled by the neighbour's factor: 1500 * (600 + 400) / 1000 = 1500.
    const int64_t limit = int64_t(kind.CollisionFactor) * (checkRangeMm + radiusOf(neighbour)) / 1000;
    const int64_t distance = way.Magnitude();
    // Also guards the division below: two different places are at least 1 apart, so a limit of 0
    // returns here.
    if (distance > limit) return {};
    // Away from the neighbour's side; one straight ahead gives 0 and pushes towards -side.
    const Vector3 push = Vector3::DotProduct(way, side) < 0 ? side : -side;
    // With a limit of 1500 and a distance of 500: 1000 - 333 = 667, about two thirds of the full
    // push.
    return push * (1000 - distance * 1000 / limit) / 1000;
}

Vector3 TransformController::SelectBestPosition(const Ref<BattleCreature>& creature,
                                                const List<Vector3>& positions) {
    Vector3 best;
    int64_t least = std::numeric_limits<int64_t>::max();
    // Without candidates the result is the zero vector, which a caller cannot tell from a real
    // choice of the origin.
    if (!positions) return best;
    for (const Vector3 position : positions) {
        const int64_t score = GetPositionBusyScore(creature, position);
        // On equal scores the earlier position wins, so the order of the list matters.
        if (score >= least) continue;
        least = score;
        best = position;
    }
    return best;
}

int64_t TransformController::GetPositionBusyScore(const Ref<BattleCreature>& creature, Vector3 position) {
    const int range = creature->CreatureData->SizeMm * creature->CreateInfo->CreatureScaleR;
    int64_t score = 0;
    for (const auto& near :
         BattleCreatureContainer::instance->GetCreatureListOfRange(position, range, nullptr)) {
        const int64_t reach = int64_t(range) + near->CreatureData->SizeMm;
        const float distance = DistanceSqrWithoutZ(near->TransformController->Position, position);
        // The score falls with the square of the distance: a creature 1000 away adds 100000, one
        // 2000 away 25000. The floor of 1 avoids dividing by zero on the very spot.
        if (distance < static_cast<float>(2 * reach * reach))
            score += toLong(1e11f / std::max(1.0f, distance));
    }
    return score;
}

// ---- Patrol

Vector3 TransformController::GetPatrolDestination() {
    // The same destination is given until a finished rest clears it. Owner.enemy must be set, so
    // this is for monsters.
    if (PatrolDestination != Vector3()) return PatrolDestination;
    const int64_t draw = toLong(Probability::RandomRange(-1.0f, 1.0f) * 1000);  // one for both axes
    // Scaling to length 1000 leaves just the sign of the draw: about 707 on both axes, or -707,
    // and half as much again makes some 1060 from the start place.
    const Vector3 way = Vector3(draw, draw, 0).normalized() * 15 / 10;
    PatrolDestination =
        CampaignDungeonManager::GetValidPosition(Vector3(Owner.enemy->enemyData->myStartPos) + way);
    return PatrolDestination;
}

void TransformController::StartPatrolCompleteProcess() {
    // Each call starts a rest of its own, even while another is running.
    Owner.startRoutine(PatrolComplete());
}
void TransformController::StopPatrolCompleteProcess() {
    // Stays true, since the rests still waiting no longer match the count and leave without
    // clearing it. The monster thus takes up no new walk from them.
    patrolComplete = true;
    ++_patrolRests;
}

Routine TransformController::PatrolComplete() {
    // Remembered before the wait, so that a stop in the meantime can be noticed afterwards.
    const int rest = _patrolRests;
    patrolComplete = true;
    co_await Wait{PatrolRestSeconds};
    if (rest != _patrolRests) co_return;
    // Cleared before the walk is allowed again, so the next one draws a new destination.
    PatrolDestination = Vector3();
    patrolComplete = false;
}

int TransformController::UpdateAttackSight() {
    const EnemyData& monster = *Owner.enemy->enemyData;
    const CreatureData& kind = *Owner.CreatureData;
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    // Being hurt alerts a monster of any kind; harm to its party or a chase by it counts only
    // where the kind allows it.
    if (monster.Damaged || (kind.CanChasePartyDamaged && monster.partyDamaged) ||
        (kind.CanChasePartyChase && monster.partyChasing)) {
        currentSight = AlertedSight;
    } else if (stage && stage->CurrentBattleType == BattleType::ChapterOrdeal) {
        // The ratio is applied before dividing: 1.5 * 1000 / 100 = 15, where the plain sight below
        // gives 10. Without a stage the plain sight is used.
        currentSight = toInt(stage->OrdealSightRatio * Owner.ForcedSight / 100);
    } else {
        currentSight = Owner.ForcedSight / 100;
    }
    return currentSight;
}
