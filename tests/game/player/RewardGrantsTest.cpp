/*
 * Checks how hero stats, boosters and deaths change a reward, depending on the reason it is given
 * for. Each grant goes through RewardManager, and the tests compare what the player holds before
 * and after. RewardManager also keeps running lists of what was gained, and these are checked
 * against the sum of the grants.
 */
#include "../battle/FieldTest.h"
#include "boot/BackendConnect.h"
#include "core/base/Json.h"
#include "player/BaseItemDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/LoginRecords.h"
#include "player/RewardManager.h"

namespace {
using enum RewardReasonType;

/// What the hero and the boosters add to rewards.
class RewardGrantsTest : public FieldTest {
protected:
    static void boost(const char* booster) { BaseItemDataContainer::AddAndSubItem(booster, 1, false, Mail); }
    /// How much more the player has after 1000 of a currency.
    static std::string gain(ECurrncyType type, RewardReasonType reason) {
        auto& held = BackendConnect::instance->userCurrencyDic;
        // A copy taken before the grant, so that the result is the gain alone, whatever earlier
        // steps of the test have paid out.
        const BigNumber before = held.at(type);
        RewardManager::GiveCurrencyReward(nameOf(type), 1000, reason);
        return (held.at(type) - before).toText();
    }
    static int64_t gain(const char* item, int count, RewardReasonType reason) {
        const int64_t before = BaseItemDataContainer::GetItemCount(item);
        RewardManager::GiveItemReward(item, count, reason, nullptr, nullptr);
        return BaseItemDataContainer::GetItemCount(item) - before;
    }
};

TEST_F(RewardGrantsTest, BattlesPayWithBoosterThenStatThenPenalty) {
    boost("Booster_Gold_1");
    // Stats count in thousandths: 250 turns 1000 stones into 1250. So 200 adds a fifth, and 1800
    // gold is 1500 after the booster times 1.2. With DeadCount at 5 the same gold is halved to
    // 900.
    setHeroStat(StatType::BonusGoldPercent, 200);
    setHeroStat(StatType::BonusWeaponUpStonePercent, 250);
    EXPECT_EQ(gain(ECurrncyType::Gold, ChapterMonsterDrop), "1800");
    Player::DeadCount = 5;
    EXPECT_EQ(gain(ECurrncyType::Gold, ClearReward), "900");
    EXPECT_EQ(gain(ECurrncyType::Gold, Mail), "1000");
    // This is 1800 + 900; the 1000 from the mail are left out. Gold has this total of its own and
    // does not appear in CurrencyRewardList.
    EXPECT_EQ(*RewardManager::GoldReward, BigNumber(2700));
    EXPECT_EQ(gain(ECurrncyType::UpStone, ChapterMonsterDrop), "1250");
    EXPECT_EQ(gain(ECurrncyType::Gem_Free, ChapterMonsterDrop), "1000");
    EXPECT_EQ(RewardManager::CurrencyRewardList->at("UpStone"), BigNumber(1250));
    EXPECT_EQ(RewardManager::CurrencyRewardList->at("Gem_Free"), BigNumber(1000));
    EXPECT_FALSE(RewardManager::CurrencyRewardList->contains("Gold"));
}

TEST_F(RewardGrantsTest, MonstersDropMoreStonesByBoosterAndStat) {
    setHeroStat(StatType::BonusSkillUpStonePercent, 250);
    // 10 times 1.25 is 12.5, which is rounded up to 13. The stat works on monster drops and leaves
    // the other two reasons at 10.
    EXPECT_EQ(gain("SkillUpStone_1", 10, ChapterMonsterDrop), 13);
    EXPECT_EQ(gain("SkillUpStone_1", 10, ClearReward), 10);
    EXPECT_EQ(gain("SkillUpStone_1", 10, Mail), 10);
    boost("Booster_Insight_1");
    EXPECT_EQ(gain("SkillUpStone_1", 10, ChapterMonsterDrop), 25);
    EXPECT_EQ(gain("SkillUpStone_2", 10, ChapterMonsterDrop), 13) << "the booster is for the small ones";
    // The 10 from the mail were received but are not counted among the gains.
    EXPECT_EQ(RewardManager::ItemRewardList->at("SkillUpStone_1"), 13 + 10 + 25);
}

TEST_F(RewardGrantsTest, ExperienceGoesToTheHeroAlone) {
    setHeroStat(StatType::BonusExpPercent, 500);
    const auto rewards = RewardManager::MakeRewardsUsingCallBackData("9-Exp-5000|2-ExpPotion_1-2");
    const auto granted = RewardManager::GiveReward(rewards, Mail, nullptr, nullptr, true);
    EXPECT_EQ(*Player::CurrentExp, BigNumber(6000));
    EXPECT_EQ(granted.count(), 1);
}

TEST_F(RewardGrantsTest, EachStoneTakesTheNextOptionsOfTheServer) {
    GameRoot::instance->ItemDic = {
        {7, fromJson<Shared<ItemData>>(R"({"Index":7,"ItemCode":"Stone","ItemType":"SkillStone"})")}};
    // The two rewards ask for 2 + 1 stones and the server sends options for four. They are used up
    // from the front, so "a" to "c" are gone and "d" is left.
    const auto answer = RewardManager::GetServerResultReward(
        R"(2-Stone-2|2-Stone-1#{"SkillStoneList":[{"ItemIndex":7,"InstanceID":"a"},{"ItemIndex":7,"InstanceID":"b"},{"ItemIndex":7,"InstanceID":"c"},{"ItemIndex":7,"InstanceID":"d"}]})");
    const auto granted =
        RewardManager::GiveReward(answer.RewardList, Mail, answer.ServerStone, answer.ServerJewel, false);
    EXPECT_EQ(granted[0]->Count, 3);
    ASSERT_EQ(answer.ServerStone.at(7).count(), 1);
    EXPECT_EQ(answer.ServerStone.at(7)[0]->InstanceID, "d");
}
}  // namespace
