/*
 * Turns the server's semicolon-separated character text into a record with a value for every
 * CharData field, using a default wherever the text has nothing. Fields are found by position
 * alone, so the order of CharData is the storage format and a new field belongs at its end. The
 * same pass hands the gold dungeon results to statics of GrowthDungeonManager and swaps the
 * profile placeholder for an icon, which needs GameRoot's ProfileIconManager to be set up.
 */
#include "player/CharacterDataContainer.h"

#include "core/GameRoot.h"
#include "core/base/Text.h"
#include "dungeons/LabDungeonDataContainer.h"
#include "dungeons/StarTowerDataContainer.h"
#include "growth/equipment/BulletDataContainer.h"
#include "player/CharData.h"
#include "stage/GrowthDungeonManager.h"
#include "ui/ProfileIconContainer.h"

namespace {
// Records of the game's first versions are that short. They are not worth keeping.
constexpr size_t OldRecord = 15;

// A field without a case starts as "None", so a new one that is read as a number needs its own
// case.
std::string defaultOf(CharData field) {
    switch (field) {
        case CharData::Exp:
        case CharData::Grade:
        case CharData::GachaPoint:
        case CharData::GuideValue:
        case CharData::SkillGachaGauge:
        case CharData::CreateNickNameClear:
        case CharData::PickupSkillGachaGauge:
            return "0";
        case CharData::Level:
        case CharData::BodyCostume:
        case CharData::GachaLevel:
        case CharData::GuideIndex:
        case CharData::CurrentGachaLevelReward:
        case CharData::SelectPreset:
        case CharData::SelectStarForcePreset:
            return "1";
        case CharData::EquipWeapon:
            return "10111";
        case CharData::LastCampaign:
            return "1|1";
        case CharData::EquipAccessoryRing:
        case CharData::Profile:
            return "-1";
        case CharData::Bullet:
            return toText(int32_t(BulletDataContainer::BaseBulletIndex));
        default:
            return "None";
    }
}
}  // namespace

CharacterDataContainer::Record CharacterDataContainer::SetUpCharacterData(
    const Dictionary<std::string, std::string>& userData) {
    if (const std::string* gold = userData.find("GoldDungeon")) SetGoldDungeonPastData(*gold);
    std::vector<std::string> parts = split(userData.get("CharData"), ";");
    // Dropping the parts gives every field its default. With sixteen parts, Exp to LastCampaign
    // come from the text and CurrentGachaLevelReward onwards from defaultOf.
    if (parts.size() <= OldRecord) parts.clear();
    Record record = New;
    for (const EnumMember& member : enumMembersOf<CharData>()) {
        const auto field = static_cast<CharData>(member.number);
        const size_t place = static_cast<size_t>(member.number);
        const bool isThere = place < parts.size() && !parts[place].empty();
        record.add(field, isThere ? parts[place] : defaultOf(field));
    }
    return CheckDefaultData(record);
}

void CharacterDataContainer::SetGoldDungeonPastData(const std::string& text) {
    const std::vector<std::string> parts = split(text, ";");
    // A text with fewer than two parts leaves the earlier results in place.
    if (text.empty() || parts.size() < 2) return;
    GrowthDungeonManager::topGold = parts[0];
    GrowthDungeonManager::topExp = parts[1];
}

CharacterDataContainer::Record CharacterDataContainer::CheckDefaultData(const Record& record) {
    if (record.at(CharData::Profile) == "-1") {
        // A costume that is no number counts as costume 1, which is also the default, so an icon
        // can be looked up for any record.
        const int costume = parseInt(record.at(CharData::BodyCostume)).value_or(1);
        const int icon = GameRoot::instance->ProfileIconManager->GetIconIndexUsingCostumeIndex(costume);
        record.set(CharData::Profile, toText(icon));
    }
    return record;
}

void CharacterDataContainer::ApplyNeedUseFirstClearData() {
    GameRoot::instance->StarTowerManager->UpdateTopFloor();
    GameRoot::instance->LabDungeonManager->UpdateTopFloor();
}

// Keyed by field name and filled with "None" throughout; the defaults that SetUpCharacterData uses
// do not appear here.
Dictionary<std::string, std::string> CharacterDataContainer::GetDefualtCharacterData() {
    Dictionary<std::string, std::string> all = New;
    for (const EnumMember& member : enumMembersOf<CharData>()) all.add(member.name, "None");
    return all;
}
