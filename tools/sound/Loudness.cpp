/*
 * Measures how loud a stereo sound is heard and brings it to a wanted level. Both measures filter
 * each channel, gather its power in overlapping stretches and turn the result into decibels: one
 * takes the strongest stretch, the other a mean. The gain needed is the wanted level minus the
 * measured one, and amplify() applies it while holding peaks under a ceiling.
 */
#include "sound/Loudness.h"

#include <algorithm>
#include <array>

namespace synthesis {

namespace {
// A second-order filter, scaled so that the first feedback factor is 1 and left out. s1 and s2
// carry its past, so each channel needs a fresh one.
struct Weighting {
    std::array<double, 3> b;
    std::array<double, 2> a;
    double s1 = 0, s2 = 0;

    double pass(double sample) {
        const double out = b[0] * sample + s1;
        s1 = b[1] * sample - a[0] * out + s2;
        s2 = b[2] * sample - a[1] * out;
        return out;
    }
};

/// The ear's first filter as broadcasters measure, a shelf for the head; then what a phone can play at all.
Weighting head() {
    const double k = std::tan(M_PI * 1681.974450955533 / Rate), q = 0.7071752369554196;
    const double gain = std::pow(10.0, 3.999843853973347 / 20), middle = std::pow(gain, 0.4996667741545416);
    const double a0 = 1 + k / q + k * k;
    return {
        {(gain + middle * k / q + k * k) / a0, 2 * (k * k - gain) / a0, (gain - middle * k / q + k * k) / a0},
        {2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0}};
}
Weighting phone() {
    const double k = std::tan(M_PI * 300.0 / Rate), q = 0.7071;
    const double a0 = 1 + k / q + k * k;
    return {{1, -2, 1}, {2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0}};
}

/// The power of each stretch of an eighth of a second, half of it shared with the next.
std::vector<double> powers(const Stereo& sound) {
    constexpr size_t Half = Rate / 16;
    // The spare entries give the last half a silent neighbour and leave something to search even
    // in an empty sound.
    std::vector<double> halves(sound.size() / Half + 2);
    for (const auto* channel : {&sound.left, &sound.right}) {
        Weighting first = head(), second = phone();
        for (size_t i = 0; i < channel->size(); ++i) {
            const double heard = second.pass(first.pass((*channel)[i]));
            halves[i / Half] += heard * heard / (2 * Half);
        }
    }
    // Going forwards in place works because the next half is still unsummed when it is added.
    for (size_t i = 0; i + 1 < halves.size(); ++i) halves[i] += halves[i + 1];
    return halves;
}

float decibels(double power) {
    return static_cast<float>(10 * std::log10(std::max(power, 1e-12)) - 0.691);
}
}  // namespace

float loudestMoment(const Stereo& sound) {
    const auto all = powers(sound);
    return decibels(*std::max_element(all.begin(), all.end()));
}

float meanLoudness(const Stereo& sound) {
    const auto all = powers(sound);
    // A hundredth of the power is 20 dB below the loudest stretch; anything quieter counts as a
    // pause.
    const double floor = 0.01 * *std::max_element(all.begin(), all.end());
    double sum = 0;
    int count = 0;
    for (const double power : all) {
        if (power < floor) continue;
        sum += power;
        ++count;
    }
    return decibels(sum / std::max(1, count));
}

void amplify(Stereo& sound, float dB) {
    constexpr float Highest = 0.89f;
    constexpr float Down = 500.0f / Rate;  // within 2 ms before the peak
    constexpr float Up = 4.0f / Rate;      // within 250 ms after it
    const float gain = fromDecibels(dB);
    std::vector<float> held(sound.size() + 1, 1);
    // Backwards, so that the gain already sinks before a peak. A peak of 1.78 needs 0.5, and the
    // samples before it may be higher by Down for each step away.
    for (size_t i = sound.size(); i-- > 0;) {
        const float peak = gain * std::max(std::abs(sound.left[i]), std::abs(sound.right[i]));
        held[i] = std::min(held[i + 1] + Down, peak > Highest ? Highest / peak : 1);
    }
    float now = 1;
    for (size_t i = 0; i < sound.size(); ++i) {
        // Falls at once with held but climbs only by Up: from 0.5 back to 1 takes 125 ms. Both
        // channels share the factor, which keeps their balance.
        now = std::min(held[i], now + Up);
        sound.left[i] *= gain * now;
        sound.right[i] *= gain * now;
    }
}
}  // namespace synthesis
