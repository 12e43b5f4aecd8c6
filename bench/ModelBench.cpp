/*
 * Measures animating and drawing a crowd of bone models. creature() writes a model description as
 * text, ModelFile reads it together with one sprite for each part, and the resulting template is
 * copied sixty times. Each pass moves all copies, runs a frame and then gathers their vertices in
 * a DrawList.
 */
#include <benchmark/benchmark.h>

#include "platform/Draw.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"

namespace {
/// A creature of 15 parts, of which all move and three swing.
std::string creature() {
    std::string text = "ground 50 100\nbone b0 - 50 100\n";
    for (int i = 1; i < 15; ++i) {
        const std::string name = "b" + std::to_string(i);
        // Bone i hangs from bone i / 2, which gives a branching tree: b2 and b3 hang from b1, and
        // b14 from b7, four levels below b0. Only b12, b13 and b14 pass the test for the swing.
        text += "bone " + name + " b" + std::to_string(i / 2) + " 50 " + std::to_string(100 - i * 5) +
                (i > 11 ? " swing 0.5\n" : "\n");
    }
    for (int i = 0; i < 15; ++i) text += "part b" + std::to_string(i) + "\n";
    for (const char* pivot : {"Hit", "Head", "Hand_R", "Hand_L", "FootStep_R", "FootStep_L"}) {
        text += std::string("pivot ") + pivot + " b7 10 10\n";
    }
    text += "animation Run 0.6 cycle\n";
    for (int i = 0; i < 15; ++i) text += "turn b" + std::to_string(i) + " 0:5 0.15:-5 0.3:10 0.45:-2\n";
    // Only b0, from which all other bones descend, also gets y keys.
    return text + "y b0 0:0 0.1:10 0.3:0 0.4:10\n";
}

/// A frame of 60 creatures that run: animation and drawing up to the device.
void sixtyModels(benchmark::State& state) {
    resetProcess();
    // The texture has a size but gets no pixel bytes: the benchmark ends at the vertex list.
    const Shared<Texture> texture = make<Texture>(1024, 1024, std::vector<uint8_t>());
    std::vector<Shared<Sprite>> pictures;
    for (int i = 0; i < 15; ++i) {
        Shared<Sprite> sprite = New;
        // The names end in b0 to b14 like the parts in creature(), so the two counts of 15 have to
        // change together.
        sprite->name = "A1/b" + std::to_string(i);
        sprite->texture = texture;
        sprite->area = {0, 0, 100, 100};
        sprite->size = {100, 100};
        pictures.push_back(sprite);
    }
    const auto file = make<ModelFile>(creature(), "bench", pictures);
    const auto original = Model::createTemplate(file, "creature");
    std::vector<SceneObject*> all;
    for (int i = 0; i < 60; ++i) {
        all.push_back(&SceneObject::copy(*original));
        all.back()->get<Model>()->play(0, "Run", true);
    }
    DrawList list;
    float x = 0;
    for (auto _ : state) {
        x += 0.01f;
        for (SceneObject* object : all) object->setPosition({x, 0, 0});
        // The frame comes before the drawing, so that the vertices are gathered for the pose of
        // this step.
        Runtime::get().frame(Time::Step);
        list.clear();
        for (SceneObject* object : all) object->get<ModelRenderer>()->draw(list);
        benchmark::DoNotOptimize(list.vertices().data());
    }
    resetProcess();
}
BENCHMARK(sixtyModels)->Unit(benchmark::kMicrosecond);
}  // namespace
