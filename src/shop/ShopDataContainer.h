/*
 * Declares a container whose lookups are returned to the caller and not kept as members. All but
 * the product lookup take the same dictionary of user data, by const reference, so one dictionary
 * can serve them all unchanged.
 */
#pragma once
#include "core/base/DateTime.h"
#include "core/base/Dictionary.h"

// Declared with its underlying type, the enum can be a key here without including its header; the
// type must agree with the full definition.
enum class EGachaType : int32_t;
struct ShopProductData;

/// The shop and what the player bought.
class ShopDataContainer {
public:
    void InitManager();
    Dictionary<std::string, Shared<ShopProductData>> SetUpPurchaseProductData();
    Dictionary<int, int> SetUpPurchaseProductNonReset(const Dictionary<std::string, std::string>& userData);
    Dictionary<int, int> SetUpPurchaseProductDaily(const Dictionary<std::string, std::string>& userData);
    Dictionary<int, int> SetUpPurchaseProductWeekly(const Dictionary<std::string, std::string>& userData);
    Dictionary<int, int> SetUpPurchaseProductMonthly(const Dictionary<std::string, std::string>& userData);
    Dictionary<EGachaType, int> SetUpPurchaseAdsGacha(const Dictionary<std::string, std::string>& userData);
    Dictionary<int, DateTime> SetUpPurchaseLimitAchieve(const Dictionary<std::string, std::string>& userData);
    bool ShowPopUp = false;
};
