/*
 * Turns reward tables and the server's reward texts into results and grants them to the player. A
 * reward index leads to its slots, the slots to results, and GiveReward passes each result to the
 * method for its category; item groups are drawn first and their outcome is granted. Server texts
 * are split into results and option records, and GiveReward uses those records up as it grants
 * items. The preview methods read the tables without granting anything. The state kept here is
 * static, so all callers share the running tallies.
 */
#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"
#include "player/RewardReasonType.h"
#include "rules/RewardDraws.h"

struct ServerOptionData;
struct ServerSkillJewelOption;
struct ServerSkillStoneOption;

/// A parameter that nobody uses yet.
NAMED_ENUM(RewardResultBackType, None, Gacha, MonsterDrop)

/// Which of the server's options a granted item used up.
struct GiveRewardReturnSpecialValue {
    // Follows from the item's type alone and is true for a stone even if no records were passed.
    // GiveReward therefore also checks that it had records before it removes them.
    bool useServerStoneOption = false;
    bool useServerJewelOption = false;
};

/// A reward text of the server, taken apart.
struct ServerRewardResult {
    List<Shared<RewardResult>> RewardList;
    // One item can have several records, kept in the order in which the server listed them.
    // GiveReward takes them from the front.
    Dictionary<int, List<Shared<ServerSkillStoneOption>>> ServerStone;  // by item
    Dictionary<int, List<Shared<ServerSkillJewelOption>>> ServerJewel;
    // One id for each jewel record, in the server's order, with no grouping by item.
    List<std::string> JewelIdList;
};

/// Draws rewards and grants them. Drawing is rules/RewardDraws over the tables and the seeded generator.
class RewardManager {
public:
    using Results = List<Shared<RewardResult>>;
    using StoneOptions = Dictionary<int, List<Shared<ServerSkillStoneOption>>>;
    using JewelOptions = Dictionary<int, List<Shared<ServerSkillJewelOption>>>;

    static inline Static<float> SwordMarkBonus = 1.0f;
    // Won since the drop box was last emptied.
    static inline Static<Dictionary<std::string, BigNumber>> CurrencyRewardList = New;
    static inline Static<BigNumber> GoldReward;
    // By item code. GiveItemReward adds to it for chapter monster drops and clear rewards, with
    // drop bonuses already included.
    static inline Static<Dictionary<std::string, int>> ItemRewardList = New;
    static inline Static<int64_t> MonsterKillCount = int64_t(0);

    // ---- Tables
    static Dictionary<int, List<Shared<RewardData>>> SetupRewardDic();
    static Dictionary<std::string, List<Shared<ItemGroupData>>> SetupItemGroupDic();

    // ---- Draws
    static bool AllRewardAlwaysGet(const RewardSlots& slots) {
        // When true, CalculateAndGiveReward skips the draw and takes every slot through
        // AddAlwaysResultList.
        return RewardDraws::AllRewardAlwaysGet(slots);
    }
    static Results AddAlwaysResultList(const RewardSlots& slots, int count) {
        return RewardDraws::AddAlwaysResultList(slots, count);
    }
    // The reason matters only for chapter monster drops, which bring in the hero's bonus item
    // chance.
    static Results AddTotalResultList(const RewardSlots& slots, int count, RewardReasonType reason);
    // The result can serve many draws, so a loop should fetch it once and pass it to
    // GetItemGroupResultReward.
    static Shared<ItemGroupResultData> GetTotalItemGroupTable(const std::string& key);
    static Shared<RewardResult> GetItemFromItemGroupTable(const ItemGroupResultData& group);
    static Shared<RewardResult> GetPlayerPickupItem(const std::string& code);
    static Results GetItemGroupResultReward(const ItemGroupResultData& group);
    static Results GetItemFromItemGroup(const std::string& key);

    // ---- What windows show of possible rewards
    static Shared<ItemGroupResultData> GetItemGroupTableByFilter(const std::string& key);
    // An unknown index logs a warning and gives an empty list. Packages and groups are replaced by
    // their contents.
    static Results ShowAllRewardResultList(int rewardIndex, int count);
    static Results GetPackageItemTotalReward(const std::string& mailCode);

    // ---- Granting
    static Results CalculateAndGiveReward(int rewardIndex, RewardReasonType reason,
                                          RewardResultBackType backType = RewardResultBackType::None,
                                          int count = 1);
    /// Gives back what was granted, by code. Options that were used leave the caller's lists.
    static Results GiveReward(const Results& rewards, RewardReasonType reason,
                              const StoneOptions& serverStone, const JewelOptions& serverJewel,
                              bool addExpServerFirst);
    // The count may be raised for drops inside, but the caller's value is untouched, so the list
    // from GiveReward holds the count before the bonus.
    static GiveRewardReturnSpecialValue GiveItemReward(const std::string& code, int count,
                                                       RewardReasonType reason,
                                                       const List<Shared<ServerSkillStoneOption>>& stones,
                                                       const List<Shared<ServerSkillJewelOption>>& jewels);
    static void GiveCurrencyReward(const std::string& code, const BigNumber& amount, RewardReasonType reason);
    // Converts the plain count into the currency's amount and goes on through the overload above.
    static void GiveCurrencyReward(const std::string& code, int count, RewardReasonType reason);
    // The code and the reason have no influence; only the amount and the flag do.
    static void GiveExpReward(const std::string& code, const BigNumber& exp, RewardReasonType reason,
                              bool addExpServerFirst);
    static void GivePackageMailReward(const std::string& code, int count, RewardReasonType reason);
    static void GiveDailyRewardProductReward(const std::string& code, int count, RewardReasonType reason);
    static void GiveDailyRewardItemReward(const std::string& code, int count, RewardReasonType reason);
    // What it returns has already been granted, so callers may show or merge it but must not grant
    // it again.
    static Results GiveItemGroupFromOutOfReward(const std::string& key, int count, RewardReasonType reason);

    // ---- The server's reward texts
    static ServerRewardResult GetServerResultReward(const std::string& text);
    // Gives at least one part, even for an empty text, so the first part can be read without a
    // check.
    static List<std::string> SplitRewardText(const std::string& text);
    static Results MakeRewardsUsingCallBackData(const std::string& text);
    static Shared<ServerOptionData> MakeServerOptionUsingCallBackData(const std::string& json);
    // Null is accepted and gives an empty dictionary. The same holds for the two jewel methods
    // below.
    static StoneOptions MakeSkillStoneOptionUsingCallBackData(
        const List<Shared<ServerSkillStoneOption>>& stones);
    static JewelOptions MakeSkillJewelOptionUsingCallBackData(
        const List<Shared<ServerSkillJewelOption>>& jewels);
    static List<std::string> MakeSkillJewelIdListUsingCallBackData(
        const List<Shared<ServerSkillJewelOption>>& jewels);

private:
    static RewardDraws Draws();
    // Knows just two ways: currency goes to GiveCurrencyReward, and everything else is treated as
    // an item without server options.
    static void Grant(const RewardResult& result, RewardReasonType reason);
};
