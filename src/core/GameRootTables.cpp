// The build of all tables. Its order counts: later steps read what earlier ones built.
#include "battle/BossTacticDataContainer.h"
#include "battle/BossWarningDataContainer.h"
#include "battle/CreatureDataContainer.h"
#include "battle/CreatureStatDataContainer.h"
#include "battle/MonsterTierDataContainer.h"
#include "battle/StatAttributeDataContainer.h"
#include "battle/StateDataContainer.h"
#include "boot/ServerListDataContainer.h"
#include "core/ConstantDataContainer.h"
#include "core/GameRoot.h"
#include "core/Json_Extension_Method.h"
#include "core/SkillLevelDataContainer.h"
#include "dungeons/AbyssDataContainer.h"
#include "dungeons/JewelMineDataContainer.h"
#include "dungeons/LabDungeonDataContainer.h"
#include "dungeons/RaidDataContainer.h"
#include "dungeons/StarTowerDataContainer.h"
#include "dungeons/WorldBossDataContainer.h"
#include "dungeons/WorldBossManager.h"
#include "growth/character/AttrLevelUpDataContainer.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/MoonBlessDataContainer.h"
#include "growth/character/PlayerStatDataContainer_2.h"
#include "growth/character/StarBlessDataContainer.h"
#include "growth/equipment/AccessoryDataContainer.h"
#include "growth/equipment/BulletDataContainer.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "growth/equipment/WeaponDataContainer.h"
#include "growth/equipment/WeaponOptionDataContainer.h"
#include "growth/equipment/WingDataContainer.h"
#include "growth/equipment/WingOptionDataContainer.h"
#include "growth/skills/CraftItemDataContainer.h"
#include "growth/skills/SkillDescDataContainer.h"
#include "growth/skills/SkillJewelDataContainer.h"
#include "growth/skills/SkillListDataContainer.h"
#include "growth/skills/SkillStoneDataContainer.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SwapAwakeDataContainer.h"
#include "platform/Bundle.h"
#include "platform/Files.h"
#include "platform/Log.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterDataContainer.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/ClientUserDataContainer.h"
#include "player/ContentsKeyManager.h"
#include "player/CurrencyCalculater.h"
#include "player/CurrencyDataContainer.h"
#include "player/RewardManager.h"
#include "presentation/EffectDataContainer.h"
#include "quests/AchieveDataContainer.h"
#include "quests/AttendanceDataContainer.h"
#include "quests/EventDataContainer.h"
#include "quests/GameGuideDataContainer.h"
#include "quests/GuideQuestContainer.h"
#include "quests/QuestContainer.h"
#include "shop/BattlePassManager.h"
#include "shop/BenefitCollectContainer.h"
#include "shop/DailyRewardContainer.h"
#include "shop/GachaDataContainer.h"
#include "shop/SelectPickUpContainer.h"
#include "shop/ShopDataContainer.h"
#include "shop/ShopProductDataContainer.h"
#include "skill/SkillAnimationDataContainer.h"
#include "skill/SkillDataContainer.h"
#include "skill/SkillExpressionDataContainer.h"
#include "skill/operations/OperationConditionFactory.h"
#include "skill/operations/OperationRuntimeFactory.h"
#include "skill/operations/SkillProjectileDataContainer.h"
#include "social/GuildDataContainer.h"
#include "social/MailDataContainer.h"
#include "social/RankTierDataContainer.h"
#include "social/SelectItemDataContainer.h"
#include "social/UserInfoDataContainer.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignSweepRewardContainer.h"
#include "stage/ChapterOrdealDataConatiner.h"
#include "stage/DungeonCampDataContainer.h"
#include "stage/DungeonClearRecordDataContainer.h"
#include "stage/DungeonPresetDataContainer.h"
#include "stage/DungeonSkillRuleManager.h"
#include "stage/FixedCampPositionDataContainer.h"
#include "stage/GrowthDungeonDataContainer.h"
#include "stage/MoonTrialDataContainer.h"
#include "stage/PortalDataContainer.h"
#include "ui/AccountDataContainer.h"
#include "ui/LocalizationDataContainer.h"
#include "ui/LocalizationTextManager.h"
#include "ui/ProfileIconContainer.h"

namespace {
/// A new container after its set-up.
template <class T, class Result>
Shared<T> SetUp(Result (T::*setUp)()) {
    // Keeps the object and drops what the set-up returns, so Result may be any type, void
    // included. Managers that are called again further down rely on this: the set-up has run on
    // the very object that is kept.
    Shared<T> made = New;
    (made.get()->*setUp)();
    return made;
}
}  // namespace

