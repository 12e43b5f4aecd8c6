/*
 * Checks what a creature looks like on the field: which motion plays and how fast, which way it
 * faces, how high its damage numbers stand and what is shown when a model is missing. The tests
 * ask for motions through ChangeSkeletonAnimation and read the result from the skeleton's first
 * track and from AnimationTrack. FieldTest supplies real models, so clip lengths are asked for
 * rather than written down.
 */
#include "FieldTest.h"
#include "battle/CreatureData.h"
#include "platform/Clips.h"
#include "platform/Model.h"
#include "skill/SkillController.h"
#include "skill/UsingSkillInfo.h"

namespace {
class CreatureModelTest : public FieldTest {
protected:
    static std::string playing(const BattleCreature& creature) {
        return creature.CreatureSkeletonAnimation->current(0)->name;
    }
    static void useSkill(BattleCreature& creature, bool isBaseAttack) {
        const Shared<UsingSkillInfo> used = New;
        // This flag decides which stat sets the pace: AttackSpeed for a base attack, CastingSpeed
        // for another skill.
        used->IsBaseAttack = isBaseAttack;
        creature.SkillController->UsingSkillInfo = used;
    }
};

TEST_F(CreatureModelTest, MotionsRunAtTheSpeedOfTheCreature) {
    BattleCreature& creature = hero();
    const float attack = creature.CreatureSkeletonAnimation->duration("Attack");
    setHeroStat(StatType::AttackSpeed, 2000);
    setHeroStat(StatType::CastingSpeed, 500);
    const struct {
        const char* what;
        bool usesSkill, isBaseAttack;
        float duration, speed;
    } cases[] = {{"as it is", false, false, 0, 1},
                 {"not stretched without a skill", false, false, 2, 1},
                 {"a base attack", true, true, 0, 2},
                 {"a base attack within its time", true, true, 2 * attack, 1},
                 {"a skill within its time", true, false, attack / 4, 2}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.what);
        creature.SkillController->UsingSkillInfo = nullptr;
        if (each.usesSkill) useSkill(creature, each.isBaseAttack);
        creature.ChangeSkeletonAnimation("Attack", each.duration, false, false);
        EXPECT_EQ(playing(creature), "Attack");
        EXPECT_FLOAT_EQ(creature.AnimationTrack->speed, each.speed);
    }
    creature.SkillController->UsingSkillInfo = nullptr;
    // The last case ran at double speed, so the clip's full length is more than enough.
    advance(attack + 0.1);
    EXPECT_EQ(playing(creature), "Idle") << "it comes to rest by itself";
}

TEST_F(CreatureModelTest, RunningGoesOnWhenItIsAskedForAgain) {
    BattleCreature& creature = *addMonster().battleCreature;
    creature.MultiedMoveSpeed = 1;
    creature.ChangeSkeletonAnimation("Run", 0, false, false);
    const auto run = creature.AnimationTrack;
    creature.ChangeSkeletonAnimation("Run", 0, false, false);
    // The same track goes on; a new one would start the run from its beginning with each request.
    EXPECT_EQ(creature.AnimationTrack, run);
    creature.ChangeSkeletonAnimation("Fly", 0, false, false);
    EXPECT_EQ(playing(creature), "Run") << "it cannot fly";
    // In sleep mode a new motion is not taken up. The flag is static, so it is put back before the
    // test goes on.
    GameManager::SleepMode = true;
    creature.ChangeSkeletonAnimation("Attack", 0, false, false);
    EXPECT_EQ(playing(creature), "Run");
    GameManager::SleepMode = false;

    creature.CreateInfo->StatData->SetStat(StatType::MoveSpeed, 0);
    // The creature reads a cached MoveSpeed, so the cache has to go before UpdateAnimator can see
    // the 0.
    creature.StatController->ClearCachedStat();
    creature.UpdateAnimator();
    EXPECT_FLOAT_EQ(creature.AnimationTrack->speed, 0.3f) << "never slower than this";
}

