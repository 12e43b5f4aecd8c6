#pragma once
#include "core/base/List.h"
#include "platform/Component.h"

class AudioClip;
class Clips;
class Source;

/// The prologue on the title screen: timelines one after the other, and a voice that tells them.
class IntroScene : public Component {
public:
    void describe(ComponentType& type);

    Ref<Clips> TimelinePlayer;
    List<std::string> PlayableList = New;
    List<Ref<SceneObject>> PlayableObjectList = New;  // one for each timeline, hidden when it is done
    List<Shared<AudioClip>> PrologVoiceList_kr = New;
    List<Shared<AudioClip>> PrologVoiceList_en = New;
    List<Shared<AudioClip>> PrologVoiceList_jp = New;
    List<Shared<AudioClip>> PrologVoiceList = New;
    Ref<Source> VoiceSource;
    Ref<SceneObject> SubTitleObject;
    Ref<SceneObject> TitleFx;
    Ref<SceneObject> SkipButton;
    int i = 0;
    bool IsPlaying = false;
    bool Skiped = false;
    float TimelineWait = 0;

    void PlayIntro();
    Routine StartPrologVoice();
    void SkipIntroScene();
    void SetVoice(const Shared<AudioClip>& clip);
    void GetVoiceData();

private:
    Routine NextTimeline();
    void EndIntro();
    void ShowStatus(bool shown);

    RoutineHandle _nextTimeline;
};
