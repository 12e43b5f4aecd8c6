/*
 * Follows a skill through its controller: whether it may be used, what it costs, which operations
 * it puts in the queue and how its ticks run over time. The tests enter at different depths, since
 * UseSkill checks and pays, FireSkill goes straight to the effect, and UpdateSkill moves a running
 * skill on by 40 ms. Results are read from the hero's Mp and Hp, from the reserved operations and
 * from UsingSkillInfo, which is set while a skill with a duration runs. Long operation delays keep
 * entries in the queue where a test has to count them after steps.
 */
#include "SkillTest.h"
#include "battle/SkillUseResult.h"
#include "core/GameManager.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/ReservedOperationInfo.h"

namespace {
using enum StatType;
using enum SkillUseResult;
using Vector3 = Utility::Vector3;

const std::string Hit = "'OperationType1':'GetDamageR','OperationTargetType1':'Target'";

class SkillControllerTest : public SkillTest {
protected:
    // The two speeds differ so that a test can tell which one applies: 2000 thousandths doubles
    // the pace of base attacks, and 1000 leaves other skills at theirs.
    BattleCreature& hero = addHero({{MaxHp, 1000}, {MaxMp, 100}, {AttackSpeed, 2000}, {CastingSpeed, 1000}});
    SkillController& skills = *hero.SkillController;

