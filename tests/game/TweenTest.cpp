/*
 * Runs motions on one object through simulated time and checks where it is on the way and at the
 * end. The cases cover replaced, unending and stopped motions, and an object that is destroyed
 * while it moves.
 */
#include "platform/Tween.h"

#include "GameTest.h"
#include "platform/Element.h"

struct TweenTest : GameTest {
    SceneObject& object = SceneObject::create("moved");
};

TEST_F(TweenTest, SlidesAnElementExactlyToItsEnd) {
    auto& element = object.add<Element>();
    element.setAnchoredPosition({10, 7});
    moveX(element, 100, 0.1f);
    advance(0.06);
    const float half = element.anchoredPosition().x;
    // The middle between 10 and 100 is 55, and 0.06 of 0.1 seconds is past it.
    EXPECT_GT(half, 55);
    EXPECT_LT(half, 100);

    // The second motion begins where the first one is, and ends it.
    moveX(element, -33.3f, 0.1f, true);
    advance(0.04);
    const float whole = element.anchoredPosition().x;
    // On the way this motion stays on whole positions; only the end is the exact -33.3, reached
    // although the object is inactive by then.
    EXPECT_EQ(whole, std::round(whole));
    object.setActive(false);
    advance(0.06);
    EXPECT_EQ(element.anchoredPosition(), (Vec2{-33.3f, 7}));
    advance(1);
    EXPECT_EQ(element.anchoredPosition(), (Vec2{-33.3f, 7}));

    moveX(element, 500, 1);
    moveX(element, 5, 0.1f);
    advance(1);
    EXPECT_EQ(element.anchoredPosition().x, 5) << "the slow one goes on";
}

TEST_F(TweenTest, JumpsInOneArc) {
    object.setPosition({1, 0, 0});
    jump(object, {3, -1, 0}, 2, 0.5f);
    advance(0.24);
    EXPECT_NEAR(object.position().x, 2, 0.05);
    // Halfway the straight line is at -0.5, and the arc adds its height of 2.
    EXPECT_NEAR(object.position().y, 1.5, 0.05);
    advance(0.26);
    EXPECT_EQ(object.position(), (Vec3{3, -1, 0}));
}

TEST_F(TweenTest, SpinsEvenlyAndStopsOnlyWhenItShould) {
    const auto angle = [&] { return object.rotation().degrees().z; };
    object.setRotation(Vec3{0, 0, 30});
    const Rotation start = object.rotation();
    spin(object, 360, 0.24f, 2);
    advance(0.3);
    // 0.3 / 0.24 is one and a quarter turns. After 0.48 seconds both turns are done and the start
    // is met exactly.
    EXPECT_NEAR(angle(), 30 + 90, 0.1);
    advance(0.18);
    EXPECT_EQ(object.rotation(), start);

    // A count of 0 turns without end: ten seconds at 90 degrees make 900, which leaves 180.
    spin(object, 90, 1, 0);
    advance(10);
    EXPECT_NEAR(angle(), 30 + 900 % 360, 0.1);
    stopTweens(object);
    advance(1);
    EXPECT_NEAR(angle(), 30 + 900 % 360, 0.1);
}

TEST_F(TweenTest, EndsWithItsObject) {
    jump(object, {1, 1, 0}, 1, 1);
    // The jump still has its whole second to go when its object is destroyed.
    SceneObject::destroy(&object);
    advance(0.1);
}
