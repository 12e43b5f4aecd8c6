#pragma once
#include "platform/Geometry.h"

/// The picture that the player sees, in portrait. Its pixels count from the lower left corner.
struct Screen {
    /// Every screen shows at least this many design units; one of other proportions shows more around it.
    static constexpr Vec2 Design{1080, 1920};

    static Vec2 pixels();
    /// The whole screen in design units.
    static Vec2 designSize();
    static float pixelsPerDesignUnit();

    static void setFrameRate(int framesPerSecond);
    static int frameRate();
    /// How finely a screen with more pixels than the design is drawn: 1 is the design's own width.
    static void setResolutionFactor(float factor);
    /// The device does not dim or lock the screen.
    static void keepAwake();

    /// The window's real pixels; tests and the app loop set them.
    static void setWindow(Vec2 pixels);
    static Vec2 window();
};
