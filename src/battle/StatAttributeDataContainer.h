#pragma once
#include "battle/StatType.h"
#include "core/base/Dictionary.h"

class Shape;

/// How one stat is counted and shown.
struct StatAttributeData {
    std::string StatType;
    bool IsPercent = false;  // shown as a tenth with "%"
    bool IsAllowNegative = false;
    bool IsMainStat = false;
    bool ShowStatInfo = false;
    bool IsFriendMainStat = false;
    bool FriendShowStatInfo = false;
    /// Companions inherit a share of the hero's.
    bool IsFriendRatioStat = false;
    /// The part of the hero's stat that no companion inherits.
    int64_t DeleteBaseStatValue = 0;
    ::StatType StatTypeEnum = ::StatType::None;
    void describe(Shape& shape);
};

class StatAttributeDataContainer {
public:
    Dictionary<std::string, Shared<StatAttributeData>> AddData();

    static bool IsPercentStat(StatType type);
    static bool IsFriendRatioStat(StatType type);
    static bool IsAllowNegative(StatType type);
    static int64_t GetDeleteStatValue(StatType type);
    static List<StatType> GetFriendRatioStatList();
};
