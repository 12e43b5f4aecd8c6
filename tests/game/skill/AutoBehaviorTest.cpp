/*
 * Lets AutoBehavior act for the hero and checks when it fires a reserved skill and in which order
 * it picks skills from the slots. A test prepares mana, wave and slots first and then adds the
 * component, which acts as time advances. The effect is read from the reservation, the mana or the
 * cooldowns.
 */
#include "SkillTest.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/SlotData.h"
#include "skill/AutoBehavior.h"

namespace {
class AutoBehaviorTest : public SkillTest {
protected:
    // The hero is a member with its own initializer, so it exists before this body runs. Skill 1
    // has to be added before it can be reserved by its index.
    AutoBehaviorTest() {
        AutoBehavior::useSkillReserve = true;
        addSkill(1, "'Mp':50");
        hero.SkillController->ReserveSkillByIndex(1);
    }
    bool isReserved() const { return bool(hero.SkillController->reservedSkillData); }

    BattleCreature& hero = addHero({{StatType::MaxHp, 10}, {StatType::MaxMp, 100}});
};

TEST_F(AutoBehaviorTest, FiresTheReservedSkillAsSoonAsItCan) {
    // One point short of the cost of 50. The skill stays reserved and is not dropped; with the
    // fiftieth point it fires within 0.12 s and leaves 0.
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
    // Coming back is enough: the skill is fired without any time passing in between.
    hero.object().setActive(true);
    EXPECT_FALSE(isReserved());
}

TEST_F(AutoBehaviorTest, UsesSkillsByThePlayersPreference) {
    using enum SkillListData::AutoPrefer;
    GameRoot& root = *GameRoot::instance;
    const std::pair<int, SkillListData::AutoPrefer> slots[] = {{2, Less}, {3, More}, {4, NoUse}, {5, More}};
    for (const auto& [skill, prefer] : slots) {
        // The cooldown of over two hours outlasts the test, so each skill can be used once and the
        // use stays visible.
        addSkill(skill, "'CoolTimeMs':9999999");
        const Shared<SkillListData> row = New;
        row->_AutoPrefer = prefer;
        root.SkillListDataContainer.add(skill, row);
        root.SkillUIManager->SelectSkillSlotList.add(make<SlotData>(SlotData{skill, skill}));
    }
    // Lists the used skills by number, not by the order of use: 23 may well mean 3 and then 2.
    const auto used = [&] {
        std::string all;
        for (const int skill : {2, 3, 4, 5}) {
            if (hero.SkillController->CoolTimeManager->IsInCooltime(skill)) all += toText(skill);
        }
        return all;
    };
    // Otherwise skill 1 would still be waiting and could be fired in place of those in the slots.
    hero.SkillController->ClearReservedSkill();
    hero.object().add<AutoBehavior>();
    advance(1);
    EXPECT_EQ(used(), "") << "it is not automatic";
    AutoBehavior::isAuto = true;
    advance(0.12);
    EXPECT_TRUE(used() == "3" || used() == "5") << used();
    advance(0.1);
    // After one of the two preferred skills comes 2, the less preferred, and not the other
    // preferred one. Skill 4 is left out to the end.
    EXPECT_TRUE(used() == "23" || used() == "25") << "then one of the next preference: " << used();
    advance(1);
    EXPECT_EQ(used(), "235");
}
}  // namespace
