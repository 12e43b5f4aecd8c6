#pragma once
#include <string>

#include "core/base/Enum.h"

NAMED_ENUM(Platform, Desktop, Android, Ios)

/// The program as the device sees it.
struct App {
    static ::Platform platform();
    /// In the device's own browser or store.
    static void openAddress(const std::string& address);
    /// After the present frame.
    static void quit();
    /// At once: nothing that waits is done or sent.
    [[noreturn]] static void endNow();
    /// Ends the program and starts it again a second later; where that cannot be, it only ends.
    static void restart();

    static bool isEnding();
    static bool isRestarting();
};
