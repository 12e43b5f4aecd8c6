/*
 * Declares one object, reached through a static Singleton, that keeps three kinds of state side by
 * side: table rows under their keys, the managers that work on them, and the values of the
 * logged-in player. Start-up fills it in steps: AppSetting creates the text manager, ReadLocalData
 * uses it, the tables are built, and SetUpUsingClientDatas then passes the login data through the
 * managers and stores what they return. The fields are public, so keeping related ones in
 * agreement is up to the few setters here and to the code that writes to the fields directly.
 */
#pragma once
#include "core/base/DateTime.h"
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

// Names are enough here because the members hold these types through Shared. Code that looks
// inside one of them has to include its own header, and a change to a row type does not force
// every user of this header to compile again.
struct AbyssData;
struct AbyssRewardBoxData;
struct AccessoryData;
class AccountDataContainer;
class AchieveDataContainer;
struct AttendanceData;
class AttendanceDataContainer;
struct AttendanceTypeData;
struct AttrLevelUpData;
class AttrLevelUpDataContainer;
struct BattleDefineData;
struct BattlePassDictionaryData;
// An enum can be declared ahead like this only with its underlying type fixed, and the full
// definition must state the same int32_t. That makes it a complete type, usable as a dictionary
// key, although its values are unknown here.
enum class BattlePassType : int32_t;
struct BattlePassTypeData;
struct BattlePassUserData;
struct BeginFireSkillEffectData;
struct BeginOperationEffectData;
struct BeginProjectileEffectData;
class BenefitCollectContainer;
class BoosterDataContainer;
struct BossTacticData;
struct BossWarningData;
class BulletDataContainer;
class Bundle;
struct CalculateBattleScoreData;
struct CampaignDungeonData;
class CampaignSweepRewardContainer;
struct CampCreatureInfoData;
class ChapterOrdealDataConatiner;
enum class CharData : int32_t;
class ClearDungeonDataContainer;
struct ConstantData;
struct ContentsKeyData;
class CostumeDataContainer;
class CraftItemDataContainer;
struct CreatureData;
struct CreatureStatData;
class CreatureStatDataContainer;
struct CurrencyData;
class CurrencyDataContainer;
class DailyRewardContainer;
struct DBFirstClearDungeon;
struct DBItemInstance;
struct DBSkillSlot;
struct DBStarForce;
struct DungeonCampData;
class DungeonClearRecordDataContainer;
class DungeonPresetDataContainer;
class DungeonSkillRuleManager;
enum class ECurrncyType : int32_t;
enum class EGachaType : int32_t;
struct EndOperationEffectData;
class EventDataContainer;
struct FireOperationEffectData;
struct FixedCampPositionData;
class FriendCreatureContainer;
struct FriendCreatureData;
struct FriendSkillData;
struct FriendStatData;
struct FriendWeaponData;
class GachaDataContainer;
struct GameGuideData;
struct GrowthDungeonData;
class GuideQuestContainer;
struct GuideQuestDBData;
struct GuildCaveData;
struct GuildCaveRewardData;
class GuildDataContainer;
struct GuildLevelData;
struct GuildMarkData;
struct ItemBreakTable;
struct ItemData;
struct ItemGroupData;
struct ItemGroupResultData;
class JewelMineDataContainer;
struct LabDungeonData;
class LabDungeonDataContainer;
struct LabDungeonRankRewardData;
struct LocalizationData;
class LocalizationDataContainer;
struct MonsterTierData;
struct MoonBlessData;
struct MoonBlessPointData;
struct MoonTrialData;
struct ObjectApproachEffectData;
class OperationConditionFactory;
class OperationRuntimeFactory;
enum class OptionFunctionType : int32_t;
struct PackageMailData;
struct PlayerLevelExpData;
struct PlayerStatData;
class PlayerStatDataContainer_2;
struct PortalData;
class ProfileIconContainer;
class QuestContainer;
struct RaidData;
class RankTierDataContainer;
struct ReserveOperationEffectData;
struct RewardData;
struct SelectItemData;
class SelectPickUpContainer;
struct ServerListData;
class ServerListDataContainer;
struct SetAchieveData;
class ShopDataContainer;
struct ShopProductData;
class ShopProductDataContainer;
struct SkillAnimationData;
struct SkillData;
struct SkillDescData;
class SkillExpressionDataContainer;
class SkillJewelDataContainer;
struct SkillLevelData;
struct SkillListData;
struct SkillProjectileData;
struct SkillStoneData;
class SkillUIDataContainer;
struct SlotData;
struct StarBlessData;
class StarBlessDataContainer;
struct StarForceOptionData;
struct StarForceOptionServerData;
struct StarTierData;
struct StarTowerData;
class StarTowerDataContainer;
struct StarTowerRankRewardData;
struct StatAttributeData;
struct StateData;
enum class StatType : int32_t;
class SwapAwakeDataContainer;
struct UserAchieveData;
struct UserBaseItemInventory;
struct UserFriendCreatureData;
class UserInfoDataContainer;
struct UserSkillStoneInventory;
struct WeaponData;
struct WeaponLevelFactorData;
struct WeaponOptionData;
struct WingData;
struct WingLevelFactorData;
struct WingOptionData;
struct WorldBossData;
struct WorldBossGradeRewardData;
struct WorldBossRankingRewardData;

