/*
 * Keeps the creatures of a battle and answers who is present, who is near and whom a skill hits.
 * The dictionary by Uid is the truth; _creatures is a list made from it for quick walks and is
 * rebuilt whenever it changes. Removals, and additions marked as delayed, wait until the next
 * UpdateCreature, so a step does not lose or gain fighters halfway. A held Ref may turn none at
 * any time, which is why the walks test it first. Target searches gather by team and state, then
 * narrow the list by range, order or count.
 */
#include "battle/BattleCreatureContainer.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/SkillUseResult.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "platform/ModelRenderer.h"
#include "platform/SceneObject.h"
#include "skill/SkillData.h"
#include "skill/SkillTriggers.h"
#include "skill/operations/OperationInfo.h"

namespace {
using Creature = Ref<BattleCreature>;
using Creatures = BattleCreatureContainer::Creatures;
using Utility::Vector3;

Vector3 positionOf(const BattleCreature& creature) {
    return creature.TransformController->Position;
}
Vector3 positionOf(const Creature& creature) {
    return positionOf(*creature);
}
// Compares squares and so needs no root. Height is left out, and the limit itself is still inside.
bool isWithin(Vector3 position, Vector3 center, int64_t reach) {
    return TransformController::DistanceSqrWithoutZ(center, position) <= static_cast<float>(reach * reach);
}
bool isNear(const BattleCreature& creature, Vector3 center, int rangeMm) {
    // A reference on purpose: a scale of 0 is written back to CreateInfo as 1000, full size, so
    // later readers find it too.
    int& scale = creature.CreateInfo->CreatureScaleR;
    if (scale == 0) scale = 1000;
    // The body's size widens the reach: SizeMm 400 at scale 1500 is 600, so with a range of 1000
    // the centre may be 1600 away.
    const int size = creature.CreatureData->SizeMm * scale / 1000;
    return isWithin(positionOf(creature), center, int64_t(size) + rangeMm);
}
// A null list means that there are no exceptions.
bool isOneOf(const Creatures& creatures, const Creature& creature) {
    return creatures && creatures.contains(creature);
}

/// Leaves the nearest so many, or all with 0, in the order of their distance.
void keepNearest(Vector3 from, const Creatures& creatures, int count) {
    // A distance and a place in one number: distances are never negative, so their bits are in order too.
    std::vector<uint64_t> keys;
    // The distance fills the upper 32 bits and the place in the list the lower 32. A distance of 1
    // at place 3 becomes 0x3F80000000000003, and 2 at place 0 becomes 0x4000000000000000, which
    // sorts behind it. Equal distances fall back on the place, so their order stays as it was.
    keys.reserve(creatures.count());
    for (const Creature& creature : creatures) {
        TransformController& place = *creature->TransformController;
        const auto distance = static_cast<float>(Vector3::Distance(from, place.Position));
        // Stored for the creatures that are dropped below as well; SortByRandom reads it later.
        place.DistanceToFiredCreature = distance;
        keys.push_back(uint64_t(std::bit_cast<uint32_t>(distance)) << 32 | keys.size());
    }
    if (count > 0 && count < creatures.count()) {
        // When some are to go, just the first count keys need to be in order.
        std::partial_sort(keys.begin(), keys.begin() + count, keys.end());
        keys.resize(count);
    } else {
        std::sort(keys.begin(), keys.end());
    }
    // The list is refilled in place for its holders, so the old order has to be copied before it
    // is cleared. The lower half of a key then finds the creature in that copy.
    const Creatures old = creatures.copy();
    creatures.clear();
    for (const uint64_t key : keys) creatures.add(old[key & 0xFFFFFFFF]);
}

template <class Test>
Creatures chosen(const Creatures& creatures, Test test) {
    // The result is a new list; the one passed in stays as it is.
    Creatures found = New;
    for (const Creature& creature : creatures) {
        if (creature && test(creature)) found.add(creature);
    }
    return found;
}
}  // namespace

// ---- Who takes part

