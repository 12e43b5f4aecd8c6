/*
 * Describes the rows of StarTierTable and gives them out by Index through AddData2. The other
 * methods of the container, and the two of StarBlessData, pass their names to NOT_BUILT; those
 * with a result are followed by New, false or 0.
 */
#include "growth/character/StarBlessDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "platform/NotBuilt.h"

// AddData2 asks for the rows by this name, and describe below tells which fields they have.
static const Table<StarTierData> tierTable("StarTierTable");

void StarTierData::describe(Shape& shape) {
    // StatType and StatValue are both lists here, unlike the single ConditionType and
    // ConditionValue.
    shape.FIELDS(Index, ConditionType, ConditionValue, StatType, StatValue, SpecialSkill);
    shape.key(Index);
    // SpecialSkill holds the key of a row in another table, not a value of its own.
    shape.refers(SpecialSkill, "SkillTable");
}

void StarBlessDataContainer::InitContainer() {
    NOT_BUILT("StarBlessDataContainer::InitContainer");
}
Dictionary<int, Shared<StarBlessData>> StarBlessDataContainer::AddData() {
    NOT_BUILT("StarBlessDataContainer::AddData");
    return New;
}
Dictionary<int, Shared<StarTierData>> StarBlessDataContainer::AddData2() {
    return firstByKey(GameRoot::instance->GetTableData<StarTierData>("StarTierTable"), &StarTierData::Index);
}
Dictionary<int, Shared<StarForceOptionData>> StarBlessDataContainer::AddData3() {
    NOT_BUILT("StarBlessDataContainer::AddData3");
    return New;
}
Dictionary<int, Shared<StarBlessData>> StarBlessDataContainer::SetUpUserStarBlessData(
    const Dictionary<std::string, std::string>&) {
    NOT_BUILT("StarBlessDataContainer::SetUpUserStarBlessData");
    return New;
}
Dictionary<int, Dictionary<int, Shared<StarForceOptionServerData>>>
StarBlessDataContainer::GetUserStarForceDataDic(const List<Shared<DBStarForce>>&) {
    NOT_BUILT("StarBlessDataContainer::GetUserStarForceDataDic");
    return New;
}
bool StarBlessData::IsOpen() {
    NOT_BUILT("StarBlessData::IsOpen");
    return false;
}
int64_t StarBlessData::GetCurrentStat() {
    NOT_BUILT("StarBlessData::GetCurrentStat");
    return 0;
}
