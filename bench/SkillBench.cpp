/*
 * Runs a crowded fight with skills, lasting operations and projectiles, to time a single step and
 * to watch the memory over a simulated hour. BusyFight registers its skills, adds 42 creatures
 * that use them, and plays 1000 steps so that the fight is in full swing before anything is
 * measured. step() advances clock and creatures and then releases ended operations, while move()
 * does the walking separately. The hour is made of sixty calls of playMinute(), which joins both
 * with frames of the runtime.
 */
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "../tests/game/battle/Fighters.h"
#include "battle/Player.h"
#include "core/base/Json.h"
#include "platform/Runtime.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"

namespace {
using enum StatType;

/// The hero, a companion and forty monsters that cannot die: 200 lasting operations, 20 projectiles.
class BusyFight {
public:
    BusyFight() {
        Fighters::beginAnew();
        GameManager::UseOperationPool = true;
        // The skills must come before the creatures, whose rows refer to them by index and whose
        // passive skills are set up as they are added.
        addSkills();
        for (int i = 0; i < 42; ++i) addCreature(i);
        // A thousand steps of 40 ms are 40 seconds of battle.
        for (int i = 0; i < 1000; ++i) step();
    }
    void step() {
        GameManager::MainTimer->Advance(40);
        _creatures.UpdateCreature(40);
        // Swaps in an empty list before releasing. Should a release queue another operation, it
        // lands in the new list and waits for the next step instead of changing the list being
        // walked.
        const auto ended = std::exchange(*OperationQueue::pendingReleaseList, New);
        for (const auto& operation : ended) OperationQueue::ReleaseOperationInfo(operation);
    }
    void move() { _creatures.UpdateCreatureTransform(20); }

