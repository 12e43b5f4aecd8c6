/*
 * Checks what ResetDataManager does with the server's answers, and how remaining days and the next
 * reset are worked out from the time. Answers are JSON text given to ApplyAnswer, and their
 * effects are read back from GameRoot, AbyssManager and the passes. In the first test the answers
 * build on one another, so their order counts. The last test loads contents keys from inventory
 * records.
 */
#include "player/ResetDataManager.h"

#include "../TablesTest.h"
#include "core/base/Json.h"
#include "dungeons/AbyssManager.h"
#include "player/BaseItemDataContainer.h"
#include "player/ContentsKeyManager.h"
#include "player/ContentsResetData.h"
#include "player/LoginRecords.h"
#include "shop/BattlePassData.h"

namespace {
class ResetDataManagerTest : public TablesTest {
protected:
    static GameRoot& root() { return *GameRoot::instance; }
    static int64_t keys(int item) { return BaseItemDataContainer::GetItemCount(item); }
    // StartValue 70 and one taken index mark a pass that was not reset; a reset leaves 0 and an
    // empty list. The returned pointer shares its object with the dictionary, so later changes
    // show through it.
    static Shared<BattlePassUserData> addPass(BattlePassType type, bool isDaily, bool isDelayed) {
        Shared<BattlePassUserData> pass = New;
        pass->IsDailyReset = isDaily;
        pass->IsDelayClose = isDelayed;
        pass->StartValue = 70;
        pass->GetFreeIndex.add(1);
        root().userBattlePassDataDic.add(type, pass);
        return pass;
    }
};

TEST_F(ResetDataManagerTest, OnlyWhatTheServerResetBeginsAnew) {
    const auto daily = addPass(BattlePassType::Daily, true, false);
    const auto delayed = addPass(BattlePassType::Daily2, true, true);
    const auto growth = addPass(BattlePassType::Growth, false, false);
    ResetDataManager& resets = *ResetDataManager::instance;
    const auto bought = [] {
        root().PurchaseProductForResetDaily = {{5, 1}};
        root().PurchaseProductForResetWeekly = {{5, 1}};
        root().PurchaseProductForResetMonthly = {{5, 1}};
        AbyssManager::AbyssRewardAlreayGet = true;
    };
    // One digit each for daily, weekly and monthly purchases, then "a" while the abyss reward
    // counts as taken. "011a" thus means that the daily ones alone were cleared.
    const auto left = [] {
        return toText(root().PurchaseProductForResetDaily.count()) +
               toText(root().PurchaseProductForResetWeekly.count()) +
               toText(root().PurchaseProductForResetMonthly.count()) +
               (AbyssManager::AbyssRewardAlreayGet ? "a" : "");
    };

    bought();
    resets.ApplyAnswer("");
    EXPECT_EQ(resets.RecentTime, -1);
    // Without a reset flag the time is taken over, but the key data is ignored.
    resets.ApplyAnswer(R"({"recentTime":50,"updateKeyData":[{"key":9,"count":7}]})");
    EXPECT_EQ(resets.RecentTime, 50);
    EXPECT_EQ(left(), "111a");
    EXPECT_EQ(keys(9), 0);

    resets.ApplyAnswer(
        R"({"isDailyReset":1,"recentTime":60,"totalLoginCount":8,"updateKeyData":[{"key":9,"count":7},{"key":201,"count":7}]})");
    EXPECT_EQ(left(), "011a");
    EXPECT_EQ(keys(9), 7);
    EXPECT_EQ(root().AchieveUserLoginCount, 8);
    EXPECT_EQ(daily->GetFreeIndex.count(), 0);
    EXPECT_EQ(daily->StartValue, BigNumber(0));
    // A pass begins anew on a daily reset if IsDailyReset is set and IsDelayClose is not; these
    // two each miss one of the conditions.
    for (const auto& pass : {delayed, growth}) {
        EXPECT_EQ(pass->GetFreeIndex.count(), 1);
        EXPECT_EQ(pass->StartValue, BigNumber(70));
    }

    bought();
    // A flag of 0 is no reset, and a login count of 0 does not overwrite the 8. The weekly reset
    // also lifts the mark of the abyss reward.
    resets.ApplyAnswer(R"({"isWeeklyReset":1,"isMonthlyReset":0,"totalLoginCount":0})");
    EXPECT_EQ(left(), "101");
    EXPECT_EQ(root().AchieveUserLoginCount, 8);
    resets.ApplyAnswer(R"({"isMonthlyReset":1})");
    EXPECT_EQ(left(), "100");
}

TEST_F(ResetDataManagerTest, ADayThatHasBegunCounts) {
    ResetDataManager& resets = *ResetDataManager::instance;
    resets.SetRecentTime(0);
    // Days are rounded up: 86,400 seconds are one day, and one second more counts as two. Rounding
    // up also turns -90,000, a little over a day ago, into -1.
    const std::pair<int, int> cases[] = {{86'400, 1}, {86'401, 2}, {129'600, 2}, {-90'000, -1}};
    for (const auto& [moment, days] : cases) EXPECT_EQ(resets.RemainExpireDay(moment), days) << moment;
    // Both checks are strict, so at the exact moment neither the one for time left nor the one for
    // time passed is true.
    EXPECT_FALSE(resets.CheckExpireTime(0));
    EXPECT_TRUE(resets.CheckExpireTime(1));
    EXPECT_FALSE(resets.CheckTimeNotUseMore(0));
    EXPECT_TRUE(resets.CheckTimeNotUseMore(-1));
}

TEST_F(ResetDataManagerTest, ContentsResetAtTheirHour) {
    // Week numbers the days from Sunday as 0, so [1] is Monday and [0,3] is Sunday and Wednesday;
    // an empty list means daily.
    struct Case {
        const char* week;
        int hour;
        // The reset compares whole hours: at 05:40 it is still 05 of that day, and from 06:00 on
        // it is the next one. The end lies one hour after the reset hour, so 23 runs over into the
        // next date.
        const char *now, *reset, *end;
    };
    // 2026-01-05 is a Monday.
    const Case cases[] = {
        {"[]", 5, "2026-01-05 04:10", "2026-01-05 05", "2026-01-05 06"},
        {"[]", 5, "2026-01-05 06:10", "2026-01-06 05", "2026-01-05 06"},
        {"[1]", 5, "2026-01-05 05:40", "2026-01-05 05", "2026-01-05 06"},
        {"[1]", 5, "2026-01-05 06:00", "2026-01-12 05", "2026-01-05 06"},
        {"[1]", 5, "2026-01-05 07:10", "2026-01-12 05", "2026-01-05 06"},
        {"[1]", 5, "2026-01-04 20:00", "2026-01-05 05", "2026-01-05 06"},
        {"[1]", 5, "2026-01-06 05:00", "2026-01-12 05", "2026-01-12 06"},
        {"[0,3]", 23, "2026-01-05 00:00", "2026-01-07 23", "2026-01-08 00"},
    };
    for (const Case& each : cases) {
        auto schedule = fromJson<ContentsResetData>(std::string("{\"Week\":") + each.week + "}");
        schedule.StartTime = each.hour;
        Clock::set(*parseDate(each.now));
        EXPECT_EQ(toText(schedule.GetNextResetDay(), "yyyy-MM-dd HH"), each.reset) << each.now;
        EXPECT_EQ(toText(schedule.GetNextEndOnRewardDay(), "yyyy-MM-dd HH"), each.end) << each.now;
    }
}

TEST_F(ResetDataManagerTest, TheLastRecordOfAKeyCounts) {
    // The second Lab_Key record replaces the first instead of adding to it, an unreadable count
    // becomes 0, and Ember_Moss, which is no contents key, is left out.
    const auto records = fromJson<List<Shared<DBItemInstance>>>(
        R"([{"ItemId":"Lab_Key","Count":"2","InstanceId":"a"},{"ItemId":"Lab_Key","Count":"3000000000"},{"ItemId":"Raid_Key","Count":"?"},{"ItemId":"Ember_Moss","Count":"4"}])");
    ContentsKeyManager().ContentsKeyDictionaryWithServerData(records);
    EXPECT_EQ(keys(9), 3'000'000'000);
    EXPECT_EQ(keys(2), 0);
    EXPECT_FALSE(root().userContentsKeyDic.contains(201));
    for (const auto& [index, held] : root().userContentsKeyDic) {
        EXPECT_TRUE(root().ContenstsKeyDataDic.contains(index)) << "a key without limits: " << index;
    }
}
}  // namespace
