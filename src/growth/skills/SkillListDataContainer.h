#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
struct SkillListData;

/// The skills that the player owns.
class SkillListDataContainer {
public:
    Dictionary<int, Shared<SkillListData>> AddData();
    void SkillListDictionaryWithServerData(const List<Shared<DBItemInstance>>& items);
    void CheckIntegritySkillList();
    bool AddSkill(int index, int count);
};
