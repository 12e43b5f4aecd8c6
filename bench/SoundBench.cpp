/*
 * Measures the mixing of many clips into one output buffer, and separately the opening of a long
 * and a short sound. The mixing follows a fixed order: silence the buffer, let each clip add
 * itself, then limit the sum.
 */
#include <benchmark/benchmark.h>

#include "platform/PlayingClip.h"

/// What the sound device's thread does every 23 ms in a busy battle: music and twenty sounds.
static void mixOneBuffer(benchmark::State& state) {
    std::vector<std::unique_ptr<PlayingClip>> playing;
    playing.push_back(std::make_unique<PlayingClip>(resource<AudioClip>("Title/Music"), true, 0.5f));
    for (int i = 0; i < 20; ++i) {
        playing.push_back(std::make_unique<PlayingClip>(resource<AudioClip>("Title/Logo"), true, 0.1f));
    }
    // 1024 frames of two channels; at 44.1 kHz they last 23.2 ms. add() is given the count of
    // frames, limit() that of single samples.
    std::vector<float> stereo(2 * 1024);
    for (auto _ : state) {
        // The clips add to what is there, so without this the previous pass would stay in the mix.
        std::fill(stereo.begin(), stereo.end(), 0.0f);
        for (const auto& clip : playing) clip->add(stereo.data(), 1024);
        limit(stereo.data(), 2 * 1024);
    }
}
BENCHMARK(mixOneBuffer)->Unit(benchmark::kMicrosecond);

static void openMusic(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(resource<AudioClip>("Title/Music"));
}
BENCHMARK(openMusic)->Unit(benchmark::kMicrosecond);
static void openSound(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(resource<AudioClip>("Title/Logo"));
}
BENCHMARK(openSound)->Unit(benchmark::kMicrosecond);
