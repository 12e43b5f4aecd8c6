/*
 * Turns the summed levels of the owned skills into an attack power bonus and shows it for a few
 * seconds. The total last applied is static, so the bonus is kept up to date without a panel, and
 * each update adds only the difference to the hero. Player::battleCreature has to exist before a
 * total is taken.
 */
#include "growth/skills/SkillLevelBonusPanel.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/GameRoot.h"
#include "core/base/Text.h"
#include "growth/skills/SkillListData.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(SkillLevelBonusPanel);

namespace {
constexpr int LevelsOfOnePoint = 3;
constexpr float SecondsShown = 5;
}  // namespace

void SkillLevelBonusPanel::describe(ComponentType& type) {
    type.REFERENCES(AttackPowerValueText, TotalLevelText, TotalLevelTextOuter);
    type.OPERATIONS(ActiveBonusPanel);
}

void SkillLevelBonusPanel::MakeTotalSkillLevelDirty() {
    SkillLevelChanged = true;
    SetSkillLevelBonusPanelStatic();
}
void SkillLevelBonusPanel::SetSkillLevelBonusPanelStatic() {
    if (SkillLevelChanged) ApplyTotalLevel();
}
void SkillLevelBonusPanel::ApplyTotalLevel() {
    int total = 0;
    for (const auto& [index, skill] : GameRoot::instance->SkillListDataContainer) {
        if (skill->HasSkill) total += Player::battleCreature->GetUserSkillLevel(index);
    }
    // Both totals are divided before subtracting, so that leftover levels count: from 8 to 10
    // gives 3 - 2 = 1, while (10 - 8) / 3 would give 0. A falling total gives a negative number
    // and takes points back.
    const int more = total / LevelsOfOnePoint - cachedTotalLevel / LevelsOfOnePoint;
    if (more != 0) Player::AddHeroStat(StatType::AttackPower, more);
    cachedTotalLevel = total;
    SkillLevelChanged = false;
}

void SkillLevelBonusPanel::SetSkillLevelBonusPanel() {
    ApplyTotalLevel();
    auto& texts = *LocalizationTextManager::instance;
    const int total = cachedTotalLevel;
    // A total of 25 makes 8 points, shown as 0.8.
    const std::string power = toText(static_cast<float>(total / LevelsOfOnePoint) / 10);
    texts.SetUpParameterOnLocalKey(AttackPowerValueText, {power});
    texts.SetUpParameterOnLocalKey(TotalLevelText, {toText(total)});
    texts.SetUpParameterOnLocalKey(TotalLevelTextOuter, {toText(total)});
}

void SkillLevelBonusPanel::ActiveBonusPanel() {
    object().setActive(!object().isActive());
    if (object().isActive()) SetSkillLevelBonusPanel();
}
void SkillLevelBonusPanel::LevelBonusTextOnOff(bool active) {
    TotalLevelTextOuter->object().setActive(active);
}
void SkillLevelBonusPanel::onShown() {
    callLater(&SkillLevelBonusPanel::ActiveBonusPanel, SecondsShown);
}
void SkillLevelBonusPanel::onHidden() {
    // The delayed call toggles, so after an early close it would open the panel again.
    cancelCall(&SkillLevelBonusPanel::ActiveBonusPanel);
}
