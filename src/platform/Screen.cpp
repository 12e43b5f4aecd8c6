/*
 * Holds the window size and drawing settings and derives the drawn size and the design scale from
 * them on each call.
 */
#include "platform/Screen.h"

#include <SDL_video.h>

#include <algorithm>

#include "core/base/Static.h"

namespace {
struct State {
    Vec2 window = Screen::Design;
    int frameRate = 60;
    float resolutionFactor = 1;
};
Static<State> state;
}  // namespace

Vec2 Screen::pixels() {
    // The shorter side is capped and the other follows in proportion. At factor 1 a window of 1440
    // by 3200 gives 1080 by 2400, hence 1 pixel per unit and a design size of 1080 by 2400.
    const float most = Design.x * state->resolutionFactor;
    const Vec2 window = state->window;
    const float narrow = std::min(window.x, window.y);
    if (narrow <= most) return window;
    return {std::round(window.x * most / narrow), std::round(window.y * most / narrow)};
}
float Screen::pixelsPerDesignUnit() {
    const Vec2 size = pixels();
    return std::min(size.x / Design.x, size.y / Design.y);
}
Vec2 Screen::designSize() {
    return pixels() * (1 / pixelsPerDesignUnit());
}

void Screen::setFrameRate(int framesPerSecond) {
    state->frameRate = std::max(1, framesPerSecond);
}
int Screen::frameRate() {
    return state->frameRate;
}
void Screen::setResolutionFactor(float factor) {
    state->resolutionFactor = std::clamp(factor, 0.25f, 4.0f);
}
void Screen::keepAwake() {
    SDL_DisableScreenSaver();
}

void Screen::setWindow(Vec2 pixels) {
    // A side of at least 1 keeps the scale above zero, by which designSize() divides.
    state->window = {std::max(1.0f, pixels.x), std::max(1.0f, pixels.y)};
}
Vec2 Screen::window() {
    return state->window;
}
