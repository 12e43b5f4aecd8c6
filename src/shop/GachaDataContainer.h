#pragma once
#include "core/base/Dictionary.h"

/// The draws, their levels and gauges.
class GachaDataContainer {
public:
    void Init();
    void SetUserGaugeData(const Dictionary<std::string, std::string>& userData);
};
