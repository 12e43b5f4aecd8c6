/*
 * Keeps a creature's skill modifiers in the order they were added and works out field values from
 * those that match. Results are not stored: each read walks the list again, so adding, removing or
 * changing a modifier takes effect with the next read. Listeners are told after the list has
 * changed, so what they read is already up to date. Reads of values go through ForEachModifier,
 * which puts a followed skill in place of the one asked for; FindModifier does not.
 */
#include "skill/operations/SkillModifierContainer.h"

#include "core/GameRoot.h"
#include "skill/SkillData.h"

// Number reads use NumberValue and text reads use Value, so the two drift apart if Value changes
// without this call. Text that is no whole number gives 0, and a type of None is treated as Set.
void SkillModifier::Init() {
    if (Type == ModifyType::None) Type = ModifyType::Set;
    NumberValue = parseLong(Value).value_or(0);
}

// The field and its index must match exactly, while a skill or operation of 0 in the modifier
// matches every one. With OperationsNo "2" and "3", operation 3 matches and operation 4 does not.
bool SkillModifier::Concerns(int skillIndex, int operationNo, OperationFieldType fieldType,
                             int valueIndex) const {
    return FieldType == fieldType && FieldIndex == valueIndex &&
           (SkillIndex == 0 || SkillIndex == skillIndex) &&
           (OperationNo == 0 || OperationNo == operationNo ||
            (OperationsNo && OperationsNo.contains(toText(operationNo))));
}

void SkillModifierContainer::AddModifier(const Shared<SkillModifier>& modifier) {
    if (!modifier) return;
    _modifierListHolder.add(modifier);
    AnnounceModified(*modifier);
}
// Nothing is announced when the modifier was not in the list, so false also means that no listener
// was called.
bool SkillModifierContainer::RemoveModifier(const Shared<SkillModifier>& modifier) {
    if (!modifier || !_modifierListHolder.remove(modifier)) return false;
    AnnounceModified(*modifier);
    return true;
}

void SkillModifierContainer::AddModifyListener(const Ref<ISkillModifyListener>& listener) {
    if (listener) _modifyListenerListHolder.add(listener);
}
bool SkillModifierContainer::RemoveModifyListener(const Ref<ISkillModifyListener>& listener) {
    return listener && _modifyListenerListHolder.remove(listener);
}
// Passes on the modifier's own numbers, so a listener can receive 0 for the skill or the
// operation, meaning all of them.
void SkillModifierContainer::AnnounceModified(const SkillModifier& modifier) const {
    for (const auto& listener : _modifyListenerListHolder) {
        if (!listener) continue;
        listener->OnModified(modifier.SkillIndex, modifier.OperationNo, modifier.FieldType,
                             modifier.FieldIndex);
    }
}

List<Shared<SkillModifier>> SkillModifierContainer::FindModifier(int skillIndex, int operationNo,
                                                                 OperationFieldType fieldType, int valueIndex,
                                                                 ModifyType modifyType) const {
    List<Shared<SkillModifier>> found;
    for (const auto& modifier : _modifierListHolder) {
        // Has compares bits: All finds each of the four kinds, Set together with Add finds both,
        // and None finds nothing.
        if (!modifier->Has(modifyType) ||
            !modifier->Concerns(skillIndex, operationNo, fieldType, valueIndex)) {
            continue;
        }
        // The list is made with the first match, so callers test the result itself and not its
        // length.
        if (!found) found = New;
        found.add(modifier);
    }
    return found;
}

/// A skill that follows another is changed by what changes that one.
template <class Action>
void SkillModifierContainer::ForEachModifier(int skillIndex, int operationNo, OperationFieldType fieldType,
                                             int valueIndex, Action action) const {
    if (_modifierListHolder.isEmpty()) return;  // as for most creatures
    // An index that is not in the table is kept as it is, so modifiers can still match it.
    const Shared<SkillData>* skill = GameRoot::instance->SkillDataContainer.find(skillIndex);
    // Only one step is followed, not a chain. If skill 20 follows skill 10, the search runs with
    // 10, and a modifier that names 20 no longer matches.
    if (skill && (*skill)->FollowModifyIndex != 0) skillIndex = (*skill)->FollowModifyIndex;
    for (const auto& modifier : _modifierListHolder) {
        if (modifier->Concerns(skillIndex, operationNo, fieldType, valueIndex)) action(modifier);
    }
}

// The walk goes from oldest to newest and each Set replaces the one before, so the last one stays.
Shared<SkillModifier> SkillModifierContainer::NewestSet(int skillIndex, int operationNo,
                                                        OperationFieldType fieldType, int valueIndex) const {
    Shared<SkillModifier> newest;
    ForEachModifier(skillIndex, operationNo, fieldType, valueIndex, [&](const auto& modifier) {
        if (modifier->Has(ModifyType::Set)) newest = modifier;
    });
    return newest;
}

// With an original of 100, a Set of 200, an Add of 50 and a Sub of 10, the sum is 240. Two Multi
// of 100 and 200 then add 24 and 48, which gives 312.
int64_t SkillModifierContainer::GetModifiedLong(int skillIndex, int operationNo, OperationFieldType fieldType,
                                                int valueIndex, int64_t originalValue) const {
    int64_t sum = originalValue, added = 0;
    ForEachModifier(skillIndex, operationNo, fieldType, valueIndex, [&](const auto& modifier) {
        // Added amounts are kept apart from the sum, so a Set that came later does not wipe out an
        // earlier Add.
        if (modifier->Has(ModifyType::Set)) sum = modifier->NumberValue;
        if (modifier->Has(ModifyType::Add)) added += modifier->NumberValue;
        if (modifier->Has(ModifyType::Sub)) added -= modifier->NumberValue;
    });
    sum += added;
    int64_t result = sum;
    // Needs a second walk, because every Multi must see the finished sum, whatever the order of
    // the list.
    ForEachModifier(skillIndex, operationNo, fieldType, valueIndex, [&](const auto& modifier) {
        // Each Multi takes its share of the sum and not of the growing result, so they do not
        // compound. Each share is cut to a whole number by itself: with a sum of 15, two Multi of
        // 100 add 1 each, one of 200 adds 3.
        if (modifier->Has(ModifyType::Multi)) result += sum * modifier->NumberValue / 1000;
    });
    return result;
}

// Multi has no effect on text. Set replaces the whole text, and Add and Sub count only when
// checkAddable is true.
std::string SkillModifierContainer::GetModifiedString(int skillIndex, int operationNo,
                                                      OperationFieldType fieldType, int valueIndex,
                                                      const std::string& originalValue,
                                                      bool checkAddable) const {
    std::string value = originalValue;
    int64_t added = 0;
    bool isAdded = false;
    ForEachModifier(skillIndex, operationNo, fieldType, valueIndex, [&](const auto& modifier) {
        if (modifier->Has(ModifyType::Set)) value = modifier->Value;
        if (modifier->Has(ModifyType::Add)) added += modifier->NumberValue;
        if (modifier->Has(ModifyType::Sub)) added -= modifier->NumberValue;
        isAdded |= modifier->Has(ModifyType::Add) || modifier->Has(ModifyType::Sub);
    });
    // Without any Add or Sub the text goes back untouched and is not rewritten as a number.
    if (!checkAddable || !isAdded) return value;
    // With an Add of 3, "5" becomes "8" and an empty text becomes "3", while text that is no whole
    // number stays as it is.
    const auto number = value.empty() ? std::optional<int64_t>(0) : parseLong(value);
    return number ? toText(*number + added) : value;
}
