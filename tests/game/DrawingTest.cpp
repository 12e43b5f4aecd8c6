/*
 * Checks the way from sprites to pixels, and the input that frames consume. The first tests fill a
 * DrawList directly and compare corners, texture coordinates and clips. The next go through
 * SceneDrawing and cameras to check order, visibility and the conversion between world and window.
 * The device tests open an 8 x 8 window and read back its pixels. Small pictures with a colour per
 * corner show whether something is cut, mirrored or upside down.
 */
#include <sanitizer/lsan_interface.h>

#include "GameTest.h"
#include "platform/Camera.h"
#include "platform/Canvas.h"
#include "platform/Element.h"
#include "platform/GameWindow.h"
#include "platform/GlDevice.h"
#include "platform/Input.h"
#include "platform/SceneDrawing.h"
#include "platform/Screen.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"

namespace {
// The lowest byte is red and the highest alpha, so on a little-endian machine the bytes in memory
// run red, green, blue, alpha, as a texture takes them.
constexpr uint32_t Red = 0xff0000ff, Green = 0xff00ff00, Blue = 0xffff0000, White = 0xffffffff;

/// A picture of 2 x 2 pixels, top row first; one unit wide.
Shared<Sprite> picture(std::array<uint32_t, 4> pixels) {
    std::vector<uint8_t> bytes(16);
    std::memcpy(bytes.data(), pixels.data(), 16);
    Shared<Sprite> sprite = New;
    sprite->texture = make<Texture>(2, 2, bytes);
    sprite->area = {0, 0, 2, 2};
    sprite->size = {2, 2};
    // 2 pixels at 2 pixels per unit make the one unit of width.
    sprite->pixelsPerUnit = 2;
    return sprite;
}

SpriteRenderer& show(const Shared<Sprite>& sprite, Vec3 position = {}) {
    SceneObject& object = SceneObject::create("picture");
    object.setPosition(position);
    auto& renderer = object.add<SpriteRenderer>();
    renderer.sprite = sprite;
    return renderer;
}
}  // namespace

class DrawListTest : public GameTest {
protected:
    /// The corners of one quad: left, low, right, high.
    std::array<float, 4> place(size_t quad) {
        // Four vertices make a quad, starting at the lower left, with the upper right as the
        // third. at() throws when the quad was not drawn, which fails the test instead of reading
        // past the end.
        const auto& low = list.vertices().at(quad * 4);
        const auto& high = list.vertices().at(quad * 4 + 2);
        return {low.x, low.y, high.x, high.y};
    }
    DrawList list;
};

TEST_F(DrawListTest, ACutOffRimKeepsThePicturesPlace) {
    // 10 x 20 pixels, of which 4 x 5 are left, drawn with its pivot at the bottom.
    Sprite sprite{.texture = make<Texture>(64, 64), .area = {8, 8, 4, 5}, .offset = {1, 2}, .size = {10, 20}};
    sprite.pivot = {0.5f, 0};
    sprite.pixelsPerUnit = 10;
    list.sprite(sprite, Transform::of({1, 1, 0}, {}, {1, 1, 1}));
    // The pivot lies 5 pixels from the left of the full 10 x 20 picture and the kept part starts
    // at 1, so its left side is 1 + (1 - 5) / 10 = 0.6. Its lower side is 1 + 2 / 10 = 1.2; 4 and
    // 5 pixels more give 1.0 and 1.7.
    EXPECT_EQ(place(0), (std::array{0.6f, 1.2f, 1.0f, 1.7f}));
    // The texture's rows count from its top.
    EXPECT_EQ(list.vertices()[0].v, 13 / 64.0f);
    EXPECT_EQ(list.vertices()[2].v, 8 / 64.0f);
}

