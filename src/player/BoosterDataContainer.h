#pragma once
#include "core/base/Dictionary.h"

struct BoosterData;
enum class BoosterType : int32_t;
struct DBItemInstance;

/// Bonuses that last for a time. What the active ones add up to is summed when one of them begins or ends,
/// not whenever somebody asks.
class BoosterDataContainer {
public:
    Dictionary<int, Shared<BoosterData>> BoosterDataDic;
    Dictionary<BoosterType, List<int>> BoosterTypeDataDic = New;                       // the active ones
    Dictionary<BoosterType, Dictionary<std::string, int>> CachedBoosterDataDic = New;  // by target

    void InitManager();
    void ApplyUserDBData(const List<Shared<DBItemInstance>>& items);
    void ActiveTotalBooster();

    /// In thousandths.
    int GetBoosterValue(BoosterType type, const std::string& target) const;
    void AddBoosterItem(int index, int count, bool alreadyAddServer);
    /// The server hears of it, unless it was known to run when the game began.
    void ActiveBooster(int index, bool alreadyAddServer, bool activeTitle);
    void InActiveBooster(int index);
    void CalculateBoosterValule(BoosterType type, const std::string& target);
    void StartBoosterTimeRoutine(BoosterType type);
};
