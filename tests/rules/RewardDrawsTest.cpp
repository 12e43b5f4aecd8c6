/*
 * Runs reward slots and weighted item groups from small hand-made tables to the rewards they
 * yield. The fixture keeps the generator, the tables, the resolved groups and the player's choice,
 * and each call builds a fresh RewardDraws over them. A group is first resolved, with nested
 * groups merged into it, and then drawn from. Several tests also count the random numbers taken,
 * since results repeat only if the same draws happen in the same order.
 */
#include "rules/RewardDraws.h"

#include <gtest/gtest.h>

#include <numeric>

namespace {
using enum EItemCategory;

class RewardDrawsTest : public testing::Test {
protected:
    using Entry = std::tuple<EItemCategory, const char*, int, int>;  // what, code, rate, count
    // Fills one group table. A code may name a group that is added later or not at all, because
    // names are looked up only when a group is resolved.
    void group(const char* key, std::initializer_list<Entry> entries) {
        List<Shared<ItemGroupData>> rows = New;
        for (const auto& [type, code, rate, count] : entries) {
            rows.add(make<ItemGroupData>(ItemGroupData{type == ItemGroup, type, code, rate, count, {}}));
        }
        groups.add(key, rows);
    }
    static RewardSlots slots(std::initializer_list<std::pair<int, int>> ratesAndCounts) {
        RewardSlots all = New;
        for (const auto& [rate, count] : ratesAndCounts)
            all.add(make<RewardData>(RewardData{Item, "A", count, rate}));
        return all;
    }
    // State carries over from call to call only through the fixture's members. The choice is
    // passed as a function, so it is read when needed.
    RewardDraws draws() {
        return RewardDraws(random, groups, resolved, [this](const std::string&) { return chosen; });
    }
    // Writes a resolved group as "code:rate" entries, which makes order and shares comparable in
    // one string.
    std::string resolvedText(const char* key) {
        const auto group = draws().GetTotalItemGroupTable(key);
        std::string text;
        for (const auto& entry : group->result)
            text += entry->ItemCode + ":" + std::to_string(entry->Rate) + " ";
        return text;
    }
    std::string drawn(const char* key) {
        std::string text;
        for (const auto& result : draws().GetItemGroupResultReward(*draws().GetTotalItemGroupTable(key))) {
            text += result->RewardItem + "x" + std::to_string(result->Count) + " ";
        }
        return text;
    }

