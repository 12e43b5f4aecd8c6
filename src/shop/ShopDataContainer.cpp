/*
 * Returns New from each of its seven lookups and passes the method's name to NOT_BUILT first. No
 * result is stored in the container, so the methods do not depend on each other or on an order of
 * calls. ShowPopUp is left alone here.
 */
#include "shop/ShopDataContainer.h"

#include "platform/NotBuilt.h"

void ShopDataContainer::InitManager() {
    NOT_BUILT("ShopDataContainer::InitManager");
}
Dictionary<std::string, Shared<ShopProductData>> ShopDataContainer::SetUpPurchaseProductData() {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseProductData");
    return New;
}
// The four lookups from here on share one type, int to int, so the compiler cannot tell a caller
// that it has mixed up two of them.
Dictionary<int, int> ShopDataContainer::SetUpPurchaseProductNonReset(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseProductNonReset");
    return New;
}
Dictionary<int, int> ShopDataContainer::SetUpPurchaseProductDaily(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseProductDaily");
    return New;
}
Dictionary<int, int> ShopDataContainer::SetUpPurchaseProductWeekly(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseProductWeekly");
    return New;
}
Dictionary<int, int> ShopDataContainer::SetUpPurchaseProductMonthly(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseProductMonthly");
    return New;
}
Dictionary<EGachaType, int> ShopDataContainer::SetUpPurchaseAdsGacha(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseAdsGacha");
    return New;
}
// The values are points in time here, not ints as in the lookups above.
Dictionary<int, DateTime> ShopDataContainer::SetUpPurchaseLimitAchieve(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("ShopDataContainer::SetUpPurchaseLimitAchieve");
    return New;
}
