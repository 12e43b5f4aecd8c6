/*
 * Covers boosters, items that raise a value for a limited time or for good. Adding one as an item
 * starts or prolongs it and renews the sums kept per type and target; login records are read first
 * and count once ActiveTotalBooster() has run. The sums are stored, so the passing of time alone
 * doesn't change them. Clock is set by the tests, which keeps the remaining times exact.
 */
#include "../TablesTest.h"
#include "core/DateTimeCalculater.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterData.h"
#include "player/BoosterDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/LoginRecords.h"
#include "player/RewardReasonType.h"

namespace {
// Rows of the booster table. For gold, the half-hour one is worth 500, the two-hour one 1000 and
// the charm 200.
constexpr int HalfHourGold = 501, TwoHoursGold = 502, HalfHourStones = 503, Charm = 506;

class BoosterTest : public TablesTest {
protected:
    static BoosterDataContainer& boosters() { return *GameRoot::instance->BoosterManager; }
    static BoosterData& booster(int index) { return *boosters().BoosterDataDic.at(index); }
    static int gold() { return boosters().GetBoosterValue(BoosterType::BonusCurrency, "Gold"); }
    static void add(int index, int count) {
        BaseItemDataContainer::AddAndSubItem(index, count, false, RewardReasonType::Mail);
    }
};

TEST_F(BoosterTest, ValuesOfOneTargetAddUpWhileTheyRun) {
    EXPECT_EQ(gold(), 0);
    add(HalfHourGold, 3);
    add(HalfHourStones, 1);
    // Three at once run three times as long, 5400 seconds, but the value is still that of one:
    // 500.
    EXPECT_EQ(booster(HalfHourGold).RemainExpireTime(), 3 * 1800);
    EXPECT_EQ(gold(), 500);
    add(HalfHourGold, 1);
    EXPECT_EQ(booster(HalfHourGold).RemainExpireTime(), 4 * 1800) << "a running one goes on longer";
    EXPECT_EQ(gold(), 500);
    add(TwoHoursGold, 1);
    EXPECT_EQ(gold(), 1500);

    Clock::set(DateTime(2026, 1, 5, 14, 1));
    EXPECT_EQ(gold(), 1500) << "sums change when a booster ends, not by themselves";
    // Ending one booster counts the sum anew. The half-hour one has run out by now as well, so 0
    // remains, not 500.
    boosters().InActiveBooster(TwoHoursGold);
    EXPECT_EQ(gold(), 0);
    add(HalfHourGold, 1);
    EXPECT_EQ(booster(HalfHourGold).RemainExpireTime(), 1800) << "an ended one begins anew";
    EXPECT_EQ(gold(), 500);
}

TEST_F(BoosterTest, SomeLastForEver) {
    EXPECT_FALSE(booster(Charm).IsActive());
    add(Charm, 1);
    // A second charm adds nothing: the value stays 200.
    add(Charm, 1);
    Clock::set(DateTime(2040, 1, 1));
    EXPECT_TRUE(booster(Charm).IsActive());
    EXPECT_EQ(gold(), 200);
}

TEST_F(BoosterTest, TheLoginBringsThoseThatStillRun) {
    const int64_t now = DateTimeCalculater::GetJavaScriptTimeSpanFromDateTime(Clock::local());
    const auto record = [](const std::string& code, const std::string& data) {
        Shared<DBItemInstance> item = New;
        item->ItemId = code;
        item->Data = data;
        return item;
    };
    // Of five records one counts: the first, still running. The others have ended, hold no
    // readable time, are empty or belong to an item that is no booster. The number after the
    // semicolon goes to ReadyServer.
    boosters().ApplyUserDBData({record("Booster_Gold_1", toText(now + 60) + ";5"),
                                record("Booster_Gold_2", toText(now - 60)), record("Booster_UpStone_1", "x"),
                                record("Booster_Charm", ""), record("Lab_Key", toText(now + 60))});
    EXPECT_EQ(booster(HalfHourGold).ReadyServer, 5);
    boosters().ActiveTotalBooster();
    EXPECT_EQ(gold(), 500);
    EXPECT_EQ(boosters().BoosterTypeDataDic.at(BoosterType::BonusCurrency).count(), 1);
}

TEST_F(BoosterTest, EveryTargetExists) {
    for (const auto& [index, booster] : boosters().BoosterDataDic) {
        const std::string& target = booster->Target;
        // The type decides what Target means: a currency code, the index of an item, or "None" for
        // the remaining types. A row whose type comes out as None fails, and the message shows its
        // text.
        switch (booster->EType()) {
            case BoosterType::BonusCurrency:
                EXPECT_TRUE(CurrencyCalculater::IsCurrencyCode(target)) << index << ": " << target;
                break;
            case BoosterType::BonusItem:
                EXPECT_TRUE(GameRoot::instance->ItemDic.contains(readInt(target))) << index << ": " << target;
                break;
            default:
                EXPECT_EQ(target, "None") << index;
                EXPECT_NE(booster->EType(), BoosterType::None) << index << ": " << booster->Type;
        }
    }
}
}  // namespace
