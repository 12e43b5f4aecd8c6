/*
 * Sets up a hero and a friend against four jellies and a boss, and lets them fight step by step
 * until one side has nobody alive. After each step every fighter is compared with what was last
 * noted of it, and the differences become lines of text with the time and the name. The finished
 * text is then compared line by line with the stored record. The order of setup, of fighters and
 * of notes is part of the result.
 */
#include <sstream>

#include "SkillTest.h"
#include "core/Probability.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"

// One battle from the first blow to the last, written down. The same seeds must always give it again, so a
// difference shows every change of what is drawn, of an order or of a rounding. When battles are meant to
// change, this writes the new record, and the commit says why:
//
//     RENEW_RECORDS=1 build/test/tests/game_tests --gtest_filter='BattleRecordTest.*'

namespace {
using enum StatType;

class BattleRecordTest : public SkillTest {
protected:
    // The seed is set first, so nothing here draws from an unknown state. States and skills come
    // before the fighters, whose passives refer to the skills by number.
    BattleRecordTest() {
        Probability::seedProbability().SetSeedNumber(1);
        addStates();
        addSkills();
        fighter("hero", add(row(1, true, false), stats(1500, 100), {}), 10, {11, 12, 13, 14});
        // The hero was added first and so is entry 0. It is made known as the player's creature
        // before the others join.
        Player::battleCreature = _fighters[0].creature;
        fighter("friend", add(row(2, true, true), stats(800, 60), {-1000, 500, 0}), 20, {21});
        for (int i = 0; i < 4; ++i) {
            // The jellies stand in a slanting row: (3000, 1500), (3400, 500), (3800, -500) and
            // (4200, -1500).
            const Utility::Vector3 place = {3000 + 400 * i, 1500 - 1000 * i, 0};
            fighter("jelly " + toText(i + 1), monster(3, stats(400, 25), place), 30, {31});
        }
        fighter("boss", monster(4, stats(3000, 60), {6000, 0, 0}), 40, {41, 42, 43});
    }

    // Notes are taken after the whole step and in the order the fighters were added, so lines of
    // the same moment have a fixed order.
    void step() {
        battleStep();
        for (Fighter& fighter : _fighters) note(fighter);
    }
    bool isOver() const {
        const auto& all = *BattleCreatureContainer::instance;
        return all.GetAliveCreaturesOfTeam(1, nullptr).isEmpty() ||
               all.GetAliveCreaturesOfTeam(2, nullptr).isEmpty();
    }
    std::string record() const { return _record.str(); }

private:
    // A fighter together with what was last written of it. fighter() fills in the first four; the
    // others begin empty or at 0, so a skill, state or projectile present at the first note is
    // written as a change.
    struct Fighter {
        std::string name;
        BattleCreature* creature;
        int64_t hp;
        int mp;
        Shared<UsingSkillInfo> use;
        std::string states;
        int projectiles;
    };

    // Fighters differ in health and attack alone; the other stats are common to them.
    static Stats stats(int64_t hp, int64_t attack) {
        return {{MaxHp, hp},           {Attack, attack},     {Defence, 200},         {MaxMp, 100},
                {AttackSpeed, 1000},   {CastingSpeed, 1000}, {CoolTimeSpeed, 1000},  {MoveSpeed, 500},
                {CriticalChance, 100}, {CriticalPower, 500}, {HpRecoverPower, 1000}, {MpRegen, 5}};
    }
    BattleCreature& monster(int kind, const Stats& stats, Utility::Vector3 place) {
        BattleCreature& creature = add(row(kind, false, false), stats, place);
        addBody(creature);
        return creature;
    }
    // The skill numbers are set before the passives are started, and health and mana are filled up
    // before they are copied. The record thus begins with the first change and not with the
    // starting values.
    void fighter(const std::string& name, BattleCreature& creature, int baseSkill, List<int> passives) {
        creature.CreatureData->BaseSkillIndex = baseSkill;
        creature.CreatureData->ExtraSkill = passives;
        creature.SkillController->InitPassiveSkill();
        creature.ResetHpMp();
        _fighters.push_back({name, &creature, creature.StatController->Hp, creature.StatController->Mp});
    }

