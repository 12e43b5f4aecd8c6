#include "player/CurrencyCalculater.h"

#include "platform/NotBuilt.h"

Dictionary<ECurrncyType, List<Shared<CurrencyData>>> CurrencyCalculater::SetUpCurrencyDic() {
    NOT_BUILT("CurrencyCalculater::SetUpCurrencyDic");
    return New;
}
bool CurrencyCalculater::IsCurrencyCode(const std::string&) {
    NOT_BUILT("CurrencyCalculater::IsCurrencyCode");
    return false;
}
