#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>

#include "core/base/Numbers.h"
#include "core/base/RandomSource.h"
#include "rules/FgRandom.h"

namespace detail {
/// Whoever has a log sets it.
inline void (*warnOfDraw)(std::string_view text) = [](std::string_view) {};
}  // namespace detail

/// The kinds of draws that this game makes, over the seeded generator or the unseeded source:
/// `Draws(random).RandomRate(weights)`. Whole ranges are drawn in thousandths and include both ends.
template <class Source>
class Draws {
public:
    explicit Draws(Source& source) : _source(source) {}
    /// Some draws write their names.
    bool Ondebug = false;

    /// A chance of so many in 1000.
    bool Random1000(float value) {
        note("Random1000");
        return value >= whole(1, 1001);
    }
    bool Random1000000(float value) {
        note("Random1000000");
        return value >= whole(1, 1'000'001);
    }

    /// An index, picked by its weight; 0 when all weigh nothing.
    template <class Weights>
    int RandomRate(const Weights& weights) {
        note("RandomRate");
        int32_t total = 0;
        for (const int32_t weight : weights) total += weight;
        const int32_t drawn = whole(1, total + 1);
        int32_t sum = 0;
        int index = 0;
        for (const int32_t weight : weights) {
            sum += weight;
            if (sum >= drawn) return index;
            ++index;
        }
        return 0;
    }

    /// One of step + 1 values that lie evenly from min to max, and its number.
    std::array<int32_t, 2> RandomStep(int32_t min, int32_t max, int32_t step) {
        const auto width = static_cast<int32_t>(divide(int64_t(max) - min, step));
        const int32_t drawn = whole(0, step + 1);
        return {min + width * drawn, drawn};
    }

    // Reversed bounds give the first one and take no number.
    int32_t RandomRange(int32_t min, int32_t max) {
        note("RandomRange");
        return areReversed(min, max, "RandomRange") ? min : whole(min * 1000, max * 1000 + 1000) / 1000;
    }
    /// Reaches max + 1.
    float RandomRange(float min, float max) {
        return areReversed(min, max, "RandomRange") ? min : real(min * 1000, (max + 1) * 1000) / 1000;
    }
    int64_t RandomDamage(int64_t min, int64_t max) {
        if (areReversed(min, max, "RandomDamage")) return min;
        if constexpr (std::is_same_v<Source, FgRandom>) {
            return _source.Nextlong(min * 1000, max * 1000 + 1000) / 1000;
        } else {
            return toLong(real(static_cast<float>(min * 1000), static_cast<float>(max * 1000 + 1000))) / 1000;
        }
    }
    int64_t RandomDamage(float min, float max) {
        if (areReversed(min, max, "RandomDamage")) return toLong(min);
        return toLong(real(min * 1000, (max + 1) * 1000)) / 1000;
    }
    /// Hardly ever max itself.
    int32_t RandomUnder(int32_t max) { return whole(0, max * 1000 + 1) / 1000; }

private:
    void note(std::string_view operation) const {
        if (Ondebug) detail::warnOfDraw(operation);
    }
    template <class Number>
    static bool areReversed(Number min, Number max, const char* operation) {
        if (min <= max) return false;
        std::string text = "작은 수가 더 크게 입력됨 ";  // in two steps: g++ 12 warns of the sum
        text += operation;
        detail::warnOfDraw(text);
        return true;
    }
    int32_t whole(int32_t min, int32_t end) {
        if constexpr (std::is_same_v<Source, FgRandom>) {
            return _source.NextInt(min, end);
        } else {
            return _source.whole(min, end);
        }
    }
    float real(float min, float max) {
        if constexpr (std::is_same_v<Source, FgRandom>) {
            return _source.NextFloat(min, max);
        } else {
            return _source.real(min, max);
        }
    }

    Source& _source;
};
