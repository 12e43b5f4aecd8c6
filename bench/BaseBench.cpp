/*
 * Measures the project's Dictionary and its JSON reader: parsing a large table, looking up number
 * and text keys, filling and walking. The larger inputs sit in function-local statics that are
 * built on first use and then shared, so numbers() serves both the lookup and the walk. Lookups
 * and sums go through DoNotOptimize, without which the compiler could drop them as unused.
 */
#include <benchmark/benchmark.h>

#include "core/base/Dictionary.h"
#include "core/base/Json.h"

namespace {
struct Row {
    int Index = 0;
    std::string Code;
    std::string Name;
    bool Shown = false;
    float Rate = 0;
    int64_t Price = 0;
    int Grade = 0, Level = 0, Count = 0, Need = 0;
    List<int> Skills;
    void describe(Shape& shape) {
        shape.FIELDS(Index, Code, Name, Shown, Rate, Price, Grade, Level, Count, Need, Skills);
    }
};

/// A table of about one megabyte.
const std::string& tableText() {
    static const std::string text = [] {
        const List<Row> rows = New;
        for (int i = 0; i < 6500; ++i) {
            // The ll suffix makes the price product 64 bits wide: the last row, 6499, gets
            // 6'499'000'045'493, far more than an int holds.
            rows.add({i,
                      "Weapon_" + std::to_string(i),
                      "WEAPON_NAME_" + std::to_string(i),
                      i % 2 == 0,
                      i * 0.25f,
                      i * 1'000'000'007ll,
                      i % 7,
                      i % 100,
                      i * 3,
                      i * 5,
                      {i, i + 1, i + 2}});
        }
        return toJson(rows);
    }();
    return text;
}

void readTable(benchmark::State& state) {
    for (auto _ : state) {
        const Dictionary<int, Shared<Row>> table = New;
        // The text is built on the first call only; later passes get the same string. Range-for
        // keeps the parsed list alive until the loop ends.
        for (const Shared<Row>& row : fromJson<List<Shared<Row>>>(tableText())) table.add(row->Index, row);
        benchmark::DoNotOptimize(table);
    }
    state.SetBytesProcessed(state.iterations() * tableText().size());
}
BENCHMARK(readTable)->Unit(benchmark::kMillisecond);

constexpr int Keys = 10'000;
const Dictionary<int, int>& numbers() {
    static const Dictionary<int, int> all = [] {
        const Dictionary<int, int> all = New;
        for (int i = 0; i < Keys; ++i) all.add(i * 10, i);
        return all;
    }();
    return all;
}

void findNumber(benchmark::State& state) {
    int key = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(numbers().find(key));
        // The step is a multiple of ten, so each key looked up exists: 0, 7770, ..., 93240, then
        // 101010 wraps to 1010. As 777 and 10'000 share no factor, all keys come up before one
        // repeats, and never in neighbouring order.
        key = (key + 7770) % (Keys * 10);
    }
}
BENCHMARK(findNumber);

void findText(benchmark::State& state) {
    const Dictionary<std::string, int> all = New;
    std::vector<std::string> keys;
    for (int i = 0; i < Keys; ++i) keys.push_back("CENTER_MSG_" + std::to_string(i));
    for (const std::string& key : keys) all.add(key, 1);
    size_t i = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(all.find(keys[i]));
        // The same stride as in findNumber, here over indices. The key strings are made
        // beforehand, so that only the lookup is timed.
        i = (i + 777) % Keys;
    }
}
BENCHMARK(findText);

void addNumbers(benchmark::State& state) {
    for (auto _ : state) {
        // A new Dictionary for each pass, so its construction and destruction are timed along with
        // the inserts.
        const Dictionary<int, int> all = New;
        for (int i = 0; i < Keys; ++i) all.add(i, i);
    }
    state.SetItemsProcessed(state.iterations() * Keys);
}
BENCHMARK(addNumbers);

void walkNumbers(benchmark::State& state) {
    for (auto _ : state) {
        int64_t sum = 0;
        for (const auto& [key, value] : numbers()) sum += value;
        benchmark::DoNotOptimize(sum);
    }
    state.SetItemsProcessed(state.iterations() * Keys);
}
BENCHMARK(walkNumbers);
}  // namespace
