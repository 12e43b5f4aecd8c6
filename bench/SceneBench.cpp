/*
 * Measures whole frames of made-up scenes: many moving sprites with resting labels, a crowd of
 * components of which few have a fixed step, and a particle effect. Each benchmark clears the
 * process and builds its objects before the timed loop. The sprite benchmark calls only the
 * drawing, the component benchmark only the runtime's frame, and the particle benchmark both in
 * turn.
 */
#include <benchmark/benchmark.h>

#include "platform/Camera.h"
#include "platform/Element.h"
#include "platform/Label.h"
#include "platform/Particles.h"
#include "platform/Runtime.h"
#include "platform/SceneDrawing.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"

namespace {
Shared<Sprite> somePicture() {
    Shared<Sprite> sprite = New;
    sprite->texture = make<Texture>(64, 64);
    sprite->area = {0, 0, 64, 64};
    sprite->size = {64, 64};
    return sprite;
}

/// Our own time for a frame before the graphics driver: 1000 sprites that move, 200 labels that stay.
void frameOfSpritesAndLabels(benchmark::State& state) {
    resetProcess();
    SceneObject::create("camera").add<Camera>();
    const Shared<Sprite> picture = somePicture();
    std::vector<SceneObject*> moving;
    for (int i = 0; i < 1000; ++i) {
        SceneObject& object = SceneObject::create("sprite");
        object.add<SpriteRenderer>().sprite = picture;
        moving.push_back(&object);
    }
    for (int i = 0; i < 200; ++i) {
        SceneObject& object = SceneObject::create("label");
        object.add<Element>().setSize({400, 60});
        object.add<Label>().text = "Level " + std::to_string(i);
    }
    SceneDrawing drawing;
    float time = 0;
    for (auto _ : state) {
        time += 0.01f;
        for (size_t i = 0; i < moving.size(); ++i) {
            // Each sprite runs on an ellipse 8 wide and 16 high, with its index as the phase in
            // radians, so they are spread out and all change place on every pass. Sprite 0 starts
            // near (0.04, 8).
            moving[i]->setPosition({std::sin(time + float(i)) * 4, std::cos(time + float(i)) * 8, 0});
        }
        benchmark::DoNotOptimize(drawing.shoot().data());
    }
}
BENCHMARK(frameOfSpritesAndLabels)->Unit(benchmark::kMicrosecond);

// Still overrides nothing and stands for the many components without a fixed step; Stepping counts
// its calls, so that its step has an effect.
struct Still : Component {};
struct Stepping : Component {
    void onFixedStep() override { ++steps; }
    int steps = 0;
};

/// A fixed step of 5000 components, of which 300 take part.
void fixedStep(benchmark::State& state) {
    resetProcess();
    for (int i = 0; i < 5000; ++i) {
        SceneObject& object = SceneObject::create("thing");
        // Stepping goes to the multiples of 16 below 4800, which are 4800 / 16 = 300, scattered
        // among the others. The cast is needed because the two branches yield unrelated component
        // types and the operator wants a common one.
        i % 16 || i >= 4800 ? static_cast<Component&>(object.add<Still>()) : object.add<Stepping>();
    }
    for (auto _ : state) Runtime::get().frame(Time::Step);
}
BENCHMARK(fixedStep)->Unit(benchmark::kMicrosecond);

/// 1000 particles in flight.
void particlesInFlight(benchmark::State& state) {
    resetProcess();
    auto& particles = SceneObject::create("effect").add<Particles>();
    particles.sprite = somePicture();
    particles.loop = true;
    particles.rate = 1000;
    particles.launch = {1, 2};
    particles.spin = {-90, 90};
    // A hundred frames run before the timing, so that the loop starts with particles already in
    // flight and not with an empty effect.
    for (int i = 0; i < 100; ++i) Runtime::get().frame(Time::Step);
    DrawList list;
    for (auto _ : state) {
        Runtime::get().frame(Time::Step);
        list.clear();
        particles.draw(list);
    }
}
BENCHMARK(particlesInFlight)->Unit(benchmark::kMicrosecond);
}  // namespace