Ref<BattleCreature> BattleCreatureContainer::Create(const Shared<BattleCreatureCreateInfo>& info,
                                                    const Ref<BattleCreature>& existing, int) {
    // A creature from the pool is used again if one is given; otherwise a scene object is made for
    // a new one.
    const Creature creature = existing ? existing : &SceneObject::create().add<BattleCreature>();
    creature->CreatureData = GameRoot::instance->CreatureDataContainer.at(info->CreatureIndex);
    if (!creature->CreatureData) {
        DebugLog::LogError("CreatureData NULL index=" + toText(info->CreatureIndex));
    }
    creature->CreateInfo = info;
    // After the data and CreateInfo are in place, so that no walk meets a creature without them.
    AddCreatureInternal(creature);
    return creature;
}

void BattleCreatureContainer::AddCreatureInternal(const Ref<BattleCreature>& creature) {
    // A Uid that is already known is left alone, so adding twice does no harm.
    if (!creature || GetCreature(creature->Uid)) return;
    if (creature->IsDelayedAddCreature) {
        _addCreatureList.add(creature);
        // Cleared at once, so that the second call, from UpdateCreature, takes the other branch
        // and puts the creature into the dictionary. Left set, it would go back onto the list
        // being walked.
        creature->IsDelayedAddCreature = false;
    } else {
        _creatureDictionary.set(creature->Uid, creature);
        ListCreatures();
    }
    // One that comes back before its removal was carried out stays.
    _deleteCreatureDictionary.remove(creature->Uid);
}

void BattleCreatureContainer::RemoveCreatureInternal(const Ref<BattleCreature>& creature) {
    if (!creature) return;
    // One that still waits to join is dropped right away. One already present stays in the
    // dictionary until DeleteCreature, and IsLeaving tells of it meanwhile.
    _addCreatureList.remove(creature);
    _deleteCreatureDictionary.obtain(creature->Uid, creature);
}
bool BattleCreatureContainer::IsLeaving(const Ref<BattleCreature>& creature) const {
    return creature && _deleteCreatureDictionary.contains(creature->Uid);
}
void BattleCreatureContainer::DeleteCreature() {
    // Marks first and removes in a loop of its own, so the dictionary is not changed while it is
    // being walked.
    for (const auto& [uid, creature] : _creatureDictionary) {
        if (!creature)
            _deleteCreatureDictionary.obtain(uid);  // it ended with its scene, or came back as another
    }
    // Leaves the list as it is when nobody goes, the usual case in a step.
    if (_deleteCreatureDictionary.isEmpty()) return;
    for (const auto& [uid, creature] : _deleteCreatureDictionary) _creatureDictionary.remove(uid);
    _deleteCreatureDictionary.clear();
    ListCreatures();
}
// Has to follow each change to _creatureDictionary, or the walks would miss the new and meet the
// gone.
void BattleCreatureContainer::ListCreatures() {
    _creatures.clear();
    for (const auto& [uid, creature] : _creatureDictionary) _creatures.push_back(creature);
}

void BattleCreatureContainer::UpdateCreature(int deltaTimeMs) {
    // The leaving go before the waiting join, and both before anyone acts, so the whole step works
    // on settled lists.
    DeleteCreature();
    if (!_addCreatureList.isEmpty()) {
        for (const Creature& creature : _addCreatureList) AddCreatureInternal(creature);
        _addCreatureList.clear();
    }
    ForEachPresent([=](BattleCreature& creature) { creature.UpdateCreature(deltaTimeMs); });
}
void BattleCreatureContainer::UpdateCreatureTransform(int deltaTimeMs) {
    ForEachPresent([=](BattleCreature& creature) { creature.UpdateTransform(deltaTimeMs); });
}
/// Who comes during the step takes part from the next one on.
template <class Action>
void BattleCreatureContainer::ForEachPresent(Action action) {
    // Walks a copy, because an action may add a creature and so rebuild _creatures under the loop.
    // The copy is a member and can keep its memory between steps, so an action must not start
    // another such walk.
    _presentCreatures = _creatures;
    for (const Creature& creature : _presentCreatures) {
        // An earlier action may have ended this creature or turned it into another.
        if (creature) action(*creature);
    }
}

