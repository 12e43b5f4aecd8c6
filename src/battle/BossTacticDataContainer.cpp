/*
 * Describes the columns of the boss tactic and boss health bar tables and turns their loaded rows
 * into dictionaries. Tactics are found by Index, health bars by chapter and dungeon together. Both
 * Add methods take their rows from GameRoot, so it must exist before they are called.
 */
#include "battle/BossTacticDataContainer.h"

#include "battle/BossTacticData.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<BossTacticData> tacticTable("BossTacticTable");
static const Table<BossHpBarData> hpBarTable("BossHpBarTable");

void BossTacticData::describe(Shape& shape) {
    shape.FIELDS(Index, TotalGaugePower, RecoverPerSeconds, ResetTime, SkillIndex, DecreaseByDamage,
                 LightDecreasePower, DarkDecreasePower, FireDecreasePower, WaterDecreasePower);
    shape.key(Index);
    shape.refers(SkillIndex, "SkillTable");
}
void BossHpBarData::describe(Shape& shape) {
    shape.FIELDS(ChapterIndex, DungeonIndex, HpBarCount, BarHp);
    shape.key(ChapterIndex, DungeonIndex);
}

Dictionary<int, Shared<BossTacticData>> BossTacticDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<BossTacticData>("BossTacticTable"),
                      &BossTacticData::Index);
}
Dictionary<std::pair<int, int>, Shared<BossHpBarData>> BossTacticDataContainer::AddData2() {
    // The pair has to keep the order chapter, dungeon: a lookup with the two swapped finds another
    // row or none.
    return firstByKey(GameRoot::instance->GetTableData<BossHpBarData>("BossHpBarTable"),
                      [](const BossHpBarData& row) { return std::pair(row.ChapterIndex, row.DungeonIndex); });
}
