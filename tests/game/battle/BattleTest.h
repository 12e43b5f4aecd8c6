#pragma once
#include "../GameTest.h"
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CreatureData.h"
#include "battle/CreatureStatDataContainer.h"
#include "battle/MonsterTierDataContainer.h"
#include "battle/Player.h"
#include "battle/StatAttributeDataContainer.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/StateData.h"
#include "battle/TransformController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "core/base/RandomSource.h"

/// Creatures with stats of the test's own, and no tables beside them.
class BattleTest : public GameTest {
protected:
    using Stats = std::vector<std::pair<StatType, int64_t>>;

    BattleTest() {
        GameRoot& root = *GameRoot::instance;
        makeEmpty(root.StatAttributeDataContainer, root.StateDataContainer, root.CreatureDataContainer,
                  root.MonsterTierDataContainer, root.CreatureStatDataContainerRaw);
        GameManager::MainTimer = make<Timer>();
        gameRandom().seed(1);
    }

    template <class... Tables>
    static void makeEmpty(Tables&... tables) {
        ((tables = New), ...);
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
    static BattleCreature& addHero(const Stats& stats = {{StatType::MaxHp, 1000}},
                                   Utility::Vector3 position = {}) {
        BattleCreature& hero = add(row(1, true, false), stats, position);
        Player::battleCreature = &hero;
        return hero;
    }
    static BattleCreature& addCompanion(const Stats& stats = {{StatType::MaxHp, 1000}},
                                        Utility::Vector3 position = {}) {
        return add(row(2, true, true), stats, position);
    }
    static BattleCreature& addMonster(const Stats& stats = {{StatType::MaxHp, 1000}},
                                      Utility::Vector3 position = {}) {
        return add(row(3, false, false), stats, position);
    }
    /// A state that forbids nothing.
    static StateData& addState(const std::string& type, int maxStack = 1) {
        const Shared<StateData> row = New;
        row->StateType = type;
        row->MaxStack = maxStack;
        row->CanMove = row->CanSkill = row->CanBaseAttack = row->CanBeTargetedByAlly =
            row->CanBeTargetedByEnemy = row->CanBeCc = row->CanBeDamaged = true;
        GameRoot::instance->StateDataContainer.set(type, row);
        return *row;
    }
    static void addAttribute(StatType type, void (*change)(StatAttributeData&)) {
        Shared<StatAttributeData> attribute = New;
        attribute->StatType = nameOf(type);
        attribute->StatTypeEnum = type;
        change(*attribute);
        GameRoot::instance->StatAttributeDataContainer.set(attribute->StatType, attribute);
    }
};
