/*
 * Checks the way of an operation from firing to its holder. A fired operation is first a
 * reservation in the queue of its firer; when its delay is over, the queue chooses the targets and
 * the operation travels to their controllers. The tests fire, step and then look at how many
 * reservations are left, who holds the operation or how Hp changed. Further tests let creatures
 * die, appear or fail in the middle of this, and cover the numbering and the reuse of operations.
 */
#include "FightTest.h"
#include "battle/IStateModifier.h"
#include "skill/operations/ReservedOperationInfo.h"

namespace {
using enum StatType;

/// A type that does nothing, so that it can be seen on its holder for long.
const std::string Mark = "'OperationType1':'Silence','OperationDurationMs1':60000";

class OperationQueueTest : public FightTest {
protected:
    // Looks for operation 1 of skill 1, so a test that fires under another skill number has to ask
    // the controller itself.
    static bool isMarked(const BattleCreature& creature) {
        return creature.OperationController->HasOperation(1, 1);
    }
    /// After how many steps the creature has the mark; 0: never.
    static int stepsUntilMarked(const BattleCreature& creature) {
        // Fifty steps are two seconds, far beyond the delays used here.
        for (int i = 1; i <= 50; ++i) {
            step();
            if (isMarked(creature)) return i;
        }
        return 0;
    }
    // Reservations are kept by the one who fires, so pass the firer and not the target.
    static int reserved(const BattleCreature& creature) {
        return creature.SkillController->OperationQueue->ReservedOperationList.count();
    }
};

TEST_F(OperationQueueTest, WaitsForItsTimeAndThenTravels) {
    // The first number is a wait, and each 40 ms of it cost a step. The second is a fixed time on
    // the way and the third is added per ten units of distance: 100 + 4 * 50 / 10 = 120 ms.
    const std::pair<const char*, int> cases[] = {
        {"[0,0,0]", 1},     {"[40,0,0]", 2},
        {"[80,0,0]", 3},    {"[0,100,50]", 3},  // 120 ms for four units, in steps that follow the hero's
        {"[0,0,0,100]", 1},                     // nothing lies between the target and itself
    };
    for (const auto& [delays, steps] : cases) {
        fire(Mark + ",'OperationTargetType1':'Target','OperationDelayMs1':" + delays);
        EXPECT_EQ(stepsUntilMarked(monster), steps) << delays;
        // A mark left from this case would be found at the first step of the next.
        monster.OperationController->Clear(true, false);
    }
    // The same sum for a distance of two units: 7 + 2 * 100 / 10 = 27.
    EXPECT_EQ(OperationQueue::GetDistanceDelayMs({2000, 0, 0}, &monster, 7, 100), 27);
}

TEST_F(OperationQueueTest, WhatIsTooLateForTheWaveIsDropped) {
    hero.StatController->Hp = 1;
    const std::string heal =
        "'OperationType1':'GetHeal','OperationTargetType1':'Myself','OperationDelayMs1':";
    // A wait of 1000 ms is still kept after the end of the wave, while 1001 ms is too long.
    fire(hero, &hero, addSkill(1, heal + "[1000,0,0],'OperationValue1':['10']"));
    fire(hero, &hero, addSkill(2, heal + "[1001,0,0],'OperationValue1':['100']"));
    GameManager::WaveEnd = true;
    step();
    EXPECT_EQ(reserved(hero), 1);
    // Thirty steps are 1200 ms, so a heal that was wrongly kept would have shown: 1 + 10 = 11, not
    // 111.
    step(30);
    EXPECT_EQ(hero.StatController->Hp, 11);
}

TEST_F(OperationQueueTest, AreasChooseTheirTargets) {
    monster.TransformController->Position = {1000, 0, 0};
    // The expected texts list the letters in this order.
    const std::pair<char, BattleCreature&> all[] = {
        {'h', hero},
        {'c', addFighter(addCompanion(Fighter, {0, -500, 0}))},
        {'m', monster},
        {'u', addFighter(addMonster(Fighter, {0, 1000, 0}))},
        {'l', addFighter(addMonster(Fighter, {-1000, 0, 0}))},
        {'f', addFighter(addMonster(Fighter, {3000, 0, 0}))},
    };
    const auto area = [](const std::string& target, int radius) {
        return "'OperationTargetType1':'" + target + "','OperationRadiusMm1':" + toText(radius);
    };
    const std::string enemy = ",'TargetType':'Enemy'";
    // A radius reaches from the centre to the edge of a body: at a distance of 1000, 500 is enough
    // and 499 is not. A ground target with radius 0 hits nobody. The first two offsets lead along
    // x and y and the third along the direction faced, so [1000,0,2000] ends at 3000, where 'f'
    // stands. The angle 45 keeps those in front and -45 those behind, while the width keeps a
    // strip both ways. The count of 3 leaves out the fourth and farthest.
    const std::pair<std::string, const char*> cases[] = {
        {area("Myself", 0) + enemy, "h"},
        {area("Target", 0) + enemy, "m"},
        {area("FiredGround", 0) + enemy, ""},
        {area("FiredTargetGround", 0) + enemy, ""},
        {area("None", 5000) + enemy, ""},
        {area("Myself", 500) + enemy, "mul"},  // their size reaches in
        {area("Myself", 499) + enemy, ""},
        {area("Myself", 500), "hc"},  // a skill for its user is for the whole side
        {area("Myself", 500) + ",'OperationTargetSelectType1':'Opponent'", "mul"},
        {area("Myself", 500) + ",'OperationTargetSelectType1':'Opponent'" + enemy, "hc"},
        {area("Target", 1600) + enemy, "mulf"},
        {area("FiredTargetGround", 0) + enemy, ""},
        {area("FiredTargetGround", 100) + enemy, "m"},
        {area("Myself", 100) + ",'OperationAreaOffsetMm1':[0,1000]" + enemy, "u"},
        {area("Myself", 100) + ",'OperationAreaOffsetMm1':[0,0,3000]" + enemy, "f"},
        {area("FiredGround", 100) + ",'OperationAreaOffsetMm1':[1000,0,2000]" + enemy, "f"},
        {area("Myself", 5000) + ",'OperationAngle1':45" + enemy, "mf"},
        {area("Myself", 5000) + ",'OperationAngle1':-45" + enemy, "l"},
        {area("Myself", 5000) + ",'OperationAngle1':45,'OperationDirection1':[0,1000]" + enemy, "u"},
        {area("Myself", 5000) + ",'OperationWidth1':100" + enemy, "mlf"},
        {area("Myself", 5000) + ",'OperationFlags1':['ExcludeTarget']" + enemy, "ulf"},
        {area("Target", 0) + ",'OperationAngle1':10,'OperationWidth1':1" + enemy, "m"},  // no area to cut
        {area("Myself", 5000) + ",'OperationMaxAccCount1':3" + enemy, "mul"},
    };
    for (const auto& [columns, expected] : cases) {
        fire(Mark + "," + columns);
        step();
        std::string marked;
        for (const auto& [name, creature] : all) {
            if (isMarked(creature)) marked += name;
            // Clears even those who were not expected, so a wrong hit does not spoil the cases
            // after it.
            creature.OperationController->Clear(true, false);
        }
        EXPECT_EQ(marked, expected) << columns;
    }
}

TEST_F(OperationQueueTest, SoManyReservationsAtOnce) {
    // Without an area this count limits how many reservations of the operation may wait at once,
    // so the third shot is lost.
    const auto skill = addSkill(1, Mark +
                                       ",'OperationTargetType1':'Target','OperationMaxAccCount1':2,"
                                       "'OperationDelayMs1':[400,0,0]");
    for (int i = 0; i < 3; ++i) fire(hero, &monster, skill);
    EXPECT_EQ(reserved(hero), 2);
    // Eleven steps are 440 ms, past the wait of 400.
    step(11);
    EXPECT_EQ(reserved(hero), 0);
    // The limit counts what is waiting now, not what was fired before.
    fire(hero, &monster, skill);
    EXPECT_EQ(reserved(hero), 1);
}

TEST_F(OperationQueueTest, AFallenMonsterThatComesBackAsAnotherIsNotHit) {
    monster.TransformController->Position = {1000, 0, 0};
    // Lies 500 from where the monster stands when it is fired at, within the radius of 600.
    BattleCreature& neighbour = addFighter(addMonster(Fighter, {1500, 0, 0}));
    const std::string delayed = Mark + ",'TargetType':'Enemy','OperationDelayMs1':[200,0,0],";
    fire(hero, &monster, addSkill(1, delayed + "'OperationTargetType1':'Target'"));
    fire(hero, &monster, addSkill(2, delayed + "'OperationTargetType1':'Target','OperationRadiusMm1':600"));
    monster.Die();
    step();
    // The same object gets a new Uid and so counts as another creature. A queue that only kept the
    // pointer would hit it.
    monster.InitUid();
    monster.ResetHpMp();
    // So far away that an area around the new place could not reach the neighbour.
    monster.TransformController->Position = {9000, 0, 0};
    BattleCreatureContainer::instance->AddCreatureInternal(&monster);
    step(10);
    EXPECT_FALSE(monster.OperationController->HasOperation(1, 1));
    EXPECT_FALSE(monster.OperationController->HasOperation(2, 1));
    EXPECT_TRUE(neighbour.OperationController->HasOperation(2, 1)) << "the area lies where the target was";
}

TEST_F(OperationQueueTest, LostTargetsCanBeReplaced) {
    BattleCreature& other = addFighter(addMonster(Fighter, {5000, 0, 0}));
    // The second step is the one in which the wait of 40 ms ends, so the target is already dead by
    // then.
    const auto die = [&] {
        monster.StatController->Hp = 0;
        step(2);
    };
    const std::string delayed = Mark +
                                ",'TargetType':'Enemy','OperationTargetType1':'Target',"
                                "'OperationDelayMs1':[40,0,0]";
    fire(delayed);
    die();
    EXPECT_FALSE(isMarked(other));
    // Alive again, so that the second shot has a target to lose.
    monster.ResetHpMp();
    fire(delayed + ",'OperationFlags1':['RetargetOnAddIfDied']");
    die();
    EXPECT_TRUE(isMarked(other));
}

// ---- What happens while something is fired

TEST_F(OperationQueueTest, WhoDiesOfTheirOwnOperationFiresNothingTwice) {
    hero.StatController->Hp = 1;
    const std::string heal = "'OperationType1':'GetHeal','OperationTargetType1':'Target','OperationValue1':";
    // Kills its own firer in the first step, while three more reservations stand in the same
    // queue.
    fire(monster, &monster, addSkill(1, "'OperationType1':'Die','OperationTargetType1':'Target'"));
    fire(monster, &hero, addSkill(2, heal + "['10'],'TriggerType':'OnDie'"));
    fire(monster, &hero, addSkill(3, heal + "['100']"));
    fire(monster, &hero, addSkill(4, heal + "['300'],'OperationDelayMs1':[80,0,0]"));
    step();
    // 1 + 10 + 100. The heal of 300 was not ready and is dropped with its firer.
    EXPECT_EQ(hero.StatController->Hp, 111) << "what was ready, once each";
    EXPECT_EQ(reserved(monster), 0);
    // Five steps are 200 ms, longer than the 80 ms the dropped heal would have waited.
    step(5);
    EXPECT_EQ(hero.StatController->Hp, 111);
}

TEST_F(OperationQueueTest, PassiveSkillsFireWhileAnAreaKills) {
    hero.StatController->Hp = 1;
    // Stands next to the monster, so the area kills two.
    addFighter(addMonster(Fighter, {4000, 0, 0}));
    addSkill(2,
             "'TriggerType':'OnKill','TriggerRatio':1000,'OperationType1':'GetHeal',"
             "'OperationTargetType1':'Myself','OperationValue1':['10']");
    hero.SkillController->PassiveSkillContainer->Register(2);
    addSkill(3,
             "'TriggerType':'OnDie','TriggerRatio':1000,'TargetType':'Enemy','OperationType1':'GetHeal',"
             "'OperationTargetType1':'Target','OperationValue1':['100']");
    monster.SkillController->PassiveSkillContainer->Register(3);
    fire(
        "'TargetType':'Enemy','OperationType1':'GetDamage','OperationTargetType1':'Target',"
        "'OperationValue1':['1000000'],'OperationRadiusMm1':100");
    step();
    EXPECT_TRUE(monster.StatController->IsDead());
    step(2);
    // The hero's skill answers both deaths with 10 each. Only the monster has the other one
    // registered, so the 100 come once.
    EXPECT_EQ(hero.StatController->Hp, 1 + 2 * 10 + 100);
}

// Runs a test's code in the middle of an operation, at the moment the observed creature changes
// its state. Calling an empty function throws, so react has to be set before the first step.
struct Witness : Tracked, IStateObserver {
    std::function<void()> react;
    void OnStateChanged(const std::string&) override { react(); }
};
class StunnedCrowdTest : public OperationQueueTest {
protected:
    // Fires but does not step, which leaves each test time to set react. The members below are
    // initialised before this body runs, so the neighbour already stands there.
    StunnedCrowdTest() {
        const Shared<StateData> stun = New;
        stun->StateType = "Stun";
        stun->MaxStack = 1;
        GameRoot::instance->StateDataContainer.add("Stun", stun);
        monster.StateController->AddStateObserver(&witness);
        fire(
            "'TargetType':'Enemy','OperationType1':'Stun','OperationTargetType1':'Target',"
            "'OperationRadiusMm1':100,'OperationDurationMs1':1000");
    }
    static bool isStunned(const BattleCreature& creature) {
        return creature.StateController->IsInState("Stun");
    }
    BattleCreature& neighbour = addFighter(addMonster(Fighter, {4000, 0, 0}));
    Witness witness;
};

TEST_F(StunnedCrowdTest, WhoComesWhileAnAreaStrikesIsNotHit) {
    std::vector<BattleCreature*> summoned;
    // The newcomer stands inside the area. It goes unhit because the targets were settled before
    // the first of them was struck.
    witness.react = [&] { summoned.push_back(&addFighter(addMonster(Fighter, {4000, 0, 0}))); };
    step();
    ASSERT_EQ(summoned.size(), 1u);
    EXPECT_TRUE(isStunned(neighbour));
    EXPECT_FALSE(isStunned(*summoned[0]));
}

TEST_F(StunnedCrowdTest, WhatFailsIsNotFiredAgain) {
    witness.react = [] { fail("out of order"); };
    EXPECT_THROW(step(), Failure);
    // The reservation was taken out before the operation ran, so an exception cannot leave it
    // there for the next step.
    EXPECT_EQ(reserved(hero), 0);
    step();
    // The state was set before its observers were told, so it outlasts the failure.
    EXPECT_TRUE(isStunned(monster));
}

TEST_F(OperationQueueTest, UidsOfCreaturesNeverMeet) {
    // Each creature has a block of a million numbers: 7 covers 7'000'001 to 8'000'000, and 8
    // starts right after. When the block is used up, a whole lap is added, which is wider than the
    // blocks of four billion creatures together.
    constexpr int64_t Lap = 4'000'000'000'000'000;
    EXPECT_EQ(OperationQueue::UidOf(7, 0), 7'000'001);
    EXPECT_EQ(OperationQueue::UidOf(7, 999'999), 8'000'000);
    EXPECT_EQ(OperationQueue::UidOf(7, 1'000'000), Lap + 7'000'001);
    EXPECT_EQ(OperationQueue::UidOf(7, 2'000'005), 2 * Lap + 7'000'006);
}

TEST_F(OperationQueueTest, OnlyWhatNobodyShowsIsUsedAgain) {
    GameManager::UseOperationPool = true;
    // Does by hand what returns finished operations to the pool. The list is copied and emptied
    // first, so releasing cannot disturb the loop.
    const auto flush = [] {
        const auto finished = OperationQueue::pendingReleaseList->copy();
        OperationQueue::pendingReleaseList->clear();
        for (const auto& operation : finished) OperationQueue::ReleaseOperationInfo(operation);
    };
    const std::string heal = "'OperationType1':'GetHeal','OperationTargetType1':'Target'";
    const auto next = [&] {
        fire(heal);
        return hero.SkillController->OperationQueue->ReservedOperationList.last()->OperationInfo;
    };
    next();
    step();
    ASSERT_EQ(OperationQueue::pendingReleaseList->count(), 1);
    // A second owner. Because of it the release must neither clear the operation nor hand it out
    // again.
    Shared<OperationInfo> shown = OperationQueue::pendingReleaseList->first();
    flush();
    EXPECT_TRUE(shown->Expired);
    EXPECT_EQ(shown->SkillIndex(), 1) << "an effect still asks it";
    EXPECT_NE(next(), shown);
    step();
    // A plain pointer does not count as an owner, so this operation may be reused, and the same
    // address comes back from next().
    const OperationInfo* hidden = OperationQueue::pendingReleaseList->first().get();
    flush();
    EXPECT_EQ(next().get(), hidden);
}
}  // namespace
