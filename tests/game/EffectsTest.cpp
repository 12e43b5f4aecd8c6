/*
 * Runs particles and the camera rig through simulated time and compares counts, places and view
 * sizes with values worked out by hand. Both fixtures build a small scene in their constructors,
 * and the tests then change public settings and advance. Particles are judged by their count or by
 * the vertices they draw, the rig by where its child camera stands and how much it sees. Times are
 * chosen a little before or after a change, so that a frame more or less does not matter.
 */
#include "GameTest.h"
#include "platform/Camera.h"
#include "platform/CameraRig.h"
#include "platform/Particles.h"
#include "platform/Sprite.h"
#include "platform/Template.h"

class ParticlesTest : public GameTest {
protected:
    ParticlesTest() : particles(object.add<Particles>()) {
        particles.sprite = make<Sprite>();
        particles.sprite->texture = make<Texture>(4, 4);
        particles.sprite->size = {4, 4};
        particles.sprite->area = {0, 0, 4, 4};
    }
    // Declared before the particles, since their initialiser adds them to this object.
    SceneObject& object = SceneObject::create("effect");
    Particles& particles;
};

TEST_F(ParticlesTest, BurstsAndRatesEndWithTheDuration) {
    particles.burst = {5, 5};
    particles.rate = 10;
    particles.life = {0.5f, 0.5f};
    advance(0.02);
    // The burst comes with the first frame; at 10 a second the rate has not yet given a particle
    // of its own.
    EXPECT_EQ(particles.count(), 5);
    advance(0.93);
    // The burst has died after its half second, and 10 a second for half a second leaves 5 alive.
    EXPECT_EQ(particles.count(), 5);  // of the last half second
    advance(0.1);
    // Stopped means that no more are born; the last ones still live out their half second.
    EXPECT_TRUE(particles.isStopped());
    advance(0.5);
    EXPECT_EQ(particles.count(), 0);
    // Hidden and shown again it starts anew.
    object.setActive(false);
    object.setActive(true);
    EXPECT_FALSE(particles.isStopped());
    advance(0.02);
    EXPECT_EQ(particles.count(), 5);
}

TEST_F(ParticlesTest, StopHoldsForThoseBelowAndPlayStartsThemAgain) {
    SceneObject& below = SceneObject::create("sparks", &object);
    auto& sparks = below.add<Particles>();
    particles.stop(true);
    EXPECT_TRUE(particles.isStopped() && sparks.isStopped());
    particles.duration = 0.1f;
    particles.play();
    EXPECT_FALSE(particles.isStopped() || sparks.isStopped());
    advance(0.12);
    // The parent has reached its own shortened duration. Unlike stop(true), such an end leaves the
    // child running.
    EXPECT_TRUE(particles.isStopped());
    EXPECT_FALSE(sparks.isStopped());
}

TEST_F(ParticlesTest, TheScaleCountsOnlyWhenAsked) {
    particles.burst = {1, 1};
    particles.size = {2, 2};
    object.setPosition({3, 0, 0});
    object.setScale(4);
    advance(0.02);
    const auto width = [&] {
        DrawList list;
        particles.draw(list);
        return list.vertices()[1].x - list.vertices()[0].x;
    };
    // The object's scale of 4 is ignored at first, and only then makes 8 of the size of 2.
    EXPECT_FLOAT_EQ(width(), 2);
    particles.scaleWithParents = true;
    EXPECT_FLOAT_EQ(width(), 8);
}

TEST_F(ParticlesTest, TheyCanStayBehindInTheWorld) {
    particles.stay = true;
    particles.burst = {1, 1};
    particles.launch = {1, 1};
    particles.direction = particles.spread = 0;
    object.setPosition({10, 0, 0});
    advance(0.02);
    object.setPosition({50, 0, 0});
    advance(0.5);
    DrawList list;
    particles.draw(list);
    // Born at 10 and moving at 1 unit a second, its middle is at 10.5 after half a second. Moving
    // the effect to 50 has not taken it along.
    EXPECT_NEAR(list.vertices()[0].x, 10, 0.01);  // its lower left corner, half a unit from its middle
}

