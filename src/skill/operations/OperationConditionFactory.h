#pragma once

/// Makes the conditions of skill operations.
class OperationConditionFactory {
public:
};
