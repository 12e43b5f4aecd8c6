/*
 * Loads the rows of the state table and hands them out keyed by their StateType.
 */
#include "battle/StateDataContainer.h"

#include "battle/StateData.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

Dictionary<std::string, Shared<StateData>> StateDataContainer::AddData() {
    return uniqueByKey(GameRoot::instance->GetTableData<StateData>("StateTable"), &StateData::StateType);
}
