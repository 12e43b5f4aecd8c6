/*
 * Gives back New as the player's choice for every pick-up code, without reading the code.
 */
#include "shop/SelectPickUpContainer.h"

#include "platform/NotBuilt.h"

void SelectPickUpContainer::InitManager() {
    NOT_BUILT("SelectPickUpContainer::InitManager");
}
List<std::string> SelectPickUpContainer::GetUserSelectItemList(const std::string&) {
    NOT_BUILT("SelectPickUpContainer::GetUserSelectItemList");
    return New;
}
