#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "core/base/Ref.h"
#include "platform/Component.h"

class SceneObject;

/// Time as game code sees it, in seconds.
struct Time {
    static constexpr double Step = 0.02;
    /// Game time of this frame; 0.02 inside a fixed step.
    static float frame();
    static float frameReal();
    /// How much of the next fixed step has passed already, from 0 to 1.
    static float partOfStep();
    /// Game time since the start.
    static double now();
    static double nowReal();
    /// 0 stops fixed steps, timed calls and waits; frame callbacks go on.
    static float scale();
    static void setScale(float scale);
};

/// The parts of a frame at which the layer's own services work. Within one, lower orders come first.
enum class Phase { Input, Animate, Draw, FrameEnd };
/// `static const PhaseHook hook(Phase::Animate, 0, &advanceTweens);`
struct PhaseHook {
    PhaseHook(Phase phase, int order, void (*work)());
};

/// Called between frames, in the order of arrival. Any thread may hand in an answer: of all the layer
/// only this takes a lock.
void answerLater(std::function<void()> answer);

/// Runs the scene: steps, frames, timed calls, routines, and the end of destroyed objects.
class Runtime {
public:
    static Runtime& get();

    /// One frame. Input, fixed steps, frame callbacks, timed calls, routines, answers, animation, the end
    /// of destroyed objects, drawing.
    void frame(double realSeconds);
    /// A fixed step ran in the frame before this one; presses stay visible until then.
    bool hadFixedStep() const { return _stepsInFrame > 0; }

    /// Ends all objects that do not live across scenes.
    void endScene();
    /// The parent of all objects that stand at the top.
    SceneObject& top() { return *_top; }

    void appPaused(bool paused);
    void appFocus(bool focus);
    void appQuit();

    /// Everything back to the state at the start of the process, static members included.
    friend void resetProcess();

private:
    friend class Component;
    friend class SceneObject;
    friend struct Time;

    struct HookList {
        std::vector<Component*> all;
        std::vector<Component*> arriving;
        bool walked = false;
        void add(Component& component);
        void remove(Component& component);
        template <class Call>
        void walk(Call call);
    };
    struct TimedCall {
        Ref<Component> component;
        detail::OperationKey key;
        Component::Caller caller;
        double due;
        float period;  // negative: once
        uint64_t order;
    };
    struct StartedRoutine {
        Ref<Component> owner;
        Shared<detail::Running> running;
    };

    Runtime();
    void add(Component& component);
    void remove(Component& component);
    void startPending();
    void fixedStep();
    void makeTimedCalls();
    void goOnWithRoutines();
    void resume(StartedRoutine& routine);
    void stopRoutines(Component& owner);
    void deliverAnswers();
    void endDoomed();
    void runPhase(Phase phase);
    void tellAll(const char* what, const std::function<void(Component&)>& tell);

    std::unique_ptr<SceneObject> _top;
    HookList _steppers, _framers, _animators;
    std::vector<Ref<Component>> _starting;
    std::vector<TimedCall> _calls;
    std::vector<StartedRoutine> _routines;
    std::vector<Ref<SceneObject>> _doomed;
    std::vector<std::pair<double, Ref<SceneObject>>> _doomedLater;

    double _now = 0, _nowReal = 0, _unstepped = 0;
    float _frame = 0, _frameReal = 0, _scale = 1;
    bool _inStep = false;
    int _stepsInFrame = 0;
    uint64_t _callOrder = 0;
};

void resetProcess();
