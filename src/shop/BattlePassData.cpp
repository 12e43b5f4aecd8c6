/*
 * Turns the pass name that a step holds as text into its enum value. The four checks pass their
 * own names to NOT_BUILT and answer false for every step.
 */
#include "shop/BattlePassData.h"

#include "platform/NotBuilt.h"

// The lookup gives an optional, so a PassType that names no pass reads as None, which is 0, and
// not as Null, which is -1.
BattlePassType BattlePassData::EPassType() {
    return enumNamed<BattlePassType>(PassType).value_or(BattlePassType::None);
}
bool BattlePassData::CheckPassCondition() {
    NOT_BUILT("BattlePassData::CheckPassCondition");
    return false;
}
bool BattlePassData::CheckAlreadyGetFreeReward() {
    NOT_BUILT("BattlePassData::CheckAlreadyGetFreeReward");
    return false;
}
bool BattlePassData::CheckAlreadyGetPaidReward() {
    NOT_BUILT("BattlePassData::CheckAlreadyGetPaidReward");
    return false;
}
bool BattlePassData::HasPaidPass() {
    NOT_BUILT("BattlePassData::HasPaidPass");
    return false;
}