// As a function try block it turns a std::exception from any step into one message with the
// table's name. Nothing is rolled back: members built before the failing step stay set, and the
// later ones keep what they had. Another call starts again from the first step.
void GameRoot::ReadyFirstTable() try {
    _lastTable.clear();
    BuildTables();
} catch (const std::exception& failure) {
    // The name is that of the last table asked for through ReadTable. A step that fails without
    // reading one is reported under the table of an earlier step, and before the first read the
    // name is empty.
    const std::string what =
        "the tables cannot be built, stopped at \"" + _lastTable + "\": " + failure.what();
    logError(what);
    fail(what);
}

// The name is noted before the read, so that a failed read and, through GetTableData, a failed
// parse of the same text are both reported under the right table.
std::string GameRoot::ReadTable(const std::string& tableName) {
    _lastTable = tableName;
    // Goes to tableBundle while usePatchFile is set and to the app's own table folder otherwise.
    // The last argument matters only for client saves, so it stays empty here.
    std::string text = Json_Extension_Method::ReadJsonFile(tableName, jsonReadType::PatchTableJson, "");
    // ReadJsonFile swallows its exceptions and gives the empty text, so this is where a failed
    // read becomes an error again. A table without rows, written as [], is not empty text and
    // passes.
    if (text.empty()) fail("the table \"" + tableName + "\" is missing or damaged");
    return text;
}

