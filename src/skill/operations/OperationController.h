#pragma once
#include <limits>

#include "core/base/Dictionary.h"

class BattleCreature;
struct OperationInfo;
enum class OperationResult : int32_t;

/// The operations that act on a creature: on their way to it, then live until their time is up.
///
/// What an operation does may begin and end others, on this creature too, and may kill it. So each step first
/// notes what is due, and then does it, passing over what is gone by then.
class OperationController {
public:
    explicit OperationController(BattleCreature& owner) : Owner(owner) {}
    ~OperationController();

    BattleCreature& Owner;

    OperationResult Add(const Shared<OperationInfo>& operationInfo, int delayMs);
    OperationResult Begin(const Shared<OperationInfo>& operationInfo);
    /// One battle step.
    void UpdateOperationController(int deltaTimeMs);

    /// Ends a live one.
    bool RemoveOperationInfo(int64_t operationUid);
    /// What one creature fired; 0 for any creature, skill or operation. Gives back how many live ones ended.
    /// passiveOnly: only of passive skills that work from the start of the battle.
    int RemoveOperationOfFiredCreature(int firedCreatureUid, bool passiveOnly, int skillIndex,
                                       int operationNo);
    void ClearOperationBySkillIndex(int skillIndex);
    /// ClearByDead: sticky ones stay.
    void Clear(bool clearPassive, bool ClearByDead);

    Shared<OperationInfo> GetOperationInfo(int64_t operationUid) const;
    /// operationNo 0: any of the skill's.
    bool HasOperation(int skillIndex, int operationNo) const;
    /// The live ones of the skill that a boss uses while it is broken.
    List<Shared<OperationInfo>> FindBreakOperation(int skillIndex);

    bool IsImmuneToCcOperation(const OperationInfo& operationInfo) const;
    /// True: it missed.
    static bool CheckOperationHitChance(const OperationInfo& operationInfo);

private:
    void OnBeginOperation(const Shared<OperationInfo>& operationInfo);
    void OnEndOperation(const Shared<OperationInfo>& operationInfo);
    void UpdateDelayed(int deltaTimeMs);
    void UpdateLive(int deltaTimeMs);
    template <class Test>
    int RemoveLive(Test test, int most = std::numeric_limits<int>::max());
    template <class Test>
    void DropDelayed(Test test);

    Dictionary<int64_t, Shared<OperationInfo>> OperationDictionary = New;
    List<Shared<OperationInfo>> DelayedOperationList = New;
};
