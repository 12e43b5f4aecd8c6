/*
 * Produces the raw numbers and ranged draws. The seed fills the state, Twist renews it as a whole,
 * and ExtractNumber hands out one mixed word at a time.
 */
#include "rules/FgRandom.h"

#include <cmath>

FgRandom::FgRandom(uint32_t seed) {
    mt[0] = seed;
    for (uint32_t i = 1; i < n; ++i) mt[i] = 1812433253 * (mt[i - 1] ^ (mt[i - 1] >> 30)) + i;
}

void FgRandom::Twist() {
    for (int i = 0; i < n; ++i) {
        const uint32_t y = (mt[i] & 0x80000000) | (mt[(i + 1) % n] & 0x7FFFFFFF);
        // Works in place, so i must rise: from i = 227 on, (i + m) % n reaches words that this
        // loop has already renewed.
        mt[i] = mt[(i + m) % n] ^ (y >> 1) ^ (y & 1 ? 0x9908B0DF : 0);
    }
    index = 0;
}

uint32_t FgRandom::ExtractNumber() {
    // index starts at n, so the first draw twists the seeded state before reading it.
    if (index >= n) Twist();
    uint32_t y = mt[index++];
    y ^= y >> 11;
    y ^= (y << 7) & 0x9D2C5680;
    y ^= (y << 15) & 0xEFC60000;
    return y ^ (y >> 18);
}

int64_t FgRandom::Nextlong(int64_t min, int64_t max) {
    // Raw number 25 in the range 10 to 20 gives 10 + 25 % 10 = 15.
    return max <= min ? min : min + ExtractNumber() % (max - min);
}

float FgRandom::NextFloat(float min, float max) {
    return max <= min ? min : std::fmod(static_cast<float>(ExtractNumber()), max - min) + min;
}
