// How many the player has of an item, and every change of it: each kind has its own keeper.
#include "battle/Player.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/FriendWeaponData.h"
#include "growth/equipment/AccessoryData.h"
#include "growth/equipment/AccessoryDataContainer.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "growth/equipment/EquipWindow.h"
#include "growth/equipment/WeaponData.h"
#include "growth/equipment/WeaponDataContainer.h"
#include "growth/skills/SkillJewelDataContainer.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/SkillListDataContainer.h"
#include "growth/skills/SkillStoneDataContainer.h"
#include "growth/skills/SkillWindow.h"
#include "growth/skills/SwapAwakeDataContainer.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "player/LoginRecords.h"
#include "player/UserBaseItemInventory.h"
#include "quests/AchieveRequire.h"
#include "shop/BattlePassManager.h"
#include "stage/CampaignSweepRewardContainer.h"
#include "ui/ProfileIconContainer.h"
#include "ui/UIManager.h"

namespace {
using Inventory = Dictionary<int, Shared<UserBaseItemInventory>>;

/// A member of the record at an index, 0 without one.
template <class Record, class Count>
int64_t countIn(const Dictionary<int, Shared<Record>>& records, int index, Count Record::*count) {
    // A dictionary that was not set up and an index without a record both count as 0, so
    // GetItemCount needs no check of its own.
    const Shared<Record>* record = records ? records.find(index) : nullptr;
    return record ? (**record).*count : 0;
}

// A negative count takes away: 10 with -3 becomes 7. No entry is made for an unknown index, so an
// inventory has to hold an entry for an item before it can be counted; the answer is true either
// way.
bool addTo(const Inventory& inventory, int index, int64_t count) {
    if (const auto* entry = inventory.find(index)) (*entry)->Count += count;
    return true;
}

// Without a UIManager a window counts as closed. Callers rely on this before they reach for a
// window's Instance, so a change made without an interface leaves the windows alone.
bool isOpen(windowType type) {
    return UIManager::Instance && UIManager::Instance->IsWindowOpened(type);
}

/// Each unit becomes an instance of its own, with the server's options as long as there are any.
template <class Option, class Add>
void addInstances(int64_t count, const List<Shared<Option>>& options, Add add) {
    // With a count of 3 and 2 options, the first two units take options 0 and 1 and the third gets
    // a null option. A zero or negative count adds nothing, so instances cannot be taken away
    // through here.
    for (int64_t i = 0; i < count; ++i) add(options && i < options.count() ? options[i] : nullptr);
}
}  // namespace

int64_t BaseItemDataContainer::GetItemCount(int index) {
    const GameRoot& root = *GameRoot::instance;
    // The kind decides which dictionary holds the count. An index that is not in the table has the
    // kind None and ends in the general inventory, where a missing entry gives 0.
    switch (GetItemTypeByItemIndex(index)) {
        case ItemType::WeaponCollection:
            return countIn(root.WeaponDataContainer, index, &WeaponData::WeaponCount);
        case ItemType::SkillStone:
            // AddToOwner hands stones over one by one as instances, so there is no count to read
            // for them here.
            return 0;
        case ItemType::SkillBook:
            return countIn(root.SkillListDataContainer, index, &SkillListData::SkillCount);
        case ItemType::Costume:
            return countIn(root.userCostumeDataDic, index, &UserBaseItemInventory::Count);
        case ItemType::EnterKey:
            return countIn(root.userContentsKeyDic, index, &UserBaseItemInventory::Count);
        case ItemType::Accessory:
            return countIn(root.AccessoryDataContainer, index, &AccessoryData::AccessoryCount);
        case ItemType::FriendWeaponCollection:
            return countIn(root.FriendWeaponDataContainer, index, &FriendWeaponData::WeaponCount);
        default:
            return countIn(root.userBaseItemDataDic, index, &UserBaseItemInventory::Count);
    }
}

bool BaseItemDataContainer::HasItem(const std::string& code, const std::string& count) {
    // Currency codes are asked for first, as their amounts are not item counts. For the rest,
    // owning exactly the asked number is enough: 5 owned meets "5".
    if (CurrencyCalculater::IsCurrencyCode(code)) {
        return CurrencyCalculater::HasCurrencyEnough(code, NumberCalculator::StringNumberToInt(count));
    }
    return GetItemCount(code) >= readInt(count);
}

