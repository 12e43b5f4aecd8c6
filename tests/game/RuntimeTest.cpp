/*
 * Checks the order and timing of what the runtime does with components: life hooks, fixed steps,
 * timed calls, routines, copies and destruction. Teller and Stepper append short marks to one
 * shared string. A test moves time on with advance or Runtime::frame and compares what take
 * returns, which also empties the string, so marks left by the setup have to be taken first.
 * Failures thrown inside steps and timed calls do not end the test but are fetched with
 * takeFailures.
 */
#include "GameTest.h"
#include "core/base/Static.h"
#include "platform/BetweenSteps.h"

namespace {
std::string told;

class Teller : public Component {
public:
    // A copy takes over word and has its references turned to the copied objects. numbers is not
    // named here, and a copy has a list of its own.
    void describe(ComponentType& type) { type.FIELDS(word), type.REFERENCES(_friend, _place); }
    std::string word;
    List<int> numbers = New;
    Ref<Teller> friendly() const { return _friend; }
    void befriend(Teller& other) { _friend = &other; }
    void tell() { told += word + " "; }
    void tellAndFail() {
        tell();
        fail("asked for");
    }
    Routine talk() {
        told += word + "1 ";
        co_await Wait(0.1f);
        told += word + "2 ";
        co_await NextFrame();
        told += word + "3 ";
    }
    Routine listen() {
        const RoutineHandle talking = startRoutine(talk());
        co_await talking;
        told += "heard ";
    }
    // Stopping from inside takes effect at the next co_await: "b " is still written, "never " is
    // not.
    Routine stopSelf() {
        told += "a ";
        stopRoutines();
        told += "b ";
        co_await NextFrame();
        told += "never ";
    }

protected:
    void onCreated() override { told += word + "+ "; }
    void onShown() override { told += word + "^ "; }
    void onStarted() override { told += word + "! "; }
    void onHidden() override { told += word + "v "; }
    void onDestroyed() override { told += word + "x "; }

private:
    Ref<Teller> _friend;
    Ref<SceneObject> _place;
};

class Stepper : public Component {
public:
    std::string word;
    std::function<void()> work;

protected:
    // Tells before working, so a step whose work throws still leaves its letter.
    void onFixedStep() override {
        told += word;
        if (work) work();
    }
};
class Controller : public Stepper {
public:
    static constexpr bool StepsFirst = true;
};

class RuntimeTest : public GameTest {
protected:
    RuntimeTest() { told.clear(); }
    // Adds the component to an inactive object, so that word is set before onCreated writes it.
    Teller& teller(const std::string& word, SceneObject* parent = nullptr) {
        SceneObject& object = SceneObject::create(word, parent);
        object.setActive(false);
        Teller& made = object.add<Teller>();
        made.word = word;
        return made;
    }
    std::string take() { return std::exchange(told, {}); }
};

TEST_F(RuntimeTest, HooksComeInOrderThroughTheLifeOfATree) {
    Teller& a = teller("a");
    Teller& b = teller("b", &a.object());
    // b is switched on itself, but its inactive parent holds the hooks back.
    b.object().setActive(true);
    EXPECT_EQ(take(), "");
    a.object().setActive(true);
    // Both are created before either is shown, parent first; onStarted waits for the next frame.
    EXPECT_EQ(take(), "a+ b+ a^ b^ ");
    advance(0.02);
    EXPECT_EQ(take(), "a! b! ");
    a.object().setActive(false);
    a.object().setActive(true);
    EXPECT_EQ(take(), "av bv a^ b^ ");
    const Ref<Teller> kept = &b;
    SceneObject::destroy(&a.object());
    // destroy takes effect in the next frame, and until then references hold. There both are
    // hidden before either is destroyed.
    EXPECT_TRUE(kept);
    advance(0.02);
    EXPECT_EQ(take(), "av bv ax bx ");
    EXPECT_FALSE(kept);
    EXPECT_THROW(kept->tell(), Failure);
}

TEST_F(RuntimeTest, WhoIsTakenAwayFromADestroyedObjectInTimeLivesOn) {
    SceneObject& creature = SceneObject::create("creature");
    SceneObject& effect = SceneObject::create("effect", &creature);
    effect.add<Stepper>().word = "e";
    SceneObject& shadow = SceneObject::create("shadow", &creature);
    shadow.add<Stepper>().word = "s";
    SceneObject::destroy(&shadow);
    SceneObject::destroy(&creature);
    // Leaving the parent before the next frame saves effect. It does not save shadow, which was
    // destroyed itself. Two steps in 0.04 s give "ee" and no "s".
    effect.setParent(nullptr);
    shadow.setParent(nullptr);
    const Ref<SceneObject> gone = &shadow;
    advance(0.04);
    EXPECT_EQ(take(), "ee");
    EXPECT_FALSE(gone);
    const Ref<SceneObject> fading = &effect;
    SceneObject::destroy(fading, 0.1f);
    advance(0.08);
    EXPECT_TRUE(fading);
    advance(0.02);
    EXPECT_FALSE(fading);
}

TEST_F(RuntimeTest, CopiesPointIntoThemselves) {
    auto original = SceneObject::createTemplate("window");
    Teller& a = original->add<Teller>();
    Teller& b = original->addTemplateChild("row").add<Teller>();
    a.word = "a";
    b.word = "b";
    a.befriend(b);
    b.befriend(a);
    SceneObject& copy = SceneObject::copy(*original);
    EXPECT_EQ(take(), "a+ b+ a^ b^ ");
    EXPECT_EQ(copy.get<Teller>()->friendly().get(), copy.child(0).get<Teller>());
    EXPECT_EQ(copy.child(0).get<Teller>()->friendly().get(), copy.get<Teller>());
    EXPECT_EQ(a.friendly().get(), &b);
    copy.get<Teller>()->numbers.add(1);
    EXPECT_TRUE(a.numbers.isEmpty());
}

TEST_F(RuntimeTest, StepsRunInOrderOfCreationWithTheControllerFirst) {
    SceneObject& object = SceneObject::create();
    Stepper& a = object.add<Stepper>();
    object.add<Stepper>().word = "b";
    object.add<Controller>().word = "c";
    a.word = "a";
    a.work = [] { fail("asked for"); };
    advance(0.04);
    // c was added last but steps first, and the failure of a does not keep b from its step.
    EXPECT_EQ(take(), "cabcab");
    EXPECT_EQ(takeFailures().size(), 2u);
    // A stepper made during a step joins in from the next one, so this step still tells "cab".
    a.work = [&] { SceneObject::create("new").add<Stepper>().word = "d"; };
    advance(0.02);
    a.work = [&] { SceneObject::destroy(&object); };
    EXPECT_EQ(take(), "cab");
    advance(0.04);
    // a destroys the object before b has its turn, so the first step tells "cad" and the second
    // only "d".
    EXPECT_EQ(take(), "cadd");
}

TEST_F(RuntimeTest, ASlowFrameRunsAtMostFifteenSteps) {
    SceneObject::create().add<Stepper>().word = "s";
    // 2 s would be 100 steps of 0.02 s. Only 15 run, the frame counts as 15 * 0.02 = 0.3 s, and
    // the rest is dropped. After that, two frames of 0.01 s add up to one step.
    Runtime::get().frame(2);
    EXPECT_EQ(take().size(), 15u);
    EXPECT_FLOAT_EQ(Time::frame(), 0.3f);
    Runtime::get().frame(0.01);
    EXPECT_EQ(take().size(), 0u);
    EXPECT_FALSE(Runtime::get().hadFixedStep());
    Runtime::get().frame(0.01);
    EXPECT_EQ(take().size(), 1u);
}

TEST_F(RuntimeTest, WhatMovesInStepsGoesOnBetweenThem) {
    SceneObject& mover = SceneObject::create("mover");
    mover.add<Stepper>().work = [&] { mover.setPosition(mover.position() + Vec3{0.1f, 0, 0}); };
    SceneObject& model = SceneObject::create("model", &mover);
    model.setPosition({0, 2, 0});
    model.add<BetweenSteps>();
    constexpr double Picture = 1 / 60.0;
    for (int i = 0; i < 5; ++i) Runtime::get().frame(Picture);
    for (int i = 0; i < 12; ++i) {
        const float before = model.worldPosition().x;
        Runtime::get().frame(Picture);
        // Each frame must move the model by 0.1 * (1 / 60) / 0.02, about 0.083, whether or not a
        // step fell into it.
        EXPECT_NEAR(model.worldPosition().x - before, 0.1 * Picture / Time::Step, 1e-4);
    }
    mover.setPosition({50, 0, 0});
    mover.get<Stepper>()->work = nullptr;
    frame();
    frame();
    EXPECT_EQ(model.worldPosition(), Vec3(50, 2, 0)) << "it was put there, and stands";
}

TEST_F(RuntimeTest, TimedCallsKeepTheirRhythmAndReachHiddenObjects) {
    Teller& a = teller("a");
    // First after 0.1 s, then every 0.05 s. The call due at 0.15 falls between frames and comes at
    // 0.16, yet the next one keeps to 0.2.
    a.callEvery(&Teller::tell, 0.1f, 0.05f);
    a.callLater(&Teller::tellAndFail, 0);
    EXPECT_EQ(take(), "");
    advance(0.02);
    EXPECT_EQ(take(), "a ");
    EXPECT_EQ(takeFailures().size(), 1u);
    EXPECT_FALSE(a.isCallPending(&Teller::tellAndFail));
    advance(0.18);
    EXPECT_EQ(take(), "a a a ");  // at 0.1, 0.16 and 0.2
    // Time goes from 0.2 to 0.49, past five due calls from 0.25 to 0.45, and one is made.
    Runtime::get().frame(0.29);
    EXPECT_EQ(take(), "a ");
    Runtime::get().frame(0.005);
    EXPECT_EQ(take(), "") << "missed calls are not made up";
    EXPECT_TRUE(a.isCallPending(&Teller::tell));
    a.cancelCall(&Teller::tell);
    EXPECT_FALSE(a.isCallPending(&Teller::tell));
    a.callLater(&Teller::tell, 0.04f);
    SceneObject::destroy(&a.object());
    advance(0.1);
    EXPECT_EQ(take(), "");
}

TEST_F(RuntimeTest, RoutinesStartAtOnceAndEndWithTheirOwner) {
    Teller& a = teller("a");
    // On an inactive object no routine starts, and the handle is empty.
    EXPECT_FALSE(a.startRoutine(a.talk()));
    a.object().setActive(true);
    take();
    const RoutineHandle first = a.startRoutine(a.talk());
    EXPECT_EQ(take(), "a1 ");
    advance(0.08);
    EXPECT_EQ(take(), "a! ");
    advance(0.02);
    EXPECT_EQ(take(), "a2 ");
    EXPECT_TRUE(first);
    advance(0.02);
    EXPECT_EQ(take(), "a3 ");
    EXPECT_FALSE(first);
    // stopSelf ends only what was started before it stops. talk, started afterwards, runs until
    // its object is hidden, and showing the object again does not resume it.
    a.startRoutine(a.stopSelf());
    a.startRoutine(a.talk());
    a.object().setActive(false);
    a.object().setActive(true);
    EXPECT_EQ(take(), "a b a1 av a^ ");
    advance(0.3);
    EXPECT_EQ(take(), "");
}

TEST_F(RuntimeTest, ARoutineCanWaitForAnother) {
    Teller& a = teller("a");
    a.object().setActive(true);
    take();
    a.startRoutine(a.listen());
    advance(0.1);
    EXPECT_EQ(take(), "a1 a! a2 ");
    advance(0.04);
    EXPECT_EQ(take(), "a3 heard ");
}

TEST_F(RuntimeTest, AScaleOfZeroStopsGameTimeOnly) {
    Teller& a = teller("a");
    a.object().setActive(true);
    a.callLater(&Teller::tell, 0.04f);
    a.startRoutine(a.talk());
    advance(0.02);
    take();
    Time::setScale(0);
    // Even a call without delay needs game time to move, so it waits until the scale is back.
    a.callLater(&Teller::tell, 0);
    advance(1);
    EXPECT_EQ(take(), "");
    EXPECT_FLOAT_EQ(Time::frameReal(), 0.02f);
    Time::setScale(1);
    advance(0.1);
    // talk has waited 0.02 of its 0.1 s, so "a2 " comes after 0.08 s more and "a3 " one frame
    // later.
    EXPECT_EQ(take(), "a a a2 a3 ");
}

TEST_F(RuntimeTest, ResetBringsStaticsBack) {
    static Static<int> count = 3;
    static Static<List<int>> names = New;
    count = 5;
    names->add(1);
    // Gives a Static the value it was declared with, so count returns to 3 and not to 0.
    resetProcess();
    EXPECT_EQ(count, 3);
    EXPECT_EQ(names->count(), 0);
}

TEST_F(RuntimeTest, WorldPlacesFollowTheirParents) {
    SceneObject& parent = SceneObject::create("parent");
    SceneObject& child = SceneObject::create("child", &parent);
    child.setPosition({1, 2, 0});
    EXPECT_EQ(child.worldPosition(), Vec3({1, 2, 0}));
    parent.setRotation(Vec3{0, 180, 0});
    parent.setScale(2);
    // Half a turn about y negates x and the scale doubles both: (1, 2) becomes (-2, 4).
    EXPECT_NEAR(child.worldPosition().x, -2, 1e-5);
    EXPECT_NEAR(child.worldPosition().y, 4, 1e-5);
    // A parent cannot be put under its own child, which would close a ring.
    EXPECT_THROW(parent.setParent(&child), Failure);
    child.setWorldPosition({5, 6, 0});
    EXPECT_NEAR(child.worldPosition().x, 5, 1e-5);
    EXPECT_NEAR(child.worldPosition().y, 6, 1e-5);
}
}  // namespace
