/*
 * Runs the two scenes before the game on simulated time: the logo, which sounds and then loads the
 * title, and the title with its intro. The tests step the clock to just before and just after a
 * moment and look at what plays or is shown. The title's tests share a fixture that loads the
 * scene first, and they set languages or patch state before the call that reads them.
 */
#include "GameTest.h"
#include "boot/IntroScene.h"
#include "boot/LogoScene.h"
#include "boot/PatchManager.h"
#include "boot/TitleLogin.h"
#include "boot/TitleLogoLocalChanger.h"
#include "platform/Clips.h"
#include "platform/Image.h"
#include "platform/SceneLoad.h"
#include "platform/Sound.h"
#include "presentation/CharacterVoiceManager.h"
#include "ui/LocalizationTextManager.h"

class LogoSceneTest : public GameTest {};

TEST_F(LogoSceneTest, SoundsAndLeadsToTheTitle) {
    loadScene("Logo");
    advance(0.04);
    const LogoScene& logo = *Runtime::get().top().getInChildren<LogoScene>();
    // Now at 2.02 s, still silent; the next step, to 2.12 s, must have started the sound.
    advance(1.98);
    EXPECT_FALSE(logo.Audio->isPlaying());
    advance(0.1);
    EXPECT_TRUE(logo.Audio->isPlaying());
    EXPECT_EQ(logo.Audio->volume, 1);  // without saved settings
    // Ends at 3.92 s, and the title must appear by 4.12 s: being ready earlier doesn't cut the
    // logo short.
    advance(1.8);                      // the title is ready since 3 s
    EXPECT_FALSE(*TitleLogin::Instance);
    advance(0.2);
    EXPECT_TRUE(*TitleLogin::Instance);
}

class TitleTest : public GameTest {
protected:
    // The short advance lets TitleLogin set its Instance, which title() dereferences without a
    // check.
    TitleTest() {
        loadScene("TitleScene");
        advance(0.1);
    }
    TitleLogin& title() { return **TitleLogin::Instance; }
    IntroScene& intro() { return *title().IntroScene; }
    /// Until the last timeline is done.
    void playToTheEnd() {
        // The extra 0.04 s for each timeline covers the frames lost in going from one to the next.
        for (const std::string& timeline : intro().PlayableList) {
            advance(intro().TimelinePlayer->length(timeline) + 0.04);
        }
    }
};

TEST_F(TitleTest, TheLogoFollowsTheLanguage) {
    TitleLogoLocalChanger& logo = *title().LogoImage;
    // The first Korean entry has no image, so the logo must pass over it and take the second, at
    // index 1.
    logo.SpriteList = {{Language::Korean, nullptr},
                       {Language::Korean, make<Sprite>()},
                       {Language::Korean, nullptr},
                       {Language::Thai, make<Sprite>()}};
    // Dropped so that UpdateLogo can't answer from entries of the former list.
    logo.LogoDic = nullptr;
    LocalizationTextManager::instance->SelectCountry = Language::Korean;
    logo.UpdateLogo();
    EXPECT_EQ(logo.MyImage->sprite, logo.SpriteList[1].Image);
    // English has no entry, so the image is hidden and doesn't keep the Korean logo.
    LocalizationTextManager::instance->SelectCountry = Language::English;
    logo.UpdateLogo();
    EXPECT_FALSE(logo.MyImage->isShown());
}

TEST_F(TitleTest, TheIntroPlaysItsTimelinesAndGivesTheTitleBack) {
    title().StartIntro();
    EXPECT_TRUE(intro().IsPlaying && intro().SubTitleObject->isShown());
    EXPECT_FALSE(intro().TitleFx->isShown() || title().LanguageAndServerPanel->isShown());
    // The first voice comes after a delay: silent at the start, playing by 1.1 s.
    EXPECT_FALSE(intro().VoiceSource->isPlaying());
    advance(1.1);
    EXPECT_EQ(intro().VoiceSource->clip, intro().PrologVoiceList_kr[0]);
    EXPECT_TRUE(intro().VoiceSource->isPlaying());
    playToTheEnd();
    EXPECT_FALSE(intro().IsPlaying || intro().SubTitleObject->isShown());
    EXPECT_TRUE(intro().TitleFx->isShown() && title().LanguageAndServerPanel->isShown());
    EXPECT_TRUE(title().waitTouchPanel->isShown());
    EXPECT_EQ(title().Audio->clip, title().TitleBGM_KR);
}

TEST_F(TitleTest, APatchUnderWayKeepsTheServerPanelHidden) {
    // Set before the intro, whose end must bring back the effects but not the panel.
    PatchManager::InPatchProcess = true;
    title().StartIntro();
    playToTheEnd();
    EXPECT_TRUE(intro().TitleFx->isShown());
    EXPECT_FALSE(title().LanguageAndServerPanel->isShown());
}

TEST_F(TitleTest, ASkippedIntroStaysSilent) {
    CharacterVoiceManager::SelectVoiceLanguage = Language::English;
    title().StartIntro();
    EXPECT_EQ(intro().PrologVoiceList, intro().PrologVoiceList_en);
    advance(5.4);
    intro().SkipIntroScene();
    EXPECT_TRUE(intro().TitleFx->isShown());
    // Long enough for a voice or timeline still waiting at the skip to show itself.
    advance(20);
    EXPECT_FALSE(intro().VoiceSource->isPlaying() || intro().IsPlaying);
    EXPECT_EQ(intro().i, 0);
    for (const auto& timeline : intro().PlayableObjectList) EXPECT_FALSE(timeline->isActive());
}
