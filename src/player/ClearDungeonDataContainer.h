#pragma once
#include "core/base/Dictionary.h"

struct DBClearDungeonData;
struct DBFirstClearDungeon;

/// What the player has cleared, and the best value reached there, by chapter and dungeon.
class ClearDungeonDataContainer {
public:
    Dictionary<int, List<int>> FirstClearDungeonDic = New;
    Dictionary<int, Dictionary<int, Shared<DBClearDungeonData>>> ClearDungeonDataDic = New;

    void InitManager() {}
    void LoadFirstClearDungeonData(const List<Shared<DBFirstClearDungeon>>& clears);
    static Dictionary<int, Shared<DBClearDungeonData>> SetDungeonDataDic(
        const List<Shared<DBClearDungeonData>>& records);

    bool CheckClearDungeon(int chapter, int dungeon) const {
        return GetClearDungeonList(chapter).contains(dungeon);
    }
    List<int> GetClearDungeonList(int chapter) const { return FirstClearDungeonDic.get(chapter, New); }
    /// The highest dungeon cleared in a chapter, or 0.
    int GetTopClearChapter(int chapter) const;
    /// -1 when there is none.
    int GetClearDungeonData(int chapter, int dungeon) const;

    /// True when it had been cleared before.
    bool CheckAndApplyClearDungeonList(int chapter, int dungeon);
    void ApplyClearDungeon(int chapter, int dungeon) {
        FirstClearDungeonDic.obtain(chapter, New).add(dungeon);
    }
    /// Keeps the better value. Always answers false.
    bool CheckAndApplyDungeonData(int chapter, int dungeon, int value);
    void ApplyDungeonData(int chapter, int dungeon, int value);
};
