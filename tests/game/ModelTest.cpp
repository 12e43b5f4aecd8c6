/*
 * Checks animated models from the reading of their text form to the drawn corners. Most tests
 * share a small model, a post with a lid, whose pictures have a texture each, so that the list of
 * batches tells which parts were drawn and in what order. They play or queue animations, advance
 * the time and then look at the current entry, a pivot or the vertices. Others cover mistakes in
 * the text, the curves between keys, and parts that swing behind a moving model. 100 pixels of the
 * text form are one unit of the scene.
 */
#include "platform/Model.h"

#include "GameTest.h"
#include "platform/Draw.h"
#include "platform/Element.h"
#include "platform/ModelRenderer.h"
#include "platform/ModelView.h"
#include "platform/Sprite.h"

namespace {
/// A post with a lid that turns about (0, 1), and a place for a tool at its tip.
const char* const Post = R"(
    unit 100
    ground 50 100
    bone  post  -     50 100
    bone  lid   post  50 0     # opens
    part  post
    part  lid
    part  eyes  lid
    place Weapon lid  100 0   40 20  90
    pivot Head  lid   50 0

    animation Idle 1 cycle
      turn lid 0:0 0.5:10
      show eyes 0.5:closed
    animation Open 0.5
      turn lid 0:0 0.5:90
      event Clack 0.5
    animation Walk 1
      x post 0:0 1:100
      event Step 0 0.5
    animation Wave 1
      turn lid 0:45
)";

class ModelTest : public GameTest {
protected:
    /// Every part is 100 pixels square and lies on a texture of its own, by which it is known.
    Shared<Sprite> picture(const std::string& name) {
        Shared<Sprite> sprite = New;
        sprite->texture = make<Texture>(100, 100, std::vector<uint8_t>());
        sprite->area = {0, 0, 100, 100};
        sprite->size = {100, 100};
        sprite->name = name;
        // The texture's address is the key by which shown() finds the name again.
        names[sprite->texture.get()] = name;
        return sprite;
    }
    std::vector<std::string> shown() {
        list.clear();
        object.get<ModelRenderer>()->draw(list);
        std::vector<std::string> all;
        // Parts on different textures cannot share a batch, so this gives one name per part, from
        // back to front.
        for (const DrawList::Batch& batch : list.batches()) all.push_back(names[batch.texture.get()]);
        return all;
    }
    Vec2 head() const { return object.childNamed("Head")->position().xy(); }
    using Names = std::vector<std::string>;

    // The order of these members matters: picture() fills the names while the file is built, the
    // template needs the file, and the object and its model come from the template.
    std::map<Texture*, std::string> names;
    Shared<ModelFile> file =
        make<ModelFile>(Post, "Post.model",
                        std::vector{picture("A2/post"), picture("A2/lid"), picture("A1/post"),
                                    picture("A1/lid"), picture("A1/eyes"), picture("A1/closed")});
    std::unique_ptr<SceneObject> original = Model::createTemplate(file, "post");
    SceneObject& object = SceneObject::copy(*original);
    Model& model = *object.get<Model>();
    DrawList list;
};
}  // namespace

TEST_F(ModelTest, PlaysHoldsTheEndAndGoesOnWithWhatWaits) {
    const auto open = model.play(0, "Open", false);
    model.queue(0, "Idle", true);
    EXPECT_EQ(open->duration, 0.5f);
    // Half speed makes 1 s of the 0.5 s. The queued animation was waiting before this change and
    // still has to follow the new end.
    open->speed = 0.5f;
    advance(0.98);
    EXPECT_EQ(model.current(0)->name, "Open");
    advance(0.04);
    EXPECT_EQ(model.current(0)->name, "Idle");

    const auto last = model.play(0, "Open", false);
    advance(3);
    // With nothing queued, an animation that has ended stays current and holds its last pose.
    EXPECT_EQ(model.current(0), last);
    // A track that was never used.
    EXPECT_EQ(model.current(9), nullptr);
}

