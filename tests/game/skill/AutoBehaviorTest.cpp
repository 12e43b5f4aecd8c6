#include "SkillTest.h"
#include "skill/AutoBehavior.h"

namespace {
class AutoBehaviorTest : public SkillTest {
protected:
    AutoBehaviorTest() {
        AutoBehavior::useSkillReserve = true;
        addSkill(1, "'Mp':50");
        hero.SkillController->ReserveSkillByIndex(1);
    }
    bool isReserved() const { return bool(hero.SkillController->reservedSkillData); }

    BattleCreature& hero = addHero({{StatType::MaxHp, 10}, {StatType::MaxMp, 100}});
};

TEST_F(AutoBehaviorTest, FiresTheReservedSkillAsSoonAsItCan) {
    hero.StatController->SetMp(49);
    hero.object().add<AutoBehavior>();
    advance(1);
    EXPECT_TRUE(isReserved());
    hero.StatController->SetMp(50);
    advance(0.12);
    EXPECT_FALSE(isReserved());
    EXPECT_EQ(hero.StatController->Mp, 0);
}

TEST_F(AutoBehaviorTest, RestsWhileTheHeroIsHiddenOrTheWaveIsOver) {
    GameManager::WaveEnd = true;
    hero.object().add<AutoBehavior>();
    advance(1);
    EXPECT_TRUE(isReserved());
    hero.object().setActive(false);
    GameManager::WaveEnd = false;
    advance(1);
    EXPECT_TRUE(isReserved());
    hero.object().setActive(true);
    EXPECT_FALSE(isReserved());
}
}  // namespace
