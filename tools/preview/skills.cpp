// Shows skills as they are played in a fight: some rows of moments for each. Monsters use theirs, the hero
// all others.
//
//     preview_skills TO.png [--stage 1-3] [--seconds 1.6] [--rows 2] SKILL ...
#include <algorithm>
#include <iostream>

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/CreatureData.h"
#include "battle/Player.h"
#include "battle/SkillUseResult.h"
#include "core/GameRoot.h"
#include "core/base/Text.h"
#include "pack/Picture.h"
#include "platform/Camera.h"
#include "platform/GameWindow.h"
#include "platform/GlDevice.h"
#include "platform/Runtime.h"
#include "platform/SceneLoad.h"
#include "platform/SceneObject.h"
#include "skill/AutoBehavior.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillController.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/LoadingSystem.h"

namespace {
constexpr Vec2 Window{540, 960};
constexpr int Width = 440, Height = 360;  // what is shown around the hero
constexpr int Columns = 4;

BattleCreature& hero() {
    return **Player::battleCreature;
}
// Runs whole frames until the clock reaches the moment, so it may end up to a step late; a moment
// already past runs none.
void playTo(double moment) {
    while (Time::now() < moment) Runtime::get().frame(Time::Step);
}

/// The creatures of the table whose skill it is.
List<int> ownersOf(int skill) {
    List<int> owners = New;
    for (const auto& [index, creature] : GameRoot::instance->CreatureDataContainer) {
        if (creature->GetSkillIndexList(true, true).contains(skill)) owners.add(index);
    }
    // Empty when no creature has the skill, which use() takes to mean that a player has to show
    // it.
    return owners;
}

Vec2 pixelOf(const BattleCreature& creature) {
    return Camera::viewOf(Layer::Scene).toPixel(creature.object().worldPosition().xy());
}
bool isSeen(const BattleCreature& creature) {
    const Vec2 pixel = pixelOf(creature);
    return pixel.x > 0 && pixel.x < Window.x && pixel.y > 0 && pixel.y < Window.y;
}

/// Waits for a moment in which somebody can use the skill.
Ref<BattleCreature> use(int skill) {
    const List<int> owners = ownersOf(skill);
    // The step in the loop's head runs after every continue too, so each vain round lets 0.1 s of
    // the fight pass; without it the clock would stand still and the 60 s would never run out.
    for (const double patience = Time::now() + 60; Time::now() < patience; playTo(Time::now() + 0.1)) {
        if (LoadingSystem::_StartLoading || !hero().IsAlive()) continue;
        hero().ResetHpMp();
        for (const auto& user : BattleCreatureContainer::instance->GetAliveCreatures(New)) {
            // A skill with owners is left to them, even if the hero could use it too.
            if (owners.isEmpty() ? !user->IsPlayer(false) : !owners.contains(user->CreatureData->Index))
                continue;
            if (!isSeen(*user)) continue;
            user->ResetHpMp();
            if (user->SkillController->UseSkillByIndex(skill, false, false) == SkillUseResult::Success)
                return user;
        }
    }
    fail("no chance to use " + toText(skill) + " in this stage");
}

void copyInto(Picture& sheet, const GlDevice::Picture& shot, Vec2 middle, int place) {
    const int column = place % Columns, row = place / Columns;
    // The clamps keep the cutout inside the shot, which must be at least Width by Height. In a
    // shot 540 wide, x 270 gives left 50, and x 500 gives 100 instead of 280.
    const int left = std::clamp(static_cast<int>(middle.x) - Width / 2, 0, shot.width - Width);
    // Rows of the shot count from the top but y from the bottom, so y is turned round; the
    // creature stands two thirds down the cutout. With height 960 and y 480 it starts at row 240.
    const int top =
        std::clamp(shot.height - static_cast<int>(middle.y) - Height * 2 / 3, 0, shot.height - Height);
    for (int y = 0; y < Height; ++y) {
        std::copy_n(&shot.rgba[(size_t(top + y) * shot.width + left) * 4], Width * 4,
                    &sheet.rgba[(size_t(row * Height + y) * sheet.width + column * Width) * 4]);
    }
}

void preview(const std::string& to, const std::vector<int>& skills, double seconds, int rows) {
    GameWindow window({Window, false});
    loadScene("RezurUzo");
    while (!*Player::battleCreature) playTo(Time::now() + 1);
    AutoBehavior::isAuto = false;
    playTo(Time::now() + 8);  // until both have had their say
    Picture sheet;
    sheet.width = Width * Columns;
    sheet.height = Height * rows * static_cast<int>(skills.size());
    sheet.rgba.resize(size_t(sheet.width) * sheet.height * 4);
    // Runs on across the skills: each fills exactly rows times Columns cells, so the next begins
    // on a new row.
    int place = 0;
    for (const int skill : skills) {
        const Ref<BattleCreature> user = use(skill);
        Vec2 middle;
        // The clock starts once the skill has been accepted. With 1.6 s and 2 rows the pause is
        // 0.2 s, and the half step below puts the shots at 0.1, 0.3 and so on up to 1.5 s.
        const double start = Time::now(), pause = seconds / (rows * Columns);
        for (int i = 0; i < rows * Columns; ++i) {
            playTo(start + pause * (i + 0.5));
            // Once the user is gone, its last place is kept for the remaining shots.
            if (user) middle = pixelOf(*user);
            copyInto(sheet, GlDevice::get()->readWindow(), middle, place++);
        }
    }
    writePng(sheet, to);
}
}  // namespace

int main(int count, char** texts) try {
    std::vector<int> skills;
    double seconds = 1.6;
    int rows = 2;
    for (int i = 2; i < count; ++i) {
        const std::string word = texts[i];
        if (word == "--stage" && i + 1 < count) {
            const auto stage = split(texts[++i], "-");
            CampaignDungeonManager::FirstStage = {readInt(stage.at(0)), readInt(stage.at(1))};
        } else if (word == "--seconds" && i + 1 < count) {
            seconds = readFloat(texts[++i]);
        } else if (word == "--rows" && i + 1 < count) {
            rows = readInt(texts[++i]);
        } else {
            skills.push_back(readInt(word));
        }
    }
    // Skills are read from the third word on, so having one also guarantees that texts[1], the
    // picture's path, was given.
    if (skills.empty()) fail("preview_skills TO.png [--stage 1-3] [--seconds 1.6] [--rows 2] SKILL ...");
    preview(texts[1], skills, seconds, rows);
    return 0;
} catch (const std::exception& failure) {
    std::cerr << failure.what() << std::endl;
    return 1;
}