/// What a change does to the item's owner, whoever asks for it. What nobody else owns is counted here.
bool BaseItemDataContainer::AddToOwner(int index, int64_t count, bool alreadyAddServer,
                                       RewardReasonType reason,
                                       const List<Shared<ServerSkillStoneOption>>& stones,
                                       const List<Shared<ServerSkillJewelOption>>& jewels) {
    GameRoot& root = *GameRoot::instance;
    // Several keepers take a 32-bit count, so amounts of those kinds have to fit into one. The
    // other cases pass on the full 64-bit count.
    const auto few = static_cast<int32_t>(count);
    bool result = true;
    switch (GetItemTypeByItemIndex(index)) {
        case ItemType::WeaponCollection:
            result = ::WeaponDataContainer().AddWeapon(index, few);
            // Comes after AddWeapon, so that an open panel is built from the new count. With
            // another tab selected the panel is left alone.
            if (isOpen(windowType::EquipItem) && EquipWindow::Instance->SelectTab == 0) {
                EquipWindow::Instance->OpenWeaponPanel();
            }
            return result;
        case ItemType::SkillStone:
            addInstances(count, stones, [&](const Shared<ServerSkillStoneOption>& option) {
                SkillStoneDataContainer().AddStoneItem(index, reason, option);
            });
            return true;
        case ItemType::SkillBook:
            result = ::SkillListDataContainer().AddSkill(index, few);
            if (isOpen(windowType::Skill)) SkillWindow::Instance->OpenSkillPanel();
            return result;
        case ItemType::EnterKey:
            return addTo(root.userContentsKeyDic, index, count);
        case ItemType::Accessory:
            result = ::AccessoryDataContainer().AddAccessory(index, few);
            if (isOpen(windowType::EquipItem) && EquipWindow::Instance->SelectTab == 1) {
                EquipWindow::Instance->RefreshAccessoryData();
            }
            return result;
        case ItemType::Exp:
            // Experience is not stocked: it goes straight to the hero, and no count changes.
            GetExpItem(index, count);
            return true;
        case ItemType::FriendWeaponCollection:
            return AddFriendWeapon(index, few);
        case ItemType::Booster:
            // A booster gains running time instead of a count. The answer is false even when time
            // was added, so for this kind it does not mean a failure.
            root.BoosterManager->AddBoosterItem(index, few, alreadyAddServer);
            return false;
        case ItemType::SkillJewel:
            addInstances(count, jewels, [&](const Shared<ServerSkillJewelOption>& option) {
                root.SkillJewelManager->AddSkillJewelItem(index, option);
            });
            return true;
        case ItemType::SwapAwake:
            return root.SwapAwakeManager->AddSwapAwakeItem(index, count);
        default:
            return addTo(root.userBaseItemDataDic, index, count);
    }
}

bool BaseItemDataContainer::AddAndSubItem(int index, int64_t count, bool alreadyAddServer,
                                          RewardReasonType reason,
                                          const List<Shared<ServerSkillStoneOption>>& stones, bool onTitle,
                                          const List<Shared<ServerSkillJewelOption>>& jewels) {
    GameRoot& root = *GameRoot::instance;
    // The index has to be in the item table, since the row is used from here on for the kind and
    // the code.
    ItemData& item = *root.ItemDic.at(index);
    const ItemType type = item.GetItemType();
    bool result = true;
    if (type == ItemType::Costume) {
        // AddToOwner has no case for costumes, so they are handled here: reported to
        // AchieveRequire under their costume index, then counted in the dictionary that
        // GetItemCount reads for this kind.
        AchieveRequire::Instance->TryBuyCostume(root.CostumeManager->GetCostumeIndexAtItemCode(item.ItemCode),
                                                false, onTitle);
        addTo(root.userCostumeDataDic, index, count);
    } else {
        result = AddToOwner(index, count, alreadyAddServer, reason, stones, jewels);
    }
    // Stones and jewels end here, so adding them sets off none of the follow-ups below.
    if (type == ItemType::SkillStone || type == ItemType::SkillJewel) return result;

    // These follow-ups come after the change, so the counts they may read are already the new
    // ones. Without a GameManager the ads check is skipped.
    if (type == ItemType::AdsRemove && GameManager::Instance) GameManager::Instance->CheckAdsRemove();
    if (type == ItemType::BattlePass) BattlePassManager::Instance->SetUpPassOn(index);
    CheckNeedUpdateUIManager(index);
    root.ProfileIconManager->CheckGetNewProfileIcon(index);
    return result;
}

