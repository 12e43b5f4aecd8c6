#include <benchmark/benchmark.h>

#include "platform/Runtime.h"
#include "platform/SceneDrawing.h"
#include "platform/SceneLoad.h"
#include "stage/CampaignDungeonManager.h"

namespace {
/// Our own time for a frame of the stage with the most monsters, before the graphics driver: the battle, what
/// it shows, and the list of what is drawn.
void frameOfTheBusiestStage(benchmark::State& state) {
    resetProcess();
    CampaignDungeonManager::FirstStage = std::pair(2, 10);
    loadScene("RezurUzo");
    for (int i = 0; i < 500; ++i) Runtime::get().frame(Time::Step);
    SceneDrawing drawing;
    for (auto _ : state) {
        Runtime::get().frame(Time::Step);
        benchmark::DoNotOptimize(drawing.shoot().data());
    }
}
BENCHMARK(frameOfTheBusiestStage)->Unit(benchmark::kMicrosecond)->Iterations(3000);
}  // namespace