/// Through this all parts of the game reach the tables, the managers of their features, and the player's
/// data. Every file includes it, so it only declares what it holds.
class GameRoot {
public:
    // Constructor and destructor are defaulted in GameRoot.cpp, not here, so the code that creates
    // and destroys all these members is generated in that one place and not in each file that
    // includes the header.
    GameRoot();
    ~GameRoot();
    static inline Singleton<GameRoot> instance;
    // Dereferences the singleton without asking whether it exists. Code that may run while there
    // is no instance should ask checkInstance first.
    static GameRoot& GetInstance() { return *instance; }
    static bool checkInstance() { return instance.exists(); }
    /// Tables and resources come from the files that patching keeps, not from the program's own.
    static inline Static<bool> usePatchFile = true;

    // In the order in which the title calls them.
    void AppSetting();
    // Needs the LocalDataManager that AppSetting creates. With isBasicLocal true the server's
    // texts are left out; with false they are laid over the local ones. Either way LocalDataDic is
    // replaced, not added to.
    void ReadLocalData(bool isBasicLocal);
    // Makes a new container on each call and stores it only once it is initialised, so a second
    // call replaces the earlier list as a whole.
    void InitServerListManager(const List<Shared<ServerListData>>& servers);
    /// Builds every table. A table that cannot be read ends the build with a failure that names it.
    void ReadyFirstTable();
    void ReadySecondTable() {}
    /// Hands what the game server keeps of the player to its owners.
    void SetUpUsingClientDatas(const Dictionary<std::string, std::string>& userDataDic,
                               const List<Shared<DBItemInstance>>& playerInventory,
                               const List<Shared<DBStarForce>>& playerStarForce,
                               const List<Shared<DBFirstClearDungeon>>& playerFirstClearDungeon,
                               const List<Shared<UserFriendCreatureData>>& playerFriendCreature,
                               const List<Shared<GuideQuestDBData>>& playerGuideQuest,
                               const List<Shared<DBSkillSlot>>& playerSkillSlot);
    // Passes on to SkillUIManager, which receives the saved slots in SetUpUsingClientDatas, so it
    // belongs after that call.
    void SetUpClientCacheData();

    /// The rows of a patched table; one that cannot be read throws. Defined in core/Json_Extension_Method.h.
    template <class T>
    List<Shared<T>> GetTableData(const std::string& tableName);

    // A stored empty text and a missing entry look the same to the caller. Use find on the
    // dictionary where the difference matters.
    std::string GetCharDataValue(CharData charData);  // "" when it is missing
    // A stored "-1" cannot be told from a failure, so this suits values that are never negative.
    int GetCharDataIntValue(CharData charData);       // -1 when it is missing or no whole number
    /// Changes what is there already; adds nothing.
    void SetCharDataValue(CharData charData, const std::string& setValue);
    // Makes the list of PresetIndex the current one. An oldPresetIndex of 0 skips the skill slot
    // UI, for a selection that does not replace an earlier preset; any other value needs the UI
    // and its first slot list to exist. The UI is told before userSkillSlotList changes, so during
    // that call the field still holds the former list.
    void SetUserSkillSlotList(int PresetIndex, int oldPresetIndex, bool IsEndPreset);

