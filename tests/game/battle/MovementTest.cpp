/*
 * Checks how TransformController moves creatures to places, after others, in timed slides, aside
 * from neighbours and on patrol. MoveToPosition and MoveToCreature leave an order in
 * CurrentMoveHandle, UpdateTransform carries it out in steps of 20, and the handle is empty again
 * when the order ends. patrolComplete marks a creature at rest, which matters both to patrols and
 * to neighbours that push past. Places are whole numbers, 1000 to a unit of the scene.
 */
#include "BattleTest.h"
#include "battle/DelegateStateModifier.h"
#include "stage/CampaignDungeonManager.h"

namespace {
using enum StatType;
using Utility::Vector3;

class MovementTest : public BattleTest {
protected:
    // Makes a creature without any order, so that only what the test asks for moves it.
    static TransformController& mover(Vector3 position = {}, int64_t speed = 100) {
        BattleCreature& creature = addMonster({{MaxHp, 100}, {MoveSpeed, speed}}, position);
        creature.TransformController->CurrentMoveHandle.reset();
        return *creature.TransformController;
    }
    static void step(TransformController& mover, int steps = 1) {
        for (int i = 0; i < steps; ++i) mover.UpdateTransform(20);
    }
    /// Slides take the time of the frame.
    static Routine slide(TransformController* slider, std::vector<int64_t>* places) {
        // Waits for a frame before each step and ends when the slide does. It uses both pointers
        // across frames, so what they point to must outlive the routine.
        while (slider->moveByTimer) {
            co_await NextFrame();
            step(*slider);
            places->push_back(slider->Position.x);
        }
    }
    static void setState(BattleCreature& creature, bool canMove) {
        // The controller is given the address of this modifier, so it is static to outlive the
        // call.
        static DelegateStateModifier state;
        addState("Root").CanMove = canMove;
        state.StateType = "Root";
        state.Valid = true;
        creature.StateController->AddModifier(&state, 1);
    }
};

TEST_F(MovementTest, WalksToAPlaceAndRests) {
    TransformController& walker = mover();
    walker.MoveToPosition({95, 0, 0}, 0, 0, 0, false);
    EXPECT_EQ(walker.Direction, Vector3(1000, 0, 0));
    step(walker, 9);
    EXPECT_EQ(walker.Position, Vector3(90, 0, 0)) << "ten a step";
    EXPECT_FALSE(walker.patrolComplete);
    // Nine steps of ten lead to 90. The tenth would reach 100 and is cut to the goal.
    step(walker);
    EXPECT_EQ(walker.Position, Vector3(95, 0, 0)) << "not past it";
    EXPECT_FALSE(walker.CurrentMoveHandle);
    EXPECT_TRUE(walker.patrolComplete);
    EXPECT_FLOAT_EQ(walker.Owner.object().worldPosition().x, 0.095f);
}

TEST_F(MovementTest, StopsWithinReach) {
    TransformController& walker = mover();
    // At speed 200 a step is 20. At 60 the goal is still 40 away, and at 80 it is within the reach
    // of 25, so the walk ends there.
    walker.MoveToPosition({100, 0, 0}, 25, 200, 0, true);
    EXPECT_TRUE(walker.IsManualMoving());
    step(walker, 4);
    EXPECT_EQ(walker.Position.x, 80) << "at the speed of the order";
    EXPECT_FALSE(walker.CurrentMoveHandle);
    EXPECT_FALSE(walker.patrolComplete);
    walker.MoveToCreature(&mover({90, 0, 0}).Owner, 10, 0, 0);
    EXPECT_FALSE(walker.patrolComplete) << "only places are rested at";
    // The goal is already within reach, so the order is finished in the call itself, without a
    // step.
    walker.MoveToPosition({90, 0, 0}, 10, 0, 0, false);
    EXPECT_TRUE(walker.patrolComplete);
    EXPECT_FALSE(walker.CurrentMoveHandle);
}

TEST_F(MovementTest, AnOrderGivenAgainKeepsItsSpeed) {
    TransformController& walker = mover();
    walker.MoveToPosition({1000, 0, 0}, 0, 100, 0, false);
    // The same goal again leaves the running order alone, with its old speed. Only when the last
    // argument is true does the new order take its place.
    walker.MoveToPosition({1000, 0, 0}, 0, 900, 0, false);
    EXPECT_EQ(walker.CurrentMoveHandle->SpeedMms, 100);
    walker.MoveToPosition({1000, 0, 0}, 0, 900, 0, true);
    EXPECT_EQ(walker.CurrentMoveHandle->SpeedMms, 900);
}

TEST_F(MovementTest, FollowsACreatureWhileItLives) {
    TransformController& walker = mover();
    BattleCreature& prey = mover({0, 1000, 0}).Owner;
    walker.MoveToCreature(&prey, 0, 0, 0);
    // The prey moves after the order was given, and the walker still heads for its new place, so
    // the goal is read anew in each step.
    prey.TransformController->Position = {1000, 0, 0};
    step(walker);
    EXPECT_EQ(walker.Position, Vector3(10, 0, 0));
    // A state that allows moving does not disturb the order: this step leads on to 20, where the
    // walker is still found at the end.
    setState(walker.Owner, true);
    step(walker);
    setState(walker.Owner, false);
    EXPECT_FALSE(walker.CurrentMoveHandle) << "what forbids moving ends the order";
    walker.MoveToCreature(&prey, 0, 0, 0);
    EXPECT_FALSE(walker.CurrentMoveHandle) << "and allows no new one";
    walker.Owner.StateController->ClearState("Root");

    walker.MoveToCreature(&prey, 0, 0, 0);
    // The order holds on to the Uid as well as the creature. A new Uid ends it before another step
    // is made.
    prey.InitUid();  // it died, and its body is another's now
    step(walker);
    EXPECT_FALSE(walker.CurrentMoveHandle);
    EXPECT_EQ(walker.Position, Vector3(20, 0, 0));
}

TEST_F(MovementTest, SlidesEaseOutAndRunWhileThePlayerSteers) {
    BattleCreature& hero = addHero();
    TransformController& slider = *hero.TransformController;
    // This order is given first and must survive the slide. It is held back while the player
    // steers and goes on afterwards.
    slider.MoveToPosition({-1000, 0, 0}, 0, 100, 0, false);
    Player::axis = 1;
    slider.MoveByTimer({1000, 0, 0}, 0.1f);
    std::vector<int64_t> places;
    hero.startRoutine(slide(&slider, &places));
    advance(0.2);
    ASSERT_EQ(places.size(), 6u) << "once its time has passed";
    // Easing out means that the early frames cover more ground than the later ones.
    EXPECT_GT(places[1] - places[0], places[3] - places[2]);
    EXPECT_EQ(places.back(), 1000);
    step(slider, 3);
    EXPECT_EQ(slider.Position.x, 1000) << "the order waits for the player";
    Player::axis = 0;
    step(slider);
    EXPECT_EQ(slider.Position.x, 990);
}

TEST_F(MovementTest, NeighboursPushToTheSide) {
    // The creature looks along x, so a push to the side changes y and leads away from the
    // neighbour. The push is a twentieth of the speed: 2000 gives 100, and 100 gives 5. At 20,000
    // that would be 1000, but 500 is the outcome. A neighbour that is not at rest does not push.
    const struct {
        const char* what;
        int64_t speed;
        Vector3 neighbour;
        bool rests;
        Vector3 expected;
    } cases[] = {
        // Both reach 500: an edge at 1000.
        {"at the left", 2000, {0, 500, 0}, true, {0, -100, 0}},
        {"at the right", 2000, {0, -500, 0}, true, {0, 100, 0}},
        {"ahead", 2000, {500, 0, 0}, true, {0, -100, 0}},
        {"on the same spot", 2000, {}, true, {}},
        {"on a patrol walk", 2000, {0, 500, 0}, false, {}},
        {"slowly", 100, {0, 500, 0}, true, {0, -5, 0}},
        {"too quick for its divisor", 20'000, {0, 500, 0}, true, {0, -500, 0}},
        {"standing still", 0, {0, 500, 0}, true, {}},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.what);
        TransformController& one = mover({}, each.speed);
        TransformController& neighbour = mover(each.neighbour);
        for (const TransformController* both : {&one, &neighbour})
            both->Owner.CreatureData->CollisionFactor = 1000;
        one.Direction = {1000, 0, 0};
        neighbour.patrolComplete = each.rests;
        // The first step must leave it in place, because neighbours are looked at only in the
        // second.
        step(one);
        EXPECT_EQ(one.Position, Vector3()) << "on every second step";
        step(one);
        EXPECT_EQ(one.Position, each.expected);
        // Both are taken out of the container, or they would be neighbours in the next case.
        for (const TransformController* both : {&one, &neighbour}) {
            BattleCreatureContainer::instance->RemoveCreatureInternal(&both->Owner);
        }
        BattleCreatureContainer::instance->DeleteCreature();
    }
}

TEST_F(MovementTest, MonstersPatrolNearTheirCamp) {
    Player::BoundaryX1 = Player::BoundaryY1 = 20;
    Player::BoundaryX2 = Player::BoundaryY2 = -20;
    TransformController& walker = mover();
    // The start position is in units of the scene, so {2, 3, 0} means 2000 and 3000 in the numbers
    // below.
    addBody(walker.Owner).enemyData->myStartPos = {2, 3, 0};

    const Vector3 goal = walker.GetPatrolDestination();
    const Vector3 way = goal - Vector3(2000, 3000, 0);
    EXPECT_EQ(way.x, way.y) << "one draw for both";
    // 1060 along both axes is a distance of about 1500 from the start.
    EXPECT_NEAR(std::abs(way.x), 1060, 10);
    // A goal once drawn is kept and returned until the rest is over, so asking twice does not
    // change the way.
    EXPECT_EQ(walker.GetPatrolDestination(), goal);
    walker.StartPatrolCompleteProcess();
    // The rest lasts between 1.4 and 1.6 seconds. Its end clears both the flag and the old goal.
    advance(1.4);
    EXPECT_TRUE(walker.patrolComplete);
    EXPECT_EQ(walker.PatrolDestination, goal);
    advance(0.2);
    EXPECT_FALSE(walker.patrolComplete);
    EXPECT_EQ(walker.PatrolDestination, Vector3());

    walker.StartPatrolCompleteProcess();
    // Stopping cancels the wait but leaves the flag as it was, so it is still true after the time
    // has passed.
    walker.StopPatrolCompleteProcess();
    advance(2);
    EXPECT_TRUE(walker.patrolComplete) << "a chase does not end with the rest";
}

TEST_F(MovementTest, AlertedMonstersSeeFar) {
    TransformController& monster = mover();
    const Enemy& body = addBody(monster.Owner);
    // Sight is given in hundredths and its fraction is cut: 550 becomes 5. With the ratio, 5.5 *
    // 1.5 = 8.25 becomes 8, while cutting before multiplying would lead to 7.
    monster.Owner.ForcedSight = 550;
    EXPECT_EQ(monster.UpdateAttackSight(), 5);

    CampaignDungeonManager& stage = SceneObject::create().add<CampaignDungeonManager>();
    CampaignDungeonManager::Instance = &stage;
    stage.CurrentBattleType = BattleType::ChapterOrdeal;
    stage.OrdealSightRatio = 1.5f;
    EXPECT_EQ(monster.UpdateAttackSight(), 8);

    body.enemyData->partyDamaged = true;
    EXPECT_EQ(monster.UpdateAttackSight(), 8) << "not of a kind that cares";
    // Harm to the party alerts only creatures whose row has this flag. They then see as far as
    // 999.
    monster.Owner.CreatureData->CanChasePartyDamaged = true;
    EXPECT_EQ(monster.UpdateAttackSight(), 999);
    // The party's flag is cleared so that the monster's own Damaged alone has to account for the
    // long sight.
    body.enemyData->partyDamaged = false;
    body.enemyData->Damaged = true;
    EXPECT_EQ(monster.UpdateAttackSight(), 999);
}
}  // namespace
