#include "ui/LocalizationTextManager.h"

#include "core/NumberCalculator.h"
#include "platform/NotBuilt.h"

void LocalizationTextManager::InitLocalLanguage() {
    NOT_BUILT("LocalizationTextManager::InitLocalLanguage");
}
bool LocalizationTextManager::ChangeLocalCountry(Language) {
    NOT_BUILT("LocalizationTextManager::ChangeLocalCountry");
    return false;
}
void LocalizationTextManager::ReloadLocalText() {
    NOT_BUILT("LocalizationTextManager::ReloadLocalText");
}
std::string LocalizationTextManager::GetStringWithLocalKey(const std::string&) {
    NOT_BUILT("LocalizationTextManager::GetStringWithLocalKey");
    return {};
}
std::string LocalizationTextManager::GetStringWithLocalKey(const std::string&, const std::string&) {
    NOT_BUILT("LocalizationTextManager::GetStringWithLocalKey");
    return {};
}
std::string LocalizationTextManager::GetEnumString(int unit) {
    return nameOf(NumberUnitEnum(std::max(unit, 0)));
}
