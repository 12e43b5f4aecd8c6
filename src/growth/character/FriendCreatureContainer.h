#pragma once
#include "core/base/Dictionary.h"

struct DBItemInstance;
struct FriendCreatureData;
struct FriendSkillData;
struct FriendStatData;
struct FriendWeaponData;
struct UserFriendCreatureData;

/// The companions.
class FriendCreatureContainer {
public:
    Dictionary<int, Shared<FriendCreatureData>> AddData();
    Dictionary<int, Shared<FriendStatData>> AddData2();
    Dictionary<int, Shared<FriendWeaponData>> AddData3();
    Dictionary<int, Shared<FriendSkillData>> AddData4();
    void InitUserData(const List<Shared<UserFriendCreatureData>>& companions,
                      const List<Shared<DBItemInstance>>& items);
    // To the hero's stats.
    void ApplyCollectionOptionAll();
    void ApplyAwakeCollectionOptionAll();
    // To the companion's own.
    void ApplyStatOption();
    void ApplyAwakeOption();
    void ApplyWeaponEquipOption();
    /// The player's companions, by index.
    Dictionary<int, Shared<UserFriendCreatureData>> UserFriendCreature = New;
    /// "None" when the companion's weapon wears no costume.
    std::string GetWeaponCostumeCode(int friendIndex) const;
    /// -1 when no companion has this creature.
    int GetFriendIndexUsingCreatureCode(const std::string& code) const;
    bool HasFriendCreature() const;
    /// The present stage is one of the companions' own.
    bool CheckOnFriendDungeon() const;
    void ApplyCollectionOption(const FriendWeaponData& weapon);
    bool FriendPortalRedDotCheck();
    // Stages that win a companion. -1: none does.
    bool GetNewCreature(int chap, int dun);
    int GetFriendIndexUsingChapterDungeon(int chap, int dun);
    bool SpawnWaitFriend();
};
