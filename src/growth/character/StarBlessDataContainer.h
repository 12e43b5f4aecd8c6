#pragma once
#include "core/base/Dictionary.h"

struct DBStarForce;
class Shape;
enum class StatType : int32_t;

/// One blessing of a star.
struct StarBlessData {
    std::string StatType;
    bool IsOpen();
    int64_t GetCurrentStat();
};

/// What the hero has of each star tier, and what it takes to reach it.
struct StarTierData {
    int Index = 0;
    std::string ConditionType;
    std::string ConditionValue;
    List<std::string> StatType = New;
    List<int64_t> StatValue = New;  // in all, not beyond the tier before
    int SpecialSkill = 0;
    void describe(Shape& shape);
};

struct StarForceOptionData {
    ::StatType StatTypeEnum{};
};
struct StarForceOptionServerData {
    int OptionIndex = 0;
    int64_t Value = 0;
};

/// Star blessings, star tiers and star force.
class StarBlessDataContainer {
public:
    int StarBlessTier = 0;  // the player's

    void InitContainer();
    Dictionary<int, Shared<StarBlessData>> AddData();
    Dictionary<int, Shared<StarTierData>> AddData2();
    Dictionary<int, Shared<StarForceOptionData>> AddData3();
    Dictionary<int, Shared<StarBlessData>> SetUpUserStarBlessData(
        const Dictionary<std::string, std::string>& userData);
    Dictionary<int, Dictionary<int, Shared<StarForceOptionServerData>>> GetUserStarForceDataDic(
        const List<Shared<DBStarForce>>& starForce);
};