TEST_F(ModelTest, QueuesAfterSecondsOrTheRoundOfALoop) {
    model.play(0, "Idle", true);
    advance(1.5);
    // Idle is in its second round at 1.5 s and finishes it, so Open begins at 2 s, between the two
    // checks.
    model.queue(0, "Open", false);
    advance(0.48);
    EXPECT_EQ(model.current(0)->name, "Idle");
    advance(0.04);
    EXPECT_EQ(model.current(0)->name, "Open");

    model.play(0, "Idle", true);
    // With a time given, the change does not wait for the end of the round.
    model.queue(0, "Walk", false, 0.3f);
    advance(0.32);
    EXPECT_EQ(model.current(0)->name, "Walk");
}

TEST_F(ModelTest, AnUnknownAnimationLeavesTheRunningOne) {
    const auto idle = model.play(0, "Idle", true);
    // Names are matched with their case. The caller still gets an entry that can be written to,
    // but it is not on the track.
    const auto none = model.play(0, "idle", true);
    EXPECT_EQ(none->duration, 0);
    none->speed = 5;
    advance(0.1);
    EXPECT_EQ(model.current(0), idle);
    EXPECT_EQ(model.duration("Jump"), 0);
    EXPECT_EQ(model.duration("Open"), 0.5f);
}

TEST_F(ModelTest, PivotsFollowTheirBones) {
    // The lid's bone is 100 pixels above the ground line, which is 1 unit. Walk then moves the
    // post, and with it the lid, by 1 unit to the right.
    EXPECT_EQ(head(), Vec2(0, 1));
    model.play(0, "Walk", false);
    advance(1.1);
    EXPECT_NEAR(head().x, 1, 1e-4);
    EXPECT_NEAR(head().y, 1, 1e-4);
}

TEST_F(ModelTest, AHigherTrackIsDrawnOverTheBody) {
    // Started first, yet applied after track 0, so the number of the track decides and not the
    // order of the calls.
    model.play(9, "Wave", true);
    model.play(0, "Walk", false);
    advance(1.1);
    EXPECT_NEAR(head().x, 1, 1e-4);
    shown();
    const auto& lid = list.vertices()[4];  // its lower left corner, drawn at -0.5, 0, turned by 45 degrees
    // Positive angles turn clockwise. The corner is (-0.5, -1) from the lid's bone at (1, 1); with
    // s = sqrt(0.5) it turns to (-1.5 s, -0.5 s).
    EXPECT_NEAR(lid.x, 1 - std::sqrt(0.5f) * 1.5f, 1e-3);
    EXPECT_NEAR(lid.y, 1 - std::sqrt(0.5f) * 0.5f, 1e-3);
}

TEST_F(ModelTest, WearsSkinsAndFallsBackToTheDefaultOne) {
    // This skin has no picture for the eyes, so they are left out.
    EXPECT_EQ(shown(), Names({"A2/post", "A2/lid"}));
    EXPECT_TRUE(model.setSkin("A1"));
    // A refused skin changes nothing; the model goes on wearing A1.
    EXPECT_FALSE(model.setSkin("a2"));
    EXPECT_EQ(shown(), Names({"A1/post", "A1/lid", "A1/eyes"}));
}

TEST_F(ModelTest, ANewSkinCarriesASpriteInThePlaceOfAPart) {
    EXPECT_EQ(model.slot("Sword"), 0);
    const int weapon = model.slot("Weapon");
    ASSERT_GT(weapon, 0);
    const Shared<Sprite> axe = picture("axe");
    axe->pivot = {0, 0};
    const auto skin = Model::newSkin("with axe");
    // Starts from the parts worn now, since a skin with the axe alone would lack the others.
    skin->addAll(*model.skin());
    // The place's size and angle come from the file's first skin; only the picture is exchanged.
    skin->put(weapon, "Weapon", model.skins()[0]->part(weapon, "Weapon").withSprite(axe));
    EXPECT_TRUE(model.setSkin(skin));
    // Puts the new skin's parts into the slots, and applyNow() brings them into the pose without
    // waiting for a frame.
    model.resetSlots();
    model.applyNow();
    EXPECT_EQ(shown(), Names({"A2/post", "A2/lid", "axe"}));
    // Its pivot at 0.5, 1, its right side turned downwards and 40 pixels long.
    const auto& corner = list.vertices()[9];
    // Vertex 9 is the lower right corner of the third quad. The place is 50 pixels right of the
    // lid's bone, at (0.5, 1), and a quarter turn sends the 40 pixels of width down to 0.6.
    EXPECT_NEAR(corner.x, 0.5, 1e-5);
    EXPECT_NEAR(corner.y, 0.6, 1e-5);
    model.clearSlot(weapon);
    EXPECT_EQ(shown(), Names({"A2/post", "A2/lid"}));
}

