/*
 * Asks trigger objects directly whether the values of a passive skill fit an event, without
 * running a fight. The helpers write the values into a new passive row and pass it with the hero
 * to CheckTriggerValue(), while the test fills the trigger with what happened. The first value
 * filters by skill, and the later ones mean something different from one kind of event to the
 * next.
 */
#include "SkillTest.h"
#include "battle/DamageFlag.h"
#include "skill/SkillTriggers.h"

namespace {
class SkillTriggersTest : public SkillTest {
protected:
    SkillTriggersTest() {
        addSkill(1001, "'Mp':0");
        addSkill(1002, "'Mp':0");
        // Through FollowModifyIndex, 1003 counts as 1001 where a list names that skill.
        addSkill(1003, "'FollowModifyIndex':1001");
        addSkill(1004, "'Mp':0");
    }
    bool fires(ISkillTriggerInfo& trigger, const std::string& values) {
        // The row is set anew under index 1 for each call. Its TriggerType stays OnAttack for
        // other triggers as well, since the check is called directly.
        const auto passive = addSkill(1, "'TriggerType':'OnAttack','TriggerValue':[" + values + "]");
        return trigger.CheckTriggerValue(&hero, *passive);
    }
    template <class Trigger>
    bool firesFor(int skillIndex, const std::string& values) {
        Trigger trigger;
        trigger.SkillIndex = skillIndex;
        return fires(trigger, values);
    }

    BattleCreature& hero = addHero();
    BattleCreature& monster = addMonster();
};

TEST_F(SkillTriggersTest, SomeSkillsCountAndSomeDont) {
    // No list, or a 0 in the first value, admits any skill. The fourth value excludes: 1002 is
    // admitted by '1001;1002' and then turned away. With a 0 among the excluded, 1002 passes
    // although it is named, while 1003 is still stopped through 1001.
    const std::tuple<int, const char*, bool> cases[] = {
        {1004, "", true},
        {1002, "'1001;1002'", true},
        {1003, "'1001;1002'", true},
        {1004, "'1001;1002'", false},
        {1004, "'0;1001'", true},
        {0, "'1001;x'", true},
        {1002, "'1001;1002','','','1002'", false},
        {1002, "'0','','','0;1002'", true},
        {1003, "'0','','','0;1001'", false},
    };
    for (const auto& [skill, values, expected] : cases) {
        EXPECT_EQ(firesFor<OnKill>(skill, values), expected) << skill << " " << values;
    }
    EXPECT_FALSE(firesFor<OnBreakTime>(0, "'1001'"));
    EXPECT_TRUE(firesFor<OnStart>(0, "'1001'"));
}

TEST_F(SkillTriggersTest, EventsHaveValuesOfTheirOwn) {
    OnAttack hit;
    // The second value is a flag the hit must have, the third one it must not have.
    for (const auto& [flags, expected] : {std::pair(DamageFlag::Critical, true),
                                          {DamageFlag::Critical | DamageFlag::Dot, false},
                                          {DamageFlag::None, false}}) {
        hit.DamageFlag = flags;
        EXPECT_EQ(fires(hit, "'0','Critical','Dot'"), expected) << numberOf(flags);
    }
    OnHpRatio health;
    // Two values give a range, and 299 lies within 0 to 300. With no value at all, the ratio does
    // not fit.
    health.HpRatioM = 299;
    EXPECT_TRUE(fires(health, "'0','0','300'"));
    EXPECT_FALSE(fires(health, "'0','300'")) << "one value means exactly that";
    EXPECT_FALSE(fires(health, "'0'"));
    OnState state;
    // Either the type or the group may match, whatever the case of the letters.
    state.StateType = "Stun";
    state.StateGroup = "Cc";
    EXPECT_TRUE(fires(state, "'0','stun'"));
    EXPECT_TRUE(fires(state, "'0','CC'"));
    EXPECT_FALSE(fires(state, "'0','Frozen'"));
    OnCreatureKill kill;
    EXPECT_FALSE(fires(kill, "'0'")) << "nobody was killed";
    kill.TargetCreatures = {&monster};
    EXPECT_TRUE(fires(kill, "'0'"));
    EXPECT_FALSE(fires(kill, "'0','Stun'"));
}

TEST_F(SkillTriggersTest, UsesOfActiveSkillsByUserAndElement) {
    // The member fires() puts its passive at index 1 as well and replaces the water skill in the
    // table; the shared pointer keeps the row alive for the trigger.
    const auto water = addSkill(1, "'SkillAttrType':'Water'"), plain = addSkill(2, "'Mp':0");
    const auto fires = [&](const Shared<SkillData>& used, BattleCreature& receiver,
                           const std::string& values) {
        OnActiveSkillTrigger trigger;
        trigger.SetAttrType(*used);
        trigger.SetSkillTargetType(&receiver, &hero);
        return this->fires(trigger, values);
    };
    EXPECT_TRUE(fires(water, monster, "'0','Enemy','Fire;Water'"));
    EXPECT_FALSE(fires(water, hero, "'0','Enemy','Fire;Water'"));
    EXPECT_TRUE(fires(water, hero, "'0','Myself','Water'"));
    // Elements, unlike states, are compared with their case. 'All' admits an element of whatever
    // kind, but not a skill without one.
    EXPECT_FALSE(fires(water, hero, "'0','Myself','water'"));
    EXPECT_TRUE(fires(water, hero, "'0','','All'"));
    EXPECT_FALSE(fires(plain, hero, "'0','','All'"));
}
}  // namespace
