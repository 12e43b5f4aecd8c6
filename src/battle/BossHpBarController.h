#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;
class BigNumber;
struct BossTacticData;

/// A boss's health bars and its gauge.
class BossHpBarController : public Component {
public:
    static inline Static<Ref<BossHpBarController>> Instance;
    Shared<::BossTacticData> BossTacticData;

    void ApplyHpBar(const Ref<BattleCreature>& battleCreature, bool HasScore, bool ViewHpPercent, int xOffset,
                    const Shared<::BossTacticData>& bossTacticData);
    /// times dividedValue, when that is 2 or more
    void AddTotalDamage(int64_t damage, int64_t dividedValue);
    void AddTotalDamage(const BigNumber& damage, int64_t dividedValue);
    void ApplyCcGaugeByDamage(const Ref<BattleCreature>& attacker);
};
