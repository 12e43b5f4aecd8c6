#pragma once
#include "core/base/BigNumber.h"
#include "core/base/Dictionary.h"
#include "core/base/Enum.h"

enum class ECompareResult : int32_t;
class Shape;

/// The player's currencies, by the names that the server uses.
NAMED_ENUM(ECurrncyType, None, Gold, UpStone, Gem_Total, Gem_Free, Gem_Pay)

/// A code for a currency, or for a larger unit of one.
struct CurrencyData {
    std::string CurrencyType;
    std::string CurrencyKey;  // the server's code
    std::string CurrencyName;
    std::string MainCurrencyType;  // of a unit: the currency it belongs to
    int Step = 0;                  // of a unit: the group of nine digits that it counts
    void describe(Shape& shape);

    const std::string& Kind() const { return MainCurrencyType.empty() ? CurrencyType : MainCurrencyType; }
};

struct CurrencyTranslater {
    ECurrncyType CurrencyType = ECurrncyType::None;
    int Step = 1;
};

/// An amount in two parts with their unit words.
struct CurrencyDisplay {
    std::string firstRange;
    int firstValue = 0;
    std::string secondRange;
    int secondValue = 0;
};

/// What codes mean, and what the player has of each currency. The amounts lie with the backend connector.
class CurrencyCalculater {
public:
    // ---- Codes; one that is none throws
    static Dictionary<ECurrncyType, List<Shared<CurrencyData>>> SetUpCurrencyDic();
    static bool IsCurrencyCode(const std::string& code);
    static ECurrncyType CurrencyEnumFormCurrencyCode(const std::string& code);
    static int CurrencyStepFormCurrencyCode(const std::string& code);
    static ECurrncyType CurrencyEnumFormServerCurrencyCode(const std::string& serverCode);
    static std::string CurrencyCodeFromServerCode(const std::string& serverCode);
    /// So many of the code's unit.
    static BigNumber GetCurrencyObject(const std::string& code, int count);
    static BigNumber GetCurrencyObject(const std::string&, int64_t count) { return count; }
    static BigNumber GetCurrencyObjectUsingServerCode(const std::string& serverCode, int count);
    static BigNumber GetEmptyObjectForCode(ECurrncyType) { return 0; }

    // ---- Arithmetic
    static BigNumber AddCurrencyFormal(const BigNumber& a, const BigNumber& b) { return a + b; }
    static BigNumber AddCurrencyFormal(const BigNumber& a, const std::string& code, int value) {
        return a + GetCurrencyObject(code, value);
    }
    static BigNumber SubtractionCurrencyFormal(const BigNumber& a, const BigNumber& b);
    /// By thousandths; a negative factor changes nothing.
    static BigNumber MultiplyCurrencyFormal(const BigNumber& a, int64_t factor);
    static ECompareResult CompareCurrencyObject(const BigNumber& a, const BigNumber& b);
    static bool CheckAbleUseCurrencyFormal(const BigNumber& held, const BigNumber& cost) {
        return held >= cost;
    }
    static BigNumber SeperateGold(int value) { return value; }
    static std::string GetCurrencyText(ECurrncyType type, const BigNumber& amount);
    static CurrencyDisplay ApplyCurrencyText(const BigNumber& amount);

    // ---- The player's
    /// All gems count for those that are free.
    static BigNumber GetUserCurrencyToCalculateObject(ECurrncyType type);
    static bool HasCurrencyEnough(const std::string& kindName, const BigNumber& required);
    /// What a dungeon pays is raised by boosters and stats, and counted for the drop box.
    static void AddUserCurrency(ECurrncyType type, BigNumber amount, bool IsDungeonReward,
                                bool withUpdateServer);
    static void AddUserCurrency(ECurrncyType type, int value) {
        AddUserCurrency(type, BigNumber(value), false, false);
    }
    /// False, and nothing taken, when it is not enough.
    static bool SubtractionUserCurrency(ECurrncyType type, const BigNumber& amount,
                                        bool withUpdateServer = false);
    static bool SubtractionUserCurrency(const std::string& kindName, const std::string& amount);
    static bool SubtractionUserCurrency(ECurrncyType type, int value) {
        return SubtractionUserCurrency(type, BigNumber(value));
    }
};

/// Gems that were earned and gems that were bought. Prices take the bought ones first.
class GemCalculater {
public:
    static int64_t GetTotalUserGem();
    static void AddGem(int64_t value, bool withUpdateServer, bool isPayGem);
    static bool SubtractionGem(int64_t value, bool withUpdateServer, bool onlyPayGem);
};