    static void addStates() {
        for (const char* type : {"Stun", "Poison", "Pulling"}) {
            StateData& state = addState(type, 3);
            state.IsNegative = true;
            // The comparison comes first, and its result goes into all three: poison leaves a
            // creature free, while a stun or a pull stops moving, skills and base attacks.
            state.CanMove = state.CanSkill = state.CanBaseAttack = state.StateType == "Poison";
        }
    }
    static void addSkills() {
        // These pieces are joined into the text of a skill. Two end with a comma, but the one
        // called always ends at the trigger type, so the type has to be the very next thing after
        // it.
        const std::string nearest = "'TargetType':'Enemy','TargetCount':1,'ViewTargetWhileUse':true,";
        const std::string always = "'TriggerRatio':1000,'TriggerType':";
        const std::string hit = "'OperationType1':'GetDamageR','OperationTargetType1':'Target',";
        // The base attacks 10, 20, 30 and 40 have their tick at two fifths of their duration: 320
        // of 800 here, then 400 of 1000, 480 of 1200 and 640 of 1600.
        addSkill(10, nearest + hit +
                         "'OperationValue1':['1000'],'MaxRangeMm':1200,'DurationTimeMs':800,"
                         "'TickTimeValue':['320']");
        addSkill(11, always + "'OnAuto','CoolTimeMs':4000,'Mp':20,'SkillAttrType':'Fire','MaxRangeMm':4000," +
                         nearest + hit +
                         "'OperationValue1':['1500'],'OperationRadiusMm1':1500,"
                         "'OperationDelayMs1':[200]");
        // The duration of 999999 ms is longer than the 60 s the battle may take, so this bonus
        // does not run out.
        addSkill(
            12, always +
                    "'OnStart','TargetType':'Myself','OperationType1':'ModPowerR',"
                    "'OperationTargetType1':'Myself','OperationValue1':['200'],'OperationDurationMs1':999999,"
                    "'OperationFlags1':['IsSticky']");
        addSkill(13,
                 "'TriggerType':'OnHpRatio','TriggerRatio':1000,'TriggerValue':['0','0','600'],"
                 "'CoolTimeMs':8000,'TargetType':'Myself','OperationType1':'GetHealByMaxHpR',"
                 "'OperationTargetType1':'Myself','OperationValue1':['150']");
        // A chain with two draws: this skill answers a critical hit with a ratio of 500, and its
        // NextIndex leads on to 15 with a ratio of 700. A change in the order of draws therefore
        // shows up soon.
        addSkill(14, "'TriggerType':'OnCriticalSkill','TriggerRatio':500,'TargetType':'TriggerTarget'," +
                         hit + "'OperationValue1':['300'],'NextIndex':15");
        // Not among the passives given to the hero; it is reached through skill 14.
        addSkill(
            15,
            "'TriggerType':'NextSkill','TriggerRatio':700,'TargetType':'Myself','OperationType1':'GetMana',"
            "'OperationTargetType1':'Myself','OperationValue1':['5']");
        addSkill(20, nearest + hit +
                         "'OperationValue1':['800'],'MaxRangeMm':4000,'DurationTimeMs':1000,"
                         "'TickTimeValue':['400'],'OperationDelayMs1':[0,40,300]");
        // The operation value 1 is the index of the projectile data added at the end, which in
        // turn names skill 22. That is why 22 is in no fighter's list.
        addSkill(21, always +
                         "'OnTimer','TriggerValue':['2000','3000'],'Mp':10,'TargetType':'Myself',"
                         "'OperationType1':'CreateProjectile','OperationTargetType1':'Myself',"
                         "'OperationValue1':['1']");
        addSkill(22, hit + "'TargetType':'Enemy','OperationValue1':['400']");
        addSkill(30, nearest + hit +
                         "'OperationValue1':['1000'],'MaxRangeMm':700,'DurationTimeMs':1200,"
                         "'TickTimeValue':['480']");
        // A jelly strikes and poisons those near it as it dies, which needs the flag, for by then
        // its user is dead. The poison has room for five ticks: 2000 / 400.
        addSkill(31,
                 always + "'OnDie','TargetType':'Enemy','MaxRangeMm':1500,'TriggerFlag':['CanUseWhenDied']," +
                     hit +
                     "'OperationValue1':['500'],'OperationType2':'GetDotR','OperationTargetType2':'Target',"
                     "'OperationValue2':['100'],'OperationState2':'Poison','OperationDurationMs2':2000,"
                     "'OperationTickTimeMs2':400");
        addSkill(40, nearest + hit +
                         "'OperationValue1':['1000'],'MaxRangeMm':1500,'DurationTimeMs':1600,"
                         "'TickTimeValue':['640'],'OperationRadiusMm1':800");
        // Three operations in one skill, a hit, a pull and a stun. Only the stun has a chance of
        // its own, which brings in one more thing to draw.
        addSkill(
            41, always +
                    "'OnAuto','CoolTimeMs':6000,'InitialCoolTimeMs':[2000,3000],'DurationTimeMs':1600,"
                    "'TickTimeValue':['400[1:2]','1200[3]'],'TargetType':'Enemy','MaxRangeMm':5000," +
                    hit +
                    "'OperationValue1':['500'],'OperationType2':'Pulling','OperationTargetType2':'Target',"
                    "'OperationValue2':['1500','200'],'OperationState2':'Pulling','OperationDurationMs2':200,"
                    "'OperationType3':'Stun','OperationTargetType3':'Target','OperationState3':'Stun',"
                    "'OperationDurationMs3':800,'OperationHitChance3':600");
        addSkill(42, "'TriggerType':'OnDamage','TriggerRatio':100,'CoolTimeMs':1000,'TargetType':'Trigger'," +
                         hit +
                         "'OperationValue1':['200'],'OperationConditionType1':'HpRatio',"
                         "'OperationConditionValue1':['300','More']");
        // Started with the battle but tied to a condition on the boss's health, so the record also
        // covers a passive that takes effect later.
        addSkill(43, always +
                         "'OnStart','ActiveCondition':['HpRatio','500','Less'],'TargetType':'Myself',"
                         "'OperationType1':'ModAttackSpeed','OperationTargetType1':'Myself',"
                         "'OperationValue1':['400'],'OperationDurationMs1':999999");
        // At 300 mm a second for 3000 ms the orb can travel 900 mm, ticking each 400 ms. It
        // follows its target and looks for another when that one dies.
        const Shared<SkillProjectileData> orb = New;
        orb->Index = 1;
        orb->SkillIndex = {22};
        orb->DurationMs = 3000;
        orb->TickIntervalMs = {400};
        orb->RadiusMm = 800;
        orb->SpeedMms = 300;
        orb->FollowTarget = true;
        orb->FollowTargetType = "Target";
        orb->RetargetOnDead = true;
        GameRoot::instance->SkillProjectileDataContainer.add(1, orb);
    }

