/*
 * Measures how long the game's tables take to build, and what a battle step costs when there is
 * nobody to fight. Both benchmarks begin with rootWithTables(), which clears the process and loads
 * the tables from the application's own folder. The battle step then needs a hand-made
 * surrounding: empty player data, a stage manager, and a small scene with the objects listed in
 * its XML.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "boot/NewPlayer.h"
#include "core/ConstantDataContainer.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "platform/Files.h"
#include "platform/Runtime.h"
#include "platform/Template.h"
#include "player/UserBaseItemInventory.h"
#include "stage/CampaignDungeonManager.h"

namespace {
/// The game's tables as after a patch, and nothing that other benches left.
GameRoot& rootWithTables() {
    resetProcess();
    Files::setDataFolder(Files::appFolder());  // nothing is written
    return startWithTables();
}

void buildAllTables(benchmark::State& state) {
    GameRoot& root = rootWithTables();
    for (auto _ : state) root.ReadyFirstTable();
    // Throughput is counted against the size of the table file on disk, not against the memory
    // that the tables take.
    state.SetBytesProcessed(state.iterations() * Files::size(Files::appFolder() + "/Datas/table"));
}
BENCHMARK(buildAllTables)->Unit(benchmark::kMillisecond);

/// Two fixed steps: one moves, one fights and moves.
void emptyBattleStep(benchmark::State& state) {
    // Naming onFixedStep through a derived struct gives access to it even where it is protected.
    // The member pointer still belongs to the class that declares the method, so it can be called
    // on a plain GameManager.
    struct Open : GameManager {
        static auto step() { return &Open::onFixedStep; }
    };
    GameRoot& root = rootWithTables();
    root.userCharacterDataDic = New;
    root.userBaseItemDataDic = New;
    root.userBaseItemDataDic.add(root.ConstantDataDic.at("AdsRemoveItemIndex")->IntValue(), New);
    SceneObject& stage = SceneObject::create("stage");
    CampaignDungeonManager::Instance = &stage.add<CampaignDungeonManager>();
    const auto scene = Template::read("bench.xml", R"xml(
        <GameManager with="EffectSystem WarningLineController">
            <Source name="BGM"/>
            <Source name="VoiceAudioSource"/>
            <SceneViewer name="SceneViewerPrefab" row="true"/>
            <SleepModeController name="SleepModeWindow"/>
            <Object name="SleepModeCamera"/>
        </GameManager>)xml");
    GameManager& game = *scene->copy().get<GameManager>();
    game.AllowGameStart();
    for (auto _ : state) {
        (game.*Open::step())();
        (game.*Open::step())();
    }
}
BENCHMARK(emptyBattleStep);
}  // namespace
