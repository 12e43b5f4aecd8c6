/*
 * Carries the server's reset answer into the client's data and open windows. ApplyAnswer stores
 * the answer's time, runs the daily, weekly and monthly resets whose flags are 1, and then hands
 * on login count and attendance. Each reset writes through GameRoot and refreshes windows only
 * after asking whether they are open. The two time methods at the end measure against RecentTime,
 * so what they return depends on the last time that was set.
 */
#include "player/ResetDataManager.h"

#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/base/Json.h"
#include "core/base/Numbers.h"
#include "dungeons/AbyssManager.h"
#include "dungeons/AbyssRewardWindow.h"
#include "player/UserBaseItemInventory.h"
#include "quests/AchieveRequire.h"
#include "quests/AchieveWindow.h"
#include "quests/AttendanceDataContainer.h"
#include "quests/EventBingoWindow.h"
#include "quests/EventDataContainer.h"
#include "quests/QuestContainer.h"
#include "quests/QuestData.h"
#include "quests/UserAttendanceData.h"
#include "shop/BattlePassData.h"
#include "shop/BattlePassWindow.h"
#include "shop/HotDealWindow.h"
#include "shop/ProductWindow.h"
#include "shop/PurchaseProductWinodw.h"
#include "shop/ShopWindow.h"
#include "social/GuildDataContainer.h"
#include "ui/UIManager.h"

void ResetKeyData::describe(Shape& shape) {
    shape.FIELDS(key, count);
}
void ResetPacketData::describe(Shape& shape) {
    shape.FIELDS(isDailyReset, isWeeklyReset, isMonthlyReset, recentTime, totalLoginCount, updateKeyData,
                 attendanceInfo);
}

namespace {
/// At the title there are no windows yet.
bool isOpen(windowType type) {
    // The null test has to come first. Callers rely on a true result before they touch a window's
    // own Instance.
    return UIManager::Instance && UIManager::Instance->IsWindowOpened(type);
}

void refreshProductWindows() {
    if (isOpen(windowType::HotDealWindow)) HotDealWindow::Instance->RefreshProductComponent();
    if (isOpen(windowType::ProductWindow)) ProductWindow::Instance->RefreshWindow();
    if (isOpen(windowType::PurchaseProductWindow)) PurchaseProductWinodw::Instance->RefreshWindow();
}
void refreshShop() {
    // With selectShop at 0 the shop's components are left alone even if the shop is open. The
    // product windows are refreshed in either case.
    if (isOpen(windowType::shop) && ShopWindow::Instance->selectShop != 0) {
        ShopWindow::Instance->RefreshProductComponent();
    }
    refreshProductWindows();
}

/// What the counter that a pass follows has come to.
int64_t passCounter(const std::string& name) {
    struct Counter {
        const char* name;
        AchieveRequireType type;
        const char* condition;
    };
    using enum AchieveRequireType;
    // Columns are the pass's counter name, the requirement type and its condition.
    // "WeaponGachaCount", for instance, asks GachaCount with the condition "Weapon".
    static constexpr Counter counters[] = {{"MonsterKill", Chapter, "All"},
                                           {"WeaponGachaCount", GachaCount, "Weapon"},
                                           {"SkillGachaCount", GachaCount, "Skill"},
                                           {"PickUpSkillGachaCount", GachaCount, "PickUpSkill"}};
    for (const Counter& counter : counters) {
        if (name != counter.name) continue;
        Shared<RequireDatas> requirement = New;
        requirement->RequireType = counter.type;
        requirement->condition = counter.condition;
        return AchieveRequire::Instance->CheckAchieveProcess(nameOf(counter.type), {requirement});
    }
    // A name outside the table yields 0, so a pass that follows such a counter gets 0 as its
    // StartValue.
    return 0;
}
}  // namespace

void ResetDataManager::ApplyAnswer(const std::string& json) {
    if (json.empty()) return;
    const auto answer = fromJson<ResetPacketData>(json);
    // Stored before the resets run, so expiry checks made during them already use the new time. An
    // answer with no reset flag still moves the time on.
    SetRecentTime(answer.recentTime);
    // The three flags are tested independently, so one answer can run all three resets, in the
    // order day, week, month.
    if (answer.isDailyReset == 1) {
        DebugLog::Log("일일 데이터 세팅 진행");
        ResetDailyData(answer.updateKeyData);
    }
    if (answer.isWeeklyReset == 1) {
        DebugLog::Log("주간 데이터 세팅 진행");
        ResetWeeklyData();
    }
    if (answer.isMonthlyReset == 1) {
        DebugLog::Log("월간 데이터 세팅 진행");
        ResetMonthlyData();
    }
    GameRoot& root = *GameRoot::instance;
    // The test keeps an answer without a count from overwriting the known total with 0.
    if (answer.totalLoginCount != 0) root.AchieveUserLoginCount = answer.totalLoginCount;
    if (!answer.attendanceInfo.isEmpty()) {
        root.AttendanceManager->ReadyToNewAttendanceData(answer.attendanceInfo);
    }
}

