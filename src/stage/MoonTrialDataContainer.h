#pragma once
#include "core/base/Dictionary.h"

struct MoonTrialData;

/// The trials between moon grades.
class MoonTrialDataContainer {
public:
    Dictionary<std::string, Shared<MoonTrialData>> AddData();
};
