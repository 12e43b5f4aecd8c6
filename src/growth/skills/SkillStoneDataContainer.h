/*
 * Declares the set-up of two dictionaries, table stones keyed by number and owned stones by
 * string. The class has no fields, so the caller keeps what is returned.
 */
#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
enum class RewardReasonType : int32_t;
struct ServerSkillStoneOption;
struct SkillStoneData;
struct UserSkillStoneInventory;

/// Skill stones, in the table and owned.
class SkillStoneDataContainer {
public:
    Dictionary<int, Shared<SkillStoneData>> SetUpSkillStoneData();
    Dictionary<std::string, Shared<UserSkillStoneInventory>> SetUpUserSkillStoneData(
        const List<Shared<DBItemInstance>>& items);
    void AddStoneItem(int index, RewardReasonType reason, const Shared<ServerSkillStoneOption>& option);
};
