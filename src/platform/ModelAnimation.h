#pragma once
#include <cstdint>
#include <string>
#include <vector>

/// One number that changes over time: smooth pieces between keys, flat at their turning points, so that
/// nothing swings past a key that was set.
class ModelCurve {
public:
    struct Key {
        float time, value;
        bool hits = false;  // arrives at full speed and stops there, as a blow does
    };
    /// Keys in the order of time. A cycle of that length goes back to its first key.
    explicit ModelCurve(const std::vector<Key>& keys, float cycle = 0);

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

/// What one bone does apart from standing as drawn. The numbers lie side by side in a pose.
enum class BoneValue : uint8_t { Turn, X, Y, Wide, Tall };
constexpr int BoneValues = 5;

/// One motion of a model.
struct ModelAnimation {
    struct Channel {
        int value;  // bone * BoneValues + BoneValue
        ModelCurve curve;
    };
    /// A slot that changes its picture, such as eyes that close. An empty name hides it.
    struct Change {
        float time;
        int slot;
        std::string part;
    };
    struct Event {
        float time;
        std::string name;
    };

    std::string name;
    float duration = 0;
    std::vector<Channel> channels;
    std::vector<Change> changes;  // by slot, then time
    std::vector<Event> events;    // by time
};
