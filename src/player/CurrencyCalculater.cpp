/*
 * Translates currency codes from a table and changes the player's amounts, which are stored in
 * BackendConnect's userCurrencyDic. Codes are read once and give a currency and the group of nine
 * digits that a unit counts. Ordinary currencies are changed directly, while gems go through
 * GemCalculater, which keeps bought and free ones apart and can pay from both. Dungeon rewards are
 * raised and counted before they are added, and each change through AddUserCurrency or
 * SubtractionUserCurrency refreshes the currency display.
 */
#include "player/CurrencyCalculater.h"

#include "battle/Player.h"
#include "battle/StatType.h"
#include "boot/BackendConnect.h"
#include "core/EnumParser.h"
#include "core/Json_Extension_Method.h"
#include "core/NumberCalculator.h"
#include "platform/SceneObject.h"
#include "player/BoosterData.h"
#include "player/BoosterDataContainer.h"
#include "player/RewardManager.h"
#include "ui/UIManager.h"

void CurrencyData::describe(Shape& shape) {
    shape.FIELDS(CurrencyType, CurrencyKey, CurrencyName, MainCurrencyType, Step);
    shape.key(CurrencyType);
}
static const Table<CurrencyData> table("CurrencyTypeData");

namespace {
/// What the table's codes mean, read when the first is asked for.
struct Codes {
    Dictionary<std::string, CurrencyTranslater> byCode;
    Dictionary<std::string, CurrencyTranslater> byServerCode;
    Dictionary<std::string, std::string> codeOfServerCode;
};
Static<Codes> known;

List<Shared<CurrencyData>> readTable() {
    return GameRoot::instance->GetTableData<CurrencyData>("CurrencyTypeData");
}

const Codes& codes() {
    Codes& all = *known;
    // A null dictionary means that the table has not been read. The new one is built on the side
    // and assigned at the end, so an exception halfway leaves nothing half filled.
    if (all.byCode) return all;
    Codes read{New, New, New};
    for (const Shared<CurrencyData>& row : readTable()) {
        const auto kind = enumNamed<ECurrncyType>(row->Kind());
        // Rows whose currency the enum does not know are left out, so IsCurrencyCode is false for
        // them.
        if (!kind) continue;
        // A currency's own row counts single pieces, whatever Step its row holds; only units take
        // their Step from the table.
        const CurrencyTranslater meaning{*kind, row->MainCurrencyType.empty() ? 1 : row->Step};
        read.byCode.obtain(row->CurrencyType, meaning);
        read.byServerCode.obtain(row->CurrencyKey, meaning);
        read.codeOfServerCode.obtain(row->CurrencyKey, row->CurrencyType);
    }
    return all = read;
}

// Hands out the stored amount itself, so that callers can assign to it. The dictionary and the
// entry are created when missing.
BigNumber& amountOf(ECurrncyType type) {
    auto& amounts = BackendConnect::instance->userCurrencyDic;
    if (!amounts) amounts = New;
    return amounts.obtain(type);
}
/// Nobody has or asks for so many that two groups of digits were not enough.
int64_t gemsIn(const BigNumber& amount) {
    // Group 1 counts thousands of millions: 2 there and 5 in group 0 make 2,000,000,005. It is
    // widened first because such products do not fit an int.
    return amount.group(0) + int64_t(amount.group(1)) * BigNumber::GroupSize;
}
int64_t gems(ECurrncyType type) {
    return gemsIn(amountOf(type));
}

void refreshDisplay() {
    // Amounts can change while there is no UI or it is inactive; the display is then left alone.
    if (UIManager::Instance && UIManager::Instance->object().isActive())
        UIManager::Instance->UpdateCurrencyUI();
}

/// A price or gain in "all gems" is one in gems that are free: they stand for all.
ECurrncyType plain(ECurrncyType type) {
    return type == ECurrncyType::Gem_Total ? ECurrncyType::Gem_Free : type;
}
}  // namespace

// ---- Codes

Dictionary<ECurrncyType, List<Shared<CurrencyData>>> CurrencyCalculater::SetUpCurrencyDic() {
    Dictionary<ECurrncyType, List<Shared<CurrencyData>>> all = New;
    const List<Shared<CurrencyData>> rows = readTable();
    for (const Shared<CurrencyData>& row : rows) {
        const auto kind = enumNamed<ECurrncyType>(row->Kind());
        // The first row of a currency decides its list. If that is the currency's own row, it
        // stands alone; if it is a unit, all units of the same currency are gathered in order of
        // Step.
        if (!kind || all.contains(*kind)) continue;
        List<Shared<CurrencyData>> units = {row};
        if (!row->MainCurrencyType.empty()) {
            // The copy keeps removeIf away from the list that the loop is still walking.
            units = rows.copy();
            units.removeIf([&](const auto& each) { return each->MainCurrencyType != row->MainCurrencyType; });
            units.sort([](const auto& a, const auto& b) { return a->Step < b->Step; });
        }
        all.add(*kind, units);
    }
    return all;
}

