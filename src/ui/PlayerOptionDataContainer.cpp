#include "ui/PlayerOptionDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<OptionFunctionType, List<int>> PlayerOptionDataContainer::SetUpPlayerSelectOptionData() {
    NOT_BUILT("PlayerOptionDataContainer::SetUpPlayerSelectOptionData");
    return New;
}
