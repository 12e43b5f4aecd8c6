#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

class BigNumber;
struct DBFirstClearDungeon;
struct DBItemInstance;
struct DBSkillSlot;
struct DBStarForce;
enum class ECurrncyType : int32_t;
enum class ELeaderBoardResultTarget : int32_t;
enum class ERankType : int32_t;
struct GuideQuestDBData;
struct UserFriendCreatureData;
enum class WorldBossCheckReturn : int32_t;

/// The link to the hosted backend: who the player is there, and what the game server keeps of the player.
class BackendConnect {
public:
    static inline Singleton<BackendConnect> instance;
    bool CanSaveServer = false;
    std::string backendID;

    /// The player's currencies themselves, read and changed in place.
    Dictionary<ECurrncyType, BigNumber> userCurrencyDic;
    // Handed over once, when all have come.
    Dictionary<std::string, std::string> userDataDic = New;
    List<Shared<DBItemInstance>> playerInventory = New;
    List<Shared<DBStarForce>> playerStarForce = New;
    List<Shared<DBFirstClearDungeon>> playerFirstClearDungeons = New;
    List<Shared<UserFriendCreatureData>> playerFriendCreatures = New;
    List<Shared<GuideQuestDBData>> playerGuideQuest = New;
    List<Shared<DBSkillSlot>> playerSkillSlot = New;

    void UpdateSessionKey();
    void ForcedExpireSession();
    void GetLeaderBoardMyRank(ERankType ranking, ELeaderBoardResultTarget target, bool windowOpen);
    void CheckWorldBossState(WorldBossCheckReturn target, bool windowOpen);

    // The answers of the game server, each a JSON text.
    void GainPlayerDataCallback(const std::string& data);
    void GainUserCurrencyDataCallback(const std::string& data);
    void GainUserInventoryDataCallback(const std::string& data);
    void GainUserStarForceDataCallback(const std::string& data);
    void GainUserFirstClearDungeonDataCallback(const std::string& data);
    void GainUserFriendCreatureDataCallback(const std::string& data);
    void GainUserGuideQuestDataCallback(const std::string& data);
    void GainUserSkillSlotDataCallback(const std::string& data);
};
