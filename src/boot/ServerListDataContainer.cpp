/*
 * Sorts the rows of "ContentsResetTable" by name and then by type, and gives the UTC clock as the
 * server's time.
 */
#include "boot/ServerListDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "platform/Clock.h"
#include "platform/NotBuilt.h"
#include "player/ContentsResetData.h"

void ServerListDataContainer::InitManager(const List<Shared<ServerListData>>&) {
    NOT_BUILT("ServerListDataContainer::InitManager");
}

void ServerListDataContainer::InitTableData() {
    for (const auto& row : GameRoot::instance->GetTableData<ContentsResetData>("ContentsResetTable")) {
        // Two steps, because rows of one name share an inner dictionary and differ there by type.
        ContentsResetDic.obtain(row->Name(), New).obtain(row->Type(), row);
    }
}

DateTime ServerListDataContainer::GetServerTime() {
    NOT_BUILT("ServerListDataContainer::GetServerTime");
    return Clock::utc();
}
