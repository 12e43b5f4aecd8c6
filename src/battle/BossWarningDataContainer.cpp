#include "battle/BossWarningDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<BossWarningData>> BossWarningDataContainer::AddData() {
    NOT_BUILT("BossWarningDataContainer::AddData");
    return New;
}
