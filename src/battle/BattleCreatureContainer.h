#pragma once
#include <functional>

#include "core/Vector3.h"
#include "core/base/Dictionary.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class BattleCreature;
struct BattleCreatureCreateInfo;
class ISkillTriggerInfo;
struct OperationInfo;
struct SkillData;
enum class SkillUseResult : int32_t;

/// The creatures that take part in the battle, by uid, and every question about who is where.
///
/// The dead stay until the next step. Answers are lists of the caller's own.
class BattleCreatureContainer {
public:
    using Creatures = List<Ref<BattleCreature>>;
    using Vector3 = Utility::Vector3;

    static inline Singleton<BattleCreatureContainer> instance;

    // ---- Who takes part
    /// Without a creature it makes a new one.
    Ref<BattleCreature> Create(const Shared<BattleCreatureCreateInfo>& info,
                               const Ref<BattleCreature>& creature, int createdUid);
    void AddCreatureInternal(const Ref<BattleCreature>& creature);
    /// It leaves with the next step.
    void RemoveCreatureInternal(const Ref<BattleCreature>& creature);
    bool IsLeaving(const Ref<BattleCreature>& creature) const;
    /// Who is to leave leaves now.
    void DeleteCreature();
    void UpdateCreature(int deltaTimeMs);
    void UpdateCreatureTransform(int deltaTimeMs);
    // For sleep mode: the player's side stays in view.
    void DisableCreatureModel() { ShowMonsterModels(false); }
    void EnableCreatureModel() { ShowMonsterModels(true); }

    int GetCreatureCount() const { return _creatureDictionary.count(); }
    Ref<BattleCreature> GetCreatureByIndex(int index) const;
    Ref<BattleCreature> GetCreature(int uid) const { return _creatureDictionary.get(uid); }
    const Dictionary<int, Ref<BattleCreature>>& GetCreatureDictionary() const { return _creatureDictionary; }
    Creatures GetAllCreatures() const;
    Creatures GetAllBossCreatures() const;
    Creatures GetAllCreatureByRandom() const;
    Ref<BattleCreature> GetPlayerBattleCreature() const;
    Creatures GetFriendCreature() const;
    Ref<BattleCreature> GetCreatureByCreatureIndex(int creatureIndex) const;
    /// Also those that wait to be added.
    Creatures GetCompanions() const;
    int GetSummoneeCount(const Ref<BattleCreature>& summoner) const;
    void ForEachCreature(const std::function<void(const Ref<BattleCreature>&)>& action) const;

    // ---- The living, by team
    Creatures GetAliveCreatures(const Creatures& exceptions) const;
    Creatures GetAliveCreaturesOfTeam(int teamId, const Creatures& exceptions) const;
    Creatures GetAliveCreaturesOfOtherTeam(int teamId, const Creatures& exceptions) const;
    static Creatures GetTeamInCreatureList(int teamId, const Creatures& creatures);
    static Creatures GetOtherTeamInCreatureList(int teamId, const Creatures& creatures);

    // ---- Targets
    /// Of another team.
    Ref<BattleCreature> GetClosedAliveCreature(Vector3 position, int TeamType) const;
    Ref<BattleCreature> GetFarthestAliveCreature(Vector3 position) const;
    /// The dead too. With an operation: only whom its creature may target.
    Creatures GetCreatureListOfRange(Vector3 center, int rangeMm,
                                     const Shared<OperationInfo>& operationInfo) const;
    /// None without a skill.
    Creatures FindSkillTargetCreature(const Ref<BattleCreature>& firedCreature,
                                      const Shared<SkillData>& skillData,
                                      const Shared<ISkillTriggerInfo>& triggerInfo) const;

    // ---- Choosing from a list. These keep its order and give a new one.
    /// None when the list is none or empty, too.
    static Ref<BattleCreature> FirstOf(const Creatures& creatures) {
        return creatures && !creatures.isEmpty() ? creatures.first() : nullptr;
    }
    static Creatures GetCreatureListInRange(const Ref<BattleCreature>& firedCreature,
                                            const Creatures& creatures, int minRangeMm, int maxRangeMm);
    /// angle: half the cone's, in degrees; a negative one opens backwards.
    static Creatures GetCreatureListOfAngle(Vector3 position, Vector3 direction, const Creatures& creatures,
                                            int angle);
    /// A strip of half the width on each side of the line, which goes both ways.
    static Creatures GetCreatureListOfWidth(Vector3 position, Vector3 direction, const Creatures& creatures,
                                            int widthMm);

    // ---- These change the list itself.
    /// Takes out the dead and those whom the creature may not target.
    static Creatures FilterByDefault(const Ref<BattleCreature>& firedCreature, const Creatures& creatures);
    static void GetListByTargetType(const Shared<SkillData>& skillData,
                                    const Ref<BattleCreature>& firedCreature, const Creatures& creatures);
    static Creatures SortBySkillDistance(const Ref<BattleCreature>& pivotCreature, float maxRangeMm,
                                         const Creatures& creatures);
    static Creatures SortBySkillDistance(Vector3 firedPosition, float maxRangeMm, const Creatures& creatures);
    /// By the distances that the last sort by distance has left.
    static Creatures SortByRandom(const Creatures& creatures);
    static void Shuffle(const Creatures& creatures);
    /// Keeps the first so many; 0 keeps all.
    static void RemainIfNotZero(int remainedCount, const Creatures& creatures);
    static void RemoveIfRangeOut(const Ref<BattleCreature>& firedCreature, const Creatures& creatures,
                                 int FireTargetMaxRange);

    // ---- Where one creature stands
    static bool IsInRadius(const Ref<BattleCreature>& creature, Vector3 center, int rangeMm);
    static bool IsInRadius(Vector3 creaturePos, int creatureSizeMm, Vector3 center, int rangeMm);
    /// Range 0 reaches everywhere.
    static SkillUseResult IsInSkillRange(const Ref<BattleCreature>& fireCreature,
                                         const Ref<BattleCreature>& targetCreature, float maxDistanceMm);
    static bool IsInWidth(const Ref<BattleCreature>& creature, Vector3 position, Vector3 direction,
                          int widthMm);

private:
    template <class Action>
    void ForEachPresent(Action action);
    template <class Test>
    Creatures Gather(Test test) const;
    template <class Test>
    Ref<BattleCreature> First(Test test) const;
    void ShowMonsterModels(bool shown);
    void ListCreatures();

    Dictionary<int, Ref<BattleCreature>> _creatureDictionary = New;
    std::vector<Ref<BattleCreature>> _creatures;         // the same in a row: queries walk it far more often
    std::vector<Ref<BattleCreature>> _presentCreatures;  // when the step began
    Dictionary<int, Ref<BattleCreature>> _deleteCreatureDictionary = New;
    Creatures _addCreatureList = New;
};
