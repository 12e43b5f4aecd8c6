#pragma once
#include <array>

#include "core/base/List.h"
#include "platform/Draw.h"

struct Sprite;

/// Two ends of what is drawn by lot: "0.5..0.8", or one number.
struct Range {
    float low = 0, high = 0;
    float draw() const;  // from the effects' own random source
};

/// A value that changes from a particle's birth to its end: "1, 0.2", in even steps.
template <class T>
struct OverLife {
    std::array<T, 6> values{};
    int count = 0;
    T at(float life) const;
};

/// Many short-lived copies of one picture. They start anew whenever their object is shown.
class Particles : public Drawable {
public:
    void describe(ComponentType& type);

    // How they are born. Sizes and places in units of the object.
    Shared<Sprite> sprite;
    float delay = 0;
    float duration = 1;  // changes only while it is stopped
    bool loop = false;
    float rate = 0;    // each second
    Range burst;       // at the start of each duration
    Vec2 area;         // the radii of where they are born
    bool rim = false;  // only on its edge
    // How they fly.
    Range life{1, 1};
    Range launch;          // units a second
    float direction = 90;  // 0 is to the right
    float spread = 360;    // degrees around the direction
    bool outward = false;  // away from the middle instead
    float gravity = 0;     // pulls down
    float drag = 0;        // the part of its speed that it loses each second
    bool stay = false;     // where they were born, when the object moves on
    // How they look.
    Range size{1, 1};
    OverLife<float> growth;
    OverLife<Color> colors;
    float glow = 0;  // 1: light
    Range angle;
    Range spin;                // degrees a second
    bool alongFlight = false;  // their upper side looks ahead

    /// The pace of all its time.
    float speed = 1;
    /// The scale of its object and of all parents counts, else none does.
    bool scaleWithParents = false;

    /// Also starts those below its object, as stop(true) ends them.
    void play();
    /// No more are born; those that fly end in their time.
    void stop(bool withChildren);
    bool isStopped() const { return !_playing; }
    int count() const { return int(_alive.size()); }

    void draw(DrawList& list) override;

protected:
    void onShown() override;
    void onAnimate() override;

private:
    struct Particle {
        Vec2 place, flight;
        float age, life, size, angle, spin;
    };
    void start();
    void bear();
    Transform frame() const;

    std::vector<Particle> _alive;
    float _time = 0;  // since its start, without the delay
    float _due = 0;   // particles that should have been born
    bool _playing = false;
};

class JsonReader;
void readValue(JsonReader& reader, Range& value);
void readValue(JsonReader& reader, OverLife<float>& value);
void readValue(JsonReader& reader, OverLife<Color>& value);
