/*
 * Checks the operations that change skills, passives, projectiles and states rather than deal
 * damage. A lasting operation is begun on a creature, its effect is read from that creature's
 * containers, and ending it has to bring back what was there before. Where two operations meet,
 * the tests look at what the end of one leaves to the other. Values are the texts of a table row,
 * and their first entry often names the skill or object concerned.
 */
#include "OperationTest.h"
#include "skill/operations/SkillModifierContainer.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"
#include "skill/operations/SkillProjectileInfo.h"

namespace {
using Field = OperationFieldType;

class SkillOperationsTest : public OperationTest {
protected:
    // The operations are begun on the monster, so it is the monster's container that changes and
    // not that of the hero.
    const SkillModifierContainer& modifiers = *monster.SkillController->ModifierContainer;
};

TEST_F(SkillOperationsTest, FieldsChangeAsLongAsTheOperationLives) {
    using enum OperationType;
    // The original is 100 throughout. ModSkill adds -20 for 80, ModSkillR adds 500 thousandths for
    // 150 and picks the place by its fifth value. Operation 0 stands for all operations and a bar
    // separates several, but a space after the bar keeps 3 from being recognised. "12a" is no
    // whole number and sets 0.
    const struct {
        OperationType type;
        Values values;
        Field field;
        int operationNo, place, changed;
    } cases[] = {
        {ModSkill, {"100", "0", "SkillCoolTimeMs", "-20"}, Field::SkillCoolTimeMs, 0, 0, 80},
        {ModSkillR, {"100", "1", "Value", "500", "2"}, Field::Value, 1, 2, 150},
        {SetSkill, {"100", "2|3", "RadiusMm", "7"}, Field::RadiusMm, 3, 0, 7},
        {SetSkill, {"100", "2|3", "RadiusMm", "7"}, Field::RadiusMm, 1, 0, 100},
        {SetSkill, {"100", "2| 3", "RadiusMm", "7"}, Field::RadiusMm, 3, 0, 100},
        {SetSkill, {"100", "0", "RadiusMm", "12a"}, Field::RadiusMm, 3, 0, 0},
        {ModSkillPower, {"0", "0", "200"}, Field::SkillPower, 1, 0, 300},
        {ModSkillPowerR, {"0", "0", "200"}, Field::SkillPowerR, 1, 0, 300},
    };
    for (const auto& each : cases) {
        const auto value = [&] {
            return modifiers.GetModifiedInt(Skill, each.operationNo, each.field, each.place, 100);
        };
        const auto operation = beginLasting(monster, each.type, each.values);
        EXPECT_EQ(value(), each.changed) << nameOf(each.type) << " " << each.values[1];
        end(operation);
        // Back at 100, the next case starts without a trace of this one.
        EXPECT_EQ(value(), 100) << nameOf(each.type);
    }
    for (const auto& [type, field] :
         {std::pair(ModSkillEnabled, Field::Enabled), {ModSkillDisabled, Field::Disabled}}) {
        const auto operation = beginLasting(monster, type, {"100", "2"});
        EXPECT_TRUE(modifiers.GetModifiedBool(Skill, 2, field, 0, false));
        EXPECT_FALSE(modifiers.GetModifiedBool(Skill, 1, field, 0, false));
        end(operation);
        EXPECT_FALSE(modifiers.GetModifiedBool(Skill, 2, field, 0, false));
    }
}

TEST_F(SkillOperationsTest, StacksReachAModifierWithTheNextChange) {
    addState("Focus", 3);
    // The state is read from the row, so it has to be there before the operation begins.
    row->State = "Focus";
    beginLasting(monster, OperationType::ModSkillPower, {"100", "1", "200"});
    monster.StateController->ChangeModifierStateCount("Focus", &hero, 2);
    const auto power = [this] { return modifiers.GetModifiedInt(Skill, 1, Field::SkillPower, 0, 0); };
    // The state now counts three, but the modifier keeps the value it was given with one. The next
    // change brings it to 3 * 200 = 600.
    EXPECT_EQ(power(), 200);
    // Any change of the firer's modifiers for this operation.
    beginLasting(hero, OperationType::ModSkill, {"100", "1", "RadiusMm", "1"});
    EXPECT_EQ(power(), 600);
}

TEST_F(SkillOperationsTest, LevelsAndReplacedSkills) {
    const Dictionary<int, int>& levels = monster.SkillLevelDictionary;
    levels.set(5, 5);
    // Skill 5 goes from 5 to 7 and back. Skill 6 has no entry and counts as level 1, so it goes to
    // 3, and its end leaves an entry of 1 behind.
    for (const int skill : {5, 6}) {
        const int level = levels.get(skill, 1);
        const auto operation = beginLasting(monster, OperationType::AddSkillLevel, {toText(skill), "2"});
        EXPECT_EQ(levels.at(skill), level + 2);
        end(operation);
        EXPECT_EQ(levels.at(skill), level);
    }

    const Dictionary<int, int>& changes = monster.SkillChangeDictionary;
    const auto first = beginLasting(monster, OperationType::ChangeSkillByState, {"5", "6"});
    // Skill 5 is already replaced by 6, so the change to 7 is refused. Its end must not remove the
    // entry, which belongs to the first operation.
    const auto second = beginLasting(monster, OperationType::ChangeSkillByState, {"5", "7"});
    end(second);
    EXPECT_EQ(changes.get(5), 6) << "the refused one takes nothing back";
    end(first);
    EXPECT_TRUE(changes.isEmpty());
}

TEST_F(SkillOperationsTest, PassiveSkillsComeAndGo) {
    // A passive trigger is needed for the skill to be registered, and no kill happens here that
    // would fire it.
    skill->SkillTriggerType = SkillTriggerType::OnKill;
    const PassiveSkillContainer& passives = *monster.SkillController->PassiveSkillContainer;
    const auto given = beginLasting(monster, OperationType::UsePassiveSkill, {"100"});
    EXPECT_TRUE(passives.GetPassiveSkill(Skill));
    // With false the skill stays registered and is switched off for as long as the operation
    // lives.
    const auto off = beginLasting(monster, OperationType::EnablePassiveSkill, {"100", "false"});
    EXPECT_FALSE(passives.IsToggleEnabled(skill));
    end(off);
    EXPECT_TRUE(passives.IsToggleEnabled(skill));
    end(given);
    EXPECT_FALSE(passives.GetPassiveSkill(Skill));
    // With true the operation registers a skill that the creature doesn't have, and its end
    // doesn't take it out again. That is the difference from UsePassiveSkill above.
    end(beginLasting(monster, OperationType::EnablePassiveSkill, {"100", "true"}));
    EXPECT_TRUE(passives.GetPassiveSkill(Skill)) << "it stays";
}

TEST_F(SkillOperationsTest, ProjectilesStartWhereTheirRowSays) {
    Shared<SkillProjectileData> projectile = New;
    projectile->Index = 10;
    projectile->SkillIndex = {Skill};
    projectile->TickIntervalMs = New;
    GameRoot::instance->SkillProjectileDataContainer.add(10, projectile);
    hero.TransformController->Position = {1000, 0, 0};
    monster.TransformController->Position = {5000, 0, 0};

    // The hero fires from 1000 at the monster at 5000. Without speed the projectile starts at the
    // target, 5000 + 300. With speed it starts at the hero, 1000 + 20 + 300 = 1320 and 30 to the
    // side, unless the row says Target. With "true" the two numbers are the place itself, and the
    // 300 is not added.
    const struct {
        int speed;
        std::string spawnPosition, followed;
        Values values;
        Vector3 position;
        BattleCreature* follows;
    } cases[] = {
        {0, "", "", {"10", "0", "0", "300"}, {5300, 0, 0}, nullptr},
        {500, "", "Myself", {"10", "20", "30", "300"}, {1320, 30, 0}, &hero},
        {500, "Target", "SkillTarget", {"10"}, {5000, 0, 0}, &monster},
        {500, "", "ClosedCreature", {"10", "3000", "-1500", "300", "true"}, {3000, -1500, 0}, &monster},
    };
    const auto& projectiles = hero.SkillProjectileContainer->ProjectileInfoList;
    for (const auto& each : cases) {
        projectile->SpeedMms = each.speed;
        projectile->SpawnPosition = each.spawnPosition;
        projectile->FollowTarget = !each.followed.empty();
        projectile->FollowTargetType = each.followed;
        begin(monster, OperationType::CreateProjectile, each.values);
        ASSERT_FALSE(projectiles.isEmpty());
        EXPECT_EQ(projectiles.last()->Position, each.position) << each.spawnPosition << each.followed;
        EXPECT_EQ(projectiles.last()->FollowTarget.get(), each.follows) << each.followed;
    }
    begin(hero, OperationType::DestroyProjectile, {"9| 10", "false"});
    // Four projectiles were made, one per case. The first call leaves three of them, and "true"
    // clears away the rest.
    EXPECT_EQ(hero.SkillProjectileContainer->GetCurrentProjectileCount(10), 3);
    begin(hero, OperationType::DestroyProjectile, {"10", "true"});
    EXPECT_EQ(hero.SkillProjectileContainer->GetCurrentProjectileCount(10), 0);
}

TEST_F(SkillOperationsTest, StatesAreTakenAway) {
    using enum OperationType;
    addState("Burn").IsNegative = true;
    addState("Courage").IsPositive = true;
    // Cleanse takes the negative state and Dispel the positive one. ClearState goes by name, and a
    // name the monster doesn't carry changes nothing.
    const struct {
        OperationType type;
        Values values;
        bool burns, hasCourage;
    } cases[] = {{Cleanse, {}, false, true},
                 {Dispel, {}, true, false},
                 {ClearState, {"Burn", "0"}, false, true},
                 {ClearState, {"Rage"}, true, true}};
    for (const auto& each : cases) {
        for (const char* state : {"Burn", "Courage"}) {
            // ModPower serves just as a carrier: a lasting operation puts the state named in its
            // row on the monster. Both states are put on again in each round, so every case starts
            // with both.
            row->State = state;
            beginLasting(monster, ModPower, {"1"});
        }
        begin(monster, each.type, each.values);
        EXPECT_EQ(monster.StateController->IsInState("Burn"), each.burns) << nameOf(each.type);
        EXPECT_EQ(monster.StateController->IsInState("Courage"), each.hasCourage) << nameOf(each.type);
    }
    begin(monster, Die, {});
    EXPECT_FALSE(monster.IsAlive());
}
}  // namespace
