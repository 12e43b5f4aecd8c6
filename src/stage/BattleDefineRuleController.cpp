/*
 * Runs the clock of a dungeon battle and decides when it is over. SetDungeonUI stores the rules,
 * then repeated calls of UpdateDungeonUI refresh the timer, the messages and the rank and test for
 * the end. EndBattle passes the result to CampaignDungeonManager, sets GameManager::WaveEnd and
 * resets the rules, so further updates do nothing until new rules are set.
 */
#include "stage/BattleDefineRuleController.h"

#include "core/GameManager.h"
#include "core/Timer.h"
#include "dungeons/WorldBossManager.h"
#include "platform/Label.h"
#include "platform/SceneObject.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/GrowthDungeonManager.h"
#include "stage/KillCountController.h"
#include "ui/CenterMessage.h"
#include "ui/LocalizationTextManager.h"
#include "ui/SpriteSelecter.h"
#include "ui/UIHelper.h"
#include "ui/UIManager.h"

namespace {
// Remaining times in ms that open a message. They are compared for equality, so a full look has to
// fall exactly on one of them.
constexpr int64_t AlramTime[] = {30'000, 10'000, 5'000, 4'000, 3'000, 2'000, 1'000};
constexpr int64_t LastSeconds = 10'000;
constexpr int FullStep = 5;  // only every so many calls look at everything
constexpr float PulseTime = 0.1f;

/// Battles that are lost when their time is over; the others end with what was reached.
bool isLostByTime(BattleType type) {
    using enum BattleType;
    // EndBattle reads this to tell a defeat from a battle that simply stops.
    return type == Abyss || type == StarTower || type == Cave || type == ChapterOrdeal || type == JewelMine ||
           type == Lab;
}
}  // namespace

void BattleDefineRuleController::SetDungeonUI(BattleType type, int battleTime, int needKillCount) {
    BattleTypeInDungeon = type;
    EndBattleKillCount = needKillCount;
    OriginBattleTime = battleTime;
    CenterMsgOpenTime = type == BattleType::Growth || type == BattleType::GoldDungeon ? 0.5f : 1;
    StartDefaultTime();
}
void BattleDefineRuleController::StartDefaultTime() {
    ShowTime(OriginBattleTime, false);
}
void BattleDefineRuleController::ResetController() {
    // None is what makes UpdateDungeonUI return early; -1 switches the goal of kills off. The kill
    // counter and UpdateCount stay as they are.
    BattleTypeInDungeon = BattleType::None;
    EndBattleKillCount = -1;
    OriginBattleTime = 0;
    AlramKey = "GROWTH_REMAINTIME";
    CenterMsgOpenTime = 1;
    OldRank = GRankName::None;
}

void BattleDefineRuleController::UpdateDungeonUI(bool forcedUpdate) {
    if (BattleTypeInDungeon == BattleType::None || GameManager::WaveEnd) return;
    if (++UpdateCount < FullStep) {
        // Four calls out of five end here. A forced call still tests for the end, so the deciding
        // kill doesn't wait for the next full look.
        if (forcedUpdate && BattleEnd()) EndBattle();
        return;
    }
    UpdateCount = 0;
    const int64_t remaining = GetRemainTime();
    const bool isLast = remaining <= LastSeconds;
    ShowTime(remaining, isLast);
    if (std::find(std::begin(AlramTime), std::end(AlramTime), remaining) != std::end(AlramTime)) {
        CenterMessage::Open(
            LocalizationTextManager::instance->GetStringWithLocalKey(AlramKey, toText(remaining / 1000)),
            CenterMsgOpenTime);
    }
    const Ref<UIManager> ui = UIManager::Instance;
    // Pulses at whole seconds of the last ten: at 9000 but not at 8900.
    if (ui && isLast && remaining % 1000 == 0) ui->StartTextScaleControl(PulseTime);
    UpdateRankSprite();
    if (BattleEnd()) EndBattle();
}

void BattleDefineRuleController::ShowTime(int64_t remaining, bool isLast) {
    const Ref<UIManager> ui = UIManager::Instance;
    // Without a UI the battle goes on unseen; only the display is skipped.
    if (!ui || !ui->TimerText) return;
    ui->TimerText->text = UIHelper::GetRemainTimeForUITimer(remaining);
    ui->TimerText->color = isLast ? Color{1, 0, 0} : Color();
}

int64_t BattleDefineRuleController::GetRemainTime() const {
    // A battle of 60000 ms that started at 5000 has 45000 left at 20000. The result falls below 0
    // once the time is over.
    return OriginBattleTime + CampaignDungeonManager::Instance->StartTime -
           GameManager::MainTimer->GetCurrentTimeMs();
}
bool BattleDefineRuleController::HasReachedKills() const {
    // Both 0 and -1 mean there is no goal; otherwise a goal of 0 would be reached at once.
    return EndBattleKillCount > 0 && KillController &&
           KillController->GetNowGlobalKillCount() >= EndBattleKillCount;
}
bool BattleDefineRuleController::BattleEnd() const {
    return GetRemainTime() <= 0 || HasReachedKills() ||
           (BattleTypeInDungeon == BattleType::Growth &&
            GrowthDungeonManager::Instance->ClearGrowthDungeonRank());
}

void BattleDefineRuleController::EndBattle() {
    UpdateRankSprite();
    if (EndBattleKillCount >= 0 && KillController) KillController->UpdateGlobalKillCount();
    // Reached kills outweigh the clock: an Abyss battle at time 0 with 50 of 50 kills is won, with
    // 49 it is lost.
    const bool isLost = !HasReachedKills() && isLostByTime(BattleTypeInDungeon) && GetRemainTime() < 1;
    CampaignDungeonManager::Instance->EndCampaign(BattleTypeInDungeon, isLost);
    GameManager::WaveEnd = true;
    // Comes last, because it clears the type and the goal that the lines above read.
    ResetController();
}

void BattleDefineRuleController::UpdateRankSprite() {
    const Ref<UIManager> ui = UIManager::Instance;
    if (!ui || !ui->RankSelecter) return;
    const GRankName rank = BattleTypeInDungeon == BattleType::WorldBoss
                               ? WorldBossManager::Instance->GetGrowthDungeonRankForBattleDefineUI()
                           : BattleTypeInDungeon == BattleType::Growth
                               ? GrowthDungeonManager::Instance->GetGrowthDungeonRankForBattleDefineUI()
                               : GRankName::None;
    if (rank == GRankName::None && ui->isShown()) return ui->RankSelecter->object().setActive(false);
    // Needs the old and the new rank, so OldRank is replaced only after it. The pulse below then
    // runs just when the rank has changed.
    ui->UpdateNewBattleRank(OldRank, rank);
    if (rank == OldRank) return;
    OldRank = rank;
    ui->StartRankScaleControl(PulseTime);
}
