#pragma once
#include "skill/operations/BaseOperationRuntime.h"

class GetHeal : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual void GetInstantHealInfo(int64_t& amount, bool& isPercent);
};
