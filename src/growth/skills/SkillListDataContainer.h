#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
struct SkillListData;

/// Reads the skills that a player can own, and changes which are owned. The registry keeps them.
class SkillListDataContainer {
public:
    Dictionary<int, Shared<SkillListData>> AddData();
    void SkillListDictionaryWithServerData(const List<Shared<DBItemInstance>>& mServerDataDic);
    /// Forgets stones that the player doesn't own.
    void CheckIntegritySkillList();
    /// Adds copies, or takes them away; false when there are not so many.
    static bool AddSkill(int index, int count);
    static bool AddSkill(const SkillListData& skillListData, int count);
};
