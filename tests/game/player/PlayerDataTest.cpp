/*
 * Checks how the player's state is loaded, changed and stored again: items, currencies, rewards,
 * character records, dungeon clears, client saves and the account table. The fixture starts from
 * an empty inventory and seeds the shared random source with 1, so that draws can be repeated. The
 * tests then call the game classes and read the outcome back through GameRoot, BackendConnect and
 * the static helpers. That state is global, so the order of calls inside a test matters: many
 * expectations count on the amounts left by the lines above them.
 */
#include "../TablesTest.h"
#include "boot/BackendConnect.h"
#include "core/DateTimeCalculater.h"
#include "core/NumberCalculator.h"
#include "core/Probability.h"
#include "core/base/Json.h"
#include "growth/equipment/BulletDataContainer.h"
#include "player/AccountData.h"
#include "player/BaseItemDataContainer.h"
#include "player/CharData.h"
#include "player/CharacterDataContainer.h"
#include "player/ClearDungeonDataContainer.h"
#include "player/ClientUserDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemBreakTable.h"
#include "player/LoginRecords.h"
#include "player/RewardManager.h"
#include "player/UserBaseItemInventory.h"

#include <sys/ptrace.h>
#include <sys/wait.h>

#include <csignal>

namespace {
class PlayerDataTest : public TablesTest {
protected:
    PlayerDataTest() {
        login("[]");
        Probability::GetSeedProbability().SetSeedNumber(1);
    }
    // Replaces the whole item dictionary instead of adding to it, so a second login in a test
    // drops what the first one held.
    void login(const std::string& inventory) {
        root().userBaseItemDataDic = BaseItemDataContainer::SetUpUserBaseItemDataDic(
            fromJson<List<Shared<DBItemInstance>>>(inventory));
    }
    static GameRoot& root() { return *GameRoot::instance; }
    static std::string amount(ECurrncyType type) {
        return CurrencyCalculater::GetUserCurrencyToCalculateObject(type).toText();
    }
    // Joins the server forms with semicolons, as in "1|Gold|2000000000;2|Ember_Moss|5", so one
    // comparison checks type, code, count and order together.
    static std::string textOf(const List<Shared<RewardResult>>& results) {
        std::string text;
        for (const auto& result : results) text += (text.empty() ? "" : ";") + result->GetSendServerForm();
        return text;
    }
};

TEST_F(PlayerDataTest, EveryItemHasAnEntryAndKeepsLargeCounts) {
    // The count comes as text and lies above the 32-bit limit of 2,147,483,647, so it has to be
    // read into 64 bits.
    login(R"([{"ItemId":"Ember_Moss","Count":"5000000000","InstanceId":"a"},{"ItemId":"Gone","Count":"1"}])");
    const UserBaseItemInventory& moss = *root().userBaseItemDataDic.at(201);
    EXPECT_EQ(moss.Count, 5'000'000'000);
    EXPECT_EQ(moss.InstanceId, "a");
    EXPECT_EQ(moss.Icon, "Ember_Moss");
    // 502 and 203 are not in the JSON above, yet both have an entry, the latter with a count of
    // zero. 10111, the weapon a new character wears, gets none.
    EXPECT_EQ(root().userBaseItemDataDic.at(502)->Icon, "Booster_Gold_1");
    EXPECT_EQ(root().userBaseItemDataDic.at(203)->Count, 0);
    EXPECT_FALSE(root().userBaseItemDataDic.contains(10111));
    // Added by index 203 and read back by code, both ways must reach the same count. HasItem asks
    // for at least the given amount, so 4 held do not cover 5.
    EXPECT_TRUE(BaseItemDataContainer::AddAndSubItem(203, 4, false, RewardReasonType::Mail));
    EXPECT_EQ(BaseItemDataContainer::GetItemCount("Feather_Phoenix"), 4);
    EXPECT_FALSE(BaseItemDataContainer::HasItem("Feather_Phoenix", "5"));
}

TEST_F(PlayerDataTest, ByCodeACostumeIsOnlyCounted) {
    // Index 9 is Lab_Key. It is zeroed first so that the 2 added below are its whole count.
    root().userContentsKeyDic.at(9)->Count = 0;
    for (const char* code : {"Costume_1", "Lab_Key"})
        EXPECT_TRUE(BaseItemDataContainer::AddAndSubItem(code, 2, false, RewardReasonType::Mail)) << code;
    // The costumes are counted in entry 21001, but GetItemCount still answers 0 for their code.
    EXPECT_EQ(root().userBaseItemDataDic.at(21001)->Count, 2);
    EXPECT_EQ(BaseItemDataContainer::GetItemCount("Costume_1"), 0);
    EXPECT_EQ(BaseItemDataContainer::GetItemCount("Lab_Key"), 2);
    // False does not mean that nothing happened: RewardGrantsTest switches its boosters on with
    // this same call.
    EXPECT_FALSE(BaseItemDataContainer::AddAndSubItem("Booster_Gold_1", 1, false, RewardReasonType::Mail));
}

TEST_F(PlayerDataTest, CodesKnowWhatTheyAre) {
    const std::pair<const char*, EItemCategory> cases[] = {{"Gold", EItemCategory::Currency},
                                                           {"Weapon_Any", EItemCategory::ItemGroup},
                                                           {"Exp", EItemCategory::Exp},
                                                           {"Lab_Key", EItemCategory::Item},
                                                           {"nonsense", EItemCategory::None}};
    for (const auto& [code, category] : cases)
        EXPECT_EQ(BaseItemDataContainer::CodeToEItemCategory(code), category) << code;
    const auto& broken = root().ItemBreakDic.at(10121).at(0)->ResultItemList();
    EXPECT_EQ(textOf(broken), "1|UpStone|200");
}

TEST_F(PlayerDataTest, GemsPayBoughtOnesFirst) {
    GemCalculater::AddGem(100, false, false);
    GemCalculater::AddGem(30, false, true);
    EXPECT_FALSE(CurrencyCalculater::SubtractionUserCurrency(ECurrncyType::Gem_Pay, 50));
    // The total is 100 free and 30 bought gems. A price of 50 uses up the 30 bought ones and takes
    // 20 free ones, which leaves 80. Asking for 50 from Gem_Pay alone failed above, since the free
    // gems do not help out there.
    EXPECT_TRUE(CurrencyCalculater::SubtractionUserCurrency(ECurrncyType::Gem_Total, 50));
    EXPECT_EQ(BackendConnect::instance->userCurrencyDic.at(ECurrncyType::Gem_Pay), BigNumber(0));
    EXPECT_EQ(amount(ECurrncyType::Gem_Free), "80");
    // 81 is one more than is held, and 3,000,000,000 does not fit into 32 bits. Both must be
    // refused without changing the balance, as the total of 80 shows afterwards.
    for (const char* price : {"81", "3000000000"})
        EXPECT_FALSE(CurrencyCalculater::SubtractionUserCurrency("Gem_Free", price)) << price;
    EXPECT_EQ(amount(ECurrncyType::Gem_Total), "80");
    EXPECT_TRUE(BaseItemDataContainer::HasItem("Gem_Total", "80"));
}

TEST_F(PlayerDataTest, GoldOutgrowsEveryInteger) {
    // Twenty nines are more than an unsigned 64-bit integer holds, so the amount must stay a
    // BigNumber from parsing to printing. The refused price below is larger than the balance by
    // exactly one.
    CurrencyCalculater::AddUserCurrency(
        ECurrncyType::Gold, NumberCalculator::StringNumberToInt("99999999999999999999"), false, false);
    CurrencyCalculater::AddUserCurrency(ECurrncyType::Gold, 1'500'000'000);
    EXPECT_EQ(amount(ECurrncyType::Gold), "100000000001499999999");
    EXPECT_FALSE(CurrencyCalculater::SubtractionUserCurrency("Gold", "100000000001500000000"));
    RewardManager::GiveCurrencyReward("Gold2", 5, RewardReasonType::Shop);
    EXPECT_EQ(amount(ECurrncyType::Gold), "100000000006499999999") << "a unit of a billion";
    // 만 is the Korean unit of ten thousand: 12,345 splits into 1 of that unit and a rest of 2,345,
    // joined here with the unit first.
    const CurrencyDisplay shown = CurrencyCalculater::ApplyCurrencyText(12'345);
    EXPECT_EQ(shown.firstRange + toText(shown.firstValue) + shown.secondRange + toText(shown.secondValue),
              "만12345");
}

TEST_F(PlayerDataTest, RewardsReachTheirOwnersAndComeBackByCode) {
    // Parts are split at "|" and their fields at "-". Of the seven parts "x-B-2" has no numeric
    // type and "2-C" has no count, so five remain.
    const auto rewards = RewardManager::MakeRewardsUsingCallBackData(
        "1-Gold-2000000000|2-Ember_Moss-2|x-B-2|2-C|1-Nothing-5|2-Ember_Moss-3|4-Mail-1");
    EXPECT_EQ(rewards.count(), 5);
    const auto granted = RewardManager::GiveReward(rewards, RewardReasonType::Mail, nullptr, nullptr, false);
    // The two moss rewards, 2 and 3, are merged into one of 5 at the place of the first. The mail
    // is parsed but not reported as granted, while the unknown currency is.
    EXPECT_EQ(textOf(granted), "1|Gold|2000000000;2|Ember_Moss|5;1|Nothing|5");
    EXPECT_EQ(amount(ECurrncyType::Gold), "2000000000");
    EXPECT_EQ(BaseItemDataContainer::GetItemCount(201), 5);
    // Rewards given for the reason Mail are not noted in the list of gained items.
    EXPECT_TRUE(RewardManager::ItemRewardList->isEmpty());
}

TEST_F(PlayerDataTest, TheSameSeedDrawsTheSameRewards) {
    const auto draw = [] {
        // Seeding inside the lambda restarts the sequence for each run; otherwise the second run
        // would go on where the first one stopped.
        Probability::GetSeedProbability().SetSeedNumber(77);
        std::string text;
        for (int i = 0; i < 50; ++i) {
            text += textOf(RewardManager::CalculateAndGiveReward(1003, RewardReasonType::ClearReward)) + "/";
        }
        return text;
    };
    const std::string first = draw();
    EXPECT_EQ(draw(), first);
    // Keeps the comparison above from passing on two runs that drew nothing.
    EXPECT_NE(first.find("Weapon_"), std::string::npos);
    EXPECT_GT(RewardManager::ItemRewardList->count(), 0);
}

TEST_F(PlayerDataTest, ServerOptionsGoToTheirStones) {
    // The options are the JSON between the two "#" signs, after the rewards. Stones are grouped by
    // ItemIndex, so 7 holds two and 9 holds one. The option key "x" is not a number and must not
    // spoil the valid pair 5 to 2 beside it.
    const auto result = RewardManager::GetServerResultReward(
        R"(2-Stone-1#{"SkillStoneList":[{"ItemIndex":7,"InstanceID":"a"},{"ItemIndex":7,"InstanceID":"b"},{"ItemIndex":9}],"SkillJewelList":[{"Index":3,"InstanceID":"j","SkillOptionList":[{"key":"5","value":"2"},{"key":"x","value":"3"}]}]}#rest)");
    EXPECT_EQ(result.ServerStone.at(7).count(), 2);
    EXPECT_EQ(result.ServerStone.at(9).count(), 1);
    EXPECT_EQ(result.JewelIdList[0], "j");
    EXPECT_EQ(result.ServerJewel.at(3)[0]->GetSkillMap().at(5), 2);
    EXPECT_TRUE(RewardManager::GetServerResultReward("").RewardList.isEmpty());
}

TEST_F(PlayerDataTest, RewardsSayHowLongTheyLast) {
    Shared<RewardResult> reward = New;
    const auto lasting = [&](TimeSpan time) {
        reward->UpdateExpireTime(
            DateTimeCalculater::GetJavaScriptTimeSpanFromDateTime(Clock::local() + time));
        return reward->RemainExpireTime();
    };
    // The remaining time is in seconds and turns negative once the moment has passed, instead of
    // stopping at zero.
    EXPECT_EQ(lasting(TimeSpan::minutes(-1)), -60);
    EXPECT_EQ(lasting(TimeSpan::minutes(185)), 185 * 60);
    EXPECT_EQ(reward->GetRemainExpireTimeText(), "3h 5m");
}

TEST_F(PlayerDataTest, ShortCharacterRecordsAreDropped) {
    const auto record = [](const std::string& text) {
        return CharacterDataContainer().SetUpCharacterData({{"CharData", text}});
    };
    // This record ends before LastCampaign, the sixteenth field, and is dropped as a whole: Level
    // is the default 1, not the 7 in the text.
    EXPECT_EQ(record("5;7;1;1;1;1;1;1;1;1;1;1;1;1;1").at(CharData::Level), "1");
    const auto longer = record("5;7;1;;1;1;1;1;1;1;1;1;1;1;1;2|3");
    // A record that is long enough is kept. Its empty fourth field gets the default weapon 10111,
    // and fields beyond its end, such as the ring, get their defaults too.
    EXPECT_EQ(longer.at(CharData::Level), "7");
    EXPECT_EQ(longer.at(CharData::EquipWeapon), "10111");
    EXPECT_EQ(longer.at(CharData::LastCampaign), "2|3");
    EXPECT_EQ(longer.at(CharData::EquipAccessoryRing), "-1");
}

TEST_F(PlayerDataTest, ANewCharacterHasEveryField) {
    const auto record = CharacterDataContainer().SetUpCharacterData(New);
    record.set(CharData::Profile, "");  // follows the clothes
    std::string text;
    for (const auto& [field, value] : record) text += value + ";";
    // Stored records are read by position, so the order of the fields is checked here along with
    // their defaults.
    EXPECT_EQ(text,
              "0;1;0;10111;None;1;None;None;0;1;1;0;0;None;None;1|1;1;0;1;None;None;-1;1;0;None;None;None;;" +
                  toText(int32_t(BulletDataContainer::BaseBulletIndex)) + ";");
}

TEST_F(PlayerDataTest, ClearsAreFirstOnlyOnce) {
    ClearDungeonDataContainer& clears = *root().ClearDungeonManager;
    // The result tells whether the chapter was cleared before, and the same call records the
    // clear. Hence the first call gives false and the second true.
    EXPECT_FALSE(clears.CheckAndApplyClearDungeonList(1, 3));
    EXPECT_TRUE(clears.CheckAndApplyClearDungeonList(1, 3));
    clears.ApplyClearDungeon(1, 2);
    EXPECT_EQ(clears.GetTopClearChapter(1), 3);
    EXPECT_EQ(clears.GetTopClearChapter(9), 0);
    // The better value stays, so 40 does not replace 50. A stage without data answers -1, whereas
    // a dungeon without clears has 0 as its top chapter.
    for (const int value : {50, 40}) clears.CheckAndApplyDungeonData(1001, 1, value);
    EXPECT_EQ(clears.GetClearDungeonData(1001, 1), 50);
    EXPECT_EQ(clears.GetClearDungeonData(1001, 2), -1);
}

TEST_F(PlayerDataTest, SavesComeBackWhateverTheyHold) {
    BackendConnect::instance->backendID = "player1";
    // The value looks like broken JSON itself, with a quote and an open bracket, so it must be
    // escaped when saved inside the outer JSON.
    root().userClientSaveData = {{"array", "{\"array\":[\"}"}, {"AutoButton", "True"}};
    ClientUserDataContainer::SaveUserClientSaveData();
    const auto saved = ClientUserDataContainer().SetUpUserClientSaveData();
    EXPECT_EQ(saved.at("array"), "{\"array\":[\"}");
    EXPECT_EQ(saved.count(), 2);
    // Saving an empty object leaves the two stored entries in place, while the unreadable text
    // further down loads as an empty dictionary instead of throwing.
    ClientUserDataContainer::SaveUserData("PlayerSaveData", "{}", true);
    EXPECT_EQ(ClientUserDataContainer().SetUpUserClientSaveData().count(), 2);
    ClientUserDataContainer::SaveUserData("PlayerSaveData", "[{broken", true);
    EXPECT_TRUE(ClientUserDataContainer().SetUpUserClientSaveData().isEmpty());
    BackendConnect::instance->backendID = "..";
    ClientUserDataContainer::SaveUserClientSaveData();
    EXPECT_EQ(ClientUserDataContainer::LoadUserData("PlayerSaveData"), "");
}

/// The writer stops at each of its system calls: what lies there then is what a kill would leave.
TEST_F(PlayerDataTest, AWriterKilledAtAnyMomentLeavesAWholeFile) {
    const auto save = [](const char* text) {
        ClientUserDataContainer::SaveUserData("Killed", text, false, "DefaultUser");
    };
    const auto left = [] { return ClientUserDataContainer::LoadUserData("Killed", "DefaultUser"); };
    save("[\"old\"]");
    const pid_t writer = fork();
    if (writer == 0) {
        // _exit ends the child without the exit handlers and buffered output it inherited from the
        // test runner. The code 1 shows up in the check of state below.
        if (ptrace(PTRACE_TRACEME, 0, nullptr, nullptr) != 0) _exit(1);
        raise(SIGSTOP);
        save("[\"new\"]");
        _exit(0);
    }
    int state = 0, moments = 0;
    // PTRACE_SYSCALL lets the child run to the next entry into or return from a system call, and
    // the parent reads the file while the child stands still.
    for (waitpid(writer, &state, 0); WIFSTOPPED(state); waitpid(writer, &state, 0)) {
        const std::string text = left();
        EXPECT_TRUE(text == "[\"old\"]" || text == "[\"new\"]") << "\"" << text << "\"";
        ++moments;
        const int signal = WSTOPSIG(state);
        // SIGTRAP and SIGSTOP come from the tracing and are swallowed; other signals are passed on
        // to the child.
        ptrace(PTRACE_SYSCALL, writer, nullptr, signal == SIGTRAP || signal == SIGSTOP ? 0 : signal);
    }
    EXPECT_EQ(state, 0);
    // Makes sure that the loop really watched the save.
    EXPECT_GT(moments, 10);
    EXPECT_EQ(left(), "[\"new\"]");
}
}  // namespace

TEST_F(PlayerDataTest, AnAccountOfTheLocalTableCanBeCleared) {
    GameRoot::usePatchFile = false;
    const std::string file = Files::appFolder() + "/Table/TableData/AccountData.json";
    // The gold is beyond 32 bits, and Lv_HP and Lv_MP are left out on purpose for the check of
    // Reset, which writes them as 0 and keeps the AccountID.
    Files::write(file, R"([{"AccountID":7,"CurrentGold":5000000000,"Lv_Power":3}])");
    auto& accounts = SceneObject::create("accounts").add<AccountData>();
    frame();
    accounts.GainAccountData(7);
    EXPECT_EQ(AccountData::getcurrentgold, 5'000'000'000);
    EXPECT_EQ(AccountData::getlvpower, 3);
    accounts.Reset(7);
    EXPECT_EQ(Files::read(file), R"([{"AccountID":7,"CurrentGold":0,"Lv_Power":0,"Lv_HP":0,"Lv_MP":0}])");
    Files::remove(file);
}
