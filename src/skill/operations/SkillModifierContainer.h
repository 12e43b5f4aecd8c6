#pragma once
#include "core/base/Ref.h"
#include "skill/ValueText.h"
#include "skill/operations/SkillModifier.h"

/// What changes a creature's skills, oldest first. Whoever reads a field for a creature asks here for its
/// value; operation 0 stands for the skill itself.
class SkillModifierContainer {
public:
    using ModifyType = SkillModifier::ModifyType;

    void AddModifier(const Shared<SkillModifier>& modifier);
    bool RemoveModifier(const Shared<SkillModifier>& modifier);
    bool IsReadyModifier() const { return !_modifierListHolder.isEmpty(); }
    /// Those of this very skill, also when it follows another. None without a match.
    List<Shared<SkillModifier>> FindModifier(int skillIndex, int operationNo, OperationFieldType fieldType,
                                             int valueIndex, ModifyType modifyType) const;

    void AddModifyListener(const Ref<ISkillModifyListener>& listener);
    bool RemoveModifyListener(const Ref<ISkillModifyListener>& listener);
    void AnnounceModified(const SkillModifier& modifier) const;

    /// The newest Set, then all Add and Sub, then the sum of all Multi, in thousandths.
    template <class Number>
    Number GetModifiedInt(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                          Number originalValue) const {
        return static_cast<Number>(
            GetModifiedLong(skillIndex, operationNo, fieldType, valueIndex, originalValue));
    }
    /// checkAddable: a whole number is also added to.
    std::string GetModifiedString(int skillIndex, int operationNo, OperationFieldType fieldType,
                                  int valueIndex, const std::string& originalValue, bool checkAddable) const;
    bool GetModifiedBool(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                         bool originalValue) const {
        return GetModifiedT(skillIndex, operationNo, fieldType, valueIndex, originalValue);
    }
    template <class T>
    T GetModifiedT(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                   T defaultValue) const {
        const auto set = NewestSet(skillIndex, operationNo, fieldType, valueIndex);
        return set ? To<T>(set->Value, defaultValue) : defaultValue;
    }

private:
    int64_t GetModifiedLong(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                            int64_t originalValue) const;
    Shared<SkillModifier> NewestSet(int skillIndex, int operationNo, OperationFieldType fieldType,
                                    int valueIndex) const;
    template <class Action>
    void ForEachModifier(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                         Action action) const;

    List<Shared<SkillModifier>> _modifierListHolder = New;
    List<Ref<ISkillModifyListener>> _modifyListenerListHolder = New;
};
