#pragma once
#include <functional>

#include "core/Vector3.h"
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/RowTemplate.h"
#include "stage/BattleType.h"

struct BattleDefineData;
class BattleCreature;
class BattleFieldMapController;
class CameraController;
struct CampaignDungeonData;
struct CampPositionData;
enum class EClientAction : int32_t;
class Enemy;
struct FixedCampPositionData;
enum class GuildResultCode : int32_t;
struct LeaderboardEntry;
class LoadingSystem;
struct RewardResult;
class SpawnCamp;
enum class windowType : int32_t;

/// How camps come back, and which end ends the stage.
NAMED_ENUM(DungeonRespawnType, Timer, AllDie, ClearBoss, ClearTrial)
/// Where camps stand: on any free place, in the order of the places, or on places of their own.
NAMED_ENUM(CampPoistionType, Random, Fixed, None)

/// Starts stages, owns their camps, and ends battles.
class CampaignDungeonManager : public Component {
public:
    using Rewards = List<Shared<RewardResult>>;
    using Camps = List<Ref<SpawnCamp>>;
    using Slots = List<Shared<::CampPositionData>>;

    static inline Static<Ref<CampaignDungeonManager>> Instance;
    /// Of a new scene; 0, 0: where the player left off.
    static inline Static<std::pair<int, int>> FirstStage;
    void describe(ComponentType& type);

    // ---- The present stage
    int _ChapterIndex = 0;
    int _DungeonIndex = 0;
    BattleType CurrentBattleType = BattleType::None;
    DungeonRespawnType RespawnType = DungeonRespawnType::Timer;
    Shared<::CampaignDungeonData> CampaignDungeonData;
    Shared<::BattleDefineData> BattleDefineData;
    Shared<::FixedCampPositionData> FixedCampPositionData;
    int64_t StartTime = 0;            // on the battle clock
    int64_t gametime = 0;             // seconds of the last measured clear
    bool CompleteSetDungeon = false;  // a start has come to its end, well or not
    float OrdealRespawnSpeed = 1;
    float OrdealSightRatio = 1;  // how far monsters see in ordeals
    bool IsInTrial = false;
    // Where a dungeon leads back to, and what follows a trial.
    int _BeforeChapterIndex = 0, _BeforeDungeonIndex = 0;
    int _NextChapterIndex = 0, _NextDungeonIndex = 0;

    Ref<::CameraController> CameraController;
    Ref<BattleFieldMapController> BackGround;
    Ref<::LoadingSystem> LoadingSystem;
    Ref<SceneObject> EnemyPool;  // the bodies of monsters, alive or not
    Ref<SceneObject> MonsterModelPool;

    void StartStage() { StartStage(0, 0, false); }
    /// 0: the present one. DontStart: the battle waits for the loading screen.
    void StartStage(int chapterIndex, int dungeonIndex, bool DontStart);
    void InitPlayerPosition();
    void ApplyStageUI();
    /// The copies of each camp; none without a list of camps.
    static Dictionary<int, int> CheckCampIndex(const ::CampaignDungeonData& row);
    const Slots& SetDefaultPositionData();
    /// In units.
    Vec3 HeroStart() const;

    // The ground on which creatures may stand.
    static bool IsInFieldMapBoundary(Utility::Vector3 position) {
        return GetValidPosition(position) == position;
    }
    static Utility::Vector3 GetValidPosition(Utility::Vector3 position);

    // ---- Camps
    Camps CampObject = New;         // of the latest creation; as many may stand at a time
    Camps SpawnedCampList = New;    // on the field
    Camps respawnTimerList = New;   // waiting to come back
    Slots CampPositionData;         // of the latest creation
    List<int> SaveRandomNum = New;  // places taken

    /// dictionary: copies by camp. isSpawned: by a skill, in the middle of a battle.
    void CreateCamp(CampPoistionType campPoistionType, const Dictionary<int, int>& dictionary,
                    const Slots& campPositionData, bool isSpawned, const Ref<BattleCreature>& summoner,
                    int forcedTier);
    /// None: any idle one.
    Ref<SpawnCamp> AddCamp(const Ref<SpawnCamp>& respawnCamp);
    void ReturnCamp(const Ref<SpawnCamp>& camp);
    Ref<Enemy> AddEnemy();
    /// The body of a dead monster goes back to its pool.
    void ReturnEnemy(const Ref<Enemy>& enemy);
    /// What the end of a camp means for the stage.
    void CheckCampSpawnType(const Ref<SpawnCamp>& spawnCamp, bool IgnoreRespawn, bool IsReset, bool BossDead,
                            bool IsFirstDelay);
    void UpdateRespawnTimer(int deltaTimeMs);
    void RespawnCamp(const Ref<SpawnCamp>& camp);
    void ResetCurrentStage();

