/*
 * Checks how a StateController accepts, merges, refuses and ends the states on a creature. The
 * fixture registers three kinds of state and a holder with two possible sources, and the tests
 * pass State objects to AddModifier and read both its result and the fields it changed on them.
 * Immunity and Observer are plugged into the same controller to refuse states or to listen to
 * changes. The controller works with pointers to the tests' own objects, so a replaced state can
 * still be inspected after it has left.
 */
#include "BattleTest.h"
#include "battle/DelegateStateModifier.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationInfo.h"

namespace {
using Result = StateController::AddModifierResult;

/// A state with a duration, as an operation brings it.
struct State : DelegateStateModifier {
    // The tests write these directly: ticked shows whether progress is handed on to a successor,
    // and operation stays empty unless a test fills it.
    float duration = 1000, remaining = 1000, ticked = 0;
    Shared<OperationInfo> operation;

    State(std::string type, const Ref<BattleCreature>& fired, float duration = 1000)
        : duration(duration), remaining(duration) {
        StateType = std::move(type);
        FiredCreature = fired;
        Valid = true;
    }
    float GetDurationMs() override { return duration; }
    float GetRemainDurationMs() override { return remaining; }
    float GetTickedTimeMs() override { return ticked; }
    void SetTickedTimeMs(float time) override { ticked = time; }
    Shared<OperationInfo> GetOperationInfo() override { return operation; }
};

// Matches states by type name or by flag. A test sets these fields before registering it, and the
// added duration is a fixed 100 so that a match is easy to see.
struct Immunity : Tracked, IStateDurationModifier {
    List<std::string> types;
    StateFlag flag = StateFlag::None;
    ImmuneResult immune = ImmuneResult::Immune;

    List<std::string> GetStateType() override { return types; }
    StateFlag GetStateFlag() override { return flag; }
    int GetAddedDurationMs() override { return 100; }
    int GetMultedDurationMs() override { return 10; }
    ImmuneResult IsImmune() override { return immune; }
    bool CheckFiredCreature() override { return false; }
};

struct Observer : Tracked, IStateObserver {
    std::string heard;
    // The trailing space keeps repeated notices apart, so two for Burn read as "Burn Burn ".
    void OnStateChanged(const std::string& stateType) override { heard += stateType + " "; }
};

class StateControllerTest : public BattleTest {
protected:
    StateControllerTest() {
        // The number is the stack limit: Burn holds five, Stun one, and the 0 of Ghost means that
        // ChangeModifierStateCount has no upper bound.
        StateData& burn = addState("Burn", 5);
        burn.IsNegative = true;
        StateData& stun = addState("Stun", 1);
        stun.CanMove = stun.CanSkill = stun.CanBaseAttack = false;
        stun.IsCc = stun.IsNegative = true;
        // Under this rule a new stun is weighed against the one already there by duration, instead
        // of simply replacing it.
        stun.DurationRuleType = "Max";
        StateData& ghost = addState("Ghost", 0);
        ghost.CanBeTargetedByEnemy = ghost.CanBeDamaged = ghost.CanBeCc = false;
        ghost.IsSticky = ghost.IsPositive = true;
    }

