/*
 * Checks how operations move and turn a creature, and when they may not. The hero fires from the
 * origin and looks along x, while the monster is pushed, pulled or dashes from a given place. A
 * slide runs on the timer of the TransformController; endOfSlide() skips ahead on it, so that the
 * tests compare final places. States that forbid moving or grant immunity keep a slide from
 * starting.
 */
#include "OperationTest.h"

namespace {
class StateOperationsTest : public OperationTest {
protected:
    StateOperationsTest() {
        for (const char* state : {"Stun", "Down", "BossDown", "Knockback", "Pulling"}) addState(state);
    }
    /// Where the creature is once its slide has ended.
    static Vector3 endOfSlide(BattleCreature& creature) {
        // Sets the passed time so far ahead that one short update finishes the slide.
        creature.TransformController->curDurationTime = 1000;
        creature.TransformController->UpdateTransform(20);
        return creature.TransformController->Position;
    }
};

TEST_F(StateOperationsTest, PushesPullsAndDashes) {
    using enum OperationType;
    // Down and a radial Knockback push away from the firer and turn the creature to face it: 4000
    // + 3000 = 7000. 'view' pushes along the firer's look, 'Projectile' away from firedPosition,
    // and an unknown word moves nothing. Pulling keeps the distance in its fourth value and pushes
    // out whoever stands nearer, from 300 to 500. A third value of -1000 ends the pull 1000 short
    // of 9000.
    const struct {
        OperationType type;
        Values values;
        Vector3 from, to, direction;
    } cases[] = {
        {Down, {"3000"}, {0, 4000, 0}, {0, 7000, 0}, {0, -1000, 0}},
        {Down, {"3000"}, {0, 0, 0}, {3000, 0, 0}, {-1000, 0, 0}},  // on the same spot: as the firer looks
        {Down, {"0"}, {0, 4000, 0}, {1, 4000, 0}, {0, -1000, 0}},
        {BossDown, {"500"}, {0, 4000, 0}, {0, 4500, 0}, {1000, 0, 0}},
        {Knockback, {"500", "Radial", "100"}, {0, 4000, 0}, {0, 4500, 0}, {0, -1000, 0}},
        {Knockback, {"500", "view", "100"}, {0, 4000, 0}, {500, 4000, 0}, {-1000, 0, 0}},
        {Knockback, {"500", "Projectile", "100"}, {-1000, 9000, 0}, {-1500, 9000, 0}, {1000, 0, 0}},
        {Knockback, {"500", "7", "100"}, {0, 4000, 0}, {0, 4000, 0}, {1000, 0, 0}},
        // Toward the firer, up to 500 before it.
        {Pulling, {"2000", "100", "0", "500"}, {0, 5000, 0}, {0, 3000, 0}, {1000, 0, 0}},
        {Pulling, {"2000", "100", "0", "500"}, {0, 1500, 0}, {0, 500, 0}, {1000, 0, 0}},
        {Pulling, {"2000", "100", "0", "500"}, {0, 300, 0}, {0, 500, 0}, {1000, 0, 0}},
        {Pulling, {"2000", "100", "0", "500"}, {0, 0, 0}, {0, 500, 0}, {1000, 0, 0}},
        {Pulling, {"2000", "100", "0", "0"}, {0, 0, 0}, {0, 0, 0}, {1000, 0, 0}},
        {Pulling, {"9000", "100", "-1000", "0", "FiredPosition"}, {0, 0, 0}, {0, 8000, 0}, {1000, 0, 0}},
        {Pulling, {"9000", "100", "0", "0", "FiredTargetPosition"}, {0, 0, 0}, {0, 0, 7000}, {1000, 0, 0}},
        {DashFromMyself, {"-2000", "100"}, {0, 0, 0}, {-2000, 0, 0}, {1000, 0, 0}},
    };
    // The rows with Projectile, FiredPosition and FiredTargetPosition are measured from these two
    // places.
    firedPosition = {0, 9000, 0};
    firedTargetPosition = {0, 0, 7000};
    for (const auto& each : cases) {
        SCOPED_TRACE(nameOf(each.type) + " " + each.from.ToString());
        monster.TransformController->Position = each.from;
        // Some rows turn the creature, so its look is set back for each.
        monster.TransformController->Direction = {1000, 0, 0};
        const auto operation = beginLasting(monster, each.type, each.values);
        if (each.type == BossDown) {
            EXPECT_EQ(monster.TransformController->Position, each.to) << "at once";
        }
        EXPECT_EQ(endOfSlide(monster), each.to);
        EXPECT_EQ(monster.TransformController->Direction, each.direction);
        end(operation);
    }
}

TEST_F(StateOperationsTest, ADashEndsBeforeItsTarget) {
    // The dash stops 1000 short of the monster: 6000 - 1000 = 5000.
    monster.TransformController->Position = {0, 6000, 0};
    begin(hero, OperationType::DashToTarget, {"1000", "100"});
    EXPECT_EQ(endOfSlide(hero), Vector3(0, 5000, 0));
    // Under a Stun that forbids moving, neither dash starts the timer.
    addState("Stun").CanMove = false;
    beginLasting(hero, OperationType::Stun, {});
    begin(hero, OperationType::DashToTarget, {"1000", "100"});
    begin(hero, OperationType::DashFromMyself, {"1000", "100"});
    EXPECT_FALSE(hero.TransformController->moveByTimer);
}

TEST_F(StateOperationsTest, WhoIsImmuneStands) {
    beginLasting(monster, OperationType::Stun, {});
    EXPECT_TRUE(monster.StateController->IsInState("Stun"));
    // ImmuneCc takes away CanBeCc, and Down is refused because it is marked IsCc. Both flags are
    // set before the operations begin.
    addState("ImmuneCc").CanBeCc = false;
    addState("Down").IsCc = true;
    beginLasting(monster, OperationType::ImmuneCc, {});
    beginLasting(monster, OperationType::Down, {"1000"});
    EXPECT_EQ(result, OperationResult::Immune);
    EXPECT_FALSE(monster.TransformController->moveByTimer);
}
}  // namespace
