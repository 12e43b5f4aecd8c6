/*
 * Builds fighters and the state of a battle by hand, so that a fight can be set up from a few
 * numbers. A battle begins with beginAnew, which empties the tables in GameRoot and restarts the
 * clock and the random source. After that a row describes a creature, add turns the row and some
 * stats into a placed creature, addBody makes a monster of it, and battleStep moves time on.
 * GameRoot::instance and BattleCreatureContainer::instance are used as they are, so both must
 * exist beforehand.
 */
#pragma once
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/CreatureStatDataContainer.h"
#include "battle/Enemy.h"
#include "battle/StatController.h"
#include "battle/TransformController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "core/base/RandomSource.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "platform/SceneObject.h"
#include "skill/operations/OperationConditionFactory.h"
#include "skill/operations/OperationRuntimeFactory.h"

/// Creatures that no table knows, and how they fight, for tests and benches.
struct Fighters {
    using Stats = std::vector<std::pair<StatType, int64_t>>;

    // The fold assigns New to one argument after the other, so tables of different types fit into
    // one call.
    template <class... Tables>
    static void makeEmpty(Tables&... tables) {
        ((tables = New), ...);
    }
    /// The tables of fights and skills, and the clock of a new battle.
    static void beginAnew() {
        GameRoot& root = *GameRoot::instance;
        makeEmpty(root.StatAttributeDataContainer, root.StateDataContainer, root.CreatureDataContainer,
                  root.MonsterTierDataContainer, root.CreatureStatDataContainerRaw, root.SkillDataContainer,
                  root.SkillLevelDataContainer, root.SkillAnimationDataContainer,
                  root.SkillProjectileDataContainer, root.SkillListDataContainer, root.SkillUIManager,
                  root.OperationRuntimeFactory, root.OperationConditionFactory, root.BossWarningDataContainer,
                  root.WeaponDataContainer, root.FriendSkillDataContainer);
        GameManager::MainTimer = make<Timer>();
        // With a fixed seed, the same draws in the same order give the same numbers in each
        // battle.
        gameRandom().seed(1);
    }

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
        // Only creatures other than row 1 get a Uid here. A move order that follows a creature
        // ends when that Uid changes.
        if (row->Index != 1) creature.InitUid();
        creature.TeamType = row->IsPlayer ? 1 : 2;
        const auto info = make<BattleCreatureCreateInfo>();
        info->CreatureIndex = row->Index;
        info->CreatureScaleR = 1000;
        info->StatData = New;
        for (const auto& [type, value] : stats) info->StatData->SetStat(type, value);
        // The table needs the row before Create is called, because info carries only its index.
        GameRoot::instance->CreatureDataContainer.set(row->Index, row);
        BattleCreatureContainer::instance->Create(info, &creature, 0);
        // Positions count 1000 to one unit of the scene.
        creature.TransformController->Position = position;
        creature.ResetHpMp();
        return creature;
    }
    /// A monster's body. It sees far, and its death brings nothing.
    static Enemy& addBody(BattleCreature& creature) {
        Enemy& body = creature.object().add<Enemy>();
        body.battleCreature = &creature;
        body.enemyData = New;
        creature.enemy = &body;
        creature.SetSummoner(&creature);
        creature.ForcedSight = 1000;
        return body;
    }

    /// One battle step, as the game's scene makes it.
    static void battleStep() {
        // The clock goes first, so the updates after it run at the new time. Two transform steps
        // of 20 cover the same 40 as the creature update.
        GameManager::MainTimer->Advance(40);
        BattleCreatureContainer::instance->UpdateCreature(40);
        for (int i = 0; i < 2; ++i) BattleCreatureContainer::instance->UpdateCreatureTransform(20);
    }
};
