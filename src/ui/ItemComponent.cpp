/*
 * Draws one item, currency or reward as an icon with its amount, grade panel and optional effect.
 * The overloads sort out what a code stands for, call Reset to clear what the last item left, and
 * fill in the picture, mostly through Show. Large amounts stay BigNumber for currencies and
 * experience, while other codes go through the int64_t overload. ApplyItemNameText belongs after
 * these calls, because Reset hides the name again.
 */
#include "ui/ItemComponent.h"

#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "core/ResourcesManager.h"
#include "platform/Button.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"
#include "player/BaseItemDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "rules/RewardResult.h"
#include "ui/LocalizationTextManager.h"
#include "ui/SpriteSelecter.h"

COMPONENT(ItemComponent);

namespace {
// The panel that skill stones get in place of their own grade.
constexpr int SkillStoneGrade = 9;

// The icon's file is named after the enum entry itself, so renaming an entry changes the path that
// is loaded.
std::string currencyIcon(ECurrncyType type) {
    return "Sprites/Icon/currency/" + nameOf(type);
}
}  // namespace

void ItemComponent::describe(ComponentType& type) {
    type.REFERENCES(ItemIcon, IconBackGround, ItemCount, SkillStoneIcon, DescButton, BottomText,
                    EffectObject);
}

void ItemComponent::Reset(const std::string& code, bool spawnEffect, bool hasInfoButton) {
    ItemCode = code;
    // Only a real item sets this again; for currencies, groups, packages and experience it stays
    // null.
    itemData = nullptr;
    DescButton->interactable = hasInfoButton;
    BottomText->object().setActive(false);
    SkillStoneIcon->object().setActive(false);
    EffectObject->setActive(false);  // so that it begins anew
    EffectObject->setActive(spawnEffect);
}
void ItemComponent::Show(const std::string& iconPath, int grade, const std::string& amount) {
    ItemIcon->sprite = ResourcesManager::instance->LoadSprite(iconPath);
    SetItemGradePanel(grade);
    ItemCount->text = amount;
}

// The code is tried as a currency, then as an item group, then as a package, and last as a single
// item. The first match decides.
void ItemComponent::SetUpItemIconComponent(const std::string& Code, int64_t value, bool spawnEffect,
                                           bool hasInfoButton) {
    const GameRoot& root = *GameRoot::instance;
    // An amount of 0 hides the count, so the icon stands alone.
    ItemCount->object().setActive(value != 0);
    Reset(Code, spawnEffect, hasInfoButton);
    if (CurrencyCalculater::IsCurrencyCode(Code)) {
        // A unit shows as so much of its currency.
        const ECurrncyType currency = CurrencyCalculater::CurrencyEnumFormCurrencyCode(Code);
        const int step = CurrencyCalculater::CurrencyStepFormCurrencyCode(Code);
        // For a higher unit the component remembers the currency itself, not the unit's code.
        if (step > 1) ItemCode = nameOf(currency);
        // Step 1 shifts by 0 and leaves the value alone; a value of 5 at step 3 is shifted by 2
        // before it is written out.
        return Show(currencyIcon(currency), 0,
                    NumberCalculator::NumberCalculateByLength(BigNumber(value).shifted(step - 1)));
    }
    const std::string amount = NumberCalculator::NumberCalculateByLength(value);
    if (root.ItemGroupTableData.contains(Code)) {
        // A group without a replacement icon uses its own code as the file name.
        return Show("Sprites/Icon/ItemGroup/" + root.ItemGroupReplaceIcon.get(Code, Code), 0, amount);
    }
    if (root.PackageMailDataDic.contains(Code)) return Show("Sprites/Icon/Package/" + Code, 0, amount);

    const int index = BaseItemDataContainer::ItemCodeToIndex(Code);
    itemData = root.ItemDic.get(index);
    // An unknown item is logged and ends here, after Reset but before icon, amount and grade are
    // set.
    if (!itemData) return DebugLog::LogError("ItemData Null itemIndex =" + toText(index));
    ItemIcon->sprite = ResourcesManager::instance->LoadItemSprite(itemData->GetIconCode());
    ItemCount->text = amount;
    const bool isStone = itemData->GetItemType() == ItemType::SkillStone;
    if (isStone || itemData->GetItemType() == ItemType::SkillJewel) {
        NOT_BUILT("ItemComponent::SkillStoneIcon");
    }
    // Only stones take the fixed panel; a jewel keeps the grade from its data.
    SetItemGradePanel(isStone ? SkillStoneGrade : itemData->Grade);
}

void ItemComponent::SetUpItemIconComponent(const std::string& Code, const BigNumber& value, bool spawnEffect,
                                           bool hasInfoButton) {
    if (CurrencyCalculater::IsCurrencyCode(Code)) {
        SetUpItemIconComponentForCurrency(Code, value, spawnEffect, hasInfoButton);
    } else if (Code == "Exp") {
        Reset(Code, spawnEffect, hasInfoButton);
        Show("Sprites/Icon/Item/Exp", 0, NumberCalculator::NumberCalculateByLength(value));
    } else {
        // Ordinary items are counted in 64 bits, so the big number goes through its text and has
        // to fit into an int64_t.
        SetUpItemIconComponent(Code, readLong(value.toText()), spawnEffect, hasInfoButton);
    }
}
void ItemComponent::SetUpItemIconComponent(const RewardResult& data, bool spawnEffect, bool hasInfoButton) {
    // The reward itself says which of its two counts holds: CountArr for big amounts, otherwise
    // Count.
    if (data.NeedUseArrData()) {
        SetUpItemIconComponent(data.RewardItem, data.CountArr, spawnEffect, hasInfoButton);
    } else {
        SetUpItemIconComponent(data.RewardItem, data.Count, spawnEffect, hasInfoButton);
    }
}
void ItemComponent::SetUpItemIconComponentForCurrency(const std::string& Code, const BigNumber& value,
                                                      bool spawnEffect, bool hasInfoButton) {
    // A code that is no currency is only remembered, and nothing on show changes.
    if (!CurrencyCalculater::IsCurrencyCode(Code)) {
        ItemCode = Code;
        return;
    }
    Reset(Code, spawnEffect, hasInfoButton);
    // A number without groups hides its count. The value is shown as given, without the unit shift
    // of the int64_t overload.
    ItemCount->object().setActive(value.groupCount() > 0);
    Show(currencyIcon(CurrencyCalculater::CurrencyEnumFormCurrencyCode(Code)), 0,
         NumberCalculator::NumberCalculateByLength(value));
}
void ItemComponent::SetUpItemIconComponentForExp(const std::string& value, bool spawnEffect,
                                                 bool hasInfoButton) {
    SetUpItemIconComponent("Exp", NumberCalculator::StringNumberToInt(value), spawnEffect, hasInfoButton);
}

void ItemComponent::SetItemGradePanel(int grade) {
    // The panel's sprites are named by plain numbers, so grade 3 asks for "3".
    IconBackGround->GetSprite(toText(grade));
}

void ItemComponent::ApplyItemNameText(const std::string& code) {
    BottomText->object().setActive(true);
    std::string key = BaseItemDataContainer::GetItemNameKey(code);
    // The special cases replace the item's key, and the currency check comes last and wins: a
    // currency code "gold" would give "CURRENCY_NAME_GOLD".
    if (code == "Exp") key = "ITEM_NAME_EXP";
    if (CurrencyCalculater::IsCurrencyCode(code)) key = "CURRENCY_NAME_" + toUpper(code);
    LocalizationTextManager::instance->SetUpText(BottomText, key);
}
