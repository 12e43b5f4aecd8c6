#include "../battle/BattleTest.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/Template.h"
#include "presentation/PlayerHpBarController.h"

namespace {
using OrbsTest = BattleTest;

TEST_F(OrbsTest, TheOrbsFollowTheHeroButNotInSleepMode) {
    BattleCreature& hero = addHero({{StatType::MaxHp, 1000}, {StatType::MaxMp, 200}});
    PlayerHpBarController& orbs = *Template::read("WidgetsTest.xml", "<Canvas><HeroOrbs/></Canvas>")
                                       ->copy()
                                       .getInChildren<PlayerHpBarController>();
    hero.StatController->SetHp(250);
    hero.StatController->SetMp(100);
    advance(0.04);
    EXPECT_FLOAT_EQ(orbs.HpOrbImage->fill, 0.25f);
    EXPECT_FLOAT_EQ(orbs.MpOrbImage->fill, 0.5f);
    EXPECT_EQ(orbs.HpText->text, "250");

    GameManager::SleepMode = true;
    hero.StatController->SetHp(500);
    advance(0.1);
    EXPECT_FLOAT_EQ(orbs.HpOrbImage->fill, 0.25f);

    touch(*orbs.MpText);
    EXPECT_FALSE(orbs.MpText->isShown());
    EXPECT_TRUE(orbs.HpText->isShown());
}
}  // namespace
