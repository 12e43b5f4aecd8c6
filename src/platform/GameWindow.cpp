/*
 * Opens the SDL window with its OpenGL context and passes what SDL reports on to Input, Runtime
 * and App. The constructor prepares display, window, context and device in that order, as each
 * needs the one before it. takeEvents measures the window and empties SDL's queue into
 * Handles::take, while waitForFrame keeps the pace and show swaps the buffers. Mouse and finger
 * positions become screen pixels with y counted upwards, and the mouse shares pointer number 0
 * with the first finger.
 */
#include "platform/GameWindow.h"

#include <SDL.h>

#include <chrono>
#include <thread>

#include "core/base/Failure.h"
#include "platform/App.h"
#include "platform/GlDevice.h"
#include "platform/Input.h"
#include "platform/Runtime.h"
#include "platform/Screen.h"

namespace {
double seconds() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

Key keyOf(SDL_Keycode code) {
    switch (code) {
        case SDLK_AC_BACK:
            return Key::Escape;
        case SDLK_UP:
            return Key::Up;
        case SDLK_DOWN:
            return Key::Down;
        case SDLK_LEFT:
            return Key::Left;
        case SDLK_RIGHT:
            return Key::Right;
        case SDLK_HOME:
            return Key::Home;
        case SDLK_END:
            return Key::End;
        case SDLK_MENU:
            return Key::Menu;
        case SDLK_KP_ENTER:
            return Key::Return;
        case SDLK_LSHIFT:
        case SDLK_RSHIFT:
            return Key::Shift;
        case SDLK_LCTRL:
        case SDLK_RCTRL:
            return Key::Control;
        default:
            // Codes below 128 are taken over as they are, so a letter key arrives as its
            // lower-case ASCII code, a as 97.
            return code < 128 ? Key(code) : Key::None;
    }
}

/// Fingers come with numbers of any size; the game counts them from 0.
struct Fingers {
    std::vector<SDL_FingerID> down;
    int find(SDL_FingerID id) {
        for (size_t i = 0; i < down.size(); ++i) {
            if (down[i] == id) return int(i);
        }
        return -1;
    }
    // Takes a free slot before adding one, which keeps the other fingers' numbers: with 0 and 1
    // down, 0 is lifted and the next finger becomes 0 while 1 stays 1.
    int add(SDL_FingerID id) {
        const int free = find(Free);
        if (free < 0) {
            down.push_back(id);
            return int(down.size()) - 1;
        }
        down[free] = id;
        return free;
    }
    static constexpr SDL_FingerID Free = -1;
};
}  // namespace

struct GameWindow::Handles {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    Fingers fingers;
    bool isAway = false;

    // The context goes before its window, and the window before the video system. This also runs
    // when the GameWindow constructor throws, since _handles is complete by then.
    ~Handles() {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    // One attempt with one kind of context. The attributes must be set before the window is made;
    // a failed attempt leaves window and context null, ready for the next.
    bool open(const Form& form, int profile, int version) {
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, profile);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, version);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
        window = SDL_CreateWindow("Duskward", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                  int(form.size.x), int(form.size.y),
                                  SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (window) context = SDL_GL_CreateContext(window);
        if (!context && window) SDL_DestroyWindow(std::exchange(window, nullptr));
        return context;
    }
    /// From 0..1 of the window, its top left first, to pixels of the screen.
    static Vec2 pixel(float x, float y) {
        const Vec2 size = Screen::pixels();
        // SDL counts y from the top, the screen from the bottom: y 0.25 of 960 pixels becomes 720.
        return {x * size.x, (1 - y) * size.y};
    }
    Vec2 mousePixel(int x, int y) const {
        int width = 1, height = 1;
        SDL_GetWindowSize(window, &width, &height);
        // Mouse positions are in window units, which can be larger than pixels. Half a unit is
        // added to hit its middle: x 0 in a window 540 wide and 1080 pixels across gives pixel 1.
        return pixel((float(x) + 0.5f) / float(width), (float(y) + 0.5f) / float(height));
    }
    void take(const SDL_Event& event);
    void takeFinger(const SDL_TouchFingerEvent& event);
};

GameWindow::GameWindow(const Form& form) : _handles(std::make_unique<Handles>()) {
    // SDL chooses the video driver while it starts, so this hint must come before
    // SDL_InitSubSystem.
    if (!form.isVisible) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) fail(std::string("there is no display: ") + SDL_GetError());
    // What phones have; some desktops know only their own kind.
    if (!_handles->open(form, SDL_GL_CONTEXT_PROFILE_ES, 3) &&
        !_handles->open(form, SDL_GL_CONTEXT_PROFILE_ES, 2) && !_handles->open(form, 0, 2)) {
        fail(std::string("no window can be drawn in: ") + SDL_GetError());
    }
    SDL_GL_SetSwapInterval(form.isVisible ? 1 : 0);
    measure();
    _device = std::make_unique<GlDevice>();
    _lastFrame = seconds();
}

