#pragma once
#include <optional>
#include <string>
#include <vector>

#include "platform/GameWindow.h"
#include "platform/Input.h"

/// What developers ask of the program on its command line; the game itself knows nothing of it.
class DeveloperOptions {
public:
    /// An option that cannot be understood throws.
    DeveloperOptions(int count, char** texts);

    GameWindow::Form window;
    std::string scene;  // empty: the game's first one
    std::string stage;  // "2-5"; empty: where the player left off
    bool help = false;
    static const char* helpText();

    /// Hands in the touches and keys that are due, and makes the calls.
    void beforeFrame();
    /// Of the next frame, which lasts so long on the player's clock.
    double frameSeconds(GameWindow& window) const;
    /// Writes the pictures that are due.
    void afterFrame();
    bool isOver() const;
    /// Of the program: a run of a bounded time fails when a callback failed.
    int exitCode() const;

private:
    struct Touch {
        double at;
        InputEvent event;
    };
    struct Moment {
        double at;
        std::string text;
    };
    static void makeDue(std::vector<Moment>& all, void (*make)(const std::string&));
    void readTouch(double at, const std::string& text);

    double _seconds = 0;           // 0: until the player ends it
    std::optional<double> _speed;  // 0: as fast as it goes
    std::vector<Touch> _touches;
    std::vector<Moment> _calls;        // "Class.Operation" or "Class.Operation(constant)"
    std::vector<Moment> _screenshots;  // files
};
