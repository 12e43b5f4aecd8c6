#pragma once
#include <cstdint>

enum class OperationFieldType : int32_t;

/// What changes a creature's skills.
class SkillModifierContainer {
public:
    int GetModifiedInt(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex,
                       int originalValue);
};
