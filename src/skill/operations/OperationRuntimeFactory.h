#pragma once

/// Makes the runtimes of skill operations.
class OperationRuntimeFactory {
public:
};