void GameRoot::BuildTables() {
    // Has to be the first step: with usePatchFile set, ReadJsonFile loads each patch table through
    // the tableBundle of GameRoot::instance, so that instance must be in place before the build
    // too. Without the flag the reads do not touch the bundle.
    if (usePatchFile) tableBundle = Bundle::open(Files::dataFolder() + "/Datas/table");

    // Inside this method the plain name means the member, which hides the class, so the leading ::
    // is needed to reach the class. The container made here is a temporary that dies at the end of
    // the statement; just the result of AddData is kept. Many steps below follow this pattern.
    SkillDataContainer = ::SkillDataContainer().AddData();
    SkillLevelDataContainer = ::SkillLevelDataContainer().AddData();
    SkillListDataContainer = ::SkillListDataContainer().AddData();
    BeginFireSkillEffectDataContainer = EffectDataContainer().AddBeginFireSkillData();
    BeginOperationEffectDataContainer = EffectDataContainer().AddBeginOperationData();
    BeginProjectileEffectDataContainer = EffectDataContainer().AddBeginProjectileData();
    ReserveOperationEffectDataContainer = EffectDataContainer().AddReserveOperationData();
    FireOperationEffectDataContainer = EffectDataContainer().AddFireOperationData();
    ObjectApproachEffectDataContainer = EffectDataContainer().AddObjectApproachData();
    EndOperationEffectDataContainer = EffectDataContainer().AddEndOperationData();
    CreatureDataContainer = ::CreatureDataContainer().AddData();
    CreatureStatDataContainer = ::CreatureStatDataContainer().AddData();
    CampaignDungeonDataContainer = ::CampaignDungeonDataContainer().AddData();
    ContenstsKeyDataDic = ContentsKeyManager().AddTableData();
    userClientSaveData = ClientUserDataContainer().SetUpUserClientSaveData();
    BattleDefineDataContainer = ::BattleDefineDataContainer().AddData();
    MonsterTierDataContainer = ::MonsterTierDataContainer().AddData();
    MoonTrialDataContainer = ::MoonTrialDataContainer().AddData();
    // The raw form is an object around the creature stat table, not a table read anew. It must
    // come after the step that assigns CreatureStatDataContainer, or D_CreatureStatData would take
    // whatever that member held before.
    CreatureStatDataContainerRaw = New;
    CreatureStatDataContainerRaw->D_CreatureStatData = CreatureStatDataContainer;
    StateDataContainer = ::StateDataContainer().AddData();
    OperationRuntimeFactory = New;
    OperationConditionFactory = New;
    SkillProjectileDataContainer = ::SkillProjectileDataContainer().AddData();
    PortalDataContainer = ::PortalDataContainer().AddData();
    // AddData2 gives a second table from the same class. It runs on a fresh object, so it cannot
    // use fields that AddData filled in the temporary of the line above.
    PortalChapterDataContainer = ::PortalDataContainer().AddData2();
    FixedCampPositionDataContainer = ::FixedCampPositionDataContainer().AddData();
    DungeonCampDataContainer = ::DungeonCampDataContainer().AddData();
    CampCreatureInfoDataContainer = ::DungeonCampDataContainer().AddCreatureData();
    WorldBossDataContainer = ::WorldBossDataContainer().AddData();
    MoonBlessDataContainer = ::MoonBlessDataContainer().AddData();
    MoonBlessPointDataContainer = ::MoonBlessDataContainer().AddData2();
    SkillDescDataContainer = ::SkillDescDataContainer().AddData();
    ItemDic = BaseItemDataContainer::SetUpItemDic();
    ItemBreakDic = BaseItemDataContainer::SetUpItemBreakDic();
    // From here on some containers are kept as managers instead of being dropped after one table.
    // Each has to be set up before the steps that call it: AchieveManager is used again for
    // AchieveTableData, CostumeManager for its own fields.
    AchieveManager = SetUp(&AchieveDataContainer::Init);
    SelectPickUpManager = SetUp(&SelectPickUpContainer::InitManager);
    ProfileIconManager = SetUp(&ProfileIconContainer::InitManager);
    CurrencyDataManager = SetUp(&CurrencyDataContainer::InitMnager);
    ShopProductDataManager = SetUp(&ShopProductDataContainer::InitMnager);
    ChapterOrdealManager = SetUp(&ChapterOrdealDataConatiner::InitChapterOrdealManager);
    AchieveTableData = AchieveManager->SetUpAchieveData();
    RewardTableData = RewardManager().SetupRewardDic();
    ItemGroupRepresentList = New;
    ItemGroupReplaceIcon = New;
    ItemGroupData = New;
    ItemGroupTableData = RewardManager().SetupItemGroupDic();
    CostumeManager = SetUp(&CostumeDataContainer::InitManager);
    // Both results go back into the manager's own fields rather than into GameRoot. CostumeDataDic
    // is stored before GetCostumeIndexAtLinkItem runs on the same object, so the costumes are
    // already there for the link step.
    CostumeManager->CostumeDataDic = CostumeManager->SetUpCostumeData();
    CostumeManager->CostumeLinkItemDic = CostumeManager->GetCostumeIndexAtLinkItem();

    // From here on the constants can be read.
    ConstantDataDic = ConstantDataContainer().SetUpConstantData();
    BattlePassDataContainer = BattlePassManager().SetUpBattlePassDictionary();
    // Made before SetUpBattlePassTypeData and not assigned again below. Moved after that call,
    // this line would replace whatever had been put in it by then.
    BattlePassTypeAtPassIndex = New;
    BattlePassTypeDataContainer = BattlePassManager().SetUpBattlePassTypeData();
    WeaponOptionDataContainer = ::WeaponOptionDataContainer().AddData();
    WeaponDataContainer = ::WeaponDataContainer().AddData();
    WeaponLevelFactorDataContainer = ::WeaponOptionDataContainer().AddData2();
    SkillAnimationDataContainer = ::SkillAnimationDataContainer().AddData();
    GameGuideDataContainer = ::GameGuideDataContainer().AddData();
    StatAttributeDataContainer = ::StatAttributeDataContainer().AddData();
    // LocalDataManager and LocalizationTextManager::instance are not made in this method, so both
    // must exist before ReadyFirstTable is called; the same goes for ServerListManager further
    // down. The country is read at this moment, and a choice made later is not seen by this call.
    LocalDataDic = LocalDataManager->SetUpLocalData(LocalizationTextManager::instance->SelectCountry, false);
    CurrencyDataDic = CurrencyCalculater::SetUpCurrencyDic();
    WingDataContainer = ::WingDataContainer().AddData();
    WingOptionDataContainer = ::WingOptionDataContainer().AddData();
    WingLevelFactorDataContainer = ::WingOptionDataContainer().AddData2();
    PackageMailDataDic = MailDataContainer().SetUpPackageMailData();
    GrowthDungeonDataContainer = ::GrowthDungeonDataContainer().AddData();
    userContentsKeyDic = ContentsKeyManager().SetUpContentsKeyBaseDic();
    SkillStoneDataDic = SkillStoneDataContainer().SetUpSkillStoneData();
    // Starts out new on each build, so a second run of ReadyFirstTable lets go of the one before.
    // The same holds for CacheItemGroupData below.
    userBattlePassDataDic = New;
    BossTacticDataContainer = ::BossTacticDataContainer().AddData();
    WorldBossGradeRewardDataContainer = ::WorldBossDataContainer().AddData2();
    WorldBossRankingRewardDataContainer = ::WorldBossDataContainer().AddData3();
    CacheItemGroupData = New;
    BossWarningDataContainer = ::BossWarningDataContainer().AddData();
    AbyssDataContainer = ::AbyssDataContainer().AddData();
    AbyssRewardBoxDataContainer = ::AbyssDataContainer().AddData2();
    RaidDataContainer = ::RaidDataContainer().AddData();
    AccessoryDataContainer = ::AccessoryDataContainer().AddData();
    SelectItemDataContainer = ::SelectItemDataContainer().AddData();
    // The class and the member StarTowerDataContainer share a name, so &:: is needed to name the
    // class's method. The object becomes StarTowerManager, while the member of that name gets its
    // table from it further down. LabDungeon and StarBless work alike.
    StarTowerManager = SetUp(&::StarTowerDataContainer::InitContainer);
    LabDungeonManager = SetUp(&::LabDungeonDataContainer::InitContainer);
    StarBlessManager = SetUp(&::StarBlessDataContainer::InitContainer);
    // These four are made without a set-up call. GuildManager, AttendanceManager and
    // AttrLevelUpManager are called further down and must exist by then; PlayerStatManager is not
    // used again in this method.
    GuildManager = New;
    PlayerStatManager = New;
    AttendanceManager = New;
    AttrLevelUpManager = New;
    GachaManager = SetUp(&GachaDataContainer::Init);
    QuestManager = SetUp(&QuestContainer::InitQuestManager);
    EventManager = SetUp(&EventDataContainer::InitEventManager);
    BoosterManager = SetUp(&BoosterDataContainer::InitManager);
    DailyRewardManager = SetUp(&DailyRewardContainer::InitManager);
    ClearDungeonManager = SetUp(&ClearDungeonDataContainer::InitManager);
    GuideQuestManager = SetUp(&GuideQuestContainer::InitManager);
    SkillJewelManager = SetUp(&SkillJewelDataContainer::InitManager);
    CraftItemManager = SetUp(&CraftItemDataContainer::InitManager);
    JewelMineManager = SetUp(&JewelMineDataContainer::InitManager);
    ShopDataManager = SetUp(&ShopDataContainer::InitManager);
    DungeonPresetManager = SetUp(&DungeonPresetDataContainer::InitManager);
    SwapAwakeManager = SetUp(&SwapAwakeDataContainer::InitManager);
    UserInfoManager = SetUp(&UserInfoDataContainer::InitManager);
    SkillUIManager = SetUp(&SkillUIDataContainer::InitManager);
    RankTierManager = SetUp(&RankTierDataContainer::InitManager);
    BulletManager = SetUp(&BulletDataContainer::InitManager);
    DungeonSkillRuleManager = SetUp(&::DungeonSkillRuleManager::InitManager);
    AccountManager = SetUp(&AccountDataContainer::InitManager);
    CampaignSweepRewardManager = SetUp(&CampaignSweepRewardContainer::InitManager);
    FriendCreatureManager = New;
    // The digits in AddData, AddData2 and so on tell the tables apart and are no running order:
    // here AddData2 comes before AddData. These four calls use temporaries, unlike AddData5 to
    // AddData7, which run on the kept GuildManager.
    GuildMarkDataContainer = GuildDataContainer().AddData2();
    GuildLevelDataContainer = GuildDataContainer().AddData();
    GuildCaveDataContainer = GuildDataContainer().AddData3();
    GuildCaveRewardDataContainer = GuildDataContainer().AddData4();
    SkillExpressionManager = SetUp(&SkillExpressionDataContainer::InitManager);
    DungeonClearRecordManager = SetUp(&DungeonClearRecordDataContainer::InitManager);
    BenefitCollectManager = SetUp(&BenefitCollectContainer::InitManager);
    // Nothing is assigned from these three calls, so what counts is what they change, not what
    // they return. They need the GuildManager made above and cannot move ahead of that step.
    GuildManager->AddData5();
    GuildManager->AddData6();
    GuildManager->AddData7();
    ServerListManager->InitTableData();
    AttendanceDataContainer = AttendanceManager->GetAttandanceData();
    AttendanceTypeDataContainer = AttendanceManager->GetAttandanceTypeData();
    // One kept object gives this table, the tier table and, after the tower and lab tables, the
    // force table. Unlike calls on separate temporaries these share the object's fields, so keep
    // their order.
    StarBlessDataContainer = StarBlessManager->AddData();
    StarTierDataContainer = StarBlessManager->AddData2();
    StarTowerDataContainer = StarTowerManager->GetStarTowerDic();
    StarTowerRankRewardDataContainer = StarTowerManager->GetStarTowerRankRewardDic();
    LabDungeonDataContainer = LabDungeonManager->GetLabDic();
    LabDungeonRankRewardDataContainer = LabDungeonManager->GetLabRankRewardDic();
    StarForceDataContainer = StarBlessManager->AddData3();
    AttrLevelUpDataContainer = AttrLevelUpManager->AddData();
    FriendCreatureDataContainer = FriendCreatureManager->AddData();
    FriendStatDataContainer = FriendCreatureManager->AddData2();
    FriendWeaponDataContainer = FriendCreatureManager->AddData3();
    FriendSkillDataContainer = FriendCreatureManager->AddData4();
    PurchaseProductDataDic = ShopDataManager->SetUpPurchaseProductData();
    // Runs once the world boss table and its grade and ranking rewards are stored. The Instance is
    // not made here and must exist already.
    WorldBossManager::Instance->StartInit();
    CalculateBattleScoreDataContainer = ::CalculateBattleScoreDataContainer().AddData();
}