TEST_F(CreatureModelTest, FightersAttackAtAnySpeedAndRun) {
    Clips& clips = SceneObject::create().add<Clips>();
    EXPECT_FALSE(BattleCreature::CheckAnimations(clips));
    clips.clips = ClipList::read("clip Attack 1 clip Run 1 clip Idle 1");
    EXPECT_FALSE(BattleCreature::CheckAnimations(clips));
    // This list passes without Idle, while the one above fails with it: what was lacking there is
    // AttackSpeed.
    clips.clips = ClipList::read("clip Attack 1 clip Run 1 clip AttackSpeed 1");
    EXPECT_TRUE(BattleCreature::CheckAnimations(clips));
}

TEST_F(CreatureModelTest, FallsAndGetsUp) {
    BattleCreature& creature = *addMonster().battleCreature;
    creature.StartDownMotion(3000, false);
    EXPECT_EQ(playing(creature), "Down1");
    // Of the 3000 ms, Down2 is still playing at 1.9 s and Down3 has begun by 2.05 s.
    advance(1.9);
    EXPECT_EQ(playing(creature), "Down2");
    advance(0.15);
    EXPECT_EQ(playing(creature), "Down3");
}

TEST_F(CreatureModelTest, LooksWhereItGoes) {
    const struct {
        int64_t x;
        bool drawnToTheRight, isFlipped;
    } cases[] = {{1000, true, false},
                 {-1000, true, true},
                 {0, true, true},
                 {1000, false, true},
                 {-1000, false, false}};
    BattleCreature& creature = *addMonster().battleCreature;
    for (const auto& [x, drawnToTheRight, isFlipped] : cases) {
        creature.CreatureData->IsRight = drawnToTheRight;
        creature.TransformController->SetDirection({x, 0, 0});
        EXPECT_EQ(creature.IsFlip, isFlipped) << x << drawnToTheRight;
    }
}

TEST_F(CreatureModelTest, NumbersOfQuickHitsClimb) {
    const auto heights = [this](BattleCreature& creature, int hits) {
        std::vector<float> all;
        for (int i = 0; i < hits; ++i) {
            creature.OnDamage(false);
            all.push_back(creature.DmgTextPosition);
        }
        advance(0.75);
        EXPECT_FLOAT_EQ(creature.DmgTextPosition, 0.5f) << "low again after a pause";
        return all;
    };
    const std::vector<float> ofHero = heights(hero(), 7);
    // A hero's numbers start from 0.5 and climb 0.3 a hit: the sixth is at 0.5 + 6 * 0.3 = 2.3,
    // and the seventh falls back to 0.5.
    EXPECT_FLOAT_EQ(ofHero[0], 0.8f);
    EXPECT_FLOAT_EQ(ofHero[5], 2.3f);
    EXPECT_FLOAT_EQ(ofHero[6], 0.5f);
    Enemy& monster = addMonster();
    const std::vector<float> ofMonster = heights(*monster.battleCreature, 6);
    // A monster's climb 0.6 a hit, so the fifth is at 3.5 and the sixth starts low again.
    EXPECT_FLOAT_EQ(ofMonster[0], 1.1f);
    EXPECT_FLOAT_EQ(ofMonster[4], 3.5f);
    EXPECT_FLOAT_EQ(ofMonster[5], 0.5f);
    EXPECT_TRUE(monster.enemyData->Damaged);
}

TEST_F(CreatureModelTest, ATreeStandsInForAMissingMonster) {
    BattleCreature& creature = *addMonster().battleCreature;
    creature.ApplyModel("Monster.Nobody", "A1");
    // The missing model is reported once, and the creature still ends up with an active model that
    // can be animated.
    EXPECT_EQ(takeFailures().size(), 1u);
    EXPECT_TRUE(creature.CreatureSkeletonAnimation);
    EXPECT_TRUE(creature.ModelPrefab->isActive());
}
}  // namespace
