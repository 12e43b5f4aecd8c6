/*
 * Gives level 1 for every draw; the gauge data handed in is not read and does not affect it.
 */
#include "shop/GachaDataContainer.h"

#include "platform/NotBuilt.h"

void GachaDataContainer::Init() {
    NOT_BUILT("GachaDataContainer::Init");
}
void GachaDataContainer::SetUserGaugeData(const Dictionary<std::string, std::string>&) {
    NOT_BUILT("GachaDataContainer::SetUserGaugeData");
}
int GachaDataContainer::GetGachaLevel(EGachaType) {
    NOT_BUILT("GachaDataContainer::GetGachaLevel");
    return 1;
}
