/*
 * Follows the looks that effects give a creature: ice, burning, a hit flash, a death puff, a stun
 * mark and dust at the feet. Looks are numbers read by name from the monster's renderer, and the
 * tests step time forward to see them rise and fall. The monster keeps a count of running frozen
 * and material effects, which has to come back to zero when the last one ends. The hero only fires
 * the operations.
 */
#include "BattleEffectsTest.h"
#include "platform/ModelRenderer.h"

namespace {
class CreatureEffectsTest : public BattleEffectsTest {
protected:
    CreatureEffectsTest() : hero(addHero()), monster(addMonster()) {
        monster.ModelMeshRenderer = &monster.object().add<ModelRenderer>();
        // These numbers return in the checks: the ratio is the peak of a hit flash, and 1500 is a
        // scale of 1.5 for the death effect.
        monster.CreatureData->DamageEffectRatio = 0.6f;
        monster.CreatureData->SizeMm = 1500;
    }
    float look(const char* name) const { return monster.ModelMeshRenderer->lookNamed(name); }
    // An operation from the hero on the monster. Tests keep the pointer when they mean to expire
    // it early.
    Shared<OperationInfo> lasting(int durationMs) {
        const auto operation = operationOn(monster, hero);
        operation->DurationMs = durationMs;
        return operation;
    }

    BattleCreature& hero;
    BattleCreature& monster;
};

TEST_F(CreatureEffectsTest, TheFrozenLookLastsAsLongAsTheLastOperation) {
    effects->BeginFrozenEffect(lasting(400));
    effects->BeginFrozenEffect(lasting(1000));
    // At 0.8 seconds the first operation is over and the second is not, so the ice must stay. At
    // 1.1 seconds both have ended.
    advance(0.8);
    EXPECT_EQ(look("_iced"), 1);
    advance(0.3);
    EXPECT_EQ(look("_iced"), 0);
    const auto cleansed = lasting(5000);
    effects->BeginFrozenEffect(cleansed);
    // Expiring the operation has to end the ice long before its 5 seconds are up, as death does
    // further down.
    cleansed->Expired = true;
    advance(0.1);
    EXPECT_EQ(look("_iced"), 0);
    effects->BeginFrozenEffect(lasting(5000));
    monster.StatController->SetHp(0);
    advance(0.1);
    EXPECT_EQ(look("_iced"), 0);
    // Four effects were begun and ended in three ways: by time, by expiry and by death. A way that
    // missed its count would leave the stack above zero.
    EXPECT_EQ(monster.FrozenStack, 0);
}

TEST_F(CreatureEffectsTest, AMaterialFadesAfterItsLastOperationUnlessItBeginsAgain) {
    using enum MaterialEffectType;
    effects->BeginMaterialEffect(_onfire, lasting(400));
    effects->BeginMaterialEffect(_onfire, lasting(800));
    effects->BeginMaterialEffect(_defense, lasting(400));
    // At 0.7 seconds the second fire still runs and holds the full look, while the defence ended
    // at 0.4 and has faded for 0.3 seconds. At 0.9 the fire has faded for 0.1 seconds and is on
    // its way down.
    advance(0.7);
    EXPECT_EQ(look("_onfire"), 1);
    EXPECT_LT(look("_defense"), 0.3f);
    advance(0.2);
    EXPECT_GT(look("_onfire"), 0);
    EXPECT_LT(look("_onfire"), 0.3f);
    // Begun in the middle of the fade. The old fade must not go on pulling the look down, so half
    // a second later it has to be full.
    effects->BeginMaterialEffect(_onfire, lasting(1000));
    advance(0.5);
    EXPECT_EQ(look("_onfire"), 1);
    advance(2);
    EXPECT_EQ(look("_onfire"), 0);
    EXPECT_EQ(monster.MaterialStack, 0);
}

TEST_F(CreatureEffectsTest, AHitFlashesOnceAndNotThroughIce) {
    // Starts a flash and returns its highest value over 20 frames. It also checks that the flash
    // is over by then, so each call begins from zero.
    const auto highest = [&] {
        effects->BeginDamageEffect(&monster);
        float most = 0;
        for (int i = 0; i < 20; ++i) {
            frame();
            most = std::max(most, look("_hit"));
        }
        EXPECT_EQ(look("_hit"), 0);
        return most;
    };
    EXPECT_NEAR(highest(), 0.6f, 0.001f);
    effects->BeginFrozenEffect(lasting(1000));
    EXPECT_EQ(highest(), 0);
    // The 20 frames before and the second after outlast the ice, so it is the switch alone that
    // keeps this last hit from flashing.
    GameManager::CanSpawnEffect = false;
    advance(1);
    EXPECT_EQ(highest(), 0);
}

TEST_F(CreatureEffectsTest, ADeathShowsAsLargeAsTheCreatureAndNeverFails) {
    addPool("Puff");
    effects->CreateDeadEffect("Puff", {}, &monster);
    // Effects are children of the pool's object, and this is the first one made, so it is child 0.
    const SceneObject& effect = EffectPool::Instance->object().child(0);
    EXPECT_EQ(effect.scale(), (Vec3{1.5f, 1.5f, 1.5f}));
    advance(0.9);
    EXPECT_FALSE(effect.isShown());
    // A path without a pool leaves one recorded failure and the call still returns. Taking the
    // failures also confirms that nothing else went wrong.
    effects->CreateDeadEffect("Unknown", {}, &monster);
    EXPECT_EQ(takeFailures().size(), 1u);
}

TEST_F(CreatureEffectsTest, AStunMarkStandsAboveTheHeadAndComesBack) {
    monster.CreatureData->Height = 3;
    const auto operation = lasting(5000);
    const Ref<SceneObject> mark = effects->BeginStunEffect(operation);
    // The mark hangs on the monster so that it moves along, and its position is therefore local.
    // When the operation expires it must move back under the pool, or it would stay tied to this
    // monster.
    EXPECT_EQ(mark->parent(), &monster.object());
    EXPECT_EQ(mark->position(), (Vec3{0, 2, 0}));
    operation->Expired = true;
    advance(0.1);
    EXPECT_FALSE(mark->isShown());
    EXPECT_EQ(mark->parent(), &EffectPool::Instance->object());
}

TEST_F(CreatureEffectsTest, RunningFeetRaiseDustFiveTimesASecond) {
    SceneObject& foot = addHitPivot(monster, {0.5f, 0, 0});
    CreaturePivotData& pivots = *monster.CreaturePivotData;
    pivots.FootStep_L = pivots.FootStep_R = &foot;
    const auto puffs = [] { return EffectPool::Instance->object().childCount(); };
    pivots.PlayRunEffect(true);
    advance(0.1);
    // Five times a second means 0.2 seconds between puffs. This call comes 0.1 seconds after the
    // first and adds nothing; the one at 0.22 seconds does. The other argument doesn't get round
    // the pause.
    pivots.PlayRunEffect(false);
    EXPECT_EQ(puffs(), 1);
    advance(0.12);
    pivots.PlayRunEffect(false);
    EXPECT_EQ(puffs(), 2);
}
}  // namespace