// By code a costume is only counted, among all other items, and neither passes nor profile icons follow.
bool BaseItemDataContainer::AddAndSubItem(const std::string& code, int64_t count, bool alreadyAddServer,
                                          RewardReasonType reason) {
    // No option lists are passed on, so stones and jewels added by code get a null option for each
    // unit.
    return AddToOwner(GetItemIndexByItemCode(code), count, alreadyAddServer, reason, nullptr, nullptr);
}

// Needs an amount in counts for each index, in the same order. The answer is not a summary but
// that of the last item that is not a booster: a weapon answering true followed by a friend weapon
// answering false gives false. An empty list, or boosters alone, give false.
bool BaseItemDataContainer::AddAndSubItem(const List<int>& indices, const List<int64_t>& counts,
                                          bool alreadyAddServer, RewardReasonType reason) {
    bool result = false;
    for (int i = 0; i < indices.count(); ++i) {
        const int index = indices[i];
        const ItemType type = GetItemTypeByItemIndex(index);
        if (type == ItemType::EnterKey) {
            result = addTo(GameRoot::instance->userBaseItemDataDic, index, counts[i]);
            continue;
        }
        const bool isAdded = AddToOwner(index, counts[i], alreadyAddServer, reason, nullptr, nullptr);
        // AddToOwner answers false for boosters, so their answer is left out; otherwise a booster
        // at the end of the list would turn the whole result false.
        if (type != ItemType::Booster) result = isAdded;
        const bool isWorn = type == ItemType::WeaponCollection || type == ItemType::Accessory;
        if (isWorn && isOpen(windowType::EquipItem)) EquipWindow::Instance->OpenWeaponPanel();
    }
    return result;
}

void BaseItemDataContainer::GetExpItem(int index, int64_t count) {
    // The table holds the experience of one item as text. It is turned into a number and
    // multiplied by the count, so "100" and a count of 3 give the hero 300.
    const BigNumber each = NumberCalculator::StringNumberToInt(GameRoot::instance->ItemDic.at(index)->Exp);
    Player::Instance->AddPlayerExp(
        NumberCalculator::MultiplyNumberUsingIntArray(each, static_cast<float>(count)), false);
}

bool BaseItemDataContainer::AddFriendWeapon(int index, int count) {
    if (count == 0) return false;
    FriendWeaponData& weapon = *GameRoot::instance->FriendWeaponDataContainer.at(index);
    // The first gain sets HasItem, and it stays set when the count falls back to 0, so the
    // collection option is applied once and not again for later units. The calls below already see
    // the weapon as owned.
    if (count > 0 && !weapon.HasItem) {
        weapon.HasItem = true;
        GameRoot::instance->FriendCreatureManager->ApplyCollectionOption(weapon);
        AchieveRequire::Instance->CheckAchieveCondition(AchieveRequireType::WeaponItem, true, false);
    }
    // Taking away more than there is leaves the count as it was: from 3, a change of -3 gives 0
    // and true, while -4 would give -1 and is refused with false.
    const int owned = weapon.WeaponCount + count;
    if (owned < 0) {
        DebugLog::LogWarning("무기 숫자가 0보다 작다?" + toText(owned));
        return false;
    }
    weapon.WeaponCount = owned;
    return true;
}

void BaseItemDataContainer::CheckNeedUpdateUIManager(int index) {
    // Reacts to a single index and does nothing without a UIManager, so it can be called after a
    // change of whatever item.
    if (UIManager::Instance && index == CampaignSweepRewardContainer::CampaignSweepItemIndex) {
        UIManager::Instance->UpdateCampaignSweepButton();
    }
}