    /// What has changed since the last step.
    void note(Fighter& fighter) {
        const BattleCreature& creature = *fighter.creature;
        // Writes the time and the name and returns the stream, so a line is begun only when there
        // is something to tell.
        const auto line = [&]() -> std::ostream& {
            return _record << GameManager::MainTimer->GetCurrentTimeMs() << ' ' << fighter.name << ": ";
        };
        const Shared<UsingSkillInfo> use = creature.SkillController->UsingSkillInfo;
        // Compares the use itself and not the number of the skill, so a new use of the same skill
        // is written as well.
        if (use != fighter.use) {
            line() << (use ? "uses " + toText(use->SkillData->Index) : "is free") << '\n';
            fighter.use = use;
        }
        // Takes the last value by reference and brings it up to date, so a change is written once,
        // in the form: hp 1500 > 1440.
        const auto changed = [&](const char* what, auto& last, auto now) {
            if (last != now) line() << what << ' ' << last << " > " << now << '\n';
            last = now;
        };
        // Gathers the states and their stacks into one text such as Poison2,Stun1, so that a new
        // state and a new stack both count as one change. The order in which the states are given
        // matters too.
        std::string states;
        for (const std::string& type : creature.StateController->GetAllStateType()) {
            states += type + toText(creature.StateController->GetStateStackCount(type, nullptr)) + ",";
        }
        changed("states", fighter.states, states);
        changed("projectiles", fighter.projectiles,
                creature.SkillProjectileContainer->ProjectileInfoList.count());
        changed("mp", fighter.mp, creature.StatController->Mp);
        // Health comes last, and the early return keeps a dead fighter, whose health stays at 0,
        // from being reported as dying again at each step.
        if (creature.StatController->Hp == fighter.hp) return;
        changed("hp", fighter.hp, creature.StatController->Hp);
        if (fighter.hp == 0)
            line() << "dies at " << creature.TransformController->Position.ToString() << '\n';
    }

    std::vector<Fighter> _fighters;
    std::ostringstream _record;
};

TEST_F(BattleRecordTest, TheSameSeedsGiveTheSameBattle) {
    // Gives up after 60 000 / 40 = 1500 steps, so a battle that nobody can win ends in a failure
    // instead of running on.
    for (int steps = 0; !isOver() && steps < 60'000 / 40; ++steps) step();
    EXPECT_TRUE(isOver()) << "nobody wins";
    const std::string path = Files::appFolder() + "/../../tests/game/skill/battle-record.txt";
    // Written before it is read, so a run that renews the record compares the battle with itself.
    // The path leads from the program's folder back into the sources.
    if (std::getenv("RENEW_RECORDS")) Files::write(path, record());
    std::istringstream before(Files::read(path)), now(record());
    std::string lineBefore, lineNow;
    // Goes through the old record and stops at the first difference, since what follows one would
    // differ as well. If the new battle is shorter, getline leaves lineNow empty at its end, and
    // that matches no written line.
    for (int number = 1; std::getline(before, lineBefore); ++number) {
        std::getline(now, lineNow);
        ASSERT_EQ(lineNow, lineBefore) << "from line " << number << " on it is another battle";
    }
    // The loop ends with the old record, so a new battle that is longer shows here. An empty old
    // record fails here too.
    EXPECT_FALSE(std::getline(now, lineNow)) << "it goes on: " << lineNow;
}
}  // namespace
