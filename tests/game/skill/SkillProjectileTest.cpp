/*
 * Drives the projectiles of one hero through a fight in small time steps and checks where they
 * fly, whom they hit, in what rhythm and when they end. A shared row describes the projectile,
 * add() hands it to the hero's container, and step() then moves the fight on. Skills 10 to 12
 * leave a long Silence as a mark, so a hit shows as an operation on the creature's controller. The
 * expected times fit a step of 40 ms, and positions are in millimetres.
 */
#include "FightTest.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"
#include "skill/operations/SkillProjectileInfo.h"

namespace {
class SkillProjectileTest : public FightTest {
protected:
    using Creatures = std::vector<BattleCreature*>;

    // The Silence lasts 999,999 ms, so a mark that disappears during a test was taken away and did
    // not just run out.
    SkillProjectileTest() {
        for (const int skill : {10, 11, 12}) {
            addSkill(skill,
                     "'TargetType':'Enemy','OperationType1':'Silence','OperationTargetType1':'Target',"
                     "'OperationDurationMs1':999999");
        }
        // The container counts and fires projectiles by this number, so the 5 in the tests below
        // must match it.
        row->Index = 5;
        row->SkillIndex = {10, 11, 12};
        row->SkillFireCondition1 = row->SkillFireCondition2 = New;
        row->TickIntervalMs = New;
        row->RadiusMm = 500;
    }
    // Returns the newest entry of the list, or null where the list is empty.
    Shared<SkillProjectileInfo> add(Vector3 position, const Ref<BattleCreature>& follow = nullptr) {
        container.AddProjectile(New, row, &hero, 1, position, {1, 0, 0}, follow, 0);
        return container.ProjectileInfoList.isEmpty() ? nullptr : container.ProjectileInfoList.last();
    }
    static bool isHit(const BattleCreature& creature, int skill = 10) {
        return creature.OperationController->HasOperation(skill, 0);
    }
    /// How often the creature was hit within so many steps.
    static int hits(const BattleCreature& creature, int steps) {
        // A mark that is found is cleared at once, so a later step counts again only if the
        // projectile has struck anew.
        int count = 0;
        for (int i = 0; i < steps; ++i) {
            step();
            if (!isHit(creature)) continue;
            ++count;
            creature.OperationController->Clear(true, false);
        }
        return count;
    }

