#include "skill/operations/SkillModifierContainer.h"

#include "platform/NotBuilt.h"

int SkillModifierContainer::GetModifiedInt(int, int, OperationFieldType, int, int originalValue) {
    NOT_BUILT("SkillModifierContainer::GetModifiedInt");
    return originalValue;
}