class CameraRigTest : public GameTest {
protected:
    CameraRigTest()
        : rig(SceneObject::create("rig").add<CameraRig>()),
          camera(SceneObject::create("camera", &rig.object()).add<Camera>()) {
        camera.size = 8;  // 9 x 16 units
    }
    SceneObject& target(float x, float y) {
        SceneObject& object = SceneObject::create("target");
        object.setPosition({x, y, 0});
        return object;
    }
    void expectAt(float x, float y) {
        EXPECT_NEAR(camera.object().worldPosition().x, x, 0.01f);
        EXPECT_NEAR(camera.object().worldPosition().y, y, 0.01f);
    }
    // The rig has to come before the camera, which is created as a child of the rig's object.
    CameraRig& rig;
    Camera& camera;
};

TEST_F(CameraRigTest, FollowsTheWeightedMiddle) {
    SceneObject& hero = target(10, 0);
    rig.addTarget(hero, 1, 1);
    advance(0.02);
    expectAt(10, 0);
    SceneObject& boss = target(20, 5);
    // The weights are separate for x and y, and the offset (2, 1) moves the boss's point to (22,
    // 6). That gives x = (10 + 22) / 2 = 16 and y = (0 + 3 * 6) / 4 = 4.5.
    rig.addTarget(boss, 1, 3, 0, {2, 1});
    advance(2);
    expectAt(16, 4.5f);
    // A destroyed target drops out without a call to removeTarget.
    SceneObject::destroy(&boss);
    advance(2);
    expectAt(10, 0);
    EXPECT_EQ(rig.targets().size(), 1u);
    // It no longer counts as a target at once, but stays in the list until its half second of
    // fading is over.
    rig.removeTarget(&hero, 0.5f);
    EXPECT_FALSE(rig.hasTarget(&hero));
    advance(0.6);
    EXPECT_TRUE(rig.targets().empty());
}

TEST_F(CameraRigTest, TheViewStaysInsideItsLimits) {
    rig.addTarget(target(100, -100), 1, 1);
    rig.setLimits(-10, 10, 12, -12);
    advance(0.02);
    // Half the view is 4.5 x 8, so the middle stops at 10 - 4.5 = 5.5 and -12 + 8 = -4.
    expectAt(5.5f, -4);
    rig.setLimits(-4, 4, 12, -12);  // narrower than the view
    advance(0.02);
    // 8 units cannot hold a view of 9, so x rests in the middle of the limits.
    expectAt(0, -4);
}

TEST_F(CameraRigTest, ZoomsOutUntilAllTargetsAreSeenButNotForEver) {
    rig.zoomToFit = true;
    rig.maxZoomOut = 1.5f;
    rig.addTarget(target(0, 0), 1, 1);
    advance(1);
    EXPECT_EQ(camera.size, 8);
    SceneObject& other = target(0, 16);
    rig.addTarget(other, 1, 1);
    advance(5);
    // The targets are 16 apart, so half of that, 8, must fit with a margin of 1.5.
    EXPECT_NEAR(camera.size, 9.5f, 0.05f);
    other.setPosition({0, 100, 0});
    advance(5);
    // The limit is 1.5 times the starting size of 8.
    EXPECT_NEAR(camera.size, 12, 0.05f);
    // What the zoom has added does not become the size that it starts from.
    rig.resetStartSize();
    advance(5);
    // Had 12 become the new start, the view would grow on to 18.
    EXPECT_NEAR(camera.size, 12, 0.05f);
    rig.setScreenSize(5);
    rig.resetStartSize();
    advance(5);
    // The start is 5 now, and 5 * 1.5 = 7.5.
    EXPECT_NEAR(camera.size, 7.5f, 0.05f);
    rig.setLimits(-3, 3, 9, -9);  // as wide as a view of 16 / 3 units
    advance(5);
    // A width of 6 at 9 : 16 means a height of 32 / 3, of which the size is half. The limits
    // outrank the zoom.
    EXPECT_NEAR(camera.size, 16 / 3.0f, 0.05f);
}

TEST_F(CameraRigTest, ShakesByNameAndComesToRest) {
    setTemplateText("Rig",
                    R"(<CameraRig shakes='[{"name":"soft","strengthX":1,"strengthY":1},{"name":"hard"}]'/>)");
    SceneObject& object = loadTemplate("Rig")->copy();
    SceneObject::create("camera", &object).add<Camera>();
    auto& shaking = *object.get<CameraRig>();
    const auto away = [&] {
        advance(0.1);
        // The rig stands at the origin without targets, so the camera's distance from there is the
        // shake alone.
        return object.child(0).worldPosition().xy().length();
    };
    shaking.shake("unknown");
    EXPECT_EQ(away(), 0);
    shaking.shake();  // the first one
    EXPECT_GT(away(), 0.05f);
    advance(0.5);
    EXPECT_EQ(away(), 0);
}
