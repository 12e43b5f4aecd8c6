/*
 * Checks sound from the encoded clip up to the component that plays it. AudioClip decodes Ogg data
 * that the tests write themselves, PlayingClip adds a clip with its volume and fades to a stereo
 * buffer, and Source starts and stops clips on a game object. The Source tests run on game time
 * through advance. Only the last one opens a device, whose thread then uses the same clips as the
 * game.
 */
#include "platform/Sound.h"

#include <SDL.h>

#include "GameTest.h"
#include "platform/PlayingClip.h"
#include "sound/WriteOgg.h"

namespace {
/// A steady level, so that every change of volume shows.
Shared<AudioClip> steady(float seconds, int channels = 2) {
    // Samples are interleaved, so the count is frames times channels.
    const std::vector<float> samples(static_cast<size_t>(seconds * AudioClip::Rate) * channels, 0.5f);
    return make<AudioClip>(synthesis::writeOgg(samples, channels, "Steady"));
}

// add mixes into what the buffer holds, so it starts at zero. Each frame takes two floats, left
// and right.
std::vector<float> render(PlayingClip& clip, int frames) {
    std::vector<float> stereo(2 * static_cast<size_t>(frames));
    clip.add(stereo.data(), frames);
    return stereo;
}
}  // namespace

TEST(AudioClipTest, ReadsOneAndTwoChannelsShortAndLong) {
    for (const auto& [seconds, channels] : {std::pair(0.25f, 1), {0.25f, 2}, {12.0f, 1}, {12.0f, 2}}) {
        const Shared<AudioClip> clip = steady(seconds, channels);
        EXPECT_EQ(clip->name, "Steady");
        EXPECT_FLOAT_EQ(clip->length, seconds);
        const int frames = static_cast<int>(seconds * AudioClip::Rate);
        // Has room for 100 frames more than the clip holds, to show that read stops at the end and
        // returns the true count.
        std::vector<int16_t> stereo(2 * static_cast<size_t>(frames) + 200);
        AudioClip::Reader reader(*clip);
        EXPECT_EQ(reader.read(stereo.data(), frames + 100), frames);
        // The buffer holds two values a frame, so index frames lies halfway through the clip. 0.5
        // becomes 0.5 * 32768 = 16384, and the tolerance allows for lossy coding. A clip of one
        // channel must fill both sides.
        EXPECT_NEAR(stereo[static_cast<size_t>(frames)], 16384, 700) << "left, in the middle";
        EXPECT_NEAR(stereo[static_cast<size_t>(frames) + 1], 16384, 700) << "right, in the middle";
        EXPECT_EQ(reader.read(stereo.data(), 100), 0);
        reader.toStart();
        EXPECT_EQ(reader.read(stereo.data(), 100), 100);
    }
}

TEST(AudioClipTest, RefusesWhatIsNoSound) {
    const std::string good = synthesis::writeOgg(std::vector<float>(5000), 1, "Good");
    // Empty data, another format and a clip cut off after 200 bytes all have to throw.
    for (const std::string& data : {std::string(), std::string("RIFF but no sound"), good.substr(0, 200)}) {
        EXPECT_THROW(AudioClip{data}, Failure);
    }
}

TEST(PlayingClipTest, EndsOnceUnlessItLoops) {
    const Shared<AudioClip> clip = steady(0.1f);
    PlayingClip once(clip, false, 1);
    const auto heard = render(once, 6000);
    EXPECT_TRUE(once.isOver());
    EXPECT_EQ(heard.back(), 0);

    PlayingClip loop(clip, true, 1);
    const auto looped = render(loop, 6000);
    EXPECT_FALSE(loop.isOver());
    EXPECT_NEAR(looped[2 * 5000], 0.5f, 0.05f) << "goes on from the start without a gap";
}

