/*
 * Declares one manager, reached through Instance, whose lookups are keyed by pass, or by a pass
 * together with an int. The data types are only declared ahead, so code that looks inside an entry
 * has to include their own header.
 */
#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Static.h"

struct BattlePassDictionaryData;
// The fixed underlying type lets the enum serve as a key here without its names; it must match the
// one in the full definition.
enum class BattlePassType : int32_t;
struct BattlePassTypeData;
struct BattlePassUserData;

/// The battle passes.
class BattlePassManager {
public:
    static inline Singleton<BattlePassManager> Instance;

    void CheckNewBattlePassData();
    Dictionary<std::pair<BattlePassType, int>, Shared<BattlePassDictionaryData>> SetUpBattlePassDictionary();
    Dictionary<BattlePassType, Shared<BattlePassTypeData>> SetUpBattlePassTypeData();
    Dictionary<BattlePassType, Shared<BattlePassUserData>> SetUpBattlePassUserDataDic(
        const Dictionary<std::string, std::string>& userData);
    void SetUpPassOn(int index);
};
