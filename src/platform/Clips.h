#pragma once
#include <deque>

#include "platform/Clip.h"
#include "platform/Component.h"
#include "platform/Event.h"
#include "platform/Geometry.h"

class Drawable;

/// Plays the clips of its object and of what stands below it, one at a time, on game time and while it is
/// shown. Unknown names do nothing.
class Clips : public Component {
public:
    void describe(ComponentType& type);

    Shared<ClipList> clips;
    /// Begins anew whenever the object is shown, unless another one plays.
    std::string first;
    /// Tells the events of the clips by their names.
    Event onEvent = Event::telling<std::string>();

    /// From its beginning; what was queued is dropped.
    void play(const std::string& name);
    /// After the running one, or at once.
    void queue(const std::string& name);
    /// All stays where it is.
    void stop();
    float length(const std::string& name) const;
    /// None when nothing plays.
    const Clip* current() const { return _current; }

protected:
    void onShown() override;
    void onHidden() override { stop(); }
    void onAnimate() override;

private:
    /// How an object stands apart from its clips, and what they make of it.
    struct Target {
        Ref<SceneObject> object;
        Vec3 scale;
        Rotation rotation;
        float x = 0, y = 0, turn = 0, spin = 0, wide = 1, tall = 1;
        void place(Clip::Value value, float to);
    };
    /// A picture that fades, and its own alpha.
    struct Faded {
        Ref<Drawable> drawable;
        float alpha;
        float left = 1;
    };
    struct Motion {
        const Clip::Motion* motion;
        std::vector<size_t> targets;  // of alpha: what fades
    };

    void begin(const Clip& clip);
    void show(float time);
    /// Makes the moments up to then happen. False when one of them ended this run: clips may begin others, or
    /// themselves anew.
    bool reach(float time);
    std::vector<SceneObject*> named(const std::string& name) const;
    size_t target(SceneObject& object);
    size_t faded(Drawable& drawable);

    Shared<ClipList> _playing;  // keeps the current clip
    const Clip* _current = nullptr;
    uint32_t _run = 0;  // a new number whenever a clip begins or is stopped
    float _time = 0;
    float _spun = 0;  // time in all rounds of a loop
    size_t _nextMoment = 0;
    std::deque<std::string> _queue;
    std::vector<Motion> _motions;  // of the current clip
    std::vector<Target> _targets;
    std::vector<Faded> _faded;
};
