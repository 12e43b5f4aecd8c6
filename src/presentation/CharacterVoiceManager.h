#pragma once
#include "core/base/Static.h"
#include "platform/Language.h"

/// Lets characters speak.
class CharacterVoiceManager {
public:
    static inline Singleton<CharacterVoiceManager> Instance;
    static inline Static<Language> SelectVoiceLanguage = Language::Unknown;
    bool MuteVoice = false;

    void InitManager();
    void InitVoiceLanguage();
    void StartStoryVoice(const std::string& soundPath);
    void StartBattleIdleVoice();
    void UpdateVoice();
};
