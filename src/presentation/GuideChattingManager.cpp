/*
 * Tells a stage's story line by line while the battle is held, and otherwise shows the guide's
 * hints at an interval. StartStory copies the lines of the current stage,
 * AddChattingFromDungeonStart shows one and schedules itself for the next, and StopStory frees the
 * battle and starts the hint timer again. Stories and hints draw their components from the same
 * queue, to which Return brings them back.
 */
#include "presentation/GuideChattingManager.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Player.h"
#include "core/ConstantDataContainer.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "dungeons/WorldBossManager.h"
#include "platform/Log.h"
#include "platform/SceneObject.h"
#include "presentation/CharacterVoiceManager.h"
#include "presentation/SpeechBubbleData.h"
#include "presentation/SpeechBubbleManager.h"
#include "quests/GameGuideData.h"
#include "quests/GameGuideManager.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/GrowthDungeonManager.h"

COMPONENT(GuideChattingManager);

namespace {
constexpr float HintSeconds = 7;
constexpr float UsualLineSeconds = 8;
constexpr int SecondsOfALine = 3;

// Whoever holds the battle must reach StopStory later, since that is where it is freed.
void holdBattle(bool holds) {
    GameManager::WaveEnd = holds;
    if (const Ref<Player> player = Player::Instance) player->InCutScene = holds;
}

/// A creature that isn't there or can't move so is no reason to say nothing.
void playAnimation(const List<std::string>& animation) {
    // The first entry is a creature's index, the second the animation's name. A first entry that
    // isn't a number finds no creature.
    if (!animation || animation.count() < 2) return;
    const auto index = parseInt(animation[0]);
    const Ref<BattleCreature> creature =
        index ? BattleCreatureContainer::instance->GetCreatureByCreatureIndex(*index) : nullptr;
    if (creature) creature->ChangeSkeletonAnimation(animation[1], 0, false, false);
}
}  // namespace

void GuideChattingManager::describe(ComponentType& type) {
    type.REFERENCES(GuideChattingComponent, NextTouch, SkipButton);
    type.OPERATIONS(GoNextDungeonChatting, EndDungeonChatting);
}

void GuideChattingManager::onCreated() {
    Instance = this;
    interval =
        static_cast<float>(GameRoot::instance->ConstantDataDic.at("GuideChattingInterval")->IntValue());
    NextTouch->setActive(false);
    StartRepeating();
}

// ---- Stories

void GuideChattingManager::AddDungeonStartChatting() {
    if (StartStory(&SpeechBubbleData::StartChattingTextList)) SkipButton->setActive(true);
}
float GuideChattingManager::AddDungeonEndChatting() {
    // Counted by lines, not by their own delays: 4 lines give 12 seconds. StartStory has to run
    // first, because it fills the list that is counted.
    return StartStory(&SpeechBubbleData::EndChattingTextList)
               ? static_cast<float>(SecondsOfALine * _dungeonText.count())
               : 0;
}

// The member pointer chooses the opening or the closing lines of the same row. False leaves a
// story that is already running untouched.
bool GuideChattingManager::StartStory(List<int> SpeechBubbleData::*lines) {
    const Ref<SpeechBubbleManager> speech = SpeechBubbleManager::Instance;
    const auto stage = std::pair<int, int>(GameManager::CurrentChapter, GameManager::CurrentDungeon);
    const auto row = speech ? speech->SpeechDataDic.get(stage) : nullptr;
    if (!row || !((*row).*lines) || ((*row).*lines).isEmpty()) return false;
    _dungeonText = ((*row).*lines).copy();
    _dungeonTextCount = 0;
    Skiped = false;
    // A call still waiting from an earlier story would move the new one on too soon.
    cancelCall(&GuideChattingManager::AddChattingFromDungeonStart);
    AddChattingFromDungeonStart();
    // With a single line there is no next one to touch for.
    NextTouch->setActive(_dungeonText.count() > 1);
    return true;
}

void GuideChattingManager::AddChattingFromDungeonStart() {
    if (Skiped) return;
    // Cancelled at each line, because AddChattingFromGameGuide can start the timer again during a
    // story.
    cancelCall(&GuideChattingManager::RepeatChatting);
    holdBattle(true);
    // The end is noticed one call after the last line, so that line's delay passes before the
    // battle goes on. With 2 lines, the third call stops the story.
    if (_dungeonTextCount >= _dungeonText.count()) return StopStory();

    float delay = 0;  // a line that is missing is passed over: nobody may be held for ever
    // The counter moves on before the line is shown, so a line that fails isn't tried again.
    const int index = _dungeonText[_dungeonTextCount++];
    if (const auto line = SpeechBubbleManager::Instance->SpeechTextDataDic.get(index)) {
        guarded("a line of a story", [&] {
            ShowLine(line);
            // Set only after the line is shown; a failure before this leaves 0, and the next line
            // follows without a wait.
            delay = line->ChattingDelay;
        });
    }
    callLater(&GuideChattingManager::AddChattingFromDungeonStart, delay);
}

