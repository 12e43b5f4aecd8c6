/*
 * Lets OperationController begin, tick and end an operation without knowing what it does.
 */
#pragma once
#include "core/base/Shared.h"

struct OperationInfo;

/// What a live operation does.
class IOperationRuntime {
public:
    virtual ~IOperationRuntime() = default;
    virtual void Init(const Shared<OperationInfo>& operationInfo) = 0;
    virtual void Begin() = 0;
    virtual void End() = 0;
    virtual void Tick() = 0;
};
