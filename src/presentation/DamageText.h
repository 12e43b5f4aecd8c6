#pragma once
#include <string>

#include "core/base/Static.h"
#include "platform/Component.h"

class BattleCreature;
class BigNumber;
class SpriteLabel;

/// One floating number.
class DamageText : public Component {
public:
    /// Of the numbers of the player's side.
    static inline Static<float> textAlpha = 1.0f;

    Ref<SpriteLabel> text;
    int FontSize = 4;

    void describe(ComponentType& type);
    /// dividedValue: what the amount was divided by.
    void ApplyText(const BigNumber& damage, bool isCritical, const Ref<BattleCreature>& attacker, bool IsHeal,
                   int64_t dividedValue);
    void DestroyObject();
};
