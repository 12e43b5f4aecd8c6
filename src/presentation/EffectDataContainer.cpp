/*
 * Loads the effect tables and indexes their rows by skill and operation. The public methods pair a
 * row type with its moment and leave the reading to ReadTable; only the rows of beginning
 * operations are worked on further, to turn a text column into an enum. GameRoot::instance must
 * exist before any of them is called.
 */
#include "presentation/EffectDataContainer.h"

#include "core/EnumParser.h"
#include "core/GameRoot.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

template <class Row>
EffectDataContainer::Rows<Row> EffectDataContainer::ReadTable(EffectPlayType playType) {
    // The table name comes from the enum name: BeginFireSkill reads "BeginFireSkillData". Renaming
    // an enum value thus changes which table is read.
    return firstByKey(GameRoot::instance->GetTableData<Row>(nameOf(playType) + "Data"), &EffectData::Key);
}

EffectDataContainer::Rows<BeginFireSkillEffectData> EffectDataContainer::AddBeginFireSkillData() {
    return ReadTable<BeginFireSkillEffectData>(EffectPlayType::BeginFireSkill);
}
EffectDataContainer::Rows<BeginOperationEffectData> EffectDataContainer::AddBeginOperationData() {
    const auto rows = ReadTable<BeginOperationEffectData>(EffectPlayType::BeginOperation);
    // The dictionary is const, but its rows are shared objects, so the enum can still be written
    // into them. Rows without a text keep the default, and EffectSystem::BeginOperationEffect
    // tests the text before it uses the enum.
    for (const auto& [key, row] : rows) {
        if (row->MaterialEffectType.empty()) continue;
        row->MaterialEffectTypeEnum = EnumParser::Parse<MaterialEffectType>(row->MaterialEffectType);
    }
    return rows;
}
EffectDataContainer::Rows<BeginProjectileEffectData> EffectDataContainer::AddBeginProjectileData() {
    return ReadTable<BeginProjectileEffectData>(EffectPlayType::BeginProjectile);
}
EffectDataContainer::Rows<ReserveOperationEffectData> EffectDataContainer::AddReserveOperationData() {
    return ReadTable<ReserveOperationEffectData>(EffectPlayType::ReserveOperation);
}
EffectDataContainer::Rows<FireOperationEffectData> EffectDataContainer::AddFireOperationData() {
    return ReadTable<FireOperationEffectData>(EffectPlayType::FireOperation);
}
EffectDataContainer::Rows<ObjectApproachEffectData> EffectDataContainer::AddObjectApproachData() {
    return ReadTable<ObjectApproachEffectData>(EffectPlayType::ObjectApproach);
}
EffectDataContainer::Rows<EndOperationEffectData> EffectDataContainer::AddEndOperationData() {
    return ReadTable<EndOperationEffectData>(EffectPlayType::EndOperation);
}
