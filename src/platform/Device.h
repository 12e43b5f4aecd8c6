#pragma once
#include <cstdint>
#include <string_view>

enum class Language : int32_t;

/// What the game knows of the device that it runs on.
struct Device {
    /// That of its system; Unknown when the game has no texts in it.
    static Language language();
    static void setLanguage(Language language);
    static bool hasNetwork();
    /// For tests.
    static void setNetwork(bool isThere);
    /// Of this program, in bytes.
    static int64_t usedMemory();
};

/// What reaches the developers when something failed on a player's device. Failures come by themselves, see
/// reportFailure(). Until there is a service for them, the log takes it.
struct CrashReports {
    static void log(std::string_view text);
};

/// Tells what brought the player here how far it led. Until there is such a service, the log takes it.
struct Attribution {
    static void send(std::string_view event);
};
