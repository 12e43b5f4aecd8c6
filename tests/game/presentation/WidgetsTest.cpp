/*
 * Builds small scenes from templates and checks what the player sees of the hero's orbs, the names
 * above enemies and the effects of touches. The values change at once, but the widgets follow with
 * time, so a test advances the clock before it looks. Touches go in through press, release and
 * touch with screen points.
 */
#include "../TablesTest.h"
#include "../battle/BattleTest.h"
#include "platform/Image.h"
#include "platform/Label.h"
#include "platform/Pool.h"
#include "platform/Template.h"
#include "presentation/EffectSystem.h"
#include "presentation/PlayerHpBarController.h"
#include "presentation/TouchEffectManager.h"
#include "stage/LoadingSystem.h"
#include "ui/EnemyHpBarComponent.h"
#include "ui/UIManager.h"

namespace {
using OrbsTest = BattleTest;
using WidgetsTest = TablesTest;

TEST_F(OrbsTest, TheOrbsFollowTheHeroButNotInSleepMode) {
    BattleCreature& hero = addHero({{StatType::MaxHp, 1000}, {StatType::MaxMp, 200}});
    PlayerHpBarController& orbs = *Template::read("WidgetsTest.xml", "<Canvas><HeroOrbs/></Canvas>")
                                       ->copy()
                                       .getInChildren<PlayerHpBarController>();
    hero.StatController->SetHp(250);
    hero.StatController->SetMp(100);
    // The orbs show shares of the maximum: 250 / 1000 = 0.25 and 100 / 200 = 0.5.
    advance(0.04);
    EXPECT_FLOAT_EQ(orbs.HpOrbImage->fill, 0.25f);
    EXPECT_FLOAT_EQ(orbs.MpOrbImage->fill, 0.5f);
    EXPECT_EQ(orbs.HpText->text, "250");

    GameManager::SleepMode = true;
    hero.StatController->SetHp(500);
    advance(0.1);
    // The hero has 500 now, but the orb keeps the quarter it showed before sleep mode.
    EXPECT_FLOAT_EQ(orbs.HpOrbImage->fill, 0.25f);

    touch(*orbs.MpText);
    // A touch hides the text it falls on and leaves the number of the other orb alone.
    EXPECT_FALSE(orbs.MpText->isShown());
    EXPECT_TRUE(orbs.HpText->isShown());
}

TEST_F(WidgetsTest, InACrowdTheUpperNamesAreRead) {
    const Shared<Template> bar = Template::read("WidgetsTest.xml", "<EnemyHpBar/>");
    std::vector<EnemyHpBarComponent*> bars;
    // The second bar is 0.3 above the first and 0.4 beside it, close enough to cover its name. The
    // third is 3 away and disturbs neither.
    for (const Vec3 place : {Vec3{0, 0, 0}, Vec3{0.4f, 0.3f, 0}, Vec3{3, 0.1f, 0}}) {
        bars.push_back(bar->copy().get<EnemyHpBarComponent>());
        bars.back()->object().setPosition(place);
        bars.back()->object().setActive(true);
    }
    advance(0.3);
    // A name counts as read when it is fully opaque; a faded one has a lower alpha.
    const auto isRead = [&](int i) { return bars[i]->CreatureNameText->color.a == 1; };
    EXPECT_FALSE(isRead(0));
    EXPECT_TRUE(isRead(1));
    EXPECT_TRUE(isRead(2)) << "it stands apart";
    bars[1]->object().setActive(false);
    advance(0.3);
    // Hiding the upper bar is enough to bring the lower name back, once some time has passed.
    EXPECT_TRUE(isRead(0));
}

TEST_F(WidgetsTest, ATouchLeavesAnEffectForAMoment) {
    SceneObject& scene = Template::read("WidgetsTest.xml", R"(
        <Object with="EffectSystem">
            <Camera layers='["Ui"]' position="3, 4, 0"/>
            <Canvas with="UIManager"><WindowLayers/><TouchEffectManager name="TouchParents" stretch="0"/></Canvas>
        </Object>)")
                             ->copy();
    GameManager::EffectSystem = scene.get<EffectSystem>();
    const Shared<Template> effect = Template::read("touch_fx.xml", "<Object/>");
    // The manager finds its effect by this path, so the pool has to be in place before the first
    // press.
    EffectSystem::EffectListDictionary->set("Effect/NonBattleEffect/touch_fx", make<Pool>(effect));
    SceneObject& area = (*TouchEffectManager::Instance)->object();

    frame();
    press({270, 480});
    ASSERT_EQ(area.childCount(), 1);
    const Ref<SceneObject> left = &area.child(0);
    // Positions count from the point (540, 960): 270 - 540 = -270 and 480 - 960 = -480. The camera
    // stands away from the origin to show that its place does not matter.
    EXPECT_NEAR(left->position().x, -270, 0.5f);
    EXPECT_NEAR(left->position().y, -480, 0.5f);
    advance(0.8);
    EXPECT_FALSE(left->isShown());

    release({270, 480});
    press({540, 960});
    // The effect that had ended is taken up again for the new touch.
    EXPECT_TRUE(left->isShown());
    // While loading, a press leaves no effect. ReleaseAll is called twice because giving the same
    // effect back a second time must not put it into the pool twice.
    LoadingSystem::_StartLoading = true;
    (*TouchEffectManager::Instance)->ReleaseAll();
    (*TouchEffectManager::Instance)->ReleaseAll();
    release({540, 960});
    press({540, 960});
    EXPECT_FALSE(left->isShown());
    LoadingSystem::_StartLoading = false;
    release({540, 960});
    press({540, 960});
    release({540, 960});
    press({100, 100});
    // The last two presses come with no time between them, so they need two objects: the old one
    // and one new. Had the pool held the old one twice, both would have got it and the count would
    // be 1.
    EXPECT_EQ(area.childCount(), 2) << "one effect is not given out twice";
}
}  // namespace
