#pragma once
#include <string>

/// A short message in the middle of the screen.
class CenterMessage {
public:
    static void Open(const std::string& text, float seconds);
};