TEST(PlayingClipTest, VolumeAndStopFadeInsteadOfJumping) {
    PlayingClip clip(steady(1), false, 1);
    render(clip, 4000);
    clip.volume = 0.2f;
    auto heard = render(clip, 4000);
    clip.stopped = true;
    const auto end = render(clip, 4000);
    // Joined, so that the border between the two buffers is checked as well.
    heard.insert(heard.end(), end.begin(), end.end());
    // Compares left values one frame apart. At once, the change of volume would be a jump from 0.5
    // to 0.1, far above 0.02.
    for (size_t i = 2; i < heard.size(); i += 2) {
        EXPECT_LT(std::abs(heard[i] - heard[i - 2]), 0.02f) << "a click at frame " << i / 2;
    }
    EXPECT_TRUE(clip.isOver());
}

TEST(PlayingClipTest, ManyLoudSoundsStayWithinTheRange) {
    std::vector<float> samples{0.5f, -0.7f, 0.9f, -3, 100};
    // Works in place: 0.5 and -0.7 stay exact, louder values are pressed into the range but keep
    // their order, so 0.9 still ends below 100.
    limit(samples.data(), 5);
    EXPECT_EQ(samples[0], 0.5f);
    EXPECT_EQ(samples[1], -0.7f);
    for (const float sample : samples) EXPECT_LE(std::abs(sample), 1);
    EXPECT_LT(samples[2], samples[4]);
}

class SourceTest : public GameTest {
protected:
    // Made after the GameTest base is constructed, so the object is created in a running game.
    Source& source = SceneObject::create("Speaker").add<Source>();
};

TEST_F(SourceTest, PlaysForTheLengthOfItsClip) {
    source.clip = steady(0.5f);
    EXPECT_FALSE(source.isPlaying());
    source.play();
    advance(0.4);
    EXPECT_TRUE(source.isPlaying());
    source.play();
    advance(0.4);
    // 0.8 s have passed since the first play, more than the 0.5 s of the clip, but only 0.4 s
    // since the second.
    EXPECT_TRUE(source.isPlaying()) << "a new play starts anew";
    advance(0.2);
    EXPECT_FALSE(source.isPlaying());
}

TEST_F(SourceTest, LoopsUntilItIsStoppedOrHidden) {
    source.clip = steady(0.1f);
    source.loop = true;
    source.play();
    advance(5);
    EXPECT_TRUE(source.isPlaying());
    source.stop();
    EXPECT_FALSE(source.isPlaying());
    source.play();
    source.object().setActive(false);
    EXPECT_FALSE(source.isPlaying());
    source.object().setActive(true);
    EXPECT_FALSE(source.isPlaying()) << "showing it again does not start it";
}

TEST_F(SourceTest, IsSilentWithoutClip) {
    source.play();
    advance(0.1);
    EXPECT_FALSE(source.isPlaying());
}

TEST_F(SourceTest, TheDeviceThreadSharesTheSoundsWithTheGame) {
    // Has to be set before the device is opened; SDL's dummy driver needs no sound hardware.
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    mixer.openDevice();
    const Shared<AudioClip> clip = steady(0.05f), music = steady(11);
    for (int i = 0; i < 200; ++i) {
        source.clip = i % 3 ? clip : music;
        source.loop = i % 2;
        source.play();
        // Waits in real time, which advance does not do, so that the device thread gets to run
        // between the changes.
        SDL_Delay(1);
        advance(0.02);
    }
    SceneObject::destroy(&source.object());
    // The device thread may hold a clip a little longer, so this waits, for 200 rounds of 5 ms at
    // most, until only the two local variables are left as holders. source is gone by now and must
    // not be used.
    for (int i = 0; i < 200 && clip.holders() + music.holders() > 2; ++i) {
        SDL_Delay(5);
        advance(0.02);
    }
    mixer.closeDevice();
    EXPECT_EQ(clip.holders() + music.holders(), 2u) << "sounds of a destroyed source are let go";
}
