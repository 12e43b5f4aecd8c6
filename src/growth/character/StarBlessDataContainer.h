#pragma once
#include "core/base/Dictionary.h"

struct DBStarForce;
enum class StatType : int32_t;

/// One blessing of a star.
struct StarBlessData {
    std::string StatType;
    bool IsOpen();
    int64_t GetCurrentStat();
};

struct StarTierData {
    List<std::string> StatType = New;
    List<int64_t> StatValue = New;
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
    void InitContainer();
    Dictionary<int, Shared<StarBlessData>> AddData();
    Dictionary<int, Shared<StarTierData>> AddData2();
    Dictionary<int, Shared<StarForceOptionData>> AddData3();
    Dictionary<int, Shared<StarBlessData>> SetUpUserStarBlessData(
        const Dictionary<std::string, std::string>& userData);
    Dictionary<int, Dictionary<int, Shared<StarForceOptionServerData>>> GetUserStarForceDataDic(
        const List<Shared<DBStarForce>>& starForce);
};
