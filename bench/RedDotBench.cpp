/*
 * Measures the search for what deserves a red dot on the main screen, once in its regular form and
 * once as a forced refresh. dotsOfAnOldPlayer() prepares the worst case: it resets the process,
 * loads the tables, fills the player's collections, and sets the window and the timer that are
 * otherwise reached through statics. It then builds a RedDotManager from generated XML. Both
 * benchmarks call it before their loop, so none of this is timed.
 */
#include <benchmark/benchmark.h>

#include "boot/NewPlayer.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "growth/equipment/AccessoryData.h"
#include "growth/equipment/EquipWindow.h"
#include "growth/equipment/WeaponData.h"
#include "growth/equipment/WeaponDataComponent.h"
#include "growth/skills/SkillListData.h"
#include "platform/Files.h"
#include "platform/Runtime.h"
#include "platform/Template.h"
#include "player/BaseItemDataContainer.h"
#include "player/RedDotManager.h"
#include "shop/BattlePassData.h"

namespace {
/// The main screen's dots of a player with as much of everything as the game will have, for whom nothing
/// waits: no rule may end early.
RedDotManager& dotsOfAnOldPlayer() {
    resetProcess();
    Files::setDataFolder(Files::appFolder());  // nothing is written
    GameRoot& root = startWithTables();
    root.userBaseItemDataDic = BaseItemDataContainer::SetUpUserBaseItemDataDic(New);
    for (int i = 0; i < 300; ++i) root.SkillListDataContainer.obtain(i, New);
    for (int i = 0; i < 100; ++i) root.AccessoryDataContainer.obtain(i, New);
    for (int i = 0; i < 800; ++i) {
        Shared<BattlePassDictionaryData> step = New;
        step->CurrentData = New;
        // Odd steps are Event and even ones Daily, 400 of each. The text here and the type in the
        // key below follow the same test and have to agree.
        step->CurrentData->PassType = i % 2 ? "Event" : "Daily";
        root.BattlePassDataContainer.add({i % 2 ? BattlePassType::Event : BattlePassType::Daily, i}, step);
    }
    EquipWindow::Instance = &SceneObject::create("window").add<EquipWindow>();
    for (int i = 0; i < 100; ++i) {
        auto& card = SceneObject::create("card").add<WeaponDataComponent>();
        card.WeaponData = New;
        EquipWindow::Instance->weaponComponentList.add(&card);
    }
    GameManager::MainTimer = New;
    GameManager::MainTimer->Set(3000);
    std::string text = "<RedDotManager>";
    // Makes one inactive object for each reference that RedDotManager declares, under the name it
    // is looked for. A reference added to the class later needs no change here.
    for (const auto& reference : ComponentType::of<RedDotManager>().references()) {
        text += "<Object name=\"" + reference.name + "\" active=\"false\"/>";
    }
    return *Template::read("bench.xml", text + "</RedDotManager>")->copy().get<RedDotManager>();
}

/// Every five seconds.
void lookForDots(benchmark::State& state) {
    // The library may call this function several times to find its iteration count, and each call
    // starts from a freshly built player.
    RedDotManager& dots = dotsOfAnOldPlayer();
    for (auto _ : state) dots.ActiveRedDotObject();
}
BENCHMARK(lookForDots)->Unit(benchmark::kMicrosecond);

/// Whenever a window closes.
void refreshDots(benchmark::State& state) {
    RedDotManager& dots = dotsOfAnOldPlayer();
    for (auto _ : state) dots.ForceRefreshRedDot();
}
BENCHMARK(refreshDots)->Unit(benchmark::kMicrosecond);
}  // namespace
