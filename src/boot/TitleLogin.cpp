/*
 * Runs the title screen up to the change into the game. On creation it publishes itself as
 * Instance and has the settings and local data read; on start it shows the logo, speaks the game's
 * name, then plays the title music, and sets a delayed Login. StartIntro calls that Login off and
 * hands over to IntroScene, which turns the title music on again at its end. Login leads to the
 * game scene.
 */
#include "boot/TitleLogin.h"

#include "boot/IntroScene.h"
#include "boot/LeadToScene.h"
#include "boot/TitleLogoLocalChanger.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "platform/Label.h"
#include "platform/Language.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"
#include "platform/Screen.h"
#include "platform/Sound.h"
#include "presentation/CharacterVoiceManager.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(TitleLogin);

namespace {
/// The clip of the voice language; those without one of their own use the Korean.
const Shared<AudioClip>& spoken(const Shared<AudioClip>& korean, const Shared<AudioClip>& english,
                                const Shared<AudioClip>& japanese) {
    const Language language = CharacterVoiceManager::SelectVoiceLanguage;
    return language == Language::English ? english : language == Language::Japanese ? japanese : korean;
}
}  // namespace

void TitleLogin::describe(ComponentType& type) {
    type.REFERENCES(waitTouchPanel, LanguageAndServerPanel, versionState, loadingState, loadingStateEffect,
                    LogoImage, IntroScene, Audio);
    type.FIELDS(GameNameSound_KR, GameNameSound_EN, GameNameSound_JP, TitleBGM_KR, TitleBGM_EN, TitleBGM_JP,
                IntroBGM);
    type.OPERATIONS(Login, StartIntro);
}

void TitleLogin::onCreated() {
    Instance = this;
    // Before the labels below it look for their texts.
    GameRoot::GetInstance().AppSetting();
    GameRoot::GetInstance().ReadLocalData(true);
}

void TitleLogin::onStarted() {
    Screen::keepAwake();
    LogoImage->UpdateLogo();
    startRoutine(PlayGameName());
    callLater(&TitleLogin::Login, 6);  // nobody has an account to choose yet
}

Routine TitleLogin::PlayGameName() {
    // May be none, when the language has no clip set; the wait below is then 0.
    const Shared<AudioClip> name = spoken(GameNameSound_KR, GameNameSound_EN, GameNameSound_JP);
    Play(name, false);
    co_await Wait(name ? name->length : 0);
    // The intro can start while the name is spoken. Its music uses the same source, and the title
    // music would replace it.
    if (!IntroScene->IsPlaying) PlayTitleBGM();
}

// There is one source for name, title and intro music, so each call takes the place of what played
// before.
void TitleLogin::Play(const Shared<AudioClip>& clip, bool loop) {
    Audio->clip = clip;
    Audio->loop = loop;
    Audio->play();
}
void TitleLogin::PlayTitleBGM() {
    Play(spoken(TitleBGM_KR, TitleBGM_EN, TitleBGM_JP), true);
}
void TitleLogin::PlayIntroBGM() {
    Play(IntroBGM, true);
}

void TitleLogin::StartIntro() {
    if (IntroScene->IsPlaying) return;
    // Left standing, the delayed call would load the game in the middle of the intro.
    cancelCall(&TitleLogin::Login);  // who watches will touch the title
    // Comes before the voice routine, because PlayIntro chooses the voice list which that routine
    // reads.
    IntroScene->PlayIntro();
    IntroScene->startRoutine(IntroScene->StartPrologVoice());
    PlayIntroBGM();
}

void TitleLogin::ChangeServerAndLanguagePanel(bool on) {
    LanguageAndServerPanel->setActive(on);
}

void TitleLogin::MakeDataUsingPatch() {
    NOT_BUILT("TitleLogin::MakeDataUsingPatch");
    waitTouchPanel->setActive(true);
}
void TitleLogin::Login() {
    // Login can come from the delayed call and as an operation of the scene; the flag keeps a
    // second one from loading the game again.
    if (Logined) return DebugLog::LogError("이미 로그인 됨");
    Logined = true;
    ChangeServerAndLanguagePanel(false);
    NOT_BUILT("BackendConnect::LoginServer");
    GotoInGame();  // as a new player, until there is a server to ask
}

void TitleLogin::GotoInGame() {
    LocalizationTextManager::instance->SetUpText(loadingState, "LOADING_NEXT_SCENE");
    startRoutine(LeadToScene("RezurUzo"));
}