    // Projectiles already in flight read this row again, so a test can change speed, retargeting
    // or duration between steps.
    Shared<SkillProjectileData> row = New;
    SkillProjectileContainer& container = *hero.SkillProjectileContainer;
};

TEST_F(SkillProjectileTest, FliesToItsTargetAndHaltsBeforeIt) {
    row->SpeedMms = 100;
    const auto still = add({0, 0, 0}, &monster);
    step();
    EXPECT_EQ(still->Position, Vector3(0, 0, 0)) << "it follows nobody";
    row->FollowTarget = true;
    const auto flying = add({3930, 0, 0}, &monster);
    step();
    EXPECT_EQ(flying->Position, Vector3(3950, 0, 0));
    // Five steps of 20 would lead past the monster at 4000; the flight halts 10 before it. Without
    // a speed the projectile is put right on its target.
    step(5);
    EXPECT_EQ(flying->Position, Vector3(3990, 0, 0));
    row->SpeedMms = 0;
    step();
    EXPECT_EQ(flying->Position, Vector3(4000, 0, 0));
}

TEST_F(SkillProjectileTest, TurnsToAnotherWhenItsTargetDies) {
    row->SpeedMms = 100;
    row->FollowTarget = true;
    addFighter(addMonster(Fighter, {0, -9000, 0}));
    // Hp is set directly, without Die(). The projectile goes on to the place of the dead one until
    // RetargetOnDead is set.
    monster.StatController->Hp = 0;
    const auto projectile = add({0, 0, 0}, &monster);
    step();
    EXPECT_EQ(projectile->Position, Vector3(20, 0, 0));
    row->RetargetOnDead = true;
    step();
    EXPECT_LT(projectile->Position.y, 0);
}

TEST_F(SkillProjectileTest, StaysOnTheField) {
    // The boundaries are in metres, the positions in millimetres: 4.5 stops the flight to 9000 at
    // 4500. With no speed set, one step is enough to get there.
    Player::BoundaryX1 = 4.5f;
    Player::BoundaryX2 = -4.5f;
    row->FollowTarget = row->DisableFieldOut = true;
    const auto projectile = add({0, 0, 0}, &monster);
    monster.TransformController->Position = {9000, 0, 0};
    step();
    EXPECT_EQ(projectile->Position, Vector3(4500, 0, 0));
    monster.TransformController->Position = {-9000, 0, 0};
    step();
    EXPECT_EQ(projectile->Position, Vector3(-4000, 0, 0));
}

TEST_F(SkillProjectileTest, TouchesEachOnceWhileItIsInside) {
    const auto projectile = add({4000, 0, 0});
    step(2);
    EXPECT_TRUE(isHit(monster));
    EXPECT_EQ(projectile->TouchedCreatureList.count(), 1);
    monster.TransformController->Position = {9000, 0, 0};
    step();
    EXPECT_FALSE(isHit(monster)) << "what it did ends outside";
    monster.TransformController->Position = {4000, 0, 0};
    // The mark is cleared after the hit, yet the rest of the ten steps bring no second one: a
    // creature in TouchedCreatureList is not struck again until it has left.
    EXPECT_EQ(hits(monster, 10), 1);
    monster.Die();
    // A creature gone from the battle must leave the list too, or it would not be hit when it
    // comes back.
    BattleCreatureContainer::instance->RemoveCreatureInternal(&monster);
    step();
    EXPECT_TRUE(projectile->TouchedCreatureList.isEmpty());
    monster.ResetHpMp();
    BattleCreatureContainer::instance->AddCreatureInternal(&monster);
    step(2);
    ASSERT_TRUE(isHit(monster));
    container.DestroyProjectile(projectile);
    EXPECT_TRUE(projectile->IsExpired);
    EXPECT_FALSE(isHit(monster));
}

TEST_F(SkillProjectileTest, StrikesInARhythm) {
    row->TickIntervalMs = {500};
    const auto projectile = add({4000, 0, 0});
    const int64_t start = GameManager::MainTimer->GetCurrentTimeMs();
    EXPECT_EQ(projectile->NextTickTimeMs, start + 500);
    // Twelve steps make 480 ms, just short of the first tick. After 75 more, 3,480 ms have passed,
    // with ticks at 500, 1000 and so on up to 3000: six hits.
    EXPECT_EQ(hits(monster, 12), 0);
    EXPECT_EQ(hits(monster, 75), 6);  // at 3,480 ms
    const int64_t next = projectile->NextTickTimeMs;
    // Firing out of turn leaves the next tick at 3500 ms, which the following step passes.
    container.FireProjectileSkillByOperation(5, false);
    EXPECT_EQ(projectile->NextTickTimeMs, next);
    EXPECT_EQ(hits(monster, 1), 1);

    row->TickIntervalMs = {1000};
    row->ApplyAttackSpeed = true;
    row->AttackSpeedRatio = 500;
    hero.CreateInfo->StatData->SetStat(StatType::AttackSpeed, 1400);
    hero.StatController->ClearCachedStat();
    // With a ratio of 500, half of the attack speed above 1000 counts: 1000 + 400 * 500 / 1000 =
    // 1200, and 1000 ms * 1000 / 1200 = 833 ms.
    EXPECT_EQ(add({4000, 0, 0})->NextTickTimeMs, GameManager::MainTimer->GetCurrentTimeMs() + 833);
}

TEST_F(SkillProjectileTest, SoManyAtOnce) {
    row->MaxProjectileCount = 2;
    const auto oldest = add({0, 0, 0});
    add({0, 0, 0});
    // The third exceeds the limit of two and pushes out the oldest instead of being refused.
    add({0, 0, 0});
    EXPECT_TRUE(oldest->IsExpired);
    EXPECT_EQ(container.GetCurrentProjectileCount(5), 2);
    // Two steps of 40 ms use up the 80 ms; after the first, both projectiles still live. A
    // duration of 0 sets no end, so in the last part it is the end of the wave that removes them.
    row->DurationMs = 80;
    step();
    EXPECT_EQ(container.GetCurrentProjectileCount(5), 2);
    step();
    EXPECT_EQ(container.GetCurrentProjectileCount(5), 0);

    row->DurationMs = 0;
    add({0, 0, 0});
    GameManager::WaveEnd = true;
    step();
    EXPECT_EQ(container.GetCurrentProjectileCount(5), 0);
}

TEST_F(SkillProjectileTest, SoManyTargetsInOneStep) {
    row->MaxTargetCount = 1;
    row->TargetByDistance = true;
    BattleCreature& farther = addFighter(addMonster(Fighter, {4100, 0, 0}));
    add({4000, 0, 0});
    // The limit holds per step: the nearer monster at 4000 comes first, and as it is then already
    // touched, the next step has room for the one at 4100.
    step(2);
    EXPECT_TRUE(isHit(monster));
    EXPECT_FALSE(isHit(farther));
    step();
    EXPECT_TRUE(isHit(farther));
}

TEST_F(SkillProjectileTest, ChoosesItsSkillByTheCrowd) {
    using enum SkillProjectileConditionType;
    // An interval as long as a step makes the projectile fire in each step, so every call of
    // fired() shows a new choice.
    row->TickIntervalMs = {40};
    row->FireConditionType1 = EnemyInProjectileCount;
    row->SkillFireCondition1 = {"EnemyInProjectileCount", "1", "More"};
    row->FireConditionType2 = EnemyTotalCount;
    row->SkillFireCondition2 = {"EnemyTotalCount", "3", "MoreOrEqual"};
    const auto projectile = add({4000, 0, 0});
    const auto fired = [&] {
        step();
        return projectile->SkillData->Index;
    };
    EXPECT_EQ(fired(), 10);
    addFighter(addMonster(Fighter, {4000, 0, 0}));
    EXPECT_EQ(fired(), 11);
    // Two inside still meet the first condition (2 > 1), but three in all meet the second as well,
    // and the second wins. The newcomer at 9000 is outside the radius and adds to the total alone.
    addFighter(addMonster(Fighter, {9000, 0, 0}));
    EXPECT_EQ(fired(), 12);
}

TEST_F(SkillProjectileTest, EndsWithItsCreature) {
    const auto projectile = add({4000, 0, 0});
    step(2);
    // The monster is still within reach here; its mark goes because the projectile ends with the
    // hero.
    hero.ClearDataOnDestroy();
    EXPECT_TRUE(projectile->IsExpired);
    EXPECT_FALSE(isHit(monster));
}
}  // namespace