    // ---- The end of a battle
    /// None: the present mode. A battle ends once.
    void EndCampaign(BattleType battleType, bool PlayerDie);
    void SaveEndBattleData();
    void EndStarTowerBattleResult(bool res, float clearTime, const Rewards& rewards,
                                  const Rewards& firstClearRewards);
    void EndLabBattleResult(bool res, float clearTime, const Rewards& rewards,
                            const Rewards& firstClearRewards);
    void OpenCaveClearWindow(const Rewards& rewards, const Rewards& firstClearRewards);
    void EndGoldDungeonBattleResult(const std::string& gold, const std::string& exp);
    void EndStoryDungeonBattleResult(bool res, const Rewards& rewards);
    void EndChapterOrdealResult(bool clear, int res, const Rewards& rewards);
    void EndJewelMineResult(const Rewards& rewards);
    void GetGuildRankBattleResult(int res);
    void EndUpdateRankAndOpenResult(GuildResultCode result, bool isOpen);
    void GetWorldBossResult();
    void GetWorldBossResult(const List<Shared<LeaderboardEntry>>& entry);
    void EndBattleStoryDungeon(int chapter, int dungeon, bool isClear,
                               std::function<void(bool, const Rewards&)> callBack);

    // The server's answers.
    void GetRaidLastWaveCallback(const std::string& data);
    void GetEndBattleStoryCallback(const std::string& data);
    void OpenEventBossResultWindow(const std::string& data);
    /// The server has refused a report: the player still gets out.
    void EndBattleRefused(EClientAction action);

    // ---- Leaving, and moon trials
    void ExitInstanceDungeon();
    void MoveBeforeDungeon();
    void SetTrialStage();
    void ExitTrial();
    void SetGuideMessageDelay();

protected:
    void onCreated() override;
    void onStarted() override;

private:
    void SetUpStage(int chapterIndex, int dungeonIndex, bool DontStart);
    void ApplyModeUI();
    void EnterMode();
    void ShowField();
    bool CreateStageCamps();

    bool HasUsablePlace() const;
    static void PlaceAsForced(SpawnCamp& camp);
    void PlaceAtRandom(SpawnCamp& camp);
    bool IsAtRandomPlace(const SpawnCamp& camp) const;
    void ClearStage();
    Routine LookAtFallenBoss(Ref<BattleCreature> boss);
    static void FollowPlayerOnly(::CameraController& camera);

    // Each mode's own end. Those that answer say whether the break of a boss is over too.
    void CheckExitDungeonWindow(BattleType mode);
    bool EndMode(BattleType mode, bool PlayerDie);
    void Load(int chapter, int dungeon, bool hasChapterMessage = false);
    void LoseCampaign();
    void OpenPlayerDeadWindow();
    void LoseTrial();
    void ClearTrial();
    void RaiseMoonGrade();
    void OpenTrialResultWindow();
    void ReportToService(BattleType mode, bool isClear);
    void ShowOrdealHint();
    void EndAbyss(bool isLost);
    void LoseRaid();
    void ClearRaidWave();
    void EndCave(bool isLost);
    bool EndGuildBoss();
    void OpenScoreWindow(windowType type);
    void EndEventBoss();
    void ClearStory();
    void OpenEndStoryResultWindow();
    bool LoseFriend();
    bool ClearFriend();
    void OpenGetFriendResultWindow();
    bool IsResultShown() const;

    RowTemplate<Enemy> enemy;
    RowTemplate<SpawnCamp> Camp;
    Camps campQueue = New;
    List<Ref<Enemy>> enemyQueue = New;
    List<Ref<SceneObject>> CampMarker;  // where camps stand when a stage names no places
    List<int> LastField;                // of the stage before, to see that another one begins
    bool _isEnded = false;
    // Await the server's answers.
    std::function<void(const std::string&)> _GetRaidLastWaveCallback, _EndBattleStoryDungeonCallback;
};
