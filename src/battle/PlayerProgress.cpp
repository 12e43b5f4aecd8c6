// What the hero has gained and lost: experience, levels, the penalty for deaths, and what is worn.
#include "battle/BattleCreature.h"
#include "battle/DeadPenaltyComponent.h"
#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/DebugLog.h"
#include "core/EnumParser.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/NumberCalculator.h"
#include "growth/character/MoonBlessComponent.h"
#include "growth/character/MoonBlessDataContainer.h"
#include "growth/character/PlayerLevelExpDataContainer.h"
#include "growth/character/PlayerLevelUpComponent.h"
#include "growth/character/PlayerStatWindow.h"
#include "growth/skills/SkillSlotComponent.h"
#include "net/ActionManager.h"
#include "platform/Pool.h"
#include "platform/SceneObject.h"
#include "player/BaseItemDataContainer.h"
#include "player/CharData.h"
#include "player/RewardReasonType.h"
#include "presentation/EffectSystem.h"
#include "quests/AchieveRequire.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "ui/CenterMessage.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIManager.h"

// ---- The penalty for deaths

void Player::ApplyCampaignDeadPenalty() {
    ActionManager::instance->PlayAction_PlayerDead();
    DeadCount = std::min(DeadCount + 1, 5);
    if (const Ref<DeadPenaltyComponent> mark = DeadPenaltyComponent::Instance) mark->SetDeadPenalty();
    // Each death starts the 300 seconds anew, and without this the earlier call would clear the
    // count too soon. A second death after 200 seconds moves the reset to 500, where the whole
    // count goes at once.
    cancelCall(&Player::ResetDeadPenalty);
    callLater(&Player::ResetDeadPenalty, DeadPenaltySeconds);
}
void Player::ResetDeadPenalty() {
    ActionManager::instance->PlayAction_ClearDeadPenalty();
    DeadCount = 0;
}
int Player::GetDeadPenaltyRatio() {
    // The count is the index: no death reads entry 0, and five or more read entry 5. The list,
    // filled in onCreated, therefore needs six entries.
    return readInt((*DeadPenaltyData)[DeadCount]);
}

// ---- Experience and levels

void Player::AddPlayerExp(const BigNumber& exp, bool applyBonusStat) {
    BigNumber gained = exp;
    if (applyBonusStat) {
        // In thousandths: a BonusExpPercent of 250 makes 1250, so 100 experience becomes 125.
        // Without a hero in battle the stat is 0 and the factor 1.
        const auto bonus = static_cast<float>(1000 + GetHeroStat(StatType::BonusExpPercent));
        gained = NumberCalculator::MultiplyNumberUsingIntArray(exp, bonus / 1000);
    }
    // Only adds up. However much is gained, the level stays until PlayerLevelUp is called.
    CurrentExp = *CurrentExp + gained;
    GameRoot::instance->SetCharDataValue(CharData::Exp, CurrentExp->toText());

    const Ref<UIManager> ui = UIManager::Instance;
    if (ui && ui->isShown()) ui->UpdateExpUI();
    const Ref<PlayerStatWindow> window = PlayerStatWindow::instance;
    if (window && window->isShown() && window->PlayerLevelUpComponent) {
        window->PlayerLevelUpComponent->UpdateExpUI();
    }
}

const BigNumber* Player::RequiredExp(int level) const {
    const auto* row = ExpData.find(level);
    // Points into the row that ExpData holds; null for a level without a row.
    return row ? &(*row)->GetRequireExp() : nullptr;
}

bool Player::CanLevelUp() {
    // A level below 1 is treated as level 1.
    const int level = std::max<int>(1, Level);
    const BigNumber* required = RequiredExp(level);
    // The requirement is held against all experience so far, as none is spent on a level. At the
    // last level of the table no amount is enough, because the next level must have a row too.
    return required && *CurrentExp >= *required && ExpData.contains(level + 1);
}

void Player::PlayerLevelUp() {
    // Checks the experience only and relies on a row for the present level. Whether there is a
    // next level is for CanLevelUp to say, so ask it first.
    if (*CurrentExp < ExpData.at(*Level)->GetRequireExp()) {
        DebugLog::LogError("레벨업 불가능한데 렙업버튼 눌러짐");
        return;
    }
    GameRoot& root = *GameRoot::instance;
    // Raised before the rest, since the points, the message and the slots below all go by the new
    // level.
    ++*Level;
    root.SetCharDataValue(CharData::Level, toText(*Level));

    const int points = GetMoonBlessLevelPoint();
    // 0 means that no row grants points for this level. No item is added then, and ShowLevelUp
    // takes the plain text.
    if (points != 0) {
        BaseItemDataContainer::AddAndSubItem(BaseItemDataContainer::ItemCodeToIndex("MoonBlessPoint"), points,
                                             false, RewardReasonType::PlayerLevelUp);
    }
    ShowLevelUp(points);

    AchieveRequire::Instance->CheckAchieveCondition(AchieveRequireType::Character, true, false);
    if (const Ref<PlayerStatWindow> window = PlayerStatWindow::instance) {
        for (const auto& blessing : window->MoonBlessComponentList) blessing->SetConditionBlockPanel();
    }
    ActionManager::instance->PlayAction_LevelUp(toText(*Level), CurrentExp->toText());
    root.GuideQuestManager->CheckGuideComplete(GuideConditionType::PlayerLevel, toText(*Level), false);
}