    // These members are initialized in this order and before the constructor's body runs, so the
    // creatures exist before the states are registered, and holder has to stay ahead of states,
    // which is read from it.
    BattleCreature& holder = addHero();
    BattleCreature& enemy = addMonster();
    BattleCreature& other = addMonster();
    StateController& states = *holder.StateController;
};

TEST_F(StateControllerTest, StacksAddUpPerCreature) {
    State first("Burn", &enemy), second("Burn", &enemy), third("Burn", &other), fourth("Burn", &other);
    EXPECT_EQ(states.AddModifier(&first, 3), Result::Success);
    first.ticked = 70;
    // A count of 0 still adds one stack. The new state replaces the one from the same creature and
    // takes over its stacks, 3 + 1 = 4, as well as its ticked time.
    EXPECT_EQ(states.AddModifier(&second, 0), Result::Success);
    EXPECT_FALSE(states.HasModifier(&first));
    EXPECT_EQ(second.StackCount, 4);
    EXPECT_EQ(second.ticked, 70) << "a renewed state keeps its rhythm";
    states.AddModifier(&third, 1);
    // A null creature sums over all sources, here 4 from enemy and 1 from other.
    EXPECT_EQ(states.GetStateStackCount("Burn", nullptr), 5);
    EXPECT_EQ(states.GetStateStackCount("Burn", &other), 1);

    fourth.operation = New;
    // This flag makes the new state replace those of all creatures, not just of its own. It
    // gathers 4 + 1 + 1 = 6 stacks, which the limit of Burn cuts to 5.
    fourth.operation->Flags = {OperationFlag::OverrideAllState};
    states.AddModifier(&fourth, 1);
    EXPECT_EQ(states.GetAllStateModifier("Burn").count(), 1);
    EXPECT_EQ(fourth.StackCount, 5) << "at most as many as the state allows";
}

TEST_F(StateControllerTest, ChangedStacksSpreadOverAll) {
    State a("Burn", &enemy), b("Burn", &other), ghost("Ghost", &enemy);
    states.AddModifier(&a, 2);
    states.AddModifier(&b, 2);
    // The loss runs through the states in turn: a gives up its 2 stacks and is removed, and b pays
    // the remaining 1 and keeps 1.
    states.ChangeModifierStateCount("Burn", nullptr, -3);
    EXPECT_FALSE(states.HasModifier(&a));
    EXPECT_EQ(b.StackCount, 1);
    // Naming a creature changes just its own state, and 1 + 9 is held at the limit of 5.
    states.ChangeModifierStateCount("Burn", &other, 9);
    EXPECT_EQ(b.StackCount, 5);
    states.AddModifier(&ghost, 1);
    // Adding is capped by the limit of 0, so the state is present with no stacks. Changing the
    // count afterwards treats the same 0 as unlimited.
    EXPECT_EQ(ghost.StackCount, 0);
    states.ChangeModifierStateCount("Ghost", nullptr, 7);
    EXPECT_EQ(ghost.StackCount, 7) << "no limit here";
}

TEST_F(StateControllerTest, TheLongerStunStays) {
    State longer("Stun", &enemy, 2000), shorter("Stun", &enemy, 1999), equal("Stun", &enemy, 2000);
    states.AddModifier(&longer, 1);
    // One millisecond less is enough to be refused, while an equal duration replaces the older
    // stun.
    EXPECT_EQ(states.AddModifier(&shorter, 1), Result::LongerModifierExist);
    EXPECT_TRUE(states.HasModifier(&longer));
    EXPECT_EQ(states.AddModifier(&equal, 1), Result::Success);
    EXPECT_FALSE(states.HasModifier(&longer));
}

TEST_F(StateControllerTest, ImmunityAsksForAllFlagsAndDurationsForOne) {
    Observer observer;
    states.AddStateObserver(&observer);
    State stun("Stun", &enemy), burn("Burn", &enemy), unknown("Nothing", &enemy);
    // Stun carries IsCc and IsNegative, Burn just IsNegative. For IsCc | IsPositive the stun lacks
    // one of the two flags, so it is not refused, yet one shared flag is enough for the added 100
    // ms. The row naming Burn refuses by type and leaves the duration of Stun at 0, and the last
    // row shows that ImmuneResult::None still lengthens a state it lets in.
    const struct {
        StateFlag flag;
        List<std::string> types;
        ImmuneResult immune;
        Result stun, burn;
        int duration;
    } cases[] = {
        {StateFlag::IsCc, {}, ImmuneResult::Immune, Result::Immune, Result::Success, 100},
        {StateFlag::IsNegative,
         {},
         ImmuneResult::ImmuneAndCancel,
         Result::ImmuneAndCancel,
         Result::ImmuneAndCancel,
         100},
        {StateFlag::IsCc | StateFlag::IsPositive,
         {},
         ImmuneResult::Immune,
         Result::Success,
         Result::Success,
         100},
        {StateFlag::CanBeTargetedByEnemy, {}, ImmuneResult::Immune, Result::Immune, Result::Immune, 100},
        {StateFlag::None, {"Burn"}, ImmuneResult::Immune, Result::Success, Result::Immune, 0},
        {StateFlag::IsCc, {}, ImmuneResult::None, Result::Success, Result::Success, 100},
    };
    for (const auto& each : cases) {
        Immunity immunity;
        immunity.flag = each.flag;
        immunity.types = each.types;
        immunity.immune = each.immune;
        states.AddDurationModifier(&immunity);
        const std::string what = toText(numberOf(each.flag));
        EXPECT_EQ(states.AddModifier(&stun, 1), each.stun) << what;
        EXPECT_EQ(states.AddModifier(&burn, 1), each.burn) << what;
        EXPECT_EQ(states.GetAddedStateDurationMs("Stun", false), each.duration) << what;
        EXPECT_EQ(states.GetAddedStateDurationMs("Stun", true), 0);
        states.RemoveDurationModifier(&immunity);
        // The same two State objects are added again in the next round, so the controller must be
        // emptied first.
        states.ClearModifier();
    }
    // A type without registered StateData fails, and so does a null modifier.
    EXPECT_EQ(states.AddModifier(&unknown, 1), Result::Fail);
    EXPECT_EQ(states.AddModifier(nullptr, 1), Result::Fail);

    // The rounds above were heard too, so the record starts afresh here. A skill in use can refuse
    // a state by type, and a refused state notifies nobody, while adding and removing Burn give
    // one notice each.
    observer.heard.clear();
    holder.SkillController->UsingSkillInfo = New;
    holder.SkillController->UsingSkillInfo->IgnoreStateTypes = {"Stun"};
    EXPECT_EQ(states.AddModifier(&stun, 1), Result::Immune);
    EXPECT_EQ(observer.heard, "");
    states.AddModifier(&burn, 1);
    states.RemoveState("Burn", 0);
    EXPECT_EQ(observer.heard, "Burn Burn ");
}

TEST_F(StateControllerTest, StatesSayWhatTheirHolderMay) {
    const Shared<SkillData> skill = New;
    State stun("Stun", &enemy), ghost("Ghost", &enemy);
    EXPECT_TRUE(states.CheckSkillState(skill, false));
    EXPECT_FALSE(states.CheckSkillState(nullptr, false));
    states.AddModifier(&stun, 1);
    EXPECT_TRUE(states.CannotMoveState() && states.IsInCcState());
    EXPECT_FALSE(states.CheckSkillState(skill, true));
    EXPECT_FALSE(states.IsImmuneToAttack());

    states.AddModifier(&ghost, 1);
    EXPECT_TRUE(states.IsImmuneToAttack() && states.IsImmuneCc());
    // Ghost hides the holder from its enemy but not from itself, and a null creature is not held
    // back either.
    EXPECT_FALSE(states.CanBeTargetedState(&enemy));
    EXPECT_TRUE(states.CanBeTargetedState(&holder));
    EXPECT_TRUE(states.CanBeTargetedState(nullptr));
    EXPECT_FALSE(holder.CanTargetedByEnemy());
    // An empty list asks whether there is any state at all.
    EXPECT_TRUE(states.IsInAnyState(New));
    EXPECT_FALSE(states.IsInAnyState({"Burn"}));
    EXPECT_TRUE(states.GetModifiedStateValue("Ghost", StateFlag::CanBeTargetedByEnemy, true));
    EXPECT_FALSE(states.GetModifiedStateValue("Ghost", StateFlag::CanBeCc, true));
    EXPECT_EQ(states.GetNegativeStateCount(), 1);
}

TEST_F(StateControllerTest, StatesEndWithTimeAndDeath) {
    State burn("Burn", &enemy), ghost("Ghost", &enemy);
    // The end is compared with the main timer, not with the state's remaining duration. At 79 the
    // state stays, and at exactly 80 the update removes it.
    burn.ExpireTimeMs = 80;
    for (State* each : {&burn, &ghost}) states.AddModifier(each, 1);
    GameManager::MainTimer->Set(79);
    states.Update();
    EXPECT_TRUE(states.HasModifier(&burn));
    GameManager::MainTimer->Set(80);
    states.Update();
    EXPECT_FALSE(states.HasModifier(&burn));
    states.AddModifier(&burn, 1);
    // Clear spares sticky states, whereas ClearState by name below removes even the sticky Ghost
    // and returns how many went.
    states.Clear();
    EXPECT_TRUE(states.HasModifier(&ghost)) << "it is sticky";
    EXPECT_FALSE(states.HasModifier(&burn));
    EXPECT_EQ(states.RemovePositiveState(), 0) << "its operation is gone";
    EXPECT_EQ(states.ClearState("Ghost"), 1);
}
}  // namespace
