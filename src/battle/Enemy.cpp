/*
 * Takes a monster from its start in a camp to its death. Init prepares the BattleCreature on the
 * same object, makes new EnemyData and has the battle info created from the camp's row. EnemyDead
 * reports the kill, which brings experience, items, gold and achievements, and then takes the
 * monster out of its camp. Both halves work on enemyData and battleCreature, so Init must come
 * before everything else.
 */
#include "battle/Enemy.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/MonsterType.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/Probability.h"
#include "net/ActionManager.h"
#include "platform/SceneObject.h"
#include "player/CurrencyCalculater.h"
#include "player/RewardManager.h"
#include "player/RewardReasonType.h"
#include "presentation/DropItemPool.h"
#include "quests/AchieveDataContainer.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "stage/BattleDefineRuleController.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/DungeonCampDataContainer.h"
#include "stage/SpawnCamp.h"
#include "ui/UIManager.h"

COMPONENT(Enemy);

// ---- Its start

void Enemy::Init(const Shared<CampCreatureInfoData>& infoData, bool isSpawned,
                 const Ref<BattleCreature>& summoner) {
    BattleCreature* creature = object().get<BattleCreature>();
    // A body that already carries a BattleCreature is used again; one is added only where it is
    // missing.
    if (!creature) creature = &object().add<BattleCreature>();
    creature->InitUid();
    battleCreature = creature;
    battleCreature->enemy = this;
    battleCreature->IsDelayedAddCreature = isSpawned;
    battleCreature->summonerCreature = summoner;
    // Must be new before InitEnemyDefaultOption, which writes into it. The new object also drops
    // the flags and rewards of an earlier life.
    enemyData = New;
    enemyData->infoDataIndex = infoData->Index;
    InitEnemyDefaultOption();
    enemyData->IsBoss = infoData->IsBoss;
    enemyData->IsElite = infoData->IsElite;
    infoData->IsBoss ? CreateBossBattleInfo(infoData) : CreateBattleInfo(infoData);
    battleCreature->ForcedSight = infoData->CreatureForcedSight;
    // Comes after the new battle info is made, so that stats cached before it don't carry over
    // into StartInit.
    battleCreature->StatController->ClearCachedStat();
    battleCreature->StartInit();
    player = Player::Instance;
}

// Needs enemyData and battleCreature to be set already. It resets the chase, the patrol and the
// camp flags, but leaves rewards and rank alone.
void Enemy::InitEnemyDefaultOption() {
    enemyData->Damaged = false;
    enemyData->partyDamaged = false;
    enemyData->partyChasing = false;
    TransformController& transform = *battleCreature->TransformController;
    transform.chaseStart = false;
    transform.patrolComplete = false;
    transform.SetPosition(Utility::Vector3(enemyData->myStartPos));
    transform.PatrolDestination = {};
}

void Enemy::CreateBattleInfo(const Shared<CampCreatureInfoData>& infoData) {
    CreateCreature(infoData, infoData->IsElite, false);
}
void Enemy::CreateBossBattleInfo(const Shared<CampCreatureInfoData>& infoData) {
    CreateCreature(infoData, false, true);
}
// The common path for both kinds of monster. The caller decides the rank: a row marked as boss is
// created with isElite false, even if it is marked elite too.
void Enemy::CreateCreature(const Shared<CampCreatureInfoData>& infoData, bool isElite, bool isBoss) {
    const auto info = BattleCreatureCreateInfo::CreateInfo(infoData->CreatureIndex, false,
                                                           infoData->CreatureTier, isElite, isBoss, infoData);
    BattleCreatureContainer::instance->Create(info, battleCreature, 0);
}

// ---- Its death

void Enemy::EnemyDead() {
    const bool isSummoned = battleCreature->summonerCreature.wasSet();
    // A summoned monster counts as a kill only if its CreateInfo allows it. Otherwise it brings no
    // experience, drops or kill count, but the steps below still run and it leaves its camp.
    if (!isSummoned || battleCreature->CreateInfo->CanSendServerSummonnee) ReportKill(isSummoned);
    const Ref<UIManager> ui = UIManager::Instance;
    // Runs before AnnounceDead, so the dead monster is still in its camp's list at this point.
    if (ui && ui->BattleDefineRuleController) ui->BattleDefineRuleController->UpdateDungeonUI(true);
    AnnounceDead();
}

