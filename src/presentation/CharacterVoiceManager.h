#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Language.h"

class Shape;
struct SpeechBubbleTextData;

/// One line of a character, recorded once or several times.
struct CharacterVoiceData {
    int Index = 0;  // the skill, if it belongs to one
    std::string VoiceType;
    List<std::string> SoundPathKR;
    List<std::string> SoundPathEN;
    List<std::string> SoundPathJP;
    float DefaultCoolTime = 0;  // seconds without other lines
    void describe(Shape& shape);
};

/// A pause between lines, in seconds.
struct CharacterVoiceCoolTimeData {
    float CoolTimeMs = 0;
    float ElapsedTimeMs = 0;

    void StartCoolTime(float coolTime);
    bool IsInCoolTime() const { return CoolTimeMs >= ElapsedTimeMs; }
};

/// Lets the hero and the companion speak, one line at a time.
class CharacterVoiceManager {
public:
    static inline Singleton<CharacterVoiceManager> Instance;
    static inline Static<Language> SelectVoiceLanguage = Language::Unknown;

    bool MuteVoice = false;
    List<Language> CanApplyVoice = {Language::Korean, Language::English};
    Dictionary<int, Shared<CharacterVoiceData>> SkillVoiceDictionary = New;

    void InitManager();
    void InitVoiceLanguage();
    void ChangeVoice(Language language);
    Language GetVoiceLanguage() const { return SelectVoiceLanguage; }
    void UpdateVoice();

    void StartBattleIdleVoice();
    /// The player has touched the hero in a window.
    void StartInteractiveVoice();
    // Of skills in SkillVoiceDictionary.
    void StartSkillVoice(int skillIndex);
    void StartFriendSkillVoice(int skillIndex) { SpeakOfSkill(skillIndex); }
    /// Whoever speaks now falls silent.
    void StartStoryVoice(const std::string& soundPath);

    std::string GetSoundPath(const CharacterVoiceData& data) const;
    std::string GetSoundPath(const SpeechBubbleTextData& data) const;

private:
    using Lines = List<Shared<CharacterVoiceData>>;

    void SpeakAny(const Lines& lines);
    bool SpeakOfSkill(int skillIndex);
    static void Play(const std::string& soundPath);
    CharacterVoiceCoolTimeData& DefaultCoolTime() const { return VoiceCoolTimeManager.at("Default"); }

    /// "Default" for all lines, and one for each element of skills.
    Dictionary<std::string, CharacterVoiceCoolTimeData> VoiceCoolTimeManager = {
        {"Default", {}}, {"1", {}}, {"2", {}}, {"3", {}}, {"4", {}}};
    Lines BattleIdleVoiceList = New;
    Lines IdleVoiceList = New;
    int updateCount = 0;
};
