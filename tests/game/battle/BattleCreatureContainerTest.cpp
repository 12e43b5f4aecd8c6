/*
 * Checks how the battle's registry numbers its creatures, when joining and leaving take effect,
 * and how it picks and sorts creatures by team, distance, angle and width. BattleTest's helpers
 * make the creatures, and uids turns a list into text, so that order is compared as well as
 * membership. Without a hero the Uids run from 2 in the order of creation, which is how the
 * expected texts name the creatures.
 */
#include "BattleTest.h"
#include "battle/SkillUseResult.h"

namespace {
using Utility::Vector3;

class BattleCreatureContainerTest : public BattleTest {
protected:
    using Creatures = BattleCreatureContainer::Creatures;

    static BattleCreature& at(int64_t x, int64_t y) {
        return addMonster({{StatType::MaxHp, 1000}}, {x, y, 0});
    }
    static std::string uids(const Creatures& creatures) {
        std::string text;
        for (const auto& creature : creatures) text += toText(creature->Uid) + " ";
        return text;
    }

    BattleCreatureContainer& registry = *BattleCreatureContainer::instance;
};

TEST_F(BattleCreatureContainerTest, TheHeroIsZeroAndTheFirstOtherIsTwo) {
    EXPECT_EQ(addHero().Uid, 0);
    EXPECT_EQ(addCompanion().Uid, 2);
    EXPECT_EQ(addMonster().Uid, 3);
    EXPECT_EQ(registry.GetPlayerBattleCreature()->Uid, 0);
    EXPECT_EQ(uids(registry.GetFriendCreature()), "2 ");
    EXPECT_EQ(uids(registry.GetAliveCreaturesOfOtherTeam(1, nullptr)), "3 ");
    EXPECT_EQ(uids(registry.GetAliveCreaturesOfTeam(1, {registry.GetCreature(0)})), "2 ");
}

TEST_F(BattleCreatureContainerTest, CreaturesLeaveAndJoinBetweenSteps) {
    BattleCreature& a = addMonster();
    BattleCreature& b = addMonster();
    BattleCreature& c = addMonster();
    // A removal waits for the next UpdateCreature. Adding b back before then neither doubles it
    // nor saves it: c alone is left after the step.
    registry.RemoveCreatureInternal(&a);
    registry.RemoveCreatureInternal(&b);
    EXPECT_EQ(registry.GetCreatureCount(), 3);
    registry.AddCreatureInternal(&b);
    EXPECT_EQ(registry.GetCreatureCount(), 3) << "b is there already, and still to leave";
    registry.UpdateCreature(40);
    EXPECT_EQ(uids(registry.GetAllCreatures()), toText(c.Uid) + " ");

    // With this flag joining waits for the step too. Here a, b and c are 2, 3 and 4, so a is
    // expected in the first place; with two creatures present, index 2 throws.
    a.IsDelayedAddCreature = true;
    registry.AddCreatureInternal(&a);
    EXPECT_EQ(registry.GetCreatureCount(), 1);
    registry.UpdateCreature(40);
    EXPECT_EQ(registry.GetCreatureByIndex(0)->Uid, b.Uid == 3 ? a.Uid : c.Uid)
        << "the place that was freed last";
    EXPECT_THROW(registry.GetCreatureByIndex(2), Failure);
}

TEST_F(BattleCreatureContainerTest, ABodyThatComesBackIsAnother) {
    BattleCreature& body = addMonster();
    const Ref<BattleCreature> known = &body;
    // A new Uid makes a Ref taken earlier test false, though the object is the same.
    body.InitUid();
    EXPECT_FALSE(known);
    registry.AddCreatureInternal(&body);
    registry.UpdateCreature(40);
    EXPECT_EQ(uids(registry.GetAllCreatures()), toText(body.Uid) + " ");
    const auto made = registry.Create(body.CreateInfo, nullptr, 0);
    EXPECT_EQ(registry.GetCreature(0), made) << "a body that nobody brought";
}

TEST_F(BattleCreatureContainerTest, TheNearestEnemyThatStoodThereFirst) {
    BattleCreature& hero = addHero();
    addCompanion();
    // This one, Uid 3, is the farthest. The next two tie at 3000, where the one added first wins;
    // the creature at 100 is nearer but dead, so it is passed over.
    at(0, 5000);
    BattleCreature& first = at(3000, 0);
    at(-3000, 0);
    at(100, 0).StatController->SetHp(0);
    EXPECT_EQ(registry.GetClosedAliveCreature({}, 1), &first);
    EXPECT_EQ(registry.GetClosedAliveCreature({2000, 0, 0}, 2), &hero);
    EXPECT_EQ(registry.GetFarthestAliveCreature({}).get(), registry.GetCreature(3).get());
}

TEST_F(BattleCreatureContainerTest, RangesCountTheTargetsSize) {
    BattleCreature& hero = addHero();
    // With a scale of 2000, a skill range of 1000 reaches 1500, but a radius of 1000 reaches 2000,
    // half the scale more. Range 0 is no limit for a skill, while a radius of 0 stays zero.
    const struct {
        int64_t distance;
        int range;
        SkillUseResult inRange;
        bool inRadius;
    } cases[] = {{1500, 1000, SkillUseResult::Success, true},
                 {1501, 1000, SkillUseResult::TargetTooFar, true},
                 {2000, 1000, SkillUseResult::TargetTooFar, true},
                 {2001, 1000, SkillUseResult::TargetTooFar, false},
                 {90'000, 0, SkillUseResult::Success, false}};
    for (const auto& each : cases) {
        BattleCreature& target = at(each.distance, 0);
        target.CreateInfo->CreatureScaleR = 2000;
        EXPECT_EQ(registry.IsInSkillRange(&hero, &target, each.range), each.inRange) << each.distance;
        EXPECT_EQ(registry.IsInRadius(&target, {}, each.range), each.inRadius) << each.distance;
    }
    EXPECT_EQ(registry.IsInSkillRange(&hero, nullptr, 0), SkillUseResult::Fail);
    BattleCreature& unscaled = at(0, 500);
    // A scale of 0 is replaced by 1000 in the CreateInfo itself, and half of that just reaches
    // 500.
    unscaled.CreateInfo->CreatureScaleR = 0;
    EXPECT_TRUE(registry.IsInRadius(&unscaled, {}, 0));
    EXPECT_EQ(unscaled.CreateInfo->CreatureScaleR, 1000);
}

TEST_F(BattleCreatureContainerTest, ConesAndBands) {
    // Around the origin: 2 to the right, 3 above, 4 to the left, 5 on it, 6 to the right and a little up.
    for (const auto& [x, y] : {std::pair(1000, 0), {0, 1000}, {-1000, 0}, {0, 0}, {1000, 300}}) at(x, y);
    const Creatures all = registry.GetAllCreatures();
    const auto cone = [&](int angle) {
        return uids(registry.GetCreatureListOfAngle({}, Vector3::right, all, angle));
    };
    // The angle opens to either side: 6 lies about 17 degrees up and enters at 30, 3 enters at
    // exactly 90. A negative angle picks those behind, and 5, having no direction, is in all of
    // these.
    EXPECT_EQ(cone(0), "2 5 ");
    EXPECT_EQ(cone(30), "2 5 6 ");
    EXPECT_EQ(cone(90), "2 3 5 6 ");
    EXPECT_EQ(cone(180), "2 3 4 5 6 ");
    EXPECT_EQ(cone(-30), "4 5 ");
    const auto band = [&](int width) {
        return uids(registry.GetCreatureListOfWidth({}, Vector3::right, all, width));
    };
    // Width is also measured to either side, inclusively, and the band runs backwards as well.
    // Width 0 gives nothing, not even those on the line.
    EXPECT_EQ(band(0), "");
    EXPECT_EQ(band(299), "2 4 5 ");
    EXPECT_EQ(band(300), "2 4 5 6 ");
}

TEST_F(BattleCreatureContainerTest, ListsAreSortedShuffledAndCut) {
    for (const int x : {3000, 1000, 2000, 1000}) at(x, 0);
    const Creatures all = registry.GetAllCreatures();
    EXPECT_EQ(uids(registry.SortBySkillDistance(Vector3(), 0, all)), "3 5 4 2 ");
    all.reverse();
    // This sorts by the distances measured above; the reversal put 5 before 3, and their tie at
    // 1000 keeps that order.
    EXPECT_EQ(uids(registry.SortByRandom(all)), "5 3 4 2 ") << "as they were measured";
    registry.RemainIfNotZero(0, all);
    EXPECT_EQ(all.count(), 4);
    registry.Shuffle(all);
    EXPECT_NE(uids(all), "5 3 4 2 ");
    registry.RemainIfNotZero(3, all);
    EXPECT_EQ(all.count(), 3);
    // Of three and a null, the null and the dead one are dropped.
    all.add(nullptr);
    all[0]->StatController->SetHp(0);
    EXPECT_EQ(registry.FilterByDefault(nullptr, all).count(), 2);
}
}  // namespace
