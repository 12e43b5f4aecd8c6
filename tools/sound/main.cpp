// Turns recipes and notes into the sounds and the music of the game.
//
//     sound recipes RECIPES... --to FOLDER     every sound as FOLDER/<name>.ogg
//     sound music WAV TICKS TO                 ...
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>

#include "sound/Layers.h"
#include "sound/WriteOgg.h"

namespace {
std::string readFile(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    std::ostringstream text;
    text << file.rdbuf();
    if (!file) throw std::runtime_error("cannot read " + path.string());
    return text.str();
}

/// Leaves files alone that would stay the same, so that nothing is packed again without need.
void writeFile(const std::filesystem::path& path, const std::string& data) {
    if (std::filesystem::exists(path) && readFile(path) == data) return;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream file(path, std::ios::binary);
    if (!(file << data).flush()) throw std::runtime_error("cannot write " + path.string());
}

std::vector<float> interleaved(const Stereo& sound) {
    std::vector<float> samples;
    samples.reserve(2 * sound.size());
    for (size_t i = 0; i < sound.size(); ++i) {
        samples.push_back(sound.left[i]);
        samples.push_back(sound.right[i]);
    }
    return samples;
}

void makeSounds(const std::filesystem::path& from, const std::filesystem::path& to) {
    std::vector<Recipe> recipes;
    std::map<std::string, RecipeLine> speakers;
    for (const auto& entry : std::filesystem::directory_iterator(from)) {
        if (entry.path().extension() != ".sounds") continue;
        for (Recipe& recipe : readRecipes(entry.path().string(), readFile(entry.path()))) {
            if (!recipe.lines.empty() && recipe.lines[0].kind == "speaker") {
                speakers.emplace(recipe.name, recipe.lines[0]);
            } else {
                recipes.push_back(std::move(recipe));
            }
        }
    }
    for (const Recipe& recipe : recipes) {
        writeFile(to / (recipe.name + ".ogg"),
                  writeOgg(interleaved(renderRecipe(recipe, speakers)), 2, 0.4f));
    }
}
}  // namespace

int main(int argc, char** argv) try {
    const std::vector<std::string> words(argv + 1, argv + argc);
    if (words.size() == 3 && words[0] == "sounds") {
        makeSounds(words[1], words[2]);
        return 0;
    }
    std::cerr << "sound sounds FOLDER TO\n";
    return 2;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << '\n';
    return 1;
}
