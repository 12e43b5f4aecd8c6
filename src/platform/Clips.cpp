/*
 * Advances one clip a frame and applies it to the object and what stands below it. play() or
 * queue() leads to begin(), which resolves the clip's object names into indexes of _targets and
 * _faded; from then on onAnimate() moves the time, lets reach() fire the moments that are due and
 * show() apply the curves. Events run game code that may begin or stop clips in the middle of
 * this, so _run is compared after each moment, and nothing of the old clip may be touched once it
 * has changed. _targets and _faded outlive single clips, since they hold the state that the curves
 * are applied to.
 */
#include "platform/Clips.h"

#include "platform/Draw.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sound.h"

COMPONENT(Clips);

void Clips::describe(ComponentType& type) {
    // Copies of the object take over these and the event, not the running clip or the queue.
    type.FIELDS(clips, first);
    type.EVENTS(onEvent);
}

void Clips::play(const std::string& name) {
    const Clip* const clip = clips ? clips->find(name) : nullptr;
    // An unknown name leaves the running clip and its queue as they were.
    if (!clip) return;
    _queue.clear();
    _playing = clips;
    begin(*clip);
}
void Clips::queue(const std::string& name) {
    if (!_current) return play(name);
    // Looks in the list that the running clip came from, even if clips was exchanged since. This
    // check is why onAnimate() can use the result of find() unchecked.
    if (_playing->find(name)) _queue.push_back(name);
}
void Clips::stop() {
    _current = nullptr;
    _queue.clear();
    // Makes a reach() that is under way return false.
    ++_run;
}
float Clips::length(const std::string& name) const {
    const Clip* const clip = clips ? clips->find(name) : nullptr;
    return clip ? clip->length : 0;
}

void Clips::onShown() {
    if (!_current) play(first);
}

void Clips::onAnimate() {
    if (!_current) return;
    _time += Time::frame();
    _spun += Time::frame();
    // What is due but for the rounding of times is due.
    while (_current && _time >= _current->length - 1e-4f) {
        const Clip& ended = *_current;
        // With a length of 1 and a time of 1.25, 0.25 goes over into the next round or clip. The
        // time may also be a hair below the length, hence the lower bound of 0.
        const float left = std::max(0.0f, _time - ended.length);
        // First the moments up to the end, so that a long frame skips none. On false, ended may be
        // gone and another clip may already be shown.
        if (!reach(ended.length)) return;
        if (_queue.empty() && !ended.loops) {
            show(ended.length);
            return stop();
        }
        if (_queue.empty()) {
            _nextMoment = 0;
        } else {
            // Brings the values that the next clip doesn't move to their end.
            show(ended.length);
            const std::string next = _queue.front();
            _queue.pop_front();
            begin(*_playing->find(next));
        }
        _time = left;
    }
    if (_current && reach(_time)) show(_time);
}

void Clips::begin(const Clip& clip) {
    _motions.clear();
    for (const Clip::Motion& motion : clip.motions) {
        // Indexes and not pointers, as both vectors may grow while later motions are resolved.
        Motion& made = _motions.emplace_back(Motion{&motion, {}});
        for (SceneObject* object : named(motion.object)) {
            if (motion.value == Clip::Value::Alpha) {
                for (Drawable* drawable : object->allInChildren<Drawable>())
                    made.targets.push_back(faded(*drawable));
            } else {
                made.targets.push_back(target(*object));
            }
        }
    }
    _current = &clip;
    // Counts even when the same clip begins again, which a comparison of _current would miss.
    ++_run;
    _time = _spun = 0;
    _nextMoment = 0;
    show(0);
    // Must come last: an event at time 0 may begin another clip, and nothing after it may
    // overwrite that one's state.
    reach(0);
}