    // random is built from source, and members are constructed in the order of declaration, so
    // source must stay first.
    FgRandom source{1};
    Draws<FgRandom> random{source};
    ItemGroupTables groups = New;
    Dictionary<std::string, Shared<ItemGroupResultData>> resolved = New;
    List<std::string> chosen = New;
};

TEST_F(RewardDrawsTest, SlotsWinByTheirChanceAndTheBonus) {
    EXPECT_TRUE(RewardDraws::AllRewardAlwaysGet(New));
    // Both slots reach the full rate of 1000, and the count is multiplied: 2 * 3 = 6.
    const auto always = RewardDraws::AddAlwaysResultList(slots({{1000, 2}, {1500, 1}}), 3);
    EXPECT_EQ(always[0]->Count, 6);
    const auto wins = [&](int rate, int64_t bonus) {
        return draws().AddTotalResultList(slots({{rate, 1}}), 2000, bonus).count();
    };
    EXPECT_EQ(wins(0, 0), 0);
    EXPECT_EQ(wins(1000, 0), 2000);
    // The bonus is in thousandths of the rate: 800 * 1.5 = 1200 is over 1000 and wins every time,
    // while 400 * 1.5 = 600 wins about 1200 of 2000.
    EXPECT_EQ(wins(800, 500), 2000);
    EXPECT_NEAR(wins(400, 500), 1200, 80);
}

TEST_F(RewardDrawsTest, ASlotTakesOneNumberEvenWithoutAnyChance) {
    // Starts from the same seed as the fixture and takes two numbers by hand. The last comparison
    // fails if the slot with rate 0 skipped its draw.
    FgRandom same{1};
    draws().AddTotalResultList(slots({{0, 1}, {500, 1}}), 1, 0);
    Draws<FgRandom> other(same);
    other.Random1000000(0);
    other.Random1000000(0);
    EXPECT_EQ(random.RandomRange(0, 1'000'000), other.RandomRange(0, 1'000'000));
}

TEST_F(RewardDrawsTest, GroupsOfCountOneBecomePartOfTheirGroup) {
    group("plain", {{Item, "A", 1, 1}, {Item, "B", 3, 1}});
    group("inner", {{Item, "X", 1, 1}, {Item, "Y", 1, 1}});
    // The weights add up to 5, including the 1 of the group that does not exist. inner has 2 of 5
    // = 40, split into 20 and 20, and Z has 40. The share of "gone" is dropped and not spread over
    // the others, so the rates add up to 80.
    group("outer",
          {{ItemGroup, "inner", 2, 1}, {Item, "Z", 2, 1}, {Item, "never", 0, 1}, {ItemGroup, "gone", 1, 1}});
    // With a count of 3 the group is not merged but stays an entry to be drawn from three times.
    group("thrice", {{ItemGroup, "inner", 1, 3}});
    EXPECT_EQ(resolvedText("plain"), "A:25 B:75 ");
    EXPECT_EQ(resolvedText("outer"), "X:20 Y:20 Z:40 never:0 ");
    EXPECT_EQ(resolvedText("thrice"), "inner:10 ");
    // Which of X and Y comes out is left to chance, so only the sum of the counts is fixed.
    int count = 0;
    for (const auto& result : draws().GetItemGroupResultReward(*draws().GetTotalItemGroupTable("thrice"))) {
        count += result->Count;
    }
    EXPECT_EQ(count, 3);
}

TEST_F(RewardDrawsTest, BrokenGroupsGiveSomethingSoundWithoutEnd) {
    // Groups that contain themselves must not recurse forever. With count 1 they resolve to a
    // fallback weapon; with count 2 they yield nothing.
    group("itself", {{ItemGroup, "itself", 1, 1}});
    group("twice", {{ItemGroup, "twice", 1, 1}, {ItemGroup, "twice", 1, 1}});
    group("again", {{ItemGroup, "again", 1, 2}});
    group("weightless", {{Item, "A", 0, 1}});
    group("emptied", {{Item, "A", 0, 1}, {ItemGroup, "gone", 1, 1}});
    EXPECT_EQ(resolvedText("itself"), "Weapon_1_1_1:10 ");
    EXPECT_EQ(resolvedText("twice"), "Weapon_1_1_1:10 ");
    EXPECT_EQ(drawn("again"), "");
    // A copy of the generator's state, to show below that groups without any weight and missing
    // groups give nothing and draw nothing.
    FgRandom before = source;
    EXPECT_EQ(drawn("weightless"), "");
    EXPECT_EQ(drawn("emptied"), "");
    EXPECT_EQ(drawn("missing"), "");
    EXPECT_EQ(before.NextInt(0, 1'000'000), source.NextInt(0, 1'000'000));  // took no number
}

TEST_F(RewardDrawsTest, PickUpsGiveWhatThePlayerChose) {
    group("wish", {{PickUp, "Sword", 1, 1}});
    // Without a choice the fallback weapon is given. After one is made the next draw must follow
    // it, although the resolved groups are kept between the calls.
    EXPECT_EQ(drawn("wish"), "Weapon_1_1_1x1 ");
    chosen.add("Weapon_3_1_1");
    EXPECT_EQ(drawn("wish"), "Weapon_3_1_1x1 ");
}

TEST(RewardResult, CountsBigAmountsAndWritesThem) {
    // Amounts of the same currency are added, and the sent form joins kind, code and amount with
    // bars.
    const auto gold = RewardResult::Of(Currency, "Gold", 1'000'000'000);
    gold->AddCount(*RewardResult::Of(Currency, "Gold", 5));
    EXPECT_EQ(gold->GetSendServerForm(), "1|Gold|1000000005");
    // The amount of a currency is not found in Count, which is 0 even though the form carries
    // 1000000005.
    EXPECT_EQ(gold->Count, 0);
    const auto item = RewardResult::Of(Item, "Weapon_1_1_1", 1500);
    EXPECT_EQ(item->GetSendServerForm(), "2|Weapon_1_1_1|1500");
    EXPECT_FALSE(item->NeedUseArrData());
}
}  // namespace
