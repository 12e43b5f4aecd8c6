// Plays the campaign by itself, without a display and as fast as it goes, and looks at what came of it:
//
//     campaign_hour [minutes]
#include <ctime>

#include <cstdio>

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/MonsterTierDataContainer.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StatData.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/SkillListDataContainer.h"
#include "growth/skills/SkillUIDataContainer.h"
#include "platform/Device.h"
#include "platform/Log.h"
#include "platform/Runtime.h"
#include "platform/SceneLoad.h"
#include "player/RewardManager.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"

namespace {
// Over the default 60 minutes, 300 leaves at most 3600 / 300 = 12 s of processor time.
constexpr double LeastSpeed = 300;  // times real time, on one core

/// Where the campaign goes on for a while, with a hero who has trained as much as players who come there: as
/// strong as the monsters of a tier, with skills. For the last one it is too weak.
struct Visit {
    // heroTier is a row key of MonsterTierDataContainer. Tier 1 together with chapter 2 also tells
    // main to expect deaths instead of clears.
    int chapter, dungeon, heroTier;
    std::vector<int> skills;
    int clears = 0, deaths = 0;
};
std::vector<Visit> visits = {{1, 1, 1, {1010}},
                             {1, 5, 5, {1010, 1020, 3010}},
                             {1, 10, 11, {1010, 1020, 3010}},
                             {2, 5, 17, {1020, 3010, 3020}},
                             {2, 10, 23, {1020, 3010, 3020}},
                             {2, 8, 1, {1010}}};

// Looks the creature up at each call. It must exist already, so main runs frames until it does
// before the first visit.
BattleCreature& hero() {
    return **Player::battleCreature;
}

// Only adds: a skill the hero has, or one already registered, is left as it is, so visits can
// repeat skills. Slots count from 1, thus skills[0] goes to slot 1.
void learn(const std::vector<int>& skills) {
    SkillUIDataContainer& slots = *GameRoot::instance->SkillUIManager;
    for (int slot = 1; slot <= static_cast<int>(skills.size()); ++slot) {
        const int skill = skills[slot - 1];
        if (!GameRoot::instance->SkillListDataContainer.at(skill)->HasSkill) {
            SkillListDataContainer::AddSkill(skill, 1);
        }
        if (!slots.IsSkillSlotRegisted(skill)) slots.RegistSkill(1, slot, skill, false);
    }
}
void train(int tier) {
    // Copied once, at the first call and before any raise, so the visits don't multiply each
    // other's results and the tier can go down again, as from 23 to 1.
    static const StatData untrained = *hero().CreateInfo->StatData;
    const MonsterTierData& row = *GameRoot::instance->MonsterTierDataContainer.at(tier);
    // Thousandths of the untrained value: 200 with 1500 becomes 200 * 1500 / 1000 = 300.
    const auto raise = [](StatType type, int64_t thousandths) {
        hero().CreateInfo->StatData->SetStat(type, untrained.GetStat(type) * thousandths / 1000);
    };
    raise(StatType::MaxHp, row.Attack);  // so that a fight takes as long as in the first stages
    raise(StatType::Attack, row.MaxHp);
    raise(StatType::Defence, row.Defence);
    // Comes after the last raise, or stats worked out from the old values could stay in use.
    hero().StatController->ClearCachedStat();
}

// Waits until no loading runs and the hero lives, since training needs a settled creature, then
// enters the dungeon and counts by comparing each frame with the one before.
void play(Visit& visit, double seconds) {
    const auto frame = [] { Runtime::get().frame(Time::Step); };
    while (LoadingSystem::_StartLoading || !hero().IsAlive()) frame();
    train(visit.heroTier);
    learn(visit.skills);
    CampaignDungeonManager::Instance->LoadingSystem->StartLoadingAndSetDungeon(visit.chapter, visit.dungeon,
                                                                               false, false);
    // Both start as true, so a loading screen already up in the first frame, from the request
    // above, is not taken for a clear.
    bool wasLoading = true, wasAlive = true;
    // The time starts here, so the wait for the earlier loading comes on top of it.
    for (const double end = Time::now() + seconds; Time::now() < end;) {
        frame();
        const bool isLoading = LoadingSystem::_StartLoading, isAlive = hero().IsAlive();
        if (wasAlive && !isAlive) ++visit.deaths;
        // A clear is a loading that begins while the hero lives; one that begins with a dead hero
        // is no clear. Only the change counts, so a loading of many frames adds one.
        if (!wasLoading && isLoading && isAlive) ++visit.clears;
        wasLoading = isLoading;
        wasAlive = isAlive;
    }
}

bool check(bool isRight, const char* what) {
    if (!isRight) std::printf("WRONG: %s\n", what);
    return isRight;
}
}  // namespace

int main(int count, char** texts) {
    // With 60 minutes and six visits, each visit gets 60 * 60 / 6 = 600 s of game time.
    const double minutes = count > 1 ? readFloat(texts[1]) : 60;
    setLogReader([](LogLevel level, std::string_view text) {
        if (level == LogLevel::Error) std::printf("%.*s\n", static_cast<int>(text.size()), text.data());
    });
    // Processor time, not time on the wall, so waiting for other programs doesn't make the run
    // look slow. It includes loading the scene.
    const std::clock_t start = std::clock();
    loadScene("RezurUzo");
    while (!*Player::battleCreature) Runtime::get().frame(Time::Step);
    int64_t memoryAtFirst = 0;
    for (Visit& visit : visits) {
        play(visit, minutes * 60 / static_cast<double>(visits.size()));
        std::printf("%d-%d: %d clears, %d deaths\n", visit.chapter, visit.dungeon, visit.clears,
                    visit.deaths);
        // Zero means not measured yet, so this keeps the value after the first visit, to compare
        // with the one at the end.
        if (!memoryAtFirst) memoryAtFirst = Device::usedMemory();
    }
    // Game seconds per processor second: 3600 s played in 9 s give 400.
    const double speed = minutes * 60 * CLOCKS_PER_SEC / static_cast<double>(std::clock() - start);
    std::printf("%lld monsters, %s gold, %.0f times real time, %lld MB, %lld MB after the first stage\n",
                static_cast<long long>(*RewardManager::MonsterKillCount),
                RewardManager::GoldReward->toText().c_str(), speed,
                static_cast<long long>(Device::usedMemory() >> 20),
                static_cast<long long>(memoryAtFirst >> 20));

    // check returns its condition and &= evaluates both sides, so a first failure doesn't hide the
    // later ones.
    bool isRight = check(failureCount() == 0, "callbacks failed");
    for (const Visit& visit : visits) {
        // Only the last visit matches: the first has tier 1 too, but in chapter 1, where it must
        // clear.
        isRight &= visit.heroTier == 1 && visit.chapter == 2
                       ? check(visit.deaths > 0, "a weak hero did not fall")
                       : check(visit.clears > 0, "no stage was cleared");
    }
    isRight &= check(!RewardManager::GoldReward->isZero() && !RewardManager::ItemRewardList->isEmpty(),
                     "no rewards came");
    isRight &= check(speed >= LeastSpeed, "too slow");
    return isRight ? 0 : 1;
}
