/*
 * Fills a camp with monsters from its data lines, gives them rewards and starting points, and
 * takes them off the field again. InitStage runs CreateEnemy for each monster wanted, which
 * borrows an Enemy from CampaignDungeonManager, and MakeEnemy sets it up. campaignDungeonData and
 * DungeonCampData must be set before InitStage, since both are read without a check. _enemyList is
 * the shared state: CampEnded hands the camp back to the manager only once that list is empty, so
 * the methods that clear the field empty it first.
 */
#include "stage/SpawnCamp.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/Enemy.h"
#include "battle/StatController.h"
#include "battle/TransformController.h"
#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/NumberCalculator.h"
#include "core/Probability.h"
#include "platform/SceneObject.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/DungeonCampDataContainer.h"

COMPONENT(SpawnCamp);

using Utility::Vector3;

namespace {
/// What gold and experience are multiplied by.
float bonusFactor(const char* constant) {
    // The rate is the second entry, in thousandths on top of the whole: 500 gives (500 + 1000) /
    // 1000 = 1.5. With fewer than two entries the factor is 1.
    const auto rates = ConstantDataContainer::ReturnConstantArrayValue(constant);
    return static_cast<float>((rates.count() > 1 ? readInt(rates[1]) : 0) + 1000) / 1000;
}
}  // namespace

void SpawnCamp::onCreated() {
    // The counter is shared by all camps and raised before use, so a count of 0 names the next
    // camp "1camp".
    object().name = toText(++campUID) + "camp";
    BossBonusRate = bonusFactor("BossGoldExpBonusRate");
    EliteBonusRate = bonusFactor("EliteGoldExpBonusRate");
}
void SpawnCamp::onShown() {
    // A camp shown again begins unprovoked; otherwise the early returns in ApplyCampAttacked and
    // ApplyCampChase would keep its new monsters from being told.
    CampAttacked = false;
    CampChasing = false;
}

// ---- Its monsters

void SpawnCamp::InitStage(bool isSpawned, const Ref<BattleCreature>& summoner, int forcedTier) {
    // Only the references are dropped here; no monster is given back to the manager.
    _enemyList.clear();
    for (auto line : ValidCreatureInfo(*DungeonCampData)) {
        if (isSpawned && forcedTier >= 1) {
            // The line is shared with DungeonCampData, so the forced tier goes into a copy.
            // Written into the line itself, it would stay for later fillings of the camp.
            line = line->GetCopy();
            line->CreatureTier = forcedTier;
        }
        for (int i = 0; i < line->CreatureCount; ++i) {
            const Ref<BattleCreature> monster = CreateEnemy(line, isSpawned, summoner);
            for (const int skill : line->CreatureExtraSkill) {
                // Extra skills are registered after CreateEnemy has already run InitStat, once for
                // each monster of the line.
                monster->SkillController->PassiveSkillContainer->Register(skill);
            }
        }
    }
    CampAttacked = false;
    CampChasing = false;
}

// Keeps the usable lines in their order. Missing data gives an empty list, so the camp is filled
// with nobody. A line whose index, count or tier is 0 is logged and skipped, even when InitStage
// would force another tier.
List<Shared<CampCreatureInfoData>> SpawnCamp::ValidCreatureInfo(const ::DungeonCampData& dungeonCampData) {
    List<Shared<CampCreatureInfoData>> valid = New;
    if (!dungeonCampData.CreatureInfoData) {
        DebugLog::LogWarning("CreatureInfoData Null, Campindex : +" + toText(dungeonCampData.CampIndex));
        return valid;
    }
    for (const auto& line : dungeonCampData.CreatureInfoData) {
        if (line->CreatureIndex == 0 || line->CreatureCount == 0 || line->CreatureTier == 0) {
            DebugLog::LogError("던전 크리쳐 데이터 누락" + toText(line->Index));
            continue;
        }
        valid.add(line);
    }
    return valid;
}

Ref<BattleCreature> SpawnCamp::CreateEnemy(const Shared<CampCreatureInfoData>& creatureInfoData,
                                           bool isSpawned, const Ref<BattleCreature>& summoner) {
    // A scale of 0 stands for 1000, and it is filled in before MakeEnemy passes the line to Init.
    if (creatureInfoData->CreatureScale == 0) creatureInfoData->CreatureScale = 1000;
    const Ref<Enemy> enemy = CampaignDungeonManager::Instance->AddEnemy();
    enemy->parentCamp = this;
    MakeEnemy(*enemy, creatureInfoData, isSpawned, summoner);
    _enemyList.add(enemy);
    const Ref<BattleCreature> creature = enemy->battleCreature;
    creature->TransformController->curDurationTime = 0;
    creature->TransformController->moveByTimer = false;
    // Stats are worked out last, when Init and the model are done and the movement timer is reset
    // and off.
    creature->InitStat();
    return creature;
}

void SpawnCamp::MakeEnemy(Enemy& enemy, const Shared<CampCreatureInfoData>& infoData, bool isSpawned,
                          const Ref<BattleCreature>& summoner) {
    // Init comes first, because the reward, model and position steps below all work on the enemy's
    // data and creature.
    enemy.Init(infoData, isSpawned, summoner);
    ApplyEnemyReward(*enemy.enemyData, isSpawned, *infoData);
    enemy.battleCreature->ApplyModel("", "");

    enemy.object().setParent(&object());
    TransformController& transform = *enemy.battleCreature->TransformController;
    transform.SetPositionInternal(Vector3(object().worldPosition() + CreateSpreadPosition()), true);
    transform.SetDirection(Vector3::left);
    // The start is read back from the controller, so that the object stands where the controller
    // says. SendHome and ResetPosition later use this same point.
    enemy.enemyData->myStartPos = Vec3(transform.Position);
    enemy.object().setWorldPosition(enemy.enemyData->myStartPos);
}

