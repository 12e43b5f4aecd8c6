/*
 * Hands back a dictionary built on the spot with one entry: CanSpawnEffect, mapped to a list
 * holding 1.
 */
#include "ui/PlayerOptionDataContainer.h"

#include "platform/NotBuilt.h"
#include "ui/OptionFunctionType.h"

Dictionary<OptionFunctionType, List<int>> PlayerOptionDataContainer::SetUpPlayerSelectOptionData() {
    NOT_BUILT("PlayerOptionDataContainer::SetUpPlayerSelectOptionData");
    return {{OptionFunctionType::CanSpawnEffect, {1}}};
}
