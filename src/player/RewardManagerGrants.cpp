// Rewards on their way to the player's things.
#include "battle/Player.h"
#include "battle/StatType.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/base/Json.h"
#include "core/base/Numbers.h"
#include "net/ActionManager.h"
#include "player/BaseItemDataContainer.h"
#include "player/BoosterData.h"
#include "player/BoosterDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "player/LoginRecords.h"
#include "player/RedDotManager.h"
#include "player/RewardManager.h"
#include "shop/DailyRewardContainer.h"

namespace {
// Decides for currencies and items alike whether a gain counts as won in a dungeon.
bool isDungeonReward(RewardReasonType reason) {
    return reason == RewardReasonType::ChapterMonsterDrop || reason == RewardReasonType::ClearReward;
}

/// The first records that the server made for an item, or none.
template <class Options, class Record = typename Options::Value>
Record firstOptions(const Options& options, int index, int count) {
    // Null options are normal here: CalculateAndGiveReward passes them because its rewards come
    // without server records.
    const Record* known = options ? options.find(index) : nullptr;
    if (!known) return nullptr;
    Record first = New;
    // Takes no more than there are: a count of 3 with two known records gives two. The result is a
    // new list, which lets removeUsed loop over it while it shortens the original.
    for (int i = 0; i < std::min(count, known->count()); ++i) first.add((*known)[i]);
    return first;
}
template <class Options, class Record = typename Options::Value>
void removeUsed(const Options& options, int index, const Record& used) {
    for (const auto& record : used) options.at(index).remove(record);
}
}  // namespace

RewardManager::Results RewardManager::CalculateAndGiveReward(int rewardIndex, RewardReasonType reason,
                                                             RewardResultBackType, int count) {
    const auto* slots = GameRoot::instance->RewardTableData.find(rewardIndex);
    if (!slots) {
        DebugLog::LogWarning("리워드 인덱스가 없다" + toText(rewardIndex));
        return New;
    }
    // The draw, with its rates and drop bonus, is needed only if some slot is not guaranteed.
    const Results rewards = AllRewardAlwaysGet(*slots) ? AddAlwaysResultList(*slots, count)
                                                       : AddTotalResultList(*slots, count, reason);
    // Locally drawn rewards have no server options, and the final true has gained experience sent
    // on at once.
    return GiveReward(rewards, reason, nullptr, nullptr, true);
}

RewardManager::Results RewardManager::GiveReward(const Results& rewards, RewardReasonType reason,
                                                 const StoneOptions& serverStone,
                                                 const JewelOptions& serverJewel, bool addExpServerFirst) {
    // Keyed by code, so several rewards with the same code come back as one merged entry.
    Dictionary<std::string, Shared<RewardResult>> granted = New;
    for (const Shared<RewardResult>& reward : rewards) {
        const std::string& code = reward->RewardItem;
        switch (reward->RewardType) {
            case EItemCategory::Currency:
                // Currencies use the large-number CountArr, while items below use the plain Count.
                GiveCurrencyReward(code, reward->CountArr, reason);
                MergeReward(granted, *reward);
                break;
            case EItemCategory::Item: {
                const int index = BaseItemDataContainer::ItemCodeToIndex(code);
                // Takes as many records as items are given. Used ones are removed below, so a
                // later reward of the same item gets the next: of records a, b, c, a reward of 2
                // takes a and b, and a following reward of 1 takes c.
                const auto stones = firstOptions(serverStone, index, reward->Count);
                const auto jewels = firstOptions(serverJewel, index, reward->Count);
                const auto used = GiveItemReward(code, reward->Count, reason, stones, jewels);
                // Removal waits until the item has been granted as a stone. For an unknown item
                // the flag is false and the records stay in the caller's list.
                if (stones && used.useServerStoneOption) removeUsed(serverStone, index, stones);
                if (jewels && used.useServerJewelOption) removeUsed(serverJewel, index, jewels);
                MergeReward(granted, *reward);
                break;
            }
            case EItemCategory::ItemGroup:
                // The draws are granted within the call, so they are only merged here; granting
                // them again would double them.
                for (const auto& drawn : GiveItemGroupFromOutOfReward(code, reward->Count, reason)) {
                    MergeReward(granted, *drawn);
                }
                break;
            case EItemCategory::DailyReward:
                GivePackageMailReward(code, reward->Count, reason);
                break;
            case EItemCategory::Exp:
                // Experience is not merged into granted, so it does not appear in the returned
                // list.
                GiveExpReward(code, reward->CountArr, reason, addExpServerFirst);
                break;
            default:
                break;
        }
    }
    return granted.values();
}

