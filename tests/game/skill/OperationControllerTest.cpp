/*
 * Checks how long an operation stays on the creature that holds it and what ends it early: time,
 * the end of a wave, death, a failed condition, the end of its skill or a withdrawal. The tests
 * fire skill columns at a fighter, move the battle on with step(), which takes 40 ms, and then ask
 * the holder's controller whether the operation is still there. What is fired reaches its holder
 * during a later step, so a step has to come between firing and asking. GameManager::WaveEnd is
 * shared by the whole battle, so a test that goes on after an ended wave has to set it back.
 */
#include "FightTest.h"

namespace {
// Ends with a comma, so further columns must follow it.
const std::string Target = "'OperationTargetType1':'Target',";
// More than a long time: together with IsSticky it outlives the end of a wave, where 60000 does
// not. It ends with a comma too.
const std::string Endless = "'OperationDurationMs1':999999,";

class OperationControllerTest : public FightTest {
protected:
    OperationController& controller = *monster.OperationController;

    // Operations are numbered from 1; the 0 asks for one of the skill whatever its number.
    bool isLive(int skill = 1) const { return controller.HasOperation(skill, 0); }
};

TEST_F(OperationControllerTest, TicksAndEndsInTime) {
    fire(Target +
         "'OperationType1':'GetDotR','OperationValue1':['1000'],'OperationDurationMs1':1000,"
         "'OperationTickTimeMs1':300");
    std::vector<int> ticks;
    int64_t hp = monster.StatController->Hp;
    int time = 0;
    // Steps before it asks, because nothing is held until the first step has run. The limit of
    // 5000 ms stops the loop if the operation does not end.
    do {
        step();
        time += 40;
        if (std::exchange(hp, monster.StatController->Hp) != hp) ticks.push_back(time);
    } while (isLive() && time < 5000);
    // The next tick counts from the step of the last one, not from a fixed schedule: 300 is
    // reached at 320, 320 + 300 = 620 at 640, and 640 + 300 = 940 at 960. A fixed schedule would
    // have ticked at 600.
    EXPECT_EQ(ticks, (std::vector<int>{320, 640, 960}));
    EXPECT_EQ(time, 1000);
}

TEST_F(OperationControllerTest, ATickPutsTheEndOff) {
    fire(Target + "'OperationType1':'GetDotR','OperationDurationMs1':400,'OperationTickTimeMs1':400");
    // Ten steps are 400 ms, when the tick and the end fall due together. The tick goes first and
    // the operation lasts one step more.
    step(10);
    EXPECT_TRUE(isLive());
    step();
    EXPECT_FALSE(isLive());
}

TEST_F(OperationControllerTest, WhatSurvivesTheWave) {
    // An operation without a trigger needs both the duration 999999 and IsSticky to stay. One with
    // OnStart stays even with a finite duration and no flag, but OnKill does not give that right.
    const std::tuple<const char*, const char*, bool> cases[] = {
        {"None", "'OperationDurationMs1':60000", false},
        {"None", "'OperationDurationMs1':999999", false},
        {"None", "'OperationDurationMs1':60000,'OperationFlags1':['IsSticky']", false},
        {"None", "'OperationDurationMs1':999999,'OperationFlags1':['IsSticky']", true},
        {"OnKill", "'OperationDurationMs1':60000", false},
        {"OnStart", "'OperationDurationMs1':60000", true},
    };
    for (const auto& [trigger, columns, survives] : cases) {
        fire(Target + "'OperationType1':'Silence','TriggerType':'" + trigger + "'," + columns);
        step();
        ASSERT_TRUE(isLive());
        // Set only once the operation is held, so the case is about ending it and not about
        // whether it begins.
        GameManager::WaveEnd = true;
        step();
        EXPECT_EQ(isLive(), survives) << trigger << " " << columns;
        GameManager::WaveEnd = false;
        // All cases use skill 1, so a survivor would answer isLive() for the next one.
        controller.Clear(true, false);
    }
}

TEST_F(OperationControllerTest, OnItsWayWhenTheHolderDiesOrTheWaveEnds) {
    // The second number is time spent on the way, here 200 ms or five steps.
    const std::string late = Target + "'OperationType1':'ModPower','OperationDelayMs1':[0,200,0],";
    fire(late + "'OperationDurationMs1':60000");
    step();
    EXPECT_FALSE(isLive());
    GameManager::WaveEnd = true;
    step();
    EXPECT_FALSE(isLive()) << "it begins, and ends with it";
    GameManager::WaveEnd = false;

    // Dead without the clearing that a real death brings.
    for (const bool isSticky : {false, true}) {
        // The pass before left the monster at 0 Hp.
        monster.ResetHpMp();
        fire(late + "'OperationDurationMs1':60000,'OperationFlags1':['" +
             (isSticky ? "IsSticky" : "Positive") + "']");
        step();
        monster.StatController->Hp = 0;
        // Ten steps are 400 ms, enough for the 200 ms on the way. Only the sticky one is still
        // held by a dead creature.
        step(10);
        EXPECT_EQ(isLive(), isSticky);
    }
}

TEST_F(OperationControllerTest, EndlessOnesEndWhenTheirConditionFails) {
    // The condition wants at most 500, so it holds at 400 and the 50 of ModPower lift the attack
    // from 100 to 150.
    hero.StatController->Hp = 400;
    fire(hero, &hero,
         addSkill(1,
                  "'OperationType1':'ModPower','OperationTargetType1':'Target','OperationValue1':['50'],"
                  "'OperationTickTimeMs1':40,'OperationConditionType1':'HpRatio',"
                  "'OperationConditionValue1':['500','LessOrEqual']," +
                      Endless + "'OperationFlags1':['WatchCondition','ExpireOnConditionFail']"));
    step(5);
    EXPECT_EQ(hero.StatController->GetFinalStat(StatType::Attack), 150);
    hero.StatController->Hp = 900;
    step(3);
    // ExpireOnConditionFail removes the operation itself. Without that flag it would stay and wait
    // for the condition to hold again, as in AConditionSwitchesOffAndOn.
    EXPECT_FALSE(hero.OperationController->HasOperation(1, 1));
    EXPECT_EQ(hero.StatController->GetFinalStat(StatType::Attack), 100);
}

TEST_F(OperationControllerTest, SomeWorkOnlyWhileTheirSkillIsUsed) {
    const std::string columns =
        Target + Endless + "'OperationType1':'Silence','OperationFlags1':['IsSticky','WhileSkillUse']";
    // The duration and tick time make this a skill whose use goes on, which gives WhileSkillUse
    // something to depend on.
    fire(columns + ",'DurationTimeMs':60000,'TickTimeValue':['0']");
    step(10);
    EXPECT_TRUE(isLive());
    hero.SkillController->StopUsingDurationalSkill(false);
    step();
    EXPECT_FALSE(isLive());
    // The same flag without such a duration: there is no lasting use whose end could remove the
    // operation.
    fire(columns);
    step(10);
    EXPECT_TRUE(isLive()) << "this one takes no time";
}

TEST_F(OperationControllerTest, AConditionSwitchesOffAndOn) {
    fire(hero, &hero,
         addSkill(1,
                  "'OperationType1':'ModPower','OperationTargetType1':'Target','OperationValue1':['50'],"
                  "'OperationTickTimeMs1':40,'OperationConditionType1':'HpRatio',"
                  "'OperationConditionValue1':['500','LessOrEqual'],'OperationFlags1':['WatchCondition']," +
                      Endless + "'OperationNo':1"));
    // Off, on, off and on again with one and the same operation. The last pair is the limit
    // itself: 500 still counts as LessOrEqual.
    for (const auto& [hp, attack] : {std::pair(900, 100), {400, 150}, {900, 100}, {500, 150}}) {
        hero.StatController->Hp = hp;
        step(2);
        EXPECT_EQ(hero.StatController->GetFinalStat(StatType::Attack), attack) << hp;
    }
}

TEST_F(OperationControllerTest, AStateThatIsRefusedLeavesNothing) {
    // Under this rule the stun of 1000 ms loses to the one of 2000 ms that already runs. Its
    // operation must not stay behind without its state, hence the two skill numbers to tell them
    // apart.
    addState("Stun").DurationRuleType = "Max";
    const std::string stun = Target + "'OperationType1':'Stun','OperationDurationMs1':";
    fire(hero, &monster, addSkill(1, stun + "2000"));
    fire(hero, &monster, addSkill(2, stun + "1000"));
    step(2);
    EXPECT_TRUE(isLive(1));
    EXPECT_FALSE(isLive(2));
}

TEST_F(OperationControllerTest, WhyItDoesNotBegin) {
    StateData& stun = addState("Stun");
    stun.IsCc = true;
    addState("Ghost").CanBeCc = false;
    // Fires, steps once, reads the state and takes it away again, so one call does not influence
    // the next.
    const auto isStunned = [&](const std::string& more) {
        fire(Target + "'OperationType1':'Stun','OperationDurationMs1':1000" + more);
        step();
        const bool is = monster.StateController->IsInState("Stun");
        monster.StateController->RemoveState("Stun", 0);
        return is;
    };
    EXPECT_TRUE(isStunned(""));
    // Wants less than 500, so the healthy monster fails it and the same monster at 100 Hp passes.
    // Both flags must refuse and allow alike, though they check at different moments.
    const std::string whenWeak =
        ",'OperationConditionType1':'HpRatio','OperationConditionValue1':['500','Less'],'OperationFlags1':";
    EXPECT_FALSE(isStunned(whenWeak + "['CheckConditionOnBegin']"));
    EXPECT_FALSE(isStunned(whenWeak + "['CheckConditionOnReady']"));
    monster.StatController->Hp = 100;
    EXPECT_TRUE(isStunned(whenWeak + "['CheckConditionOnBegin']"));
    EXPECT_TRUE(isStunned(whenWeak + "['CheckConditionOnReady']"));

    int hits = 0;
    // The chance is in thousandths: 250 of 1000 over 400 tries gives 100 hits on average. The
    // tolerance of 35 is about four standard deviations, so chance alone rarely fails this.
    for (int i = 0; i < 400; ++i) hits += isStunned(",'OperationHitChance1':250");
    EXPECT_NEAR(hits, 100, 35);

    monster.CreatureData->IgnoreCc = {"Stun"};
    monster.BattleCreatureData->CreatureData = monster.CreatureData;
    EXPECT_FALSE(isStunned(""));
    // Emptied again, because this list alone would refuse a stun.
    monster.CreatureData->IgnoreCc = New;
    fire(hero, &monster, addSkill(2, Target + "'OperationType1':'Silence','OperationState1':'Ghost'"));
    EXPECT_TRUE(isStunned(""));
}

TEST_F(OperationControllerTest, WithdrawnByWhatTheyAre) {
    // Puts four operations on the monster: one from skill 1, two from skill 2 and one from skill
    // 3, which the monster fires at itself. Skills 1 and 3 have the trigger OnStart.
    const auto fireAll = [&] {
        const std::string mark = Target + "'OperationType1':'Silence'," + Endless;
        fire(hero, &monster, addSkill(1, mark + "'TriggerType':'OnStart'"));
        fire(hero, &monster,
             addSkill(2, mark + "'OperationType2':'Silence','OperationTargetType2':'Target',"
                                "'OperationDurationMs2':60000"));
        fire(monster, &monster, addSkill(3, mark + "'TriggerType':'OnStart'"));
        step(2);
    };
    const int self = monster.Uid;
    // A 0 leaves that filter out. Of the four, passiveOnly keeps the two with OnStart, skill 2 has
    // two but none fired by the monster, and skill 2 with operation 2 leaves one.
    const struct {
        int firer;
        bool passiveOnly;
        int skill, operation, removed;
    } cases[] = {{0, false, 0, 0, 4},    {self, false, 0, 0, 1}, {self, true, 0, 0, 1}, {0, true, 0, 0, 2},
                 {self, false, 2, 0, 0}, {0, false, 2, 0, 2},    {0, false, 2, 2, 1}};
    for (const auto& is : cases) {
        fireAll();
        EXPECT_EQ(controller.RemoveOperationOfFiredCreature(is.firer, is.passiveOnly, is.skill, is.operation),
                  is.removed);
        controller.Clear(true, false);
        EXPECT_FALSE(isLive(1) || isLive(2) || isLive(3));
    }
    fireAll();
    controller.ClearOperationBySkillIndex(2);
    EXPECT_FALSE(isLive(2));
    EXPECT_TRUE(isLive(1));
}

TEST_F(OperationControllerTest, DeadMonstersTakeTheirAurasWithThem) {
    const std::string aura =
        "'TargetType':'Enemy','OperationTargetType1':'Target','OperationType1':'Silence'," + Endless +
        "'TriggerType':";
    fire(monster, &hero, addSkill(1, aura + "'OnStart'"));
    fire(monster, &hero, addSkill(2, aura + "'OnDie'"));
    step();
    // No step follows, so the auras must go within Die() itself. Those with the trigger OnDie are
    // spared.
    monster.Die();
    EXPECT_FALSE(hero.OperationController->HasOperation(1, 0));
    EXPECT_TRUE(hero.OperationController->HasOperation(2, 0));
}
}  // namespace
