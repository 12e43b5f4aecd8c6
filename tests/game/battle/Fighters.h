#pragma once
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/StatController.h"
#include "battle/StatData.h"
#include "battle/TransformController.h"
#include "core/GameRoot.h"
#include "platform/SceneObject.h"

/// Makes creatures that no table knows, for tests and benches.
struct Fighters {
    using Stats = std::vector<std::pair<StatType, int64_t>>;

    static Shared<CreatureData> row(int index, bool isPlayer, bool isFriend) {
        Shared<CreatureData> row = New;
        row->Index = index;
        row->IsPlayer = isPlayer;
        row->IsFriend = isFriend;
        row->SizeMm = 500;
        row->IgnoreBoundary = true;
        return row;
    }
    /// The first row is the hero's.
    static BattleCreature& add(const Shared<CreatureData>& row, const Stats& stats,
                               Utility::Vector3 position) {
        BattleCreature& creature = SceneObject::create().add<BattleCreature>();
        if (row->Index != 1) creature.InitUid();
        creature.TeamType = row->IsPlayer ? 1 : 2;
        const auto info = make<BattleCreatureCreateInfo>();
        info->CreatureIndex = row->Index;
        info->CreatureScaleR = 1000;
        info->StatData = New;
        for (const auto& [type, value] : stats) info->StatData->SetStat(type, value);
        GameRoot::instance->CreatureDataContainer.set(row->Index, row);
        BattleCreatureContainer::instance->Create(info, &creature, 0);
        creature.TransformController->Position = position;
        creature.ResetHpMp();
        return creature;
    }
};