RewardManager::Results RewardManager::GiveItemGroupFromOutOfReward(const std::string& key, int count,
                                                                   RewardReasonType reason) {
    // Looked up once for all draws, since the group does not change between them.
    const Shared<ItemGroupResultData> group = GetTotalItemGroupTable(key);
    Dictionary<std::string, Shared<RewardResult>> drawn = New;
    for (int i = 0; i < count; ++i) {
        for (const Shared<RewardResult>& result : GetItemGroupResultReward(*group))
            MergeReward(drawn, *result);
    }
    const Results all = drawn.values();
    // Granting waits until all draws are merged, so each code is granted with a single call. Drop
    // bonuses are then rounded once on the merged count and not draw by draw.
    for (const Shared<RewardResult>& result : all) Grant(*result, reason);
    return all;
}

void RewardManager::Grant(const RewardResult& result, RewardReasonType reason) {
    if (result.RewardType == EItemCategory::Currency) {
        GiveCurrencyReward(result.RewardItem, result.CountArr, reason);
    } else {
        GiveItemReward(result.RewardItem, result.Count, reason, nullptr, nullptr);
    }
}

GiveRewardReturnSpecialValue RewardManager::GiveItemReward(
    const std::string& code, int count, RewardReasonType reason,
    const List<Shared<ServerSkillStoneOption>>& stones, const List<Shared<ServerSkillJewelOption>>& jewels) {
    const int index = BaseItemDataContainer::ItemCodeToIndex(code);
    const Shared<ItemData>* item = GameRoot::instance->ItemDic.find(index);
    // An item missing from the table is logged and skipped. Both flags of the empty answer are
    // false, so no server record is treated as used.
    if (!item) {
        DebugLog::LogWarning("아이템 테이블에 없는 인덱스 : " + toText(index) + "/" + code);
        return {};
    }
    const bool isDrop = reason == RewardReasonType::ChapterMonsterDrop;
    if (isDrop) {
        const int bonus =
            GameRoot::instance->BoosterManager->GetBoosterValue(BoosterType::BonusItem, toText(index));
        // The bonus is in thousandths and the result is rounded down: with bonus 500, a count of 3
        // becomes 4.5 and then 4. Small counts may gain nothing, as a count of 1 with bonus 500
        // stays 1.
        if (bonus >= 1)
            count = toInt(std::floor(static_cast<float>(bonus + 1000) / 1000.0f * static_cast<float>(count)));
    }
    const ItemType type = (*item)->GetItemType();
    const bool isStone = type == ItemType::SkillStone, isJewel = type == ItemType::SkillJewel;
    if (type == ItemType::SkillUpStone && isDrop) {
        const int64_t bonus = Player::GetHeroStat(StatType::BonusSkillUpStonePercent);
        // Comes on top of the count already raised above, again in thousandths but rounded to the
        // nearest: a count of 4 with bonus 125 earns 0.5, which rounds up to 1 and makes 5.
        count += toInt(roundHalfUp(static_cast<float>(count * bonus) / 1000.0f));
    }
    // Each kind of record is passed only for its own item type, so a stone never receives jewel
    // records or the reverse.
    BaseItemDataContainer::AddAndSubItem(index, count, false, reason, isStone ? stones : nullptr, false,
                                         isJewel ? jewels : nullptr);
    // Counted after both bonuses, so the tally matches what was added to the inventory.
    if (isDungeonReward(reason)) ItemRewardList->obtain(code) += count;
    return {isStone, isJewel};
}

void RewardManager::GiveCurrencyReward(const std::string& code, const BigNumber& amount,
                                       RewardReasonType reason) {
    // An unknown code has to be stopped before the conversion to the currency enum below.
    if (!CurrencyCalculater::IsCurrencyCode(code)) return DebugLog::LogWarning("no currency: " + code);
    CurrencyCalculater::AddUserCurrency(CurrencyCalculater::CurrencyEnumFormCurrencyCode(code), amount,
                                        isDungeonReward(reason), false);
}
void RewardManager::GiveCurrencyReward(const std::string& code, int count, RewardReasonType reason) {
    if (!CurrencyCalculater::IsCurrencyCode(code)) return DebugLog::LogWarning("no currency: " + code);
    // The converted amount selects the BigNumber overload, which does the actual adding.
    GiveCurrencyReward(code, CurrencyCalculater::GetCurrencyObject(code, count), reason);
}

