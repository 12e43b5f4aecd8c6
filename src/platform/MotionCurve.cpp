/*
 * Turns keys into cubic pieces, each over its own t from 0 to 1, which at() evaluates. For a
 * cycle, keys from the far side are added around the seam, so the tangents there see both
 * neighbours. at() does not wrap time itself.
 */
#include "platform/MotionCurve.h"

#include "core/base/Failure.h"

MotionCurve::MotionCurve(const std::vector<Key>& given, float cycle) {
    if (given.empty()) fail("a curve without keys");
    std::vector<Key> keys = given;
    if (cycle > 0) {
        // The neighbours on both sides of the seam, so that it is as smooth as the rest.
        if (keys.size() > 1 && keys.back().time >= cycle) keys.pop_back();
        const std::vector<Key> round = keys;
        keys.insert(keys.begin(), {round.back().time - cycle, round.back().value, round.back().hits});
        for (const Key& key : {round[0], round[round.size() > 1]}) {
            keys.push_back({key.time + cycle, key.value, key.hits});
        }
    }
    const auto slope = [&](size_t i) {  // from key i to the next
        return (keys[i + 1].value - keys[i].value) / std::max(keys[i + 1].time - keys[i].time, 1e-5f);
    };
    const auto tangent = [&](size_t i) {
        if (i == 0 || i + 1 == keys.size() || keys[i].hits) return 0.0f;
        const float in = slope(i - 1), out = slope(i);
        // The harmonic mean leans towards the flatter side: slopes 1 and 3 give 1.5. Opposite
        // signs mean a turning point, which stays flat.
        return in * out <= 0 ? 0.0f : 2 * in * out / (in + out);
    };
    // Holds the first value until the first key, or for good if there is only one.
    if (keys.front().time > 0 || keys.size() == 1) {
        const float value = keys.front().value;
        _pieces.push_back({0, 1, 0, 0, 0, value, value});
    }
    for (size_t i = 0; i + 1 < keys.size(); ++i) {
        if (keys[i + 1].time <= 0 || (cycle > 0 && keys[i].time >= cycle)) continue;
        const float length = std::max(keys[i + 1].time - keys[i].time, 1e-5f);
        const float from = keys[i].value, to = keys[i + 1].value;
        const float start = tangent(i) * length;
        // This end slope makes the cubic term zero. From 0 to 1 with a flat start the piece is t *
        // t, which is fastest on arrival.
        const float end = keys[i + 1].hits ? 2 * (to - from) - start : tangent(i + 1) * length;
        _pieces.push_back({keys[i].time, 1 / length, 2 * (from - to) + start + end,
                           3 * (to - from) - 2 * start - end, start, from, to});
    }
}
