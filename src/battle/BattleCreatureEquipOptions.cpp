/*
 * Gives the player the starter items that are missing, then adds up the hero's stats from
 * equipment, blessings, costumes and star power. Starter items come first, so that a weapon
 * equipped there is counted in the same run. Collection options carry a flag that keeps them from
 * being applied twice; worn items, blessings and star stats have none and are added on each run.
 * At the end the saved body costume is put on and the cached battle score is dropped.
 */
#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/ConstantDataContainer.h"
#include "core/EnumParser.h"
#include "core/GameRoot.h"
#include "growth/character/CalculateBattleScoreDataContainer.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/MoonBlessDataContainer.h"
#include "growth/character/StarBlessDataContainer.h"
#include "growth/equipment/AccessoryData.h"
#include "growth/equipment/AccessoryDataContainer.h"
#include "growth/equipment/BulletDataContainer.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "growth/equipment/PlayerEquipStat.h"
#include "growth/equipment/WeaponData.h"
#include "growth/equipment/WeaponInfoWindow.h"
#include "growth/skills/SkillInfoWindow.h"
#include "growth/skills/SkillJewelDataContainer.h"
#include "growth/skills/SkillListData.h"
#include "player/BaseItemDataContainer.h"
#include "player/CharData.h"
#include "player/RewardReasonType.h"
#include "player/UserBaseItemInventory.h"

namespace {
constexpr int StarterWeapon = 10111;
constexpr int StarterCostume = 1;

void grant(int itemIndex, RewardReasonType reason) {
    BaseItemDataContainer::AddAndSubItem(itemIndex, 1, false, reason);
}

void addStat(const std::string& type, int64_t value) {
    Player::AddHeroStat(EnumParser::Parse<StatType>(type), value);
}

void grantStarterItems(GameRoot& root) {
    WeaponData& weapon = *root.WeaponDataContainer.at(StarterWeapon);
    if (!weapon.HasItem) {
        grant(StarterWeapon, RewardReasonType::NewUser);
        // addEquipment looks at this mark later in the same run and adds the weapon's equip stat.
        weapon.Equiped = true;
    }
    for (const std::string& text : ConstantDataContainer::ReturnConstantArrayValue("DefaultSkill")) {
        const int skill = readInt(text);
        // Owned skills are passed over. With three in the list and the first one owned, this run
        // grants the second and leaves the third.
        if (root.SkillListDataContainer.at(skill)->HasSkill) continue;
        grant(skill, RewardReasonType::NewUser);
        break;  // the next one comes with the next start
    }
    const auto& costume = root.CostumeManager->CostumeDataDic.at(StarterCostume);
    const int item = BaseItemDataContainer::ItemCodeToIndex(costume->ItemCode);
    const auto owned = root.userCostumeDataDic.get(item);
    // The costume needs an entry with a count of 0 to be granted; without an entry nothing
    // happens.
    if (owned && owned->Count == 0) grant(item, RewardReasonType::None);
}

void addEquipment(GameRoot& root) {
    for (const auto& [index, weapon] : root.WeaponDataContainer) {
        // Owning a weapon is enough for its collection option, while the equip stat below needs it
        // to be worn.
        if (weapon->HasItem && !weapon->CollectionOptionApplied) {
            WeaponInfoWindow::ApplyWeaponCollectionOption(weapon);
        }
        if (weapon->Equiped) PlayerEquipStat::AddWeaponEquipStat(index, true);
    }
    root.BulletManager->ApplyAllBulletOption();
    for (const auto& [index, skill] : root.SkillListDataContainer) {
        if (skill->HasSkill && !skill->CollectionOptionApplied) {
            SkillInfoWindow::ApplySkillCollectionOption(skill);
        }
    }
    AccessoryDataContainer accessories;
    for (const auto& [index, accessory] : root.AccessoryDataContainer) {
        if (accessory->HasItem && !accessory->CollectionOptionApplied) {
            accessories.ApplyCollectionOption(accessory);
        }
        if (accessory->Equiped) PlayerEquipStat::AddAccessoryEquipStat(index, true);
    }
}

void addBlessingsAndCostumes(GameRoot& root) {
    for (const auto& [index, bless] : root.MoonBlessDataContainer) {
        // An open blessing with a default of 100, 20 per level and level 3 gives 100 + 20 * 3 =
        // 160. At level 0 it still gives its default.
        if (bless->IsOpen)
            addStat(bless->StatType, bless->DefaultValue + bless->LevelValue * bless->CurrentLevel);
    }
    for (const auto& [index, costume] : root.CostumeManager->CostumeDataDic) {
        // Each owned costume counts, worn or not.
        if (costume->HasCostume()) Player::AddHeroStat(costume->StatTypeList(), costume->StatValueList());
    }
    for (const auto& [index, bless] : root.StarBlessDataContainer) {
        if (bless->IsOpen()) addStat(bless->StatType, bless->GetCurrentStat());
    }
}

void addStarPower(GameRoot& root) {
    const StarTierData& tier = *root.StarTierDataContainer.at(Player::Instance->StarTier);
    // The two lists belong together by position, so a tier needs a value for each of its stat
    // types.
    for (int i = 0; i < tier.StatType.count(); ++i) addStat(tier.StatType[i], tier.StatValue[i]);

    const int preset = readInt(root.GetCharDataValue(CharData::SelectStarForcePreset));
    const auto* options = root.userStarForceDataDic.find(preset);
    // A preset in which nothing is stored adds nothing; the tier's own stats above still count.
    if (!options) return;
    for (const auto& [slot, option] : *options) {
        Player::AddHeroStat(root.StarForceDataContainer.at(option->OptionIndex)->StatTypeEnum, option->Value);
    }
}
}  // namespace

void BattleCreature::InitEquipOptionData() {
    GameRoot& root = *GameRoot::instance;
    grantStarterItems(root);
    addEquipment(root);
    addBlessingsAndCostumes(root);
    addStarPower(root);
    root.SkillJewelManager->ApplyJewelStatAtFirst();
    root.FriendCreatureManager->ApplyCollectionOptionAll();
    root.FriendCreatureManager->ApplyAwakeCollectionOptionAll();
    // The costume is read from the saved field and written back unchanged. The last argument is
    // false, so the equip action is played as well.
    EquipCostume(readInt(root.GetCharDataValue(CharData::BodyCostume)), false, false);
    // Last, because the steps above change the stats.
    CalculateBattleScoreDataContainer::cachedBattleScore->clear();
}
