/*
 * Hands out the table of attribute levels; AddData returns New.
 */
#include "growth/character/AttrLevelUpDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Shared<AttrLevelUpData>> AttrLevelUpDataContainer::AddData() {
    NOT_BUILT("AttrLevelUpDataContainer::AddData");
    return New;
}
