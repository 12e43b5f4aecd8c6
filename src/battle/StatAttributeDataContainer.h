#pragma once
#include "core/base/Dictionary.h"

struct StatAttributeData;

/// How each stat is counted and shown.
class StatAttributeDataContainer {
public:
    Dictionary<std::string, Shared<StatAttributeData>> AddData();
};