void ResetDataManager::ResetDailyData(const List<Shared<ResetKeyData>>& keys) {
    GameRoot& root = *GameRoot::instance;
    const Ref<UIManager> windows = UIManager::Instance;
    for (const Shared<ResetKeyData>& key : keys) {
        // The server's count replaces the held one and is not added to it: with 1 held and 3 sent,
        // the player has 3. Keys that the player's dictionary lacks are skipped.
        if (const auto* held = root.userContentsKeyDic.find(key->key)) (*held)->Count = key->count;
    }
    if (root.GuildManager) {
        if (windows) root.GuildManager->GetGuildDBData(nullptr, true);
        root.GuildManager->TodayAttendance = false;
    }
    for (const auto& [type, pass] : root.userBattlePassDataDic) {
        // Passes that do not renew daily, and those with IsDelayClose set, keep their start value
        // and both index collections.
        if (!pass->IsDailyReset || pass->IsDelayClose) continue;
        // The counter itself keeps running, so its present total becomes the new start. If it
        // stands at 1200, StartValue becomes 1200.
        pass->StartValue = passCounter(pass->SaveCheckStartData);
        pass->GetFreeIndex = New;
        pass->GetPurchaseIndex = New;
    }
    if (isOpen(windowType::BattlePass)) BattlePassWindow::Instance->UpdateComponentList();
    root.PurchaseAdsGacha = New;
    root.QuestManager->ResetQuestData(EResetType::Daily);
    if (isOpen(windowType::EventBingoWindow)) EventBingoWindow::Instance->SortMissionList();
    root.EventManager->ResetEventData();
    if (windows) windows->UpdateEventButtonAtDailyReset();
    // Renewed before the shop and product windows are refreshed below, so they are drawn over the
    // new record.
    root.PurchaseProductForResetDaily = New;
    // The data resets stand above this return because they must also happen while there is no
    // UIManager. What follows concerns windows alone.
    if (!windows) return;
    if (isOpen(windowType::shop)) ShopWindow::Instance->RefreshShopProductCompontent();
    refreshProductWindows();
    windows->UpdateNewUserBattlePass();
    windows->UpdateBenefitIcon();
}

void ResetDataManager::ResetWeeklyData() {
    GameRoot& root = *GameRoot::instance;
    root.QuestManager->ResetQuestData(EResetType::Weekly);
    if (isOpen(windowType::achieve)) AchieveWindow::Instance->RefreshWeeklyPanel();
    // Cleared before the reward window sets its button, which would otherwise be set while the old
    // flag still stands.
    AbyssManager::AbyssRewardAlreayGet = false;
    if (isOpen(windowType::AbyssReward)) AbyssRewardWindow::Instance->SetRewardButtonState();
    root.PurchaseProductForResetWeekly = New;
    if (UIManager::Instance) root.GuildManager->UserGuildData->contribution = 0;
    refreshShop();
}

void ResetDataManager::ResetMonthlyData() {
    GameRoot& root = *GameRoot::instance;
    root.QuestManager->ResetQuestData(EResetType::Monthly);
    // Has to precede refreshShop, for the same reason as in the daily and weekly resets.
    root.PurchaseProductForResetMonthly = New;
    refreshShop();
}

bool ResetDataManager::CheckTimeNotUseMore(int expireTime) const {
    DebugLog::Log("남은 시간 - " + toText(expireTime) + "/" + toText(RecentTime));
    // The comparison is strict. When expireTime equals RecentTime, both this method and
    // CheckExpireTime return false.
    return expireTime < RecentTime;
}
int ResetDataManager::RemainExpireDay(int expireTime) const {
    // Going to double first avoids int overflow in the subtraction and keeps the fraction for
    // ceil. With RecentTime 1000, an expireTime of 87400 gives 1 day and 87401 gives 2; an equal
    // time gives 0, and one more than a day past gives a negative number.
    return toInt(std::ceil((double(expireTime) - RecentTime) / 86'400));
}
