#pragma once
#include <vector>

/// One number that changes over time: smooth pieces between keys, flat at their turning points, so that
/// nothing swings past a key that was set.
class MotionCurve {
public:
    struct Key {
        float time, value;
        bool hits = false;  // arrives at full speed and stops there, as a blow does
    };
    /// Keys in the order of time. A cycle of that length goes back to its first key.
    explicit MotionCurve(const std::vector<Key>& keys, float cycle = 0);

    float at(float time) const {
        const Piece* piece = _pieces.data();
        const Piece* last = piece + _pieces.size() - 1;
        while (piece < last && piece[1].start <= time) ++piece;
        const float t = (time - piece->start) * piece->rate;
        return t >= 1 ? piece->end : ((piece->a * t + piece->b) * t + piece->c) * t + piece->d;
    }

private:
    struct Piece {
        float start, rate;  // rate: 1 / length
        float a, b, c, d;
        float end;
    };
    std::vector<Piece> _pieces;
};