void Enemy::ReportKill(bool isSummoned) {
    // The first match wins: an elite is reported as Elite even when it was summoned, and Summonee
    // is left for those that are neither elite nor boss.
    const MonsterType type = enemyData->IsElite  ? MonsterType::Elite
                             : enemyData->IsBoss ? MonsterType::Boss
                             : isSummoned        ? MonsterType::Summonee
                                                 : MonsterType::Normal;
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    ActionManager::instance->PlayAction_MonsterKill(stage ? stage->_ChapterIndex : 0,
                                                    stage ? stage->_DungeonIndex : 0, type,
                                                    enemyData->infoDataIndex, battleCreature);
    // Without a player only the experience is skipped; drops, kill count and achievements go on.
    if (player) player->AddPlayerExp(enemyData->rewardExp, true);
    CheckDrop(Vec3(battleCreature->TransformController->Position));
    ++*RewardManager::MonsterKillCount;
    SavechapterData();
    GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::MonsterKill,
                                                              "ConditionValue", false);
}

void Enemy::CheckDrop(Vec3 pos) {
    RewardManager::Results items = New;
    // Index 0 leaves the list of items empty, but the gold below is still given.
    if (enemyData->rewardIndex != 0) {
        items = RewardManager::CalculateAndGiveReward(
            enemyData->rewardIndex, RewardReasonType::ChapterMonsterDrop, RewardResultBackType::None, 1);
    }
    // Drawn for every kill that counts, and after the items: the server draws along.
    const auto luck = static_cast<float>(Player::GetHeroStat(StatType::LuckyGoldPercent));
    const bool isLucky = Probability::seedProbability().Random1000(luck);
    BigNumber gold = enemyData->rewardGold;
    if (isLucky) gold = CurrencyCalculater::MultiplyCurrencyFormal(gold, 10'000);
    CurrencyCalculater::AddUserCurrency(ECurrncyType::Gold, gold, true, false);

    const Ref<DropItemPool> drops = DropItemPool::Instance;
    // The rewards are already credited here. Sleep mode or a missing pool only leaves out the
    // sight of them.
    if (drops && !GameManager::SleepMode) {
        const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
        drops->DropItemControlStart(items, pos, stage && stage->IsInTrial);
        // The number of coins seen, not the amount: none for zero gold, ten for a lucky kill,
        // otherwise one.
        const int shown = gold.isZero() ? 0 : isLucky ? 10 : 1;
        for (int i = 0; i < shown; ++i) drops->SpawnComponent("Gold", 0, pos, nullptr);
    }
    GameManager::UpdateCurrency();
}

void Enemy::SavechapterData() {
    GameRoot::instance->AchieveManager->SaveAchieveData(AchieveType::Chapter, GameManager::CurrentChapter,
                                                        GameManager::CurrentDungeon, 1, "", "");
}

void Enemy::AnnounceDead() {
    // Without a camp, or with nothing left in its list, there is nothing to leave; the camp's own
    // end is then not triggered from here.
    if (!parentCamp || parentCamp->_enemyList.isEmpty()) {
        DebugLog::LogWarning("EnemyList가 Enemy 숫자보다 적어서 에러.");
        return;
    }
    if (!parentCamp->_enemyList.contains(this)) {
        DebugLog::LogWarning("EnemyList에 죽은 Enemy가 없어서 에러");
        return;
    }
    // The camp hears of the attack while the dead monster is still listed. The removal comes next,
    // so that BossCreatureDie and CampEnded find the list without it.
    parentCamp->ApplyCampAttacked();
    parentCamp->_enemyList.remove(this);
    if (enemyData->IsBoss) {
        parentCamp->BossCreatureDie();
    } else {
        parentCamp->CampEnded(false, false, false);
    }
}
