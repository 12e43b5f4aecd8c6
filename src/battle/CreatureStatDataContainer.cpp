/*
 * Loads the base stats of creatures and hands out copies of them. AddData fills
 * D_CreatureStatData, and GetStatData only reads it, so AddData must have run before. Callers get
 * their own StatData and may change it without touching the table.
 */
#include "battle/CreatureStatDataContainer.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<CreatureStatData> table("CreatureStatTable");

void CreatureStatData::describe(Shape& shape) {
    shape.FIELDS(CreatureIndex);
    using enum StatType;
    for (const StatType type :
         {MaxHp,          MaxMp,          Attack,        AttackSpeed,    Defence,          CriticalChance,
          CriticalPower,  Toughness,      Weakness,      HpRegen,        HpRegenRatio,     MpRegen,
          MpRegenRatio,   HpRecoverPower, AntiCcChance,  HitCcChance,    HpStealPower,     MoveSpeed,
          MinDamageRatio, MaxDamageRatio, HpPerKill,     HpRatioPerKill, MpPerKill,        MpRatioPerKill,
          MpRecoverPower, PiercePower,    CoolTimeSpeed, CastingSpeed,   LuckyGoldPercent, BreakPower,
          BreakTimeRatio, DefencePower}) {
        // The column's name comes from the enum value, so the column "MaxHp" feeds the stat MaxHp.
        // A stat that is not in the list above gets no column.
        shape.field(nameOf(type), Stats.column(type));
    }
    shape.key(CreatureIndex);
    shape.refers(CreatureIndex, "CreatureTable");
}

Dictionary<int, Shared<CreatureStatData>> CreatureStatDataContainer::AddData() {
    // Later calls return the rows already held, unless the table came out empty, when it is read
    // again.
    if (D_CreatureStatData.isEmpty()) {
        D_CreatureStatData =
            firstByKey(GameRoot::instance->GetTableData<CreatureStatData>("CreatureStatTable"),
                       &CreatureStatData::CreatureIndex);
    }
    return D_CreatureStatData;
}

Shared<StatData> CreatureStatDataContainer::GetStatData(int creatureIndex,
                                                        const List<StatType>& filteredTypes) const {
    const auto row = D_CreatureStatData.get(creatureIndex);
    if (!row) {
        DebugLog::Log("Invalid Creature Stat(CreatureIndex=" + toText(creatureIndex) + ")");
        // An unknown creature yields a fresh StatData and not null.
        return New;
    }
    // No filter and an empty filter both mean all stats.
    if (!filteredTypes || filteredTypes.isEmpty()) return make<StatData>(row->Stats);
    Shared<StatData> stats = New;
    for (const StatType type : filteredTypes) stats->SetStat(type, row->GetStat(type));
    return stats;
}
