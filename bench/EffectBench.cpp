/*
 * Measures a frame with many effects running at once. Eight effect templates are loaded from their
 * bundles and copied five times each, and every pass restarts a few copies, advances the runtime
 * by one step and collects what is to be drawn.
 */
#include <benchmark/benchmark.h>

#include "platform/Bundle.h"
#include "platform/Camera.h"
#include "platform/Files.h"
#include "platform/Runtime.h"
#include "platform/SceneDrawing.h"
#include "platform/Template.h"

namespace {
/// Our own time for a frame of a busy fight's effects: forty of them, each shown again after half a second.
void fortyEffects(benchmark::State& state) {
    resetProcess();
    SceneObject::create("camera").add<Camera>();
    std::vector<SceneObject*> effects;
    for (const char* name : {"Hit", "HitFire", "HitWater", "HitLight", "HitDark", "Slash", "Fire", "Water"}) {
        // Bundle files have lower-case names while the template inside keeps its capitals: HitFire
        // lies in hitfire.
        const auto bundle = Bundle::open(Files::appFolder() + "/Datas/Effect/" + toLower(name));
        const Shared<Template> effect = bundle->load<Template>(name);
        for (int i = 0; i < 5; ++i) effects.push_back(&effect->copy());
    }
    SceneDrawing drawing;
    int frame = 0;
    for (auto _ : state) {
        // Each effect restarts once in 25 frames, and the restarts are spread out: offsets 0 to 14
        // hit two effects (3 and 28, for example), offsets 15 to 24 only one.
        for (size_t i = frame++ % 25; i < effects.size(); i += 25) {
            effects[i]->setActive(false);
            effects[i]->setActive(true);
        }
        Runtime::get().frame(Time::Step);
        benchmark::DoNotOptimize(drawing.shoot().data());
    }
}
BENCHMARK(fortyEffects)->Unit(benchmark::kMicrosecond);
}  // namespace