    // Adds one to the counter and then plays the play-time action, so the action already finds the
    // raised value. SetPlayTime only overwrites the counter and plays nothing.
    void AddPlayTime();
    void SetPlayTime(int64_t value) { AchieveUserPlayTime = value; }
    void AddGuildAttendanceCount() { ++AchieveGuildAttendanceCount; }
    // Despite its shorter name this sets the guild attendance count, the same field that
    // AddGuildAttendanceCount raises. The login count is a separate field.
    void SetAttendanceCount(int64_t value) { AchieveGuildAttendanceCount = value; }

    // Writes the server's texts into the existing LocalDataDic under their keys, in the selected
    // language. Local texts whose keys the server does not send stay as they are.
    void UpdateServerLocalDic();
    // Takes three parts divided by semicolons, with the numbers inside a part divided by bars.
    // Parts may be missing from the end.
    void SetEventBingo(const std::string& doc);
    // Replaces only PurchaseProductDataDic, through a temporary container. ShopDataManager and the
    // player's purchase counts are not touched.
    void ReloadTableForLinkedApple();
    // The result can be shorter than the input, so an index into the one is not an index into the
    // other.
    static List<int> TranslateStringArrayToIntList(const std::vector<std::string>& texts);

    Shared<Bundle> tableBundle;

    // Skills.
    Dictionary<int, Shared<SkillData>> SkillDataContainer;
    Dictionary<int, Shared<SkillLevelData>> SkillLevelDataContainer;
    Dictionary<int, Shared<SkillListData>> SkillListDataContainer;
    // This dictionary is created together with the object, so entries can be added one by one
    // without assigning a dictionary first.
    Dictionary<int, int> SkillSortDic = New;  // the skill's place in its table, from 1
    Dictionary<int, Shared<SkillDescData>> SkillDescDataContainer;
    Dictionary<int, Shared<SkillAnimationData>> SkillAnimationDataContainer;
    Dictionary<int, Shared<SkillProjectileData>> SkillProjectileDataContainer;
    Dictionary<int, Shared<SkillStoneData>> SkillStoneDataDic;
    // Inside this class the bare name means the member, which hides the class of the same name.
    // The leading :: reaches the class, and the same holds for the other members declared in this
    // way.
    Shared<::OperationRuntimeFactory> OperationRuntimeFactory;
    Shared<::OperationConditionFactory> OperationConditionFactory;
    Shared<SkillExpressionDataContainer> SkillExpressionManager;
    Shared<SkillJewelDataContainer> SkillJewelManager;
    Shared<SkillUIDataContainer> SkillUIManager;
    Shared<SwapAwakeDataContainer> SwapAwakeManager;
    Shared<CraftItemDataContainer> CraftItemManager;

    // What skills show, by skill and number of the operation.
    Dictionary<std::pair<int, int>, Shared<BeginFireSkillEffectData>> BeginFireSkillEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<BeginOperationEffectData>> BeginOperationEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<BeginProjectileEffectData>> BeginProjectileEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<ReserveOperationEffectData>> ReserveOperationEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<FireOperationEffectData>> FireOperationEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<ObjectApproachEffectData>> ObjectApproachEffectDataContainer;
    Dictionary<std::pair<int, int>, Shared<EndOperationEffectData>> EndOperationEffectDataContainer;

    // Creatures.
    Dictionary<int, Shared<CreatureData>> CreatureDataContainer;
    Dictionary<int, Shared<CreatureStatData>> CreatureStatDataContainer;
    // The field above is the dictionary of rows, while this is the object that manages them.
    // Assigning a new dictionary to only one of the two would make them disagree.
    Shared<::CreatureStatDataContainer> CreatureStatDataContainerRaw;  // holds the same dictionary
    Dictionary<int, Shared<MonsterTierData>> MonsterTierDataContainer;
    Dictionary<std::string, Shared<StateData>> StateDataContainer;
    Dictionary<std::string, Shared<StatAttributeData>> StatAttributeDataContainer;
    Dictionary<int, Shared<BossTacticData>> BossTacticDataContainer;
    Dictionary<int, Shared<BossWarningData>> BossWarningDataContainer;

