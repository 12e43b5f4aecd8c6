/*
 * Plays the prologue as a chain: PlayIntro starts timeline i, NextTimeline waits for its length,
 * hides its object, raises i and calls PlayIntro again, until the list is used up and EndIntro
 * brings the title back. The voice runs beside it in a routine of its own, on fixed waits.
 * SkipIntroScene breaks the chain early. TitleLogin's panels, labels and music are switched
 * through its Instance, so the title screen has to be there.
 */
#include "boot/IntroScene.h"

#include "boot/PatchManager.h"
#include "boot/TitleLogin.h"
#include "platform/Clips.h"
#include "platform/Label.h"
#include "platform/Language.h"
#include "platform/SceneObject.h"
#include "platform/Sound.h"
#include "presentation/CharacterVoiceManager.h"

COMPONENT(IntroScene);

void IntroScene::describe(ComponentType& type) {
    type.REFERENCES(TimelinePlayer, PlayableObjectList, VoiceSource, SubTitleObject, TitleFx, SkipButton);
    type.FIELDS(PlayableList, PrologVoiceList_kr, PrologVoiceList_en, PrologVoiceList_jp);
    type.OPERATIONS(SkipIntroScene);
}

void IntroScene::GetVoiceData() {
    const Language language = CharacterVoiceManager::SelectVoiceLanguage;
    PrologVoiceList = language == Language::English    ? PrologVoiceList_en
                      : language == Language::Japanese ? PrologVoiceList_jp
                                                       : PrologVoiceList_kr;
}

void IntroScene::ShowStatus(bool shown) {
    TitleLogin& title = **TitleLogin::Instance;
    title.loadingStateEffect->setActive(shown);
    title.loadingState->object().setActive(shown);
    title.versionState->object().setActive(shown);
}

void IntroScene::PlayIntro() {
    GetVoiceData();
    ShowStatus(false);
    if (i >= PlayableList.count()) return EndIntro();

    const std::string& timeline = PlayableList[i];
    TimelinePlayer->play(timeline);
    TimelineWait = TimelinePlayer->length(timeline);
    IsPlaying = true;
    _nextTimeline = startRoutine(NextTimeline());
    // True for the first timeline only: the title is hidden here, and the later rounds find it
    // hidden already.
    if (TitleFx->isActive()) {
        TitleLogin::Instance->waitTouchPanel->setActive(false);
        TitleLogin::Instance->ChangeServerAndLanguagePanel(false);
        TitleFx->setActive(false);
        SubTitleObject->setActive(true);
    }
}

Routine IntroScene::NextTimeline() {
    co_await Wait(TimelineWait);
    if (Skiped) co_return;
    PlayableObjectList[i]->setActive(false);
    ++i;
    PlayIntro();
}

void IntroScene::EndIntro() {
    IsPlaying = false;
    TimelinePlayer->stop();
    PlayableObjectList.last()->setActive(false);
    ShowStatus(true);
    TitleFx->setActive(true);
    // Back to the first timeline, as i stands past the end of the list by now.
    i = 0;
    if (!PatchManager::InPatchProcess) {
        TitleLogin::Instance->ChangeServerAndLanguagePanel(true);
        TitleLogin::Instance->MakeDataUsingPatch();
    }
    TitleLogin::Instance->PlayTitleBGM();
    SkipButton->setActive(false);
    SubTitleObject->setActive(false);
}

// Each wait counts from the start of the clip before, not from its end: the clips start at 1, 5.5,
// 16 seconds and so on. The list needs a clip for each of the waits, and GetVoiceData has to have
// chosen it before.
Routine IntroScene::StartPrologVoice() {
    static constexpr float Waits[] = {1, 4.5f, 10.5f, 6.5f, 6.3f, 5.5f, 9, 6.5f, 14.3f, 4.7f};
    const List<Shared<AudioClip>> voices = PrologVoiceList;
    for (size_t clip = 0; clip < std::size(Waits); ++clip) {
        co_await Wait(Waits[clip]);
        SetVoice(voices[int64_t(clip)]);
    }
}

void IntroScene::SetVoice(const Shared<AudioClip>& clip) {
    // The voice routine goes on waiting after a skip; a clip that falls due then silences the
    // source instead of playing.
    if (Skiped) return VoiceSource->stop();
    VoiceSource->clip = clip;
    VoiceSource->play();
}

void IntroScene::SkipIntroScene() {
    // Otherwise the waiting routine could still move on to the next timeline.
    stopRoutine(_nextTimeline);
    IsPlaying = false;
    TimelinePlayer->stop();
    for (const Ref<SceneObject>& object : PlayableObjectList) object->setActive(false);
    ShowStatus(true);
    TitleFx->setActive(true);
    i = 0;
    if (!PatchManager::InPatchProcess) TitleLogin::Instance->MakeDataUsingPatch();
    Skiped = true;
    SkipButton->setActive(false);
    SubTitleObject->setActive(false);
    TitleLogin::Instance->PlayTitleBGM();
}
