#pragma once
#include <cstdint>

/// The game's unseeded source of random numbers. A test gives it a seed.
class RandomSource {
public:
    explicit RandomSource(uint64_t seed) : _state(seed) {}
    void seed(uint64_t seed) { _state = seed; }
    /// From a up to, but without, b; a when b <= a.
    int32_t whole(int32_t a, int32_t b);
    /// Both ends are possible.
    float real(float a, float b);

private:
    uint64_t next();
    uint64_t _state;
};

/// What battles and rewards draw from.
RandomSource& gameRandom();
/// What particles and shakes draw from, so that battles can be repeated.
RandomSource& effectRandom();
