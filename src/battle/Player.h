#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"
#include "core/base/Static.h"
#include "platform/Component.h"
#include "platform/RowTemplate.h"

class BattleCreature;
enum class CharData : int32_t;
class FriendCreature;
struct PlayerLevelExpData;
enum class StatType : int32_t;
class Stick;

/// The hero: how far the player has come, and how the player steers.
class Player : public Component {
public:
    NAMED_ENUM_IN(MoonGrade, New, Crescent, HalfMoon, Gibbous, FullMoon, BlueMoon, DBMoon)

    static inline Static<Ref<Player>> Instance;
    static inline Static<Ref<BattleCreature>> battleCreature;
    /// -1 to 1 each; both 0 while the player steers nowhere.
    static inline Static<float> axis = 0.0f, Yaxis = 0.0f;
    static inline Static<int> Level = 1;
    static inline Static<BigNumber> CurrentExp;
    static inline Static<MoonGrade> moonGrade = MoonGrade::New;
    static inline Static<std::string> BattleScore = "1";
    /// Where creatures may stand, in units: right, left, top, bottom.
    static inline Static<float> BoundaryX1 = 0.0f, BoundaryX2 = 0.0f, BoundaryY1 = 0.0f, BoundaryY2 = 0.0f;
    /// Deaths in the campaign that still cost gold, at most 5.
    static inline Static<int> DeadCount = 0;
    /// What is kept of gold after so many of them, in thousandths.
    static inline Static<List<std::string>> DeadPenaltyData;
    static constexpr int DeadPenaltySeconds = 300;

    bool InCutScene = false;
    int StarTier = 0;
    int AttackCount = 0;
    float BackgroundSizeX = 0, BackgroundSizeY = 0;
    Dictionary<int, Shared<PlayerLevelExpData>> ExpData;
    Ref<::FriendCreature> FriendCreature;
    void describe(ComponentType& type);

    // ---- In battle
    void Move();
    void ReleaseStick();
    static bool IsPlayerForceMove() { return axis != 0 || Yaxis != 0; }
    void SetPlayerMoveBoundary(const List<int>& MapSize, const List<float>& MoveBoundary);
    void CheckPlayerPositionError();
    void SpawnFriendCreature(int index);
    void Dead();
    /// The final stat of the hero in battle; 0 before there is one.
    static int64_t GetHeroStat(StatType type);
    /// What the hero owns or has learned adds to the stats for good.
    static void AddHeroStat(StatType type, int64_t value);
    /// Pair by pair.
    static void AddHeroStat(const List<StatType>& types, const List<int64_t>& values);

    // ---- The penalty for deaths
    void ApplyCampaignDeadPenalty();
    void ResetDeadPenalty();
    static int GetDeadPenaltyRatio();

    // ---- Experience and levels
    void AddPlayerExp(const BigNumber& exp, bool applyBonusStat);
    bool CanLevelUp();
    /// One level; the experience stays.
    void PlayerLevelUp();
    // The points for blessings that the present level or grade gives.
    static int GetMoonBlessLevelPoint();
    static int GetMoonBlessGradePoint();

    // ---- What the hero wears, by item
    int EquipedWeaponIndex();
    int EquipedCostumeIndex();
    int GetEquipedItemIndex(CharData charData);
    void MakeCharDataDirty(CharData charData);

protected:
    void onCreated() override;
    void onStarted() override;
    void onFixedStep() override { Move(); }

private:
    void CreateBattleCreatureInfo();
    void ReadAxes();
    void UpdateBattleScore();
    void UpdateOneMinData() { UpdateRanking(); }
    void UpdateTenMinData() { UpdateGuildData(); }
    void UpdateRanking();
    void UpdateGuildData();
    void StartAutoForce();
    const BigNumber* RequiredExp(int level) const;
    void ShowLevelUp(int points);

    Ref<Stick> Joystick;
    RowTemplate<::FriendCreature> FriendCreatureTemplate;
    Ref<SceneObject> lvupEffect;
    Dictionary<CharData, std::string> cachedCharData = New;
};
