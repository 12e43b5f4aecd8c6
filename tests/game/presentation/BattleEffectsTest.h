/*
 * Prepares a stage on which effects can be made without the game's own tables and templates. The
 * constructor empties the effect tables, registers a pool for each path the tests need and puts an
 * EffectPool and an EffectSystem on one object. Derived tests then build an operation and a row
 * with the helpers, pass both to the system and look at the effect that comes back. The dictionary
 * of pools and the GameManager members are reached statically, so the constructor sets them anew
 * for each test.
 */
#pragma once
#include "../battle/BattleTest.h"
#include "core/ConstantDataContainer.h"
#include "growth/equipment/BulletDataContainer.h"
#include "platform/Pool.h"
#include "platform/Template.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/EffectDataContainer.h"
#include "presentation/EffectPool.h"
#include "presentation/EffectSystem.h"
#include "skill/operations/FiredOperationInfo.h"
#include "skill/operations/OperationInfo.h"

/// Creatures whose skills show effects named "Flash".
class BattleEffectsTest : public BattleTest {
protected:
    BattleEffectsTest() {
        GameRoot& root = *GameRoot::instance;
        makeEmpty(root.BeginFireSkillEffectDataContainer, root.BeginOperationEffectDataContainer,
                  root.BeginProjectileEffectDataContainer, root.ReserveOperationEffectDataContainer,
                  root.FireOperationEffectDataContainer, root.ObjectApproachEffectDataContainer,
                  root.EndOperationEffectDataContainer, root.BulletManager, root.ConstantDataDic);
        // The tables were just emptied, so this constant is put back as a blank row to be found
        // under its name.
        root.ConstantDataDic.add("EnemyDeadEffectPath", make<ConstantData>());
        addPool("Flash");
        addPool("Effect/Stun");
        for (const char* name : {"run_fx", "touch_fx", "LvUpEffect", "weaponItem_lvup", "skillItem_lvup",
                                 "stat_lvup", "statwindow_lvup"}) {
            addPool(std::string("Effect/NonBattleEffect/") + name);
        }
        SceneObject& stage = SceneObject::create("stage");
        stage.add<EffectPool>();
        effects = &stage.add<EffectSystem>();
        GameManager::EffectSystem = effects;
        // One of the creature tests switches this off, so it is set here and not left to what an
        // earlier test did.
        GameManager::CanSpawnEffect = true;
    }

    // Every pool gets its own original of the same tiny effect. The order of -1 on its particles
    // matters: a test of sorting expects it to be added to the order of the creature.
    static void addPool(const std::string& path) {
        const auto original = Template::read("Effect.xml", "<Effect><Particles order=\"-1\"/></Effect>");
        EffectSystem::EffectListDictionary->add(path, make<Pool>(original));
    }
    /// Where hits land, above its feet.
    static SceneObject& addHitPivot(BattleCreature& creature, Vec3 position) {
        // The object hangs two levels below the creature, and the position is relative to it: {0,
        // 2, 0} on a creature at {5, 0, 0} is {5, 2, 0} in the world. It is built before the
        // pivots are added, and nothing here assigns it to them.
        SceneObject& hit = SceneObject::create("Hit", &SceneObject::create("bone", &creature.object()));
        hit.setPosition(position);
        creature.CreaturePivotData = &creature.object().add<CreaturePivotData>();
        return hit;
    }
    // The holder is both the target and the creature the operation lies on, and the firer is who
    // caused it. Skill data and a uid are not filled in; a test that starts the operation on a
    // controller adds them first.
    static Shared<OperationInfo> operationOn(BattleCreature& holder, BattleCreature& firer) {
        Shared<OperationInfo> operation = New;
        operation->FiredInfo = New;
        operation->FiredInfo->FiredCreature = &firer;
        operation->FiredInfo->TargetCreature = &holder;
        operation->Creature = &holder;
        operation->DurationMs = 1000;
        return operation;
    }
    // The row lasts 1 second, so tests advance 1.1 seconds to see its effect go back to the pool.
    // The row type decides which moment of a skill it can be used for.
    template <class Row = BeginOperationEffectData>
    static Shared<Row> flash(const std::string& place) {
        Shared<Row> row = New;
        row->EffectPath = "Flash";
        row->EffectPositionType = place;
        row->DurationTime = 1;
        return row;
    }

    Ref<EffectSystem> effects;
};