    // Stages, by chapter and dungeon where the key is a pair.
    Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> CampaignDungeonDataContainer;
    Dictionary<std::string, Shared<BattleDefineData>> BattleDefineDataContainer;
    Dictionary<std::string, Shared<MoonTrialData>> MoonTrialDataContainer;
    Dictionary<int, Shared<PortalData>> PortalDataContainer;
    // Has the same key and row type as PortalDataContainer, so the compiler cannot catch a lookup
    // in the wrong one of the two.
    Dictionary<int, Shared<PortalData>> PortalChapterDataContainer;
    Dictionary<int, Shared<FixedCampPositionData>> FixedCampPositionDataContainer;
    Dictionary<int, Shared<DungeonCampData>> DungeonCampDataContainer;
    Dictionary<int, Shared<CampCreatureInfoData>> CampCreatureInfoDataContainer;
    // Both halves of the key must match. The same difficulty under another kind is a different
    // row.
    Dictionary<std::pair<std::string, int>, Shared<GrowthDungeonData>>
        GrowthDungeonDataContainer;  // kind and difficulty
    Shared<ChapterOrdealDataConatiner> ChapterOrdealManager;
    Shared<DungeonPresetDataContainer> DungeonPresetManager;
    Shared<::DungeonSkillRuleManager> DungeonSkillRuleManager;
    Shared<DungeonClearRecordDataContainer> DungeonClearRecordManager;
    Shared<CampaignSweepRewardContainer> CampaignSweepRewardManager;

    // Challenge dungeons.
    Dictionary<int, Shared<WorldBossData>> WorldBossDataContainer;
    Dictionary<int, Shared<WorldBossGradeRewardData>> WorldBossGradeRewardDataContainer;
    Dictionary<int, Shared<WorldBossRankingRewardData>> WorldBossRankingRewardDataContainer;
    Dictionary<int, Shared<AbyssData>> AbyssDataContainer;
    Dictionary<int, Shared<AbyssRewardBoxData>> AbyssRewardBoxDataContainer;
    Dictionary<int, Shared<RaidData>> RaidDataContainer;
    Dictionary<int, Shared<StarTowerData>> StarTowerDataContainer;
    Dictionary<int, Shared<StarTowerRankRewardData>> StarTowerRankRewardDataContainer;
    Dictionary<int, Shared<LabDungeonData>> LabDungeonDataContainer;
    Dictionary<int, Shared<LabDungeonRankRewardData>> LabDungeonRankRewardDataContainer;
    // The manager, as opposed to the dictionary StarTowerDataContainer above, which has taken the
    // class's name. LabDungeonManager and LabDungeonDataContainer are paired in the same way.
    Shared<::StarTowerDataContainer> StarTowerManager;
    Shared<::LabDungeonDataContainer> LabDungeonManager;
    Shared<JewelMineDataContainer> JewelMineManager;

    // Items, currencies and rewards.
    Dictionary<int, Shared<ItemData>> ItemDic;
    // Needs two lookups, and either can miss: item 12 at level 3 is found under 12 and then 3,
    // while a row kept under 0 is not found by asking for 3.
    Dictionary<int, Dictionary<int, Shared<ItemBreakTable>>> ItemBreakDic;  // item, then its level or 0
    Dictionary<int, Shared<ContentsKeyData>> ContenstsKeyDataDic;
    Dictionary<ECurrncyType, List<Shared<CurrencyData>>> CurrencyDataDic;
    // One key leads to a list, so a reader has to go through all its rows and not stop at the
    // first.
    Dictionary<int, List<Shared<RewardData>>> RewardTableData;
    Dictionary<std::string, List<Shared<::ItemGroupData>>> ItemGroupTableData;
    List<std::string> ItemGroupRepresentList;
    Dictionary<std::string, std::string> ItemGroupReplaceIcon;
    // Holds one row for each key, whereas ItemGroupTableData holds the list of rows. Both need the
    // leading :: because this member hides the row type.
    Dictionary<std::string, Shared<::ItemGroupData>> ItemGroupData;
    Dictionary<std::string, Shared<ItemGroupResultData>> CacheItemGroupData;
    Dictionary<std::string, Shared<PackageMailData>> PackageMailDataDic;
    Dictionary<std::string, Shared<SelectItemData>> SelectItemDataContainer;
    Shared<CurrencyDataContainer> CurrencyDataManager;
    Shared<BoosterDataContainer> BoosterManager;
    Shared<ClearDungeonDataContainer> ClearDungeonManager;

