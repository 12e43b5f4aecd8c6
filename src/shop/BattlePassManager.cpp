/*
 * Hands each method's own name to NOT_BUILT and keeps no state between calls. The three methods
 * that return a dictionary give back New, and the user data and the index are left unread, since
 * their parameters have no names.
 */
#include "shop/BattlePassManager.h"

#include "platform/NotBuilt.h"

void BattlePassManager::CheckNewBattlePassData() {
    NOT_BUILT("BattlePassManager::CheckNewBattlePassData");
}
Dictionary<std::pair<BattlePassType, int>, Shared<BattlePassDictionaryData>>
BattlePassManager::SetUpBattlePassDictionary() {
    NOT_BUILT("BattlePassManager::SetUpBattlePassDictionary");
    return New;
}
Dictionary<BattlePassType, Shared<BattlePassTypeData>> BattlePassManager::SetUpBattlePassTypeData() {
    NOT_BUILT("BattlePassManager::SetUpBattlePassTypeData");
    return New;
}
Dictionary<BattlePassType, Shared<BattlePassUserData>> BattlePassManager::SetUpBattlePassUserDataDic(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("BattlePassManager::SetUpBattlePassUserDataDic");
    return New;
}
void BattlePassManager::SetUpPassOn(int) {
    NOT_BUILT("BattlePassManager::SetUpPassOn");
}