void RewardManager::GiveExpReward(const std::string&, const BigNumber& exp, RewardReasonType,
                                  bool addExpServerFirst) {
    // Added to the player before the action below runs, so that the action starts with the new
    // experience in place.
    Player::Instance->AddPlayerExp(exp, false);
    if (addExpServerFirst) ActionManager::instance->PlayAction_ApplyData_Exp();
}

// The package itself comes as mail.
void RewardManager::GivePackageMailReward(const std::string&, int, RewardReasonType) {
    RedDotManager::ShowMailRedDot();
}
void RewardManager::GiveDailyRewardProductReward(const std::string& code, int count, RewardReasonType) {
    GameRoot::instance->DailyRewardManager->GetDailyProductReward(code, count);
}
void RewardManager::GiveDailyRewardItemReward(const std::string& code, int count, RewardReasonType) {
    // The daily reward manager works with item indexes, so the code is translated first.
    GameRoot::instance->DailyRewardManager->GetDailyRewardItem(BaseItemDataContainer::ItemCodeToIndex(code),
                                                               count);
}

// ---- The server's texts: "1-Gold-1500|2-Weapon_1_1_1-3#{...}"

ServerRewardResult RewardManager::GetServerResultReward(const std::string& text) {
    // In the example above, the part before # holds both rewards and the part after it the JSON of
    // the options. A text without # has no options, and an empty JSON then gives default ones.
    const List<std::string> parts = SplitRewardText(text);
    const Shared<ServerOptionData> options =
        MakeServerOptionUsingCallBackData(parts.count() > 1 ? parts[1] : "");
    // The values are matched to the fields of ServerRewardResult by position, so their order must
    // follow its declaration.
    return {MakeRewardsUsingCallBackData(parts[0]),
            MakeSkillStoneOptionUsingCallBackData(options->SkillStoneList),
            MakeSkillJewelOptionUsingCallBackData(options->SkillJewelList),
            MakeSkillJewelIdListUsingCallBackData(options->SkillJewelList)};
}

List<std::string> RewardManager::SplitRewardText(const std::string& text) {
    const std::vector<std::string> parts = split(text, "#");
    // The empty string stands in for a missing first part, which GetServerResultReward reads
    // without checking.
    return parts.empty() ? List<std::string>{""} : List<std::string>(parts.begin(), parts.end());
}

RewardManager::Results RewardManager::MakeRewardsUsingCallBackData(const std::string& text) {
    Results all = New;
    if (text.empty()) return all;
    for (const std::string& piece : split(text, "|")) {
        const std::vector<std::string> parts = split(piece, "-");
        // A piece with fewer than three fields, or whose first field is not a number, is skipped
        // and the rest still count. "1-Gold-1500" gives category 1, code Gold and the amount text
        // 1500. Codes must not contain a hyphen, as it would shift the fields.
        const auto category = parts.size() < 3 ? std::nullopt : parseInt(parts[0]);
        if (!category) continue;
        Shared<RewardResult> result = New;
        result->InitRewardResult(static_cast<EItemCategory>(*category), parts[1], parts[2]);
        all.add(result);
    }
    return all;
}

Shared<ServerOptionData> RewardManager::MakeServerOptionUsingCallBackData(const std::string& json) {
    // An empty text gives a default object and not null, because the caller reads its lists
    // straight away.
    return json.empty() ? make<ServerOptionData>() : fromJson<Shared<ServerOptionData>>(json);
}

RewardManager::StoneOptions RewardManager::MakeSkillStoneOptionUsingCallBackData(
    const List<Shared<ServerSkillStoneOption>>& stones) {
    StoneOptions all = New;
    if (!stones) return all;
    // The first record of an item creates its list and later ones join it: stones with ItemIndex
    // 7, 9, 7 give two records under 7 and one under 9. Keys must be the indexes that
    // ItemCodeToIndex yields, as GiveReward looks them up that way.
    for (const auto& stone : stones) all.obtain(stone->ItemIndex, New).add(stone);
    return all;
}
RewardManager::JewelOptions RewardManager::MakeSkillJewelOptionUsingCallBackData(
    const List<Shared<ServerSkillJewelOption>>& jewels) {
    JewelOptions all = New;
    if (!jewels) return all;
    // Jewel records are grouped by their Index field, where stones use ItemIndex.
    for (const auto& jewel : jewels) all.obtain(jewel->Index, New).add(jewel);
    return all;
}
List<std::string> RewardManager::MakeSkillJewelIdListUsingCallBackData(
    const List<Shared<ServerSkillJewelOption>>& jewels) {
    List<std::string> all = New;
    if (!jewels) return all;
    for (const auto& jewel : jewels) all.add(jewel->InstanceID);
    return all;
}
