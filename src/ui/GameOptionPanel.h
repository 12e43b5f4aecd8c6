#pragma once
#include "core/base/Dictionary.h"
#include "platform/Component.h"

enum class OptionFunctionType : int32_t;

/// The options' own page in their window.
class GameOptionPanel : public Component {
public:
    Dictionary<OptionFunctionType, List<int>> UserOptionSetting;
};
