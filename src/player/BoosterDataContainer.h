#pragma once
#include "core/base/Dictionary.h"

struct BoosterData;
enum class BoosterType : int32_t;
struct DBItemInstance;

/// Bonuses that last for a time.
class BoosterDataContainer {
public:
    Dictionary<int, Shared<BoosterData>> BoosterDataDic;
    Dictionary<BoosterType, List<int>> BoosterTypeDataDic;

    void InitManager();
    void ApplyUserDBData(const List<Shared<DBItemInstance>>& items);
    void ActiveTotalBooster();
    void InActiveBooster(int itemIndex);
    void AddBoosterItem(int index, int count, bool alreadyAddServer);
    int GetBoosterValue(BoosterType type, const std::string& target);
};
