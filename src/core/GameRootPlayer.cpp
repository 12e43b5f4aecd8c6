// The player's data on their way from the login to their owners.
#include "core/GameRoot.h"
#include "dungeons/AbyssManager.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/PlayerLevelExpDataContainer.h"
#include "growth/character/PlayerStatDataContainer_2.h"
#include "growth/character/StarBlessDataContainer.h"
#include "growth/equipment/AccessoryDataContainer.h"
#include "growth/equipment/BulletDataContainer.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "growth/equipment/EquipItemDataContainer.h"
#include "growth/skills/SkillJewelDataContainer.h"
#include "growth/skills/SkillListDataContainer.h"
#include "growth/skills/SkillStoneDataContainer.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SwapAwakeDataContainer.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterDataContainer.h"
#include "player/CharacterDataContainer.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/ContentsKeyManager.h"
#include "player/ItemType.h"
#include "quests/AchieveDataContainer.h"
#include "quests/GuideQuestContainer.h"
#include "shop/BattlePassManager.h"
#include "shop/BenefitCollectContainer.h"
#include "shop/DailyRewardContainer.h"
#include "shop/GachaDataContainer.h"
#include "shop/ShopDataContainer.h"
#include "social/GuildDataContainer.h"

// Spreads the login data over the fields of this object and the managers. Character values arrive
// as texts by name, while items, star force, first clears, companions, guide quests and skill
// slots arrive as lists. Results that are assigned replace the previous player's dictionaries
// instead of merging with them. The managers have to exist already, since they are called without
// a check.
void GameRoot::SetUpUsingClientDatas(const Dictionary<std::string, std::string>& userDataDic,
                                     const List<Shared<DBItemInstance>>& playerInventory,
                                     const List<Shared<DBStarForce>>& playerStarForce,
                                     const List<Shared<DBFirstClearDungeon>>& playerFirstClearDungeon,
                                     const List<Shared<UserFriendCreatureData>>& playerFriendCreature,
                                     const List<Shared<GuideQuestDBData>>& playerGuideQuest,
                                     const List<Shared<DBSkillSlot>>& playerSkillSlot) {
    // Stays ahead of the item steps below, because equipment reads this record. Until it is
    // assigned, GetCharDataValue answers from the former data.
    userCharacterDataDic = CharacterDataContainer().SetUpCharacterData(userDataDic);
    userStatLevelDataDic = PlayerStatManager->SetUpUserStatLevelData(userDataDic);
    // The leading :: creates a temporary object of the class. Without it the name would mean the
    // member being assigned.
    PlayerLevelExpDataContainer = ::PlayerLevelExpDataContainer().AddData(userDataDic);
    StarBlessDataContainer = StarBlessManager->SetUpUserStarBlessData(userDataDic);
    AchieveUpgradeItemCount = AchieveManager->SetUpUpgradeItemData(userDataDic);
    AchieveChapterKillCount = AchieveManager->SetUpChapterKillData(userDataDic);
    AchieveUserLoginCount = AchieveManager->SetUpLoginCount(userDataDic);
    AchieveUserGachaCount = AchieveManager->SetUpGachaCountData(userDataDic);
    userBattlePassDataDic = BattlePassManager().SetUpBattlePassUserDataDic(userDataDic);
    userAchieveData = AchieveManager->SetUpAchieveData(userDataDic);
    PurchaseProductForNonReset = ShopDataManager->SetUpPurchaseProductNonReset(userDataDic);
    PurchaseProductForResetDaily = ShopDataManager->SetUpPurchaseProductDaily(userDataDic);
    PurchaseProductForResetWeekly = ShopDataManager->SetUpPurchaseProductWeekly(userDataDic);
    PurchaseProductForResetMonthly = ShopDataManager->SetUpPurchaseProductMonthly(userDataDic);
    PurchaseAdsGacha = ShopDataManager->SetUpPurchaseAdsGacha(userDataDic);
    LimitAchieveProduct = ShopDataManager->SetUpPurchaseLimitAchieve(userDataDic);
    // Only hands over the saved slots. SetUpClientCacheData makes the later call for the player's
    // slots.
    SkillUIManager->SetUpSkillSlotDBData(playerSkillSlot);
    GuildManager->SetMyGuildId(userDataDic);
    GachaManager->SetUserGaugeData(userDataDic);
    GuideQuestManager->ApplyDBData(playerGuideQuest);
    // A missing entry arrives as an empty text, so a player without saved benefits still passes
    // through here.
    BenefitCollectManager->ApplyBenefitData(userDataDic.get("BenefitData"));
    // Without an entry the text is empty and SetEventBingo returns at once, leaving the static
    // board as it was.
    SetEventBingo(userDataDic.get("EventBingo"));
    // Only the exact text "1" counts as collected. A missing entry or "0" sets the flag to false,
    // so a value left from an earlier login does not survive.
    AbyssManager::AbyssRewardAlreayGet = userDataDic.get("GetAbyssWeeklyReward") == "1";

    // The items. Equipment reads the character record, skills their stones, towers the first clears.
    const auto split = BaseItemDataContainer::SplitInvenDataUsingType(playerInventory);
    // Holds split by reference, so it must not be kept beyond this method.
    const auto itemsOf = [&](ItemType type) {
        return BaseItemDataContainer::GetSpecialItemClass(type, split);
    };
    ::SkillListDataContainer().SkillListDictionaryWithServerData(itemsOf(ItemType::SkillBook));
    // Receives the whole inventory, not one type's share, as do the base items, weapons,
    // accessories, stones and companions below.
    ContentsKeyManager().ContentsKeyDictionaryWithServerData(playerInventory);
    userBaseItemDataDic = BaseItemDataContainer::SetUpUserBaseItemDataDic(playerInventory);
    userCostumeDataDic = CostumeDataContainer().SetUpUserCostumeDic(itemsOf(ItemType::Costume));
    EquipItemDataContainer().WeaponDictionaryWithServerData(playerInventory);
    ::AccessoryDataContainer().AccessoryDictionaryWithServerData(playerInventory);
    // Has to stay before CheckIntegritySkillList, because the skills read their stones and would
    // otherwise be checked against the former ones.
    userSkillStoneItemDataDic = SkillStoneDataContainer().SetUpUserSkillStoneData(playerInventory);
    ::SkillListDataContainer().CheckIntegritySkillList();
    // Must precede ApplyNeedUseFirstClearData, which depends on the first clears loaded here.
    ClearDungeonManager->LoadFirstClearDungeonData(playerFirstClearDungeon);
    CharacterDataContainer().ApplyNeedUseFirstClearData();
    userStarForceDataDic = StarBlessManager->GetUserStarForceDataDic(playerStarForce);
    // Companions need two sources: their own records and the inventory.
    FriendCreatureManager->InitUserData(playerFriendCreature, playerInventory);
    DailyRewardManager->ApplyUserDBData(itemsOf(ItemType::DailyReward));
    BoosterManager->ApplyUserDBData(itemsOf(ItemType::Booster));
    // Combines a saved text with the items of its type. The text is empty when the player has no
    // such entry, while the items may still be there.
    SkillJewelManager->ApplyUserDBData(userDataDic.get("SkillJewelData"), itemsOf(ItemType::SkillJewel));
    SwapAwakeManager->ApplyUserDBData(itemsOf(ItemType::SwapAwake));
    BulletManager->ApplyDBData(itemsOf(ItemType::Bullet));
}

void GameRoot::SetUpClientCacheData() {
    // Uses the slots that SetUpUsingClientDatas handed to SkillUIManager. Called earlier, it would
    // work without this login's slots.
    SkillUIManager->SetUpUserSkillSlot();
}