void BattleCreatureContainer::ShowMonsterModels(bool shown) {
    for (const Creature& creature : GetAllCreatures()) {
        if (creature->IsAi() && creature->ModelMeshRenderer) creature->ModelMeshRenderer->enabled = shown;
    }
}

template <class Test>
Creatures BattleCreatureContainer::Gather(Test test) const {
    Creatures found = New;
    // Room for everyone is taken at once, so the list does not grow while it is filled.
    found.reserve(GetCreatureCount());
    for (const Creature& creature : _creatures) {
        if (creature && test(*creature)) found.add(creature);
    }
    return found;
}
template <class Test>
Creature BattleCreatureContainer::First(Test test) const {
    for (const Creature& creature : _creatures) {
        if (creature && test(*creature)) return creature;
    }
    return nullptr;
}

Ref<BattleCreature> BattleCreatureContainer::GetCreatureByIndex(int index) const {
    // The index is a place among those present now, neither a Uid nor a CreatureIndex, and it can
    // shift when someone leaves.
    return GetAllCreatures()[index];
}
Creatures BattleCreatureContainer::GetAllCreatures() const {
    return Gather([](const BattleCreature&) { return true; });
}
Creatures BattleCreatureContainer::GetAllBossCreatures() const {
    return Gather([](const BattleCreature& creature) {
        // Whoever is marked as a boss and lives, except the hero.
        return creature.IsAlive() && creature.CreateInfo->IsBoss && !creature.IsPlayer(false);
    });
}
Creatures BattleCreatureContainer::GetAllCreatureByRandom() const {
    const Creatures creatures = GetAllCreatures();
    Shuffle(creatures);
    return creatures;
}
Ref<BattleCreature> BattleCreatureContainer::GetPlayerBattleCreature() const {
    // Finds the hero dead or alive; callers that need a living one must ask.
    return First([](const BattleCreature& creature) { return creature.IsPlayer(false); });
}
Creatures BattleCreatureContainer::GetFriendCreature() const {
    // The living alone, where GetCompanions also counts the fallen and those waiting to join.
    return Gather([](const BattleCreature& creature) { return creature.IsFriend() && creature.IsAlive(); });
}
Ref<BattleCreature> BattleCreatureContainer::GetCreatureByCreatureIndex(int creatureIndex) const {
    const Creature found =
        First([=](const BattleCreature& creature) { return creature.CreatureIndex() == creatureIndex; });
    if (!found) DebugLog::LogWarning("크리쳐 없음 : " + toText(creatureIndex));
    return found;
}
Creatures BattleCreatureContainer::GetCompanions() const {
    const Creatures companions = Gather([](const BattleCreature& creature) { return creature.IsFriend(); });
    // Companions made during this step are not in _creatures yet, so the waiting list is searched
    // as well.
    for (const Creature& creature : _addCreatureList) {
        if (creature && creature->IsFriend()) companions.add(creature);
    }
    return companions;
}
int BattleCreatureContainer::GetSummoneeCount(const Ref<BattleCreature>& summoner) const {
    return Gather([&](const BattleCreature& creature) {
               // The first test matters when summoner is none: without it, everyone without a
               // summoner would match. Fallen ones count until they are removed.
               return creature.summonerCreature && creature.summonerCreature == summoner;
           })
        .count();
}
void BattleCreatureContainer::ForEachCreature(
    const std::function<void(const Ref<BattleCreature>&)>& action) const {
    // The list is its own, so the action may add or remove creatures. It may also be handed a Ref
    // that an earlier action made none.
    for (const Creature& creature : GetAllCreatures()) action(creature);
}

// ---- The living, by team