void Player::ShowLevelUp(int points) {
    constexpr const char* Effect = "Effect/NonBattleEffect/LvUpEffect";
    // Without a pool for the effect only the effect is left out; the message and the skill slots
    // still follow.
    if (const auto pool = EffectSystem::EffectListDictionary->get(Effect)) {
        lvupEffect = pool->take(&object());
        lvupEffect->setPosition({});
        startRoutine(GameManager::EffectSystem->EndLevelUpEffect(lvupEffect));
    }

    LocalizationTextManager& texts = *LocalizationTextManager::instance;
    const std::string text = points != 0
                                 ? texts.GetStringWithLocalKey("PLAYER_LEVEL_UP_MOONBLESS", toText(points))
                                 : texts.GetStringWithLocalKey("PLAYER_LEVEL_UP");
    // From 20 on, levels are an occasion.
    CenterMessage::Open(text, Level == 20 ? 5 : 0.3f, Level > 19, CenterMessage::MessagePositionType::Center);

    // Pairs of a level and the slot that it opens. An exact match is enough, as levels rise one at
    // a time. Slots count from 1 and the list from 0: level 50 updates slot 4, which is
    // skillSlotList[3].
    constexpr std::pair<int, int> OpensSlot[] = {{50, 4}, {100, 5}, {250, 6}};
    const Ref<UIManager> ui = UIManager::Instance;
    for (const auto& [level, slot] : OpensSlot) {
        if (ui && Level == level) ui->skillSlotList[slot - 1]->UpdateComponent(slot, 0, -1, false);
    }
}

int Player::GetMoonBlessLevelPoint() {
    for (const auto& [index, row] : GameRoot::instance->MoonBlessPointDataContainer) {
        // A MaxLevel below 1 means no upper end. A row from 10 to 19 fits level 19 but not 20,
        // while one from 10 to 0 fits both. The first fitting row wins, so their order matters
        // where ranges overlap.
        if (row->BonusType == "Level" && row->MinLevel <= Level &&
            (row->MaxLevel < 1 || row->MaxLevel >= Level)) {
            return row->GetPoint;
        }
    }
    return 0;
}
int Player::GetMoonBlessGradePoint() {
    for (const auto& [index, row] : GameRoot::instance->MoonBlessPointDataContainer) {
        // A grade has to match exactly, unlike the level ranges above. The type is tested first,
        // so that the grade of a row of another type is not parsed.
        if (row->BonusType == "MoonGrade" && EnumParser::Parse<MoonGrade>(row->MoonGrade) == moonGrade) {
            return row->GetPoint;
        }
    }
    return 0;
}

// ---- What the hero wears

int Player::EquipedWeaponIndex() {
    return GetEquipedItemIndex(CharData::EquipWeapon);
}
int Player::EquipedCostumeIndex() {
    return GetEquipedItemIndex(CharData::BodyCostume);
}

// Has to be called after an entry of the record has changed, or GetEquipedItemIndex goes on
// answering from the cached text.
void Player::MakeCharDataDirty(CharData charData) {
    cachedCharData.remove(charData);
    // Whoever changes the weapon or the costume tells the model itself.
    if (charData == CharData::EquipWing) battleCreature->ChangeWing();
}

int Player::GetEquipedItemIndex(CharData charData) {
    const std::string* known = cachedCharData.find(charData);
    if (!known) {
        const std::string* stored = GameRoot::instance->userCharacterDataDic.find(charData);
        // Not cached, so an entry that is added later is found without MakeCharDataDirty.
        if (!stored) return 0;
        std::string value = *stored;
        // Nothing worn is cached as a default: the index of the first weapon, costume 1, or 0 for
        // wings. Only the copy changes; the record keeps its empty text.
        if (value.empty() || value == "None") {
            if (charData == CharData::EquipWeapon) {
                value = toText(BaseItemDataContainer::ItemCodeToIndex("Weapon_1_1_1"));
            } else if (charData == CharData::EquipWing) {
                value = "0";
            } else if (charData == CharData::BodyCostume) {
                value = "1";
            }
        }
        known = &cachedCharData.obtain(charData, value);
    }
    // A text that is no number gives 0, such as a "None" of some other CharData, which has no
    // default above.
    return parseInt(*known).value_or(0);
}
