/*
 * Declares a window that hands BaseWindow its own windowType and takes rewards by reference.
 */
#pragma once
#include "ui/BaseWindow.h"

struct RewardResult;

/// An ordeal is passed.
class ChapterOrdealClearWindow : public BaseWindow {
public:
    ChapterOrdealClearWindow() : BaseWindow(windowType::ChapterOrdealClearWindow) {}

    void SetResultWindowData(const List<Shared<RewardResult>>& rewards);
};
