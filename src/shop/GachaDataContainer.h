#pragma once
#include "core/base/Dictionary.h"

enum class EGachaType : int32_t;

/// The draws, their levels and gauges.
class GachaDataContainer {
public:
    void Init();
    void SetUserGaugeData(const Dictionary<std::string, std::string>& userData);
    int GetGachaLevel(EGachaType type);
};
