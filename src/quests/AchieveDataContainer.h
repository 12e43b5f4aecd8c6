/*
 * Declares how achievement definitions and the player's history become lookup tables and counts.
 * SetUpAchieveData without arguments gives lists of shared definitions under an int key, while the
 * overload with userData gives one shared entry per key. The setup methods that take userData
 * expect string pairs, and chapter kills, gacha draws and upgrades come back as 64-bit counts by
 * key.
 */
#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"

/// What is counted for achievements from the beginning.
NAMED_ENUM(AchieveType, None, Monster, AddItem, Skill, Chapter, UpgradeItem, PlayTime, GachaCount, EndBattle)

struct SetAchieveData;
// Only declared here, so code that reads the fields of either struct must include its definition.
struct UserAchieveData;

/// Achievements and the history that they count.
class AchieveDataContainer {
public:
    void Init();
    Dictionary<int, List<Shared<SetAchieveData>>> SetUpAchieveData();
    Dictionary<int, Shared<UserAchieveData>> SetUpAchieveData(
        const Dictionary<std::string, std::string>& userData);
    Dictionary<std::string, int64_t> SetUpUpgradeItemData(
        const Dictionary<std::string, std::string>& userData);
    Dictionary<int, int64_t> SetUpChapterKillData(const Dictionary<std::string, std::string>& userData);
    Dictionary<std::string, int64_t> SetUpGachaCountData(
        const Dictionary<std::string, std::string>& userData);
    int64_t SetUpLoginCount(const Dictionary<std::string, std::string>& userData);
    void SaveAchieveData(AchieveType _category, int _key, int _secondKey, int64_t _value,
                         const std::string& _type, const std::string& _stringKey);
    List<int> GetWindowMissionList();
    bool GetCanGetReward(int achieveIndex);
};
