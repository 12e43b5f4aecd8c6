/*
 * Checks when passive skills fire, using a hero whose skills leave a mark when they do. The
 * fixture writes a skill row, registers it in the hero's passive container and then drives it
 * either by update steps of 40 ms or by an event handed to the controller. A firing shows as a
 * running cooldown, which the tests take away again to ask once and to make room for the next
 * firing. The last test reads the operation queue instead, because there the order of firings
 * matters.
 */
#include "SkillTest.h"
#include "growth/skills/SlotData.h"
#include "skill/SkillTriggers.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/ReservedOperationInfo.h"

namespace {
using enum StatType;

class PassiveSkillTest : public SkillTest {
protected:
    // Speaks for skill 1 and answers with whatever isOn holds at the moment of the question.
    struct Toggler : Tracked, IPassiveToggler {
        bool isOn = true;
        int GetSkillIndex() override { return 1; }
        bool GetEnabled() override { return isOn; }
    };

    BattleCreature& hero = addHero({{MaxHp, 1000}, {CoolTimeSpeed, 1000}});
    SkillController& skills = *hero.SkillController;
    PassiveSkillContainer& passives = *skills.PassiveSkillContainer;

    /// A skill that is seen to fire by its cooldown, which never ends.
    void addPassive(int index, const std::string& trigger) {
        // The cooldown of 9999999 ms outlasts the 25 steps of the longest test here, so a timer
        // that is gone was taken by takeFired and did not run out.
        addSkill(index, "'CoolTimeMs':9999999,'TriggerRatio':1000,'TriggerType':" + trigger);
        passives.Register(index);
    }
    // Removing the timer is both the question and the reset: a second call gives false until the
    // skill has fired again.
    bool takeFired(int index) { return skills.CoolTimeManager->RemoveCooltimeTimer(index); }
    void step() { skills.UpdateSkill(40); }
};

TEST_F(PassiveSkillTest, ThoseFromTheStartComeAndGoWithTheirCondition) {
    addPassive(1, "'OnStart','ActiveCondition':['HpRatio','500','Less']");
    step();
    EXPECT_FALSE(takeFired(1));
    // 400 of 1000 HP is a ratio of 400 thousandths, which is less than the 500 of the condition.
    hero.StatController->SetHp(400);
    step();
    EXPECT_TRUE(takeFired(1));
    step();
    EXPECT_FALSE(takeFired(1)) << "once";
    // The step at 600 lets the update see the condition fail. After that the fall to 400 counts as
    // a new start, while staying at 400 did not.
    hero.StatController->SetHp(600);
    step();
    hero.StatController->SetHp(400);
    step();
    EXPECT_TRUE(takeFired(1));
}

TEST_F(PassiveSkillTest, TheLastTogglerDecides) {
    // TriggerDisabled makes the skill start switched off, so the first answer without a toggler is
    // false.
    addPassive(1, "'OnStart','TriggerDisabled':true");
    const auto skill = passives.GetPassiveSkill(1)->SkillData;
    Toggler on, off;
    off.isOn = false;
    EXPECT_FALSE(passives.IsToggleEnabled(skill));
    passives.AddPassiveToggler(&on);
    EXPECT_TRUE(passives.IsToggleEnabled(skill));
    passives.AddPassiveToggler(&off);
    EXPECT_FALSE(passives.IsToggleEnabled(skill));
    // With the newest toggler gone, the one added before it decides again.
    passives.RemovePassiveToggler(&off);
    EXPECT_TRUE(passives.IsToggleEnabled(skill));
}

TEST_F(PassiveSkillTest, TimedOnesKeepTheirInterval) {
    addPassive(1, "'OnTimer'");
    addPassive(2, "'OnTimer','TriggerValue':['400']");
    addPassive(3, "'OnTimer','TriggerValue':['200','300']");
    std::map<int, std::vector<int>> firedAt;
    for (int time = 40; time <= 1000; time += 40) {
        step();
        for (int index : {1, 2, 3}) {
            // The cooldown is taken off in the step in which it appears, so the recorded time is
            // that of the firing and the next firing isn't held up.
            if (takeFired(index)) firedAt[index].push_back(time);
        }
    }
    // Without a value the interval is 1000 ms. With 400 the third firing would come at 1200, after
    // the loop's end.
    EXPECT_EQ(firedAt[1], std::vector<int>{1000});
    EXPECT_EQ(firedAt[2], (std::vector<int>{400, 800}));
    // An interval between 200 and 300 ms ends on a step at 200 to 320 ms. Three of the longest
    // take 960 ms and five of the shortest take 1000 ms.
    EXPECT_GE(firedAt[3].size(), 3u);
    EXPECT_LE(firedAt[3].size(), 5u);
}

TEST_F(PassiveSkillTest, EventsFireThoseThatWaitForThem) {
    addPassive(1, "'OnKill'");
    addPassive(2, "'OnKill','TriggerValue':['55']");
    addPassive(3, "'OnDie'");
    EXPECT_FALSE(passives.Register(1)) << "it is there already";
    const auto kill = make<OnKill>();
    // Skill 2 waits for a kill by skill 55, so a kill by 54 passes it by, while skill 1 names no
    // skill and takes it.
    kill->SkillIndex = 54;
    skills.UseSkillByTrigger(kill, false);
    EXPECT_TRUE(takeFired(1));
    EXPECT_FALSE(takeFired(2));
    EXPECT_FALSE(takeFired(3));
    EXPECT_TRUE(passives.Unregister(1));
    EXPECT_FALSE(passives.Unregister(1));
    // Skill 2 still waits for kills. The answer turns false when the last skill with this trigger
    // leaves.
    EXPECT_TRUE(skills.HasPassiveSkill(SkillTriggerType::OnKill));
    passives.Unregister(2);
    EXPECT_FALSE(skills.HasPassiveSkill(SkillTriggerType::OnKill));
}

TEST_F(PassiveSkillTest, TheyKeepTheOrderInWhichTheyCame) {
    for (int index : {1, 2, 3}) addPassive(index, "'OnKill'");
    passives.Unregister(1);
    passives.Register(1);
    std::vector<int> order;
    for (const auto& passive : passives.GetAllPassiveSkills()) order.push_back(passive->SkillIndex);
    EXPECT_EQ(order, (std::vector<int>{2, 3, 1}));
}

TEST_F(PassiveSkillTest, AllAreToldOfTheUseOfASkillInASlot) {
    SkillController& monster = *addMonster({{MaxHp, 10}}).SkillController;
    addPassive(1, "'OnActiveSkill'");
    addPassive(2, "'OnActiveSkill','TriggerValue':['0','Enemy']");
    // The monster registers the same row as the hero, but its cooldown is kept by its own manager,
    // so the two firings can be told apart.
    monster.PassiveSkillContainer->Register(2);
    const auto used = addSkill(3, "'Mp':0");
    skills.UseSkill(used, nullptr, false, false);
    EXPECT_FALSE(takeFired(1)) << "it is in none";
    GameRoot::instance->SkillUIManager->SelectSkillSlotList.add(make<SlotData>(SlotData{1, 3}));
    skills.UseSkill(used, nullptr, false, false);
    EXPECT_TRUE(takeFired(1));
    // The hero isn't his own enemy, so skill 2 stays quiet for him and fires for the monster.
    EXPECT_FALSE(takeFired(2));
    EXPECT_TRUE(monster.CoolTimeManager->IsInCooltime(2));
}

TEST_F(PassiveSkillTest, ACooldownDoesNotFireTheSkillThatBeganIt) {
    for (int index : {1, 2}) {
        addSkill(index, "'TriggerType':'OnCoolTime','TriggerRatio':1000,'OperationType1':'GetMana'");
        passives.Register(index);
    }
    skills.UseSkillByIndex(addSkill(3, "'Mp':0")->Index, false, false);
    std::vector<int> fired;
    for (const auto& each : skills.OperationQueue->ReservedOperationList) {
        fired.push_back(each->OperationInfo->SkillIndex());
    }
    // Skill 3 begins a cooldown that fires 1 and 2. The cooldown of 1 fires 2, and that of 2 fires
    // 1, which gives 1, 2 and then 2, 1. The chain goes no deeper than that.
    EXPECT_EQ(fired, (std::vector<int>{1, 2, 2, 1})) << "each begins the cooldown that fires the other";
}
}  // namespace
