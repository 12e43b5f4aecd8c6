#pragma once
#include "core/base/DateTime.h"
#include "core/base/Dictionary.h"

struct ContentsResetData;
enum class ContentsResetName : int32_t;
enum class ContentsResetType : int32_t;
struct ServerListData;

/// The servers to choose from, and when their contents reset.
class ServerListDataContainer {
public:
    Dictionary<ContentsResetName, Dictionary<ContentsResetType, Shared<ContentsResetData>>> ContentsResetDic =
        New;

    void InitManager(const List<Shared<ServerListData>>& servers);
    void InitTableData();
    /// The clock of the chosen server.
    DateTime GetServerTime();
};
