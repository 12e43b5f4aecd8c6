#pragma once
#include "core/base/List.h"

/// What whoever opens a window hands to it. Each window says which entries it reads.
struct IBaseWindowParameter {
    List<int64_t> ParameterInt64;
    List<int32_t> ParameterInt;
    List<std::string> ParameterString;
    List<bool> ParameterBool;
};

/// What the window manager calls.
class IBaseWindow {
public:
    virtual ~IBaseWindow() = default;
    virtual void OpenWindow(const Shared<IBaseWindowParameter>& Parameter) = 0;
    virtual void CloseWindow() = 0;
};
