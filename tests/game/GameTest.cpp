/*
 * Gives each test a fresh process state, a fixed clock and a folder of its own, and collects what
 * callbacks throw so that the destructor can fail the test for it.
 */
#include "GameTest.h"

#include <sys/wait.h>
#include <unistd.h>

#include "platform/GameWindow.h"
#include "platform/GlDevice.h"

GameTest::GameTest() {
    resetProcess();
    Clock::set(DateTime(2026, 1, 5, 12, 0));
    Files::setDataFolder(dataFolder());
    setFailureReader([this](std::string_view where, const std::exception& failure) {
        failures.push_back(std::string(where) + ": " + failure.what());
    });
}
GameTest::~GameTest() {
    EXPECT_EQ(failures, std::vector<std::string>()) << "a callback failed";
    // The reader holds a pointer to this test, so it must go before the test does.
    setFailureReader(nullptr);
    resetProcess();
    std::filesystem::remove_all(dataFolder());
}

void GameTest::TearDown() {
    const char* folder = std::getenv("PICTURES");
    // A test that opened a device itself is left out.
    if (!folder || GlDevice::get()) return;
    // In a process of its own: pictures that all tests share must not remember this device.
    if (const pid_t drawing = fork()) {
        waitpid(drawing, nullptr, 0);
        return;
    }
    // An exception ends the child here instead of reaching the test runner, and _exit keeps it
    // from running the remaining tests a second time.
    [&]() noexcept {
        GameWindow window({.isVisible = false});
        frame();
        const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
        std::filesystem::create_directories(folder);
        GlDevice::get()->saveWindow(std::string(folder) + "/" + test.test_suite_name() + "." + test.name() +
                                    ".png");
        _exit(0);
    }();
}

std::string GameTest::dataFolder() {
    // The process id keeps test runs side by side apart.
    return testing::TempDir() + "game_test_" + std::to_string(::getpid());
}
