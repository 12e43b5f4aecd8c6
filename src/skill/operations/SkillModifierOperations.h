#pragma once
#include "skill/operations/BaseOperationRuntime.h"
#include "skill/operations/SkillModifier.h"

/// Changes one field of its holder's skills, or of their operations. Value 0 names the skill, value 1 the
/// operation, or several: "2|3".
class ModSkill : public BaseOperationRuntime, public ISkillModifyListener {
public:
    /// Without a field of its own, value 2 names the field, 3 is the change, and 4 the place within the
    /// field.
    explicit ModSkill(SkillModifier::ModifyType modifyType, OperationFieldType fieldType = {})
        : _modifyType(modifyType), _fieldType(fieldType) {}

    void OnModified(int skillIndex, int operationNo, OperationFieldType fieldType, int fieldIndex) override;

protected:
    void OnBegin() override;
    void OnEnd() override;
    void RecalculateOperationValue() override;

private:
    std::string GetModifyValue() const;
    int MultiplyStackCount(int value) const { return value * std::max(OperationInfo->StackCount, 1); }

    SkillModifier::ModifyType _modifyType;
    OperationFieldType _fieldType;
    Shared<SkillModifier> _modifierHolder;
};
