// Makes the sounds and the music of the game from their recipes and scores:
//
//     sound PROJECT STAMP
//
// A file that was made from the same text by the same tool is left alone, whichever build made it.
#include <atomic>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <mutex>
#include <set>
#include <sstream>
#include <thread>

#include "sound/Layers.h"
#include "sound/Music.h"
#include "sound/WriteOgg.h"

namespace {
namespace fs = std::filesystem;
using namespace synthesis;

struct Job {
    std::string name;      // the path by which the game asks for it
    std::string madeFrom;  // all that its sound depends on, in short
    // Called only if the made file is out of date. It runs on a worker thread after the function
    // that built it has returned, so it must own or share what it uses.
    std::function<Stereo()> render;
};

std::string readFile(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    std::ostringstream text;
    text << file.rdbuf();
    // Asks file and not text: copying an empty file sets the fail bit of text, yet it is a valid
    // read and gives an empty string.
    if (!file) throw std::runtime_error("cannot read " + path.string());
    return text.str();
}

std::vector<fs::path> filesIn(const fs::path& folder, const std::string& ending) {
    std::vector<fs::path> all;
    for (const auto& entry : fs::recursive_directory_iterator(folder)) {
        if (entry.path().string().ends_with(ending)) all.push_back(entry.path());
    }
    // The order of a directory walk is unspecified. Sorting keeps the joined texts, and so their
    // digests, the same from run to run.
    std::sort(all.begin(), all.end());
    return all;
}

// The same hash as in the seeding of Noise. It only tells texts apart, and leading zeros are left
// out.
std::string digest(const std::string& text) {
    uint64_t hash = 0xcbf29ce484222325;
    for (const char c : text) hash = (hash ^ static_cast<uint8_t>(c)) * 0x100000001b3;
    std::ostringstream hex;
    hex << std::hex << hash;
    return hex.str();
}

std::vector<Job> soundJobs(const fs::path& folder, const std::string& tool) {
    std::vector<Recipe> recipes;
    // Shared, since the render functions of the jobs outlive this call. Jobs are built only after
    // all files are read, because a speaker may stand in a later file than the recipe that calls
    // it.
    const auto speakers = std::make_shared<std::map<std::string, RecipeLine>>();
    std::string speakerTexts;
    for (const fs::path& file : filesIn(folder, ".sounds")) {
        for (Recipe& recipe : readRecipes(file.string(), readFile(file))) {
            if (!recipe.lines.empty() && recipe.lines[0].kind == "speaker") {
                // The first speaker of a name wins; the texts of later ones still count in the
                // digest.
                speakers->emplace(recipe.name, recipe.lines[0]);
                speakerTexts += recipe.text;
            } else {
                recipes.push_back(std::move(recipe));
            }
        }
    }
    std::vector<Job> jobs;
    for (const Recipe& recipe : recipes) {
        // Only recipes that contain a call take the speakers into their digest, so a changed
        // speaker leaves the other sounds alone.
        const bool speaks = recipe.text.find(" call ") != std::string::npos;
        jobs.push_back({recipe.name, digest(tool + recipe.text + (speaks ? speakerTexts : "")),
                        [=] { return renderRecipe(recipe, *speakers); }});
    }
    return jobs;
}

std::vector<Job> musicJobs(const fs::path& folder, const std::string& tool) {
    std::vector<Job> jobs;
    for (const fs::path& score : filesIn(folder, ".abc")) {
        // The path below the folder without its ending: town/night.abc becomes town/night.
        const fs::path name = score.lexically_relative(folder).replace_extension();
        jobs.push_back({name.string(), digest(tool + readFile(score)), [=] { return renderScore(score); }});
    }
    return jobs;
}

// Brings one file up to date. The digest written as a tag by writeOgg is searched for in the old
// file, and if it is there nothing is rendered.
void make(const Job& job, const fs::path& folder) {
    const fs::path path = folder / (job.name + ".ogg");
    if (fs::exists(path) && readFile(path).find("MADEFROM=" + job.madeFrom) != std::string::npos) return;
    const Stereo sound = job.render();
    std::vector<float> samples;
    samples.reserve(2 * sound.size());
    for (size_t i = 0; i < sound.size(); ++i) {
        samples.push_back(sound.left[i]);
        samples.push_back(sound.right[i]);
    }
    // Another build may read the old one just now, and packs all that lies in the folder.
    const fs::path fresh = folder.parent_path() / ("fresh" + std::to_string(getpid()) + digest(job.name));
    // A name may contain folders, which must exist before the rename.
    fs::create_directories(path.parent_path());
    std::ofstream file(fresh, std::ios::binary);
    // The flush brings a write error to light before the rename, so a broken file doesn't replace
    // a good one.
    if (!(file << writeOgg(samples, 2, path.stem(), job.madeFrom)).flush()) {
        throw std::runtime_error("cannot write " + fresh.string());
    }
    // The fresh file lies beside the folder, where a rename can swap it in as one step: a reader
    // gets the old file or the new one, not half of either.
    fs::rename(fresh, path);
}

/// Makes all of them, a few at a time, and gives how many failed.
int makeAll(const std::vector<Job>& jobs, const fs::path& folder) {
    std::atomic<size_t> next = 0;
    std::atomic<int> failures = 0;
    std::mutex writing;
    std::vector<std::jthread> workers;
    for (int i = 0; i < 3; ++i) {
        workers.emplace_back([&] {
            // The atomic increment hands each index to one worker. The try stands inside the loop,
            // so a failed job is counted and the worker goes on to the next.
            for (size_t job; (job = next++) < jobs.size();) try {
                    make(jobs[job], folder);
                } catch (const std::exception& failure) {
                    const std::lock_guard lock(writing);
                    std::cerr << failure.what() << '\n';
                    ++failures;
                }
        });
    }
    // Destroying the threads joins them, so the count is final when it is read.
    workers.clear();
    return failures;
}

// Deletes made files that no job asks for, such as those of a renamed recipe. Paths are compared
// as written, so both sides must start from the same folder.
void removeOthers(const std::vector<Job>& jobs, const fs::path& folder) {
    std::set<fs::path> wanted;
    for (const Job& job : jobs) wanted.insert(folder / (job.name + ".ogg"));
    for (const fs::path& file : filesIn(folder, ".ogg")) {
        if (!wanted.contains(file)) fs::remove(file);
    }
}
}  // namespace

int main(int argc, char** argv) try {
    if (argc != 3) throw std::runtime_error("sound PROJECT STAMP");
    const fs::path project = argv[1], made = project / "build/made";
    std::string tool;
    // The tool's own source text goes into each digest, so a change in one of these files makes
    // every sound anew.
    for (const fs::path& source : filesIn(project / "tools/sound", ".cpp")) tool += readFile(source);

    std::vector<Job> jobs = musicJobs(project / "assets/music", tool);  // the long ones first
    for (Job& job : soundJobs(project / "assets/sounds", tool)) jobs.push_back(std::move(job));
    // Leaves before the removal and the stamp, so after a failure old files stay and the stamp is
    // not renewed.
    if (makeAll(jobs, made) > 0) return 1;
    removeOthers(jobs, made);
    // Opening it is enough: the file is created or emptied, and nothing is written to it.
    std::ofstream stamp(argv[2]);
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << '\n';
    return 1;
}
