/*
 * Shows one boss at a time: its health as stacked bars, its break gauge and, in battles for a
 * score, the damage it has taken. ApplyHpBar clears the boss before and sets up the new one; after
 * that each fixed step advances the gauge, if there is tactic data, and compares the boss's health
 * with oldHp. The loss goes to the front bar, and what that can't hold passes to the bars behind,
 * which are reused through a queue. AddTotalDamage builds the score, which is also handed to the
 * world boss or guild battle manager. Without a BossCreature the steps do nothing.
 */
#include "battle/BossHpBarController.h"

#include <cmath>

#include "battle/BattleCreature.h"
#include "battle/BossTacticData.h"
#include "battle/BossTacticDataContainer.h"
#include "battle/BreakTimeEffectController.h"
#include "battle/CreatureData.h"
#include "battle/SliderController.h"
#include "battle/StatController.h"
#include "core/GameManager.h"
#include "core/NumberCalculator.h"
#include "core/ResourcesManager.h"
#include "dungeons/WorldBossManager.h"
#include "platform/Element.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"
#include "social/GuildBattleManager.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/LocalizationTextManager.h"

COMPONENT(BossHpBarController);

namespace {
constexpr float CatchUpSeconds = 0.25f;
constexpr int MostBars = 3;  // that exist at a time
// Bounds the work of one hit when bars keep coming.
constexpr int MostTurnsInAStep = 5;
constexpr int NearlyDead = 50;  // thousandths of its health
// Colors for bars that are refilled and shown again, taken in turn; the bars made at the start use
// FirstColors.
constexpr uint32_t BarColors[] = {0x17a117, 0x9051ba, 0x46c7ee, 0xff0000, 0xff7b00, 0xfff01a};
constexpr uint32_t FirstColors[MostBars] = {0xff7b00, 0xff0000, 0xfff01a};
constexpr uint32_t OnlyColor = 0xff0000;
}  // namespace

void BossHpBarController::describe(ComponentType& type) {
    type.REFERENCES(Slider, BossNameText, BossIcon, HpText, TotalScoreBoard, TotalScoreText, CCGauge,
                    CCBarCurrent, CCBarLerp);
}

void BossHpBarController::onCreated() {
    Instance = this;
    ReadBarTable();
    object().setActive(false);  // until a boss comes
}
void BossHpBarController::ReadBarTable() {
    // A filled table is kept, while an empty one is read again at the next call.
    if (hpBarDictionary.isEmpty()) hpBarDictionary = BossTacticDataContainer().AddData2();
}

// ---- A boss comes and goes

void BossHpBarController::ApplyHpBar(const Ref<BattleCreature>& battleCreature, bool HasScore,
                                     bool ViewHpPercent, int xOffset,
                                     const Shared<::BossTacticData>& bossTacticData) {
    ClearBossHpBar();
    if (BossCreature) ClearBossHpBar();  // the first one only ended the break of a boss that died in it
    ReadBarTable();
    const Ref<Element> place = object().get<Element>();
    place->setAnchoredPosition({static_cast<float>(xOffset), place->anchoredPosition().y});
    this->HasScore = HasScore;
    this->ViewHpPercent = ViewHpPercent;
    // Must be set before SetSliderData, which may take the size of the bars from this creature's
    // maximum health, and before the first step.
    BossCreature = battleCreature;

    const CreatureData& kind = *battleCreature->CreatureData;
    LocalizationTextManager::instance->SetUpText(BossNameText, "CREATURE_NAME_" + toText(kind.Index));
    BossIcon->sprite = ResourcesManager::instance->LoadMonsterPortraitSprite(kind.CodeName, kind.ModelCode);
    HpText->object().setActive(true);

    // Has to be reset before SetSliderData, which sets it again for a boss with a single bar.
    HpBarEnd = false;
    colorIndex = 0;
    // Makes any health but 0 count as a change at the first step, so the text is written without
    // waiting for a hit.
    oldHp = 0;
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    // Outside a campaign stage, or without a row for it, the boss gets one bar for its whole
    // health.
    const auto row =
        stage ? hpBarDictionary.get(std::pair(stage->_ChapterIndex, stage->_DungeonIndex)) : nullptr;
    SetSliderData(row ? *row : BossHpBarData{.HpBarCount = 1});

    TotalDamage = 0;
    TotalScoreBoard->setActive(HasScore);
    TotalScoreText->object().setScale(1);
    TotalScoreText->text = "";
    // SetUpGauge reads this; null hides the gauge and keeps onFixedStep from updating it.
    BossTacticData = bossTacticData;
    SetUpGauge();
}

