#pragma once
#include <cmath>
#include <cstdint>
#include <string_view>
#include <vector>

namespace synthesis {

constexpr int Rate = 44100;
constexpr float Pi = 3.14159265f;

/// Left and right apart; both grow as sounds are added.
struct Stereo {
    std::vector<float> left, right;

    size_t size() const { return left.size(); }
    void resize(size_t frames) {
        left.resize(frames);
        right.resize(frames);
    }
    /// Adds samples from a moment on; pan goes from -1, left, to 1, right.
    void add(const std::vector<float>& samples, float seconds, float gain, float pan);
};

inline size_t framesIn(float seconds) {
    return static_cast<size_t>(std::lround(seconds * Rate));
}
inline float fromDecibels(float dB) {
    return std::pow(10.0f, dB / 20);
}

/// The same text always gives the same noise, so that a build can be repeated.
class Noise {
public:
    explicit Noise(std::string_view seed);
    float next();  // -1..1
    float between(float low, float high) { return low + (high - low) * (next() + 1) / 2; }

private:
    uint64_t _state;
};

/// Low, band and high pass in one; its frequency may move with every sample.
class Filter {
public:
    void set(float frequency, float sharpness);
    void feed(float sample);
    float low = 0, band = 0, high = 0;

private:
    float _g = 0, _damping = 1, _s1 = 0, _s2 = 0;
};

/// The echo of a hall of stone; share is its part of the whole, size between 0 and 1.
void addRoom(Stereo& sound, float share, float size);
void addEcho(Stereo& sound, float seconds, float share);
}  // namespace synthesis
