// How a stage begins.
#include "stage/CampaignDungeonManager.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Enemy.h"
#include "battle/FriendCreature.h"
#include "battle/Player.h"
#include "battle/TransformController.h"
#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/EnumParser.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Timer.h"
#include "core/base/Numbers.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/UIMoonController.h"
#include "net/ActionManager.h"
#include "net/ChattingPanel.h"
#include "platform/Label.h"
#include "platform/Log.h"
#include "platform/Model.h"
#include "platform/SceneObject.h"
#include "player/CharData.h"
#include "presentation/BattleFieldMapController.h"
#include "presentation/CameraController.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillController.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/FixedCampPositionDataContainer.h"
#include "stage/LoadingSystem.h"
#include "stage/SpawnCamp.h"
#include "ui/CenterMessage.h"
#include "ui/ChainOpenWindowManager.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIBattleDefineController.h"
#include "ui/UIManager.h"

COMPONENT(CampaignDungeonManager);

using Utility::Vector3;

void CampaignDungeonManager::describe(ComponentType& type) {
    type.REFERENCES(EnemyPool, enemy, Camp);
    type.OPTIONAL(BackGround, MonsterModelPool, CampMarker);
    type.OPERATIONS(ExitInstanceDungeon);
}

void CampaignDungeonManager::onCreated() {
    Instance = this;
    // The leading :: is needed because the member LoadingSystem hides the class of the same name
    // in here.
    LoadingSystem = object().get<::LoadingSystem>();
}

void CampaignDungeonManager::onStarted() {
    const auto [chapter, dungeon] = *FirstStage;
    // The first stage goes through the loading system rather than straight to StartStage; without
    // that component no stage is begun here.
    if (LoadingSystem) LoadingSystem->StartLoadingAndSetDungeon(chapter, dungeon, false, false);
    if (const Ref<GameManager> game = GameManager::Instance)
        CameraController = get<::CameraController>(*game);
    // A key that is not in the table gives 1, the value both fields start with.
    const auto constant = [](const char* key) {
        const auto* found = GameRoot::instance->ConstantDataDic.find(key);
        return found ? readFloat((*found)->Value) : 1;
    };
    OrdealRespawnSpeed = constant("OrdealRespawnSpeed");
    OrdealSightRatio = constant("OrdealSightRatio");
}

// ---- The start

void CampaignDungeonManager::StartStage(int chapterIndex, int dungeonIndex, bool DontStart) {
    // Lowered before the set-up, because a battle ends once and the flag may still be up from the
    // stage before.
    _isEnded = false;
    // Whatever goes wrong, the loading screen must come to its end.
    guarded("the start of a stage", [&] { SetUpStage(chapterIndex, dungeonIndex, DontStart); });
    // The early returns of SetUpStage leave only the lambda above, so this line runs after them
    // too.
    CompleteSetDungeon = true;
}

