#pragma once
#include "core/base/List.h"

struct ServerListData;

/// The servers to choose from, and when their contents reset.
class ServerListDataContainer {
public:
    void InitManager(const List<Shared<ServerListData>>& servers);
    void InitTableData();
};
