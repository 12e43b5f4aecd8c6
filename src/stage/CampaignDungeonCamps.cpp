// The camps of a stage: where they stand, when they come back, and what their end means.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Enemy.h"
#include "battle/FriendCreature.h"
#include "battle/Player.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "core/Timer.h"
#include "core/base/Numbers.h"
#include "platform/CameraRig.h"
#include "platform/SceneObject.h"
#include "presentation/CameraController.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/DungeonCampDataContainer.h"
#include "stage/FixedCampPositionDataContainer.h"
#include "stage/SpawnCamp.h"
#include "ui/UIManager.h"

using Utility::Vector3;

// ---- Places

void CampaignDungeonManager::CreateCamp(CampPoistionType campPoistionType,
                                        const Dictionary<int, int>& dictionary, const Slots& campPositionData,
                                        bool isSpawned, const Ref<BattleCreature>& summoner, int forcedTier) {
    // Stored for later too: RespawnCamp draws new places from it long after this call.
    CampPositionData = campPositionData;
    // Emptied even when no camps follow. Its size is the limit that RespawnCamp keeps to.
    CampObject.clear();
    if (campPoistionType == CampPoistionType::None) return;
    const bool isRandom = campPoistionType == CampPoistionType::Random;
    if (isRandom && !HasUsablePlace()) DebugLog::LogWarning("캠프 포지션 데이터가 없음");

    const int places = CampPositionData ? CampPositionData.count() : 0;
    int used = 0;
    for (const auto& [index, copies] : dictionary) {
        const auto row = GameRoot::instance->DungeonCampDataContainer.at(index);
        const bool isForced = !row->ForcedCampPosition.isEmpty();
        // Without a position list, random mode skips even camps with a forced place. With a list
        // that holds no usable slot, the forced ones still go ahead.
        if (isRandom && (!CampPositionData || (!isForced && !HasUsablePlace()))) continue;
        for (int copy = 0; copy < copies; ++copy) {
            const Ref<SpawnCamp> camp = AddCamp(nullptr);
            camp->CampIndex = index;
            camp->DungeonCampData = row;
            camp->campaignDungeonData = CampaignDungeonData;
            // In a delayed row every second copy waits: of four copies, the second and the fourth.
            // A single copy waits as well.
            camp->IsStartDelayedCamp = row->IsDelayed() && (copy % 2 == 1 || copies == 1);
            // Marks a camp that holds no random place; PlaceAtRandom replaces it with the index of
            // the slot.
            camp->PositionIndex = -1;
            if (isForced) {
                PlaceAsForced(*camp);
            } else if (isRandom) {
                PlaceAtRandom(*camp);
            } else if (const auto slot = used < places ? CampPositionData[used] : nullptr) {
                camp->object().setPosition(slot->Position);
            } else {
                // The camp is still started, at the position its object already has.
                DebugLog::LogError(toText(index) + "campindex");
            }
            // With fixed places a forced camp uses up its slot too: with slots A, B, C and a
            // forced second camp, the third camp gets C. In random mode a forced camp doesn't
            // count.
            if (!isRandom || !isForced) ++used;

            camp->InitStage(isSpawned, summoner, forcedTier);
            CampObject.add(camp);
            SpawnedCampList.add(camp);
            // Tested after the camp has started: with three places, the fourth camp exists before
            // the warning. The break ends the copies of this index, not the outer loop.
            if (used <= places) continue;
            DebugLog::LogWarning("Too Much Camp Count => CampPosition Data null 캠프 위치 숫자가" +
                                 toText(used) + "개라서 부족함");
            break;
        }
    }
    // A second pass, so that both lists already hold the new camps when the first delay is set.
    for (const auto& camp : CampObject) {
        if (camp->IsStartDelayedCamp) camp->SetFirstRespawnDelay();
    }
}

