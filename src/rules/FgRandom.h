#pragma once
#include <array>
#include <cstdint>

/// The seeded generator that client and game server share: MT19937. Each draw takes exactly one raw
/// number, so both stay in step.
class FgRandom {
public:
    explicit FgRandom(uint32_t seed);

    uint32_t ExtractNumber();

    int64_t NextUInt() { return ExtractNumber(); }
    int32_t NextInt() { return static_cast<int32_t>(ExtractNumber()); }
    int64_t Nextlong() { return ExtractNumber(); }
    int32_t NextInt(int32_t max) { return NextInt(0, max); }
    /// From min to max - 1. An empty range gives its lower end and takes no number.
    int32_t NextInt(int32_t min, int32_t max) { return static_cast<int32_t>(Nextlong(min, max)); }
    int64_t Nextlong(int64_t min, int64_t max);
    /// Both ends are possible.
    float NextFloat() { return static_cast<float>(ExtractNumber() & 0xFFFF) / 65535; }
    float NextFloat(float min, float max);

private:
    static constexpr int n = 624;
    static constexpr int m = 397;

    void Twist();

    int32_t index = n;
    std::array<uint32_t, n> mt;
};