// Stands here because Handles and GlDevice must be complete types to be deleted. Members go in
// reverse order, so the device ends while the context still exists.
GameWindow::~GameWindow() = default;

void GameWindow::measure() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(_handles->window, &width, &height);
    Screen::setWindow({float(width), float(height)});
}

void GameWindow::takeEvents() {
    measure();
    // SDL is told only when the wish to type and its own state differ, not in every call.
    if (Input::isTyping() != bool(SDL_IsTextInputActive())) {
        Input::isTyping() ? SDL_StartTextInput() : SDL_StopTextInput();
    }
    SDL_Event event;
    while (SDL_PollEvent(&event)) _handles->take(event);
    // SDL_WaitEvent sleeps until something arrives, so no frames run while the app is away. The
    // return to the foreground leaves the loop, and so does the end of the app.
    while (_handles->isAway && !App::isEnding()) {
        if (SDL_WaitEvent(&event)) _handles->take(event);
    }
}

void GameWindow::Handles::take(const SDL_Event& event) {
    switch (event.type) {
        case SDL_QUIT:
            App::quit();
            break;
        case SDL_APP_WILLENTERBACKGROUND:
            isAway = true;
            Runtime::get().appPaused(true);
            break;
        case SDL_APP_DIDENTERFOREGROUND:
            isAway = false;
            Runtime::get().appPaused(false);
            break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) Runtime::get().appFocus(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Runtime::get().appFocus(false);
            break;
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            Input::feed({event.type == SDL_KEYDOWN ? InputEvent::KeyDown : InputEvent::KeyUp,
                         0,
                         {},
                         keyOf(event.key.keysym.sym),
                         {}});
            break;
        case SDL_TEXTINPUT:
            Input::feed({InputEvent::Text, 0, {}, Key::None, event.text.text});
            break;
        case SDL_TEXTEDITING:
            Input::feed({InputEvent::Composition, 0, {}, Key::None, event.edit.text});
            break;
        case SDL_MOUSEMOTION:
            // SDL also makes mouse events out of touches. They are dropped here and at the
            // buttons, as the finger events already bring the same touch.
            if (event.motion.which == SDL_TOUCH_MOUSEID) break;
            Input::feed({InputEvent::PointerMove, 0, mousePixel(event.motion.x, event.motion.y), {}, {}});
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) break;
            Input::feed({event.type == SDL_MOUSEBUTTONDOWN ? InputEvent::PointerDown : InputEvent::PointerUp,
                         0,
                         mousePixel(event.button.x, event.button.y),
                         {},
                         {}});
            break;
        case SDL_MOUSEWHEEL:
            Input::feed({InputEvent::Wheel, 0, {event.wheel.preciseX, event.wheel.preciseY}, {}, {}});
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            takeFinger(event.tfinger);
            break;
        default:
            break;
    }
}

void GameWindow::Handles::takeFinger(const SDL_TouchFingerEvent& event) {
    const bool isNew = event.type == SDL_FINGERDOWN;
    const int pointer = isNew ? fingers.add(event.fingerId) : fingers.find(event.fingerId);
    if (pointer < 0) return;
    // The slot is free for the next finger from here on, but the local number still goes out with
    // the release.
    if (event.type == SDL_FINGERUP) fingers.down[pointer] = Fingers::Free;
    const auto kind = isNew                        ? InputEvent::PointerDown
                      : event.type == SDL_FINGERUP ? InputEvent::PointerUp
                                                   : InputEvent::PointerMove;
    Input::feed({kind, pointer, pixel(event.x, event.y), {}, {}});
}

double GameWindow::waitForFrame() {
    // At 60 frames a second, 10 ms of work leave about 6.7 ms to sleep. A late frame does not
    // sleep, and the next one is counted from its end, so lost time is not caught up.
    const double due = _lastFrame + 1.0 / Screen::frameRate();
    const double early = due - seconds();
    if (early > 0) std::this_thread::sleep_for(std::chrono::duration<double>(early));
    const double now = seconds();
    return now - std::exchange(_lastFrame, now);
}

void GameWindow::show() {
    SDL_GL_SwapWindow(_handles->window);
}
