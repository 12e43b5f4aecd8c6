/*
 * Compares drawing labels whose text stays the same with drawing one label whose text changes on
 * every pass. Both draw straight into a DrawList, which is cleared on each pass so that it doesn't
 * grow with the iterations.
 */
#include <benchmark/benchmark.h>

#include "platform/Element.h"
#include "platform/Label.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"

namespace {
Label& makeLabel(std::string text) {
    SceneObject& object = SceneObject::create("label");
    object.add<Element>().setSize({400, 60});
    auto& label = object.add<Label>();
    label.text = std::move(text);
    return label;
}

/// What 200 labels cost in a frame in which none changes.
void unchangedLabels(benchmark::State& state) {
    resetProcess();
    std::vector<Label*> labels;
    for (int i = 0; i < 200; ++i) labels.push_back(&makeLabel("Level " + std::to_string(100 + i)));
    DrawList list;
    for (auto _ : state) {
        list.clear();
        for (Label* label : labels) label->draw(list);
    }
}
BENCHMARK(unchangedLabels)->Unit(benchmark::kMicrosecond);

/// A new text of ten letters, until it is ready to be drawn.
void newText(benchmark::State& state, const std::vector<std::string>& texts) {
    resetProcess();
    Label& label = makeLabel("");
    DrawList list;
    // Draws every text once before the timing starts, so that first-time work for a letter stays
    // out of the result.
    for (const std::string& text : texts) {
        label.text = text;
        label.draw(list);
    }
    size_t next = 0;
    for (auto _ : state) {
        // With two texts each pass differs from the one before, also the first, since the
        // preparation ended with the last text. Both texts of a pair have the same ten characters
        // in another order.
        label.text = texts[next++ % texts.size()];
        list.clear();
        label.draw(list);
    }
}
BENCHMARK_CAPTURE(newText, numbers, {"12,345,678", "87,654,321"});
BENCHMARK_CAPTURE(newText, hangul, {"공격력이올라갔습니다", "올라갔습니다공격력이"});
}  // namespace
