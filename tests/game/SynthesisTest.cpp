/*
 * Follows recipe text to sound: readRecipes parses a heading with indented layers and renderRecipe
 * makes stereo samples, whose error texts, curves, loudness and peaks are checked here. The last
 * test looks up a built-in clip instead.
 */
#include <gtest/gtest.h>

#include "platform/AudioClip.h"
#include "sound/Layers.h"
#include "sound/Loudness.h"

using namespace synthesis;

namespace {
Stereo render(const std::string& layers) {
    return renderRecipe(readRecipes("Test.sounds", "Sounds/Test\n" + layers).at(0), {});
}
std::string mistakeIn(const std::string& layers) {
    try {
        render(layers);
        return "none";
    } catch (const std::runtime_error& failure) {
        return failure.what();
    }
}
}  // namespace

TEST(RecipeTest, MistakesNameTheirLine) {
    const std::pair<const char*, const char*> cases[] = {
        {"  sine pitch A4\n  hum time 1", "Test.sounds:3: there is no layer \"hum\""},
        {"  sine pitch H4", "Test.sounds:2: \"H4\" is neither a number nor a note"},
        {"  sine pich A4", "Test.sounds:2: \"sine\" has no \"pich\""},
        {"  sine pitch", "Test.sounds:2: \"pitch\" has no value"},
        {"  call by Nobody say ha", "Test.sounds:2: there is no speaker \"Nobody\""},
    };
    for (const auto& [layers, mistake] : cases) EXPECT_EQ(mistakeIn(layers), mistake);
}

TEST(RecipeTest, ValuesMoveInEqualRatios) {
    // Halfway from 100 to 400 is sqrt(100 * 400) = 200, not 250. C#5 lies four semitones above A4:
    // 440 * 2^(4/12) = 554.37.
    const RecipeLine line("here", "sine pitch 100>400 gain 0>1 notes A4,A5,C#5");
    EXPECT_FLOAT_EQ(line.curve("pitch", 0).at(0.5f), 200);
    EXPECT_FLOAT_EQ(line.curve("gain", 0).at(0.5f), 0.5f) << "nothing has a ratio to 0";
    EXPECT_NEAR(line.list("notes")[2], 554.37f, 0.01f);
}

TEST(RecipeTest, SoundsAreEquallyLoudAndNeverClip) {
    const float quiet = loudestMoment(render("  sine pitch 500 time 0.5 gain 0.01"));
    EXPECT_NEAR(loudestMoment(render("  noise time 0.7 gain 40")), quiet, 0.5f);
    EXPECT_NEAR(loudestMoment(render("  sine pitch 500 time 0.5\n  whole louder -6")), quiet - 6, 0.5f);
    // Three milliseconds of noise, asked to be 12 louder still, must keep its peaks within 0.9.
    const Stereo click = render("  noise time 0.003 gain 9\n  whole louder 12");
    for (const float sample : click.left) ASSERT_LE(std::abs(sample), 0.9f);
}

TEST(AudioClipTest, IsFoundAmongTheBuiltInAssets) {
    const Shared<AudioClip> logo = resource<AudioClip>("title/logo");
    ASSERT_TRUE(logo);
    EXPECT_EQ(logo->name, "Logo") << "the name keeps its case";
    EXPECT_FALSE(resource<AudioClip>("Title/Nothing"));
}
