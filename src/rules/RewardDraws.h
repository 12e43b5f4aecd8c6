#pragma once
#include <functional>

#include "core/base/Decimal.h"
#include "core/base/Dictionary.h"
#include "rules/Draws.h"
#include "rules/RewardResult.h"

/// One filled slot of a reward.
struct RewardData {
    EItemCategory RewardType = EItemCategory::None;
    std::string ItemCode;
    int Count = 0;
    int Rate = 0;  // thousandths
};

/// One entry of an item group.
struct ItemGroupData {
    bool IsGroupItem = false;
    EItemCategory ItemType = EItemCategory::None;
    std::string ItemCode;
    int Rate = 0;  // its weight; in a resolved group the final one
    int Count = 0;
    Decimal InnerRate;  // its share of the whole resolved group

    Shared<ItemGroupData> GetCopy() const { return make<ItemGroupData>(*this); }
};

/// A group with all that it contains.
struct ItemGroupResultData {
    int totalRate = 0;
    List<int> finalRates;
    List<Shared<ItemGroupData>> result;
    bool IsFirstRepresentOwn = false;
};

using RewardSlots = List<Shared<RewardData>>;
using ItemGroupTables = Dictionary<std::string, List<Shared<ItemGroupData>>>;

/// Draws rewards without granting anything. The game and its server draw the same from the same numbers, so
/// the order of draws is part of what this promises.
class RewardDraws {
public:
    /// The codes that the player chose for a pick-up.
    using PickUps = std::function<List<std::string>(const std::string& code)>;

    RewardDraws(Draws<FgRandom>& random, ItemGroupTables groups,
                Dictionary<std::string, Shared<ItemGroupResultData>> resolved, PickUps pickUps)
        : _random(random), _groups(groups), _resolved(resolved), _pickUps(std::move(pickUps)) {}

    static bool AllRewardAlwaysGet(const RewardSlots& slots);
    static List<Shared<RewardResult>> AddAlwaysResultList(const RewardSlots& slots, int count);
    /// Every slot by its chance, as often as asked for. The bonus is in thousandths.
    List<Shared<RewardResult>> AddTotalResultList(const RewardSlots& slots, int count, int64_t bonus);

    /// Nested groups of count 1 become part of the group; it is worked out once.
    Shared<ItemGroupResultData> GetTotalItemGroupTable(const std::string& key);
    /// None from a group in which nothing weighs anything; that takes no number.
    Shared<RewardResult> GetItemFromItemGroupTable(const ItemGroupResultData& group);
    Shared<RewardResult> GetPlayerPickupItem(const std::string& code);
    List<Shared<RewardResult>> GetItemGroupResultReward(const ItemGroupResultData& group);

    static Shared<ItemGroupResultData> ItemGroupCalculater(const List<Shared<ItemGroupData>>& entries);
    /// What a group gives that contains itself without end.
    static List<Shared<ItemGroupData>> Fallback();

private:
    List<Shared<ItemGroupData>> Shares(const std::string& key, const Decimal& whole, bool& hasInner) const;
    List<Shared<ItemGroupData>> Flatten(List<Shared<ItemGroupData>> entries) const;
    static int Scale(const List<Shared<ItemGroupData>>& entries);

    Draws<FgRandom>& _random;
    ItemGroupTables _groups;
    Dictionary<std::string, Shared<ItemGroupResultData>> _resolved;
    PickUps _pickUps;
    List<std::string> _open = New;  // groups that are being drawn out now
};

/// Adds to a result of the same code, or a copy as a new one.
void MergeReward(const Dictionary<std::string, Shared<RewardResult>>& all, const RewardResult& result);