bool CampaignDungeonManager::HasUsablePlace() const {
    // Slots can be null, so a list that isn't empty may still offer no place.
    return CampPositionData && CampPositionData.find([](const auto& slot) { return bool(slot); });
}
void CampaignDungeonManager::PlaceAsForced(SpawnCamp& camp) {
    // Needs at least two numbers; a row without a forced place must not get here.
    const List<float>& point = camp.DungeonCampData->ForcedCampPosition;
    camp.object().setPosition({point[0], point[1]});
}
void CampaignDungeonManager::PlaceAtRandom(SpawnCamp& camp) {
    // Draws among the slots whose index isn't taken: with slots 1, 2, 3 and 2 taken, it chooses
    // between 1 and 3. Callers check HasUsablePlace first, as without a usable slot there would be
    // nothing to draw from.
    Slots usable = New, free = New;
    for (const auto& slot : CampPositionData) {
        if (!slot) continue;
        usable.add(slot);
        if (!SaveRandomNum.contains(slot->index)) free.add(slot);
    }
    if (free.isEmpty()) {
        DebugLog::LogError(toText(SaveRandomNum.count()) + "saved-camp" + toText(CampPositionData.count()));
        // When all places are taken, two camps may share one rather than a camp having none.
        free = usable;
    }
    const auto slot = free[Probability::RandomRange(0, free.count() - 1)];
    camp.object().setPosition(slot->Position);
    camp.PositionIndex = slot->index;
    // The place stays taken until CheckCampSpawnType releases this index or the whole record is
    // cleared.
    SaveRandomNum.add(slot->index);
}

// ---- Pools

Ref<SpawnCamp> CampaignDungeonManager::AddCamp(const Ref<SpawnCamp>& respawnCamp) {
    // A camp that comes back is passed in and keeps its identity; null asks for one from the pool,
    // or a new copy if the pool has none to spare.
    Ref<SpawnCamp> camp = respawnCamp;
    if (!camp) {
        // Those that wait to come back are idle too.
        const auto* idle =
            campQueue.find([this](const Ref<SpawnCamp>& each) { return !respawnTimerList.contains(each); });
        camp = idle ? *idle : Ref<SpawnCamp>(&Camp.copy(&object()));
    }
    // Out of the queue while in use, so that no other call can take it and ReturnCamp will accept
    // it later.
    campQueue.remove(camp);
    camp->object().setParent(&object());
    camp->object().setActive(true);
    return camp;
}
void CampaignDungeonManager::ReturnCamp(const Ref<SpawnCamp>& camp) {
    // A camp queued twice could be handed out for two places at once.
    if (campQueue.contains(camp)) return DebugLog::LogWarning("이미 큐에있는 캠프가 리턴됨 이상함");
    camp->object().setParent(&object());
    camp->object().setActive(false);
    campQueue.add(camp);
}

Ref<Enemy> CampaignDungeonManager::AddEnemy() {
    // A body that is still being buried cannot begin another life.
    const auto* idle = enemyQueue.find([](const Ref<Enemy>& each) {
        return !BattleCreatureContainer::instance->IsLeaving(each->battleCreature);
    });
    const Ref<Enemy> body = idle ? *idle : Ref<Enemy>(&enemy.copy(EnemyPool.get()));
    enemyQueue.remove(body);
    body->object().setParent(EnemyPool.get());
    body->object().setActive(true);
    return body;
}
// Takes a fallen enemy off the field: its object goes back to the pool, the camera lets go of it,
// and its creature leaves the container. AddEnemy may reuse the body once IsLeaving no longer
// holds for that creature.
void CampaignDungeonManager::ReturnEnemy(const Ref<Enemy>& enemy) {
    const Vec3 place = enemy->object().worldPosition();
    enemy->object().setParent(EnemyPool.get());
    enemy->object().setWorldPosition(place);  // the last blow still shows there
    enemy->object().setActive(false);
    const Ref<BattleCreature> creature = enemy->battleCreature;
    if (enemy->enemyData->IsBoss) {
        // The camera stays on a boss for a while; other enemies are released by the branch below
        // with 0.5 as the second argument.
        startRoutine(LookAtFallenBoss(creature));
    } else if (const Ref<::CameraController> camera = ::CameraController::Instance) {
        camera->Rig->removeTarget(creature->ModelPrefab, 0.5f);
    }
    enemyQueue.add(enemy);
    BattleCreatureContainer::instance->RemoveCreatureInternal(creature);
}
// The boss is taken by value because the routine outlives the call: a reference to the caller's
// variable would dangle after the wait.
Routine CampaignDungeonManager::LookAtFallenBoss(Ref<BattleCreature> boss) {
    co_await Wait{7.1f};
    // Fetched after the wait, since the camera may have changed or gone in those 7.1 seconds.
    const Ref<::CameraController> camera = ::CameraController::Instance;
    if (camera && boss) camera->Rig->removeTarget(boss->ModelPrefab);  // else its body has another life
}

