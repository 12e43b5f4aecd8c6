#include "growth/character/CalculateBattleScoreDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<CalculateBattleScoreData>> CalculateBattleScoreDataContainer::AddData() {
    NOT_BUILT("CalculateBattleScoreDataContainer::AddData");
    return New;
}
