/*
 * Brings new monsters into a running battle, either one by one into the firer's camp or as a whole
 * camp of the dungeon. Both operations take their numbers from OperationInfo, look up the table
 * rows through findRow and give up without spawning when something they need is absent.
 * SpawnCreature then asks Place for each monster's position, while SpawnDungeonCamp leaves the
 * placing to CreateCamp.
 */
#include "skill/operations/SpawnOperations.h"

#include "battle/BattleCreature.h"
#include "battle/CreatureData.h"
#include "battle/Enemy.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/DungeonCampDataContainer.h"
#include "stage/FixedCampPositionDataContainer.h"
#include "stage/SpawnCamp.h"

using Utility::Vector3;

namespace {
/// None, with a word to the developers, when the table has no such row.
template <class Row>
Shared<Row> findRow(const Dictionary<int, Shared<Row>>& table, int index, const std::string& error) {
    const Shared<Row> row = table.get(index);
    if (!row) DebugLog::LogError(error + toText(index));
    return row;
}
}  // namespace

/// Where the next one stands.
Vector3 SpawnCreature::Place(SpawnPositionType type, Vector3 offset, const BattleCreature& firer) const {
    // The Myself types start from the firer, the Target types from the creature that holds the
    // operation.
    const BattleCreature& holder = *OperationInfo->Creature;
    // Each axis is drawn apart and is always positive: a holder of size 500 gives 500 to 2000 in x
    // and in y. The holder's size counts even when the place is next to the firer.
    const auto random = [size = holder.CreatureData->SizeMm] {
        const int x = Probability::RandomRange(size, 4 * size);
        const int y = Probability::RandomRange(size, 4 * size);
        return Vector3(x, y, 0);
    };
    switch (type) {
        case SpawnPositionType::MyselfRandom:
            return firer.TransformController->Position + offset + random();
        case SpawnPositionType::MyselfFix:
            return firer.TransformController->Position + offset;
        case SpawnPositionType::TargetRandom:
            return holder.TransformController->Position + offset + random();
        case SpawnPositionType::TargetFix:
            return holder.TransformController->Position + offset;
        case SpawnPositionType::Ground:
            // Here the offset is itself the position on the field.
            return offset;
        default:
            return {};
    }
}

void SpawnCreature::OnBegin() {
    const Ref<BattleCreature> firer = GetFiredCreature();
    if (!firer) return;
    const auto row = findRow(GameRoot::instance->CampCreatureInfoDataContainer, OperationInfo->GetValueInt(0),
                             "캠프 크리쳐 인포인덱스가 없음 : ");
    if (!row) return;
    // The camp comes from the firer's enemy part, so a firer without one cannot spawn and is
    // logged.
    const Ref<SpawnCamp> camp = firer->enemy ? firer->enemy->parentCamp : nullptr;
    if (!camp) return DebugLog::LogError("SpawnCreature without a camp");

    const auto type = OperationInfo->GetValueEnum<SpawnPositionType>(1);
    const Vector3 offset(OperationInfo->GetValueInt(2), OperationInfo->GetValueInt(3), 0);
    for (int i = 0; i < row->CreatureCount; ++i) {
        const Ref<BattleCreature> monster = camp->CreateEnemy(row, true, firer);
        // One alone, where its camp has put it.
        if (type == SpawnPositionType::Ground && offset.approximatelyZero()) return;
        // Place is called for each monster, so the random types scatter them, while the fixed ones
        // put all on one spot.
        monster->TransformController->SetPositionInternal(Place(type, offset, *firer), false);
    }
}

void SpawnDungeonCamp::OnBegin() {
    const Ref<BattleCreature> firer = GetFiredCreature();
    if (!firer) return;
    const int campIndex = OperationInfo->GetValueInt(0);
    // Only checks that the camp exists; CreateCamp is given its index.
    if (!findRow(GameRoot::instance->DungeonCampDataContainer, campIndex, "던전 캠프 인덱스가 없음 : "))
        return;
    const auto positions = findRow(GameRoot::instance->FixedCampPositionDataContainer,
                                   OperationInfo->GetValueInt(3), "포지션 인덱스가 없음");
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    if (!positions || !stage) return;
    // Has to run before CampPositionData is handed over below.
    positions->ParseCampPosition();
    stage->CreateCamp(OperationInfo->GetValueEnum<CampPoistionType>(2),
                      {{campIndex, OperationInfo->GetValueInt(1)}}, positions->CampPositionData, true, firer,
                      OperationInfo->GetValueInt(4));
}
