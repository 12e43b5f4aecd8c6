#pragma once
#include "ui/BaseWindow.h"

struct MoonTrialData;

/// The hero has reached the next moon.
class TrialResultWindow : public BaseWindow {
public:
    TrialResultWindow() : BaseWindow(windowType::trialResult) {}

    void SetTrialResultWindow(const Shared<MoonTrialData>& row);
};