    SkillUseResult canUse(const std::string& columns) {
        return skills.CanUseSkill(addSkill(1, columns), nullptr, false, false);
    }
    void use(const Shared<SkillData>& skill) {
        // Comparing names instead of enum values makes a failure say which result came back.
        EXPECT_EQ(nameOf(skills.UseSkill(skill, nullptr, false, false)), "Success");
    }
    /// What waits in the queue: skill * 10 + operation, in order.
    std::vector<int> reserved() const {
        std::vector<int> all;
        for (const auto& each : skills.OperationQueue->ReservedOperationList) {
            // Operation 3 of skill 1 becomes 13. This stays unambiguous as long as operation
            // numbers are below 10.
            all.push_back(each->OperationInfo->SkillIndex() * 10 + each->OperationInfo->OperationNo());
        }
        return all;
    }
    void step(int times) {
        for (int i = 0; i < times; ++i) skills.UpdateSkill(40);
    }
};

TEST_F(SkillControllerTest, WhyASkillCannotBeUsed) {
    EXPECT_EQ(skills.CanUseSkill(nullptr, nullptr, false, false), Fail);
    // This has to come before the monsters are added, because it checks the answer when there is
    // nobody to aim at.
    EXPECT_EQ(canUse("'TargetType':'Enemy'"), InvalidTarget);
    // The farther monster is added first, so the range cases pass only if distance, and not the
    // order of adding, picks the target.
    addMonster({{MaxHp, 10}}, {3000, 0, 0});
    addMonster({{MaxHp, 10}}, {1400, 0, 0});
    // The order of the checks shows where two reasons meet: with too little Mp and a failed
    // condition, Mp is reported. A random target out of range counts as no target, not as one too
    // far away. A skill with the OnStart trigger isn't refused for its condition here.
    const std::pair<const char*, SkillUseResult> cases[] = {
        {"'TargetType':'Enemy'", Success},
        {"'TargetType':'Enemy','MaxRangeMm':900", Success},  // the nearer one's size reaches into it
        {"'TargetType':'Enemy','MaxRangeMm':800", TargetTooFar},
        {"'TargetType':'RandomEnemy','MaxRangeMm':800", InvalidTarget},
        {"'Mp':101", NotEnoughMp},
        {"'Mp':101,'ActiveCondition':['BossExist','0','Equal']", NotEnoughMp},
        {"'ActiveCondition':['BossExist','0','Equal']", ConditionFail},
        {"'ActiveCondition':['BossExist','0','Equal'],'TriggerType':'OnStart'", Success},
    };
    for (const auto& [columns, result] : cases) EXPECT_EQ(nameOf(canUse(columns)), nameOf(result)) << columns;

    // WaveEnd is static and outlives the fixture, so it has to be set back before the test ends.
    // While it is set, it is reported ahead of missing Mp, but passive skills and those with the
    // flag go on.
    GameManager::WaveEnd = true;
    EXPECT_EQ(canUse("'Mp':101"), BattleDisabled);
    EXPECT_EQ(canUse("'Mp':0,'TriggerFlag':['CanUseOnBattleEnd']"), Success);
    EXPECT_EQ(canUse("'TriggerType':'OnStart'"), Success);
    hero.StatController->SetHp(0);
    // Death also stops the passive skill that the end of the wave let through.
    EXPECT_EQ(canUse("'TriggerType':'OnStart'"), Died);
    GameManager::WaveEnd = false;
    // The flag gets the skill past the check for death, and then the search for a target turns
    // down the dead hero.
    EXPECT_EQ(canUse("'TriggerFlag':['CanUseWhenDied']"), InvalidTarget) << "it cannot aim at the dead";
    EXPECT_EQ(skills.CanUseSkill(addSkill(1, "'Mp':0"), nullptr, false, true), Success)
        << "equipment asks for no state";
}

TEST_F(SkillControllerTest, OnlyUsesArePaidFor) {
    const auto skill = addSkill(1, "'Mp':30,'ReqHpRatio':100,'CoolTimeMs':1000");
    use(skill);
    EXPECT_EQ(hero.StatController->Mp, 70);
    // ReqHpRatio is a share of MaxHp in thousandths: 100 of 1000 HP are paid, which leaves 900.
    EXPECT_EQ(hero.StatController->Hp, 900);
    EXPECT_EQ(skills.UseSkill(skill, nullptr, false, false), Cooltime);
    EXPECT_EQ(hero.StatController->Mp, 70);
    // FireSkill asks neither for the cooldown, which is still running, nor for the price.
    skills.FireSkill(skill, 1, nullptr, {&hero}, nullptr, false, false);
    EXPECT_EQ(hero.StatController->Mp, 70);
    // Skill 1 is still cooling down, yet its use succeeds because skill 2 is used instead. Skill 2
    // has its own cooldown and costs 20, so 70 becomes 50.
    hero.SkillChangeDictionary.set(1, 2);
    addSkill(2, "'Mp':20");
    use(skill);
    EXPECT_EQ(hero.StatController->Mp, 50) << "another skill stands in its place";
}

TEST_F(SkillControllerTest, EachTargetGetsAllOperationsInTurn) {
    addMonster({{MaxHp, 10}}, {1000, 0, 0});
    addMonster({{MaxHp, 10}}, {2000, 0, 0});
    // Operation 2 asks for skill 7, which the hero doesn't have yet, and operation 4 is disabled.
    // That leaves 1 and 3 for each of the two monsters.
    const auto skill = addSkill(1, Hit +
                                       ",'TargetType':'Enemy','OperationType2':'GetDamageR',"
                                       "'OperationReqSkillIndex2':7,'OperationType3':'Stun',"
                                       "'OperationType4':'Stun','OperationFlags4':['Disabled']");
    use(skill);
    EXPECT_EQ(reserved(), (std::vector<int>{11, 13, 11, 13}));
    const auto& queue = skills.OperationQueue->ReservedOperationList;
    // Entries 0 and 1 belong to the monster at 1000, entries 2 and 3 to the one at 2000.
    EXPECT_EQ(queue[1]->OperationInfo->FiredTargetPosition(), Vector3(1000, 0, 0));
    EXPECT_EQ(queue[2]->OperationInfo->FiredDirection(), Vector3(1000, 0, 0));

    queue.clear();
    addSkill(7, "'TriggerType':'OnKill'");
    // Having skill 7 among the passives is enough for operation 2. Its OnKill trigger keeps it
    // from firing in this test.
    skills.PassiveSkillContainer->Register(7);
    skill->FireTargetRangeMm = 500;  // with its size that is where the first one stands, and not less
    use(skill);
    // The use itself still succeeds. With no target inside the range there is just nothing to
    // reserve.
    EXPECT_EQ(reserved(), std::vector<int>());
    skill->FireTargetRangeMm = 501;
    use(skill);
    EXPECT_EQ(reserved(), (std::vector<int>{11, 12, 13}));
}

TEST_F(SkillControllerTest, SkillsThatFollowEachOtherComeToAnEnd) {
    // A TriggerRatio of 1000 thousandths leaves nothing to chance, so the two skills would call
    // each other without end if nothing stopped them.
    const auto first = addSkill(1, Hit + ",'NextIndex':2,'TriggerRatio':1000");
    addSkill(2, Hit + ",'NextIndex':1,'TriggerRatio':1000");
    use(first);
    // The first skill and 100 followers, with one operation apiece.
    EXPECT_EQ(reserved().size(), 101u);
    skills.OperationQueue->ReservedOperationList.clear();
    // Fired from a projectile, the chain stops after one follower, and the operations start from
    // the position handed in.
    skills.FireProjectileSkill(first, 1, {&hero}, {5, 0, 0});
    EXPECT_EQ(reserved(), (std::vector<int>{11, 21}));
    EXPECT_EQ(skills.OperationQueue->ReservedOperationList[0]->OperationInfo->FiredPosition(),
              Vector3(5, 0, 0));
}

TEST_F(SkillControllerTest, TheReservedSkillIsTakenBackOrFired) {
    addSkill(1, "'Mp':200");
    skills.ReserveSkillByIndex(1);
    EXPECT_FALSE(skills.CanUseReserveSkill());
    // Reserving the skill that is already reserved takes it back. It was therefore still there
    // after CanUseReserveSkill had said no, since that call just answers and drops nothing.
    skills.ReserveSkillByIndex(1);
    EXPECT_FALSE(skills.reservedSkillData);
    addSkill(2, "'Mp':20");
    skills.ReserveSkillByIndex(2);
    EXPECT_TRUE(skills.CanUseReserveSkill());
    // Reserving cost nothing. The 20 Mp are paid at this point, and the reservation is cleared
    // with the use.
    skills.FireReserveSkill();
    EXPECT_EQ(hero.StatController->Mp, 80);
    EXPECT_FALSE(skills.reservedSkillData);
}

// ---- Skills that take time

TEST_F(SkillControllerTest, TicksComeInTheirOrderAtTheUsersSpeed) {
    addMonster({{MaxHp, 10}}, {1000, 0, 0});
    const auto fire = [&](const char* ticks, bool isBaseAttack) {
        // The delay of 99999 ms holds the operations in the queue through all steps, so its size
        // tells how many ticks have come.
        const auto skill = addSkill(
            1,
            Hit + ",'DurationTimeMs':1000,'TargetType':'Enemy','OperationDelayMs1':[99999],'TickTimeValue':" +
                ticks);
        skills.OperationQueue->ReservedOperationList.clear();
        const auto targets =
            BattleCreatureContainer::instance->FindSkillTargetCreature(&hero, skill, nullptr);
        skills.FireSkill(skill, 1, nullptr, targets, nullptr, true, isBaseAttack);
    };
    // As a base attack it runs at twice the speed, so a step counts for 80 ms. The tick at 300
    // comes with step 4 (320), the one at 600 with step 8 (640), and the duration of 1000 is over
    // with step 13 (1040).
    fire("['300','600']", true);
    step(3);
    EXPECT_EQ(reserved().size(), 0u);
    step(1);
    EXPECT_EQ(reserved().size(), 1u) << "320 ms at twice the speed";
    step(4);
    EXPECT_EQ(reserved().size(), 2u);
    step(4);
    EXPECT_TRUE(skills.UsingSkillInfo);
    step(1);
    EXPECT_FALSE(skills.UsingSkillInfo);

    // Not being a base attack, it goes by CastingSpeed, and a step counts for 40 ms. Step 14
    // reaches 560, where the tick at 300 is overdue but stands behind the one at 600. Step 15
    // reaches 600 and releases both.
    fire("['600','300']", false);
    step(14);
    EXPECT_EQ(reserved().size(), 0u) << "a tick waits for those before it";
    step(1);
    EXPECT_EQ(reserved().size(), 2u);
}

TEST_F(SkillControllerTest, CancellingWithdrawsWhatIsMarked) {
    // A tick at 0 comes with the first step, and the long delays keep both operations waiting when
    // the skill is cancelled. Only the first carries CancelReserve.
    const std::string columns =
        ",'DurationTimeMs':1000,'OperationDelayMs1':[99999],'TickTimeValue':['0'],"
        "'OperationFlags1':['CancelReserve'],"
        "'OperationType2':'Stun','OperationDelayMs2':[99999]";
    const auto skill = addSkill(1, Hit + columns);
    for (const bool isBaseAttack : {false, true}) {
        skills.OperationQueue->ReservedOperationList.clear();
        skills.FireSkill(skill, 1, nullptr, {&hero}, nullptr, false, isBaseAttack);
        step(1);
        EXPECT_EQ(reserved(), (std::vector<int>{11, 12}));
        skills.CancelSkill(0);
        // Cancelling an ordinary skill withdraws operation 1 and leaves 2. A base attack leaves
        // both in the queue.
        EXPECT_EQ(reserved().size(), isBaseAttack ? 2u : 1u);
    }
}

TEST_F(SkillControllerTest, ABaseAttackEndsWhenNobodyIsLeftInReach) {
    BattleCreature& near = addMonster({{MaxHp, 10}}, {1000, 0, 0});
    addMonster({{MaxHp, 10}}, {9000, 0, 0});
    // With a base skill set, UpdateSkill starts the attack by itself, so this test never calls
    // use.
    hero.CreatureData->BaseSkillIndex = 1;
    addSkill(1, Hit +
                    ",'DurationTimeMs':1000,'TargetType':'Enemy','TargetCount':1,'MaxRangeMm':1500,"
                    "'TickTimeValue':['900']");
    step(1);
    ASSERT_TRUE(skills.UsingSkillInfo);
    EXPECT_TRUE(skills.UsingSkillInfo->IsBaseAttack);
    near.StatController->SetHp(0);
    // The monster at 9000 is alive but out of reach. This step ends the attack, and the next one
    // sends the hero walking instead of starting a new attack.
    step(1);
    EXPECT_FALSE(skills.UsingSkillInfo);
    step(1);
    EXPECT_FALSE(skills.UsingSkillInfo) << "it walks there first";
    EXPECT_TRUE(hero.TransformController->CurrentMoveHandle);
}

TEST_F(SkillControllerTest, AMonsterWalksAboutUntilItSeesThePlayer) {
    BattleCreature& monster = addMonster({{MaxHp, 10}, {MoveSpeed, 300}}, {5000, 0, 0});
    monster.CreatureData->BaseSkillIndex = 1;
    addBody(monster);
    addSkill(1, Hit + ",'DurationTimeMs':1000,'TargetType':'Enemy','MaxRangeMm':500");
    TransformController& body = *monster.TransformController;
    body.PatrolDestination = {6000, 0, 0};
    monster.ForcedSight = 400;
    monster.SkillController->UpdateSkill(40);
    ASSERT_TRUE(body.CurrentMoveHandle);
    // On patrol the monster walks at a third of its MoveSpeed of 300.
    EXPECT_EQ(body.CurrentMoveHandle->SpeedMms, 100);
    EXPECT_FALSE(body.chaseStart);
    monster.ForcedSight = 600;
    monster.SkillController->UpdateSkill(40);
    // The update that first sees the hero also starts the chase, and the move that is current
    // afterwards has no speed.
    EXPECT_TRUE(body.chaseStart);
    EXPECT_EQ(body.CurrentMoveHandle->SpeedMms, 0);
}
}  // namespace