void BossHpBarController::ClearBossHpBar() {
    // For a boss that died during its break, this call ends only the break and keeps the bars and
    // BossCreature. A second call then finds EventAppliedCreature empty and clears the rest.
    if (EventAppliedCreature && !EventAppliedCreature->IsAlive()) {
        EndBreakEffect();
        EventAppliedCreature = nullptr;
        return;
    }
    BossCreature = nullptr;
    if (const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance)
        effect->InBreak = false;
    // sliderList holds the bars in front and in the queue alike, so each is destroyed once here
    // and the queue only needs clearing.
    for (const auto& bar : sliderList) {
        if (bar) SceneObject::destroy(&bar->object());
    }
    sliderList.clear();
    sliderQueue.clear();
}

void BossHpBarController::onHidden() {
    ClearBossHpBar();
    BossTacticData = nullptr;
}

// ---- Its health

void BossHpBarController::SetSliderData(const BossHpBarData& row) {
    // A negative count is treated like 0, as open.
    HpBarCount = std::max(row.HpBarCount, 0);
    // A set BarHp wins. Otherwise the health is shared out in whole numbers: 9000 over 3 bars
    // gives 3000 each, and an open count gives every bar the full maximum.
    SliderMaxValue =
        row.BarHp != 0 ? row.BarHp : BossCreature->StatController->GetMaxHp() / std::max(HpBarCount, 1);
    // There is no bar behind a single one. HpBarEnd keeps UpdateDamage from reaching for the empty
    // SubSlider.
    if (HpBarCount == 1) {
        MainSlider = AddBar(Color::rgb(OnlyColor));
        SubSlider = nullptr;
        HpBarEnd = true;
        return;
    }
    // A boss with five bars has only three objects, which are reused; one with two has two, and
    // nothing is left waiting.
    const int bars = HpBarCount == 0 ? MostBars : std::min(HpBarCount, MostBars);
    for (int i = 0; i < bars; ++i) sliderQueue.add(AddBar(Color::rgb(FirstColors[i])));
    // MainSlider is moved last so that it lies in front of SubSlider. A third bar stays in the
    // queue.
    for (Ref<SliderController>* place : {&SubSlider, &MainSlider}) {
        *place = sliderQueue.first();
        sliderQueue.removeAt(0);
        (*place)->object().moveToLast();
    }
}

Ref<SliderController> BossHpBarController::AddBar(Color color) {
    const Ref<SliderController> bar = &Slider.copy();
    bar->SetSliderValue(SliderMaxValue, color, CatchUpSeconds);
    sliderList.add(bar);
    return bar;
}

void BossHpBarController::onFixedStep() {
    if (!BossCreature) return;
    if (BossTacticData) UpdateGauge();
    UpdateHp();
}

void BossHpBarController::UpdateHp() {
    StatController& stats = *BossCreature->StatController;
    const int64_t hp = stats.Hp;
    // Without a change the bars still need their step, so that they can go on catching up.
    if (hp == oldHp) return UpdateAllSlider(false);
    // Healing gives a negative amount here. The result is the damage the front bar had no room
    // for.
    const int64_t over = MainSlider->ApplySliderValue(oldHp - hp);
    UpdateAllSlider(true);
    UpdateDamage(over);
    oldHp = hp;
    if (ViewHpPercent) {
        const float share = static_cast<float>(hp) / static_cast<float>(stats.GetMaxHp());
        // Rounded up, so a boss with 0.3 % left shows 1 % and not 0 while it still lives.
        HpText->text = toText(std::ceil(share * 100)) + " %";
    } else {
        HpText->text = NumberCalculator::CalculateNumber(hp);
    }
}

void BossHpBarController::UpdateAllSlider(bool reset) {
    for (const auto& bar : sliderList) bar->UpdateSliderLerp(reset);
}

/// Takes the damage that the front bar had no room for from the bars behind it.
void BossHpBarController::UpdateDamage(int64_t overDamage) {
    // With bars of 3000, five to go and the front one full, a hit of 7000 leaves 4000 from the
    // caller; the next bar takes 3000 and the one after it the last 1000. What remains after the
    // last allowed turn is dropped.
    for (int turn = 0; turn < MostTurnsInAStep && overDamage >= 1 && !HpBarEnd; ++turn) {
        if (HpBarCount > 0) --HpBarCount;
        StatController& stats = *BossCreature->StatController;
        // The count can be 0 here only for a boss with open bars. At 5 % health or less, the next
        // bar becomes the last, and its range is set to the health left so that both run out
        // together.
        if (HpBarCount == 0 && stats.GetHpRatioM() <= NearlyDead) {
            HpBarCount = 1;
            SubSlider->CurrentSlider->setRange(0, static_cast<float>(stats.Hp));
        }
        const Ref<SliderController> emptied = MainSlider;
        sliderQueue.add(emptied);
        MainSlider = SubSlider;
        // Nothing follows the last bar, so it keeps its place to the end and any damage beyond it
        // is ignored.
        if (HpBarCount == 1) {
            MainSlider->ApplySliderValue(overDamage);
            MainSlider->UpdateSliderLerp(true);
            HpBarEnd = true;
            return;
        }
        // The emptied bar goes to the very back, and the one that waited longest is refilled as
        // the new SubSlider. As the emptied bar was queued first, the queue can't be empty here.
        emptied->object().moveToFirst();
        SubSlider = sliderQueue.first();
        sliderQueue.removeAt(0);
        SubSlider->SetSliderValue(SliderMaxValue, Color::rgb(BarColors[colorIndex]), CatchUpSeconds);
        // Wraps around, so the seventh refilled bar has the color of the first.
        colorIndex = (colorIndex + 1) % std::size(BarColors);
        overDamage = MainSlider->ApplySliderValue(overDamage);
        UpdateAllSlider(true);
    }
}

