/*
 * Gives battle tests a hero, companions and monsters from a short list of stats, and lets them
 * write state and attribute rows straight into GameRoot's containers. The constructor calls
 * beginAnew before a test adds its first creature. The add helpers return references, so a test
 * can change a creature further after it is made.
 */
#pragma once
#include "../GameTest.h"
#include "Fighters.h"
#include "battle/MonsterTierDataContainer.h"
#include "battle/Player.h"
#include "battle/StatAttributeDataContainer.h"
#include "battle/StateController.h"
#include "battle/StateData.h"

/// Creatures with stats of the test's own, and no tables beside them.
class BattleTest : public GameTest, protected Fighters {
protected:
    BattleTest() { beginAnew(); }

    static BattleCreature& addHero(const Stats& stats = {{StatType::MaxHp, 1000}},
                                   Utility::Vector3 position = {}) {
        BattleCreature& hero = add(row(1, true, false), stats, position);
        // Code that asks Player for the hero finds this one; a second call puts the newer hero in
        // its place.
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
        // The container shares the row, so the caller may go on changing it through this
        // reference.
        return *row;
    }
    static void addAttribute(StatType type, void (*change)(StatAttributeData&)) {
        Shared<StatAttributeData> attribute = New;
        attribute->StatType = nameOf(type);
        attribute->StatTypeEnum = type;
        // The change runs before the row is stored, and the key is read after it. As a plain
        // function pointer it takes lambdas without captures.
        change(*attribute);
        GameRoot::instance->StatAttributeDataContainer.set(attribute->StatType, attribute);
    }
};
