/*
 * Tries the pool of sound effects and the choice of spoken lines against a clock that the tests
 * move themselves. The pool tests ask for paths and look at what is handed out, shown or playing,
 * with advance() bringing sounds back. The voice tests fill the manager with four skills, let time
 * pass by calling UpdateVoice, and read from one shared Source whether a line was begun. Static
 * switches such as GameStart and _StartLoading are set directly, so their order within a test
 * matters.
 */
#include "../TablesTest.h"
#include "battle/Player.h"
#include "core/GameManager.h"
#include "growth/skills/SkillListData.h"
#include "platform/Device.h"
#include "platform/Sound.h"
#include "platform/Template.h"
#include "player/ClientUserDataContainer.h"
#include "presentation/AudioComponentPool.h"
#include "presentation/CharacterVoiceManager.h"
#include "stage/LoadingSystem.h"

namespace {
class SoundPoolTest : public TablesTest {
protected:
    SoundPoolTest()
        : pool(Template::read("sounds.xml", "<BattleEffects/>")->copy().getInChildren<AudioComponentPool>()) {
        GameManager::GameStart = true;
    }
    // Adds the booleans up as 0 or 1, over the sources at any depth below the pool's object.
    int playing() const {
        int count = 0;
        for (const Source* source : pool->object().allInChildren<Source>()) count += source->isPlaying();
        return count;
    }
    Ref<AudioComponentPool> pool;
};

// The limit belongs to a path: Hit is refused the second time while HitFire still starts. After
// 0.12 s Hit may start again, and since the first component was returned, the very same one is
// handed out.
TEST_F(SoundPoolTest, APathStartsOnceWithinATenthOfASecond) {
    const auto first = pool->SpawnComponent("Sounds/Hit", false);
    ASSERT_TRUE(first);
    EXPECT_FALSE(pool->SpawnComponent("Sounds/Hit", false));
    EXPECT_TRUE(pool->SpawnComponent("Sounds/HitFire", false));
    advance(0.12);
    pool->Return(first);
    EXPECT_EQ(pool->SpawnComponent("Sounds/Hit", false), first);
}

TEST_F(SoundPoolTest, IsSilentWhileLoadingWhenMutedAndWithoutSuchASound) {
    EXPECT_FALSE(pool->SpawnComponent("Sounds/Unknown", false));
    EXPECT_FALSE(pool->SpawnComponent("Sounds/Unknown", false));  // nor later
    // Nothing is returned here to look at; the count of one playing source further down shows that
    // this call started none.
    pool->SpawnUISound("Sounds/Unknown", false, 1);
    LoadingSystem::_StartLoading = true;
    EXPECT_FALSE(pool->SpawnComponent("Sounds/Hit", false));
    LoadingSystem::_StartLoading = false;
    pool->MuteEffect = true;
    EXPECT_FALSE(pool->SpawnComponent("Sounds/Hit", false));
    pool->SpawnUISound("Sounds/Touch", false, 1);
    // MuteEffect held back the hit but not the sound of the screen, which is the one counted.
    EXPECT_EQ(playing(), 1);
    GameManager::GameStart = false;
    pool->MuteEffect = false;
    // Before the game has started a component is still handed out but stays silent, so the count
    // remains 1.
    EXPECT_TRUE(pool->SpawnComponent("Sounds/Hit", false));
    EXPECT_EQ(playing(), 1);
}

TEST_F(SoundPoolTest, SoundsOfTheScreenComeBackByThemselves) {
    pool->SpawnUISound("Sounds/Touch", false, 100);
    pool->SpawnUISound("Sounds/Button", true, 3);
    const auto shown = [&] {
        int count = 0;
        for (const auto& child : pool->object().children()) count += child->isShown();
        return count;
    };
    EXPECT_EQ(shown(), 2);
    // Touch is gone once its clip has ended, despite the 100 it was given. Button, asked for with
    // true, stays for its 3 s instead, so one child is left here.
    advance(AudioComponentPool::SoundListDictionary->at("Sounds/Touch")->length + 0.04);
    EXPECT_EQ(shown(), 1);
    advance(3);
    EXPECT_EQ(shown(), 0);
}

// ---- Voices

class VoiceTest : public TablesTest {
protected:
    VoiceTest() : source(SceneObject::create().add<Source>()) {
        asleep.setActive(false);  // its components never start
        GameManager::Instance = &asleep.add<GameManager>();
        GameManager::Instance->VoiceAudioSource = &source;
        voices.InitManager();
        // Skills 1, 2 and 3 share attribute 1, and 4 has another. Skill 3 differs from the first
        // two by its grade of 6, which lets it speak during a pause.
        for (const auto& [skill, attribute, grade] : {std::tuple{1, 1, 3}, {2, 1, 3}, {3, 1, 6}, {4, 2, 3}}) {
            Shared<CharacterVoiceData> line = New;
            // Both languages get the same path, so the chosen language cannot change what these
            // tests hear.
            line->SoundPathEN = line->SoundPathKR = {"Sounds/Voice/HeroAttack_1"};
            line->DefaultCoolTime = 1;
            voices.SkillVoiceDictionary.set(skill, line);
            Shared<SkillListData> data = New;
            data->SkillAttrIndex = attribute;
            data->SkillGrade = grade;
            GameRoot::instance->SkillListDataContainer.set(skill, data);
        }
    }
    // One call of UpdateVoice stands for 0.02 s, so pass(0.2) makes ten calls.
    void pass(double seconds) {
        for (int i = 0; i < seconds * 50; ++i) voices.UpdateVoice();
    }
    // Clears the clip first, so that a line from an earlier call is not taken for a new one. It
    // tells whether a line was begun, not whether it is still playing.
    template <class Operation>
    bool isHeard(Operation speak) {
        source.clip = nullptr;
        speak();
        return bool(source.clip);
    }
    bool speaks(int skill) {
        return isHeard([&] { voices.StartSkillVoice(skill); });
    }
    Source& source;
    SceneObject& asleep = SceneObject::create();
    CharacterVoiceManager& voices = *CharacterVoiceManager::Instance;
};

TEST_F(VoiceTest, PausesBetweenLinesAndLongerBetweenThoseOfOneElement) {
    EXPECT_FALSE(speaks(1));  // nobody speaks at once
    pass(0.2);
    EXPECT_TRUE(speaks(1));
    EXPECT_FALSE(speaks(4));
    pass(1.4);
    // 1.4 s is enough for another element, as skill 4 shows next, but not for a second line of
    // attribute 1.
    EXPECT_FALSE(speaks(2));
    EXPECT_TRUE(speaks(4));
    pass(1.4);
    EXPECT_TRUE(speaks(3));  // a great skill always speaks, and begins the pause anew
    pass(8);
    EXPECT_FALSE(speaks(2));
    // The same skill 2 was just refused to the hero, so a companion's line is not bound by that
    // pause. The story line after it does not wait for the companion either.
    EXPECT_TRUE(isHeard([&] { voices.StartFriendSkillVoice(2); }));
    EXPECT_TRUE(isHeard([&] { voices.StartStoryVoice("Sounds/Voice/HeroIdle_1"); }));
    // An idle line is refused 2.8 s after the story line and heard after 3.4 s; the refused
    // attempt does not put it off further.
    pass(2.8);
    EXPECT_FALSE(isHeard([&] { voices.StartBattleIdleVoice(); }));
    pass(0.6);
    EXPECT_TRUE(isHeard([&] { voices.StartBattleIdleVoice(); }));
}

TEST_F(VoiceTest, CutScenesHoldItsPauses) {
    pass(0.2);
    Player& player = asleep.add<Player>();
    Player::Instance = &player;
    player.InCutScene = true;
    EXPECT_FALSE(isHeard([&] { voices.StartInteractiveVoice(); }));
    EXPECT_TRUE(speaks(1));
    // These 5 s do not count, for the cut scene holds the pause begun by skill 1. Outside of one,
    // 1.4 s would have let skill 4 speak.
    pass(5);
    player.InCutScene = false;
    EXPECT_FALSE(speaks(4));
    voices.MuteVoice = true;
    EXPECT_FALSE(isHeard([&] { voices.StartStoryVoice("Sounds/Voice/HeroIdle_1"); }));
}

TEST_F(VoiceTest, SpeaksTheSavedLanguageOrThatOfTheDeviceIfItIsOffered) {
    const struct {
        const char* saved;
        Language device, chosen;
    } cases[] = {{"", Language::English, Language::English},
                 {"damaged", Language::English, Language::English},
                 {"", Language::Thai, Language::Korean},
                 {R"({"SelectLanguage":10})", Language::Korean, Language::English},
                 {R"({"SelectLanguage":22})", Language::English, Language::Korean}};
    for (const auto& [saved, device, chosen] : cases) {
        Device::setLanguage(device);
        // The file of the case before would otherwise decide this one. An empty text then writes
        // none, which leaves the choice to the device.
        Files::remove(dataFolder() + "/userdata/DefaultUser/VoiceLanguage.json");
        if (*saved) ClientUserDataContainer::SaveUserData("VoiceLanguage", saved, false, "DefaultUser");
        voices.InitVoiceLanguage();
        EXPECT_EQ(nameOf(voices.GetVoiceLanguage()), nameOf(chosen)) << saved;
    }
    // The five cases together leave one failure, and one of them saves a text that is not JSON.
    EXPECT_EQ(takeFailures().size(), 1u);
    CharacterVoiceData line;
    line.SoundPathKR = {"one", "two"};
    line.SoundPathEN = New;
    std::map<std::string, int> chosen;
    // The last case chose Korean, so the two paths of SoundPathKR are drawn from. With even odds
    // each comes about 100 times in 200, give or take 7, so a count of 50 or less would not be
    // chance.
    for (int i = 0; i < 200; ++i) ++chosen[voices.GetSoundPath(line)];
    EXPECT_GT(chosen["one"], 50);
    EXPECT_GT(chosen["two"], 50);
    voices.ChangeVoice(Language::English);
    // The English list is empty, which gives an empty path rather than an error.
    EXPECT_EQ(voices.GetSoundPath(line), "");
}
}  // namespace
