/*
 * Puts a modifier on the skills of the creature that holds the operation, for as long as the
 * operation lasts. Two containers take part: the modifier goes into the holder's, while the
 * operation listens to the firer's, so that a change to its own values there is carried on into
 * the modifier. That update changes the modifier in place and announces it again.
 */
#include "skill/operations/SkillModifierOperations.h"

#include "battle/BattleCreature.h"
#include "skill/SkillController.h"
#include "skill/operations/SkillModifierContainer.h"

void ModSkill::OnBegin() {
    if (const auto firer = GetFiredCreature()) {
        firer->SkillController->ModifierContainer->AddModifyListener(this);
    }
    const Shared<SkillModifier> modifier = New;
    modifier->Type = _modifyType;
    modifier->SkillIndex = OperationInfo->GetValueInt(0);
    const std::string operations = OperationInfo->GetValueString(1);
    // "2|3" is no single number, so it goes into the list and OperationNo gets the marker for
    // several.
    if (operations.find('|') != std::string::npos) {
        const auto numbers = split(operations, "|");
        modifier->OperationNo = SkillModifier::SeveralOperations;
        modifier->OperationsNo = List<std::string>(numbers.begin(), numbers.end());
    } else {
        modifier->OperationNo = OperationInfo->GetValueInt(1);
    }
    // When the constructor fixed the field, value 2 is the change itself and the index within the
    // field is 0.
    const bool isNamed = _fieldType == OperationFieldType::None;
    modifier->FieldType = isNamed ? OperationInfo->GetValueEnum<OperationFieldType>(2) : _fieldType;
    modifier->FieldIndex = isNamed ? OperationInfo->GetValueInt(4) : 0;
    modifier->Value = GetModifyValue();
    modifier->Init();
    // Stored before it is added, because adding announces it and can call OnModified on this same
    // object when firer and holder are one. The value is then found unchanged and the call ends
    // there.
    _modifierHolder = modifier;
    OperationInfo->Creature->SkillController->ModifierContainer->AddModifier(modifier);
}

void ModSkill::OnEnd() {
    // The member is emptied before the removal is announced, so an OnModified that arrives during
    // it finds nothing to recalculate.
    OperationInfo->Creature->SkillController->ModifierContainer->RemoveModifier(
        std::exchange(_modifierHolder, nullptr));
    if (const auto firer = GetFiredCreature()) {
        firer->SkillController->ModifierContainer->RemoveModifyListener(this);
    }
}

void ModSkill::OnModified(int skillIndex, int operationNo, OperationFieldType, int) {
    if (OperationInfo->BelongsTo(skillIndex, operationNo)) RecalculateOperationValue();
}
void ModSkill::RecalculateOperationValue() {
    if (!_modifierHolder) return;
    const std::string value = GetModifyValue();
    // Stopping at an equal value avoids needless announcements and keeps operations that modify
    // each other from going round once their values settle.
    if (equalsIgnoringCase(value, _modifierHolder->Value)) return;
    // The same object stays in the container, so it keeps its place in the order and does not
    // become the newest Set.
    _modifierHolder->Value = value;
    _modifierHolder->Init();
    OperationInfo->Creature->SkillController->ModifierContainer->AnnounceModified(*_modifierHolder);
}

// Numbers grow with the stacks: 50 with 3 stacks gives "150", and a count of 0 is taken as 1.
// Other text is passed on as it is. Enabled and Disabled both store "True", since the field
// already says which is meant.
std::string ModSkill::GetModifyValue() const {
    switch (_fieldType) {
        case OperationFieldType::None: {
            const std::string text = OperationInfo->GetValueString(3);
            const auto number = parseInt(text);
            return number ? toText(MultiplyStackCount(*number)) : text;
        }
        case OperationFieldType::Enabled:
        case OperationFieldType::Disabled:
            return "True";
        default:
            return toText(MultiplyStackCount(OperationInfo->GetValueInt(2)));
    }
}
