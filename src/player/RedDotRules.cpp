// When something waits for the player: one short test for each content, on its owner's data.
#include "battle/Player.h"
#include "core/GameRoot.h"
#include "dungeons/AbyssManager.h"
#include "dungeons/JewelMineDataContainer.h"
#include "dungeons/WorldBossManager.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/FriendCreatureWindow.h"
#include "growth/character/MoonBlessComponent.h"
#include "growth/character/PlayerStatDataContainer_2.h"
#include "growth/character/PlayerStatWindow.h"
#include "growth/equipment/AccessoryData.h"
#include "growth/equipment/BulletDataContainer.h"
#include "growth/equipment/EquipWindow.h"
#include "growth/equipment/WeaponData.h"
#include "growth/equipment/WeaponDataComponent.h"
#include "growth/skills/CraftItemDataContainer.h"
#include "growth/skills/SkillJewelDataContainer.h"
#include "growth/skills/SkillListData.h"
#include "platform/Button.h"
#include "player/BaseItemDataContainer.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/RedDotManager.h"
#include "player/ResetDataManager.h"
#include "quests/AchieveDataContainer.h"
#include "quests/EventDataContainer.h"
#include "quests/GuideQuestContainer.h"
#include "quests/QuestContainer.h"
#include "quests/QuestData.h"
#include "shop/BattlePassData.h"
#include "shop/BenefitCollectContainer.h"
#include "shop/GachaComponent.h"
#include "shop/GachaDataContainer.h"
#include "shop/ShopDataContainer.h"
#include "shop/ShopProductData.h"
#include "shop/ShopWindow.h"
#include "social/GuildDataContainer.h"
#include "ui/UIManager.h"

