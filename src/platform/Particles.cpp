/*
 * Gives birth to particles, moves them and draws them as copies of one sprite. start() sets the
 * clock back by the delay, and each frame onAnimate() first ages and moves the living, then adds
 * what is due from rate and burst. Stopping ends only the births, so the living fly on until their
 * age runs out. Places are kept in the object's frame, or in the world with `stay`, and draw()
 * must choose the same frame as bear() did.
 */
#include "platform/Particles.h"

#include "core/base/RandomSource.h"
#include "core/base/Text.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"

COMPONENT(Particles);

namespace {
Vec2 ahead(float degrees) {
    return {std::cos(degrees * Degree), std::sin(degrees * Degree)};
}
// Applies rotation and scale but not the origin, as directions and offsets need.
Vec2 turned(const Transform& frame, Vec2 v) {
    return frame.axisX.xy() * v.x + frame.axisY.xy() * v.y;
}
}  // namespace

float Range::draw() const {
    // Equal ends take no number from the random source.
    return low == high ? low : effectRandom().real(low, high);
}

// Blends between evenly spaced values. With three values, a life of 0.75 gives step 1.5, halfway
// between the second and the third. At the end both indices meet on the last value, and an empty
// list gives T{1}.
template <class T>
T OverLife<T>::at(float life) const {
    if (count == 0) return T{1};
    const float step = std::clamp(life, 0.0f, 1.0f) * float(count - 1);
    const int before = std::min(int(step), count - 1);
    const T &a = values[before], &b = values[std::min(before + 1, count - 1)];
    if constexpr (std::is_same_v<T, float>) {
        return blend(a, b, step - float(before));
    } else {
        return lerp(a, b, step - float(before));
    }
}

void Particles::describe(ComponentType& type) {
    Drawable::describe(type);
    type.FIELDS(sprite, delay, duration, loop, rate, burst, area, rim, life, launch, direction, spread,
                outward, gravity, drag, stay, size, growth, colors, glow, angle, spin, alongFlight, speed,
                scaleWithParents);
}

void Particles::play() {
    for (Particles* each : object().allInChildren<Particles>()) {
        // One that is still playing keeps its clock.
        if (!each->_playing && each->isShown()) each->start();
    }
}

void Particles::start() {
    _playing = true;
    _time = -delay;
    _due = 0;
    // Enough for all that can fly at once, so that nothing is allocated in flight.
    const float rounds = loop ? std::ceil(life.high / std::max(duration, 0.01f)) + 1 : 1;
    // A loop with rate 10, life 2 and duration 1 counts 3 rounds: 20 particles from the rate,
    // three bursts, and 2 to spare for rounding.
    _alive.reserve(size_t(rate * std::min(life.high, duration * rounds) + burst.high * rounds) + 2);
}

void Particles::stop(bool withChildren) {
    _playing = false;
    if (!withChildren) return;
    for (Particles* each : object().allInChildren<Particles>()) each->_playing = false;
}

void Particles::onShown() {
    _alive.clear();
    start();
}

Transform Particles::frame() const {
    const Transform& world = object().world();
    if (scaleWithParents) return world;
    // Keeps place and rotation but sets the scale to 1, so scaled parents don't change the
    // particles.
    return Transform::of(world.origin, object().worldRotation(), {1, 1, 1});
}

void Particles::onAnimate() {
    const float seconds = Time::frame() * speed;
    // Never below 0, or a long frame with strong drag would turn the flight around.
    const float kept = std::max(0.0f, 1 - drag * seconds);
    for (size_t i = 0; i < _alive.size();) {
        Particle& each = _alive[i];
        each.age += seconds;
        if (each.age >= each.life) {
            // The last particle fills the gap, which is cheap but changes the order. The index
            // stays, so that the moved one gets its turn in this frame.
            each = _alive.back();
            _alive.pop_back();
            continue;
        }
        each.flight = each.flight * kept;
        each.flight.y -= gravity * seconds;
        each.place = each.place + each.flight * seconds;
        each.angle += each.spin * seconds;
        ++i;
    }
    if (!_playing) return;

    const float before = _time;
    _time += seconds;
    if (_time < 0) return;
    // The first burst comes in the frame in which the clock leaves the delay behind.
    if (before <= 0 && _time > 0) _due += std::round(burst.draw());
    if (_time >= duration && !loop) {
        // Only the part of the frame before the end counts. With duration 1 and rate 10, a frame
        // from 0.9 to 1.2 adds 1 particle, not 3.
        _due += rate * std::max(0.0f, duration - std::max(before, 0.0f));
        _playing = false;
    } else {
        _due += rate * (_time - std::max(before, 0.0f));
        if (_time >= duration) {
            _time = duration > 0 ? std::fmod(_time, duration) : 0;
            _due += std::round(burst.draw());
        }
    }
    // The fraction stays in `_due`, so low rates add up over frames: 20 a second at 60 frames
    // gives one in about three frames.
    for (; _due >= 1; _due -= 1) bear();
}

