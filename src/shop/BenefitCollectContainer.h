#pragma once
#include <string>
#include "core/base/Enum.h"

enum class BattlePassType : int32_t;

/// The collections of offers for new and returning players.
NAMED_ENUM(BenefitCollectType, Null = -1, New, Comeback)

/// The benefit collections.
class BenefitCollectContainer {
public:
    void InitManager();
    void ApplyBenefitData(const std::string& data);
    BenefitCollectType OnBenefitCollect = BenefitCollectType::Null;
    bool CheckBenefitShop(int shopIndex);
    bool CheckBenefitBattlePass(BattlePassType type);
    bool CheckRedDot(BenefitCollectType type);
};
