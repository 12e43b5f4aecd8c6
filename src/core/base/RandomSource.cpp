/*
 * Steps a 64-bit state and mixes it into random bits, which whole and real scale to their range
 * with one draw each. The two shared sources are seeded at first use and keep separate states.
 */
#include "core/base/RandomSource.h"

#include <random>

// SplitMix64: tiny, and good enough for chances and sparks.
uint64_t RandomSource::next() {
    uint64_t z = _state += 0x9E3779B97F4A7C15;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
    return z ^ (z >> 31);
}

int32_t RandomSource::whole(int32_t a, int32_t b) {
    if (b <= a) return a;
    const uint64_t width = static_cast<uint64_t>(int64_t(b) - a);
    // The upper 32 bits act as a fraction of the width: from 1 to 7, an upper half of 0x80000000
    // gives 1 + 3 = 4.
    return static_cast<int32_t>(a + static_cast<int64_t>((next() >> 32) * width >> 32));
}

float RandomSource::real(float a, float b) {
    // Dividing by 2^53 - 1, the largest draw, lets the share reach 1.
    const double share = static_cast<double>(next() >> 11) / ((1ull << 53) - 1);
    return static_cast<float>(a + (static_cast<double>(b) - a) * share);
}

namespace {
uint64_t anySeed() {
    std::random_device device;
    return uint64_t(device()) << 32 | device();
}
}  // namespace

RandomSource& gameRandom() {
    static RandomSource source(anySeed());
    return source;
}
RandomSource& effectRandom() {
    static RandomSource source(anySeed());
    return source;
}