TEST_F(ModelTest, SlotsChangeTheirPictureAndGetItBack) {
    model.setSkin("A1");
    model.play(0, "Idle", true);
    advance(0.6);
    // The eyes close at 0.5 s of each round: closed at 0.6, open again at 1.1 in the second round,
    // and closed at 1.6 when Open takes over.
    EXPECT_EQ(shown().back(), "A1/closed");
    advance(0.5);
    EXPECT_EQ(shown().back(), "A1/eyes");
    advance(0.5);
    model.play(0, "Open", false);
    advance(0.02);
    // Open says nothing about the eyes, so they must return to their usual picture.
    EXPECT_EQ(shown().back(), "A1/eyes");
}

TEST_F(ModelTest, EventsCallTheirOneOperation) {
    int steps = 0, clacks = 0;
    model.onEvent("Step", [&] { steps += 100; });
    // Replaces the operation set before; if both ran, the count would go up by 101.
    model.onEvent("Step", [&] { ++steps; });
    model.onEvent("Clack", [&] {
        ++clacks;
        // Starting an animation from within an event has to work, also at the very end of the one
        // that sent it.
        model.play(0, "Walk", true);
    });
    model.play(0, "Open", false);
    advance(0.4);
    EXPECT_EQ(clacks, 0);
    advance(0.1 + 2.2);
    EXPECT_EQ(clacks, 1);
    // Walk begins at 0.5 s and then runs for 2.2 s, with steps at 0, 0.5, 1, 1.5 and 2.
    EXPECT_EQ(steps, 5);
}

TEST_F(ModelTest, OnlyAKeptOneGoesOnAfterBeingHidden) {
    model.play(0, "Walk", false);
    advance(0.5);
    object.setActive(false);
    object.setActive(true);
    // Hiding drops what was playing, but the parts are still drawn.
    EXPECT_EQ(model.current(0), nullptr);
    EXPECT_EQ(shown().size(), 2u);

    model.keepWhenHidden = true;
    model.play(0, "Open", false);
    advance(0.2);
    object.setActive(false);
    advance(5);
    object.setActive(true);
    EXPECT_EQ(model.current(0)->name, "Open");
    // The 5 s spent hidden do not count.
    EXPECT_NEAR(model.current(0)->moment(), 0.2, 1e-4);
}

TEST_F(ModelTest, GoesOverSmoothlyAndFreezes) {
    model.play(0, "Walk", false);
    advance(1.1);
    model.play(0, "Idle", true);
    advance(0.02);
    const float soon = head().x;
    // Walk ended with the head at 1 and Idle has it at 0. After one frame it is still near the old
    // place, and it moves on from there.
    EXPECT_GT(soon, 0.7);
    EXPECT_LE(soon, 1);
    advance(0.04);
    EXPECT_LT(head().x, soon);
    model.clearTracks();
    // Without tracks the model keeps the pose it had, even halfway between two animations.
    const float frozen = head().x;
    advance(1);
    EXPECT_EQ(head().x, frozen);
    EXPECT_GT(frozen, 0.1);
}

TEST_F(ModelTest, ACopyHasItsOwnPivotsAndMotion) {
    model.play(0, "Walk", false);
    SceneObject& twin = SceneObject::copy(object);
    // The animation running in the first model is not copied.
    EXPECT_EQ(twin.get<Model>()->current(0), nullptr);
    advance(1.1);
    EXPECT_NEAR(head().x, 1, 1e-4);
    EXPECT_EQ(twin.childNamed("Head")->position().x, 0);
}

