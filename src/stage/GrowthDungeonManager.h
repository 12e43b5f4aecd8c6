#pragma once
#include <functional>
#include <string>

#include "core/base/Static.h"

enum class GRankName : int32_t;

/// The growth and gold dungeons as they are played.
class GrowthDungeonManager {
public:
    static inline Singleton<GrowthDungeonManager> Instance;
    bool InGrowthDungeon = false;  // until the end of its battle

    // The best that the gold dungeon has paid so far.
    static inline Static<std::string> topGold;
    static inline Static<std::string> topExp;

    GRankName GetGrowthDungeonRankForBattleDefineUI();
    bool ClearGrowthDungeonRank();
    void UpdateRankSprite();
    void RetryGrowthDungeon();
    void ExitGrowthDungeon();

    void EndGoldDungeon(int killCount, const std::string& battleScore,
                        std::function<void(const std::string& gold, const std::string& exp)> callback);
    void RetryGoldDungeon();
};