// Each step builds on the ones before: the indices find the row, the row gives the mode, the
// places and the rules, and the camps need all of these. A return on the way keeps what was set up
// to that point.
void CampaignDungeonManager::SetUpStage(int chapterIndex, int dungeonIndex, bool DontStart) {
    // The pair counts only if both numbers are set: (3, 0) changes nothing. With stage 2-5
    // present, (0, 0) starts 2-5 again; with no stage yet, the two lines below make it 1-1.
    if (chapterIndex != 0 && dungeonIndex != 0) {
        GameManager::CurrentChapter = chapterIndex;
        GameManager::CurrentDungeon = dungeonIndex;
    }
    if (GameManager::CurrentChapter == 0) GameManager::CurrentChapter = 1;
    if (GameManager::CurrentDungeon == 0) GameManager::CurrentDungeon = 1;
    _ChapterIndex = GameManager::CurrentChapter;
    _DungeonIndex = GameManager::CurrentDungeon;

    GameRoot& root = *GameRoot::instance;
    const auto stage = root.CampaignDungeonDataContainer.get(std::pair(_ChapterIndex, _DungeonIndex));
    const auto battleType = stage ? enumNamed<BattleType>(stage->BattleType) : std::nullopt;
    const auto respawnType = stage ? enumNamed<DungeonRespawnType>(stage->RespawnType) : std::nullopt;
    // A missing row and an unknown name of a mode both stop here, before the row, the mode and the
    // respawn type of the stage before are replaced.
    if (!battleType || !respawnType) return DebugLog::LogWarning("CampaignDungeonData Null");
    CampaignDungeonData = stage;
    if (const Ref<GameManager> game = GameManager::Instance) game->ChangeBGM(stage->Bgm);
    CurrentBattleType = *battleType;
    RespawnType = *respawnType;
    // Both calls read CurrentBattleType, so they must follow its assignment.
    ApplyModeUI();
    EnterMode();

    // A stage that names no row of places uses row 1.
    const int slotRow = stage->CampPositionIndex == 0 ? 1 : stage->CampPositionIndex;
    FixedCampPositionData = root.FixedCampPositionDataContainer.get(slotRow);
    if (!FixedCampPositionData) return DebugLog::LogWarning("FixedCampData Null");
    const auto& places = FixedCampPositionData->CampPositionData;
    // The places of row 1 come from the markers that fit the field, so they have to be worked out
    // again when the field size changes. Other rows keep their places unless they have none.
    const bool isAnotherField = slotRow == 1 && stage->FieldMapSize != LastField;
    if (!places || places.isEmpty() || isAnotherField) SetDefaultPositionData();
    // Stored only after the comparison above, which would otherwise never see a change.
    LastField = stage->FieldMapSize;

    const auto& rules = root.BattleDefineDataContainer;
    const auto* own = rules.find(stage->BattleDefineCode);
    // An unknown code falls back on the rules of "Campaign". The choice is also written to the
    // row, so whoever holds the row reads the same rules.
    BattleDefineData = own ? *own : rules.at("Campaign");
    stage->BattleDefineData = BattleDefineData;
    const Ref<UIManager> ui = UIManager::Instance;
    if (ui && ui->BattleDefineUI) ui->BattleDefineUI->SetUpUI(BattleDefineData->E_BattleUI());

    ShowField();
    ApplyStageUI();
    // Without a list of camps the start stops here: the boss camera, StartTime and the report to
    // the server side are not reached.
    if (!CreateStageCamps()) return;

    const auto bosses = BattleCreatureContainer::instance->GetAllBossCreatures();
    // With several bosses, the camera takes the first of the list.
    if (BattleDefineData->AddBossToCamera && !bosses.isEmpty() && CameraController) {
        CameraController->SetBossCamera(bosses[0]->ModelPrefab, BattleDefineData->BossOffset);
    }
    if (ui && ui->DungeonCreatureCounter) {
        // The parent is switched, so that whatever surrounds the counter comes and goes with it.
        ui->DungeonCreatureCounter->object().parent()->setActive(BattleDefineData->DungeonCreatureCounter);
    }
    GameManager::WaveEnd = DontStart;
    if (const Ref<Player> player = Player::Instance) player->InCutScene = false;
    // Taken after the camps are made, so the time spent on the set-up does not count as battle
    // time.
    StartTime = GameManager::MainTimer->GetCurrentTimeMs();

    using enum BattleType;
    constexpr BattleType Announced[] = {Abyss, StarTower, ChapterOrdeal, JewelMine, Lab};
    // Modes outside this list, Campaign among them, begin without this action.
    if (std::find(std::begin(Announced), std::end(Announced), CurrentBattleType) != std::end(Announced)) {
        ActionManager::instance->PlayAction_StartBattle(_ChapterIndex, _DungeonIndex, -1, -1, -1);
    }
    if (ui && ui->UIMoon) ui->UIMoon->UpdateMoonActive();
}

