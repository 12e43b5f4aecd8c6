/*
 * Answers false to each of the three checks, whatever shop, pass or collection is asked about. The
 * two methods without a result pass their names to NOT_BUILT and leave OnBenefitCollect as it was.
 */
#include "shop/BenefitCollectContainer.h"

#include "platform/NotBuilt.h"

void BenefitCollectContainer::InitManager() {
    NOT_BUILT("BenefitCollectContainer::InitManager");
}
void BenefitCollectContainer::ApplyBenefitData(const std::string&) {
    NOT_BUILT("BenefitCollectContainer::ApplyBenefitData");
}
bool BenefitCollectContainer::CheckBenefitShop(int) {
    NOT_BUILT("BenefitCollectContainer::CheckBenefitShop");
    return false;
}
bool BenefitCollectContainer::CheckBenefitBattlePass(BattlePassType) {
    NOT_BUILT("BenefitCollectContainer::CheckBenefitBattlePass");
    return false;
}
bool BenefitCollectContainer::CheckRedDot(BenefitCollectType) {
    NOT_BUILT("BenefitCollectContainer::CheckRedDot");
    return false;
}
