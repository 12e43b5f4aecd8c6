#include "sound/Music.h"

#include <cstdio>
#include <cstring>
#include <fstream>
#include <memory>
#include <stdexcept>

#include "sound/Loudness.h"

namespace synthesis {

namespace {
constexpr float Loudness = -21;  // decibels, quieter than the sounds that play above it
const std::string Orchestra = "/usr/share/sounds/sf2/TimGM6mb.sf2";

/// Runs a program and gives what it wrote.
std::string run(const std::string& command) {
    std::string written;
    const std::unique_ptr<FILE, int (*)(FILE*)> pipe(popen((command + " 2>&1").c_str(), "r"), &pclose);
    if (!pipe) throw std::runtime_error("cannot start " + command);
    for (char part[4096]; const size_t size = std::fread(part, 1, sizeof part, pipe.get());) {
        written.append(part, size);
    }
    return written;
}

double numberAfter(const std::string& text, const std::string& word) {
    const size_t place = text.find(word);
    if (place == std::string::npos) throw std::runtime_error("the score has no " + word);
    return std::stod(text.substr(place + word.size()));
}

/// The length up to the end of the last bar, in seconds.
double lengthOf(const std::string& midi) {
    const std::string facts = run("midistats '" + midi + "'");
    const double ticks = numberAfter(facts, "npulses"), quarter = numberAfter(facts, "ppqn");
    // The file ends a little after its last note.
    return std::floor(2 * ticks / quarter) / 2 * 60 / numberAfter(facts, "tempo");
}

/// Left and right as floats in turn, after the head of the file.
Stereo readWave(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    const std::string data((std::istreambuf_iterator<char>(file)), {});
    const size_t samples = data.find("data");
    if (samples == std::string::npos) throw std::runtime_error("the orchestra did not play");
    Stereo sound;
    for (size_t at = samples + 8; at + 8 <= data.size(); at += 8) {
        float both[2];
        std::memcpy(both, data.data() + at, sizeof both);
        sound.left.push_back(both[0]);
        sound.right.push_back(both[1]);
    }
    return sound;
}
}  // namespace

Stereo renderScore(const std::filesystem::path& score) {
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("score" + std::to_string(getpid()) + score.stem().string());
    std::filesystem::create_directories(folder);
    const std::string midi = folder / "score.mid", wave = folder / "score.wav";

    const std::string notes = run("abc2midi '" + score.string() + "' -o '" + midi + "'");
    if (notes.find("Error") != std::string::npos || notes.find("Warning") != std::string::npos) {
        throw std::runtime_error(score.string() + ":\n" + notes);
    }
    run("fluidsynth -ni -C 0 -g 0.4 -r 44100 -O float -T wav -o synth.reverb.room-size=0.7 -o "
        "synth.reverb.level=0.6"
        " -F '" +
        wave + "' '" + Orchestra + "' '" + midi + "'");
    Stereo sound = readWave(wave);
    const size_t end = framesIn(static_cast<float>(lengthOf(midi)));
    std::filesystem::remove_all(folder);
    if (sound.size() < end) throw std::runtime_error(score.string() + ": the orchestra stopped too early");

    for (auto* channel : {&sound.left, &sound.right}) {
        // A phone carries little of the depths: they only take room from what is heard.
        Filter rumble, depths;
        rumble.set(30, 0.7f);
        depths.set(180, 0.6f);
        for (float& sample : *channel) {
            rumble.feed(sample);
            depths.feed(rumble.high);
            sample = rumble.high - 0.3f * depths.low;
        }
    }
    for (size_t i = end; i < sound.size(); ++i) {
        sound.left[i - end] += sound.left[i];
        sound.right[i - end] += sound.right[i];
    }
    sound.resize(end);
    amplify(sound, Loudness - meanLoudness(sound));
    return sound;
}
}  // namespace synthesis
