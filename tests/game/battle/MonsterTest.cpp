/*
 * Checks what monsters pay when they die, how they leave their camp, how one Enemy is used for
 * several creatures, and how the companion keeps up with the hero. Deaths go through
 * BattleCreature::Die, and their effects are read from the gold, the experience, the kill count
 * and the seeded generator. Init gives an Enemy a new battleCreature, so tests that look at the
 * old one hold it as a Ref, which turns empty when its object is gone.
 */
#include "FieldTest.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/CreatureData.h"
#include "battle/FriendCreature.h"
#include "battle/MonsterModel.h"
#include "core/Probability.h"
#include "core/base/Json.h"
#include "platform/Model.h"
#include "player/CurrencyCalculater.h"
#include "player/RewardManager.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationQueue.h"
#include "stage/SpawnCamp.h"

namespace {
using Utility::Vector3;

class MonsterTest : public FieldTest {
protected:
    static BigNumber gold() {
        return CurrencyCalculater::GetUserCurrencyToCalculateObject(ECurrncyType::Gold);
    }
    // The rewards are set right before the death, so the amounts to expect do not depend on the
    // monster's row.
    static void kill(Enemy& monster) {
        monster.enemyData->rewardGold = 100;
        monster.enemyData->rewardExp = 50;
        monster.battleCreature->Die();
    }
    /// How often the server's generator was drawn from since it got its seed.
    static int drawsSinceSeed() {
        // Takes one number, then starts again from seed 1 and skips 0, 1, 2 and so on up to 9
        // draws until the same number comes. If one draw was made before, the second number
        // matches and 1 is returned. The caller must have set seed 1 itself, and -1 means that no
        // count matched.
        const auto next = [] { return Probability::seedProbability().RandomRange(0, 1'000'000); };
        const int drawn = next();
        for (int draws = 0; draws < 10; ++draws) {
            Probability::seedProbability().SetSeedNumber(1);
            for (int i = 0; i < draws; ++i) next();
            if (next() == drawn) return draws;
        }
        return -1;
    }
};

TEST_F(MonsterTest, KillsThatCountBringExperienceAndGold) {
    const BigNumber before = gold();
    // The seed is set before the monster is made, so the single draw counted below covers its
    // arrival as well as its death.
    Probability::seedProbability().SetSeedNumber(1);
    kill(addMonster());
    EXPECT_EQ(drawsSinceSeed(), 1) << "for luck, whatever its chance";
    EXPECT_EQ(gold(), before + 100);
    EXPECT_EQ(*Player::CurrentExp, BigNumber(50));
    EXPECT_EQ(*RewardManager::MonsterKillCount, 1);

    // A chance of 1000 makes luck certain: the first 100 and ten times 100 give 1100.
    setHeroStat(StatType::LuckyGoldPercent, 1000);
    kill(addMonster());
    EXPECT_EQ(gold(), before + 1100) << "ten times as much";
}

TEST_F(MonsterTest, SummonedOnesPayOnlyWhenTheirRowSaysSo) {
    Enemy& summoner = addMonster();
    Enemy& summoned = addMonster(campRow(102), summoner.battleCreature);
    const auto paying = campRow(102);
    paying->CanSendServerSummonnee = true;
    Enemy& payingOne = addMonster(paying, summoner.battleCreature);
    summoner.Init(campRow(103), false, nullptr);  // its body is another's meanwhile
    // Seeded only after all the monsters are made, so that only draws of the kill are counted.
    Probability::seedProbability().SetSeedNumber(1);
    kill(summoned);
    EXPECT_EQ(drawsSinceSeed(), 0);
    EXPECT_EQ(*RewardManager::MonsterKillCount, 0);
    kill(payingOne);
    EXPECT_EQ(*RewardManager::MonsterKillCount, 1);
}

TEST_F(MonsterTest, LeavesItsCampWhenItDies) {
    SpawnCamp& camp = SceneObject::create("camp").add<SpawnCamp>();
    Enemy& fallen = addMonster();
    Enemy& other = addMonster();
    for (Enemy* monster : {&fallen, &other}) {
        // The monster and the camp each know of the other, so the test sets both sides.
        monster->parentCamp = &camp;
        camp._enemyList.add(monster);
    }
    kill(fallen);
    ASSERT_EQ(camp._enemyList.count(), 1);
    EXPECT_EQ(camp._enemyList[0], Ref<Enemy>(&other));
}

TEST_F(MonsterTest, ItsBodyIsUsedAgain) {
    Enemy& monster = addMonster(campRow(101));
    // Init lets go of the old creature at once. Its model is checked only after ApplyModel and a
    // frame.
    const Ref<BattleCreature> jelly = monster.battleCreature;
    const Ref<SceneObject> model = jelly->ModelPrefab;
    // Set on the old creature to show that the new one does not inherit a chase.
    jelly->TransformController->chaseStart = true;
    monster.Init(campRow(104), false, nullptr);
    EXPECT_FALSE(jelly);
    EXPECT_FALSE(monster.battleCreature->TransformController->chaseStart);
    monster.battleCreature->ApplyModel("", "");
    frame();
    EXPECT_FALSE(model);
    EXPECT_EQ(monster.battleCreature->CreatureData->CodeName, "Monster.Tree");

    // An unknown skin name falls back to A1 instead of leaving the model without a skin.
    monster.battleCreature->MonsterModel->ApplySkin("none of its own");
    EXPECT_EQ(monster.battleCreature->CreatureSkeletonAnimation->skin()->name, "A1");
}

TEST_F(MonsterTest, AnotherShapeIsForOneLife) {
    const auto looks = [](const Enemy& monster) {
        return monster.battleCreature->ModelPrefab->name + " " +
               monster.battleCreature->CreatureSkeletonAnimation->skin()->name;
    };
    Enemy& monster = addMonster();
    const std::string own = looks(monster);
    // One skill changes the whole model and the other only the skin. Both must be gone after the
    // next Init.
    for (const char* change : {R"("ApplyModel","OperationValue1":["Monster.Tree","A1"])",
                               R"("ApplySkin","OperationValue1":["A2"])"}) {
        const auto skill = make<SkillData>(fromJson<SkillData>(
            R"({"OperationTargetType1":"Myself","OperationType1":)" + std::string(change) + "}"));
        skill->ReadNames();
        const Ref<BattleCreature> creature = monster.battleCreature;
        creature->SkillController->FireSkill(skill, 1, nullptr, {creature}, nullptr, false, false);
        // FireSkill leaves the operation in a queue, so the change of looks is checked after the
        // queue has run.
        creature->SkillController->OperationQueue->UpdateQueue(40);
        EXPECT_NE(looks(monster), own) << change;
        // The changed model must still find its animations.
        creature->UpdateAnimator();
        EXPECT_EQ(creature->CreatureSkeletonAnimation->current(0)->name, "Idle");
        monster.Init(campRow(101), false, nullptr);
        monster.battleCreature->ApplyModel("", "");
        EXPECT_EQ(looks(monster), own) << change;
    }
}

TEST_F(MonsterTest, TheCompanionStaysWithTheHero) {
    const Ref<BattleCreature> companion = player().FriendCreature->battleCreature;
    TransformController& place = *companion->TransformController;
    EXPECT_NE(companion->Uid, 0) << "the hero has none";
    companion->StatController->SetHp(10);
    const auto moveFrom = [&](Vector3 from) {
        place.SetPosition(from);
        player().FriendCreature->Move();
        return place.Position;
    };
    // At exactly 15,000 from the hero the companion stays, and one further it is put at the hero's
    // place.
    EXPECT_EQ(moveFrom({15'000, 0, 0}), Vector3(15'000, 0, 0));
    EXPECT_EQ(moveFrom({15'001, 0, 0}), Vector3());
    // While the player steers, it closes a fifteenth of the gap in each call: -3000 + 200 = -2800,
    // and 150 - 10 = 140.
    Player::axis = 0.5f;
    EXPECT_EQ(moveFrom({-3000, 150, 0}), Vector3(-2800, 140, 0)) << "a fifteenth of the way";
    EXPECT_EQ(companion->CreatureSkeletonAnimation->current(0)->name, "Run");
}
}  // namespace
