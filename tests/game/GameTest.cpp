#include "GameTest.h"

#include <sanitizer/lsan_interface.h>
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
    setFailureReader(nullptr);
    resetProcess();
    std::filesystem::remove_all(dataFolder());
}

void GameTest::TearDown() {
    const char* folder = std::getenv("PICTURES");
    if (!folder || GlDevice::get()) return;
    __lsan::ScopedDisabler quiet;  // the driver keeps what it once had
    GameWindow window({.isVisible = false});
    frame();
    const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
    std::filesystem::create_directories(folder);
    GlDevice::get()->saveWindow(std::string(folder) + "/" + test.test_suite_name() + "." + test.name() +
                                ".png");
}

std::string GameTest::dataFolder() {
    return testing::TempDir() + "game_test_" + std::to_string(::getpid());
}
