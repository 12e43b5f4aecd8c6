#include <benchmark/benchmark.h>

#include "platform/Atlas.h"
#include "platform/Bundle.h"
#include "platform/Files.h"

namespace {
/// Opening a bundle and taking its pictures, up to the upload to the device.
void openAtlas(benchmark::State& state, const char* path, const char* name) {
    for (auto _ : state) {
        benchmark::DoNotOptimize(Bundle::open(Files::appFolder() + path)->load<Atlas>(name));
    }
}
BENCHMARK_CAPTURE(openAtlas, Title, "/Resources/title", "TitleAtlas")->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(openAtlas, Items, "/Datas/Sprites/Icon/item", "itemAtlas")->Unit(benchmark::kMicrosecond);
}  // namespace
