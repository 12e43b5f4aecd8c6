/*
 * Provides a hero, a monster and a way to put a single operation on a creature directly. A test
 * fills in row where it needs more than type and values and calls begin(), which builds the fired
 * operation, lets the firer's queue create it and hands it to the holder's controller at once. The
 * waiting, travelling and choice of targets in the queue are left out. The outcome is kept in
 * result until the next begin().
 */
#pragma once
#include "SkillTest.h"
#include "battle/DamageFlag.h"
#include "battle/DamageModifier.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"

/// Operations that the hero, if nobody else, fires at a monster, without a skill's use around them.
class OperationTest : public SkillTest {
protected:
    using Values = List<std::string>;
    using Vector3 = Utility::Vector3;
    static constexpr int Skill = 100;
    static constexpr int Endless = 999'999;

    OperationTest() {
        skill->Index = Skill;
        GameRoot::instance->SkillDataContainer.add(Skill, skill);
        // Both creatures face along x, have no movement under way and may stand outside the
        // boundary, so their positions change only through what a test does.
        for (BattleCreature* each : {&hero, &monster}) {
            each->CreatureData->IgnoreBoundary = true;
            each->TransformController->CurrentMoveHandle.reset();
            each->TransformController->Direction = {1000, 0, 0};
        }
    }

    /// What the next begin() fires, beyond its type and its values.
    Shared<OperationData> row = New;

    // Overwrites the skill index, number, type and values of row; other columns set before the
    // call are kept. The operation is returned even when it was refused, so look at result first.
    Shared<OperationInfo> begin(BattleCreature& holder, OperationType type, const Values& values) {
        row->SkillIndex = Skill;
        row->OperationNo = 1;
        row->Type = type;
        row->Values = values;
        Shared<FiredOperationInfo> fired = New;
        // Leaves a fresh row, so columns set for one operation do not reach the next.
        fired->OperationData = std::exchange(row, New);
        fired->FiredCreature = firer;
        // The monster is the fired target even when somebody else is the holder.
        fired->TargetCreature = &monster;
        fired->TargetCreatures = {&monster};
        fired->FiredPosition = firedPosition;
        fired->FiredTargetPosition = firedTargetPosition;
        // At a right angle to the way the creatures face, so a test can tell the two directions
        // apart.
        fired->FiredDirection = {0, 1000, 0};
        fired->SkillData = fired->FiredSkillData = skill;
        fired->SkillLevel = 1;
        const auto operation = firer->SkillController->OperationQueue->Create(fired, &holder, 0);
        result = holder.OperationController->Begin(operation);
        // A refused operation is on no controller that could close it later.
        if (result != OperationResult::Success) operation->Close();
        return operation;
    }
    /// One that lasts until it is ended.
    Shared<OperationInfo> beginLasting(BattleCreature& holder, OperationType type, const Values& values) {
        // Replaces a duration set in row before.
        row->DurationMs = Endless;
        return begin(holder, type, values);
    }
    static void end(const Shared<OperationInfo>& operation) {
        // Goes by the holder noted in the operation, so it is meant for one that has begun.
        operation->Creature->OperationController->RemoveOperationInfo(operation->OperationUid);
    }

    Shared<SkillData> skill = New;
    BattleCreature& hero = addHero({{StatType::MaxHp, 1000},
                                    {StatType::Attack, 2001},
                                    {StatType::HpRecoverPower, 1000},
                                    {StatType::MinDamageRatio, 1000},
                                    {StatType::MaxDamageRatio, 1000}});
    BattleCreature& monster = addMonster({{StatType::MaxHp, 8000},
                                          {StatType::MaxMp, 999},
                                          {StatType::Attack, 500},
                                          {StatType::HpRecoverPower, 1000},
                                          {StatType::MpRecoverPower, 1000},
                                          {StatType::MinDamageRatio, 1000},
                                          {StatType::MaxDamageRatio, 1000}});
    // May be changed before begin(), but not to null, as its queue creates the operation.
    Ref<BattleCreature> firer = &hero;
    Vector3 firedPosition, firedTargetPosition;
    OperationResult result{};
};