// ---- What the end of a camp means

void CampaignDungeonManager::CheckCampSpawnType(const Ref<SpawnCamp>& spawnCamp, bool IgnoreRespawn,
                                                bool IsReset, bool BossDead, bool IsFirstDelay) {
    // Takes the camp off the list of standing camps, then acts by respawn type: Timer queues it to
    // come back, AllDie clears the stage with the last camp, and ClearBoss clears it with the last
    // boss.
    SpawnCamp& camp = *spawnCamp;
    const auto releasePlace = [&] { SaveRandomNum.remove(camp.PositionIndex); };
    if (RespawnType == DungeonRespawnType::Timer && !camp._enemyList.isEmpty()) return;  // it lives on

    // On a reset the list is left alone, because ResetCurrentStage walks it and empties it
    // afterward.
    if (!IsReset && !SpawnedCampList.remove(spawnCamp)) {
        DebugLog::LogWarning("saveCamp에 SpawnCamp가 존재하지않아서 지우기실패 ");
    }
    if (RespawnType == DungeonRespawnType::Timer) {
        if (IgnoreRespawn) return releasePlace();
        const ::DungeonCampData& row = *camp.DungeonCampData;
        // In ms, as UpdateRespawnTimer counts it down. The first delay is drawn from the row's
        // range; later ones are fixed.
        camp.RespawnTime = static_cast<float>(
            IsFirstDelay ? Probability::RandomRange(row.FirstDelay[0], row.FirstDelay[1]) : row.RespawnTime);
        respawnTimerList.add(spawnCamp);
        // A waiting camp gives up its random place, so others may use it; RespawnCamp draws a new
        // one.
        if (IsAtRandomPlace(camp)) releasePlace();
    }
    // A reset must not count as a victory, so it leaves before the checks that clear the stage.
    if (IsReset) return SaveRandomNum.clear();
    if (RespawnType == DungeonRespawnType::AllDie && !IsFirstDelay && SpawnedCampList.isEmpty()) {
        ClearStage();
        if (CampaignDungeonData->ClearRewardIndex != 0) {
            // Whole seconds, rounded down: 95400 ms gives 95.
            gametime = (GameManager::MainTimer->GetCurrentTimeMs() - StartTime) / 1000;
        }
        GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::ClearDungeonTime,
                                                                  toText(gametime), false);
    }
    if (RespawnType == DungeonRespawnType::ClearBoss) {
        // The fall of a camp without its boss only frees the place.
        if (!BossDead) return releasePlace();
        // With two bosses on the field, the death of the first doesn't clear the stage yet.
        if (BattleCreatureContainer::instance->GetAllBossCreatures().isEmpty()) ClearStage();
    }
}
void CampaignDungeonManager::ClearStage() {
    SaveRandomNum.clear();
    // The false reports a stage that wasn't lost.
    EndCampaign(CurrentBattleType, false);
    const Ref<UIManager> ui = UIManager::Instance;
    // Sets the rule controller's battle type to None, so its next update doesn't end the same
    // battle again by time or kills.
    if (ui && ui->BattleDefineRuleController) ui->BattleDefineRuleController->EndBattleFromOtherReason();
}
bool CampaignDungeonManager::IsAtRandomPlace(const SpawnCamp& camp) const {
    // Both parts matter: in a random stage, a camp with a forced place has taken none of the
    // shared slots.
    return CampaignDungeonData->CampPositionType == "Random" &&
           camp.DungeonCampData->ForcedCampPosition.isEmpty();
}

