#pragma once
#include <string>

#include "core/base/List.h"
#include "skill/operations/OperationFieldType.h"

/// One change of one field of skills or of their operations.
struct SkillModifier {
    /// Bits, so that several can be looked for at once.
    enum class ModifyType : int32_t { None = 0, Set = 1, Add = 2, Sub = 4, Multi = 8, All = 15 };
    /// OperationNo when OperationsNo names them.
    static constexpr int SeveralOperations = 99;

    ModifyType Type{};
    int SkillIndex = 0;              // 0: every skill
    int OperationNo = 0;             // 0: the skill itself and every operation
    List<std::string> OperationsNo;  // several, when OperationNo names none
    OperationFieldType FieldType{};
    int FieldIndex = 0;
    std::string Value;
    int64_t NumberValue = 0;

    /// After every change of the value.
    void Init();
    bool Has(ModifyType modifyType) const { return numberOf(Type) & numberOf(modifyType); }
    bool Concerns(int skillIndex, int operationNo, OperationFieldType fieldType, int valueIndex) const;
};

class ISkillModifyListener {
public:
    virtual ~ISkillModifyListener() = default;
    virtual void OnModified(int skillIndex, int operationNo, OperationFieldType fieldType,
                            int fieldIndex) = 0;
};