void GuideChattingManager::ShowLine(const Shared<SpeechBubbleTextData>& line) {
    playAnimation(line->CreatureAnimation);
    CharacterVoiceManager& voices = *CharacterVoiceManager::Instance;
    const std::string voice = voices.GetSoundPath(*line);
    if (!voice.empty()) voices.StartStoryVoice(voice);

    // A negative lifetime stands for the usual one. It is written into the shared row, so later
    // showings find 8 there.
    if (line->Lifetime < 0) line->Lifetime = UsualLineSeconds;
    const std::string portrait = line->ChattingPofilePath.empty() ? defaultPath : line->ChattingPofilePath;
    const auto shown = GuideChattingComponentQueue.take(GuideChattingComponent, object());
    if (line->IsRight) {
        shown->SetOthersGuideChatting(line->LocalizationKey, portrait, line->Lifetime);
    } else {
        shown->SetPlayerGuideChatting(line->LocalizationKey, line->Lifetime, portrait, false);
    }
}

void GuideChattingManager::GoNextDungeonChatting() {
    // A touch during the last line ends the story at once instead of waiting out its delay.
    if (_dungeonTextCount >= _dungeonText.count()) return EndDungeonChatting();
    // Without this the waiting call would also come and cut the next line short.
    cancelCall(&GuideChattingManager::AddChattingFromDungeonStart);
    AddChattingFromDungeonStart();
}
void GuideChattingManager::EndDungeonChatting() {
    Skiped = true;
    StopStory();
}
void GuideChattingManager::StopStory() {
    cancelCall(&GuideChattingManager::AddChattingFromDungeonStart);
    holdBattle(false);
    SkipButton->setActive(false);
    NextTouch->setActive(false);
    // An empty list is what makes IsInDungeonChatting false.
    _dungeonText = New;
    _dungeonTextCount = 0;
    StartRepeating();
}

// ---- Hints of the guide

void GuideChattingManager::StartRepeating() {
    // Cancelling first keeps a single timer, and the next hint is a full interval away.
    cancelCall(&GuideChattingManager::RepeatChatting);
    callEvery(&GuideChattingManager::RepeatChatting, interval, interval);
}

void GuideChattingManager::RepeatChatting() {
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const Ref<GameGuideManager> guide = GameGuideManager::Instance;
    if ((stage && stage->IsInTrial) || WorldBossManager::Instance->InWorldBoss ||
        GrowthDungeonManager::Instance->InGrowthDungeon) {
        return;
    }
    if (!guide || guide->CompleteGuide || !guide->GameGuideData || !guide->GameGuideData->HasSpeech) return;
    const bool pointsAtStep = guide->GameGuideData->HasDeem && !guide->Clear;
    // Index 1 darkens the screen even when the step is cleared; otherwise a cleared step doesn't.
    GuideSpeechBubble(guide->Clear, pointsAtStep || guide->ReadyGetRewardGuideIndex == 1);
}

void GuideChattingManager::GuideSpeechBubble(bool isCleared, bool hasDeem) {
    // The key ends in CLEARED or in the condition type's name in capitals, so each type that can
    // occur needs a text under such a key.
    const std::string what =
        isCleared ? "CLEARED"
                  : toUpper(nameOf(GameGuideManager::Instance->ReadyGetRewardData->EConditionType));
    AddGuideChatting("GUIDE_SPEECH_" + what, HintSeconds, "", hasDeem);
}

void GuideChattingManager::AddGuideChatting(const std::string& localKey, float lifeTime,
                                            const std::string& profilePath, bool hasDeem) {
    // This may be a hint that is still on screen; its text and lifetime are then simply replaced.
    Ref<::GuideChattingComponent> shown = GuideChattingComponentQueue.take();
    if (!shown) {
        shown = &GuideChattingComponent.copy(&object());
        GuideChattingComponentQueue.add(shown);  // the next hint may take its place
    }
    shown->SetPlayerGuideChatting(localKey, lifeTime, profilePath, hasDeem);
}

void GuideChattingManager::Return(const Ref<::GuideChattingComponent>& component) {
    component->object().setActive(false);
    // The queue ignores a component that it holds already, as it does a hint that nobody has taken
    // since it was shown.
    GuideChattingComponentQueue.add(component);
}

void GuideChattingManager::AddChattingFromGameGuide(const std::string& localKey, float lifeTime,
                                                    const std::string& profilePath) {
    // Restarting the timer keeps a repeated hint from replacing this one right away.
    StartRepeating();
    AddGuideChatting(localKey, lifeTime, profilePath, false);
}
