/*
 * Picks lines for the present stage and hands them to the bubble, at a fixed interval or on
 * request. The tables are read at the start; after that each random choice looks up the stage
 * again, drops lines that nobody is there to speak, and draws one of the rest. A start line or a
 * given line also restarts the interval, so that the next random line doesn't follow too closely.
 */
#include "presentation/SpeechBubbleManager.h"

#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Json_Extension_Method.h"
#include "core/Probability.h"
#include "core/TableRows.h"
#include "growth/character/FriendCreatureContainer.h"
#include "platform/SceneObject.h"
#include "presentation/SpeechBubbleController.h"
#include "presentation/SpeechBubbleData.h"

COMPONENT(SpeechBubbleManager);

void SpeechBubbleManager::describe(ComponentType& type) {
    type.REFERENCES(SpeechBubbleController);
}

void SpeechBubbleManager::onStarted() {
    ReadTables();
    if (!FindStage()) {
        DebugLog::LogWarning("말풍선 데이터없음 챕터던전" + toText(ChapterIndex) + ", " +
                             toText(DungeonIndex));
    }
    // Must be set before StartRepeating, which uses it. The timer runs even without data for this
    // stage, since each call looks for the stage anew.
    interval = GameRoot::instance->ConstantDataDic.at("SpeechBubbleInterval")->IntValue();
    StartRepeating();
}

void SpeechBubbleManager::ReadTables() {
    GameRoot& root = *GameRoot::instance;
    if (SpeechDataDic.isEmpty()) {
        SpeechDataDic = firstByKey(
            root.GetTableData<::SpeechBubbleData>("SpeechBubbleTable"),
            [](const ::SpeechBubbleData& row) { return std::pair(row.ChapterIndex, row.DungeonIndex); });
    }
    // FriendChatList is filled together with this dictionary, so returning here also keeps its
    // indexes from being added twice.
    if (!SpeechTextDataDic.isEmpty()) return;
    SpeechTextDataDic = firstByKey(root.GetTableData<SpeechBubbleTextData>("SpeechBubbleTextTable"),
                                   &SpeechBubbleTextData::Index);
    for (const auto& [index, line] : SpeechTextDataDic) {
        if (line->FriendIndex != 0) FriendChatList.add(index);
    }
}

// Refreshes the stage members from GameManager. SpeechBubbleData may be used only after a true
// result.
bool SpeechBubbleManager::FindStage() {
    ChapterIndex = GameManager::CurrentChapter;
    DungeonIndex = GameManager::CurrentDungeon;
    SpeechBubbleData = SpeechDataDic.get(std::pair(ChapterIndex, DungeonIndex));
    return bool(SpeechBubbleData);
}

List<int> SpeechBubbleManager::ValidTextList(const List<int>& list, bool onlyPlayer) const {
    if (!list) return New;
    if (!onlyPlayer && GameRoot::instance->FriendCreatureManager->HasFriendCreature()) return list;
    List<int> own = list.copy();
    own.removeIf([this](int line) { return FriendChatList.contains(line); });
    return own;
}

bool SpeechBubbleManager::SpeakAny(const List<int>& lines) {
    const List<int> candidates = ValidTextList(lines, false);
    if (candidates.isEmpty()) return false;
    // The list isn't empty here, so count() - 1 is a valid last index. The chosen number must have
    // a row in the text table.
    const int chosen = candidates[Probability::RandomRange(0, candidates.count() - 1)];
    const SpeechBubbleTextData& line = *SpeechTextDataDic.at(chosen);
    SpeechBubbleController->ApplySpeechBubble(line.LocalizationKey, line.Lifetime, true, line.FriendIndex);
    return true;
}

void SpeechBubbleManager::ReapeatSpeechBubble() {
    if (FindStage()) SpeakAny(SpeechBubbleData->TextList);
}
void SpeechBubbleManager::SetDungeonStartSpeechBubble() {
    // The timer is restarted only if a line was found; otherwise it keeps its old rhythm.
    if (FindStage() && SpeakAny(SpeechBubbleData->StartTextList)) StartRepeating();
}
void SpeechBubbleManager::SetSpeechBubble(const std::string& localKey) {
    SpeechBubbleController->ApplySpeechBubble(localKey, 5, true, 0);
    StartRepeating();
}

void SpeechBubbleManager::StartRepeating() {
    // Without this, a second call would leave two timers running. With an interval of 10, a
    // restart at second 7 puts the next line at second 17.
    cancelCall(&SpeechBubbleManager::ReapeatSpeechBubble);
    callEvery(&SpeechBubbleManager::ReapeatSpeechBubble, static_cast<float>(interval),
              static_cast<float>(interval));
}
