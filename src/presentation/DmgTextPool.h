#pragma once
#include "core/base/Static.h"
#include "platform/RowTemplate.h"
#include "presentation/DamageText.h"
#include "presentation/IdleQueue.h"

/// The numbers that rise from hits and heals. dividedHp: what the number was divided by.
class DmgTextPool : public Component {
public:
    static inline Static<Ref<DmgTextPool>> Instance;
    // The player's options.
    bool DamageTextOn = true;
    bool DamageTextLess = false;

    void describe(ComponentType& type);

    // None when there are enough already.
    static Ref<DamageText> AddDmgText(const BigNumber& damage, Vec3 Position,
                                      const Ref<BattleCreature>& attacker, bool isCritical,
                                      int64_t dividedHp);
    static Ref<DamageText> AddHealText(int64_t heal, Vec3 Position, const Ref<BattleCreature>& healer,
                                       int64_t dividedHp);
    static void ReturnText(const Ref<DamageText>& text);

protected:
    void onCreated() override;

private:
    Ref<DamageText> Take(Vec3 position);

    static inline Static<int> spawnedTextCount = 0;
    bool isLeftNext = false;
    RowTemplate<DamageText> text;
    IdleQueue<DamageText> textQueue{100};
};
