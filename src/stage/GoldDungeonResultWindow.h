#pragma once
#include "ui/BaseWindow.h"

/// What the gold dungeon has paid.
class GoldDungeonResultWindow : public BaseWindow {
public:
    GoldDungeonResultWindow() : BaseWindow(windowType::GoldDungeonResultWindow) {}

    void SetResultWindowData(const std::string& gold, const std::string& exp, int killCount);
};
