/*
 * Mixes one clip into a shared stereo buffer, chunk by chunk, and bends the sum where it gets
 * loud. add() adds to what is there, so the buffer must be cleared before the first clip, and
 * limit() belongs after the last.
 */
#include "platform/PlayingClip.h"

namespace {
constexpr float FullFade = 0.005f * AudioClip::Rate;  // frames from silence to full volume
constexpr int Chunk = 256;
}  // namespace

void PlayingClip::add(float* stereo, int frames) {
    std::array<int16_t, 2 * Chunk> samples;
    bool atStart = false;
    while (frames > 0 && !_over) {
        const int got = _reader.read(samples.data(), std::min(frames, Chunk));
        if (got == 0) {
            // A loop without a single frame would never come back.
            _over = !loop || atStart;
            _reader.toStart();
            atStart = true;
            continue;
        }
        atStart = false;
        const float target = stopped ? 0 : volume;
        for (int i = 0; i < got; ++i) {
            // The clamped step lands exactly on the target, so the test for 0 below works.
            _heard += std::clamp(target - _heard, -1 / FullFade, 1 / FullFade);
            stereo[2 * i] += _heard * samples[2 * i] / 32768;
            stereo[2 * i + 1] += _heard * samples[2 * i + 1] / 32768;
        }
        if (stopped && _heard == 0) _over = true;
        stereo += 2 * got;
        frames -= got;
    }
}

void limit(float* samples, int count) {
    constexpr float Straight = 0.7f;
    for (int i = 0; i < count; ++i) {
        const float size = std::abs(samples[i]);
        if (size <= Straight) continue;
        // Starts with slope 1 at the threshold, so there is no kink. A sample of 1 becomes about
        // 0.93.
        const float over = (size - Straight) / (1 - Straight);
        samples[i] = std::copysign(Straight + (1 - Straight) * std::tanh(over), samples[i]);
    }
}
