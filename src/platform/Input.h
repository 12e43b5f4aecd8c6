#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Enum.h"
#include "platform/Geometry.h"

/// Letters and digits are their characters in lower case: `Key('a')`.
NAMED_ENUM(Key, None, Backspace = 8, Tab = 9, Return = 13, Escape = 27, Space = 32, Delete = 127, Up = 273,
           Down = 274, Right = 275, Left = 276, Home = 278, End = 279, Shift = 304, Control = 306, Menu = 319)

/// One thing that the player did. Points are pixels of the screen from its lower left corner.
struct InputEvent {
    enum Kind { PointerDown, PointerMove, PointerUp, Wheel, KeyDown, KeyUp, Text, Composition };
    Kind kind;
    int pointer = 0;  // a finger; 0 is the first one, or the mouse
    Vec2 position;    // Wheel: the turns
    ::Key key = ::Key::None;
    std::string text;  // typed, or still being composed
};

/// What the player does. A press counts as "went down in this frame" until a frame with a fixed step has
/// passed, so that every press is seen in fixed steps; read presses there.
struct Input {
    static bool wentDown(Key key);
    /// Any key, button or touch.
    static bool anyWentDown();
    static bool pointerWentDown();
    static Vec2 pointerPosition();
    static bool isDown(Key key);
    /// "Horizontal" or "Vertical": -1, 0 or 1.
    static float axis(std::string_view name);

    /// Whether keys write text; the device then shows its keyboard.
    static bool isTyping();
    static void setTyping(bool typing);

    /// Everything since the last frame, in order, for elements that follow touches and typing.
    static const std::vector<InputEvent>& events();
    /// Hands in what the next frame will see: the window, a developer's script and tests do.
    static void feed(InputEvent event);
};