TEST_F(ModelTest, StandsAmongTheElementsOfAWindow) {
    SceneObject& place = SceneObject::create("view");
    place.add<Element>().setSize({400, 300});
    ModelView& view = place.add<ModelView>();
    view.source = file;
    view.unit = 100;
    view.model().play(0, "Walk", false);
    advance(1.1);
    list.clear();
    view.draw(list);
    // The post's lower left corner, one unit to the right of the middle, on the lower edge.
    EXPECT_NEAR(list.vertices()[0].x, 50, 1e-2);
    EXPECT_NEAR(list.vertices()[0].y, -150, 1e-2);
}

TEST(ModelFileTest, AMistakeIsFoundWithItsLine) {
    const auto read = [](const std::string& text) {
        try {
            ModelFile(text, "X.model", {});
        } catch (const Failure& failure) {
            return std::string(failure.what());
        }
        return std::string("fine");
    };
    // Two lines, so a line added to them is the third, which the message has to name.
    const std::string good = "bone a - 0 0\nanimation Idle 1\n";
    EXPECT_EQ(read(good), "fine");
    for (const char* bad :
         {"turn b 0:1", "turn a 0:1 0:2", "turn a 0", "jump a 0:1", "show a 0:1", "bone a - 0 0",
          "pivot Head a 5", "animation Idle 1", "animation Run 0", "part b"}) {
        EXPECT_TRUE(read(good + bad).starts_with("X.model:3: ")) << bad << ": " << read(good + bad);
    }
}

TEST(CurveTest, IsSmoothAndNeverPassesItsKeys) {
    const MotionCurve curve({{0, 0}, {1, 10}, {2, 10}, {3, -5, true}});
    for (float t = 0; t < 3.5f; t += 0.01f) {
        EXPECT_LE(curve.at(t), 10.001f);
        EXPECT_GE(curve.at(t), -5.001f);
        // The steepest stretch falls by 15 within 1 s, or 0.15 per step of 0.01 on average. A jump
        // between keys would exceed 0.35.
        EXPECT_NEAR(curve.at(t), curve.at(t + 0.01f), 0.35f) << t;
    }
    EXPECT_FLOAT_EQ(curve.at(1), 10);
    // After the last key its value holds.
    EXPECT_FLOAT_EQ(curve.at(9), -5);

    const MotionCurve round({{0.25f, 1}, {0.75f, -1}}, 1);
    // With a period of 1 the curve runs from -1 at 0.75 across the end to 1 at 1.25, and passes 0
    // halfway.
    EXPECT_NEAR(round.at(0), 0, 1e-5);
    EXPECT_NEAR(round.at(0.9999f), round.at(0), 1e-2);
}

TEST_F(ModelTest, WhatSwingsTrailsBehindButNotWhenTheModelJumpsElsewhere) {
    const auto fox = make<ModelFile>(R"(
        unit 100
        bone  body  -     0 0
        bone  tail  body  0 -100  swing 1
        pivot Tip   tail  0 -200
        animation Idle 1
          turn body 0:0)",
                                     "Fox.model", std::vector<Shared<Sprite>>());
    const auto foxes = Model::createTemplate(fox, "fox");
    SceneObject& runner = SceneObject::copy(*foxes);
    runner.get<Model>()->play(0, "Idle", true);
    // Relative to the runner, so its own movement does not show, only the lag of the tail.
    const auto tip = [&] { return runner.childNamed("Tip")->position().x; };
    advance(0.1);
    EXPECT_EQ(tip(), 0);
    runner.setPosition({0.2f, 0, 0});
    frame();
    // After a small step of 0.2 the tip is still behind. A jump of 50 units below takes the tail
    // along, as otherwise it would whip across the scene.
    EXPECT_LT(tip(), -0.1f);
    advance(3);
    EXPECT_NEAR(tip(), 0, 0.01f);
    runner.setPosition({50, 0, 0});
    frame();
    EXPECT_NEAR(tip(), 0, 0.01f);
}
