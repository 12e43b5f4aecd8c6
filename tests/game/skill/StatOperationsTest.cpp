/*
 * Checks operations that change numbers: stats, running cooldowns and the duration of states. A
 * test begins an operation on the monster or the hero, reads the resulting value and, where the
 * effect lasts, may end it and look for the old value. Ratios are in thousandths, so 500 adds
 * half. The amount follows the firer's modifiers, the stacks of the state and the condition while
 * the operation runs; it is not fixed when it begins.
 */
#include "OperationTest.h"
#include "skill/CoolTimeManager.h"
#include "skill/operations/OperationRuntimeFactory.h"
#include "skill/operations/SkillModifierContainer.h"

namespace {
class StatOperationsTest : public OperationTest {
protected:
    // Builds a modifier that adds to one field of operation 1 of the test's skill. Init() follows
    // once type, field and value are set.
    static Shared<SkillModifier> power(OperationFieldType field, const std::string& value) {
        Shared<SkillModifier> modifier = New;
        modifier->Type = SkillModifier::ModifyType::Add;
        modifier->SkillIndex = Skill;
        modifier->OperationNo = 1;
        modifier->FieldType = field;
        modifier->Value = value;
        modifier->Init();
        return modifier;
    }
    int64_t stat(StatType type) const { return monster.StatController->GetFinalStat(type); }
};

TEST_F(StatOperationsTest, EveryTypeButFourteenDoesSomething) {
    // For these the factory returns no runtime. A new member of OperationType without one makes
    // the test fail until it is listed here.
    const std::set<std::string> inert = {"None",
                                         "Silence",
                                         "Untargetable",
                                         "GetStateDamage",
                                         "ModPiercePower",
                                         "ClearSkillOperation",
                                         "ModAttackByRace",
                                         "IgnoreDamageUnderHpR",
                                         "EscapeDeath",
                                         "StartCooltime",
                                         "OverrideStat",
                                         "ChangeStateValue",
                                         "SetTriggerTimer",
                                         "ModSkillLevel"};
    const OperationRuntimeFactory factory;
    for (const EnumMember& type : enumMembersOf<OperationType>()) {
        // Both sides come to 0 or 1, since a set holds a name at most once.
        EXPECT_EQ(!factory.Create(static_cast<OperationType>(type.number)), inert.count(type.name))
            << type.name;
    }
}

TEST_F(StatOperationsTest, StatsChangeAsLongAsTheOperationLives) {
    using enum OperationType;
    // The results follow from an attack of 500, a MaxHp of 8000 and a MaxMp of 999: 100
    // thousandths of 500 add 50, and 500 thousandths of 8000 add 4000. What would fall below zero
    // ends at 0, as 500 - 1000 does.
    const struct {
        OperationType type;
        std::string value;
        StatType stat;
        int64_t changed;
    } cases[] = {
        {ModPower, "200", StatType::Attack, 700},
        {ModPowerR, "100", StatType::Attack, 550},
        {ModPowerR, "-2000", StatType::Attack, 0},
        {ModMaxHpR, "500", StatType::MaxHp, 12'000},
        {ModMaxMpR, "1000", StatType::MaxMp, 1998},
        {ModMaxHp, "-8000", StatType::MaxHp, 0},
        {ModRecoverPower, "5", StatType::HpRecoverPower, 1005},
        {ModGoldBonus, "7", StatType::BonusGoldPercent, 7},
        {ModBaseAttackPower2, "9", StatType::BaseAttackPower2, 9},
    };
    for (const auto& each : cases) {
        // Read before each operation, so that the last check shows that ending it takes back
        // exactly what it added.
        const int64_t before = stat(each.stat);
        const auto operation = beginLasting(monster, each.type, {each.value});
        EXPECT_EQ(stat(each.stat), each.changed) << nameOf(each.type);
        end(operation);
        EXPECT_EQ(stat(each.stat), before) << nameOf(each.type);
    }
}

TEST_F(StatOperationsTest, TheAmountCountsPerStackAndFollowsTheFirersModifiers) {
    addState("Courage", 3);
    row->State = "Courage";
    const auto operation = beginLasting(monster, OperationType::ModPower, {"100"});
    const auto setStacks = [this](int stacks) {
        // ChangeModifierStateCount() takes a difference, so the present stacks are subtracted:
        // from 1 to 3 it is 2.
        monster.StateController->ChangeModifierStateCount(
            "Courage", &hero, stacks - monster.StateController->GetStateStackCount("Courage", &hero));
    };
    // The modifiers belong to the hero, who fires, although it is the monster's attack that is
    // measured.
    SkillModifierContainer& modifiers = *hero.SkillController->ModifierContainer;
    EXPECT_EQ(stat(StatType::Attack), 600);
    setStacks(3);
    EXPECT_EQ(stat(StatType::Attack), 800);
    // The ratio works on the operation's own 100, and the flat 30 is added after it: 100 * 1.5 +
    // 30 = 180 per stack, not 130 * 1.5 = 195. Once the ratio is removed, 130 remain. The running
    // operation takes up each change without being begun again.
    const auto ratio = power(OperationFieldType::SkillPowerR, "500");
    modifiers.AddModifier(ratio);
    modifiers.AddModifier(power(OperationFieldType::SkillPower, "30"));
    EXPECT_EQ(stat(StatType::Attack), 500 + 3 * 180);
    modifiers.RemoveModifier(ratio);
    EXPECT_EQ(stat(StatType::Attack), 500 + 3 * 130);
    setStacks(0);
    EXPECT_EQ(stat(StatType::Attack), 500) << "without stacks the state has ended";
    EXPECT_TRUE(operation->Expired);
}

TEST_F(StatOperationsTest, AnUnmetConditionSwitchesTheAmountOff) {
    row->Flags = {OperationFlag::WatchCondition};
    // The amount counts below half of the hit points. The condition is looked at again on a tick,
    // hence the update by 40 ms after each change: 1000 of 8000 is 125 thousandths and switches it
    // on, a full 8000 switches it off.
    row->ConditionType = OperationConditionType::HpRatio;
    row->ConditionValues = {"500", "Less"};
    row->TickTimeMs = 40;
    beginLasting(monster, OperationType::ModPower, {"100"});
    EXPECT_EQ(stat(StatType::Attack), 500);
    monster.StatController->SetHp(1000);
    monster.OperationController->UpdateOperationController(40);
    EXPECT_EQ(stat(StatType::Attack), 600);
    monster.StatController->SetHp(8000);
    monster.OperationController->UpdateOperationController(40);
    EXPECT_EQ(stat(StatType::Attack), 500);
}

TEST_F(StatOperationsTest, CooldownsThatRunGetShorter) {
    skill->CoolTimeMs = 10'000;
    CoolTimeManager& coolTimes = *monster.SkillController->CoolTimeManager;
    coolTimes.StartCoolTime(*skill, 10'000, false);
    begin(monster, OperationType::ModCoolTime, {toText(Skill), "-2000"});
    // curCoolTime is the time already passed, so a shorter cooldown raises it: first by 2000 ms,
    // then by half of the whole 10,000, which gives 7000. Half of the remaining 8000 would give
    // 6000.
    EXPECT_EQ(coolTimes.RemainCoolTime(Skill).curCoolTime, 2000);
    begin(monster, OperationType::ModCoolTimeR, {toText(Skill), "-500"});
    EXPECT_EQ(coolTimes.RemainCoolTime(Skill).curCoolTime, 7000);
}

TEST_F(StatOperationsTest, StatesLastLongerOrShorter) {
    addState("Stun").IsCc = true;
    // The values are the states, the change, a flag of states and whether the change belongs to
    // the firer. With 'true' it works for the states the hero gives, and does nothing on the
    // monster that receives them. '-300' leaves 2000 * 0.7 = 1400 ms, and 'IsCc' reaches Stun
    // without naming it.
    const struct {
        OperationType type;
        Values values;
        bool isOnFirer;
        int duration;
    } cases[] = {
        {OperationType::ModStateTimeR, {"Burn| Stun", "-300", "", "false"}, false, 1400},
        {OperationType::ModStateTimeR, {"Stun", "-300", "", "true"}, false, 2000},
        {OperationType::ModStateTimeR, {"Stun", "-300", "", "true"}, true, 1400},
        {OperationType::ModStateTime, {"", "500", "IsCc", "false"}, false, 2500},
        {OperationType::ModStateTime, {"Burn", "500", "", "false"}, false, 2000},
    };
    for (const auto& each : cases) {
        const auto change = beginLasting(each.isOnFirer ? hero : monster, each.type, each.values);
        // Set after the change has begun, so that the 2000 ms are those of the Stun.
        row->DurationMs = 2000;
        const auto stun = begin(monster, OperationType::Stun, {});
        EXPECT_EQ(stun->DurationMs, each.duration);
        end(stun);
        end(change);
    }
}
}  // namespace