TEST_F(DrawListTest, RimsKeepTheirWidth) {
    Sprite sprite{.texture = make<Texture>(8, 8), .area = {0, 0, 8, 8}, .size = {8, 8}};
    sprite.left = sprite.right = sprite.top = sprite.bottom = 2;
    list.sprite(sprite, {}, Rect{0, 0, 100, 50});
    // Nine quads, row by row from the lower left: 0 is a corner, 4 the stretched middle and 8 the
    // opposite corner.
    ASSERT_EQ(list.vertices().size(), 9 * 4u);
    EXPECT_EQ(place(0), (std::array{0.0f, 0.0f, 2.0f, 2.0f}));
    EXPECT_EQ(place(4), (std::array{2.0f, 2.0f, 98.0f, 48.0f}));
    EXPECT_EQ(place(8), (std::array{98.0f, 48.0f, 100.0f, 50.0f}));
    // A rectangle smaller than its rims squeezes them on that side.
    list.clear();
    // Rims of 2 + 2 do not fit into a width of 2, so each gets 1. The height of 50 has room, so
    // the lower rim stays 2 high.
    list.sprite(sprite, {}, Rect{0, 0, 2, 50});
    EXPECT_EQ(place(0), (std::array{0.0f, 0.0f, 1.0f, 2.0f}));
}

TEST_F(DrawListTest, UprightQuadsAreCutAndOthersClipped) {
    const Shared<Sprite> sprite = picture({Red, Green, Blue, White});
    list.pushClip({0, 0, 10, 10});
    // Clips nest by intersection: what is left is x from 5 to 10 and y from 0 to 5.
    list.pushClip({5, -5, 10, 10});
    list.sprite(*sprite, {}, Rect{4, 4, 4, 4});
    EXPECT_EQ(place(0), (std::array{5.0f, 4.0f, 8.0f, 5.0f}));
    // The cut takes 1 of 4 units from the left, hence u = 0.25. Of the height the lowest quarter
    // remains, and as v counts from the top its upper edge is at 0.75.
    EXPECT_EQ(list.vertices()[0].u, 0.25f);
    EXPECT_EQ(list.vertices()[2].v, 0.75f);
    list.sprite(*sprite, {}, Rect{-4, 4, 4, 4});  // outside
    EXPECT_EQ(list.batches().size(), 1u);
    // A turned quad cannot be cut to an upright rectangle, so it keeps its corners and gets a
    // batch that carries the clip.
    list.sprite(*sprite, Transform::of({8, 3, 0}, Rotation::degrees(0, 0, 45), {8, 8, 8}));
    ASSERT_EQ(list.batches().size(), 2u);
    EXPECT_EQ(list.batches()[1].clip, (Rect{5, 0, 5, 5}));
    list.popClip();
    list.popClip();
    // One pop more than there were pushes.
    EXPECT_THROW(list.popClip(), Failure);
}

TEST_F(DrawListTest, LooksAreValuesOfOneRenderer) {
    SpriteRenderer& renderer = show(picture({Red, Green, Blue, White}));
    renderer.setLook("_iced", 0.5f);
    EXPECT_EQ(renderer.lookNamed("_iced"), 0.5f);
    // A look that was not set reads as 0, while setting an unknown one is refused.
    EXPECT_EQ(renderer.lookNamed("_onfire"), 0);
    EXPECT_THROW(renderer.setLook("_wet", 1), Failure);
    renderer.draw(list);
    EXPECT_EQ(list.vertices()[0].look, 0x8000u);
    // A liquid stands as high as it is full.
    renderer.setLook("_Progress", 0.25f);
    list.clear();
    renderer.draw(list);
    // The picture reaches from -0.5 to 0.5; a quarter of its height ends at -0.25.
    EXPECT_EQ(place(0), (std::array{-0.5f, -0.5f, 0.5f, -0.25f}));
}

class SceneDrawingTest : public GameTest {
protected:
    SceneDrawing drawing;
};

