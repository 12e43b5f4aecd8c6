/*
 * Checks how an element's size and place follow from its parent, its anchors, its pivot and its
 * offsets, and the way back from a place set on the scene object. Values are compared right after
 * each change, without a frame in between, so the layout has to be up to date whenever it is read.
 * Elements start 100 x 100 with the pivot in the middle, which the numbers below rely on.
 */
#include "platform/Element.h"

#include "GameTest.h"

namespace {
class ElementTest : public GameTest {
protected:
    Element& element(Element* parent = nullptr) {
        return SceneObject::create("element", parent ? &parent->object() : nullptr).add<Element>();
    }
};

TEST_F(ElementTest, KeepsItsDistancesToTheAnchors) {
    Element& parent = element();
    parent.setSize({1000, 500});
    Element& bar = element(&parent);  // along the top, 10 from each side, 40 high
    bar.setAnchors({{0, 1}, {1, 1}});
    bar.setPivot({0.5f, 1});
    bar.setOffsetMin({10, -40});
    bar.setOffsetMax({-10, 0});
    // 1000 less 10 on each side is 980. The object's place counts from the parent's pivot in the
    // middle, so the top edge is at 250.
    EXPECT_EQ(bar.size(), Vec2({980, 40}));
    EXPECT_EQ(bar.anchoredPosition(), Vec2({0, 0}));
    EXPECT_EQ(bar.object().position(), Vec3({0, 250, 0}));

    Element& corner = element(&bar);
    corner.setAnchors({{1, 0}, {1, 0}});
    corner.setAnchoredPosition({-5, 7});
    parent.setSize({600, 800});
    EXPECT_EQ(bar.size(), Vec2({580, 40}));
    EXPECT_EQ(bar.object().position(), Vec3({0, 400, 0}));
    EXPECT_EQ(bar.offsetMin(), Vec2({10, -40}));
    // The bar now spans -290 to 290 and 360 to 400. Its lower right corner (290, 360) plus (-5, 7)
    // gives (285, 367).
    EXPECT_EQ(corner.object().worldPosition(), Vec3({285, 367, 0}));
    EXPECT_EQ(corner.anchoredPosition(), Vec2({-5, 7}));
}

TEST_F(ElementTest, APlaceSetOnTheObjectIsThePlaceOfTheElement) {
    Element& parent = element();
    Element& child = element(&parent);
    child.setAnchors({{0, 0}, {0, 0}});
    child.object().setPosition({0, 0, 0});
    // The anchor is the parent's lower left corner, at (-50, -50) from its middle, so the middle
    // is (50, 50) away from it.
    EXPECT_EQ(child.anchoredPosition(), Vec2({50, 50}));
    child.setPivot({0, 0});
    EXPECT_EQ(child.anchoredPosition(), Vec2({50, 50}));
    EXPECT_EQ(child.rect(), Rect({0, 0, 100, 100}));
    child.setSize({30, 20});
    // With the pivot in the lower left corner a new size moves only the upper right one, to 50 +
    // 30 and 50 + 20.
    EXPECT_EQ(child.offsetMin(), Vec2({50, 50}));
    EXPECT_EQ(child.offsetMax(), Vec2({80, 70}));
    parent.setPivot({0, 0});  // its corner lies elsewhere now, and what hangs there follows
    EXPECT_EQ(child.object().position(), Vec3({50, 50, 0}));
}

TEST_F(ElementTest, FitsANewParentAlsoWhileHidden) {
    Element& wide = element();
    wide.setSize({400, 100});
    Element& child = element();
    child.object().setActive(false);
    child.stretch();
    child.object().setParent(&wide.object());
    // The child is hidden, and no frame has run since it changed parents.
    EXPECT_EQ(child.size(), Vec2({400, 100}));
    SceneObject& copy = SceneObject::copy(child.object(), &wide.object());
    wide.setSize({200, 50});
    EXPECT_EQ(copy.get<Element>()->size(), Vec2({200, 50}));
}
}  // namespace
