/*
 * Times three stages of one window: reading its template from text, copying it into a canvas up to
 * its first drawn frame, and drawing it again while it stands unchanged. Its 300 elements are 47
 * rows of 6, 7 tabs of 2, and 4 more around them. The two drawing benchmarks reset the process and
 * build a canvas before their loop; inside it they step the runtime first and shoot the scene
 * after, so the drawing shows the step just made.
 */
#include <benchmark/benchmark.h>

#include "platform/Canvas.h"
#include "platform/Element.h"
#include "platform/Runtime.h"
#include "platform/SceneDrawing.h"
#include "platform/Template.h"

namespace {
// 300 elements: a frame, a row of tabs, and a list of rows with pictures, texts and buttons.
const char* const Window = R"(
    <Element stretch="0">
        <Image sprite="Ui/Kit/window" stretch="40 200"/>
        <Label name="title" top="220" width="600" height="80" text="Quests"/>
        <Button repeat="7" left="${i}40" top="300" width="140" height="80"><Label stretch="0" text="Tab $i"/></Button>
        <Column top="400" width="1000" fit="true" spacing="0 10">
            <Image repeat="47" sprite="Ui/Kit/panel" width="1000" height="120">
                <Image left="10" sprite="Ui/Kit/check"/>
                <Label left="140" right="300" top="10" height="50" text="Clear the stage $i times"/>
                <Label left="140" right="300" bottom="10" height="40" text="Reward: 1000"/>
                <Button right="10" width="250" height="90"><Label stretch="0" text="Claim"/></Button>
            </Image>
        </Column>
    </Element>)";

/// From its template to the first frame that shows it.
void openWindow(benchmark::State& state) {
    resetProcess();
    SceneObject& canvas = SceneObject::create("canvas");
    canvas.add<Element>();
    canvas.add<Canvas>();
    const auto window = Template::read("bench.xml", Window);
    SceneDrawing drawing;
    for (auto _ : state) {
        SceneObject& opened = window->copy(&canvas);
        Runtime::get().frame(Time::Step);
        benchmark::DoNotOptimize(drawing.shoot().data());
        // Taking the window away, and the frame that follows, stay off the clock. The next round
        // then starts without the window, so windows do not pile up on the canvas.
        state.PauseTiming();
        SceneObject::destroy(&opened);
        Runtime::get().frame(Time::Step);
        state.ResumeTiming();
    }
}
BENCHMARK(openWindow)->Unit(benchmark::kMicrosecond);

/// A frame in which nothing changes.
void showWindow(benchmark::State& state) {
    resetProcess();
    SceneObject& canvas = SceneObject::create("canvas");
    canvas.add<Element>();
    canvas.add<Canvas>();
    const auto window = Template::read("bench.xml", Window);
    // Copied once before the loop, so making the window is not part of the measured time.
    window->copy(&canvas);
    SceneDrawing drawing;
    for (auto _ : state) {
        Runtime::get().frame(Time::Step);
        benchmark::DoNotOptimize(drawing.shoot().data());
    }
}
BENCHMARK(showWindow)->Unit(benchmark::kMicrosecond);

void readWindow(benchmark::State& state) {
    // DoNotOptimize uses the result, so the compiler cannot drop the read.
    for (auto _ : state) benchmark::DoNotOptimize(Template::read("bench.xml", Window));
}
BENCHMARK(readWindow)->Unit(benchmark::kMicrosecond);
}  // namespace