    // Equipment.
    Dictionary<int, Shared<WeaponData>> WeaponDataContainer;
    Dictionary<int, Shared<WeaponOptionData>> WeaponOptionDataContainer;
    Dictionary<int, Shared<WeaponLevelFactorData>> WeaponLevelFactorDataContainer;
    Dictionary<int, Shared<WingData>> WingDataContainer;
    Dictionary<int, Shared<WingOptionData>> WingOptionDataContainer;
    Dictionary<int, Shared<WingLevelFactorData>> WingLevelFactorDataContainer;
    Dictionary<int, Shared<AccessoryData>> AccessoryDataContainer;
    Dictionary<std::string, int> CostumeIndexAtItemCodeDic;
    Shared<CostumeDataContainer> CostumeManager;
    Shared<BulletDataContainer> BulletManager;

    // Growth of the hero and the companions.
    Dictionary<int, Shared<MoonBlessData>> MoonBlessDataContainer;
    Dictionary<int, Shared<MoonBlessPointData>> MoonBlessPointDataContainer;
    // Not a fixed table: SetUpUsingClientDatas replaces it with what StarBlessManager makes of the
    // login data, so it depends on the player.
    Dictionary<int, Shared<StarBlessData>> StarBlessDataContainer;
    Dictionary<int, Shared<StarTierData>> StarTierDataContainer;
    Dictionary<int, Shared<StarForceOptionData>> StarForceDataContainer;
    Dictionary<int, Shared<AttrLevelUpData>> AttrLevelUpDataContainer;
    // Replaced at login as well, by the dictionary that AddData returns for the player's data.
    Dictionary<int, Shared<PlayerLevelExpData>> PlayerLevelExpDataContainer;
    Dictionary<int, Shared<CalculateBattleScoreData>> CalculateBattleScoreDataContainer;
    Dictionary<int, Shared<FriendCreatureData>> FriendCreatureDataContainer;
    Dictionary<int, Shared<FriendStatData>> FriendStatDataContainer;
    Dictionary<int, Shared<FriendWeaponData>> FriendWeaponDataContainer;
    Dictionary<int, Shared<FriendSkillData>> FriendSkillDataContainer;
    Shared<::StarBlessDataContainer> StarBlessManager;
    // SetUpUsingClientDatas calls this and the other managers it uses without checking them, so
    // they have to be in place before the login data arrives.
    Shared<PlayerStatDataContainer_2> PlayerStatManager;
    Shared<::AttrLevelUpDataContainer> AttrLevelUpManager;
    Shared<FriendCreatureContainer> FriendCreatureManager;

    // Shop, draws and passes.
    Dictionary<std::string, Shared<ShopProductData>> PurchaseProductDataDic;  // by the store's product id
    Dictionary<std::pair<BattlePassType, int>, Shared<BattlePassDictionaryData>> BattlePassDataContainer;
    Dictionary<BattlePassType, Shared<BattlePassTypeData>> BattlePassTypeDataContainer;
    Dictionary<int, BattlePassType> BattlePassTypeAtPassIndex;
    Shared<ShopProductDataContainer> ShopProductDataManager;
    Shared<ShopDataContainer> ShopDataManager;
    Shared<SelectPickUpContainer> SelectPickUpManager;
    Shared<GachaDataContainer> GachaManager;
    Shared<DailyRewardContainer> DailyRewardManager;
    Shared<BenefitCollectContainer> BenefitCollectManager;

    // Quests, achievements and events.
    Dictionary<int, List<Shared<SetAchieveData>>> AchieveTableData;
    Dictionary<int, Shared<GameGuideData>> GameGuideDataContainer;
    Dictionary<int, Dictionary<int, Shared<AttendanceData>>> AttendanceDataContainer;
    Dictionary<int, Shared<AttendanceTypeData>> AttendanceTypeDataContainer;
    Shared<AchieveDataContainer> AchieveManager;
    Shared<QuestContainer> QuestManager;
    Shared<GuideQuestContainer> GuideQuestManager;
    Shared<EventDataContainer> EventManager;
    Shared<::AttendanceDataContainer> AttendanceManager;

