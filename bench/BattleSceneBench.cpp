#include <benchmark/benchmark.h>

#include "platform/Runtime.h"
#include "platform/SceneDrawing.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"
#include "platform/Template.h"
#include "stage/CampaignDungeonManager.h"

namespace {
/// A whole frame of the game in the middle of a stage, up to what the graphics driver gets. Nothing of it is
/// left out: the battle, all that shows it, and the main screen.
void showBattle(benchmark::State& state) {
    resetProcess();
    Screen::setWindow({1080, 1920});
    CampaignDungeonManager::FirstStage = {2, static_cast<int>(state.range(0))};
    loadTemplate("Scene/RezurUzo")->copy();
    for (int i = 0; i < 500; ++i) Runtime::get().frame(Time::Step);
    SceneDrawing drawing;
    for (auto _ : state) {
        Runtime::get().frame(1.0 / 60);
        benchmark::DoNotOptimize(drawing.shoot().data());
    }
    resetProcess();
}
BENCHMARK(showBattle)->Arg(1)->Arg(9)->Arg(10)->Iterations(2000)->Unit(benchmark::kMicrosecond);
}  // namespace
