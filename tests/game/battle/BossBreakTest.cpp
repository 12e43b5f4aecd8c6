/*
 * Plays one boss break from end to end in the real scene: it loads the field, enters a dungeon
 * with a boss, wears the gauge down with the hero's hits, and then follows the boss's state, the
 * darkening effect and the gauge as time advances.
 */
#include "../GameTest.h"
#include "battle/BattleCreature.h"
#include "battle/BossHpBarController.h"
#include "battle/BreakTimeEffectController.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "boot/NewPlayer.h"
#include "platform/SceneLoad.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"

class BossBreakTest : public GameTest {};

TEST_F(BossBreakTest, ABrokenBossLiesDownWhileTheFieldIsDark) {
    linkPackedAssets();
    startAsNewPlayer();
    loadScene("RezurUzo");
    // Runs frames until there is a hero and no loading is under way. It is needed twice, since
    // entering the dungeon starts another loading.
    const auto load = [this] {
        while (!*Player::battleCreature || LoadingSystem::_StartLoading) frame();
    };
    load();
    CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(1, 5, false, false);
    load();
    BossHpBarController& bar = **BossHpBarController::Instance;
    ASSERT_TRUE(bar.BossTacticData);
    BattleCreature& boss = *bar.BossCreature;
    const BreakTimeEffectController& effect = **BreakTimeEffectController::Instance;
    const auto isDown = [&] { return boss.StateController->IsInState("BossDown"); };

    while (bar.CcGaugeCurrentValue > 0) bar.ApplyCcGaugeByDamage(*Player::battleCreature);
    advance(0.1);
    EXPECT_TRUE(effect.InBreak && effect.Animation->isShown());
    EXPECT_TRUE(isDown());
    // That is 5.6 seconds after the last hit: the darkness has ended, but the boss lies until some
    // time before 7.6.
    advance(5.5);
    EXPECT_TRUE(isDown());
    EXPECT_FALSE(effect.InBreak) << "it grows light in the last second";
    advance(2);
    EXPECT_FALSE(isDown());
    EXPECT_GT(bar.CcGaugeCurrentValue, bar.CcGaugeMaxValue / 2) << "and all begins anew";
}
