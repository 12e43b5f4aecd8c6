/*
 * Gives tests a hero and a monster with the same stats, and the means to let one fire at the
 * other. A skill is handed to its firer's controller, and steps then move the clock and the
 * creatures on.
 */
#pragma once
#include "SkillTest.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"

/// Creatures that fire skills at each other, in battle steps of 40 ms.
class FightTest : public SkillTest {
protected:
    using Vector3 = Utility::Vector3;

    static BattleCreature& addFighter(BattleCreature& creature) {
        creature.TransformController->Direction = {1000, 0, 0};
        creature.CreatureData->IgnoreBoundary = true;
        return creature;
    }
    // With equal lowest and highest damage ratios, chance has no range to pick from.
    static inline const Stats Fighter = {{StatType::MaxHp, 1000},
                                         {StatType::Attack, 100},
                                         {StatType::HpRecoverPower, 1000},
                                         {StatType::MinDamageRatio, 1000},
                                         {StatType::MaxDamageRatio, 1000}};

    static void step(int times = 1) {
        for (int i = 0; i < times; ++i) {
            // The clock goes first, so that creatures already find the new time when they update.
            GameManager::MainTimer->Advance(40);
            BattleCreatureContainer::instance->UpdateCreature(40);
        }
    }
    static void fire(BattleCreature& firer, const Ref<BattleCreature>& target,
                     const Shared<SkillData>& skill) {
        firer.SkillController->FireSkill(skill, 1, nullptr, {target}, nullptr, false, false);
    }
    void fire(const std::string& columns) { fire(hero, &monster, addSkill(1, columns)); }

    BattleCreature& hero = addFighter(addHero(Fighter));
    BattleCreature& monster = addFighter(addMonster(Fighter, {4000, 0, 0}));
};