namespace {
const GameRoot& root() {
    return *GameRoot::instance;
}

// Stops at the first hit, so a test with side effects doesn't reach the elements after it. An
// empty collection gives false.
template <class All, class Test>
bool any(const All& all, Test test) {
    for (auto& one : all) {
        if (test(one)) return true;
    }
    return false;
}
// The test is a plain function pointer, so a lambda given here can't capture anything. Callers
// write out Data because it can't be deduced from a lambda.
template <class Data>
bool anyRow(const Dictionary<int, Shared<Data>>& rows, bool (*test)(Data&)) {
    return any(rows, [&](const auto& entry) { return test(*entry.value); });
}

// Item indexes for has(). The enum is unscoped so that they convert to int by themselves.
enum Key { RaidKey = 2, CaveKey = 6, TowerKey = 7, MineKey = 8, LabKey = 9 };

// The count is a minimum: with 10 asked for, 10 is enough and 9 is not.
bool has(int item, int64_t count = 1) {
    return BaseItemDataContainer::GetItemCount(item) >= count;
}
bool has(const char* itemCode) {
    return has(BaseItemDataContainer::ItemCodeToIndex(itemCode));
}

// A reached step pays while its free reward is untaken, or while its paid reward is untaken and
// the player holds the paid pass. With the free one taken and the paid one left, the answer
// therefore depends on HasPaidPass alone.
bool paysNow(BattlePassData& step) {
    const bool isReached = step.CheckPassCondition();
    const bool tookFree = step.CheckAlreadyGetFreeReward();
    const bool tookPaid = step.CheckAlreadyGetPaidReward();
    const bool hasPaid = step.HasPaidPass();
    return isReached && (!tookFree || (!tookPaid && hasPaid));
}
/// Whether a step pays now, of the passes that pass the test and don't only show in a benefit collection.
template <class Test>
bool anyPassPays(Test test) {
    BenefitCollectContainer& benefits = *root().BenefitCollectManager;
    return any(root().BattlePassDataContainer, [&](const auto& entry) {
        // The key is a compound one whose first part is the pass type. Of each entry only
        // CurrentData, its present step, is looked at.
        const BattlePassType type = entry.key.first;
        BattlePassData& step = *entry.value->CurrentData;
        // The caller's test comes first, so the benefits and the rewards are asked only about
        // passes that it wants.
        return test(type, step) && !benefits.CheckBenefitBattlePass(type) && paysNow(step);
    });
}

bool anyQuestPays(const char* questType) {
    QuestContainer& quests = *root().QuestManager;
    return any(quests.GetQuestTypeList(questType), [&](int index) {
        QuestData& quest = *quests.GetQuestData(index);
        // The goal is counted from StartValue, not from zero: with a start of 50 and a condition
        // of 10, the quest pays at 60 and not at 59. A quest whose reward was taken no longer
        // counts.
        return !quest.GetReward && quest.GetNowCondition() >= quest.StartValue + quest.ConditionValue;
    });
}

// Each key has its own gate behind the common one. A key whose gate is still shut doesn't end the
// search; the next key is tried.
bool canEnterGrowthDungeon() {
    if (!UIManager::CanEnterGrowthDungeon()) return false;
    if (has("Growth_Key_Treasure")) return true;
    // The skill key counts from weapon gacha level 2, and the gold key below from the half moon
    // grade.
    if (root().GachaManager->GetGachaLevel(EGachaType::Weapon) >= 2 && has("Growth_Key_Skill")) return true;
    return Player::moonGrade >= Player::MoonGrade::HalfMoon && has("Growth_Key_Gold");
}

bool canDraw() {
    const Ref<ShopWindow> shop = ShopWindow::Instance;
    // Without the shop window or its list there is nothing to ask, and the dot stays dark.
    if (!shop || !shop->GachaComponentList) return false;
    return any(shop->GachaComponentList, [](const Ref<GachaComponent>& draw) {
        if (draw->CanSimpleGacha() || draw->CanBundleGacha()) return true;
        // A draw for an ad counts only for two kinds, each behind a gate: weapons from player
        // level 11, skills from weapon gacha level 2. Other kinds light the dot only through a
        // simple or a bundle draw.
        if (draw->GachaType == EGachaType::Weapon) return draw->CanADsGacha() && Player::Level > 10;
        return draw->GachaType == EGachaType::Skill && draw->CanADsGacha() &&
               root().GachaManager->GetGachaLevel(EGachaType::Weapon) > 1;
    });
}
bool hasFreeProduct() {
    const Ref<ShopWindow> shop = ShopWindow::Instance;
    if (!shop || !shop->ShopProductDic) return false;
    return any(shop->ShopProductDic, [](const auto& tab) {
        // A tab that CheckBenefitShop accepts is left out whole, before its products are asked.
        return !root().BenefitCollectManager->CheckBenefitShop(tab.key) &&
               anyRow<ShopProductData>(tab.value, [](auto& product) { return product.CanGetFreeReward(); });
    });
}

bool canFightWorldBoss() {
    // exists() has to come first, because the instance is dereferenced right below.
    if (!WorldBossManager::Instance.exists() || !UIManager::CanEnterWorldBoss()) return false;
    const WorldBossManager& boss = *WorldBossManager::Instance;
    // An open boss isn't enough: there must be a grade reward to get, or a season not yet entered.
    return boss.worldBossIsOpen && (boss.canGetGradeReward || !boss.EntrySeason);
}
bool guildWaits() {
    GuildDataContainer& guild = *root().GuildManager;
    // Without a guild the rest isn't asked. With one, a missing attendance, a cave key or the
    // guild battle check is enough by itself.
    return guild.HasGuild() && (!guild.TodayAttendance || has(CaveKey) || guild.CheckGuildBattleNoEnterAll());
}
bool canEnterJewelMine() {
    const Shared<JewelMineData> first = root().JewelMineManager->GetJewelMineDungeonData(1);
    // Measured by the price of dungeon 1: if it asks for 2 keys, a player with 1 gets no dot. If
    // its row is missing, the answer is false.
    return first && UIManager::CanEnterJewelMine() && has(MineKey, first->ReqStamina);
}

bool canBless() {
    const Ref<PlayerStatWindow> window = PlayerStatWindow::instance;
    return window && any(window->MoonBlessComponentList, [](const Ref<MoonBlessComponent>& line) {
               // The refresh must come first, since the next line reads the answer off the
               // button's state. An opened line is judged by that button, an unopened one by its
               // bless condition.
               line->RefreshButtonData();
               return line->IsOpened() ? line->LevelUpButton->interactable : line->CheckBlessCondition();
           });
}

const List<Ref<WeaponDataComponent>>& weaponCards() {
    // Static because the function returns a reference: an empty list made on the spot would be
    // gone before the caller reads it.
    static const List<Ref<WeaponDataComponent>> none = New;
    return EquipWindow::Instance ? EquipWindow::Instance->weaponComponentList : none;
}
/// Marks the best weapon on its card. The first one is everybody's, and never news.
bool hasBetterWeapon() {
    const auto& cards = weaponCards();
    // Walks down from the last card, so the list must run from the weakest weapon to the best. The
    // first owned card met decides: with 0, 1 and 3 owned out of five and 1 worn, card 4 is
    // skipped, 3 is marked, 0 to 2 lose their marks, and the result is true. With 3 worn, the
    // result is false.
    for (int best = cards.count() - 1; best > 0; --best) {
        const WeaponData& weapon = *cards[best]->WeaponData;
        if (!weapon.HasItem) continue;
        cards[best]->UpdateRedDot(!weapon.Equiped, true);
        if (weapon.Equiped) return false;
        for (int lesser = 0; lesser < best; ++lesser) cards[lesser]->UpdateRedDot(false, true);
        return true;
    }
    return false;
}

bool canWearAccessory() {
    // Asks only whether something is owned while nothing is worn. A better accessory than the worn
    // one is no news here.
    const auto& accessories = root().AccessoryDataContainer;
    return !anyRow<AccessoryData>(accessories, [](auto& accessory) { return accessory.Equiped; }) &&
           anyRow<AccessoryData>(accessories, [](auto& accessory) { return accessory.HasItem; });
}

bool newPassPays() {
    // A player without an entry for the new pass gets no dot. The lookup gives a pointer to the
    // shared entry, hence the double dereference below.
    const auto* pass = root().userBattlePassDataDic.find(BattlePassType::New);
    return pass && ResetDataManager::instance->CheckExpireTime((*pass)->EndTime) &&
           anyPassPays([](BattlePassType, const BattlePassData& step) { return step.PassType == "New"; });
}
bool eventPassPays() {
    return anyPassPays([](BattlePassType type, const BattlePassData& step) {
        if (step.PassType != "Event" && step.PassType != "Event2") return false;
        // The type needs a row of its own, and that row must not say "Close"; without a row the
        // pass is ignored even if a step would pay.
        const auto* row = root().BattlePassTypeDataContainer.find(type);
        return row && (*row)->OpenType != "Close";
    });
}
}  // namespace

