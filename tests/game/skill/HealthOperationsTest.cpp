/*
 * Checks operations that take or give health and mana, and those that alter hits on their way.
 * Operations are begun on a creature, or hits are dealt straight through its stat controller. A
 * recorder at the end of the damage pipeline, or the result of the last hit, then tells which
 * amount and flags came through. Expected numbers rest on the health set just before, so the cases
 * set it anew where it counts.
 */
#include "OperationTest.h"
#include "battle/IStateModifier.h"

namespace {
/// Notes what hits its creature, as late as possible.
struct HitRecorder : Tracked, IDamageModifier {
    std::vector<std::pair<int64_t, DamageFlag>> hits;

    int64_t GetOperationUid() override { return 0; }
    bool IsValid() override { return true; }
    // Changes neither the amount nor the flags, so that recording has no influence on the hit.
    bool Modify(const Ref<BattleCreature>&, int64_t& amount, DamageFlag& flags) override {
        hits.emplace_back(amount, flags);
        return true;
    }
    DamageModifiedType GetModifiedType() override { return DamageModifiedType::Else; }
    DamageModifyPipelinePosition GetPipelinePosition() override {
        return DamageModifyPipelinePosition::EndOfFinal;
    }
};

class HealthOperationsTest : public OperationTest {
protected:
    HealthOperationsTest() {
        skill->DamageAttrTypeEnum = DamageFlag::Fire;
        monster.StatController->SetHp(3000);
    }
    void record() { monster.StatController->AddDamageModifier(&recorder); }
    // Deals a hit without an operation. GiveDamage takes the flags as a variable and may change
    // them, so what is kept in lastHit are the flags after the modifiers, not those passed in.
    void hit(BattleCreature& damaged, BattleCreature& attacker, int64_t amount,
             DamageFlag flags = DamageFlag::None) {
        int64_t final = 0;
        damaged.StatController->GiveDamage(amount, &attacker, nullptr, 0, 0, skill, 1, 1, flags, final,
                                           false);
        lastHit = {final, flags};
    }

