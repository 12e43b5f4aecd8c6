/*
 * Chooses spoken lines, plays them and keeps them from following each other too closely.
 * InitManager must run first, as it sorts the voice table into the lists and the dictionary from
 * which the Start methods draw. Lines play on the one VoiceAudioSource in the selected language. A
 * general pause follows each line, skills have a further one for their attribute, and UpdateVoice
 * moves the counters in VoiceCoolTimeManager forward.
 */
#include "presentation/CharacterVoiceManager.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Json_Extension_Method.h"
#include "core/Probability.h"
#include "core/ResourcesManager.h"
#include "core/base/Record.h"
#include "growth/skills/SkillListData.h"
#include "platform/Device.h"
#include "platform/Log.h"
#include "platform/Sound.h"
#include "player/ClientUserDataContainer.h"
#include "presentation/SpeechBubbleData.h"

namespace {
constexpr float AttrVoiceCoolTime = 10;
constexpr int StepsPerUpdate = 10;
constexpr float UpdateSeconds = 0.2f;
constexpr int GreatSkillGrade = 6;  // such skills are always worth a line

const Table<CharacterVoiceData> table("CharacterVoiceTable");

struct SavedVoiceLanguage {
    Language SelectLanguage{};
    void describe(Shape& shape) { shape.FIELDS(SelectLanguage); }
};
constexpr const char* SaveFile = "VoiceLanguage";
constexpr const char* SaveFolder = "DefaultUser";

bool isInCutScene() {
    const Ref<Player> player = Player::Instance;
    return player && player->InCutScene;
}
bool isHeroDead() {
    // Without a hero the answer is false, so the pauses run on.
    const Ref<BattleCreature> hero = Player::battleCreature;
    return hero && hero->StatController->IsDead();
}

// Any language but English and Korean gets the Japanese path. The result has the type of the
// data's fields: a list of paths for a voice row, a single text for a speech bubble.
template <class Data>
const auto& pathIn(Language language, const Data& data) {
    if (language == Language::English) return data.SoundPathEN;
    return language == Language::Korean ? data.SoundPathKR : data.SoundPathJP;
}
}  // namespace

void CharacterVoiceData::describe(Shape& shape) {
    shape.FIELDS(Index, VoiceType, SoundPathKR, SoundPathEN, SoundPathJP, DefaultCoolTime);
}

void CharacterVoiceCoolTimeData::StartCoolTime(float coolTime) {
    // Despite their names, both fields are counted in the unit of UpdateSeconds, which UpdateVoice
    // adds to the elapsed time.
    CoolTimeMs = coolTime;
    ElapsedTimeMs = 0;
}

// ---- Its start

void CharacterVoiceManager::InitManager() {
    // Only the counters are reset. The entries must stay, because StartSkillVoice looks them up by
    // attribute and adds none.
    for (auto& [name, counter] : VoiceCoolTimeManager) counter = {};
    BattleIdleVoiceList = New;
    IdleVoiceList = New;
    SkillVoiceDictionary = New;
    for (const auto& row : GameRoot::instance->GetTableData<CharacterVoiceData>("CharacterVoiceTable")) {
        if (row->VoiceType == "BattleIdle") BattleIdleVoiceList.add(row);
        if (row->VoiceType == "Idle") IdleVoiceList.add(row);
        // Skills of the hero and of friends share one dictionary, keyed by the index that
        // SpeakOfSkill looks up.
        if (row->VoiceType == "Skill" || row->VoiceType == "FriendSkill") {
            SkillVoiceDictionary.add(row->Index, row);
        }
    }
}

void CharacterVoiceManager::InitVoiceLanguage() {
    Language language = Device::language();
    const std::string saved = ClientUserDataContainer::LoadUserData(SaveFile, SaveFolder);
    if (!saved.empty()) {
        // The language is assigned only after the text has been read, so one that can't be read
        // leaves the device's language in place. Whichever it is, Korean takes over if
        // CanApplyVoice lacks it.
        guarded("the saved language of voices",
                [&] { language = fromJson<SavedVoiceLanguage>(saved).SelectLanguage; });
    }
    ChangeVoice(CanApplyVoice.contains(language) ? language : Language::Korean);
}
void CharacterVoiceManager::ChangeVoice(Language language) {
    if (SelectVoiceLanguage == language) return;
    SelectVoiceLanguage = language;
    ClientUserDataContainer::SaveUserData(SaveFile, toJson(SavedVoiceLanguage{language}), false, SaveFolder);
}

