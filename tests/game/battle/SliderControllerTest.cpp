/*
 * Checks a two-layer slider bar whose front value jumps at once while a second image trails behind
 * it. The calls run in order on one bar copied from a template, so each expectation rests on the
 * value the earlier calls left.
 */
#include "battle/SliderController.h"

#include "../GameTest.h"
#include "platform/Image.h"
#include "platform/Template.h"

class SliderControllerTest : public GameTest {};

TEST_F(SliderControllerTest, TheFrontJumpsAndTheOtherFollows) {
    SliderController& bar = *Template::read("SliderControllerTest.xml", R"(
        <Canvas><SliderController CurrentSliderImage="CurrentSlider/fill" LerpSliderImage="LerpSlider/fill">
            <Slider name="LerpSlider"><Image name="fill"/></Slider>
            <Slider name="CurrentSlider"><Image name="fill"/></Slider>
        </SliderController></Canvas>)")
                                 ->copy()
                                 .getInChildren<SliderController>();
    bar.SetSliderValue(100, Color::rgb(0xff0000), 0.1f);
    EXPECT_LT(bar.LerpSliderImage->color.a, 1) << "the one behind is darker, and thinner too";
    EXPECT_EQ(bar.ApplySliderValue(30), 0);
    EXPECT_EQ(bar.GetCurrentValue(), 70);
    EXPECT_EQ(bar.GetLerpValue(), 100);
    bar.ApplySliderValue(-500);
    EXPECT_EQ(bar.GetCurrentValue(), 100) << "no more than it holds";
    // The first call takes the bar from 100 exactly to 0 with nothing left over, so the next 25
    // come back whole.
    EXPECT_EQ(bar.ApplySliderValue(100), 0);
    EXPECT_EQ(bar.ApplySliderValue(25), 25) << "what found no room";
    EXPECT_FALSE(bar.IsEnd());
}
