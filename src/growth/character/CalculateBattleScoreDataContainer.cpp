/*
 * Supplies the battle score and its table. Both score methods return the text "1", and no method
 * here reads or fills cachedBattleScore, so the answer of CheckUpdateBattleScore does not depend
 * on calls to them.
 */
#include "growth/character/CalculateBattleScoreDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<CalculateBattleScoreData>> CalculateBattleScoreDataContainer::AddData() {
    NOT_BUILT("CalculateBattleScoreDataContainer::AddData");
    return New;
}
void CalculateBattleScoreDataContainer::RememberBattleScore() {
    NOT_BUILT("CalculateBattleScoreDataContainer::CalculateBattleScore");
}
void CalculateBattleScoreDataContainer::AnnounceBattleScoreChange() {
    NOT_BUILT("CalculateBattleScoreDataContainer::AnnounceBattleScoreChange");
}
// The score travels as text, so a caller that calculates with it has to parse it first.
std::string CalculateBattleScoreDataContainer::CalculateBattleScore() {
    NOT_BUILT("CalculateBattleScoreDataContainer::CalculateBattleScore");
    return "1";
}
std::string CalculateBattleScoreDataContainer::CalculateBattleScoreString() {
    NOT_BUILT("CalculateBattleScoreDataContainer::CalculateBattleScoreString");
    return "1";
}
