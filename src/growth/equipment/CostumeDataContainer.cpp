#include "growth/equipment/CostumeDataContainer.h"

#include "platform/NotBuilt.h"

void CostumeDataContainer::InitManager() {
    NOT_BUILT("CostumeDataContainer::InitManager");
}
Dictionary<int, Shared<CostumeData>> CostumeDataContainer::SetUpCostumeData() {
    NOT_BUILT("CostumeDataContainer::SetUpCostumeData");
    return New;
}
Dictionary<int, int> CostumeDataContainer::GetCostumeIndexAtLinkItem() {
    NOT_BUILT("CostumeDataContainer::GetCostumeIndexAtLinkItem");
    return New;
}
Dictionary<int, Shared<UserBaseItemInventory>> CostumeDataContainer::SetUpUserCostumeDic(
    const List<Shared<DBItemInstance>>&) {
    NOT_BUILT("CostumeDataContainer::SetUpUserCostumeDic");
    return New;
}
int CostumeDataContainer::GetCostumeIndexAtItemCode(const std::string&) {
    NOT_BUILT("CostumeDataContainer::GetCostumeIndexAtItemCode");
    return 0;
}
