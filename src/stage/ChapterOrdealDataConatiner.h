#pragma once
#include <functional>

#include "core/base/List.h"

struct RewardResult;

/// The ordeals of the chapters.
class ChapterOrdealDataConatiner {
public:
    // The stage of the portal that led into the ordeal; -1: none.
    int EnterClearChpaterIndex = -1, EnterClearDungeonIndex = -1;

    void InitChapterOrdealManager();
    void EndChapterOrdeal(int chapterIndex, int dungeonIndex, bool isClear,
                          std::function<void(bool, int, const List<Shared<RewardResult>>&)> callback);
    void ExitChapterOrdeal_ToPastDungeon();
    void RetryChapterOrdeal();
};
