/*
 * Declares a window that gives BaseWindow its own windowType when constructed.
 */
#pragma once
#include "ui/BaseWindow.h"

/// A new companion.
class GetFriendWindow : public BaseWindow {
public:
    GetFriendWindow() : BaseWindow(windowType::GetFriendWindow) {}

    void SetResultWindowData(int friendIndex);
};