bool CurrencyCalculater::IsCurrencyCode(const std::string& code) {
    return codes().byCode.contains(code);
}
ECurrncyType CurrencyCalculater::CurrencyEnumFormCurrencyCode(const std::string& code) {
    return codes().byCode.at(code).CurrencyType;
}
int CurrencyCalculater::CurrencyStepFormCurrencyCode(const std::string& code) {
    return codes().byCode.at(code).Step;
}
ECurrncyType CurrencyCalculater::CurrencyEnumFormServerCurrencyCode(const std::string& serverCode) {
    return codes().byServerCode.at(serverCode).CurrencyType;
}
std::string CurrencyCalculater::CurrencyCodeFromServerCode(const std::string& serverCode) {
    return codes().codeOfServerCode.at(serverCode);
}
BigNumber CurrencyCalculater::GetCurrencyObject(const std::string& code, int count) {
    // Step 1 means no shift, and each further step moves the count up by nine digits: 5 of a unit
    // with Step 2 are 5,000,000,000. An int64_t count selects the overload in the header, which
    // ignores the code and takes the number as it is.
    return BigNumber(count).shifted(CurrencyStepFormCurrencyCode(code) - 1);
}
BigNumber CurrencyCalculater::GetCurrencyObjectUsingServerCode(const std::string& serverCode, int count) {
    return GetCurrencyObject(CurrencyCodeFromServerCode(serverCode), count);
}

// ---- Arithmetic

BigNumber CurrencyCalculater::SubtractionCurrencyFormal(const BigNumber& a, const BigNumber& b) {
    return NumberCalculator::SubNumberUsingIntArray(a, b);
}
BigNumber CurrencyCalculater::MultiplyCurrencyFormal(const BigNumber& a, int64_t factor) {
    // 1500 multiplies by 1.5 and 1000 leaves the amount as it is. To raise an amount, callers
    // either add 1000 to the bonus or add the product to the amount.
    return factor < 0
               ? a
               : NumberCalculator::MultiplyNumberUsingIntArray(a, static_cast<float>(factor) / 1000.0f);
}
ECompareResult CurrencyCalculater::CompareCurrencyObject(const BigNumber& a, const BigNumber& b) {
    return NumberCalculator::CompareIntArrayNumber(a, b);
}
std::string CurrencyCalculater::GetCurrencyText(ECurrncyType, const BigNumber& amount) {
    return NumberCalculator::NumberCalculateByLength(amount);
}