void Particles::bear() {
    Particle made{};
    const float turn = Range{0, 360}.draw();
    // The root spreads births evenly over the area. A quarter of the draws fall within half the
    // radius, which holds a quarter of the surface.
    const float far = rim ? 1 : std::sqrt(Range{0, 1}.draw());
    const Vec2 out = ahead(turn);
    made.place = out * area * far;
    made.flight = (outward ? out : ahead(direction + Range{-spread / 2, spread / 2}.draw())) * launch.draw();
    made.life = std::max(life.draw(), 0.001f);
    made.size = size.draw();
    made.angle = angle.draw();
    made.spin = spin.draw();
    // Place, flight and size are carried into the world once, at birth, so later moves of the
    // object don't reach the particle.
    if (stay) {
        const Transform born = frame();
        made.place = born.origin.xy() + turned(born, made.place);
        made.flight = turned(born, made.flight);
        made.size *= born.axisY.xy().length();
    }
    _alive.push_back(made);
}

void Particles::draw(DrawList& list) {
    if (!sprite || _alive.empty()) return;
    const Transform place = stay ? Transform{} : frame();
    // Scales the longer side to 1, so a particle's size is the length of that side. A sprite of
    // 200 by 100 becomes 1 by 0.5.
    const Vec2 shape = sprite->size * (1 / std::max(sprite->size.x, sprite->size.y));
    const Rect whole{-shape.x / 2, -shape.y / 2, shape.x, shape.y};
    const Look look{.glow = glow};
    for (const Particle& each : _alive) {
        const float age = each.age / each.life;
        const float grown = each.size * growth.at(age);
        // An angle of 0 shows the picture upright, so flight straight up, at 90 degrees, must give
        // 0.
        const float angle = alongFlight ? std::atan2(each.flight.y, each.flight.x) / Degree - 90 : each.angle;
        const Vec2 right = ahead(angle) * grown;
        // The second axis is the first one turned by a quarter, before the frame is applied.
        const Vec2 x = turned(place, right), y = turned(place, {-right.y, right.x});
        const Vec2 middle = place.origin.xy() + turned(place, each.place);
        list.sprite(*sprite, {{x.x, x.y, 0}, {y.x, y.y, 0}, {0, 0, 1}, {middle.x, middle.y, 0}}, whole,
                    colors.at(age) * color, look);
    }
}

// ---- fields of templates

namespace {
template <class T, class ReadOne>
void readSteps(JsonReader& reader, OverLife<T>& all, ReadOne readOne) {
    const auto parts = split(reader.readText(), ",");
    // Checked before filling, since the array has a fixed number of places.
    if (parts.size() > all.values.size()) reader.failHere("more steps than a particle's life has");
    all.count = 0;
    for (const std::string& part : parts) all.values[all.count++] = readOne(trim(part));
}
}  // namespace

void readValue(JsonReader& reader, Range& range) {
    const auto ends = split(reader.readText(), "..");
    if (ends.size() > 2) reader.failHere("a range is written 1..2");
    // A single number is both front and back, so both ends become equal.
    range = {readFloat(ends.front()), readFloat(ends.back())};
}
void readValue(JsonReader& reader, OverLife<float>& steps) {
    readSteps(reader, steps, readFloat);
}
void readValue(JsonReader& reader, OverLife<Color>& steps) {
    readSteps(reader, steps, [&](std::string_view text) {
        const auto color = parseColor(text);
        if (!color) reader.failHere("\"" + std::string(text) + "\" is no colour");
        return *color;
    });
}