// ---- The score

void BossHpBarController::AddTotalDamage(int64_t damage, int64_t dividedValue) {
    // Drains the bars directly, beside UpdateHp, and leaves oldHp as it is. The overload for
    // BigNumber adds to the score only.
    if (BossCreature) UpdateDamage(MainSlider->ApplySliderValue(damage));
    AddScore(damage, dividedValue);
}
void BossHpBarController::AddTotalDamage(const BigNumber& damage, int64_t dividedValue) {
    AddScore(damage, dividedValue);
}

void BossHpBarController::AddScore(const BigNumber& damage, int64_t dividedValue) {
    // A hit of 300 with a dividedValue of 4 adds 1200; 1 or less adds the plain 300.
    TotalDamage = TotalDamage + (dividedValue >= 2 ? NumberCalculator::MultiplyNumberUsingIntArrayDecimal(
                                                         damage, Decimal(dividedValue))
                                                   : damage);
    const Ref<BreakTimeEffectController> effect = BreakTimeEffectController::Instance;
    // The score text swells with each hit only while the break effect runs.
    if (effect && effect->InBreak) startRoutine(ChangeTextScale());
    UpdateScore();
}

void BossHpBarController::UpdateScore() {
    if (GameManager::WaveEnd || !HasScore) return;
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const BattleType battle = stage ? stage->CurrentBattleType : BattleType::None;
    const auto multiply = NumberCalculator::MultiplyNumberUsingIntArray;
    // Starts from the whole damage each time, so the ratios below are applied once and don't build
    // up from hit to hit.
    BigNumber score = TotalDamage;

    WorldBossManager& worldBoss = *WorldBossManager::Instance;
    if (worldBoss.InWorldBoss) {
        if (battle == BattleType::WorldBoss && worldBoss.WorldBossData->ScorePerDamageRatio > 1) {
            score = multiply(score, worldBoss.WorldBossData->ScorePerDamageRatio);
        }
        // Handed over in any battle while InWorldBoss is set, but the ratio counts only in the
        // world boss battle itself.
        worldBoss.TotalScore = score;
        HpText->object().setActive(false);
    }
    const Ref<GuildBattleManager> guildBattle = GuildBattleManager::Instance;
    if (guildBattle && guildBattle->InRankBattle) {
        if (battle == BattleType::GuildBoss) {
            const GuildBattleData& rules = *guildBattle->RankBattleData;
            // The check also guards the division: a value of 100 scales the damage by 0.01, and 0
            // skips the step. This comes before GetTotalScoreByDamage, and the ratio after it.
            if (rules.DefaultDivideValue > 0) {
                score = multiply(score, 1 / static_cast<float>(rules.DefaultDivideValue));
            }
            score = guildBattle->GetTotalScoreByDamage(score);
            if (rules.ScorePerDamageRatio >= 1) score = multiply(score, rules.ScorePerDamageRatio);
        }
        guildBattle->TotalScore = score;
        HpText->object().setActive(false);
    }
    const std::string text = score.toText();
    // Up to seven characters, such as 1234567, go through NumberSpliter; from eight on,
    // CalculateNumber writes the text.
    TotalScoreText->text = text.size() < 8 ? NumberCalculator::NumberSpliter(text)
                                           : NumberCalculator::CalculateNumber(text, false);
}

Routine BossHpBarController::ChangeTextScale() {
    constexpr float Step = 0.02f, Large = 2.2f;
    for (float time = 0; time <= scaleTimer;) {
        time += Step;
        const float part = time / scaleTimer;
        // With scaleTimer at 0.1 and a linear blend, the scale runs 1.24, 1.48, 1.48, 1.24 and
        // back to 1. The halves switch at the middle of the time, so the text never reaches Large.
        TotalScoreText->object().setScale(time < scaleTimer / 2 ? blend(1, Large, part)
                                                                : blend(Large, 1, part));
        co_await Wait{Step};
    }
}
