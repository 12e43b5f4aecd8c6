#include <algorithm>
#include <array>

#include "sound/Layers.h"

namespace synthesis {

namespace {
/// What the mouth does for one letter: the resonances of the throat, and what excites them.
struct Letter {
    char name;
    float length;                 // seconds; 0: shares what the others leave
    std::array<float, 3> throat;  // first three resonances of a grown man, Hz
    float voice, breath;          // 0 to 1
};
constexpr Letter Letters[] = {
    {'a', 0, {760, 1180, 2500}, 1, 0.3f},
    {'e', 0, {530, 1800, 2500}, 1, 0.3f},
    {'i', 0, {290, 2250, 3000}, 1, 0.25f},
    {'o', 0, {520, 880, 2450}, 1, 0.3f},
    {'u', 0, {320, 850, 2250}, 1, 0.25f},
    {'x', 0, {520, 1400, 2450}, 1, 0.35f},  // as in "uh"
    {'h', 0.06f, {}, 0.05f, 0.8f},          // {}: the throat of the next letter
    {'y', 0.05f, {280, 2250, 3000}, 0.8f, 0.3f},
    {'w', 0.05f, {300, 700, 2200}, 0.8f, 0.3f},
    {'r', 0.06f, {420, 1200, 1650}, 0.8f, 0.3f},
    {'m', 0.08f, {260, 1000, 2200}, 0.45f, 0.05f},
    {'n', 0.07f, {260, 1450, 2500}, 0.45f, 0.05f},
    {'k', 0.05f, {300, 1900, 2500}, 0, 0.9f},
    {'t', 0.04f, {350, 1800, 3200}, 0, 0.8f},
    {'g', 0.04f, {280, 1700, 2300}, 0.6f, 0.6f},
    {'p', 0.04f, {300, 900, 2300}, 0, 0.7f},
    {'b', 0.03f, {250, 900, 2300}, 0.6f, 0.2f},
    {'s', 0.09f, {400, 1800, 5200}, 0, 1},
    {'-', 0.06f, {}, 0, 0},
};

const Letter& letterNamed(char name, const RecipeLine& line) {
    for (const Letter& letter : Letters) {
        if (letter.name == name) return letter;
    }
    line.fail(std::string("nobody can say \"") + name + "\"");
}

/// One resonance of the throat.
class Resonance {
public:
    float pass(float sample, float frequency, float width) {
        const float radius = std::exp(-Pi * width / Rate);
        const float b = 2 * radius * std::cos(2 * Pi * std::min(frequency, 0.45f * Rate) / Rate);
        const float c = -radius * radius;
        const float out = (1 - b - c) * sample + b * _last + c * _before;
        _before = _last;
        return _last = out;
    }

private:
    float _last = 0, _before = 0;
};

struct Spoken {
    Letter letter;
    size_t until;
};

std::vector<Spoken> spell(const RecipeLine& line, size_t frames) {
    std::vector<Spoken> all;
    float fixed = 0;
    int vowels = 0;
    for (const char name : line.text("say", "a")) {
        const Letter& letter = letterNamed(name, line);
        fixed += letter.length;
        vowels += letter.length == 0;
        all.push_back({letter, 0});
    }
    const float each = vowels ? (static_cast<float>(frames) / Rate - fixed) / static_cast<float>(vowels) : 0;
    if (vowels && each < 0.03f) line.fail("the time is too short for these letters");
    float until = 0;
    for (size_t i = 0; i < all.size(); ++i) {
        until += all[i].letter.length > 0 ? all[i].letter.length : each;
        all[i].until = framesIn(until);
        // A letter without a throat of its own is breathed in the shape of the next one.
        if (all[i].letter.throat[0] > 0) continue;
        for (size_t next = i + 1; next < all.size() && all[i].letter.throat[0] == 0; ++next) {
            all[i].letter.throat = all[next].letter.throat;
        }
        if (all[i].letter.throat[0] == 0) {
            all[i].letter.throat = i > 0 ? all[i - 1].letter.throat : letterNamed('x', line).throat;
        }
    }
    return all;
}
}  // namespace

std::vector<float> renderCall(const RecipeLine& line, const RecipeLine& speaker, Noise& noise) {
    const size_t frames = framesIn(line.number("time", 0.3f));
    const std::vector<Spoken> spoken = spell(line, frames);
    const Curve bend = line.curve("pitch", 1);         // times the speaker's own pitch
    const Curve force = line.curve("force", 0.6f);     // 0: murmured, 1: shouted
    const float pitch = speaker.number("pitch", 120);  // Hz
    const float throat = speaker.number("throat", 1);  // above 1: a smaller body
    const float breath = speaker.number("breath", 0.15f);
    const float rough = speaker.number("rough", 0.05f) + line.number("rough", 0);

    std::array<Resonance, 5> resonances;
    std::array<float, 3> shapeNow = spoken.front().letter.throat;
    float voiceNow = 0, breathNow = 0, tilt = 0, phase = 0, period = 1, drift = 0, rasp = 1;
    bool odd = false;
    Filter hiss;
    std::vector<float> samples(frames);
    size_t index = 0;
    for (size_t i = 0; i < frames; ++i) {
        const float part = static_cast<float>(i) / static_cast<float>(frames);
        while (index + 1 < spoken.size() && i >= spoken[index].until) ++index;
        const Letter& letter = spoken[index].letter;
        // The mouth needs some 15 ms from one letter to the next, breath and voice less.
        for (size_t r = 0; r < 3; ++r) shapeNow[r] += (letter.throat[r] - shapeNow[r]) * 0.0016f;
        voiceNow += (letter.voice - voiceNow) * 0.004f;
        breathNow += (letter.breath - breathNow) * 0.005f;

        // The vocal folds open slowly and close fast: faster the louder the call.
        const float loud = force.at(part);
        phase += pitch * bend.at(part) * period / Rate;
        if (phase >= 1) {
            phase -= 1;
            odd = !odd;
            drift += 0.2f * (noise.next() - drift);
            period = 1 + 0.03f * drift + rough * 0.25f * noise.next();
            rasp = 1 - rough * (odd ? 0.9f : 0.2f) * (noise.next() + 1) / 2 - 0.05f * drift;
        }
        const float open = 0.75f - 0.3f * loud;
        const float x = phase / open;
        const float flow = x < 1 ? (2 * x - 3 * x * x) * rasp : 0;
        const float softness = 0.75f - 0.6f * loud;
        tilt += (flow - tilt) * (1 - softness);

        hiss.set(2500 * throat, 0.6f);
        hiss.feed(noise.next());
        const float air = (hiss.band + 0.4f * hiss.high) * (x < 1 || letter.voice < 0.1f ? 1 : 0.4f);
        float sample = voiceNow * tilt + breathNow * (breath + (letter.voice < 0.1f ? 0.12f : 0)) * air;

        // Open mouths are louder and higher in their first resonance.
        const std::array<float, 5> frequencies{shapeNow[0] * (1 + 0.15f * loud), shapeNow[1], shapeNow[2],
                                               3500, 4400};
        const std::array<float, 5> widths{90 + 40 * loud, 110, 170, 250, 320};
        for (size_t r = 0; r < 5; ++r)
            sample = resonances[r].pass(sample, throat * frequencies[r], widths[r] * throat);
        samples[i] = sample * (0.4f + 0.6f * loud);
    }
    // What leaves the lips is the change of pressure.
    float last = 0;
    for (float& sample : samples) {
        const float now = sample;
        sample = 4 * (now - 0.94f * last);
        last = now;
    }
    shape(samples, line, 0.7f * static_cast<float>(frames) / Rate);
    return samples;
}
}  // namespace synthesis
