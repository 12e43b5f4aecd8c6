/*
 * Holds the table loader, which invokes NOT_BUILT and returns an empty dictionary.
 */
#include "social/SelectItemDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<std::string, Shared<SelectItemData>> SelectItemDataContainer::AddData() {
    NOT_BUILT("SelectItemDataContainer::AddData");
    return New;
}
