/*
 * Holds what the title screen shows and plays, and the steps that lead from it into the game.
 * IntroScene works on the panels, labels and music through Instance, which is why these are
 * public.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class AudioClip;
class IntroScene;
class Label;
class Source;
class TitleLogoLocalChanger;

/// Leads from the title screen into the game.
class TitleLogin : public Component {
public:
    /// Only while the title screen stands.
    static inline Static<Ref<TitleLogin>> Instance;

    void describe(ComponentType& type);

    Ref<SceneObject> waitTouchPanel;
    Ref<SceneObject> LanguageAndServerPanel;
    Ref<Label> versionState;
    Ref<Label> loadingState;
    Ref<SceneObject> loadingStateEffect;
    Ref<TitleLogoLocalChanger> LogoImage;
    // The leading :: is needed, as the member has the same name as the class.
    Ref<::IntroScene> IntroScene;
    Ref<Source> Audio;
    // One clip for each voice language, Korean serving the languages without their own.
    Shared<AudioClip> GameNameSound_KR, GameNameSound_EN, GameNameSound_JP;
    Shared<AudioClip> TitleBGM_KR, TitleBGM_EN, TitleBGM_JP;
    Shared<AudioClip> IntroBGM;

    void StartIntro();
    void PlayTitleBGM();
    void PlayIntroBGM();
    void ChangeServerAndLanguagePanel(bool on);
    void MakeDataUsingPatch();
    void Login();
    void GotoInGame();

protected:
    void onCreated() override;
    void onStarted() override;

private:
    // Set by the first Login and not cleared again.
    bool Logined = false;

    Routine PlayGameName();
    void Play(const Shared<AudioClip>& clip, bool loop);
};
