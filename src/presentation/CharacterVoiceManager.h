#pragma once
#include "core/base/Static.h"

/// Lets characters speak.
class CharacterVoiceManager {
public:
    static inline Singleton<CharacterVoiceManager> Instance;
    bool MuteVoice = false;

    void InitManager();
    void InitVoiceLanguage();
    void StartBattleIdleVoice();
    void UpdateVoice();
};
