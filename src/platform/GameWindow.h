#pragma once
#include <memory>

#include "platform/Geometry.h"

class GlDevice;

/// The program's one window, with what the player does in it.
class GameWindow {
public:
    struct Form {
        Vec2 size{540, 960};
        bool isVisible = true;  // else it is drawn in memory only
    };
    explicit GameWindow(const Form& form);
    ~GameWindow();

    /// Hands what has happened to the game. In the background this waits until the player is back.
    void takeEvents();
    /// Waits until the next frame is due; gives the seconds since the last one.
    double waitForFrame();
    void show();

private:
    struct Handles;
    void measure();

    std::unique_ptr<Handles> _handles;
    std::unique_ptr<GlDevice> _device;
    double _lastFrame;
};
