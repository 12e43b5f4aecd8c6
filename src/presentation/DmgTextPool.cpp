/*
 * Hands out the floating numbers for damage and healing and takes them back when they have been
 * shown. Both Add methods get a text from Take and fill it through ApplyText; the text later
 * returns by ReturnText. A shared count of the texts in use limits them when the player wants
 * fewer.
 */
#include "presentation/DmgTextPool.h"

#include "core/base/BigNumber.h"
#include "platform/Clips.h"

COMPONENT(DmgTextPool);

namespace {
constexpr int FewTexts = 30;
}

void DmgTextPool::describe(ComponentType& type) {
    type.REFERENCES(text);
}
void DmgTextPool::onCreated() {
    Instance = this;
    spawnedTextCount = 0;  // those of another scene have ended with it
}

Ref<DamageText> DmgTextPool::AddDmgText(const BigNumber& damage, Vec3 Position,
                                        const Ref<BattleCreature>& attacker, bool isCritical,
                                        int64_t dividedHp) {
    // Instance must be set by then, so a pool has to exist in the scene. Callers must expect null.
    const Ref<DamageText> number = Instance->Take(Position);
    if (number) number->ApplyText(damage, isCritical, attacker, false, dividedHp);
    return number;
}
Ref<DamageText> DmgTextPool::AddHealText(int64_t heal, Vec3 Position, const Ref<BattleCreature>& healer,
                                         int64_t dividedHp) {
    const Ref<DamageText> number = Instance->Take(Position);
    if (number) number->ApplyText(heal, false, healer, true, dividedHp);
    return number;
}

Ref<DamageText> DmgTextPool::Take(Vec3 position) {
    // The check comes before the count goes up, so at most 31 numbers are out at once with this
    // option.
    if (DamageTextLess && spawnedTextCount > FewTexts) return nullptr;
    const Ref<DamageText> number = textQueue.take(text, object());
    number->object().setWorldPosition(position);
    // To both sides in turn, so that a quick blow doesn't cover the number of the last one.
    isLeftNext = !isLeftNext;
    if (Clips* motion = number->object().get<Clips>()) motion->play(isLeftNext ? "right" : "left");
    ++*spawnedTextCount;
    return number;
}
void DmgTextPool::ReturnText(const Ref<DamageText>& text) {
    // The count falls only when the queue reports that it took the text back.
    if (Instance->textQueue.giveBack(text, Instance->object())) --*spawnedTextCount;
}
