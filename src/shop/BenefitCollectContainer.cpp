#include "shop/BenefitCollectContainer.h"

#include "platform/NotBuilt.h"

void BenefitCollectContainer::InitManager() {
    NOT_BUILT("BenefitCollectContainer::InitManager");
}
void BenefitCollectContainer::ApplyBenefitData(const std::string&) {
    NOT_BUILT("BenefitCollectContainer::ApplyBenefitData");
}