// Takes the exit button as the sign of a stage that can be left: while it is active, the chat
// button is hidden, and an open chat panel is closed, as it would otherwise stay up without its
// button.
void CampaignDungeonManager::ApplyModeUI() {
    const Ref<UIManager> ui = UIManager::Instance;
    if (!ui) return;
    const bool canExit = ui->ExitDungeonButton && ui->ExitDungeonButton->isActive();
    ui->ShowParts(!canExit, &UIManager::ChatButton);
    if (canExit && ui->chattingPanel && ui->chattingPanel->GetPanelActiveSelf()) {
        ui->chattingPanel->ClosePanel();
    }
    // This compares the order of the enumerators: modes declared before Cave have presets. Where a
    // new mode is inserted in BattleType therefore decides what it gets.
    const bool hasPresets = CurrentBattleType < BattleType::Cave;
    ui->PresetListChangeActive(hasPresets);
    ui->PresetLockButtonChangeActive(hasPresets);
    ui->EquipSkillManyButtonChangeActive(CurrentBattleType == BattleType::Campaign);
}

void CampaignDungeonManager::EnterMode() {
    if (CurrentBattleType == BattleType::Campaign) {
        // Chapter 3, dungeon 7 is stored as "3|7".
        GameRoot::instance->SetCharDataValue(CharData::LastCampaign,
                                             toText(_ChapterIndex) + "|" + toText(_DungeonIndex));
        if (const Ref<GameManager> game = GameManager::Instance) {
            game->GetChainOpenInstance().StartOpenReturnLobbyWindows();
        }
        // Campaign stages leave here, so cooltimes and reserved skills carry over from one stage
        // to the next; the other modes start afresh below.
        return;
    }
    const Ref<Player> player = Player::Instance;
    if (!player) return;
    player->AttackCount = 10'000;
    SkillController& skills = *(*Player::battleCreature)->SkillController;
    skills.CoolTimeManager->ResetCooltimeTimer();
    skills.ClearReservedSkill();
    // The companion is optional and is treated differently: its automatic skills begin with an
    // initial cooltime, while the hero loses the reserved skill instead.
    if (player->FriendCreature) {
        SkillController& companion = *player->FriendCreature->battleCreature->SkillController;
        companion.CoolTimeManager->ResetCooltimeTimer();
        companion.BeginAutoSkillInitialCooltime();
    }
}

// Needs CampaignDungeonData to be set. The background, the camera and the player are each skipped
// when absent, so a scene without one of them still gets the rest.
void CampaignDungeonManager::ShowField() {
    if (BackGround) {
        BackGround->SetFieldMapImage(CampaignDungeonData);
        BackGround->SetFilterTexture(CampaignDungeonData);
    }
    if (CameraController) CameraController->SetCameraBoundaries(CampaignDungeonData);
    if (const Ref<Player> player = Player::Instance) {
        player->SetPlayerMoveBoundary(CampaignDungeonData->FieldMapSize,
                                      CampaignDungeonData->PlayerMoveBoundary);
    }
}

void CampaignDungeonManager::ApplyStageUI() {
    const Ref<UIManager> ui = UIManager::Instance;
    if (!ui || !ui->DungeonName) return;
    // The key for chapter 3, dungeon 7 is DUNGEON_NAME_3_7.
    LocalizationTextManager::instance->SetUpText(
        ui->DungeonName, "DUNGEON_NAME_" + toText(_ChapterIndex) + "_" + toText(_DungeonIndex));
}

bool CampaignDungeonManager::CreateStageCamps() {
    const Dictionary<int, int> camps = CheckCampIndex(*CampaignDungeonData);
    // A reference into the row: the "None" written below stays there, so a later start with the
    // same row does not warn again.
    std::string& type = CampaignDungeonData->CampPositionType;
    if (type.empty()) {
        type = "None";
        DebugLog::LogWarning("CampPositionType Null  Chap/Dun =" + toText(_ChapterIndex) + " / " +
                             toText(_DungeonIndex));
    }
    // Null means that the row has no list of camps at all. An empty list gives an empty dictionary
    // instead.
    if (!camps) return false;
    CreateCamp(EnumParser::Parse<CampPoistionType>(type), camps, FixedCampPositionData->CampPositionData,
               false, nullptr, 0);
    return true;
}

