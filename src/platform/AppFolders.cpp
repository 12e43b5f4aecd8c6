/*
 * Finds the folders for the player's data and for the program's assets. Both are kept after the
 * first request, but the data folder can be replaced through setDataFolder.
 */
#include <SDL.h>

#include <filesystem>

#include "core/base/Failure.h"
#include "core/base/Static.h"
#include "platform/Files.h"

namespace {
std::string take(char* path) {
    // SDL gives null on failure, and a string can't be made from that.
    if (!path) fail(std::string("the device names no folder: ") + SDL_GetError());
    std::string text = path;
    SDL_free(path);
    while (text.size() > 1 && text.back() == '/') text.pop_back();
    return text;
}

Static<std::string> chosenDataFolder;
}  // namespace

const std::string& Files::dataFolder() {
    std::string& folder = chosenDataFolder;
    // A folder set earlier is kept, and SDL is not asked.
    if (folder.empty()) folder = take(SDL_GetPrefPath("Lantern Fox", "Duskward"));
    return folder;
}

void Files::setDataFolder(std::string folder) {
    chosenDataFolder = std::move(folder);
}

// Beside the program, or above it where it was built.
const std::string& Files::appFolder() {
    static const std::string folder = [] {
        const std::filesystem::path program = take(SDL_GetBasePath());
        for (std::filesystem::path above = program;; above = above.parent_path()) {
            if (exists(above / "assets" / "Resources")) return std::string(above / "assets");
            // The root is its own parent, so the climb ends there.
            if (above == above.parent_path()) fail("no assets beside " + std::string(program));
        }
    }();
    return folder;
}
