/*
 * Covers where an operation's effect appears, where it looks, what it follows and when it ends.
 * The fixture stands a hero at 1 and a monster at 5 on the x axis, with an operation fired by one
 * at the other; the effect system turns that and a row into an effect from the pool. Positions in
 * the game's data are thousandths of the units of the scene, so 5000 there is 5 here. Effects are
 * used again, so several tests compare references to learn what a returned one has kept. The
 * second half hands an EffectLife straight to the pool and measures the time until the effect is
 * hidden.
 */
#include "BattleEffectsTest.h"
#include "platform/Particles.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/UsingSkillInfo.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"
#include "skill/operations/SkillProjectileInfo.h"

namespace {
class OperationEffectTest : public BattleEffectsTest {
protected:
    OperationEffectTest()
        : hero(addHero({{StatType::MaxHp, 1000}}, {1000, 0, 0})),
          monster(addMonster({{StatType::MaxHp, 1000}}, {5000, 0, 0})),
          operation(operationOn(monster, hero)) {
        // The scene objects are placed by hand to match the data positions given above. Only the
        // monster gets a hit point, which is what makes some of the names fall back to its feet.
        hero.object().setPosition({1, 0, 0});
        monster.object().setPosition({5, 0, 0});
        addHitPivot(monster, {0, 2, 0});
        operation->FiredInfo->FiredPosition = {1000, 500, 0};
        operation->FiredInfo->FiredTargetPosition = {5000, 500, 0};
    }
    // The assertion ends just this helper, so a table of cases goes on after a missing effect. The
    // text says which case it was.
    static void expectAt(const Ref<SceneObject>& effect, Vec3 place, const std::string& what = "") {
        ASSERT_TRUE(effect) << what;
        EXPECT_LT((effect->worldPosition() - place).length(), 0.001f) << what;
    }