// ---- Its pauses

void CharacterVoiceManager::UpdateVoice() {
    // The pauses stand still while voices are muted, the hero is dead or a cut scene runs.
    if (MuteVoice || isHeroDead() || isInCutScene()) return;
    // Every tenth call that gets here adds 0.2, so an attribute's pause of 10 takes about 50
    // updates or 500 calls.
    if (++updateCount < StepsPerUpdate) return;
    updateCount = 0;
    for (auto& [name, counter] : VoiceCoolTimeManager) {
        if (counter.IsInCoolTime()) counter.ElapsedTimeMs += UpdateSeconds;
    }
}

// ---- The lines

void CharacterVoiceManager::StartBattleIdleVoice() {
    SpeakAny(BattleIdleVoiceList);
}
void CharacterVoiceManager::StartInteractiveVoice() {
    SpeakAny(IdleVoiceList);
}
void CharacterVoiceManager::SpeakAny(const Lines& lines) {
    // An empty list has to be turned away before the draw, whose upper bound would be -1.
    if (lines.isEmpty() || DefaultCoolTime().IsInCoolTime() || isInCutScene()) return;
    const CharacterVoiceData& line = *lines[Probability::RandomRange(0, lines.count() - 1)];
    Play(GetSoundPath(line));
    DefaultCoolTime().StartCoolTime(line.DefaultCoolTime);
}

void CharacterVoiceManager::StartSkillVoice(int skillIndex) {
    const auto skill = GameRoot::instance->SkillListDataContainer.get(skillIndex);
    // An unknown skill has no attribute and so no attribute pause. Where attribute is set, skill
    // is too, and its grade can be read below.
    auto* const attribute = skill ? VoiceCoolTimeManager.find(toText(skill->SkillAttrIndex)) : nullptr;
    // Grade 5 waits for the attribute's pause and grade 6 doesn't, but both still meet the general
    // pause in SpeakOfSkill.
    if (attribute && attribute->IsInCoolTime() && skill->SkillGrade < GreatSkillGrade) return;
    // The attribute's pause starts only when a line was really played, so a refused one doesn't
    // delay the next.
    if (SpeakOfSkill(skillIndex) && attribute) attribute->StartCoolTime(AttrVoiceCoolTime);
}
bool CharacterVoiceManager::SpeakOfSkill(int skillIndex) {
    if (MuteVoice || DefaultCoolTime().IsInCoolTime()) return false;
    const CharacterVoiceData& line = *SkillVoiceDictionary.at(skillIndex);
    const std::string path = GetSoundPath(line);
    // Without a path in this language neither pause starts.
    if (path.empty()) return false;
    Play(path);
    DefaultCoolTime().StartCoolTime(line.DefaultCoolTime);
    return true;
}

void CharacterVoiceManager::StartStoryVoice(const std::string& soundPath) {
    // A running pause doesn't hold back a story line, but the line starts one of its own, so that
    // idle and skill lines don't cut it off at once.
    if (MuteVoice || soundPath.empty()) return;
    Play(soundPath);
    DefaultCoolTime().StartCoolTime(3);
}

void CharacterVoiceManager::Play(const std::string& soundPath) {
    if (!GameManager::Instance) return;
    Source& source = *GameManager::Instance->VoiceAudioSource;
    source.clip = ResourcesManager::instance->LoadAudio(soundPath);
    source.play();
}

std::string CharacterVoiceManager::GetSoundPath(const CharacterVoiceData& data) const {
    const List<std::string>& paths = pathIn(SelectVoiceLanguage, data);
    // A row without paths for the language gives an empty text, which SpeakOfSkill takes as
    // nothing to say.
    if (!paths || paths.isEmpty()) return "";
    return paths[Probability::RandomRange(0, paths.count() - 1)];
}
std::string CharacterVoiceManager::GetSoundPath(const SpeechBubbleTextData& data) const {
    return pathIn(SelectVoiceLanguage, data);
}
