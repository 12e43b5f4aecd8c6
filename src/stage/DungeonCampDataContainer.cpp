/*
 * Reads the camp and creature tables into dictionaries and joins them, so that a camp carries the
 * rows of its monsters. AddData loads the creatures first, through AddCreatureData, because it
 * looks up each camp's index list among them. The describe functions name the columns, the key and
 * the tables that a column points into.
 */
#include "stage/DungeonCampDataContainer.h"

#include "core/DebugLog.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"

static const Table<DungeonCampData> campTable("DungeonCampTable");
static const Table<CampCreatureInfoData> creatureTable("DungeonCreatureInfoTable");

void CampCreatureInfoData::describe(Shape& shape) {
    shape.FIELDS(Index, CreatureIndex, CreatureCount, CreatureTier, CreatureForcedSight, CreatureScale,
                 CreatureExtraSkill, IsElite, IsBoss, ForcedRewardIndex, CanSendServerSummonnee);
    shape.key(Index);
    shape.refers(CreatureIndex, "CreatureTable");
    shape.refers(CreatureTier, "MonsterTierTable");
    shape.refers(CreatureExtraSkill, "SkillTable");
    shape.refers(ForcedRewardIndex, "RewardTable");
}

void DungeonCampData::describe(Shape& shape) {
    shape.FIELDS(CampIndex, CampType, SpreadRadius, SpreadByDistance, RespawnTime, FirstDelay,
                 ForcedCampPosition, DungeonCreatureInfoIndex);
    shape.key(CampIndex);
    shape.refers(DungeonCreatureInfoIndex, "DungeonCreatureInfoTable");
}

Dictionary<int, Shared<DungeonCampData>> DungeonCampDataContainer::AddData() {
    const auto creatures = AddCreatureData();
    const auto camps = firstByKey(GameRoot::instance->GetTableData<DungeonCampData>("DungeonCampTable"),
                                  &DungeonCampData::CampIndex);
    for (const auto& [index, camp] : camps) {
        // A camp without indexes keeps CreatureInfoData as none, not as an empty list, so readers
        // have to allow for both.
        if (camp->DungeonCreatureInfoIndex.isEmpty()) continue;
        camp->CreatureInfoData = New;
        for (const int line : camp->DungeonCreatureInfoIndex) {
            if (const auto* found = creatures.find(line)) {
                // The row itself is shared, not copied: camps that name the same index hold the
                // same object. GetCopy is there for changes meant for one camp.
                camp->CreatureInfoData.add(*found);
            } else {
                // An unknown index is skipped, and the log names the camp, not the index.
                // Positions in CreatureInfoData therefore need not match those in
                // DungeonCreatureInfoIndex.
                DebugLog::LogWarning("크리쳐인포가 없음 - " + toText(index));
            }
        }
    }
    return camps;
}

Dictionary<int, Shared<CampCreatureInfoData>> DungeonCampDataContainer::AddCreatureData() {
    return firstByKey(GameRoot::instance->GetTableData<CampCreatureInfoData>("DungeonCreatureInfoTable"),
                      &CampCreatureInfoData::Index);
}
