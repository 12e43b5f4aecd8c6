#pragma once
#include "core/base/Enum.h"
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;
class BigNumber;
enum class CharData : int32_t;
enum class StatType : int32_t;

/// The hero.
class Player : public Component {
public:
    static inline Static<Ref<Player>> Instance;
    static inline Static<Ref<BattleCreature>> battleCreature;
    int StarTier = 0;

    void Dead();
    void MakeCharDataDirty(CharData charData);
    /// The final stat of the hero in battle; 0 before there is one.
    static int64_t GetHeroStat(StatType type);
    static int GetDeadPenaltyRatio();
    void AddPlayerExp(const BigNumber& exp, bool applyBonusStat);
    NAMED_ENUM_IN(MoonGrade, New, Crescent, HalfMoon, Gibbous, FullMoon, BlueMoon, DBMoon)

    static inline Static<int> Level = 1;
    static inline Static<MoonGrade> moonGrade = MoonGrade::New;
    bool CanLevelUp();
};