Dictionary<int, int> CampaignDungeonManager::CheckCampIndex(const ::CampaignDungeonData& row) {
    if (!row.CampIndex) {
        if (row.DungeonIndex != 0) CenterMessage::Open("캠프 정보가 없습니다.", 3);
        return nullptr;
    }
    const List<int>& camps = *row.CampIndex;
    if (camps.isEmpty()) DebugLog::LogWarning("Camp Index Null");
    Dictionary<int, int> copies = New;
    for (int i = 0; i < camps.count(); ++i) {
        // A camp beyond the end of CampCount gets 0 copies: camps {11, 12} with counts {2} give 11
        // two copies and 12 none, with a warning for 12.
        const int count = i < row.CampCount.count() ? row.CampCount[i] : 0;
        if (count == 0) DebugLog::LogWarning("CampCount Is Zero");
        if (copies.contains(camps[i])) {
            DebugLog::LogWarning("CampaignDungeonTable: the camp " + toText(camps[i]) + " is named twice");
        }
        copies.obtain(camps[i], count);
    }
    return copies;
}

// Turns the scene's markers into places for the present field. CampaignDungeonData and
// FixedCampPositionData must be set before.
const CampaignDungeonManager::Slots& CampaignDungeonManager::SetDefaultPositionData() {
    constexpr float Rim = 3;
    const auto& size = CampaignDungeonData->FieldMapSize;
    List<Vec3> places = New;
    for (const auto& marker : CampMarker) {
        const Vec3 place = marker->position();
        // The size is measured from the centre to the edge. For a size of 20 by 15, x must lie
        // strictly between -17 and 17 and y between -12 and 12; a marker at exactly 17 is dropped.
        const bool isInside = std::abs(place.x) < static_cast<float>(size[0]) - Rim &&
                              std::abs(place.y) < static_cast<float>(size[1]) - Rim;
        if (isInside && !places.contains(place)) places.add(place);
    }
    return FixedCampPositionData->ParseCampPositionByDefault(places);
}

// ---- Where creatures stand

void CampaignDungeonManager::InitPlayerPosition() {
    const Ref<BattleCreature> hero = Player::battleCreature;
    if (!hero) return;
    const auto place = [](BattleCreature& creature, Vector3 position) {
        creature.TransformController->SetPositionInternal(position, false);
        creature.TransformController->SetDirection(Vector3::right);
    };
    // The hero goes first, since the companion's place is taken from the hero's new position: 1000
    // to the right, which is one unit.
    place(*hero, Vector3(HeroStart()));
    Player& player = **Player::Instance;
    if (player.FriendCreature) {
        BattleCreature& companion = *player.FriendCreature->battleCreature;
        place(companion, hero->TransformController->Position + Vector3(1000, 0, 0));
        if (!companion.IsAlive()) companion.ResetHpMp();  // nothing else would raise it
    }
    player.ReleaseStick();
    for (const auto& camp : CampObject) {
        // Active camps forget the fight and go back to their places, as the hero no longer stands
        // where they were chasing.
        if (!camp->object().isActive()) continue;
        camp->CampAttacked = false;
        camp->CampChasing = false;
        camp->ResetPosition();
    }
    // The hero is always refilled, the companion only if dead.
    hero->ResetHpMp();
    if (hero->CreatureSkeletonAnimation) hero->CreatureSkeletonAnimation->play(9, "Wing", true);
}

Vec3 CampaignDungeonManager::HeroStart() const {
    // Without a stage or a start position this is the origin. A list that is not empty must hold
    // two numbers.
    if (!CampaignDungeonData || CampaignDungeonData->PlayerSpawnPosition.isEmpty()) return {};
    const List<float>& start = CampaignDungeonData->PlayerSpawnPosition;
    return {start[0], start[1]};
}

// Holds x and y within the player's boundaries and leaves the rest alone. A position on the edge
// comes back unchanged, so IsInFieldMapBoundary counts it as inside.
Vector3 CampaignDungeonManager::GetValidPosition(Vector3 position) {
    // Positions are in thousandths of a unit, the boundaries in units. With BoundaryX2 at -5 and
    // BoundaryX1 at 5, an x of 7200 becomes 5000 and -6000 becomes -5000.
    const auto held = [](int64_t value, float least, float most) {
        return std::max(std::min(value, toLong(most * 1000)), toLong(least * 1000));
    };
    position.x = held(position.x, Player::BoundaryX2, Player::BoundaryX1);
    position.y = held(position.y, Player::BoundaryY2, Player::BoundaryY1);
    return position;
}
