/*
 * Turns reward slots and weighted item groups into lists of results. Slots are tried one by one
 * against their rates. A group is first resolved into one flat list of weights, kept in _resolved,
 * and then drawn from by index; a drawn entry that is itself a group is opened recursively, with
 * _open stopping loops. The random draws all come from _random, so changing the order of loops or
 * calls changes what a seed gives.
 */
#include "rules/RewardDraws.h"

namespace {
constexpr int MostPasses = 1000;
constexpr int LongestList = 100'000;
constexpr int64_t LargestScale = 1'000'000'000;
constexpr const char* EndlessGroup = "ItemGroupTable내에서 무한루프";
constexpr const char* MissingGroup = "아이템 그룹에 없는데 타입이 아이템 그룹으로 들어옴";

bool isInner(const ItemGroupData& entry) {
    return entry.ItemType == EItemCategory::ItemGroup && entry.Count == 1;
}
}  // namespace

// The dictionary is const, but the results it holds are not: a known code grows in place. The
// first result of a code is copied so that later additions leave the caller's object alone. Only
// the code is compared, not the type.
void MergeReward(const Dictionary<std::string, Shared<RewardResult>>& all, const RewardResult& result) {
    if (const Shared<RewardResult>* held = all.find(result.RewardItem)) {
        (*held)->AddCount(result);
    } else {
        all.add(result.RewardItem, result.GetCopy());
    }
}

// ---- Slots

bool RewardDraws::AllRewardAlwaysGet(const RewardSlots& slots) {
    // Rates are thousandths, so 1000 is certain. An empty list also counts as certain.
    return !slots.find([](const Shared<RewardData>& slot) { return slot->Rate < 1000; });
}

List<Shared<RewardResult>> RewardDraws::AddAlwaysResultList(const RewardSlots& slots, int count) {
    List<Shared<RewardResult>> all = New;
    for (const Shared<RewardData>& slot : slots) {
        // Multiplies instead of drawing, so no number is taken: 3 rounds of a slot of 5 give one
        // result of 15.
        all.add(RewardResult::Of(slot->RewardType, slot->ItemCode, slot->Count * count));
    }
    return all;
}

List<Shared<RewardResult>> RewardDraws::AddTotalResultList(const RewardSlots& slots, int count,
                                                           int64_t bonus) {
    List<Shared<RewardResult>> all = New;
    for (int i = 0; i < count; ++i) {
        for (const Shared<RewardData>& slot : slots) {
            // Thousandths become millionths, and the bonus raises the slot's own chance in
            // proportion. Rate 250 with bonus 200 gives 250,000 + 50,000 = 300,000, which is 30%.
            const int32_t rate = slot->Rate * 1000;
            const float raised = static_cast<float>(bonus * rate) / 1000.0f + static_cast<float>(rate);
            const float chance = std::min(static_cast<float>(toLong(std::floor(raised))), 1'000'000.0f);
            // Drawn even when the chance is capped at a million and so certain, which keeps it at
            // one number per slot and round.
            if (_random.Random1000000(chance)) {
                all.add(RewardResult::Of(slot->RewardType, slot->ItemCode, slot->Count));
            }
        }
    }
    return all;
}

// ---- Groups

Shared<ItemGroupResultData> RewardDraws::ItemGroupCalculater(const List<Shared<ItemGroupData>>& entries) {
    Shared<ItemGroupResultData> group = New;
    group->result = entries.copy();
    // Negative weights count as 0 here and in Shares, so the shares there add up to the whole.
    for (const Shared<ItemGroupData>& entry : entries) group->totalRate += std::max(entry->Rate, 0);
    return group;
}

List<Shared<ItemGroupData>> RewardDraws::Fallback() {
    Shared<ItemGroupData> entry = New;
    entry->ItemType = EItemCategory::Item;
    entry->ItemCode = "Weapon_1_1_1";
    entry->Rate = 1000;
    entry->Count = 1;
    // A share of 1 makes this entry the whole group.
    entry->InnerRate = 1;
    return {entry};
}

/// Copies of a group's entries, each with its share of the whole. Empty for what cannot give anything.
List<Shared<ItemGroupData>> RewardDraws::Shares(const std::string& key, const Decimal& whole,
                                                bool& hasInner) const {
    List<Shared<ItemGroupData>> copies = New;
    const List<Shared<ItemGroupData>>* entries = _groups.find(key);
    const int sum = entries ? ItemGroupCalculater(*entries)->totalRate : 0;
    // Covers an unknown key as well as a group without positive weights. When such a group is
    // nested, its share drops out, and the remaining entries divide the draw among themselves.
    if (sum <= 0) {
        detail::warnOfDraw(MissingGroup);
        return copies;
    }
    for (const Shared<ItemGroupData>& entry : *entries) {
        // The share and later the final weight are written into the entry, so it must be a copy;
        // the entries in _groups stay as they were.
        const Shared<ItemGroupData> copy = entry->GetCopy();
        // Weights 1 and 3 in a group that holds 0.5 of the whole get 0.125 and 0.375.
        copy->InnerRate = Decimal(std::max(entry->Rate, 0)) / Decimal(sum) * whole;
        hasInner |= isInner(*copy);
        copies.add(copy);
    }
    return copies;
}

