// The game's own skills, played.
#include "../TablesTest.h"
#include "../battle/Fighters.h"
#include "battle/Player.h"
#include "battle/StateController.h"
#include "core/base/RandomSource.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "growth/skills/SlotData.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationType.h"
#include "skill/operations/SkillModifierContainer.h"
#include "skill/operations/SkillProjectileContainer.h"

namespace {
using Vector3 = Utility::Vector3;

// Plays skills from the game's tables in small fights of one hero and one monster. Each fight is
// built with add, run in steps of 40 ms and cleared with nextFight. To learn whether a skill does
// anything, the same fight is played with and without it and the two records are compared.
class GameSkillsTest : public TablesTest {
protected:
    GameSkillsTest() {
        GameManager::MainTimer = make<Timer>();
        gameRandom().seed(1);
        Player::BoundaryX1 = Player::BoundaryY1 = 10.0f;
        Player::BoundaryX2 = Player::BoundaryY2 = -10.0f;
    }

    // Builds a creature from its table row. The row decides the side: a player joins team 1 and
    // becomes the battle creature, while the rest join team 2 and get an id and a body before they
    // are created.
    static BattleCreature& add(int kind, Vector3 place) {
        const bool isPlayer = GameRoot::instance->CreatureDataContainer.at(kind)->IsPlayer;
        BattleCreature& creature = SceneObject::create().add<BattleCreature>();
        if (!isPlayer) {
            creature.InitUid();
            Fighters::addBody(creature);
        }
        creature.TeamType = isPlayer ? 1 : 2;
        if (isPlayer) Player::battleCreature = &creature;
        const auto info = BattleCreatureCreateInfo::CreateInfo(kind, isPlayer, 0, false, false, nullptr);
        BattleCreatureContainer::instance->Create(info, &creature, 0);
        creature.SkillController->InitPassiveSkill();
        // Comes after the passives, so that what they do to the stats is in place when health and
        // mana are reset.
        creature.ResetHpMp();
        creature.TransformController->Position = place;
        return creature;
    }
    // Clears the field for another fight in the same test. A creature leaves the container before
    // its object is destroyed, and a frame runs at the end.
    void nextFight() {
        for (const auto& creature : BattleCreatureContainer::instance->GetAllCreatures()) {
            BattleCreatureContainer::instance->RemoveCreatureInternal(creature);
            SceneObject::destroy(&creature->object());
        }
        BattleCreatureContainer::instance->DeleteCreature();
        frame();
    }

