/*
 * Measures arithmetic on BigNumber and the turning of numbers into text for display. The operands
 * are fixed constants, chosen so that the arithmetic has real work in each group. Only writePrice
 * needs outside data, the unit texts that it puts into GameRoot first.
 */
#include <benchmark/benchmark.h>

#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "ui/LocalizationDataContainer.h"

namespace {
// Added pairwise to the groups of the number below, these give 1'123'456'788, 1'000'000'000,
// 1'000'000'004 and 1'300'000'000. With nine digits to a group, every one of them carries.
const BigNumber large = BigNumber::fromGroups({123'456'789, 999'999'999, 5, 700'000'000});
const BigNumber other = BigNumber::fromGroups({999'999'999, 1, 999'999'999, 600'000'000});

void addBigNumbers(benchmark::State& state) {
    BigNumber a = large, b = other;
    for (auto _ : state) {
        // Handing over the operands as well makes the compiler assume that they may have changed.
        // Otherwise it could compute the sum once, outside the loop. This is why they are copies
        // that aren't const.
        benchmark::DoNotOptimize(a);
        benchmark::DoNotOptimize(b);
        benchmark::DoNotOptimize(a + b);
    }
}
BENCHMARK(addBigNumbers);

void subtractBigNumbers(benchmark::State& state) {
    BigNumber a = large, b = other;
    for (auto _ : state) {
        benchmark::DoNotOptimize(a);
        benchmark::DoNotOptimize(b);
        benchmark::DoNotOptimize(a - b);
    }
}
BENCHMARK(subtractBigNumbers);

void compareBigNumbers(benchmark::State& state) {
    // Both sides are the same number, so no differing group can settle the comparison early.
    BigNumber a = large, b = large;
    for (auto _ : state) {
        benchmark::DoNotOptimize(a);
        benchmark::DoNotOptimize(b);
        benchmark::DoNotOptimize(a < b);
    }
}
BENCHMARK(compareBigNumbers);

void writePrice(benchmark::State& state) {
    const Dictionary<std::string, Shared<LocalizationData>> texts = New;
    for (const char* unit : {"0", "1", "2", "3"}) {
        texts.add(std::string("BATTLESCORE_UNIT") + unit, New)->Text = "만";
    }
    // The unit texts go in through the shared GameRoot, since NumberCalculateByLength receives
    // nothing but the price.
    GameRoot::instance->LocalDataDic = texts;
    const BigNumber price = BigNumber::fromGroups({123'456'789, 1234});
    for (auto _ : state) benchmark::DoNotOptimize(NumberCalculator::NumberCalculateByLength(price));
}
BENCHMARK(writePrice);

void writeDamage(benchmark::State& state) {
    for (auto _ : state) benchmark::DoNotOptimize(NumberCalculator::CalculateNumber("1234567890123", true));
}
BENCHMARK(writeDamage);

void multiplyBigNumber(benchmark::State& state) {
    for (auto _ : state)
        benchmark::DoNotOptimize(NumberCalculator::MultiplyNumberUsingIntArray(large, 1.25f));
}
BENCHMARK(multiplyBigNumber);
}  // namespace
