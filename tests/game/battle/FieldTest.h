/*
 * Sets up a field that is close to the game's own: packed assets, a new player's data, a fresh
 * main timer, and a Player object with a template for companions. The assets and the player's data
 * come before the template, since the hero is built from them. Tests then change the hero's stats
 * or add monsters from camp rows.
 */
#pragma once
#include "../GameTest.h"
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/Enemy.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StatData.h"
#include "battle/TransformController.h"
#include "boot/NewPlayer.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "platform/Template.h"
#include "stage/DungeonCampDataContainer.h"

/// A new player's hero on the field, with the game's tables and models, and no stage around it.
class FieldTest : public GameTest {
protected:
    FieldTest() {
        linkPackedAssets();
        startAsNewPlayer();
        GameManager::MainTimer = make<Timer>();
        Template::read("FieldTest.xml", R"(
            <Object>
                <Player with="BattleCreature" FriendCreatureTemplate="Companion"/>
                <FriendCreature name="Companion" row="true" with="BattleCreature"/>
            </Object>)")
            ->copy();
        player().SetPlayerMoveBoundary({100, 100}, {20, 20});
        // One frame lets the new objects start before a test uses them.
        frame();
    }

    static Player& player() { return **Player::Instance; }
    static BattleCreature& hero() { return **Player::battleCreature; }

    static void setHeroStat(StatType type, int64_t value) {
        hero().CreateInfo->StatData->SetStat(type, value);
        // The stat is cached, so a changed value would go unseen without this.
        hero().StatController->MakeStatDirty(type);
    }

    static Shared<CampCreatureInfoData> campRow(int creature) {
        const Shared<CampCreatureInfoData> row = New;
        row->Index = 7;
        row->CreatureIndex = creature;
        // 1000 is the natural size, as scales are in thousandths.
        row->CreatureScale = 1000;
        return row;
    }
    static Enemy& addMonster(const Shared<CampCreatureInfoData>& row = campRow(101),
                             const Ref<BattleCreature>& summoner = nullptr) {
        Enemy& monster = SceneObject::create("monster").add<Enemy>();
        monster.Init(row, false, summoner);
        // Puts the model on at once, so that a test can ask for motions without waiting for a
        // frame.
        monster.battleCreature->ApplyModel("", "");
        return monster;
    }
};
