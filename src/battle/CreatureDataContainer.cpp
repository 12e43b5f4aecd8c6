/*
 * Indexes the creature table by Index and picks the player's creature from it.
 */
#include "battle/CreatureDataContainer.h"

#include "battle/CreatureData.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

Dictionary<int, Shared<CreatureData>> CreatureDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<CreatureData>("CreatureTable"), &CreatureData::Index);
}

int CreatureDataContainer::GetPlayerCreatureIndex() {
    // The first row marked IsPlayer wins, in the dictionary's order; without one the answer is 1.
    for (const auto& [index, row] : GameRoot::instance->CreatureDataContainer) {
        if (row->IsPlayer) return index;
    }
    return 1;
}
