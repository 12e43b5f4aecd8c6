#pragma once
#include "core/base/Shared.h"

class IOperationRuntime;
enum class OperationType : int32_t;

/// Makes what an operation does, by its type.
class OperationRuntimeFactory {
public:
    /// None for the types that do nothing.
    Shared<IOperationRuntime> Create(OperationType operationType) const;
};
