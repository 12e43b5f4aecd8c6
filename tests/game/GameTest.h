#pragma once
#include <gtest/gtest.h>

#include <filesystem>
#include <string>
#include <vector>

#include "platform/Camera.h"
#include "platform/Clock.h"
#include "platform/Element.h"
#include "platform/Files.h"
#include "platform/Input.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

/// Every test begins with a process as new. Each frame lasts 0.02 s and holds one fixed step, so results
/// do not depend on the machine. A failure that a callback threw fails the test that did not ask for it.
class GameTest : public testing::Test {
protected:
    GameTest();
    ~GameTest() override;
    /// `PICTURES=build/pictures game_tests --gtest_filter=...` shows what each test ends with.
    void TearDown() override;

    /// The device's kept folder, of this test alone.
    static std::string dataFolder();

    /// The packed assets lie in the kept folder, as after a download.
    static void linkPackedAssets() {
        std::filesystem::create_directories(dataFolder());
        std::filesystem::create_directory_symlink(Files::appFolder() + "/Datas", dataFolder() + "/Datas");
    }

    void advance(double seconds) {
        for (int i = 0, frames = static_cast<int>(seconds / Time::Step + 0.5); i < frames; ++i) {
            Runtime::get().frame(Time::Step);
        }
    }
    void frame() { advance(Time::Step); }

    // Fingers and keys, as the player would use them. Points are pixels of a screen of 1080 x 1920.
    void press(Vec2 point) { feed(InputEvent::PointerDown, point); }
    void drag(Vec2 point) { feed(InputEvent::PointerMove, point); }
    void release(Vec2 point) { feed(InputEvent::PointerUp, point); }
    void touch(Vec2 point) {
        press(point);
        release(point);
    }
    void touch(const Component& component) { touch(pointOf(component)); }
    void key(Key key) {
        Input::feed({.kind = InputEvent::KeyDown, .key = key});
        frame();
        Input::feed({.kind = InputEvent::KeyUp, .key = key});
        frame();
    }
    /// The middle of the element that a component stands on.
    static Vec2 pointOf(const Component& component) {
        const Rect rect = component.object().get<Element>()->rect();
        const Vec3 middle{rect.x + rect.width / 2, rect.y + rect.height / 2, 0};
        return Camera::viewOf(Layer::Ui).toPixel(component.object().world().apply(middle).xy());
    }

    /// For a test that provokes failures: what was thrown since, and the list is empty again.
    std::vector<std::string> takeFailures() { return std::exchange(failures, {}); }

    std::vector<std::string> failures;

private:
    void feed(InputEvent::Kind kind, Vec2 point) {
        Input::feed({.kind = kind, .position = point});
        frame();
    }
};
