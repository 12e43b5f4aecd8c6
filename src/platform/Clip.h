#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/base/Shared.h"
#include "platform/MotionCurve.h"

class JsonReader;

/// A short motion of several objects, as templates write it:
///
///     clip open 0.4                        its name and length; "loop" after it never ends
///       size 0:0.7 0.2:1.1 0.4:1           of the object itself: at 0.2 s, 1.1 times as large
///       turn star,ray 0:0 0.4:90           of all objects below it with these names, in degrees
///       spin star 90                       evenly, so many degrees a second
///       show glow 0.1:1 0.4:0              shown or not
///       sound bell 0.1                     plays the Source of "bell"
///       event Opened 0.4                   tells the Clips' onEvent
///
/// The other motions are x, y, wide, tall and alpha. All count from how the objects stand without any clip.
struct Clip {
    enum class Value { X, Y, Turn, Spin, Wide, Tall, Alpha };
    struct Motion {
        Value value;
        std::string object;  // empty: itself
        MotionCurve curve;   // of a spin: its speed
    };
    struct Moment {
        enum Kind { Show, Hide, Sound, Event };
        float time;
        Kind kind;
        std::string name;  // of the object or event
    };

    std::string name;
    float length = 0;
    bool loops = false;
    std::vector<Motion> motions;
    std::vector<Moment> moments;  // by time
};

/// All clips of one Clips component, shared by its copies.
struct ClipList {
    std::vector<Clip> clips;
    const Clip* find(std::string_view name) const;
    static Shared<ClipList> read(std::string_view text);
};

/// In templates: clips="clip open 0.4 ...".
void readValue(JsonReader& reader, Shared<ClipList>& value);
