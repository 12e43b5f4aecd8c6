/*
 * Checks the arithmetic of damage and healing in StatController. Each test makes fighters from
 * lists of stats, sends an amount through hit or GiveHeal, and compares the outcome with numbers
 * worked out by hand. Ratios are in thousandths, so 1000 means the whole. The fixture keeps the
 * skill and the operation that hits are made with, as well as the flags and the result of the
 * latest hit, which the next one overwrites.
 */
#include "BattleTest.h"
#include "battle/DamageFlag.h"
#include "battle/DamageModifier.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationInfo.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
using enum StatType;

class HitTest : public BattleTest {
protected:
    // No spread: every hit of a test lands as computed.
    static Stats exact(Stats stats = {}) {
        // With the lowest and highest ratio both at 1000, the random factor has no room.
        stats.insert(stats.end(), {{MaxHp, 1000}, {MinDamageRatio, 1000}, {MaxDamageRatio, 1000}});
        return stats;
    }
    static Stats sturdy(Stats stats = {}) {
        // So much HP that the hits on such defenders do not kill, since a killing hit reports its
        // damage differently. A recovery power of 1000 leaves heals as they are.
        stats.insert(stats.end(), {{MaxHp, 1'000'000'000'000}, {HpRecoverPower, 1000}});
        return stats;
    }

    // Returns the damage that GiveDamage reports. It starts at -1, so a call that wrote nothing
    // would stand out from one that reports 0. The flags go in through the member, where tests can
    // read what modifiers added to them.
    int64_t hit(BattleCreature& attacker, BattleCreature& defender, int64_t amount,
                DamageFlag flag = DamageFlag::NoCritical, int stacks = 1) {
        flags = flag;
        int64_t damage = -1;
        result = defender.StatController->GiveDamage(amount, &attacker, operation, 0, 1, skill, 1, stacks,
                                                     flags, damage, false);
        return damage;
    }

    Shared<SkillData> skill = New;
    Shared<OperationInfo> operation = New;
    DamageFlag flags{};
    DamageResultType result{};
};