Creatures BattleCreatureContainer::GetAliveCreatures(const Creatures& exceptions) const {
    return Gather(
        [&](BattleCreature& creature) { return creature.IsAlive() && !isOneOf(exceptions, &creature); });
}
Creatures BattleCreatureContainer::GetAliveCreaturesOfTeam(int teamId, const Creatures& exceptions) const {
    return Gather([&](BattleCreature& creature) {
        return creature.TeamType == teamId && creature.IsAlive() && !isOneOf(exceptions, &creature);
    });
}
Creatures BattleCreatureContainer::GetAliveCreaturesOfOtherTeam(int teamId,
                                                                const Creatures& exceptions) const {
    return Gather([&](BattleCreature& creature) {
        // A creature whose TeamType is still 0 is on the other side for both teams.
        return creature.TeamType != teamId && creature.IsAlive() && !isOneOf(exceptions, &creature);
    });
}
Creatures BattleCreatureContainer::GetTeamInCreatureList(int teamId, const Creatures& creatures) {
    return chosen(creatures, [=](const Creature& creature) {
        return creature->TeamType == teamId && creature->IsAlive();
    });
}
Creatures BattleCreatureContainer::GetOtherTeamInCreatureList(int teamId, const Creatures& creatures) {
    return chosen(creatures, [=](const Creature& creature) {
        return creature->TeamType != teamId && creature->IsAlive();
    });
}

// ---- Targets

Ref<BattleCreature> BattleCreatureContainer::GetClosedAliveCreature(Vector3 position, int TeamType) const {
    Creature nearest;
    int64_t leastSqr = std::numeric_limits<int64_t>::max();
    for (const Creature& creature : _creatures) {
        // TeamType is the side of the one who searches, and its own side is passed over.
        if (!creature || creature->TeamType == TeamType || !creature->IsAlive()) continue;
        if (Vector3::DistanceSqr(position, positionOf(creature)) >= leastSqr) continue;
        if (!creature->CanTargetedByEnemy()) continue;
        // In whole thousandths: of two equally near ones the first stays.
        const int64_t distance = Vector3::Distance(position, positionOf(creature));
        // The whole number is squared again: after one at 1000.4 the limit is 1000 squared, so
        // another at 1000.2 does not replace it.
        leastSqr = distance * distance;
        nearest = creature;
    }
    return nearest;
}
Ref<BattleCreature> BattleCreatureContainer::GetFarthestAliveCreature(Vector3 position) const {
    Creature farthest;
    int64_t most = 0;
    for (const Creature& creature : _creatures) {
        if (!creature || !creature->IsAlive() || !creature->CanTargetedByEnemy()) continue;
        const int64_t distance = Vector3::Distance(position, positionOf(creature));
        // Starting from 0, this passes over a creature that stands exactly at the position. Of
        // equally far ones the first stays.
        if (distance <= most) continue;
        most = distance;
        farthest = creature;
    }
    return farthest;
}

Creatures BattleCreatureContainer::GetCreatureListOfRange(Vector3 center, int rangeMm,
                                                          const Shared<OperationInfo>& operationInfo) const {
    // Without an operation, or with its creature gone, place alone decides and the target's state
    // is not asked.
    const Creature firedCreature = operationInfo ? operationInfo->FiredCreature() : nullptr;
    return Gather([&](BattleCreature& creature) {
        return isNear(creature, center, rangeMm) &&
               (!firedCreature || creature.StateController->CanBeTargetedState(firedCreature));
    });
}