void SpawnCamp::ApplyEnemyReward(EnemyData& enemy, bool isSpawned, const CampCreatureInfoData& infoData) {
    if (isSpawned) return;  // what is summoned pays nothing
    const ::CampaignDungeonData& stage = *campaignDungeonData;
    // A forced index wins over all others, then boss, then elite. A line marked both boss and
    // elite is paid as a boss. The forced index changes neither experience nor gold.
    enemy.rewardIndex = infoData.ForcedRewardIndex != 0 ? infoData.ForcedRewardIndex
                        : infoData.IsBoss               ? stage.BossRewardIndex
                        : infoData.IsElite              ? stage.EliteRewardIndex
                                                        : stage.RewardIndex;
    const float factor = infoData.IsBoss ? BossBonusRate : infoData.IsElite ? EliteBonusRate : 1;
    const auto raised = [factor](const BigNumber& amount) {
        // A factor of exactly 1 leaves the amount as it is and spares the multiplication.
        return factor == 1 ? amount : NumberCalculator::MultiplyNumberUsingIntArray(amount, factor);
    };
    enemy.rewardExp = raised(stage.IntExp());
    enemy.rewardGold = raised(stage.IntGold());
}

Vec3 SpawnCamp::CreateSpreadPosition() const {
    // The radius is given in hundredths: 250 becomes 2.5. The cast comes before the division,
    // which would otherwise cut it to 2.
    const float radius = static_cast<float>(DungeonCampData->SpreadRadius) / 100;
    if (!DungeonCampData->SpreadByDistance) {
        // Both axes are drawn independently, so monsters spread over a square with sides of twice
        // the radius, not over a circle.
        const float x = Probability::RandomRange(-radius, radius);
        return {x, Probability::RandomRange(-radius, radius)};
    }
    // With SpreadByDistance the offset also depends on how far the camp lies from HeroStart and on
    // the proportions of the field.
    const Vec3 way = object().worldPosition() - CampaignDungeonManager::Instance->HeroStart();
    const float dx = std::abs(way.x), dy = std::abs(way.y);
    const auto width = static_cast<float>(campaignDungeonData->FieldMapSize[0]);
    const auto height = static_cast<float>(campaignDungeonData->FieldMapSize[1]);
    const float fx = dx > dy ? dx * 0.01f * 0.5f : dx * 0.01f * height / width;
    const float fy = dy > fx ? dy * 0.01f * 0.5f : dy * 0.01f * width / height;
    const float x = Probability::RandomRange(-(radius * fy), radius * fx);
    return {x, Probability::RandomRange(-(radius * fy), radius * fx)};
}

// ---- What becomes of it

void SpawnCamp::CampEnded(bool IgnoreRespawn, bool isReset, bool isFirstDelay) {
    if (!_enemyList.isEmpty()) return;
    CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    stage.ReturnCamp(this);
    stage.CheckCampSpawnType(this, IgnoreRespawn, isReset, false, isFirstDelay);
}
void SpawnCamp::BossCreatureDie() {
    CampaignDungeonManager& stage = **CampaignDungeonManager::Instance;
    // The boss may die before its followers, so the camp is returned only if nobody is left, while
    // the spawn check below runs either way.
    if (_enemyList.isEmpty()) stage.ReturnCamp(this);
    stage.CheckCampSpawnType(this, false, false, true, false);
}

void SpawnCamp::ApplyCampAttacked() {
    // The first hit alerts the whole camp, and later ones return here without going through the
    // list again. InitStage and onShown lift the flag.
    if (CampAttacked) return;
    CampAttacked = true;
    for (const auto& enemy : _enemyList) enemy->enemyData->partyDamaged = true;
}
void SpawnCamp::ApplyCampChase() {
    if (CampChasing) return;
    CampChasing = true;
    for (const auto& enemy : _enemyList) enemy->enemyData->partyChasing = true;
}

// ---- Off the field

void SpawnCamp::ResetEnemy() {
    for (const auto& enemy : _enemyList) {
        SendHome(*enemy);
        // Health goes to 0 after SendHome has reset the monster and before the manager takes it
        // back.
        enemy->battleCreature->StatController->SetHp(0);
        CampaignDungeonManager::Instance->ReturnEnemy(enemy);
    }
    LeaveField();
    // LeaveField has just emptied the list, so CampEnded gets past its check; here it asks to
    // ignore the respawn and marks a reset.
    CampEnded(true, true, false);
}
// Clears the field like ResetEnemy, but leaves health alone and asks for the first delay in place
// of a reset.
void SpawnCamp::SetFirstRespawnDelay() {
    for (const auto& enemy : _enemyList) {
        SendHome(*enemy);
        CampaignDungeonManager::Instance->ReturnEnemy(enemy);
    }
    LeaveField();
    CampEnded(false, false, true);
}
void SpawnCamp::SendHome(Enemy& enemy) {
    enemy.InitEnemyDefaultOption();
    enemy.battleCreature->ClearDataOnDestroy();
    enemy.object().setWorldPosition(enemy.enemyData->myStartPos);
}
void SpawnCamp::LeaveField() {
    BattleCreatureContainer::instance->DeleteCreature();
    _enemyList.clear();
}

void SpawnCamp::ResetPosition() {
    for (const auto& enemy : _enemyList) {
        BattleCreature& monster = *enemy->battleCreature;
        monster.ResetHpMp();
        // The bar's routine is started only for a bar that is on show.
        if (monster.hpBar && monster.hpBar->isActive()) monster.startRoutine(monster.HpBarControl());
        enemy->object().setWorldPosition(enemy->enemyData->myStartPos);
        enemy->InitEnemyDefaultOption();
    }
}
