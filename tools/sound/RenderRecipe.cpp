/*
 * Mixes a recipe's lines, in their order, into one stereo sound, then sets its loudness and cuts
 * the silent end. A "whole" line adds no layer: its echo and room work on what has been mixed so
 * far, so layers below it stay dry. All layers draw from one noise made from the recipe's name, so
 * adding or moving a line changes the draws of those after it.
 */
#include <algorithm>

#include "sound/Layers.h"
#include "sound/Loudness.h"

namespace synthesis {

namespace {
constexpr float Loudness = -16;  // decibels: every sound is equally loud unless its recipe says otherwise

void addLayer(Stereo& sound, const RecipeLine& line, const std::map<std::string, RecipeLine>& speakers,
              Noise& noise) {
    const float at = line.number("at", 0), gain = line.number("gain", 1), pan = line.number("pan", 0);
    const auto render = [&](float ratio) {
        if (line.kind != "call") return renderTone(line, ratio, noise);
        const auto speaker = speakers.find(line.text("by"));
        if (speaker == speakers.end()) line.fail("there is no speaker \"" + line.text("by") + "\"");
        return renderCall(line, speaker->second, noise);
    };

    if (const auto notes = line.list("notes"); !notes.empty()) {
        // Notes become ratios to the line's own pitch: with 440, a note of 880 gives 2. This
        // branch never reads times, over or stray, so checkAllRead() refuses them beside notes.
        const float first = line.curve("pitch", 440).first(), every = line.number("every", 0.1f);
        for (size_t i = 0; i < notes.size(); ++i) {
            sound.add(render(notes[i] / first), at + every * static_cast<float>(i), gain, pan);
        }
        return;
    }
    // Many small ones, as in sparks, drops or coins: each a little different.
    const int times = static_cast<int>(line.number("times", 1));
    const float over = line.number("over", 0), stray = line.number("stray", 0);
    for (int i = 0; i < times; ++i) {
        // Stray is in semitones: 12 with a draw of 1 doubles the pitch, and 0 leaves it alone.
        const float ratio = std::pow(2.0f, stray * noise.next() / 12);
        const float when = i ? noise.between(0, over) : 0;
        const float side = times > 1 ? 0.7f * noise.next() : 0;
        sound.add(render(ratio), at + when, gain * (i ? noise.between(0.4f, 1) : 1), pan + side);
    }
}

/// Cuts what can't be heard any more, with a short fade.
void trim(Stereo& sound) {
    constexpr float Silent = 0.0008f;
    constexpr size_t Fade = Rate / 100;
    size_t end = sound.size();
    while (end > 0 && std::abs(sound.left[end - 1]) < Silent && std::abs(sound.right[end - 1]) < Silent)
        --end;
    sound.resize(end);
    // Counts back from the end, so the last sample becomes 0; a sound shorter than the fade is
    // faded over its whole length.
    for (size_t i = 0; i < std::min(Fade, end); ++i) {
        const float share = static_cast<float>(i) / Fade;
        sound.left[end - 1 - i] *= share;
        sound.right[end - 1 - i] *= share;
    }
}
}  // namespace

Stereo renderRecipe(const Recipe& recipe, const std::map<std::string, RecipeLine>& speakers) {
    Stereo sound;
    Noise noise(recipe.name);
    float change = 0;
    for (const RecipeLine& line : recipe.lines) {
        if (line.kind == "whole") {
            addEcho(sound, line.number("echo", 0.15f), line.number("back", 0));
            addRoom(sound, line.number("room", 0), line.number("size", 0.4f));
            change += line.number("louder", 0);
        } else {
            addLayer(sound, line, speakers, noise);
        }
        line.checkAllRead();
    }
    // A sound measured at -22 with "louder 2" gets -16 + 2 + 22 = 8 dB. Trimming comes afterwards,
    // because its threshold is meant for the final level.
    amplify(sound, Loudness + change - loudestMoment(sound));
    trim(sound);
    return sound;
}
}  // namespace synthesis
