/*
 * Measures single parts of the battle: the creatures' step, their movement, one hit, and three
 * searches for targets. All of them work on one Battle, which battle() builds on first use and
 * keeps until the process ends. What one benchmark changes, such as the positions after walking,
 * is therefore what the next one finds. Whatever is registered with the creatures for a single
 * benchmark has to be taken off again before it returns.
 */
#include <benchmark/benchmark.h>

#include "../tests/game/battle/Fighters.h"
#include "battle/DamageFlag.h"
#include "battle/DamageModifier.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationInfo.h"

namespace {
using enum StatType;

/// Sixty creatures without skills, on a field of ten by ten units.
class Battle {
public:
    Battle() {
        Fighters::beginAnew();
        for (int i = 0; i < 60; ++i) add(i);
    }
    // Creature 0 is the only one for which add() passes true to Fighters::row; number 30 stands
    // for all the others.
    const Ref<BattleCreature>& hero() const { return creatures[0]; }
    const Ref<BattleCreature>& monster() const { return creatures[30]; }

    BattleCreatureContainer& registry = *BattleCreatureContainer::instance;
    std::vector<Ref<BattleCreature>> creatures;

private:
    void add(int i) {
        const auto row = Fighters::row(i + 1, i == 0, false);
        row->CollisionFactor = 1000;
        Fighters::Stats stats = {{MoveSpeed, 600}};
        for (const StatType type : {MaxHp, Attack, Defence, CriticalPower, CriticalChance, HpRecoverPower}) {
            stats.emplace_back(type, 1'000'000);
        }
        // Multiplying by two primes and taking the remainder scatters the creatures over 0 to 9999
        // without a random generator, so each run has the same field. Creature 1 stands at (7919,
        // 4729), creature 2 at (5838, 9458).
        creatures.push_back(&Fighters::add(row, stats, {i * 7919 % 10'000, i * 104'729 % 10'000, 0}));
    }
};
Battle& battle() {
    static Battle battle;
    return battle;
}

void stepSixtyCreatures(benchmark::State& state) {
    Battle& all = battle();
    for (auto _ : state) all.registry.UpdateCreature(40);
}
BENCHMARK(stepSixtyCreatures);

/// All walk to and fro. Of the two steps the second one also keeps them apart.
void moveSixtyCreaturesTwice(benchmark::State& state) {
    Battle& all = battle();
    const auto& walkers = all.creatures;
    for (const auto& walker : walkers) walker->TransformController->patrolComplete = true;
    int64_t step = 0;
    for (auto _ : state) {
        if (step++ % 100 == 0) {
            // step has already been raised by the test above, so the first order sees 1 and goes
            // +3000, the one 100 passes later sees 101 and goes -3000. The creatures thus swing
            // around their places instead of drifting off.
            const int64_t way = step % 200 == 1 ? 3000 : -3000;
            for (const auto& walker : walkers) {
                TransformController& transform = *walker->TransformController;
                transform.MoveToPosition(transform.Position + Utility::Vector3(way, 0, 0), 0, 0, 0, false);
            }
        }
        for (int i = 0; i < 2; ++i) all.registry.UpdateCreatureTransform(20);
    }
}
BENCHMARK(moveSixtyCreaturesTwice);

// One type implements both interfaces, so the same object can be registered with the attacker and
// with the defender. The two Modify overloads differ only in the skill argument.
struct Modifier : Tracked, IDamageModifier, IAttackModifier {
    int64_t GetOperationUid() override { return 0; }
    bool IsValid() override { return true; }
    // The raised amount is itself the result: true for everything but an amount that becomes 0.
    bool Modify(const Ref<BattleCreature>&, int64_t& amount, DamageFlag&) override { return ++amount; }
    bool Modify(const Ref<BattleCreature>&, const Shared<SkillData>&, int64_t& amount, DamageFlag&) override {
        return ++amount;
    }
    DamageModifiedType GetModifiedType() override { return DamageModifiedType::Else; }
    DamageModifyPipelinePosition GetPipelinePosition() override {
        return DamageModifyPipelinePosition::Final;
    }
};

void hitWithThreeModifiersOnEachSide(benchmark::State& state) {
    Battle& all = battle();
    // These live on the stack while the controllers of the shared Battle are given their
    // addresses. The loop at the end must therefore remove all of them, or the controllers would
    // keep pointers to dead objects.
    Modifier modifiers[3];
    for (Modifier& modifier : modifiers) {
        all.hero()->StatController->AddAttackModifier(&modifier);
        all.monster()->StatController->AddDamageModifier(&modifier);
    }
    const Shared<SkillData> skill = New;
    skill->Index = 1010;
    skill->SkillAttrType = "Fire";
    const Shared<OperationInfo> operation = New;
    StatController& defender = *all.monster()->StatController;
    for (auto _ : state) {
        DamageFlag flags{};
        int64_t damage;
        defender.GiveDamage(1000, all.hero(), operation, 0, 1, skill, 1, 1, flags, damage, false);
        // Back to the MaxHp that Battle gives, so that the hits of many passes don't add up and
        // each one meets the same defender.
        defender.Hp = 1'000'000;
    }
    for (Modifier& modifier : modifiers) {
        all.hero()->StatController->RemoveAttackModifier(&modifier);
        all.monster()->StatController->RemoveDamageModifier(&modifier);
    }
}
BENCHMARK(hitWithThreeModifiersOnEachSide);

void nearestOfSixty(benchmark::State& state) {
    const Battle& all = battle();
    // The point is the middle of the field, whose coordinates run from 0 to 9999.
    for (auto _ : state) benchmark::DoNotOptimize(all.registry.GetClosedAliveCreature({5000, 5000, 0}, 1));
}
BENCHMARK(nearestOfSixty);

void areaAmongSixty(benchmark::State& state) {
    const Battle& all = battle();
    for (auto _ : state) {
        benchmark::DoNotOptimize(all.registry.GetCreatureListOfRange({5000, 5000, 0}, 3000, nullptr));
    }
}
BENCHMARK(areaAmongSixty);

void skillTargetsAmongSixty(benchmark::State& state) {
    const Battle& all = battle();
    const Shared<SkillData> skill = New;
    skill->SkillTargetType = SkillTargetType::Enemy;
    skill->TargetCount = 5;
    for (auto _ : state) {
        const auto targets = all.registry.FindSkillTargetCreature(all.hero(), skill, nullptr);
        // Any count but five fails the benchmark, as a search that finds too little would look
        // fast. SkipWithError does not leave the loop by itself, hence the return.
        if (targets.count() != 5) return state.SkipWithError("no targets");
    }
}
BENCHMARK(skillTargetsAmongSixty);
}  // namespace