Creatures BattleCreatureContainer::FindSkillTargetCreature(
    const Ref<BattleCreature>& firedCreature, const Shared<SkillData>& skillData,
    const Shared<ISkillTriggerInfo>& triggerInfo) const {
    // Null, not an empty list, tells the caller that there was no skill.
    if (!skillData) return nullptr;
    const int team = firedCreature->TeamType;
    // As FilterByDefault, in one walk with the choice of the team.
    const auto targetable = [&](auto isOnSide) {
        return Gather([&](const BattleCreature& creature) {
            return isOnSide(creature) && creature.IsAlive() &&
                   creature.StateController->CanBeTargetedState(firedCreature);
        });
    };
    const auto isAlly = [team](const BattleCreature& creature) { return creature.TeamType == team; };
    const auto isEnemy = [team](const BattleCreature& creature) { return creature.TeamType != team; };
    Creatures targets = New;
    switch (skillData->GetSkillTargetType(firedCreature)) {
        case SkillTargetType::TriggerTarget:
            // The trigger's targets are copied into a new list and taken as they are, without a
            // test for life or state.
            if (triggerInfo && triggerInfo->TargetCreatures) targets.addAll(triggerInfo->TargetCreatures);
            return targets;
        case SkillTargetType::Trigger:
            if (triggerInfo) targets.add(triggerInfo->TriggerCreature);
            return targets;
        case SkillTargetType::Myself:
            // Gives an empty list if the creature has fallen or cannot be targeted.
            return FilterByDefault(firedCreature, {firedCreature});
        case SkillTargetType::RandomEnemy:
            // Range comes first, then the shuffle, then the cut. Cutting earlier could spend
            // places on enemies out of reach.
            targets = GetCreatureListInRange(firedCreature, targetable(isEnemy), 0,
                                             skillData->GetMaxRangeMm(firedCreature));
            Shuffle(targets);
            RemainIfNotZero(skillData->GetTargetCount(firedCreature), targets);
            return targets;
        case SkillTargetType::Ally:
            targets = targetable(isAlly);
            break;
        case SkillTargetType::Friend:
            targets = targetable(isAlly);
            // The same as Ally, but without the one who uses the skill.
            targets.remove(firedCreature);
            break;
        default:
            // Enemy and types not named above end here. The call below sorts and cuts for Ally,
            // Friend and Enemy alone, so other types get all enemies. Range is not tested on this
            // way.
            targets = targetable(isEnemy);
    }
    GetListByTargetType(skillData, firedCreature, targets);
    return targets;
}

// ---- Choosing from a list

Creatures BattleCreatureContainer::GetCreatureListInRange(const Ref<BattleCreature>& firedCreature,
                                                          const Creatures& creatures, int, int maxRangeMm) {
    // Without a creature to measure from, the very list passed in comes back, not a copy.
    if (!firedCreature) return creatures;
    return chosen(creatures, [&](const Creature& creature) {
        return IsInSkillRange(firedCreature, creature, maxRangeMm) == SkillUseResult::Success;
    });
}
Creatures BattleCreatureContainer::GetCreatureListOfAngle(Vector3 position, Vector3 direction,
                                                          const Creatures& creatures, int angle) {
    // A negative angle turns the fan round to look backwards. The angle counts from the middle, so
    // 45 reaches 45 to either side.
    const Vector3 middle = angle < 0 ? -direction : direction;
    return chosen(creatures, [&](const Creature& creature) {
        const Vector3 way = positionOf(creature) - position;
        // One who stands on the spot has no direction to measure and counts as inside.
        return way == Vector3() || Vector3::Angle(middle, way) <= std::abs(angle);
    });
}
Creatures BattleCreatureContainer::GetCreatureListOfWidth(Vector3 position, Vector3 direction,
                                                          const Creatures& creatures, int widthMm) {
    if (widthMm == 0) return New;
    return chosen(creatures, [&](const Creature& creature) {
        return IsInWidth(creature, position, direction, widthMm);
    });
}

Creatures BattleCreatureContainer::FilterByDefault(const Ref<BattleCreature>& firedCreature,
                                                   const Creatures& creatures) {
    // Changes the list it is given and returns that same list.
    creatures.removeIf([&](const Creature& creature) {
        return !creature || !creature->IsAlive() ||
               !creature->StateController->CanBeTargetedState(firedCreature);
    });
    return creatures;
}
void BattleCreatureContainer::GetListByTargetType(const Shared<SkillData>& skillData,
                                                  const Ref<BattleCreature>& firedCreature,
                                                  const Creatures& creatures) {
    if (!skillData) return;
    const SkillTargetType type = skillData->GetSkillTargetType(firedCreature);
    if (type != SkillTargetType::Ally && type != SkillTargetType::Friend && type != SkillTargetType::Enemy)
        return;
    // With a count of 0 all stay, but sorted from the nearest on.
    keepNearest(positionOf(firedCreature), creatures, skillData->GetTargetCount(firedCreature));
}