// Replaces nested groups by their entries, one level per pass, and goes on while Shares reports
// another inner group. Entries take the place of their group, which matters because the weighted
// draw walks the list in order.
List<Shared<ItemGroupData>> RewardDraws::Flatten(List<Shared<ItemGroupData>> entries) const {
    bool again = true;
    for (int pass = 1; again; ++pass) {
        again = false;
        List<Shared<ItemGroupData>> next = New;
        for (const Shared<ItemGroupData>& entry : entries) {
            if (entry->ItemType == EItemCategory::ItemGroup && entry->Count < 2) {
                next.addAll(Shares(entry->ItemCode, entry->InnerRate, again));
            } else {
                next.add(entry);
            }
        }
        // Both limits end groups that contain themselves. One that holds itself once runs into the
        // pass limit; one that holds itself twice doubles the list each pass and exceeds the
        // length limit at pass 16. The fallback replaces the entire list, not just the looping
        // part.
        if (pass == MostPasses || next.count() > LongestList) {
            detail::warnOfDraw(EndlessGroup);
            return Fallback();
        }
        entries = next;
    }
    return entries;
}

/// The power of ten at which even the smallest share weighs at least 10.
int RewardDraws::Scale(const List<Shared<ItemGroupData>>& entries) {
    // Shares 0.75 and 0.25 need scale 100, since 0.25 * 10 is below 10; they become weights 75 and
    // 25. Zero shares are skipped because no scale would lift them. The cap keeps the result
    // within int, and a share under one in a billion then floors to weight 0.
    int64_t scale = 10;
    for (const Shared<ItemGroupData>& entry : entries) {
        if (entry->InnerRate == 0) continue;
        while (scale < LargestScale && entry->InnerRate * Decimal(scale) < 10) scale *= 10;
    }
    return static_cast<int>(scale);
}

// Resolves a group on first use and returns the same shared object afterwards, so a change to it
// would affect later draws. An unknown key is kept too, as an empty group with totalRate 0.
Shared<ItemGroupResultData> RewardDraws::GetTotalItemGroupTable(const std::string& key) {
    if (const Shared<ItemGroupResultData>* known = _resolved.find(key)) return *known;
    bool hasInner = false;
    List<Shared<ItemGroupData>> entries = Shares(key, 1, hasInner);
    if (hasInner) entries = Flatten(entries);

    Shared<ItemGroupResultData> group = New;
    group->result = entries;
    group->finalRates = New;
    const int scale = Scale(entries);
    int64_t total = 0;
    for (const Shared<ItemGroupData>& entry : entries) {
        entry->Rate = static_cast<int>((entry->InnerRate * Decimal(scale)).floored().toLong());
        // Must stay parallel to result, because the index drawn from finalRates is used to pick
        // from result.
        group->finalRates.add(entry->Rate);
        total += entry->Rate;
    }
    if (total > LargestScale) detail::warnOfDraw("아이템 그룹 비상!!!!!");
    group->totalRate = static_cast<int>(std::min(total, LargestScale));
    return _resolved.add(key, group);
}

// ---- Draws from groups

Shared<RewardResult> RewardDraws::GetItemFromItemGroupTable(const ItemGroupResultData& group) {
    // Must come before the draw: with no weights RandomRate returns index 0, which an empty result
    // does not have.
    if (group.totalRate == 0) return nullptr;
    const ItemGroupData& entry = *group.result[_random.RandomRate(group.finalRates)];
    // A pick-up takes a second number and yields a count of 1, whatever the entry's own Count.
    if (entry.ItemType == EItemCategory::PickUp) return GetPlayerPickupItem(entry.ItemCode);
    return RewardResult::Of(entry.ItemType, entry.ItemCode, entry.Count);
}

Shared<RewardResult> RewardDraws::GetPlayerPickupItem(const std::string& code) {
    const List<std::string> chosen = _pickUps(code);
    const int count = chosen ? chosen.count() : 0;
    // With no codes chosen the range is 0 to 0, which still takes one number. Three codes draw
    // from 0 to 2999 and divide by 1000, giving 0 to 2.
    const int drawn = _random.RandomRange(0, std::max(count, 1) - 1);
    return RewardResult::Of(EItemCategory::Item, count > 0 ? chosen[drawn] : "Weapon_1_1_1", 1);
}

// Draws once and, if a group comes out, opens it Count times with a separate draw each time,
// merging results of the same code.
List<Shared<RewardResult>> RewardDraws::GetItemGroupResultReward(const ItemGroupResultData& group) {
    const Shared<RewardResult> drawn = GetItemFromItemGroupTable(group);
    if (!drawn) return New;
    if (drawn->RewardType != EItemCategory::ItemGroup) return {drawn};
    // A group met again inside itself gives nothing instead of recursing without end. The group
    // passed in by the first caller is not listed, as it carries no code.
    if (_open.contains(drawn->RewardItem)) {
        detail::warnOfDraw(EndlessGroup);
        return New;
    }
    _open.add(drawn->RewardItem);
    Dictionary<std::string, Shared<RewardResult>> all = New;
    const Shared<ItemGroupResultData> inner = GetTotalItemGroupTable(drawn->RewardItem);
    for (int i = 0; i < drawn->Count; ++i) {
        for (const Shared<RewardResult>& result : GetItemGroupResultReward(*inner)) MergeReward(all, *result);
    }
    // Calls nest strictly, so the last code is the one added above. Removing it lets the same
    // group be opened again by a later draw.
    _open.removeAt(_open.count() - 1);
    return all.values();
}
