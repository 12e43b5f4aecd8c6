/*
 * Describes the costume tables and answers questions about a single costume. Text from the table
 * becomes enums and wider numbers on each call, and whether a costume is owned or worn is read
 * from GameRoot, so nothing is cached in the row.
 */
#include "growth/equipment/CostumeData.h"

#include "battle/CostumePart.h"
#include "battle/StatType.h"
#include "core/GameRoot.h"
#include "core/base/Record.h"
#include "core/base/Text.h"
#include "growth/character/FriendCreatureData.h"
#include "player/BaseItemDataContainer.h"
#include "player/CharData.h"
#include "player/UserBaseItemInventory.h"

static const Table<CostumeData> table("CostumeTable");
static const Table<CostumeCustomData> customTable("CostumeCustomTable");

namespace {
// Target is compared with these two names exactly; a costume with another target counts as neither
// owned nor equipped.
constexpr const char* Hero = "Larvendore";
constexpr const char* Companion = "Voz";
}  // namespace

void CostumeData::describe(Shape& shape) {
    shape.FIELDS(CostumeIndex, ItemCode, Part, Target, ModelCode, LinkItemIndex, RequireAchieve, AutoBuy,
                 StatType, StatValue, IsHideBeforeGet, MannequinPath, isRelease);
    shape.key(CostumeIndex);
    // This link goes by the ItemCode column, whereas the next one goes by the key of the same
    // table.
    shape.refers(ItemCode, "ItemTable", "ItemCode");
    shape.refers(LinkItemIndex, "ItemTable");
}
void CostumeCustomData::describe(Shape& shape) {
    shape.FIELDS(SpriteBundleName, SpriteOrder);
    shape.key(SpriteBundleName);
    shape.refers(SpriteBundleName, "CostumeTable", "ModelCode");
}

CostumePart CostumeData::EPart() const {
    // An unknown part name gives None, which IsEquiped turns down.
    return enumNamed<CostumePart>(Part).value_or(CostumePart::None);
}

List<::StatType> CostumeData::StatTypeList() const {
    List<::StatType> types = New;
    // The list may be none, and New then stands in so that the loop has something to walk.
    for (const std::string& name : StatType ? StatType : New) {
        // An unknown name still adds an entry; leaving it out would shift later stats against
        // their values.
        types.add(enumNamed<::StatType>(name).value_or(::StatType::None));
    }
    return types;
}
List<int64_t> CostumeData::StatValueList() const {
    List<int64_t> values = New;
    for (const int value : StatValue ? StatValue : New) values.add(value);
    return values;
}

bool CostumeData::HasCostume() const {
    if (Target != Hero && Target != Companion) return false;
    const auto* owned =
        GameRoot::instance->userCostumeDataDic.find(BaseItemDataContainer::ItemCodeToIndex(ItemCode));
    // Finding a record is not enough: SetUpUserCostumeDic also makes records with a Count of 0.
    return owned && (*owned)->Count > 0;
}

bool CostumeData::IsEquiped() const {
    GameRoot& root = *GameRoot::instance;
    const CostumePart part = EPart();
    if (part != CostumePart::Body && part != CostumePart::Weapon) return false;
    const bool isBody = part == CostumePart::Body;
    if (Target == Hero) {
        const CharData field = isBody ? CharData::BodyCostume : CharData::WeaponCostume;
        // The worn costume is saved as text under a field of its own for each part, so it is
        // parsed before comparing.
        return parseInt(root.GetCharDataValue(field)) == CostumeIndex;
    }
    // Just the companion with key 1 is asked.
    const auto* companion = Target == Companion ? root.FriendCreatureDataContainer.find(1) : nullptr;
    if (!companion) return false;
    return CostumeIndex == (isBody ? (*companion)->EquipCostume : (*companion)->EquipWeaponCostume);
}
