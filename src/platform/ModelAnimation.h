#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "platform/MotionCurve.h"

/// What one bone does apart from standing as drawn. The numbers lie side by side in a pose.
enum class BoneValue : uint8_t { Turn, X, Y, Wide, Tall };
constexpr int BoneValues = 5;

/// One motion of a model.
struct ModelAnimation {
    struct Channel {
        int value;  // bone * BoneValues + BoneValue
        MotionCurve curve;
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
