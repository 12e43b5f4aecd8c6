/*
 * Runs the life of one dropped item or currency. SetDropItem dresses it with icon, name and shine,
 * lets it jump out and sets two timers, one for the name and one for the flight. onFixedStep then
 * carries it to the hero, and ReturnComponent clears what this life left behind and gives it back
 * to DropItemPool. Since drops are used again, whatever SetDropItem doesn't set must be reset
 * there.
 */
#include "presentation/DropItemComponent.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/ResourcesManager.h"
#include "core/base/RandomSource.h"
#include "growth/skills/SkillStoneData.h"
#include "platform/Label.h"
#include "platform/Pool.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Sprite.h"
#include "platform/SpriteRenderer.h"
#include "platform/Tween.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/DropItemPool.h"
#include "presentation/EffectSystem.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(DropItemComponent);

namespace {
constexpr float IconWidth = 1.25f;  // units; small things have half of it
constexpr float AtHero = 0.5f;
constexpr float FastestFlight = 5;

bool isSmallKind(ItemType type) {
    using enum ItemType;
    constexpr ItemType Small[] = {GachaTicket, SkillBook, SkillStone, MoonBlessPoint, Event, Material};
    return std::find(std::begin(Small), std::end(Small), type) != std::end(Small);
}
}  // namespace

void DropItemComponent::describe(ComponentType& type) {
    type.REFERENCES(Icon, SkillStoneIcon, ItemNameText, ItemNameText2, CurrencyNameText, CurrencyNameText2);
    type.FIELDS(AddedMoveSpeedByDistance, defaultSpeed);
}

void DropItemComponent::SetDropItem(const std::string& itemCode, int grade, Vec3 position,
                                    const Shared<ItemData>& itemData) {
    // A drop used before may still have this set, and would fly off at once.
    MoveStart = false;
    object().setScale(1);
    object().setPosition(position);
    ItemCode = itemCode;
    ItemGrade = grade;
    EffectPool =
        EffectSystem::EffectListDictionary->get("Effect/NonBattleEffect/DropEffect_" + toText(grade));
    ShowSkillStone(itemData);
    ItemNameText->object().setActive(false);
    CurrencyNameText->object().setActive(false);

    Icon->sprite = ResourcesManager::instance->LoadItemSprite(itemCode);
    if (!Icon->sprite) return DebugLog::LogWarning("아이콘없는 드랍아이템" + itemCode);

    const ItemType kind = itemData ? itemData->GetItemType() : ItemType::None;
    // Skill-up stones are items but are treated as currency: small, named by a currency key, and
    // quicker to fly.
    const bool isCurrency = kind == ItemType::SkillUpStone || CurrencyCalculater::IsCurrencyCode(itemCode);
    isSmall = isCurrency || isSmallKind(kind);
    // Dividing by the sprite's width makes icons equally wide. A sprite 2.5 units wide is scaled
    // by 0.5, or by 0.25 for a small thing. isSmall has to be known here and in ShowName.
    Icon->object().setScale(IconWidth / Icon->sprite->width() / (isSmall ? 2.0f : 1.0f));
    ShowName(isCurrency, itemData);
    if (EffectPool) {
        EffectObject = EffectPool->take(&object());
        EffectObject->setPosition({0, 0.5f, 0});
        EffectObject->setScale(1);
    }
    JumpOut(position);
    callLater(&DropItemComponent::SetItemText, 0.5f);
    // Currency waits 1.5 seconds before it flies, other things 3, so the name that appears after
    // 0.5 can be read.
    callLater(&DropItemComponent::MoveItemStart, isCurrency ? 1.5f : 3);
}

// The second icon is switched in both directions, because the drop may have been a skill stone in
// its last life. A stone for skill 12 shows "Skill_Book_12".
void DropItemComponent::ShowSkillStone(const Shared<ItemData>& itemData) {
    const bool isStone = itemData && itemData->GetItemType() == ItemType::SkillStone;
    SkillStoneIcon->object().setActive(isStone);
    if (!isStone) return;
    const SkillStoneData& stone = *GameRoot::instance->SkillStoneDataDic.at(itemData->Index);
    SkillStoneIcon->sprite =
        ResourcesManager::instance->LoadItemSprite("Skill_Book_" + toText(stone.EquipSkillIndex));
}

// "Gem_Free" gives the key "CURRENCY_NAME_GEM_FREE", an item of index 305 gives "ITEM_NAME_305".
// The key depends on being currency but the labels on being small, so a small item has an item
// name in the currency labels.
void DropItemComponent::ShowName(bool isCurrency, const Shared<ItemData>& itemData) {
    const std::string key = isCurrency ? "CURRENCY_NAME_" + toUpper(ItemCode)
                                       : "ITEM_NAME_" + toText(itemData ? itemData->Index : 0);
    for (const auto& text :
         {isSmall ? CurrencyNameText : ItemNameText, isSmall ? CurrencyNameText2 : ItemNameText2}) {
        LocalizationTextManager::instance->SetUpText(text, key);
    }
}

void DropItemComponent::JumpOut(Vec3 position) {
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const bool isInTrial = stage && stage->IsInTrial;
    const auto between = [](float low, float high) { return effectRandom().real(low, high); };
    // In a trial the landing area is shifted to the left and upwards; otherwise it is centred on
    // the starting point.
    const Vec3 away = isInTrial ? Vec3{between(-2.5f, 0.8f), between(-0.5f, 2.5f), 0}
                                : Vec3{between(-1.5f, 1.5f), between(-1.5f, 1.5f), 0};
    spin(object(), 360, 0.25f, 2);
    jump(object(), position + away, 2, 0.5f);
}

void DropItemComponent::SetItemText() {
    (isSmall ? CurrencyNameText : ItemNameText)->object().setActive(true);
}

void DropItemComponent::onFixedStep() {
    if (!MoveStart) return;
    const Ref<BattleCreature> hero = Player::battleCreature;
    if (!hero) return;
    const Vec3 place = object().worldPosition();
    const Vec3 way = hero->CreaturePivotData->Hit->worldPosition() - place;
    const float distance = way.length();
    // Checked before the direction is normalized, which needs a length above zero.
    if (distance <= AtHero) return ReturnComponent();
    const float step = Time::frame();
    // The drop shrinks over the last two units: at a distance of 1 it has half its size.
    object().setScale(std::min(1.0f, 0.5f * distance));
    // The factor grows by 2 a second from 1, so it passes FastestFlight after about two seconds.
    // The drop is then returned even if it never caught up with the hero.
    AddedMoveSpeedByDistance += 2 * step;
    object().setWorldPosition(place + way.normalized() * (step * defaultSpeed * AddedMoveSpeedByDistance));
    if (AddedMoveSpeedByDistance > FastestFlight) ReturnComponent();
}

void DropItemComponent::ReturnComponent() {
    // What still waits would reach it in its next life.
    cancelCall(&DropItemComponent::SetItemText);
    cancelCall(&DropItemComponent::MoveItemStart);
    // A return in mid-jump would leave the tweens moving the drop, and the spin would leave it
    // tilted.
    stopTweens(object());
    object().setRotation(Rotation());
    AddedMoveSpeedByDistance = 1;
    if (EffectPool) EffectPool->giveBack(EffectObject);
    EffectObject = nullptr;
    // Comes last, since from here on the pool may hand the drop out again.
    DropItemPool::Instance->Return(this);
}