TEST_F(HitTest, StatsOfBothSidesCount) {
    using enum DamageFlag;
    // Each row hits for 1000. Toughness counts up to 950, leaving 50, and defence power up to 999,
    // leaving 1. Separate powers multiply: 500 and 1000 of skill power give 1000 * 1.5 * 2 = 3000,
    // while BaseAttackPower adds nothing there. An AttackPower2 of -2000 would turn the hit
    // negative, and it ends at 0.
    const struct {
        const char* what;
        Stats attacker, defender;
        int64_t damage;
        DamageFlag flag = NoCritical;
    } cases[] = {
        {"nothing", {}, {}, 1000},
        {"defence", {}, {{Defence, 10'000}}, 500},
        {"pierced defence", {{PiercePower, 1000}}, {{Defence, 10'000}}, 1000},
        {"all pierced", {{PiercePowerAll, 2000}}, {{Defence, 10'000}}, 1000},
        {"ignored defence", {}, {{Defence, 10'000}}, 1000, NoCritical | IgnoreDefence},
        {"toughness up to 950", {}, {{Toughness, 2000}}, 50},
        {"ignored toughness", {}, {{Toughness, 2000}}, 1000, NoCritical | IgnoreToughness},
        {"weakness", {}, {{Weakness, 300}}, 1300},
        {"defence power up to 999", {}, {{DefencePower, 1000}}, 1},
        {"critical as asked for", {{CriticalPower, 500}}, {}, 1500, Critical},
        {"critical wins", {{CriticalPower, 500}}, {}, 1500, Critical | NoCritical},
        {"critical by chance", {{CriticalPower, 500}, {CriticalChance, 1000}}, {}, 1500, DamageFlag::None},
        {"no boss", {{AttackByBossRatio, 900}, {AttackExcludeBossRatio, 200}}, {}, 1200},
        {"skill power", {{AddSkillPower, 500}, {AddSkillPower2, 1000}, {BaseAttackPower, 700}}, {}, 3000},
        {"attack power", {{AttackPower, 500}, {AttackPower2, -2000}}, {}, 0},
        {"not a companion", {{AttackPowerFriend, 500}, {AttackBonusRatio, 100}}, {}, 1100},
        {"element",
         {{FirePower, 500}, {AllAttrPower, 500}, {FirePower2, 1000}, {WaterPower, 9000}},
         {{FireWeakness, -500}},
         2000},
    };
    // The element row counts fire only: 1000 * (1 + 0.5 + 0.5) * 2 * 0.5 = 2000. WaterPower stays
    // out of it.
    skill->SkillAttrType = "Fire";
    // The cases give these two stats negative values, so their attribute rows are set to permit
    // them.
    for (const StatType type : {AttackPower2, FireWeakness}) {
        addAttribute(type, [](StatAttributeData& row) { row.IsAllowNegative = true; });
    }
    // Each case gets a fresh pair, so no HP or stats carry over. The HP lost must match the damage
    // reported.
    for (const auto& each : cases) {
        BattleCreature& attacker = addMonster(exact(each.attacker));
        BattleCreature& defender = addMonster(sturdy(each.defender));
        const int64_t hp = defender.StatController->Hp;
        EXPECT_EQ(hit(attacker, defender, 1000, each.flag), each.damage) << each.what;
        EXPECT_EQ(defender.StatController->Hp, hp - each.damage) << each.what;
    }
}

TEST_F(HitTest, StacksMultiplyFromTwoOn) {
    BattleCreature& attacker = addMonster(exact());
    // Zero and negative stacks count as one.
    for (const auto& [stacks, damage] : {std::pair(-1, 100), {0, 100}, {1, 100}, {3, 300}}) {
        EXPECT_EQ(hit(attacker, addMonster(sturdy()), 100, DamageFlag::NoCritical, stacks), damage);
    }
}

TEST_F(HitTest, DamageSpreadsByATwentieth) {
    BattleCreature& attacker = addMonster();
    BattleCreature& defender = addMonster(sturdy());
    int64_t least = 5000, most = 0;
    // 500 draws come within ten of either end, so the checks cover the width of the spread as well
    // as its limits.
    for (int i = 0; i < 500; ++i) {
        const int64_t damage = hit(attacker, defender, 1000);
        least = std::min(least, damage);
        most = std::max(most, damage);
    }
    EXPECT_TRUE(least >= 950 && least < 960) << least;
    EXPECT_TRUE(most <= 1051 && most > 1040) << most;
}

TEST_F(HitTest, LongNumbersAreCutAndRestored) {
    BattleCreature& attacker = addMonster(exact());
    // The amount is divided by 100 for the calculation and multiplied again at the end, which
    // turns the last two digits into zeros.
    EXPECT_EQ(hit(attacker, addMonster(sturdy()), 1'234'567'899), 1'234'567'800);
    BattleCreature& weak = addMonster({{MaxHp, 500}});
    // A killing hit reports the number as it was cut, without multiplying it back: 1,234,567,899 /
    // 100 = 12,345,678.
    EXPECT_EQ(hit(attacker, weak, 1'234'567'899), 12'345'678) << "enough to kill";
    EXPECT_FALSE(weak.IsAlive());
    BattleCreature& giant = addMonster({{MaxHp, 9'000'000'000'000'000}});
    // The amount still fits into 64 bits, but the result is held at one below the largest value.
    EXPECT_EQ(hit(attacker, giant, 9'200'000'000'000'000'000), std::numeric_limits<int64_t>::max() - 1);
}

TEST_F(HitTest, MonstersOfHighTiersLoseADividedPart) {
    BattleCreature& attacker = addMonster(exact());
    // DividedHp is the divisor of what reaches this monster: 100,000,000 / 1,000,000 = 100.
    BattleCreature& defender = addMonster(sturdy({{DividedHp, 1'000'000}}));
    EXPECT_EQ(hit(attacker, defender, 100'000'000), 100);
    EXPECT_EQ(hit(attacker, defender, 50'000'000), 50);
    defender.StatController->SetHp(100);
    defender.StatController->GiveHeal(7'000'000, nullptr, 0, 0, 0, 1, false);
    EXPECT_EQ(defender.StatController->Hp, 107);
    // The last argument says that the amount is divided already, so 7 heals as much here as
    // 7,000,000 did above.
    defender.StatController->GiveHeal(7, nullptr, 0, 0, 0, 1, true);
    EXPECT_EQ(defender.StatController->Hp, 114);

    // The divisor is split in two: 10,000 is taken out of the amount now, and 100 stays pending.
    // 10,000 / 100 gives the same 100 as the first hit.
    int64_t amount = 100'000'000, divided = 1'000'000, pending = 1;
    StatController::CheckPendingDivideHp(amount, divided, pending);
    EXPECT_EQ(std::tuple(amount, divided, pending), std::tuple(10'000, 10'000, 100));
}

// Stands in on both sides of a hit. The Modify without a skill changes damage for a defender, and
// the one with a skill doubles an attacker's amount.
struct Shield : Tracked, IDamageModifier, IAttackModifier {
    DamageModifyPipelinePosition position = DamageModifyPipelinePosition::EndOfFinal;
    int64_t factor = 1;
    bool valid = true;

    int64_t GetOperationUid() override { return 0; }
    bool IsValid() override { return valid; }
    bool Modify(const Ref<BattleCreature>&, int64_t& amount, DamageFlag& flag) override {
        // Adding 1 after multiplying makes the order of several modifiers visible in the result.
        amount = amount * factor + 1;
        flag |= DamageFlag::Blocked;
        return true;
    }
    bool Modify(const Ref<BattleCreature>&, const Shared<SkillData>&, int64_t& amount, DamageFlag&) override {
        amount *= 2;
        return true;
    }
    DamageModifiedType GetModifiedType() override { return DamageModifiedType::Shield; }
    DamageModifyPipelinePosition GetPipelinePosition() override { return position; }
};

TEST_F(HitTest, ModifiersChangeHitsInTheirOrder) {
    BattleCreature& attacker = addMonster(exact({{AttackBonusRatio, 1000}}));
    BattleCreature& defender = addMonster(sturdy());
    Shield last, final, unused, strong;
    last.factor = 10;
    final.position = DamageModifyPipelinePosition::Final;
    unused.valid = false;
    // The first one is added twice but counts once, which is why its second removal fails below.
    for (Shield* each : {&last, &final, &unused, &last}) defender.StatController->AddDamageModifier(each);
    attacker.StatController->AddAttackModifier(&strong);
    // The attacker's bonus and its modifier double 100 twice to 400. Final then makes 401, and
    // EndOfFinal makes 401 * 10 + 1 = 4011. The other order would end at 4002.
    EXPECT_EQ(hit(attacker, defender, 100), (100 * 2 * 2 + 1) * 10 + 1);
    EXPECT_TRUE(HasFlag(flags, DamageFlag::Blocked));
    EXPECT_TRUE(defender.StatController->RemoveDamageModifier(&last));
    EXPECT_FALSE(defender.StatController->RemoveDamageModifier(&last));
    EXPECT_EQ(hit(attacker, defender, 100), 401);
    StatController& stats = *defender.StatController;
    // An invalid modifier is passed over in hits but stays in its list until this update drops it.
    stats.UpdateDamageModifier(stats.GetDamageModifierList(unused.position));
    EXPECT_FALSE(stats.RemoveDamageModifier(&unused)) << "it was no longer valid";
}

TEST_F(HitTest, TheDeadAndTheInfinite) {
    BattleCreature& attacker = addMonster(exact());
    BattleCreature& defender = addMonster();
    // Damage is reported in full even beyond the HP left, while the HP stops at 0.
    EXPECT_EQ(hit(attacker, defender, 5000), 5000);
    EXPECT_EQ(defender.StatController->Hp, 0);
    EXPECT_EQ(hit(attacker, defender, 5000), 0);
    EXPECT_EQ(result, DamageResultType::AlreadyDied);
    EXPECT_EQ(defender.StatController->GiveHeal(10, nullptr, 0, 0, 0, 1, false), HealResultType::AlreadyDied);

    CampaignDungeonManager& stage = SceneObject::create().add<CampaignDungeonManager>();
    CampaignDungeonManager::Instance = &stage;
    stage.BattleDefineData = New;
    // An infinite boss reports its damage but keeps its HP. This takes both the stage's setting
    // and the mark in the creature's CreateInfo.
    stage.BattleDefineData->InfiniteBoss = true;
    BattleCreature& boss = addMonster();
    boss.CreateInfo->IsBoss = true;
    EXPECT_EQ(hit(attacker, boss, 5000), 5000);
    EXPECT_EQ(boss.StatController->Hp, 1000);
}

TEST_F(HitTest, HealsNeverOverfill) {
    BattleCreature& creature = addMonster({{MaxHp, 1000}, {HpRecoverPower, 1500}});
    // HP is put back to 100 before each heal. A heal of 100 at 1500 recovery gives 150, so one
    // goes to 250. Stacks multiply only with a skill id: 100 + 3 * 150 = 550, and 30 stacks stop
    // at MaxHp.
    const auto heal = [&](int skillId, int stacks) {
        creature.StatController->SetHp(100);
        creature.StatController->GiveHeal(100, nullptr, 0, 1, skillId, stacks, false);
        return creature.StatController->Hp;
    };
    EXPECT_EQ(heal(0, 3), 250);
    EXPECT_EQ(heal(7, 3), 550);
    EXPECT_EQ(heal(7, 30), 1000);
    EXPECT_EQ(addMonster().StatController->GiveHeal(100, nullptr, 0, 0, 0, 1, false),
              HealResultType::Success);
}
}  // namespace