    /// All that a skill can change.
    static std::string situation(const List<Ref<BattleCreature>>& creatures) {
        // The text is there to be compared, not read. Two situations count as the same when their
        // texts are equal, so an effect that isn't written here goes unnoticed by the tests.
        std::string text;
        for (const auto& creature : creatures) {
            StatController& stats = *creature->StatController;
            SkillController& skills = *creature->SkillController;
            text += toText(stats.Hp) + " " + toText(stats.Mp) +
                    creature->TransformController->Position.ToString();
            for (const EnumMember& stat : enumMembersOf<StatType>()) {
                text += toText(stats.GetFinalStat(static_cast<StatType>(stat.number))) + ",";
            }
            for (const std::string& state : creature->StateController->GetAllStateType()) text += state;
            text += toText(creature->SkillProjectileContainer->ProjectileInfoList.count());
            text += toText(skills.ModifierContainer->IsReadyModifier());
            text += toText(skills.CoolTimeManager->RemainCoolTime(OtherSkill).curCoolTime);
            text += toText(skills.PassiveSkillContainer->GetAllPassiveSkills().count());
            for (const auto& [skill, other] : creature->SkillChangeDictionary) text += toText(other);
            for (const auto& [skill, level] : creature->SkillLevelDictionary) text += toText(level);
        }
        return text;
    }
    /// What the next seconds look like when the hero, wounded and tired, fires the skill at a monster.
    std::vector<std::string> secondsAfter(const Shared<SkillData>& skill) {
        // Starting from the same seed makes two runs comparable: without it, chance alone could
        // make them differ.
        gameRandom().seed(1);
        BattleCreature& hero = add(1, {});
        BattleCreature& monster = add(101, {1000, 0, 0});
        for (BattleCreature* creature : {&hero, &monster}) {
            // At a quarter of the health and half of the mana there is room both ways, so a gain
            // shows as well as a loss.
            creature->StatController->SetHp(creature->StatController->Hp / 4);
            creature->StatController->SetMp(creature->StatController->Mp / 2);
            creature->SkillController->Init();  // without passives
            creature->CreatureData->BaseSkillIndex = 0;
        }
        GameRoot::instance->SkillUIManager->SelectSkillSlotList = {make<SlotData>(SlotData{1, OtherSkill})};
        // This cooldown of 100000 ms outlasts the 4000 ms played, so a skill that changes the
        // cooldowns of others has one to work on throughout.
        hero.SkillController->CoolTimeManager->StartCoolTime(
            *GameRoot::instance->SkillDataContainer.at(OtherSkill), 100'000, false);
        if (skill) {
            // Skills for oneself or an ally go to the hero, the rest to the monster. Null fires
            // nothing and gives the record to compare with.
            const bool isForHero = skill->SkillTargetType == SkillTargetType::Myself ||
                                   skill->SkillTargetType == SkillTargetType::Ally;
            const Ref<BattleCreature> target = isForHero ? &hero : &monster;
            hero.SkillController->FireSkill(skill, 1, nullptr, {target}, nullptr, false, false);
        }
        std::vector<std::string> seconds;
        // Takes a situation after every step, 4000 / 40 = 100 in all, so an effect that has passed
        // again before the end is still on record.
        for (int time = 0; time < 4000; time += 40) {
            Fighters::battleStep();
            seconds.push_back(situation({&hero, &monster}));
        }
        nextFight();
        return seconds;
    }

    /// It works on what these two don't have: a camp, projectiles, states, a boss's gauge. Or it only looks.
    static bool needsMore(const SkillData& skill) {
        using enum OperationType;
        constexpr OperationType Types[] = {
            SpawnCreature, SpawnDungeonCamp, FireProjectileSkill,   Cleanse,    DestroyProjectile,
            Dispel,        ClearState,       RecoverBreakGuageFull, ApplyModel, ApplySkin};
        // One such operation is enough to leave the whole skill out, even if its others would
        // show.
        return std::any_of(skill.Operations.begin(), skill.Operations.end(), [&](const auto& operation) {
            return std::find(std::begin(Types), std::end(Types), operation.Type) != std::end(Types);
        });
    }

    static constexpr int OtherSkill = 1010;  // in the first slot, and cooling down
};

TEST_F(GameSkillsTest, TheHeroBeatsEachMonsterInTime) {
    constexpr int Seconds = 1000, Fair = 15 * Seconds;
    for (const auto& [kind, row] : GameRoot::instance->CreatureDataContainer) {
        if (row->IsPlayer) continue;
        const bool isBoss = row->CodeName.starts_with("Boss");
        // In steps of 40 ms this is at most 375 steps for ordinary monsters and 2250 for bosses.
        const int most = isBoss ? 90 * Seconds : Fair;
        BattleCreature& hero = add(1, {});
        BattleCreature& monster = add(kind, {3000, 0, 0});
        for (int time = 0; time < most && hero.IsAlive() && monster.IsAlive(); time += 40) {
            for (int skill : hero.CreatureData->SkillIndex) {
                hero.SkillController->UseSkillByIndex(skill, true, false);
            }
            // Bosses are for a hero with better things and a companion. This one only has to hold out at
            // first.
            if (time > Fair) hero.StatController->SetHp(hero.StatController->GetMaxHp());
            Fighters::battleStep();
        }
        EXPECT_TRUE(hero.IsAlive()) << row->CodeName;
        EXPECT_FALSE(monster.IsAlive()) << row->CodeName << " still has " << monster.StatController->Hp;
        nextFight();
    }
}

TEST_F(GameSkillsTest, EachSkillDoesSomething) {
    const auto without = secondsAfter(nullptr);
    // Also shows that two runs with the same seed agree and that firing by itself leaves no trace.
    // If this failed, the differences below would prove nothing about a skill, so the test stops
    // here.
    ASSERT_EQ(secondsAfter(New), without) << "a skill without operations does nothing";
    for (const auto& [index, skill] : GameRoot::instance->SkillDataContainer) {
        if (needsMore(*skill)) continue;
        EXPECT_NE(secondsAfter(skill), without) << "skill " << index;
    }
}

/// The dead find no target by themselves, not even themselves.
TEST_F(GameSkillsTest, WhatMonstersLeaveReachesTheHero) {
    for (const auto& [index, skill] : GameRoot::instance->SkillDataContainer) {
        if (skill->SkillTriggerType != SkillTriggerType::OnDie) continue;
        BattleCreature& hero = add(1, {});
        BattleCreature& monster = add(101, {500, 0, 0});
        monster.SkillController->Init();  // without passives
        monster.SkillController->PassiveSkillContainer->Register(index);
        // Takes chance out of the trigger. This writes to the row in the table, not to a copy.
        skill->TriggerRatio = 1000;
        // Looks at the hero alone, since the monster's own situation changes by dying anyway. No
        // step follows the death, so the effect has to arrive within Die itself.
        const std::string before = situation({&hero});
        monster.Die();
        EXPECT_NE(situation({&hero}), before) << "skill " << index;
        nextFight();
    }
}
}  // namespace