    BattleCreature& hero;
    BattleCreature& monster;
    Shared<OperationInfo> operation;
};

TEST_F(OperationEffectTest, TheNameOfAPlaceMeansAnotherCreatureAtEachMoment) {
    Shared<UsingSkillInfo> skill = New;
    skill->UsedTargetCreatures = {&monster};
    hero.SkillController->UsingSkillInfo = skill;
    // An unknown place still yields an effect, at the origin, so nowhere is a position and not a
    // missing effect.
    const Vec3 atHero{1, 0, 0}, atMonster{5, 0, 0}, atHit{5, 2, 0}, nowhere{};
    const struct {
        const char* name;
        Vec3 fireSkill, reserve, fire, begin, approach;
    } cases[] = {
        {"Myself", atHero, atHero, atHero, atHero, atHero},
        {"Target", atMonster, atMonster, atMonster, atMonster, atMonster},
        {"Weapon", atMonster, atHero, atHero, atMonster, atMonster},  // neither has one
        {"Hit", atMonster, atHit, atHit, atHit, atMonster},           // the hero has none
        {"FiredGround", nowhere, nowhere, {1, 0.5f, 0}, nowhere, nowhere},
        {"FiredTargetGround", nowhere, {5, 0.5f, 0}, {5, 0.5f, 0}, nowhere, nowhere},
        {"Projectile", nowhere, nowhere, nowhere, nowhere, {1, 0.5f, 0}},
        {"Hit2", atHit, atHit, atHit, atHit, atHit},
        {"Elsewhere", nowhere, nowhere, nowhere, nowhere, nowhere},
    };
    // Five calls per name, one for each moment, all with the same hero and operation. A row such
    // as "Hit" differs because the skill and the flight look for the point on the hero, who has
    // none, while the others find the monster's.
    for (const auto& [name, fireSkill, reserve, fire, begin, approach] : cases) {
        expectAt(effects->BeginFireSkillEffect(skill, &hero, flash<BeginFireSkillEffectData>(name)),
                 fireSkill, std::string("skill ") + name);
        expectAt(effects->ReserveOperationEffect(operation, &hero, flash<ReserveOperationEffectData>(name)),
                 reserve, std::string("reserve ") + name);
        expectAt(effects->FireOperationEffect(operation, &hero, flash<FireOperationEffectData>(name)), fire,
                 std::string("fire ") + name);
        expectAt(effects->BeginOperationEffect(operation, &hero, flash(name)), begin,
                 std::string("begin ") + name);
        expectAt(effects->ObjectApproachEffect(operation->FiredInfo, &hero, 500,
                                               flash<ObjectApproachEffectData>(name)),
                 approach, std::string("approach ") + name);
    }
}

TEST_F(OperationEffectTest, OffsetsOfRowAndAreaMoveIt) {
    const auto row = flash<ReserveOperationEffectData>("Myself");
    operation->AreaOffsetMm = {0, 500, 2000};
    hero.TransformController->Direction = {1000, 0, 0};
    // The third number of the area offset points ahead. The hero looks along x, so 2000 adds 2 to
    // x: 1 + 2 = 3, and the 500 lifts it by 0.5.
    expectAt(effects->ReserveOperationEffect(operation, &hero, row), {3, 0.5f, 0});
    row->AddedPosition = {0.5f};  // the missing ones are 1
    // The row's offset of {0.5, 1, 1} is added as it is and not turned with the hero, so its last
    // number ends up in z.
    expectAt(effects->ReserveOperationEffect(operation, &hero, row), {3.5f, 1.5f, 1});
}

TEST_F(OperationEffectTest, AnUsedEffectForgetsItsScaleExceptInFlight) {
    const auto large = flash("Target");
    large->Scale = {2, 2, 2};
    const Ref<SceneObject> effect = effects->BeginOperationEffect(operation, &hero, large);
    EXPECT_EQ(effect->scale(), (Vec3{2, 2, 2}));
    advance(1.1);
    EXPECT_FALSE(effect->isShown());
    const auto flying = flash<ObjectApproachEffectData>("Target");
    // The flight gets the very object that was just returned, and a row without a scale leaves it
    // at 2. That is why the check compares references first.
    EXPECT_EQ(effects->ObjectApproachEffect(operation->FiredInfo, &hero, 500, flying), effect);
    EXPECT_EQ(effect->scale(), (Vec3{2, 2, 2}));
    // The flight takes 500 ms, so the effect is free again by now. An operation's effect then sets
    // the scale back to 1.
    advance(0.6);
    EXPECT_EQ(effects->BeginOperationEffect(operation, &hero, flash("Target")), effect);
    EXPECT_EQ(effect->scale(), (Vec3{1, 1, 1}));
}

TEST_F(OperationEffectTest, LooksWhereTheOperationWasFiredOrIsForcedTo) {
    const auto row = flash<FireOperationEffectData>("Target");
    row->UpdateDirection = true;
    // Fires a new effect and returns the way its own z axis points, as a direction of length 1.
    const auto ahead = [&] {
        return effects->FireOperationEffect(operation, &hero, row)->worldRotation() * Vec3{0, 0, 1};
    };
    operation->FiredInfo->FiredDirection = {-1000, 0, 0};
    EXPECT_NEAR(ahead().x, -1, 0.001f);
    // Both directions are set now, and the forced one wins over the one it was fired in.
    operation->ForcedDirection = {0, 1000, 0};
    EXPECT_NEAR(ahead().y, 1, 0.001f);
}

TEST_F(OperationEffectTest, AFlightEndsAtATargetThatMoves) {
    const auto effect = effects->ObjectApproachEffect(operation->FiredInfo, &hero, 500,
                                                      flash<ObjectApproachEffectData>("Myself"));
    advance(0.24);
    // About half of the 0.5 seconds has passed, so it is about halfway from the hero at 1 to the
    // monster at 5.
    EXPECT_NEAR(effect->worldPosition().x, 3, 0.1f);
    // The target moves during the flight. The end is its new place plus the hit point, {9, 1 + 2,
    // 0}, and not the place it had at the start.
    monster.object().setPosition({9, 1, 0});
    advance(0.26);
    expectAt(effect, {9, 3, 0});
    advance(0.1);
    EXPECT_FALSE(effect->isShown());
}

TEST_F(OperationEffectTest, FollowsItsTargetBeforeWhoStandsThere) {
    const auto row = flash("Target");
    row->UpdatePosition = true;
    row->AddedPosition = {0, 1, 0};
    const auto effect = effects->BeginOperationEffect(operation, &hero, row);
    monster.object().setPosition({7, -3, 0});
    // Both positions are moved together, the one of the scene object and the one in the data.
    monster.TransformController->Position = {7000, -3000, 0};
    advance(0.04);
    expectAt(effect, {7, -2, 0});
    // The order comes from the creature's y of -3 and not from the effect's own -2. The particles
    // of the template add their own -1, which puts the effect on the other side of the creature.
    EXPECT_EQ(effect->getInChildren<Particles>()->order, BattleCreature::OrderAt(-3) - 1);
}

TEST_F(OperationEffectTest, ARunningOperationPutsAnotherRowInItsPlace) {
    const auto row = flash("Target");
    // Names the running operation that triggers the change, by skill 12 and operation 0. The texts
    // in the next line name the row to use instead, {30, 2}.
    row->ChangeEffectByHasOperation = {12, 0};
    row->ChangedEffectData = {"30", "2"};
    // Nothing runs yet, so the row itself is used.
    EXPECT_TRUE(effects->BeginOperationEffect(operation, &hero, row));
    const auto running = operationOn(hero, hero);
    running->FiredInfo->SkillData = New;
    running->FiredInfo->SkillData->Index = 12;
    running->OperationUid = 1;
    // It runs on the hero who fires and not on the target, and that is enough for the change.
    hero.OperationController->Begin(running);
    EXPECT_FALSE(effects->BeginOperationEffect(operation, &hero, row));  // there is no such row
    const auto other = flash("Target");
    other->Scale = {3, 3, 3};
    GameRoot::instance->BeginOperationEffectDataContainer.add({30, 2}, other);
    EXPECT_EQ(effects->BeginOperationEffect(operation, &hero, row)->scale().x, 3);
    // With just one of the two numbers there is no key to look up, and the row's own effect
    // appears again at scale 1.
    row->ChangedEffectData = {"30"};
    EXPECT_EQ(effects->BeginOperationEffect(operation, &hero, row)->scale().x, 1);
}

TEST_F(OperationEffectTest, ShowsNothingOnADeadHolderOrWithoutFirer) {
    const auto row = flash("Target");
    // It is the tie to the operation that makes the holder's death matter. Without it, the same
    // row on the same dead monster still gives an effect.
    row->SyncOperationLifeTime = true;
    EXPECT_FALSE(effects->BeginOperationEffect(operation, nullptr, row));
    monster.StatController->SetHp(0);
    EXPECT_FALSE(effects->BeginOperationEffect(operation, &hero, row));
    row->SyncOperationLifeTime = false;
    EXPECT_TRUE(effects->BeginOperationEffect(operation, &hero, row));
}

// ---- How long effects live

class EffectLifeTest : public OperationEffectTest {
protected:
    /// Seconds until an effect is over, when something happens after half a second.
    template <class Event>
    double lifeOf(EffectLife life, Event event) {
        // Takes the effect and starts its release without the effect system's rows, so nothing but
        // the given life decides when it is hidden.
        const auto effect = EffectPool::Instance->GetEffect("Flash");
        effects->startRoutine(EffectPool::Instance->ReleaseEffect("Flash", effect, std::move(life)));
        double seconds = 0;
        // The limit of 20 seconds ends the loop for an effect that would stay forever, and the
        // result then fails the comparison.
        for (; effect->isShown() && seconds < 20; seconds += 0.02) {
            // With steps of 0.02 seconds just one of them falls within 0.01 of the half second, so
            // the event happens once.
            if (std::abs(seconds - 0.5) < 0.01) event();
            frame();
        }
        return seconds;
    }
};

TEST_F(EffectLifeTest, EndsWithItsTimeOrWithWhatItBelongsTo) {
    Shared<SkillProjectileInfo> projectile = New;
    projectile->FiredCreature = &monster;
    projectile->ProjectileData = New;
    projectile->ElapsedTimeMs = 5000;  // without a limit that means nothing
    const auto nothing = [] {};
    const auto endWave = [] { GameManager::WaveEnd = true; };
    // Expires both at once; each case that uses it holds one of them, so the other has no say.
    const auto expire = [&] { operation->Expired = projectile->IsExpired = true; };
    const auto killMonster = [&] { monster.StatController->SetHp(0); };
    const auto killHero = [&] { hero.StatController->SetHp(0); };
    using Life = EffectLife;
    const struct {
        const char* what;
        Life life;
        std::function<void()> event;
        double seconds;
    } cases[] = {
        {"its time", Life{.firedCreature = &hero, .durationTime = 1}, nothing, 1},
        {"no time", Life{.firedCreature = &hero}, nothing, 10},
        {"a skill that nobody uses", Life{.firedCreature = &hero, .isBeginFireSkillEffect = true}, nothing,
         0},
        {"a wave that ends", Life{.durationTime = 1, .DestroyOnBattleEnd = true}, endWave, 0.5},
        {"a wave that doesn't matter", Life{.durationTime = 1}, endWave, 1},
        {"any projectile's wave", Life{.durationTime = 1, .skillProjectileInfo = projectile}, endWave, 0.5},
        {"an operation", Life{.IsSyncLifeTime = true, .operationInfo = operation}, expire, 0.5},
        {"an operation that isn't synced", Life{.durationTime = 1, .operationInfo = operation}, expire, 1},
        {"an operation's holder", Life{.IsSyncLifeTime = true, .operationInfo = operation}, killMonster, 0.5},
        {"a projectile", Life{.IsSyncLifeTime = true, .skillProjectileInfo = projectile}, expire, 0.5},
        {"a monster that fired it", Life{.firedCreature = &monster, .durationTime = 1}, killMonster, 1},
        {"the hero who fired it", Life{.firedCreature = &hero, .durationTime = 1}, killHero, 0.5},
    };
    for (const auto& [what, life, event, seconds] : cases) {
        // The tolerance of 0.07 seconds is a little more than three frames, as the end is noticed
        // a few frames late.
        EXPECT_NEAR(lifeOf(life, event), seconds, 0.07) << what;
        // The cases share the creatures, the operation and the projectile. What the event changed
        // is put back, or the next effect would end as soon as it began.
        GameManager::WaveEnd = false;
        operation->Expired = projectile->IsExpired = false;
        monster.ResetHpMp();
        hero.ResetHpMp();
    }
}

TEST_F(EffectLifeTest, AProjectileForgetsAnEffectThatServesOthers) {
    GameRoot& root = *GameRoot::instance;
    root.SkillDataContainer = {{10, New}};
    const auto row = flash<BeginProjectileEffectData>("Projectile");
    root.BeginProjectileEffectDataContainer.add({0, 0}, row);
    Shared<SkillProjectileData> data = New;
    data->SkillIndex = {10};
    data->TickIntervalMs = New;
    SkillProjectileContainer& container = *hero.SkillProjectileContainer;
    // Fires from the same data each time and returns the newest projectile in the container. The
    // effect row is read anew with each one, so a change to it shows in the next projectile.
    const auto fire = [&] {
        container.AddProjectile(operation, data, &hero, 1, {2000, 3000, 0}, {}, nullptr, 0);
        return container.ProjectileInfoList.last();
    };
    const auto projectile = fire();
    expectAt(projectile->ProjectileEffect, {2, 3, 0});
    row->AddedPosition = {0, 1, 0};
    expectAt(fire()->ProjectileEffect, {2, 4, 0});
    advance(1.1);
    // The test still holds the projectile, but its effect has gone back to the pool. Keeping the
    // reference would let it move an effect that meanwhile belongs to someone else.
    EXPECT_FALSE(projectile->ProjectileEffect);
}

TEST_F(EffectLifeTest, FifteenOfAKindAreKept) {
    std::vector<Ref<SceneObject>> first;
    // All sixteen are alive at the same time, so the number kept doesn't limit how many can be
    // shown.
    for (int i = 0; i < 16; ++i) {
        first.push_back(effects->BeginOperationEffect(operation, &hero, flash("Target")));
    }
    advance(1.1);
    // On return the pool has room for 15 and the one left over is destroyed, which empties its
    // reference.
    EXPECT_EQ(std::count_if(first.begin(), first.end(), [](auto& effect) { return bool(effect); }), 15);
    // The one that came back first is handed out first, as with the drops.
    EXPECT_EQ(effects->BeginOperationEffect(operation, &hero, flash("Target")), first[0]);
}
}  // namespace
