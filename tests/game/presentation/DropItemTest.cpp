/*
 * Drops rewards on the ground and follows them until they reach the hero or are given up. The pool
 * spawns a component for each reward, keeps it in SpawnedList and takes it back on arrival, after
 * too long a flight or when everything is returned. Components are used again, so much of this
 * checks that neither a running sequence nor an old timer reaches into the next use. Times are
 * checked just before and just after the moment something is due.
 */
#include "../TablesTest.h"
#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "platform/Label.h"
#include "platform/Template.h"
#include "player/BaseItemDataContainer.h"
#include "player/ItemData.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/DropItemPool.h"
#include "rules/RewardResult.h"

namespace {
class DropItemTest : public TablesTest {
protected:
    DropItemTest() {
        pool = Template::read("DropItemTest.xml", "<Drops/>")->copy().get<DropItemPool>();
        SceneObject& body = SceneObject::create("hero");
        BattleCreature& hero = body.add<BattleCreature>();
        hero.CreaturePivotData = &body.add<CreaturePivotData>();
        // The hero's body serves as its own hit point, so drops fly to {0, 6, 0}. The player's
        // creature is reached statically and has to be set before the first drop flies.
        hero.CreaturePivotData->Hit = &body;
        body.setPosition({0, 6, 0});
        Player::battleCreature = &hero;
    }
    // A code without an item is passed on as null, and the result is empty when dropping is
    // switched off.
    Ref<DropItemComponent> drop(const std::string& code, Vec3 at = {}) {
        const auto* item =
            GameRoot::instance->ItemDic.find(BaseItemDataContainer::GetItemIndexByItemCode(code));
        return pool->SpawnComponent(code, 1, at, item ? *item : nullptr);
    }
    static Shared<RewardResult> reward(EItemCategory type, const std::string& code) {
        const auto result = make<RewardResult>();
        result->RewardType = type;
        result->RewardItem = code;
        return result;
    }

    Ref<DropItemPool> pool;
};

TEST_F(DropItemTest, RewardsPopOutOneAfterTheOther) {
    const auto item = [](const char* code) { return reward(EItemCategory::Item, code); };
    pool->DropItemControlStart({item("Lab_Key"), reward(EItemCategory::Exp, "Exp"), item("Raid_Key")}, {},
                               false);
    // The first reward lies there at once, without any time passing. The experience in second
    // place is skipped but takes its turn, so the third reward appears between 0.3 and 0.45
    // seconds.
    EXPECT_EQ(pool->SpawnedList.count(), 1);
    advance(0.3);
    EXPECT_EQ(pool->SpawnedList.count(), 1) << "experience does not lie about";
    advance(0.15);
    EXPECT_EQ(pool->SpawnedList.count(), 2);

    // With true as the last argument even the first reward waits, between 1.6 and 1.8 seconds.
    pool->DropItemControlStart({item("Lab_Key")}, {}, true);
    advance(1.6);
    EXPECT_EQ(pool->SpawnedList.count(), 2);
    advance(0.2);
    EXPECT_EQ(pool->SpawnedList.count(), 3);

    pool->DropItemControlStart({item("Lab_Key"), item("Raid_Key")}, {}, false);
    // Returning everything must also stop the sequence that still has a key to drop. The half
    // second after it is longer than the second reward needs to appear.
    pool->ReturnAllComponent();
    advance(0.5);
    EXPECT_TRUE(pool->SpawnedList.isEmpty()) << "the rest would fall into the next stage";

    pool->DropItemOn = false;
    EXPECT_FALSE(drop("Gold"));
}

TEST_F(DropItemTest, GoldFliesToTheHeroBeforeTreasures) {
    const auto gold = drop("Gold"), sword = drop("Weapon_1_1_1"), feather = drop("Feather_Phoenix");
    // Long enough for the names to be shown and too short for the gold to leave. Gold and feather
    // use the currency text, the sword the item text.
    advance(0.6);
    EXPECT_TRUE(gold->CurrencyNameText->isShown());
    EXPECT_TRUE(feather->CurrencyNameText->isShown());
    EXPECT_TRUE(sword->ItemNameText->isShown());
    EXPECT_FALSE(sword->CurrencyNameText->isShown());
    EXPECT_EQ(sword->ItemNameText2->text, "Traveller's Sword");
    // At 1.6 seconds the gold is on its way. The sword starts between 2.9 and 3.1 seconds, when
    // the gold has already arrived.
    advance(1);
    EXPECT_TRUE(gold->MoveStart);
    EXPECT_FALSE(feather->MoveStart);
    advance(1.3);
    EXPECT_FALSE(gold->object().isShown()) << "it has arrived";
    EXPECT_FALSE(sword->MoveStart);
    advance(0.2);
    EXPECT_TRUE(sword->MoveStart);
}

TEST_F(DropItemTest, AReturnedDropBeginsItsNextLifeAnew) {
    const auto first = drop("Gold");
    advance(1);
    pool->ReturnAllComponent();
    EXPECT_TRUE(pool->SpawnedList.isEmpty());
    first->ReturnComponent();  // once more does no harm

    // Two others have waited in the pool longer than the one just returned, so they are used up
    // first and the third drop is the old gold.
    for (int i = 0; i < 2; ++i) drop("Lab_Key");
    const auto again = drop("Lab_Key");
    EXPECT_EQ(again, first) << "those that have waited longer come first";
    // Had the second return put it in the queue twice, the same component would be handed out here
    // while it is still lying on the ground.
    EXPECT_NE(drop("Lab_Key"), first);
    // Two seconds after its first drop the gold would be flying. The new life is one second old,
    // so a timer left from the old one would show here.
    advance(1);
    EXPECT_FALSE(again->MoveStart) << "that was due in its life before";
}

TEST_F(DropItemTest, WhatCannotReachTheHeroIsGivenUp) {
    // At 500 units it can't arrive in time, so it is hidden between 3.4 and 3.6 seconds without
    // having reached the hero.
    const auto gold = drop("Gold", {-500, 0, 0});
    advance(3.4);
    EXPECT_TRUE(gold->object().isShown());
    advance(0.2);
    EXPECT_FALSE(gold->object().isShown());
}

TEST_F(DropItemTest, WithoutAnIconItWaitsForTheNextStage) {
    // Without item data it neither flies nor is given up, not even after ten seconds. It stays in
    // the list until everything is returned.
    const auto unknown = pool->SpawnComponent("Nothing", 0, {}, nullptr);
    advance(10);
    EXPECT_FALSE(unknown->MoveStart);
    EXPECT_EQ(pool->SpawnedList.count(), 1);
    pool->ReturnAllComponent();
    EXPECT_TRUE(pool->SpawnedList.isEmpty());
}
}  // namespace