    int liveOperations() const {
        int count = 0;
        _creatures.ForEachCreature([&](const auto& creature) {
            for (int skill : {3, 4}) {
                for (int number = 1; number <= 5; ++number) {
                    // Skill 3 has five operations, numbered from 1, and all 42 creatures own it:
                    // 42 * 5 = 210 when every one is alive.
                    count += creature->OperationController->HasOperation(skill, number);
                }
            }
        });
        return count;
    }
    int projectiles() const {
        int count = 0;
        _creatures.ForEachCreature([&](const auto& creature) {
            count += creature->SkillProjectileContainer->ProjectileInfoList.count();
        });
        return count;
    }

private:
    static void addSkill(const std::string& row) {
        // The rows use single quotes to stay readable inside C++ strings, and all of them become
        // double quotes here. A row can therefore hold no apostrophe in its texts.
        const auto skill = make<SkillData>(fromJson<SkillData>(replaceAll(row, "'", "\"")));
        skill->ReadNames();
        GameRoot::instance->SkillDataContainer.add(skill->Index, skill);
    }
    // Skill 1 is everyone's base skill, and 2 and 3 are extras that everyone has. Skill 5 belongs
    // to the two players, and 6 is on no creature's list: the orb uses it through SkillIndex.
    static void addSkills() {
        // A blow, an area now and then, five lasting things, and an orb that strikes whom it meets.
        addSkill(
            "{'Index':1,'TargetType':'Enemy','TargetCount':1,'MaxRangeMm':1500,'DurationTimeMs':1000,"
            "'TickTimeValue':['400'],'ViewTargetWhileUse':true,"
            "'OperationType1':'GetDamageR','OperationValue1':['1000'],'OperationTargetType1':'Target'}");
        addSkill(
            "{'Index':2,'TriggerType':'OnAuto','CoolTimeMs':5000,'TargetType':'Enemy','TargetCount':1,"
            "'MaxRangeMm':4000,'DurationTimeMs':1000,'TickTimeValue':['400'],'OperationType1':'GetDamageR',"
            "'OperationValue1':['1500'],'OperationTargetType1':'Target','OperationRadiusMm1':1500}");
        std::string lasting = "{'Index':3,'TriggerType':'OnStart','TargetType':'Myself'";
        const char* types[] = {"ModPowerR", "ModDefenceR", "ModAttackSpeed", "ModCriticalChance", "GetHeal"};
        for (int i = 1; i <= 5; ++i) {
            const std::string n = toText(i);
            // Adds one numbered set of fields for each operation. The first pass appends
            // 'OperationType1':'ModPowerR' and its target, value, duration and tick. The duration
            // of 999999 ms, almost 17 minutes, far outlasts the 40 seconds played in the
            // constructor.
            lasting += ",'OperationType" + n + "':'" + types[i - 1] + "','OperationTargetType" + n +
                       "':'Myself','OperationValue" + n + "':['10'],'OperationDurationMs" + n +
                       "':999999,'OperationTickTimeMs" + n + "':1000";
        }
        // Closes the object that was opened with Index 3 above the loop.
        addSkill(lasting + "}");
        addSkill(
            "{'Index':5,'TriggerType':'OnTimer','TriggerValue':['1000','2000'],'TargetType':'Myself',"
            "'OperationType1':'CreateProjectile','OperationTargetType1':'Myself','OperationValue1':['1']}");
        addSkill(
            "{'Index':6,'TargetType':'Enemy','OperationType1':'GetDamageR','OperationValue1':['300'],"
            "'OperationTargetType1':'Target'}");
        const Shared<SkillProjectileData> orb = New;
        orb->Index = 1;
        orb->SkillIndex = {6};
        orb->TickIntervalMs = {400};
        orb->RadiusMm = 800;
        // With two creatures that own skill 5, a limit of 10 leads to the 20 projectiles named
        // above the class.
        orb->MaxProjectileCount = 10;
        orb->SpeedMms = 300;
        orb->FollowTarget = orb->RetargetOnDead = true;
        orb->FollowTargetType = "Target";
        GameRoot::instance->SkillProjectileDataContainer.add(1, orb);
    }
    static void addCreature(int i) {
        // Creature 0 is the hero and 1 the companion, marked by the last argument of row(); 2 to
        // 41 are the forty monsters.
        const bool isPlayer = i < 2;
        const auto row = Fighters::row(i + 1, isPlayer, i == 1);
        row->CollisionFactor = 1000;
        row->IgnoreBoundary = false;
        row->BaseSkillIndex = 1;
        row->ExtraSkill = isPlayer ? List<int>{2, 3, 5} : List<int>{2, 3};
        // So much health against an attack of 100 keeps everyone alive even through the hour. With
        // each death the load would shrink, and the figures could no longer be compared.
        Fighters::Stats stats = {{MaxHp, 1'000'000'000'000'000}, {Attack, 100}};
        for (const StatType type : {AttackSpeed, CastingSpeed, CoolTimeSpeed, MoveSpeed, HpRecoverPower}) {
            stats.emplace_back(type, 1000);
        }
        BattleCreature& creature = Fighters::add(row, stats, {i * 7919 % 10'000, i * 104'729 % 10'000, 0});
        if (i == 0) Player::battleCreature = &creature;
        if (!isPlayer) Fighters::addBody(creature);
        creature.SkillController->InitPassiveSkill();
        creature.ResetHpMp();
    }

    BattleCreatureContainer& _creatures = *BattleCreatureContainer::instance;
};

void stepOfABusyFight(benchmark::State& state) {
    resetProcess();
    BusyFight fight;
    for (auto _ : state) fight.step();
    // Reported beside the time to show how busy the fight really was; a fast step with few
    // operations would mean little.
    state.counters["operations"] = fight.liveOperations();
    state.counters["projectiles"] = fight.projectiles();
}
BENCHMARK(stepOfABusyFight)->Unit(benchmark::kMicrosecond);

/// With frames, which end what the battle begins to show. Gives the memory in use, on average.
double playMinute(BusyFight& fight) {
    double bytes = 0;
    // 25 steps of 40 ms make a second, so this is one minute. Each step is matched by two moves of
    // 20 and a frame of 0.04 seconds, which keeps the three clocks together.
    constexpr int Steps = 60 * 25;
    for (int i = 0; i < Steps; ++i) {
        fight.step();
        fight.move();
        fight.move();
        Runtime::get().frame(0.04);
        // uordblks is glibc's count of the bytes now allocated. Dividing each sample by the number
        // of steps makes the sum the average.
        bytes += static_cast<double>(mallinfo2().uordblks) / Steps;
    }
    return bytes;
}
/// grown: how much more memory, in percent, it uses in its last minute than in its tenth.
void hourOfABusyFight(benchmark::State& state) {
    for (auto _ : state) {
        resetProcess();
        BusyFight fight;
        double tenth = 0, last = 0;
        for (int minute = 1; minute <= 60; ++minute) {
            last = playMinute(fight);
            // The tenth minute is the base, so that what the first minutes allocate once doesn't
            // count as growth. An average going from 100 MB to 103 MB gives 3.
            if (minute == 10) tenth = last;
        }
        state.counters["grown"] = (last / tenth - 1) * 100;
    }
}
// One pass already plays 60 * 1500 = 90'000 steps, so it isn't repeated.
BENCHMARK(hourOfABusyFight)->Unit(benchmark::kSecond)->Iterations(1);
}  // namespace
