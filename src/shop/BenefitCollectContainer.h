#pragma once
#include <string>

/// The benefit collections.
class BenefitCollectContainer {
public:
    void InitManager();
    void ApplyBenefitData(const std::string& data);
};