// The Korean units go up by four digits while the groups go up by nine, so most values are put
// together from two groups. Each test relies on the larger ones having failed, and whatever lies
// below the second unit is dropped.
CurrencyDisplay CurrencyCalculater::ApplyCurrencyText(const BigNumber& amount) {
    const int g0 = amount.group(0), g1 = amount.group(1), g2 = amount.group(2);
    // With 250 in group 2 and 30,000,000 in group 1, the parts are 2 and 3 + 50 * 100 = 5003.
    if (g2 > 99) return {"해", g2 / 100, "경", g1 / 10'000'000 + g2 % 100 * 100};
    if (g2 > 0) return {"경", g1 / 10'000'000 + g2 * 100, "조", g1 % 10'000'000 / 1000};
    if (g1 > 9'999'999) return {"경", g1 / 10'000'000, "조", g1 % 10'000'000 / 1000};
    // For 1,234,567,890,123 the groups are 1234 and 567,890,123, which gives 1 and 5 + 234 * 10 =
    // 2345.
    if (g1 >= 1000) return {"조", g1 / 1000, "억", g0 / 100'000'000 + g1 % 1000 * 10};
    if (g1 > 0) return {"억", g0 / 100'000'000 + g1 * 10, "만", g0 % 100'000'000 / 10'000};
    if (g0 > 99'999'999) return {"억", g0 / 100'000'000, "만", g0 % 100'000'000 / 10'000};
    if (g0 >= 10'000) return {"만", g0 / 10'000, "", g0 % 10'000};
    return {"", g0, "", 0};
}

// ---- The player's amounts

BigNumber CurrencyCalculater::GetUserCurrencyToCalculateObject(ECurrncyType type) {
    // Gem_Total and Gem_Free both give free and bought gems together; Gem_Pay gives the bought
    // ones alone.
    return plain(type) == ECurrncyType::Gem_Free ? BigNumber(GemCalculater::GetTotalUserGem())
                                                 : amountOf(type);
}
bool CurrencyCalculater::HasCurrencyEnough(const std::string& kindName, const BigNumber& required) {
    const ECurrncyType type = EnumParser::Parse<ECurrncyType>(kindName);
    // Here only Gem_Total counts both kinds of gems; Gem_Free is measured against the free ones
    // alone.
    return required <=
           (type == ECurrncyType::Gem_Total ? GetUserCurrencyToCalculateObject(type) : amountOf(type));
}

void CurrencyCalculater::AddUserCurrency(ECurrncyType type, BigNumber amount, bool IsDungeonReward, bool) {
    // Comes before the name is taken, so a win of Gem_Total is counted under Gem_Free.
    type = plain(type);
    const std::string name = nameOf(type);
    // Captures amount by reference, so it counts the value at the time of the call, with any
    // bonuses already applied.
    const auto count = [&] {
        BigNumber& won = RewardManager::CurrencyRewardList->obtain(name);
        won = won + amount;
    };
    // Gems leave early and get no bonus. Bought ones are not counted as a reward either.
    if (type == ECurrncyType::Gem_Pay) return GemCalculater::AddGem(gemsIn(amount), false, true);
    if (type == ECurrncyType::Gem_Free) {
        GemCalculater::AddGem(gemsIn(amount), false, false);
        if (IsDungeonReward) count();
        return;
    }
    if (IsDungeonReward) {
        const int bonus =
            GameRoot::instance->BoosterManager->GetBoosterValue(BoosterType::BonusCurrency, name);
        // The steps build on each other, so their order matters. For 1600 gold, a booster of 500
        // gives 2400, a stat of 250 adds 600 to make 3000, and a kept share of 500 leaves 1500.
        if (bonus > 0) amount = MultiplyCurrencyFormal(amount, bonus + 1000);
        if (type == ECurrncyType::UpStone) {
            amount = amount +
                     MultiplyCurrencyFormal(amount, Player::GetHeroStat(StatType::BonusWeaponUpStonePercent));
        }
        if (type == ECurrncyType::Gold) {
            amount = amount + MultiplyCurrencyFormal(amount, Player::GetHeroStat(StatType::BonusGoldPercent));
            const int kept = Player::GetDeadPenaltyRatio();
            if (kept < 1000) amount = MultiplyCurrencyFormal(amount, kept);
            // Gold has its own total and does not enter CurrencyRewardList.
            RewardManager::GoldReward = *RewardManager::GoldReward + amount;
        } else {
            count();
        }
    }
    amountOf(type) = amountOf(type) + amount;
    refreshDisplay();
}

bool CurrencyCalculater::SubtractionUserCurrency(ECurrncyType type, const BigNumber& amount, bool) {
    type = plain(type);
    bool enough = false;
    if (type == ECurrncyType::Gem_Pay || type == ECurrncyType::Gem_Free) {
        enough = GemCalculater::SubtractionGem(gemsIn(amount), false, type == ECurrncyType::Gem_Pay);
    } else if (CheckAbleUseCurrencyFormal(amountOf(type), amount)) {
        amountOf(type) = SubtractionCurrencyFormal(amountOf(type), amount);
        enough = true;
    }
    // SubtractionGem does not refresh the display itself, so this covers both branches.
    refreshDisplay();
    return enough;
}
bool CurrencyCalculater::SubtractionUserCurrency(const std::string& kindName, const std::string& amount) {
    return SubtractionUserCurrency(EnumParser::Parse<ECurrncyType>(kindName),
                                   NumberCalculator::StringNumberToInt(amount));
}

// ---- Gems

int64_t GemCalculater::GetTotalUserGem() {
    return gems(ECurrncyType::Gem_Free) + gems(ECurrncyType::Gem_Pay);
}

void GemCalculater::AddGem(int64_t value, bool, bool isPayGem) {
    const ECurrncyType type = isPayGem ? ECurrncyType::Gem_Pay : ECurrncyType::Gem_Free;
    amountOf(type) = gems(type) + value;
    refreshDisplay();
}

bool GemCalculater::SubtractionGem(int64_t value, bool, bool onlyPayGem) {
    const int64_t paid = gems(ECurrncyType::Gem_Pay), free = gems(ECurrncyType::Gem_Free);
    // Nothing is written before this test, so a refusal changes neither kind.
    if ((onlyPayGem ? paid : paid + free) < value) return false;
    // With 30 bought and 100 free gems, a price of 50 takes all 30 and then 20 free ones, leaving
    // 0 and 80. With onlyPayGem the test above guarantees enough bought gems, so the free ones
    // stay as they are.
    const int64_t fromPaid = std::min(paid, value);
    amountOf(ECurrncyType::Gem_Pay) = paid - fromPaid;
    amountOf(ECurrncyType::Gem_Free) = free - (value - fromPaid);
    return true;
}
