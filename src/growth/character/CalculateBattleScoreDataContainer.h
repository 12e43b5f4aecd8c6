#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

struct CalculateBattleScoreData;

/// How the battle score is computed.
class CalculateBattleScoreDataContainer {
public:
    /// Empty: to be computed again.
    static inline Static<std::string> cachedBattleScore;

    static inline Singleton<CalculateBattleScoreDataContainer> Instance;

    Dictionary<int, Shared<CalculateBattleScoreData>> AddData();
    bool CheckUpdateBattleScore() const { return cachedBattleScore->empty(); }
    std::string CalculateBattleScore();
    /// As the player reads it.
    std::string CalculateBattleScoreString();
    /// What later changes are measured against.
    static void RememberBattleScore();
    static void AnnounceBattleScoreChange();
};
