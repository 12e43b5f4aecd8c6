#pragma once
#include "core/base/Dictionary.h"

struct DBStarForce;
struct StarBlessData;
struct StarForceOptionData;
struct StarForceOptionServerData;
struct StarTierData;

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