bool Clips::reach(float time) {
    const std::vector<Clip::Moment>& moments = _current->moments;
    for (const uint32_t run = _run; run == _run;) {
        // Stops at the first moment that is not due, so moments must be sorted by time. The
        // tolerance is the one of onAnimate().
        if (_nextMoment == moments.size() || moments[_nextMoment].time > time + 1e-4f) return true;
        // Counted on before it happens: if its event begins a clip, begin() sets _nextMoment to 0,
        // and that must stand.
        const Clip::Moment& moment = moments[_nextMoment++];
        if (moment.kind == Clip::Moment::Event) {
            onEvent.happen(*this, moment.name);
            continue;
        }
        for (SceneObject* object : named(moment.name)) {
            if (moment.kind != Clip::Moment::Sound) {
                object->setActive(moment.kind == Clip::Moment::Show);
            } else if (Source* const source = object->get<Source>()) {
                source->play();
            }
        }
    }
    return false;
}

void Clips::show(float time) {
    // Fades multiply: two motions at 0.5 on a drawable with an own alpha of 0.8 give 0.8 * 0.25 =
    // 0.2. Hence one pass gathers and a second one writes.
    for (Faded& each : _faded) each.left = 1;
    for (const Motion& motion : _motions) {
        float value = motion.motion->curve.at(time);
        // The curve gives degrees per second, multiplied by the time of all rounds so that a loop
        // doesn't jump back: 90 after 5 seconds is 450, shown as 90.
        if (motion.motion->value == Clip::Value::Spin) value = std::fmod(value * _spun, 360.0f);
        for (const size_t index : motion.targets) {
            if (motion.motion->value == Clip::Value::Alpha) {
                _faded[index].left *= value;
            } else if (_targets[index].object) {
                _targets[index].place(motion.motion->value, value);
            }
        }
    }
    for (const Motion& motion : _motions) {
        if (motion.motion->value != Clip::Value::Alpha) continue;
        for (const size_t index : motion.targets) {
            const Faded& each = _faded[index];
            if (each.drawable) each.drawable->color.a = each.alpha * each.left;
        }
    }
}

/// Whoever moves or turns the object meanwhile is respected: only the difference is added.
void Clips::Target::place(Clip::Value value, float to) {
    // Going from 3 to 5 adds 2, wherever the object stands by now. The last value outlives the
    // clip, so a later clip that begins at 0 takes the 5 back.
    const auto change = [&](float& now) { return to - std::exchange(now, to); };
    switch (value) {
        case Clip::Value::X:
            object->setPosition(object->position() + Vec3{change(x), 0, 0});
            break;
        case Clip::Value::Y:
            object->setPosition(object->position() + Vec3{0, change(y), 0});
            break;
        case Clip::Value::Turn:
        case Clip::Value::Spin:
            (value == Clip::Value::Turn ? turn : spin) = to;
            // Built anew from the kept rotation, not added to the present one: a turn of 30 and a
            // spin of 90 give 120 degrees on top of it.
            object->setRotation(rotation * Rotation::degrees(0, 0, turn + spin));
            break;
        case Clip::Value::Wide:
        case Clip::Value::Tall:
            (value == Clip::Value::Wide ? wide : tall) = to;
            object->setScale({scale.x * wide, scale.y * tall, scale.z});
            break;
        case Clip::Value::Alpha:
            break;
    }
}

/// Everything of the name below; the empty name is the object itself.
std::vector<SceneObject*> Clips::named(const std::string& name) const {
    std::vector<SceneObject*> found;
    if (name.empty()) return {&object()};
    const std::function<void(const SceneObject&)> search = [&](const SceneObject& parent) {
        for (const auto& child : parent.children()) {
            if (child->name == name) found.push_back(child.get());
            search(*child);
        }
    };
    search(object());
    // Names of moments are looked up when they are due, so a missing one shows only then, not in
    // begin().
    if (found.empty()) fail("a clip of " + object().name + " needs an object called " + name);
    return found;
}

size_t Clips::target(SceneObject& object) {
    for (size_t i = 0; i < _targets.size(); ++i) {
        if (_targets[i].object == &object) return i;
    }
    // Scale and rotation are read at the first use only; read again after a clip, they would
    // contain what that clip did.
    _targets.push_back({&object, object.scale(), object.rotation()});
    return _targets.size() - 1;
}
size_t Clips::faded(Drawable& drawable) {
    for (size_t i = 0; i < _faded.size(); ++i) {
        if (_faded[i].drawable == &drawable) return i;
    }
    _faded.push_back({&drawable, drawable.color.a});
    return _faded.size() - 1;
}