    // Guilds and other players.
    Dictionary<int, Shared<GuildMarkData>> GuildMarkDataContainer;
    Dictionary<int, Shared<GuildLevelData>> GuildLevelDataContainer;
    Dictionary<int, Shared<GuildCaveData>> GuildCaveDataContainer;
    Dictionary<int, Shared<GuildCaveRewardData>> GuildCaveRewardDataContainer;
    Shared<GuildDataContainer> GuildManager;
    Shared<UserInfoDataContainer> UserInfoManager;
    Shared<RankTierDataContainer> RankTierManager;
    Shared<ProfileIconContainer> ProfileIconManager;
    Shared<AccountDataContainer> AccountManager;

    // Constants, texts, options, servers.
    Dictionary<std::string, Shared<ConstantData>> ConstantDataDic;
    // Each ReadLocalData replaces this dictionary, so a text fetched earlier may still be in the
    // former language.
    Dictionary<std::string, Shared<LocalizationData>> LocalDataDic;  // in the language that is shown
    // Set by AppSetting. ReadLocalData and UpdateServerLocalDic use it without a check.
    Shared<LocalizationDataContainer> LocalDataManager;
    Dictionary<OptionFunctionType, List<int>> userOptionSettingData;
    Dictionary<std::string, std::string> userClientSaveData;
    Shared<ServerListDataContainer> ServerListManager;

    // The player's own.
    Dictionary<CharData, std::string> userCharacterDataDic;
    Dictionary<StatType, Shared<PlayerStatData>> userStatLevelDataDic;
    // The three item dictionaries share one row type but cover different groups of items, so the
    // same code looked up in the wrong one simply finds nothing or another group's row.
    Dictionary<int, Shared<UserBaseItemInventory>> userBaseItemDataDic;
    Dictionary<int, Shared<UserBaseItemInventory>> userContentsKeyDic;
    Dictionary<int, Shared<UserBaseItemInventory>> userCostumeDataDic;
    Dictionary<std::string, Shared<UserSkillStoneInventory>> userSkillStoneItemDataDic;
    // Star force of preset 2, slot 5 is found under 2 and then 5. Login replaces the whole
    // structure.
    Dictionary<int, Dictionary<int, Shared<StarForceOptionServerData>>>
        userStarForceDataDic;                  // preset, then slot
    // Its elements are shared with the list in userPresetSkillSlotList, so a change inside a slot
    // shows in both.
    List<Shared<SlotData>> userSkillSlotList;  // of the selected preset
    // Preset 1 has to be present, because SetUserSkillSlotList falls back to it for a preset that
    // has no list.
    Dictionary<int, List<Shared<SlotData>>> userPresetSkillSlotList;
    Dictionary<BattlePassType, Shared<BattlePassUserData>> userBattlePassDataDic;
    Dictionary<int, Shared<UserAchieveData>> userAchieveData;
    Dictionary<std::string, int64_t> AchieveUpgradeItemCount;
    Dictionary<std::string, int64_t> AchieveUserGachaCount;
    Dictionary<int, int64_t> AchieveChapterKillCount;
    // AddPlayTime adds exactly one, so it has to be called once for each minute played.
    int64_t AchieveUserPlayTime = 0;  // minutes
    int64_t AchieveUserLoginCount = 0;
    int64_t AchieveGuildAttendanceCount = 0;
    // This and the next three count purchases by how often the count resets. All four have the
    // same type, so a count written to the wrong one compiles and then follows the wrong reset.
    Dictionary<int, int> PurchaseProductForNonReset;
    Dictionary<int, int> PurchaseProductForResetDaily;
    Dictionary<int, int> PurchaseProductForResetWeekly;
    Dictionary<int, int> PurchaseProductForResetMonthly;
    Dictionary<EGachaType, int> PurchaseAdsGacha;
    Dictionary<int, DateTime> LimitAchieveProduct;

private:
    std::string ReadTable(const std::string& tableName);
    void BuildTables();

    std::string _lastTable;  // what the build read last
};
