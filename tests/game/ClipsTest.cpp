/*
 * Plays small animations written as text, in which each clip moves, turns, fades or shows an
 * object and its children by name and calls out at set moments. The fixture builds a card with a
 * ray and a deeper glow, and the tests step time and compare the values with those in the text.
 * They also cover the queue, restarting from within an event, hiding and showing, and texts that
 * must be refused.
 */
#include "platform/Clips.h"

#include "GameTest.h"
#include "platform/SpriteRenderer.h"
#include "platform/Template.h"

namespace {
struct ClipsTest : GameTest {
    static constexpr const char* Text = R"(
        clip open 0.4  size 0:0.5 0.2:1.2 0.4:1  x ray 0:10 0.4:0  alpha 0:0 0.4:1  alpha ray 0:0.5
                       show glow 0:0 0.2:1  event Half 0.2
        clip idle 1 loop  turn 0:0 0.5:10 1:0  spin ray 90
        clip short 0.1  y 0:0 0.1:5)";
    // The order of these fields matters: ray, glow and clips are built from object, so it has to
    // come first.
    SceneObject& object = SceneObject::create("card");
    SceneObject& ray = SceneObject::create("ray", &object);
    // Not a direct child, so clips must find it by name further down.
    SceneObject& glow = SceneObject::create("glow", &SceneObject::create("deeper", &object));
    Clips& clips = object.add<Clips>();
    std::string heard;

    ClipsTest() {
        clips.clips = ClipList::read(Text);
        // Values other than 0 and 1 show whether a clip adds to them, multiplies them or
        // overwrites them.
        ray.setPosition({100, 0, 0});
        ray.add<SpriteRenderer>().color.a = 0.8f;
    }
};
}  // namespace

TEST_F(ClipsTest, MovesAllItsObjectsAndTellsOfMoments) {
    clips.onEvent.add([&] { heard += "half "; });
    clips.play("open");
    EXPECT_EQ(object.scale().x, 0.5f);
    // Moves count from the place at rest: 100 + 10.
    EXPECT_EQ(ray.position().x, 110);
    EXPECT_EQ(ray.get<SpriteRenderer>()->color.a, 0);
    EXPECT_FALSE(glow.isActive());
    // Stops just short of the event at 0.2 s, which the next 0.02 s reach.
    advance(0.18);
    EXPECT_EQ(heard, "");
    advance(0.02);
    EXPECT_FLOAT_EQ(object.scale().x, 1.2f);
    EXPECT_TRUE(glow.isActive());
    EXPECT_EQ(heard, "half ");
    advance(1);
    EXPECT_EQ(object.scale().x, 1);
    EXPECT_FLOAT_EQ(ray.position().x, 100);
    // Its own 0.8, times 0.5 from the clip, times the card's alpha, now 1. At the start that alpha
    // was 0, and so was the ray's.
    EXPECT_FLOAT_EQ(ray.get<SpriteRenderer>()->color.a, 0.4f);
    EXPECT_EQ(heard, "half ");
    EXPECT_FALSE(clips.current());
}

TEST_F(ClipsTest, QueuesReplacesAndStops) {
    EXPECT_FLOAT_EQ(clips.length("open"), 0.4f);
    EXPECT_EQ(clips.length("none"), 0);
    clips.queue("short");  // nothing runs: at once
    clips.queue("idle");
    clips.play("none");  // does nothing, not even to the queue
    // short takes 0.1 s, so idle has run for 0.5 s and stands at its turn of 10 degrees, while y
    // keeps the 5 that short left.
    advance(0.6);
    EXPECT_EQ(clips.current()->name, "idle");
    EXPECT_FLOAT_EQ(object.position().y, 5);
    EXPECT_NEAR(object.rotation().degrees().z, 10, 0.01);
    advance(9.5);  // many rounds
    // After 10 s of idle, 90 degrees a second make 900, which is 180 on the circle: the spin
    // doesn't start over with each round.
    EXPECT_NEAR(ray.rotation().degrees().z, 900 % 360, 0.5);

    clips.queue("short");
    // play drops the queue, so nothing follows when open ends after 0.4 s.
    clips.play("open");
    advance(0.5);
    EXPECT_FALSE(clips.current());

    clips.play("open");
    advance(0.1);
    const Vec3 half = object.scale();
    // Stopping leaves the object as it is, neither at the start nor at the end of the clip.
    clips.stop();
    advance(1);
    EXPECT_EQ(object.scale(), half);
}

TEST_F(ClipsTest, GoesOnWhenItsLastMomentBeginsItAnew) {
    // Both events lie on the last moment. The first one restarts the clip, so Late is never told:
    // three rounds in 0.3 s give three words, not six.
    clips.clips = ClipList::read("clip knock 0.1 event Again 0.1 event Late 0.1");
    clips.onEvent.add([&] {
        heard += "again ";
        clips.play("knock");
    });
    clips.play("knock");
    advance(0.3);
    EXPECT_EQ(heard, "again again again ");
    EXPECT_TRUE(clips.current());
}

TEST_F(ClipsTest, BeginsAnewWhenItsObjectIsShown) {
    // Showing the object starts the clip named by first, not the one that was cut off.
    clips.first = "idle";
    clips.play("open");
    object.setActive(false);
    advance(0.1);
    object.setActive(true);
    EXPECT_EQ(clips.current()->name, "idle");
}

TEST_F(ClipsTest, TemplatesSayWhatIsWrongInAClip) {
    EXPECT_EQ(Template::read("fine.xml", "<Object with='Clips' first='a' clips='clip a 1 size 0:1 1:2'/>")
                  ->copy()
                  .get<Clips>()
                  ->length("a"),
              1);
    // In turn: no clip line, no length, an unknown action, no keys, a key without value, the same
    // time twice, an event after the end, no name.
    for (const char* wrong : {"size 0:1", "clip a 0", "clip a 1 jump 0:1", "clip a 1 size", "clip a 1 size 0",
                              "clip a 1 size 0:1 0:2", "clip a 1 event X 2", "clip"}) {
        EXPECT_THROW(ClipList::read(wrong), Failure) << wrong;
    }
}
