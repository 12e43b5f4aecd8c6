/*
 * Lets a companion hit a monster and checks which events reach the monster, the companion and the
 * hero. Eight passive skills, one for each event, are registered with all three creatures. An
 * event makes its skill fire, and the cooldown this starts is the trace that told() reads and
 * clears.
 */
#include "SkillTest.h"
#include "battle/DamageFlag.h"
#include "skill/operations/FiredOperationInfo.h"
#include "skill/operations/OperationInfo.h"

namespace {
using enum StatType;

/// Everybody waits for everything, with passive skills that are seen to fire by their cooldowns.
class BattleEventsTest : public SkillTest {
protected:
    // The place in this array plus one is the index of the skill, both when it is added and when
    // it is looked up.
    static constexpr std::array Events = {"OnDamage",       "OnHpRatio",       "OnAttack",
                                          "OnBaseAttack",   "OnCriticalSkill", "OnFriendAttack",
                                          "OnCreatureKill", "OnKill"};

    BattleEventsTest() {
        for (int i = 0; i < int(Events.size()); ++i) {
            const std::string event = Events[i];
            // The long cooldown keeps the trace until a test asks for it. OnHpRatio gets values
            // with its trigger, which the other events do without.
            addSkill(i + 1, "'CoolTimeMs':9999999,'TriggerRatio':1000,'TriggerType':'" + event + "'" +
                                (event == "OnHpRatio" ? ",'TriggerValue':['0','0','1000']" : ""));
            for (BattleCreature* each : {&hero, &companion, &monster}) {
                each->SkillController->PassiveSkillContainer->Register(i + 1);
            }
        }
    }
    /// What the creature was told of since it was last asked.
    static std::string told(BattleCreature& creature) {
        std::string events;
        for (int i = 0; i < int(Events.size()); ++i) {
            // Removing the cooldown both answers whether the skill has fired and makes it ready to
            // fire again. The names come in the order of the array, not of the events, each
            // followed by a space.
            if (creature.SkillController->CoolTimeManager->RemoveCooltimeTimer(i + 1)) {
                events += std::string(Events[i]) + " ";
            }
        }
        return events;
    }
    // The blow comes from the companion and falls on the monster. Index 99 lies outside the
    // passives 1 to 8, so the skill that hits is none of those that listen. The damage dealt is
    // handed back through a variable that is not looked at.
    void hit(int64_t amount, bool isBaseAttack, DamageFlag flags) {
        const Shared<SkillData> skill = New;
        skill->Index = 99;
        const Shared<OperationInfo> operation = New;
        operation->FiredInfo = New;
        operation->FiredInfo->IsBaseAttack = isBaseAttack;
        int64_t damage;
        monster.StatController->GiveDamage(amount, &companion, operation, 0, 1, skill, 1, 1, flags, damage,
                                           false);
    }

    BattleCreature& hero = addHero({{MaxHp, 1000}, {CoolTimeSpeed, 1000}});
    BattleCreature& companion = addCompanion({{MaxHp, 1000}, {CoolTimeSpeed, 1000}});
    BattleCreature& monster = addMonster({{MaxHp, 1000}, {CoolTimeSpeed, 1000}});
};

TEST_F(BattleEventsTest, HitsAreToldToBothSidesAndThoseOfCompanionsToTheHero) {
    hit(0, true, DamageFlag::NoCritical);
    EXPECT_EQ(told(monster), "OnDamage OnHpRatio ") << "also when nothing was lost";
    EXPECT_EQ(told(companion), "OnAttack OnBaseAttack ");
    EXPECT_EQ(told(hero), "OnFriendAttack ");
    // 900 of the 1000 points are left after this, so the blow of 5000 is the one that kills.
    hit(100, false, DamageFlag::Critical);
    EXPECT_EQ(told(companion), "OnAttack OnCriticalSkill ");
    hit(5000, false, DamageFlag::NoCritical);
    EXPECT_EQ(told(companion), "OnAttack OnCreatureKill OnKill ");
    // The hero was not asked after the second blow, so this answer covers the second and third
    // together. The kill is the companion's, yet the hero is told of it as well.
    EXPECT_EQ(told(hero), "OnFriendAttack OnCreatureKill OnKill ");
}
}  // namespace
