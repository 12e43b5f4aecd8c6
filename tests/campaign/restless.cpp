// A player who touches and presses anything at any moment, leaves the game and comes back. Whatever was done,
// the battle must go on by itself afterwards:
//
//     restless_player [hours] [seed]
#include <unistd.h>

#include <filesystem>
#include <random>

#include "core/base/RandomSource.h"
#include "core/base/Text.h"
#include "platform/Camera.h"
#include "platform/Clock.h"
#include "platform/Element.h"
#include "platform/Files.h"
#include "platform/Input.h"
#include "platform/Log.h"
#include "platform/PointerTarget.h"
#include "platform/Runtime.h"
#include "platform/SceneLoad.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"
#include "player/RewardManager.h"

namespace {
// Pointers are numbered from 0 to 2. letGo lifts the same ones, so a finger added here is lifted
// there too.
constexpr int Fingers = 3;
constexpr Key Keys[] = {Key::Escape, Key::Return, Key::Left, Key::Right, Key::Up, Key::Down, Key::Menu};
constexpr Vec2 Windows[] = {{540, 960}, {1080, 2640}, {1920, 1080}, {200, 300}};

// The source of every choice here, so the same seed rolls the same numbers.
std::mt19937 dice;
// Gives 0 to below - 1. below must be above 0, so callers check for an empty list first.
int roll(int below) {
    return static_cast<int>(dice() % below);
}

// Aims at the middle of a random target in two of three cases, because blind points would seldom
// hit a button. Without a shown target, or in the third case, it takes any point in steps of a
// hundredth, up to 99 of 100.
Vec2 somewhere() {
    const auto targets = Runtime::get().top().allInChildren<PointerTarget>();
    const PointerTarget* target = targets.empty() ? nullptr : targets[roll(static_cast<int>(targets.size()))];
    const Element* element = target && target->object().isShown() ? target->object().get<Element>() : nullptr;
    if (!element || roll(3) == 0) {
        const Vec2 size = Screen::pixels();
        return {size.x * static_cast<float>(roll(100)) / 100, size.y * static_cast<float>(roll(100)) / 100};
    }
    const Rect rect = element->rect();
    const Vec3 middle{rect.x + rect.width / 2, rect.y + rect.height / 2, 0};
    return Camera::viewOf(Layer::Ui).toPixel(target->object().world().apply(middle).xy());
}

// Of 20 equal chances, five go to pausing, focus, window size, clock and a long frame, three to
// keys and twelve to touches. Nothing keeps order: a finger may rise that never came down.
void doAnything() {
    using enum InputEvent::Kind;
    constexpr InputEvent::Kind Touches[] = {PointerDown, PointerMove, PointerUp};
    switch (roll(20)) {
        case 0:
            return Runtime::get().appPaused(roll(2));
        case 1:
            return Runtime::get().appFocus(roll(2));
        case 2:
            return Screen::setWindow(Windows[roll(std::size(Windows))]);
        case 3:
            // Moves the clock by -50 to +49 hours, so time can also run backwards.
            return Clock::set(Clock::utc() + TimeSpan::seconds(3600.0 * (roll(100) - 50)));
        case 4:
            // A single frame of 0 to 9 s, in place of the usual Time::Step.
            return Runtime::get().frame(roll(10));
        case 5:
        case 6:
        case 7:
            return Input::feed({.kind = roll(2) ? KeyDown : KeyUp, .key = Keys[roll(std::size(Keys))]});
        default:
            Input::feed({.kind = Touches[roll(3)], .pointer = roll(Fingers), .position = somewhere()});
    }
}
// Lifts every finger and key, down or not, and ends pause and lost focus. Window size and clock
// stay as they were left; the battle must go on with them.
void letGo() {
    for (int i = 0; i < Fingers; ++i) Input::feed({.kind = InputEvent::PointerUp, .pointer = i});
    for (const Key key : Keys) Input::feed({.kind = InputEvent::KeyUp, .key = key});
    Runtime::get().appPaused(false);
    Runtime::get().appFocus(true);
}

bool monstersFallWithin(double seconds) {
    // Any change from this count is enough, and the wait ends at the first one.
    const int before = RewardManager::MonsterKillCount;
    for (const double end = Time::now() + seconds; Time::now() < end;) {
        Runtime::get().frame(Time::Step);
        if (RewardManager::MonsterKillCount != before) return true;
    }
    return false;
}

/// From the logo on.
bool playOnce() {
    resetProcess();
    // The process id keeps runs side by side out of each other's data. All starts of one run share
    // the folder.
    Files::setDataFolder(std::filesystem::temp_directory_path() / ("restless_player_" + toText(getpid())));
    // The game's own chance comes from dice as well, so the seed of the command line governs both.
    gameRandom().seed(dice());
    loadScene("Logo");
    for (int round = 0; round < 10; ++round) {
        // Up to 99 s, in which about every fifth frame brings something; a roll of 0 skips
        // straight to the check.
        for (const double end = Time::now() + roll(100); Time::now() < end;
             Runtime::get().frame(Time::Step)) {
            if (roll(5) == 0) doAnything();
        }
        // Must come before the wait, or a pause left on could pass for a stuck battle.
        letGo();
        if (!monstersFallWithin(100)) return false;
    }
    return failureCount() == 0;
}
}  // namespace

int main(int count, char** texts) {
    const double hours = count > 1 ? readFloat(texts[1]) : 4;
    dice.seed(count > 2 ? readInt(texts[2]) : 1);
    double seconds = 0;
    bool isRight = true;
    // Checked only between starts, so the last one may run past the hours. The first failure ends
    // the loop.
    while (isRight && seconds < hours * 3600) {
        isRight = playOnce();
        seconds += Time::now();
    }
    std::printf("%s after %.1f hours, %.0f s after the last start\n",
                isRight ? "All well" : "WRONG: stuck or failed", seconds / 3600, Time::now());
    std::filesystem::remove_all(Files::dataFolder());
    return isRight ? 0 : 1;
}