Creatures BattleCreatureContainer::SortBySkillDistance(const Ref<BattleCreature>& pivotCreature,
                                                       float maxRangeMm, const Creatures& creatures) {
    return SortBySkillDistance(positionOf(pivotCreature), maxRangeMm, creatures);
}
Creatures BattleCreatureContainer::SortBySkillDistance(Vector3 firedPosition, float,
                                                       const Creatures& creatures) {
    // Nobody is dropped, however far away. The measured distances stay on the creatures.
    keepNearest(firedPosition, creatures, 0);
    return creatures;
}
Creatures BattleCreatureContainer::SortByRandom(const Creatures& creatures) {
    // Measures nothing itself: it sorts by the distances that the last keepNearest left on the
    // creatures, from whatever point that was.
    creatures.sort([](const Creature& a, const Creature& b) {
        return a->TransformController->DistanceToFiredCreature <
               b->TransformController->DistanceToFiredCreature;
    });
    return creatures;
}
void BattleCreatureContainer::Shuffle(const Creatures& creatures) {
    // Goes from the last place down and swaps each with a drawn one. Lists of none or one do not
    // enter the loop.
    for (int k = creatures.count() - 1; k >= 1; --k) {
        std::swap(creatures[Probability::RandomRange(0, k)], creatures[k]);
    }
}
void BattleCreatureContainer::RemainIfNotZero(int remainedCount, const Creatures& creatures) {
    // A count of 0 means no limit. The front of the list stays, so its order has to be settled
    // before: of 5 with a count of 3, the first 3 remain.
    if (remainedCount != 0 && creatures.count() > remainedCount) creatures.resize(remainedCount);
}
void BattleCreatureContainer::RemoveIfRangeOut(const Ref<BattleCreature>& firedCreature,
                                               const Creatures& creatures, int FireTargetMaxRange) {
    creatures.removeIf([&](const Creature& creature) {
        // If firedCreature is none, each test fails and the list ends up empty, where
        // GetCreatureListInRange would leave it whole.
        return IsInSkillRange(firedCreature, creature, FireTargetMaxRange) != SkillUseResult::Success;
    });
}

// ---- Where one creature stands

bool BattleCreatureContainer::IsInRadius(const Ref<BattleCreature>& creature, Vector3 center, int rangeMm) {
    return isNear(*creature, center, rangeMm);
}
bool BattleCreatureContainer::IsInRadius(Vector3 creaturePos, int creatureSizeMm, Vector3 center,
                                         int rangeMm) {
    // The size is taken as given here; the form with a creature scales it first.
    return isWithin(creaturePos, center, int64_t(creatureSizeMm) + rangeMm);
}
SkillUseResult BattleCreatureContainer::IsInSkillRange(const Ref<BattleCreature>& fireCreature,
                                                       const Ref<BattleCreature>& targetCreature,
                                                       float maxDistanceMm) {
    if (!fireCreature || !targetCreature) return SkillUseResult::Fail;
    // A range of 0 means no limit.
    if (maxDistanceMm == 0) return SkillUseResult::Success;
    // Takes the size unscaled, unlike isNear. A size of 500 and a range of 2000 reach to 2500: at
    // 2500 the target is hit, at 2501 it is too far.
    const float limit = targetCreature->CreatureData->SizeMm + maxDistanceMm;
    const auto distance =
        static_cast<float>(Vector3::Distance(positionOf(fireCreature), positionOf(targetCreature)));
    return limit < distance && limit != 0 ? SkillUseResult::TargetTooFar : SkillUseResult::Success;
}
bool BattleCreatureContainer::IsInWidth(const Ref<BattleCreature>& creature, Vector3 position,
                                        Vector3 direction, int widthMm) {
    const Vector3 way = positionOf(creature) - position;
    if (way == Vector3()) return true;
    const Vector3 line = direction.normalized();
    // Finds the nearest point on the line. With way (3000, 400) and line (1000, 0) the product is
    // 3000000, and the two divisions bring the foot to (3000, 0), 400 away. The line runs on
    // behind the position too.
    const Vector3 foot = position + line * Vector3::DotProduct(way, line) / 1000 / 1000;
    // The width counts to either side of the line, and the body's size adds nothing to it.
    return isWithin(positionOf(creature), foot, widthMm);
}