TEST_F(SceneDrawingTest, OrdersComeFirstThenTheTreeAndOneTextureIsOneCall) {
    SceneObject::create("camera").add<Camera>();
    const Shared<Sprite> one = picture({Red, Red, Red, Red});
    const Shared<Sprite> other = picture({Blue, Blue, Blue, Blue});
    show(one, {1, 0, 0}).order = 1;
    show(other, {2, 0, 0});
    show(one, {3, 0, 0}).order = 1;
    show(one, {4, 0, 0}).enabled = false;
    show(one, {500, 0, 0});  // out of sight
    show(one, {5, 0, 0}).layer = Layer::Minimap;
    const DrawList& list = drawing.shoot().at(0).list;
    ASSERT_EQ(list.vertices().size(), 3 * 4u);
    // Left sides tell the pictures apart, half a unit left of their places. The one at 2 has the
    // lower order and comes first, then those at 1 and 3 in the order of their creation. These two
    // share a texture and so a batch, which makes two batches in all.
    EXPECT_EQ(list.vertices()[0].x, 1.5f);
    EXPECT_EQ(list.vertices()[4].x, 0.5f);
    EXPECT_EQ(list.vertices()[8].x, 2.5f);
    EXPECT_EQ(list.batches().size(), 2u);
}

TEST_F(SceneDrawingTest, ViewsAndPixelsMatch) {
    Screen::setWindow({540, 960});
    SceneObject& object = SceneObject::create("camera");
    object.setPosition({10, 20, 0});
    auto& camera = object.add<Camera>();
    camera.size = 8;
    // The size is half the height seen: 16 units high and, in a window of 540 x 960, 9 wide.
    // Around (10, 20) the lower left corner is (5.5, 12). Pixels count from the lower left too.
    EXPECT_EQ(camera.view().world(), (Rect{5.5f, 12, 9, 16}));
    EXPECT_EQ(camera.view().toWorld({540, 960}), (Vec2{14.5f, 28}));
    EXPECT_EQ(camera.view().toPixel({10, 20}), (Vec2{270, 480}));
    // Windows need no camera: they are seen in design units, and more of them on longer screens.
    EXPECT_EQ(Camera::viewOf(Layer::Ui).world(), (Rect{-540, -960, 1080, 1920}));
    Screen::setWindow({540, 1200});
    // The width stays 1080, so the height becomes 1080 * 1200 / 540 = 2400.
    EXPECT_EQ(Camera::viewOf(Layer::Ui).world(), (Rect{-540, -1200, 1080, 2400}));
}

TEST_F(SceneDrawingTest, WindowsKeepTheirDesignUnitsUnderACameraOfTheScene) {
    SceneObject& object = SceneObject::create("windows");
    auto& camera = object.add<Camera>();
    camera.size = 8;
    camera.layers = {Layer::Ui};
    object.setPosition({3, 4, 0});
    SceneObject& canvas = SceneObject::create("canvas");
    canvas.add<Element>();
    canvas.add<Canvas>();
    camera.size = 16;  // copied from the battle's camera
    advance(0.02);
    EXPECT_EQ(canvas.get<Element>()->size(), (Vec2{1080, 1920}));
    // Half the view is 16 units for 960 design units, or 1 / 60 each. The corner (540, 960) lies
    // (9, 16) from the camera at (3, 4).
    EXPECT_EQ(canvas.world().apply({540, 960, 0}).xy(), (Vec2{12, 20}));
}

/// The real device, without a display.
class GlDeviceTest : public GameTest {
protected:
    GlDeviceTest() : window({{8, 8}, false}) {}
    uint32_t pixel(int x, int y) {
        const GlDevice::Picture seen = GlDevice::get()->readWindow();
        uint32_t color;
        // Rows count from the top here, so (0, 0) is the upper left pixel.
        std::memcpy(&color, &seen.rgba[size_t(y * seen.width + x) * 4], 4);
        return color;
    }
    // Must be declared before the window: members are built in this order and destroyed in
    // reverse, so leak tracking is off during the window's whole life.
    __lsan::ScopedDisabler quiet;  // the driver keeps what it once had
    GameWindow window;
};

