/*
 * Mixes mono samples into a stereo buffer and supplies what shapes them: repeatable noise, a
 * filter and two effects. Stereo::add lays sounds over one another and grows the buffer when one
 * runs past its end. addRoom and addEcho work in place on the whole mix so far, lengthening it
 * first so that their tails have room.
 */
#include "sound/Signal.h"

#include <algorithm>
#include <array>

namespace synthesis {

void Stereo::add(const std::vector<float>& samples, float seconds, float gain, float pan) {
    const size_t from = framesIn(seconds);
    if (size() < from + samples.size()) resize(from + samples.size());
    // Cosine and sine keep the summed power of both sides equal at every pan. In the middle the
    // angle is Pi / 4 and each side gets gain; at -1 the left gets 1.41 times gain and the right
    // nothing.
    const float angle = (std::clamp(pan, -1.0f, 1.0f) + 1) * Pi / 4;
    const float toLeft = gain * std::cos(angle) * std::sqrt(2.0f);
    const float toRight = gain * std::sin(angle) * std::sqrt(2.0f);
    for (size_t i = 0; i < samples.size(); ++i) {
        left[from + i] += toLeft * samples[i];
        right[from + i] += toRight * samples[i];
    }
}

Noise::Noise(std::string_view seed) : _state(0xcbf29ce484222325) {
    for (const char c : seed) _state = (_state ^ static_cast<uint8_t>(c)) * 0x100000001b3;
}

float Noise::next() {
    _state ^= _state << 13;
    _state ^= _state >> 7;
    _state ^= _state << 17;
    return static_cast<float>(static_cast<int32_t>(_state >> 32)) / 2147483648.0f;
}

void Filter::set(float frequency, float sharpness) {
    // The upper bound keeps the tangent's argument at 0.45 Pi, short of its pole at half of Pi.
    _g = std::tan(Pi * std::clamp(frequency, 10.0f, 0.45f * Rate) / Rate);
    _damping = 1 / std::max(0.1f, sharpness);
}

void Filter::feed(float sample) {
    // High depends on the band and low of the same sample, which depend on high; this is that
    // circle solved for high, so it must come first.
    high = (sample - (_damping + _g) * _s1 - _s2) / (1 + _g * (_g + _damping));
    band = _g * high + _s1;
    _s1 = _g * high + band;
    low = _g * band + _s2;
    _s2 = _g * band + low;
}

namespace {
/// A delay line that feeds itself, dampening the heights each time round.
struct Comb {
    std::vector<float> line;
    size_t at = 0;
    float feedback, damped = 0;

    Comb(size_t length, float feedback) : line(length), feedback(feedback) {}
    float pass(float sample) {
        const float out = line[at];
        damped = 0.7f * out + 0.3f * damped;
        line[at] = sample + damped * feedback;
        at = (at + 1) % line.size();
        return out;
    }
};

struct AllPass {
    std::vector<float> line;
    size_t at = 0;

    explicit AllPass(size_t length) : line(length) {}
    float pass(float sample) {
        const float out = line[at] - 0.5f * sample;
        line[at] = sample + 0.5f * out;
        at = (at + 1) % line.size();
        return out;
    }
};

std::vector<float> hall(const std::vector<float>& dry, float size, size_t spread) {
    std::vector<Comb> combs;
    for (const size_t length : {1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617}) {
        // At size 0.5 the lengths stay as listed, 1116 being about 25 ms, and the feedback is
        // 0.825.
        combs.emplace_back(static_cast<size_t>(static_cast<float>(length) * (0.5f + size)) + spread,
                           0.7f + 0.25f * size);
    }
    std::array<AllPass, 4> smear{AllPass(556 + spread), AllPass(441 + spread), AllPass(341 + spread),
                                 AllPass(225 + spread)};
    std::vector<float> wet(dry.size());
    for (size_t i = 0; i < dry.size(); ++i) {
        float sum = 0;
        for (Comb& comb : combs) sum += comb.pass(dry[i]);
        for (AllPass& each : smear) sum = each.pass(sum);
        wet[i] = sum / 8;
    }
    return wet;
}
}  // namespace

void addRoom(Stereo& sound, float share, float size) {
    if (share <= 0) return;
    // hall gives back as many samples as it gets, so the silence for the tail must be there before
    // the mix is taken.
    sound.resize(sound.size() + framesIn(0.4f + 2.5f * size));
    std::vector<float> both(sound.size());
    for (size_t i = 0; i < both.size(); ++i) both[i] = (sound.left[i] + sound.right[i]) / 2;
    const auto left = hall(both, size, 0), right = hall(both, size, 23);
    for (size_t i = 0; i < both.size(); ++i) {
        sound.left[i] = (1 - share) * sound.left[i] + 3 * share * left[i];
        sound.right[i] = (1 - share) * sound.right[i] + 3 * share * right[i];
    }
}

void addEcho(Stereo& sound, float seconds, float share) {
    if (share <= 0) return;
    const size_t delay = std::max<size_t>(1, framesIn(seconds));
    // Counts the repeats until one is down to a hundredth: a share of 0.5 needs 6.64, so 7. The
    // cap keeps the logarithm below zero and the count at 44 or less.
    const auto times = static_cast<size_t>(std::ceil(std::log(0.01f) / std::log(std::min(share, 0.9f))));
    sound.resize(sound.size() + times * delay);
    // It comes back from the other side each time.
    for (size_t i = delay; i < sound.size(); ++i) {
        // The frame read here already holds its own echoes, so one pass makes all the repeats.
        sound.left[i] += share * sound.right[i - delay];
        sound.right[i] += share * sound.left[i - delay];
    }
}
}  // namespace synthesis
