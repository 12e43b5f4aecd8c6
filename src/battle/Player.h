#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class BigNumber;
enum class CharData : int32_t;
enum class StatType : int32_t;

/// The hero.
class Player : public Component {
public:
    static inline Static<Ref<Player>> Instance;

    void MakeCharDataDirty(CharData charData);
    /// The final stat of the hero in battle; 0 before there is one.
    static int64_t GetHeroStat(StatType type);
    static int GetDeadPenaltyRatio();
    void AddPlayerExp(const BigNumber& exp, bool applyBonusStat);
};
