/*
 * Runs the program from its options to its exit code. main reads the options, and play opens the
 * window, prepares bundles and sound, loads a scene and repeats frames until App or the options
 * end it. A failure in play comes back to main, which prints it and returns 1.
 */
#include <SDL_main.h>
#include <SDL_messagebox.h>
#include <unistd.h>

#include <cstdio>

#include "boot/BuiltBundles.h"
#include "platform/App.h"
#include "platform/DeveloperOptions.h"
#include "platform/Runtime.h"
#include "platform/SceneLoad.h"
#include "platform/Sound.h"
#include "stage/CampaignDungeonManager.h"

namespace {
void beginWithStage(const std::string& stage) {
    const auto numbers = split(stage, "-");
    if (numbers.size() != 2) fail("a stage is written 2-5, not " + stage);
    CampaignDungeonManager::FirstStage = {readInt(numbers[0]), readInt(numbers[1])};
}

int play(DeveloperOptions& options) try {
    GameWindow window(options.window);
    copyBuiltBundles();  // a full disk shows here, not in the middle of the game
    if (options.window.isVisible) mixer.openDevice();
    if (!options.stage.empty()) beginWithStage(options.stage);
    // A named scene wins over a stage; with neither, the game starts at Logo.
    loadScene(!options.scene.empty() ? options.scene : options.stage.empty() ? "Logo" : "RezurUzo");
    while (!App::isEnding() && !options.isOver()) {
        const double seconds = options.frameSeconds(window);
        window.takeEvents();
        options.beforeFrame();
        Runtime::get().frame(seconds);
        options.afterFrame();
        window.show();
    }
    Runtime::get().appQuit();
    mixer.closeDevice();
    return options.exitCode();
} catch (const std::exception& failure) {
    // Most players see no console.
    if (options.window.isVisible) {
        // The window is already gone here: a function try block destroys the locals of its body
        // before the handler runs. options is a reference and still valid.
        SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Duskward", failure.what(), nullptr);
    }
    throw;
}
}  // namespace

int main(int count, char** texts) {
    int exitCode = 1;
    try {
        DeveloperOptions options(count, texts);
        if (options.help) {
            std::puts(DeveloperOptions::helpText());
            return 0;
        }
        exitCode = play(options);
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
    if (App::isRestarting()) {
        sleep(1);
        // execv returns only when it fails; then the program ends with exitCode.
        execv("/proc/self/exe", texts);
    }
    return exitCode;
}
