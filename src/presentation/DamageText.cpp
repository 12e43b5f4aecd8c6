/*
 * Turns an amount of damage or healing into a floating number made of font sprites. ApplyText
 * picks the font by who struck, scales the amount back up, shortens it if needed, and sets text
 * and size. After a fixed time the number hands itself back to DmgTextPool, to be used again.
 */
#include "presentation/DamageText.h"

#include "battle/BattleCreature.h"
#include "core/GameManager.h"
#include "core/NumberCalculator.h"
#include "platform/SceneObject.h"
#include "platform/SpriteLabel.h"
#include "presentation/DmgTextPool.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(DamageText);

namespace {
constexpr float ShownSeconds = 0.8f;
constexpr int FirstUnitSign = 10;

/// What comes from nobody looks as if it came from a monster.
bool isOurs(const Ref<BattleCreature>& attacker) {
    return attacker && !attacker->IsAi();
}

// The order matters: healing wins over everything else, and past the isOurs check the attacker
// can't be null.
DamageFontType fontOf(const Ref<BattleCreature>& attacker, bool isCritical, bool isHeal) {
    using enum DamageFontType;
    if (isHeal) return heal;
    if (!isOurs(attacker)) return damaged;
    if (attacker->IsFriend()) return isCritical ? critical_friend : normal_friend;
    return isCritical ? critical : normal;
}

/// Digits and the letters of units, as signs of the font.
std::string signsOf(const std::string& number) {
    std::string signs;
    for (const char c : number) {
        if (c == ' ' || c == 'Z') continue;
        const bool isUnit = c >= 'A' && c <= 'Q';
        // Digits keep their own sprite and letters follow from 10 on, so "12B" uses the sprites 1,
        // 2 and 11.
        signs += "<sprite=" + (isUnit ? toText(FirstUnitSign + c - 'A') + "> " : std::string(1, c) + ">");
    }
    return signs;
}

/// Long numbers are written smaller.
float sizeOf(int digits, bool isCritical, bool isHeal) {
    if (isHeal || digits < 8) return isCritical ? 2 : 1.5f;
    // Ten digits leave 6 beyond, which gives 1.75 for a critical hit and 1 for a normal one; with
    // a FontSize of 4 that is 7 and 4.
    const auto beyond = static_cast<float>(digits - 4);
    return isCritical ? 4.5f / beyond + 1 : 3 / beyond + 0.5f;
}
}  // namespace

void DamageText::describe(ComponentType& type) {
    type.REFERENCES(text);
    type.FIELDS(FontSize);
}

void DamageText::ApplyText(const BigNumber& damage, bool isCritical, const Ref<BattleCreature>& attacker,
                           bool IsHeal, int64_t dividedValue) {
    text->spriteFont =
        LocalizationTextManager::instance->GetDamageFontAsset(fontOf(attacker, isCritical, IsHeal));
    if (isOurs(attacker)) text->alpha = textAlpha;

    // Undoes the earlier division: an amount of 50 that was divided by 1000 is shown as 50000.
    std::string number =
        NumberCalculator::MultiplyNumberUsingIntArray(damage, static_cast<float>(dividedValue)).toText();
    // With a split count of 4, only the player's numbers of 8 signs or more are shortened.
    if (attacker && attacker->IsPlayer(true) &&
        number.size() >= size_t(2 * GameManager::NumberCalculateSplitCount)) {
        number = NumberCalculator::CalculateNumber(number, true);
    }
    text->text = signsOf(number);
    // The size goes by the length of the amount as it was passed in, before multiplying and
    // shortening.
    text->fontSize =
        sizeOf(static_cast<int>(damage.toText().size()), isCritical, IsHeal) * static_cast<float>(FontSize);
    callLater(&DamageText::DestroyObject, ShownSeconds);
}
void DamageText::DestroyObject() {
    DmgTextPool::ReturnText(this);
}