    HitRecorder recorder;
    std::pair<int64_t, DamageFlag> lastHit;
};

TEST_F(HealthOperationsTest, DamageAndItsFlags) {
    using enum OperationType;
    record();
    // Ratios are in thousandths: 500 of the current 3000 is 1500, and 500 of the highest health,
    // 8000, is 4000. The first two cases take Fire from the skill; the two by health don't, and
    // Dark comes from the operation's own values.
    const struct {
        OperationType type;
        Values values;
        int64_t amount;
        DamageFlag flags;
    } cases[] = {
        {GetDamage,
         {"120", "NoCritical|IgnoreDefence"},
         120,
         DamageFlag::Fire | DamageFlag::NoCritical | DamageFlag::IgnoreDefence},
        {GetDamageR, {"1500"}, 3001, DamageFlag::Fire},
        {GetDamageByHpR, {"500"}, 1500, DamageFlag::None},
        {GetDamageByMaxHpR, {"500", "Dark"}, 4000, DamageFlag::Dark},
    };
    for (const auto& each : cases) {
        monster.StatController->SetHp(3000);
        begin(monster, each.type, each.values);
        ASSERT_FALSE(recorder.hits.empty()) << nameOf(each.type);
        EXPECT_EQ(recorder.hits.back().first, each.amount) << nameOf(each.type);
        EXPECT_EQ(recorder.hits.back().second, each.flags) << nameOf(each.type);
    }
    // Set last, since damage no longer lands from here on. The count stays at one hit per case.
    GameManager::WaveEnd = true;
    begin(monster, GetDamage, {"1"});
    EXPECT_EQ(recorder.hits.size(), std::size(cases)) << "the battle is over";
}

TEST_F(HealthOperationsTest, DamageOverTimeComesWithEveryTick) {
    record();
    row->DurationMs = 3000;
    row->TickTimeMs = 1000;
    begin(monster, OperationType::GetDotR, {"100", "Fire", "NoCritical"});
    // Runs 1000 ms longer than the operation lasts: 3000 / 1000 gives three ticks, and a fourth
    // would show.
    for (int time = 0; time < 4000; time += 40) monster.OperationController->UpdateOperationController(40);
    ASSERT_EQ(recorder.hits.size(), 3u);
    EXPECT_EQ(recorder.hits[0], std::pair(int64_t(200), DamageFlag::Dot | DamageFlag::NoCritical));
}

TEST_F(HealthOperationsTest, HealsAndMana) {
    using enum OperationType;
    // Each case starts from 1000 health and 30 mana. A heal of 100 thousandths of 8000 gives 800,
    // so 1800. With a recover power of 1200, 100 mana becomes 100 * 1.2 * 1.2 = 144. Taking 50
    // from 30 stops at 0.
    const struct {
        OperationType type;
        Values values;
        int mpRecoverPower;
        int64_t hp;
        int mp;
    } cases[] = {
        {GetHeal, {"50"}, 1000, 1050, 30},
        {GetHealByMaxHpR, {"100"}, 1000, 1800, 30},
        {GetMana, {"100"}, 1000, 1000, 130},
        {GetMana, {"100"}, 1200, 1000, 30 + 144},  // the stat counts twice
        {GetMana, {"-50"}, 1000, 1000, 0},
        {GetManaR, {"100", "5"}, 1000, 1000, 30 + 104},
    };
    for (const auto& each : cases) {
        monster.CreateInfo->StatData->SetStat(StatType::MpRecoverPower, each.mpRecoverPower);
        // The stat was written straight into the creature's data, so values worked out earlier
        // have to be dropped first.
        monster.StatController->ClearCachedStat();
        monster.StatController->SetHp(1000);
        monster.StatController->SetMp(30);
        begin(monster, each.type, each.values);
        EXPECT_EQ(monster.StatController->Hp, each.hp) << nameOf(each.type);
        EXPECT_EQ(monster.StatController->Mp, each.mp) << nameOf(each.type);
    }
}

TEST_F(HealthOperationsTest, SetDamageReplacesOneHitPerStack) {
    addState("Shield", 5);
    row->State = "Shield";
    const auto shield = beginLasting(monster, OperationType::SetDamage, {"2", "1", "NoCritical"});
    // The first value gives two stacks, and each hit turned into 1 uses one up. The third hit
    // finds none left and keeps its 100 and its flags.
    for (const int64_t expected : {1, 1, 100}) {
        hit(monster, hero, 100);
        EXPECT_EQ(lastHit.first, expected);
        EXPECT_EQ(HasFlag(lastHit.second, DamageFlag::Modified), expected == 1);
        EXPECT_EQ(HasFlag(lastHit.second, DamageFlag::NoCritical), expected == 1);
    }
    end(shield);
    Shared<OperationInfo> most;
    for (int times = 0; times < 2; ++times) {  // the second takes the place of the first
        row->State = "Shield";
        // A first value of 0 gives as many stacks as the state allows, 5. Beginning again doesn't
        // add to them.
        most = beginLasting(monster, OperationType::SetDamage, {"0", "1", "Critical|Modified", "Dot"});
        EXPECT_EQ(most->StackCount, 5);
    }
    hit(monster, hero, 100, DamageFlag::Critical);
    // The Critical that the hit came with is gone, although the operation names it too.
    EXPECT_EQ(lastHit.second, DamageFlag::Modified);
}

TEST_F(HealthOperationsTest, AShieldMayEndWhileItIsHit) {
    struct Breaker : Tracked, IStateObserver {
        Shared<OperationInfo> shield;
        void OnStateChanged(const std::string&) override {
            // Empties the pointer before ending the shield: the end may change the state and call
            // this again, and must not end the same operation twice.
            if (const auto broken = std::exchange(shield, nullptr)) end(broken);
        }
    } breaker;
    addState("Shield", 5);
    row->State = "Shield";
    breaker.shield = beginLasting(monster, OperationType::SetDamage, {"2", "1"});
    record();
    monster.StateController->AddStateObserver(&breaker);
    hit(monster, hero, 100);
    hit(monster, hero, 100);
    ASSERT_EQ(recorder.hits.size(), 2u);
    EXPECT_EQ(recorder.hits[0].first, 1);
    // The shield had two stacks, but was ended during the first hit. That hit still counts as 1,
    // and the second goes through in full.
    EXPECT_EQ(recorder.hits[1].first, 100);
}

TEST_F(HealthOperationsTest, HitsOnAndByBossesDiffer) {
    addState("Rage", 3);
    // The first value chooses between bosses and others, the second changes hits on them and the
    // third hits by them. Stacks multiply: 1000 + 2 * 300 = 1600. With -1500 the hit stops at 0
    // instead of healing. With "false" a boss's hits stay at 1000, whatever the third value is.
    const struct {
        Values values;
        int stacks;
        DamageFlag flags;
        int64_t toBoss, toOther, byBoss;
    } cases[] = {
        {{"true", "300", "0"}, 2, DamageFlag::None, 1600, 1000, 1000},
        {{"true", "300", "-500"}, 1, DamageFlag::None, 1300, 1000, 500},
        {{"false", "300", "500"}, 1, DamageFlag::None, 1000, 1300, 1000},
        {{"true", "-1500", "0"}, 1, DamageFlag::None, 0, 1000, 1000},
        {{"true", "300", "300"}, 1, DamageFlag::IgnoreModAttackByBoss, 1000, 1000, 1000},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.values[0] + " " + each.values[1] + " " + each.values[2]);
        row->State = "Rage";
        const auto operation = beginLasting(hero, OperationType::ModAttackByBoss, each.values);
        operation->StackCount = each.stacks;
        const auto final = [&](BattleCreature& damaged, BattleCreature& attacker, bool isBoss) {
            monster.CreateInfo->IsBoss = isBoss;
            // A hit of 1000 can't kill from here, so one case doesn't weigh on the next.
            damaged.StatController->SetHp(8000);
            hit(damaged, attacker, 1000, each.flags);
            return lastHit.first;
        };
        EXPECT_EQ(final(monster, hero, true), each.toBoss);
        EXPECT_EQ(final(monster, hero, false), each.toOther);
        EXPECT_EQ(final(hero, monster, true), each.byBoss);
        end(operation);
        EXPECT_EQ(final(monster, hero, true), 1000);
    }
}
}  // namespace
