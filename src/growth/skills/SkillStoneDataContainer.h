#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
struct SkillStoneData;
struct UserSkillStoneInventory;

/// Skill stones, in the table and owned.
class SkillStoneDataContainer {
public:
    Dictionary<int, Shared<SkillStoneData>> SetUpSkillStoneData();
    Dictionary<std::string, Shared<UserSkillStoneInventory>> SetUpUserSkillStoneData(
        const List<Shared<DBItemInstance>>& items);
};
