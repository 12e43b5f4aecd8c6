/*
 * Keeps two separate accounts of each chapter: the list of dungeons cleared, and a value reached
 * in each dungeon. Loading replaces both from the server's chapters; after that the CheckAndApply
 * methods update them one at a time, so recording a clear stores no value and storing a value
 * marks nothing as cleared.
 */
#include "player/ClearDungeonDataContainer.h"

#include "core/GameRoot.h"
#include "core/TableRows.h"
#include "player/LoginRecords.h"
#include "quests/AchieveRequire.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"

void ClearDungeonDataContainer::LoadFirstClearDungeonData(const List<Shared<DBFirstClearDungeon>>& clears) {
    FirstClearDungeonDic = New;
    ClearDungeonDataDic = New;
    for (const Shared<DBFirstClearDungeon>& chapter : clears) {
        FirstClearDungeonDic.add(chapter->chapterIndex, chapter->dungeonList);
        ClearDungeonDataDic.add(chapter->chapterIndex, SetDungeonDataDic(chapter->dungeonDataList));
    }
}
Dictionary<int, Shared<DBClearDungeonData>> ClearDungeonDataContainer::SetDungeonDataDic(
    const List<Shared<DBClearDungeonData>>& records) {
    // A chapter without a list of records gets an empty dictionary, so lookups need no special
    // case for it.
    return firstByKey(records ? records : New, &DBClearDungeonData::Dungeon);
}

// Takes the highest number, not the count, and needs no order: a list of 1, 5, 2 gives 5.
int ClearDungeonDataContainer::GetTopClearChapter(int chapter) const {
    int top = 0;
    for (const int dungeon : GetClearDungeonList(chapter)) top = std::max(top, dungeon);
    return top;
}
int ClearDungeonDataContainer::GetClearDungeonData(int chapter, int dungeon) const {
    const auto* dungeons = ClearDungeonDataDic.find(chapter);
    const auto* record = dungeons ? dungeons->find(dungeon) : nullptr;
    return record ? (*record)->Data : -1;
}

bool ClearDungeonDataContainer::CheckAndApplyClearDungeonList(int chapter, int dungeon) {
    // Asked before the clear is added, because the answer decides what is stored and is also the
    // return value. Adding only when it is false keeps a dungeon from being listed twice.
    const bool before = CheckClearDungeon(chapter, dungeon);
    if (!before) {
        ApplyClearDungeon(chapter, dungeon);
        AchieveRequire::Instance->CheckAchieveCondition(AchieveRequireType::ChapterClear, true, false);
    }
    // Runs for repeated clears too, unlike the achievement check.
    GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::ClearChapterDungeon,
                                                              "ConditionValue", false);
    return before;
}

bool ClearDungeonDataContainer::CheckAndApplyDungeonData(int chapter, int dungeon, int value) {
    // A missing record counts as -1, so a first value of 0 is still stored.
    if (value >= GetClearDungeonData(chapter, dungeon)) ApplyDungeonData(chapter, dungeon, value);
    return false;
}
void ClearDungeonDataContainer::ApplyDungeonData(int chapter, int dungeon, int value) {
    // Creates the chapter and the record where they are missing, which is why the dungeon number
    // is written along with the value. Nothing is compared here, so a lower value replaces a
    // higher one.
    const Shared<DBClearDungeonData>& record = ClearDungeonDataDic.obtain(chapter, New).obtain(dungeon, New);
    record->Dungeon = dungeon;
    record->Data = value;
}