TEST_F(GlDeviceTest, DrawsSpritesLooksAndPicturesOfCameras) {
    auto& camera = SceneObject::create("camera").add<Camera>();
    camera.size = 1;
    const Shared<Sprite> sprite = picture({Red, Green, Blue, White});
    SpriteRenderer& renderer = show(sprite);
    // Fills the view of 2 x 2 units, so each pixel of the picture covers 4 x 4 of the window.
    renderer.size = {2, 2};
    advance(0.02);
    EXPECT_EQ(pixel(0, 0), Red);
    EXPECT_EQ(pixel(7, 0), Green);
    EXPECT_EQ(pixel(0, 7), Blue);

    renderer.setLook("_hit", 1);
    advance(0.02);
    EXPECT_EQ(pixel(0, 0), White);

    // A second camera's picture stands upright and shows what that camera sees now.
    renderer.setLook("_hit", 0);
    // The first camera no longer sees the sprite itself, so the colours below can reach the window
    // only through the second camera's picture.
    renderer.layer = Layer::Stage;
    auto& stage = SceneObject::create("stage camera").add<Camera>();
    stage.size = 1;
    stage.layers = {Layer::Stage};
    stage.pictureSize = {8, 8};
    show(stage.picture()).size = {2, 2};
    advance(0.02);
    EXPECT_EQ(pixel(0, 0), Red);
    EXPECT_EQ(pixel(0, 7), Blue);
}

TEST_F(GlDeviceTest, WhatChangesInATextureIsSeenInEverySize) {
    SceneObject::create("camera").add<Camera>().size = 1;
    constexpr int Side = 32;  // on 8 pixels of the window
    // Starts as zeros and is drawn once, so that the update has to replace what the device already
    // holds.
    Sprite sprite{.texture = make<Texture>(Side, Side, std::vector<uint8_t>(Side * Side * 4)),
                  .area = {0, 0, Side, Side},
                  .size = {Side, Side}};
    // The shown sprite is a copy but shares the texture, so the update below reaches it.
    show(make<Sprite>(sprite)).size = {2, 2};
    advance(0.02);
    sprite.texture->update(0, 0, Side, Side, std::vector<uint8_t>(Side * Side * 4, 0xff));
    advance(0.02);
    // At 32 texels on 8 pixels the device may read a reduced size of the texture, which has to be
    // renewed along with the full one.
    EXPECT_EQ(pixel(4, 4), White);
}

class InputTest : public GameTest {};

TEST_F(InputTest, APressStaysUntilAFrameWithAStepHasPassed) {
    Input::feed({InputEvent::KeyDown, 0, {}, Key::Escape, {}});
    Input::feed({InputEvent::PointerDown, 0, {5, 6}, {}, {}});
    Input::feed({InputEvent::PointerUp, 0, {5, 6}, {}, {}});
    for (int i = 0; i < 2; ++i) {  // no step is due yet
        // Two frames of 0.005 s add up to half a step. The frame of 0.02 s after them completes
        // one, and the presses are dropped with the frame that follows.
        Runtime::get().frame(0.005);
        EXPECT_TRUE(Input::wentDown(Key::Escape) && Input::anyWentDown() && Input::pointerWentDown());
    }
    Runtime::get().frame(0.02);  // this one has a step, which sees it
    EXPECT_TRUE(Input::wentDown(Key::Escape));
    EXPECT_EQ(Input::pointerPosition(), (Vec2{5, 6}));
    Runtime::get().frame(0.02);
    EXPECT_FALSE(Input::wentDown(Key::Escape) || Input::anyWentDown() || Input::pointerWentDown());
    // Being held is a state of its own: no KeyUp was fed, so it outlasts the press.
    EXPECT_TRUE(Input::isDown(Key::Escape));
}