// ---- Coming back

void CampaignDungeonManager::UpdateRespawnTimer(int deltaTimeMs) {
    if (CurrentBattleType == BattleType::ChapterOrdeal) {
        // Scales the step, not the stored delays: at a speed of 2, a step of 20 ms takes 40 off.
        deltaTimeMs = toInt(static_cast<float>(deltaTimeMs) * OrdealRespawnSpeed);
    }
    // Collected first and brought back afterward, because removing camps from respawnTimerList
    // inside the loop over it would disturb the walk.
    Camps due = New;
    for (const auto& camp : respawnTimerList) {
        camp->RespawnTime -= static_cast<float>(deltaTimeMs);
        if (camp->RespawnTime <= 0) due.add(camp);
    }
    for (const auto& camp : due) {
        respawnTimerList.remove(camp);
        RespawnCamp(camp);
    }
}

void CampaignDungeonManager::RespawnCamp(const Ref<SpawnCamp>& camp) {
    // CampObject still has the size that CreateCamp gave it, so no more camps stand at once than
    // the stage began with.
    if (SpawnedCampList.count() >= CampObject.count()) {
        return DebugLog::LogWarning("SpawnCamp == MaxSpawnCamp");
    }
    // Passing the camp itself takes it out of the pool queue and switches its object on again.
    AddCamp(camp);
    // In other modes no new place is set here.
    if (CampaignDungeonData->CampPositionType == "Random") {
        if (!camp->DungeonCampData->ForcedCampPosition.isEmpty()) {
            PlaceAsForced(*camp);
        } else if (HasUsablePlace()) {
            PlaceAtRandom(*camp);
        }
    }
    SpawnedCampList.add(camp);
    camp->InitStage(false, nullptr, 0);
}

void CampaignDungeonManager::ResetCurrentStage() {
    for (const auto& camp : SpawnedCampList) camp->ResetEnemy();
    // Those whose boss has fallen have left the list, but not the field.
    for (SpawnCamp* camp : object().allInChildren<SpawnCamp>()) {
        // Camps without enemies have nothing to take off the field.
        if (!camp->_enemyList.isEmpty()) camp->ResetEnemy();
    }
    if (const Ref<::CameraController> camera = ::CameraController::Instance) FollowPlayerOnly(*camera);
    // Emptied only after the enemies are reset, since CheckCampSpawnType can still put a camp into
    // respawnTimerList during a reset.
    CampObject.clear();
    SpawnedCampList.clear();
    respawnTimerList.clear();
    SaveRandomNum.clear();  // also what camps that fell long ago had taken
}
void CampaignDungeonManager::FollowPlayerOnly(::CameraController& camera) {
    const Ref<Player> player = Player::Instance;
    // The player stays in view, and the friend too while CanCameraMove is set. Without a player
    // nothing qualifies, so all targets are removed.
    const auto stays = [&](const Ref<SceneObject>& target) {
        return player && (target == &player->object() || (player->FriendCreature && camera.CanCameraMove &&
                                                          target == &player->FriendCreature->object()));
    };
    const auto targets = camera.Rig->targets();
    for (const auto& target : targets) {
        if (!stays(target.object)) camera.Rig->removeTarget(target.object);
    }
}
