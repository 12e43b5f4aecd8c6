/*
 * Gives both package mail loaders bodies that invoke NOT_BUILT and return an empty dictionary, not
 * a null one.
 */
#include "social/MailDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<PackageMailData>> MailDataContainer::SetUpPackageMailData() {
    NOT_BUILT("MailDataContainer::SetUpPackageMailData");
    return New;
}
Dictionary<std::string, List<Shared<MailRewardData>>> MailDataContainer::SetUpPackageMailRewardData() {
    NOT_BUILT("MailDataContainer::SetUpPackageMailRewardData");
    return New;
}
