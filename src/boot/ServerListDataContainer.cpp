#include "boot/ServerListDataContainer.h"

#include "platform/NotBuilt.h"

void ServerListDataContainer::InitManager(const List<Shared<ServerListData>>&) {
    NOT_BUILT("ServerListDataContainer::InitManager");
}
void ServerListDataContainer::InitTableData() {
    NOT_BUILT("ServerListDataContainer::InitTableData");
}