// Answers the timed look and the forced refresh alike. It is more than a query:
// WeaponBetterToEquip marks cards and MoonBless refreshes buttons in their windows.
// TimeLimitProduct and SkillJewelNew have an answer here although no dot in the table uses them.
bool RedDotManager::MustNoti(RedDotContentsType type) {
    using enum RedDotContentsType;
    switch (type) {
        case LevelUp:
            // Without a player the answer is false.
            return Player::Instance && Player::Instance->CanLevelUp();
        case Achieve:
            return any(root().AchieveManager->GetWindowMissionList(),
                       [](int index) { return root().AchieveManager->GetCanGetReward(index); });
        case Quest:
            return any(root().GuideQuestManager->CategoryDic, [](const auto& category) {
                GuideQuestContainer& quests = *root().GuideQuestManager;
                // The main category is left out, so a reward waiting there doesn't light this dot.
                return category.key != quests.MainCategoryIndex &&
                       quests.CheckCanGetAnyRewardByCategory(category.key);
            });
        case GrowthDungeon:
            return canEnterGrowthDungeon();
        case Shop:
            return canDraw();
        case ShopFree:
            return hasFreeProduct();
        case BattlePass:
            return anyPassPays([](BattlePassType, BattlePassData& step) {
                using enum BattlePassType;
                // Goes by the type that the step itself reports, not by the key of the entry,
                // which is why the first parameter has no name.
                const BattlePassType type = step.EPassType();
                return type == Daily || type == Daily2 || type == Growth || type == Growth2;
            });
        case WorldBoss:
            return canFightWorldBoss();
        case Abyss:
            // Once the abyss is open, either reason is enough: the clear check fails, or the
            // reward hasn't been got.
            return UIManager::CanEnterContents(abyssOpenLevel) &&
                   (!root().ClearDungeonManager->CheckClearDungeon(1001, 1) ||
                    !AbyssManager::AbyssRewardAlreayGet);
        case Guild:
            return guildWaits();
        case Raid:
            // A single key isn't enough here, unlike for the tower and the lab: 9 leave the dot
            // dark.
            return UIManager::CanEnterContents(raidOpenLevel) && has(RaidKey, 10);
        case StarTower:
            return UIManager::CanEnterContents(starTowerOpenLevel) && has(TowerKey);
        case JewelMine:
            return canEnterJewelMine();
        case TimeLimitProduct:
            return !root().ShopDataManager->ShowPopUp;
        case LabDungeon:
            return UIManager::CanEnterContents(labDungeonOpenLevel) && has(LabKey);
        case Stat:
            return root().PlayerStatManager->CheckCanLevelUpStat();
        case MoonBless:
            return canBless();
        case WeaponSkillLearn:
            // The cards belong to the equip window, so without that window there are none and the
            // answer is false.
            return any(weaponCards(), [](const Ref<WeaponDataComponent>& card) {
                return card->WeaponData->CanLearnWeaponSkill();
            });
        case WeaponBetterToEquip:
            return hasBetterWeapon();
        case AccessoryAwake:
            return anyRow<AccessoryData>(root().AccessoryDataContainer,
                                         [](auto& accessory) { return accessory.CanAwake(); });
        case AccessoryEquip:
            return canWearAccessory();
        case BulletOpen:
            return root().BulletManager->HasAnyBulletCanOpen();
        case BulletSkillUp:
            return root().BulletManager->HasAnyBulletCanSkillUp();
        case PortalDot:
            return root().FriendCreatureManager->FriendPortalRedDotCheck();
        case Friend:
            return FriendCreatureWindow::RedDotEnabled();
        case SkillNew:
            return anyRow<SkillListData>(root().SkillListDataContainer,
                                         [](auto& skill) { return skill.IsNewItem; });
        case SkillAwake:
            return anyRow<SkillListData>(root().SkillListDataContainer, [](auto& skill) {
                // Asks about the grade after the present one: a skill at grade 2 is checked for 3.
                return skill.CheckCanAwakeByAwakeGrade(skill.AwakeGrade + 1);
            });
        case SkillStoneEquip:
            return anyRow<SkillListData>(root().SkillListDataContainer,
                                         [](auto& skill) { return skill.MustEquipSkillStone(); });
        case SkillJewelNew:
            return root().SkillJewelManager->HasNewSkillJewel();
        case SkillJewelEquip:
            return root().SkillJewelManager->MustEquipSkillJewel();
        case Event:
            return eventPassPays();
        case NewPass:
            return newPassPays();
        case Benefit: {
            BenefitCollectContainer& benefits = *root().BenefitCollectManager;
            return benefits.CheckRedDot(benefits.OnBenefitCollect);
        }
        case Bingo:
            // Either a bingo quest that pays or one dart in hand is enough.
            return anyQuestPays("EventBingo") || BaseItemDataContainer::HasItem("Event_Dart", "1");
        case WeeklyMission:
            return anyQuestPays("Weekly");
        case Tree:
            return root().EventManager->CheckEventRedDot(EventDataType::ChristmasTree);
        case OnGame:
            return root().EventManager->CheckEventRedDot(EventDataType::OnGame);
        case EventBox:
            return root().EventManager->CheckEventRedDot(EventDataType::EventBox);
        case Craft:
            return root().CraftItemManager->CheckCanCraft(1, 1);
        case EventSchedule:
            return root().EventManager->CheckEventRedDot(EventDataType::Schedule);
        default:
            return false;  // some have no rule
    }
}
