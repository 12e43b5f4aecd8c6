#pragma once
#include "core/base/List.h"

class Shape;

/// How a boss breaks, and how it recovers.
struct BossTacticData {
    int Index = 0;
    /// What its gauge holds at first, after the first break, and so on; the last one repeats.
    List<int> TotalGaugePower = New;
    int RecoverPerSeconds = 0;  // below 1: never by itself
    int ResetTime = 0;
    int SkillIndex = 0;        // what it does when it breaks
    int DecreaseByDamage = 0;  // by each hit; 0: hits don't wear it
    // What skills of an element take beyond the usual, in thousandths.
    int LightDecreasePower = 0, DarkDecreasePower = 0, FireDecreasePower = 0, WaterDecreasePower = 0;
    void describe(Shape& shape);
};

/// The health bars of a stage's boss.
struct BossHpBarData {
    int ChapterIndex = 0;
    int DungeonIndex = 0;
    int HpBarCount = 0;  // 0: they keep coming until it is nearly dead
    int64_t BarHp = 0;   // of each; 0: equal shares
    void describe(Shape& shape);
};
