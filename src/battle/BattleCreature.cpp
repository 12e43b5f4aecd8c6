/*
 * Ties the controllers of one fighter together and carries it through a life: start, steps, death
 * and, for monsters, another life on the same object. StartInit readies the skills, then sets
 * team, bars and looks, then fills HP and MP. UpdateCreature and UpdateTransform pass the battle's
 * steps on to the controllers. OnDied settles the death, fires passives and clears what this life
 * left behind. CreatureData and CreateInfo must be set before the start, which reads both. Skill
 * levels are kept as learned, and bonuses from stats and stones are added when a level is asked
 * for.
 */
#include "battle/BattleCreature.h"

#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/BossHpBarController.h"
#include "battle/CreatureData.h"
#include "battle/Enemy.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "battle/TriggerPassives.h"
#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/FriendSkillData.h"
#include "growth/character/PlayerCurrencyStat.h"
#include "growth/skills/SkillLevelBonusPanel.h"
#include "growth/skills/SkillListData.h"
#include "growth/skills/UserSkillStoneInventory.h"
#include "platform/CameraRig.h"
#include "platform/ModelRenderer.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"
#include "presentation/CameraController.h"
#include "presentation/EffectSystem.h"
#include "skill/CoolTimeManager.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "social/BossSpawnComponent.h"
#include "social/GuildBattleManager.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonDataContainer.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/KillCountController.h"
#include "stage/SpawnCamp.h"
#include "ui/EnemyHpBarComponent.h"
#include "ui/LocalizationTextManager.h"
#include "ui/UIManager.h"

COMPONENT(BattleCreature);

// The controllers get a reference to a creature that is still being built, so their constructors
// must not rely on members declared after them. The leading :: names the class, which the member
// of the same name hides.
BattleCreature::BattleCreature()
    : OperationController(make<::OperationController>(*this)),
      StatController(make<::StatController>(*this)),
      BattleCreatureData(New),
      TransformController(make<::TransformController>(*this)),
      StateController(make<::StateController>(*this)),
      SkillProjectileContainer(make<::SkillProjectileContainer>(*this)),
      SkillController(make<::SkillController>(*this)) {}

// ---- What it is

int BattleCreature::CreatureIndex() const {
    return CreatureData->Index;
}
// With true, the hero and companions both count. With false it is the hero alone, even if a
// companion's data sets IsPlayer as well.
bool BattleCreature::IsPlayer(bool includeFriend) const {
    return includeFriend ? CreatureData->IsPlayer || CreatureData->IsFriend
                         : CreatureData->IsPlayer && !CreatureData->IsFriend;
}
bool BattleCreature::IsFriend() const {
    return CreatureData->IsFriend;
}
// Looks at IsPlayer alone, so a companion is driven by the game too unless its data sets that
// flag.
bool BattleCreature::IsAi() const {
    return !CreatureData->IsPlayer;
}
bool BattleCreature::IsAlive() const {
    return StatController->IsAlive();
}
bool BattleCreature::CanTargetedByEnemy() const {
    return StateController->CanBeTargetedStateByEnemy();
}
bool BattleCreature::isDummy() const {
    const Ref<GameManager> game = GameManager::Instance;
    if (!game) return false;
    if (IsFriend()) return game->FriendIsDummy;
    // The hero's switch works on team 1 and the monsters' on team 2. A creature whose TeamType is
    // still 0 is no dummy.
    return TeamType == 1 ? IsPlayer(false) && game->PlayerIsDummy : TeamType == 2 && game->EnemyIsDummy;
}

// ---- Its start

void BattleCreature::InitUid() {
    if (Uid) {  // it was another: nobody who knew that one may reach this one
        OperationController->Clear(true, false);
        renew();
    }
    // The counter starts at 1 and is raised before use, so the first Uid given is 2 and the hero's
    // 0 stays free.
    Uid = ++newUid;
}

void BattleCreature::StartPlayer() {
    StartInit();
    InitSkillLevelData();
    InitSkillSlotData();
    callLater(&BattleCreature::UpdateSkillLevelBonus, 0.3f);
}
// InitStat comes last because it fills HP and MP to their maximum, and Init applies the options of
// companions and equipment before that maximum is read.
void BattleCreature::StartInit() {
    SkillController->Init();
    SkillController->InitPassiveSkill();
    Init();
    InitStat();
}

void BattleCreature::Init() {
    if (IsPlayer(true)) {
        TeamType = 1;
        if (IsFriend()) {
            FriendCreatureContainer& companions = *GameRoot::instance->FriendCreatureManager;
            companions.ApplyStatOption();
            companions.ApplyAwakeOption();
            companions.ApplyWeaponEquipOption();
        } else {
            PlayerCurrencyStat::CreateFirstStat();
            InitEquipOptionData();
        }
    }
    enemy = object().get<Enemy>();
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const auto dungeon = stage ? stage->CampaignDungeonData : nullptr;
    // Monsters get their team, death effect and bar here. Without a stage or its battle rules, a
    // creature driven by the game keeps the TeamType it had.
    if (dungeon && dungeon->BattleDefineData && IsAi()) InitMonster(*dungeon);

    // Needs the final Uid, so InitUid has to come before Init.
    object().name = toText(Uid);
    BattleCreatureData->Init(CreatureData);
    DmgTextPosition = 0.5f;
    // A monster from the pool may still carry the looks of its last life. The counts and the
    // renderer's look are reset together, so that neither outlasts the other.
    MaterialEffectStack.clear();
    MaterialStack = FrozenStack = 0;
    if (ModelMeshRenderer) ModelMeshRenderer->look = {};
    AddMiniMapMarker();
}

void BattleCreature::InitMonster(const CampaignDungeonData& dungeon) {
    DeadEffect = CreatureData->ForcedDeadEffectPath.empty()
                     ? GameRoot::instance->ConstantDataDic.at("EnemyDeadEffectPath")->Value
                     : CreatureData->ForcedDeadEffectPath;
    InitHpBar();
    // After InitHpBar, which points hpBar at the creature's own bar. The other way round, a boss
    // would lose the bar on the screen again.
    if (CreateInfo->IsBoss && dungeon.BattleDefineData->BossHpBar) InitBossHpBar(dungeon);
    TeamType = 2;
}

void BattleCreature::InitHpBar() {
    const Ref<UIManager> ui = UIManager::Instance;
    // The bar is copied once and kept, so later lives on this object find it ready.
    if (!_enemyHpBar && ui && ui->EnemyHpBar) {
        _enemyHpBar = SceneObject::copy(ui->EnemyHpBar->object(), &object()).get<EnemyHpBarComponent>();
        hpBarSlider = _enemyHpBar->HpSlider;
        NameText = _enemyHpBar->CreatureNameText;
    }
    hpBar = _enemyHpBar ? &_enemyHpBar->object() : nullptr;  // in its last life it may have been a boss
    if (!hpBar) return;
    // CreatureScaleR counts in thousandths: a Height of 2 at scale 1500 gives 3. A height of 0
    // puts the bar at 2 instead, so it does not lie on the ground.
    const float height = CreatureData->Height * CreateInfo->CreatureScaleR / 1000;
    hpBar->setPosition(Vec3{0, height == 0 ? 2 : height, 0} + ModelOffset);
    hpBar->setActive(false);
    const auto maxHp = static_cast<float>(StatController->GetMaxHp());
    hpBarSlider->setRange(0, maxHp);
    hpBarSlider->setValue(maxHp);
    LocalizationTextManager::instance->SetUpText(NameText, "CREATURE_NAME_" + toText(CreatureIndex()));
}

void BattleCreature::InitBossHpBar(const CampaignDungeonData& dungeon) {
    if (const Ref<UIManager> ui = UIManager::Instance) ui->ChangeTopLineState(false);
    const Ref<BossHpBarController> bossBar = BossHpBarController::Instance;
    // Without a boss bar the creature keeps its own one from InitHpBar.
    if (!bossBar) return;
    hpBar = &bossBar->object();
    hpBar->setActive(true);
    const BattleDefineData& rules = *dungeon.BattleDefineData;
    bossBar->ApplyHpBar(this, rules.BossDamageScore || rules.SummonerKillScore, rules.ViewHpPercent,
                        rules.HpBarXOffset,
                        GameRoot::instance->BossTacticDataContainer.get(dungeon.BossTacticIndex));
}

void BattleCreature::ResetHpMp() {
    StatController->SetHp(StatController->GetMaxHp());
    StatController->SetMp(StatController->GetMaxMp());
}

// ---- Its steps

void BattleCreature::UpdateCreature(int deltaTimeMs) {
    SkillController->UpdateSkill(deltaTimeMs);
    OperationController->UpdateOperationController(deltaTimeMs);
    SkillProjectileContainer->Update(deltaTimeMs);
    StateController->Update();
    StatController->Update(deltaTimeMs);
    // Comes last, so that the motion follows what the controllers made of this step.
    UpdateAnimator();
}
void BattleCreature::UpdateTransform(int deltaTimeMs) {
    TransformController->UpdateTransform(deltaTimeMs);
}

bool BattleCreature::IsPlayerInSight(Vec3 OwnerPos, Vec3 PlayerPos, int currentSight) {
    // A chase that has begun holds at any distance. Testing it first also keeps SetChaseState from
    // running again with each look.
    if (TransformController->chaseStart) return true;
    // The limit itself is out of sight: with a sight of 500, a player at 499 is seen and one at
    // 500 is not.
    if ((OwnerPos - PlayerPos).length() >= currentSight) return false;
    SetChaseState();
    return true;
}

void BattleCreature::SetChaseState() {
    TransformController->chaseStart = true;
    if (enemy && enemy->parentCamp) enemy->parentCamp->ApplyCampChase();
    TransformController->StopPatrolCompleteProcess();

    constexpr size_t MostFollowed = 10;
    const Ref<CameraController> camera = CameraController::Instance;
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    // The rest concerns the camera alone. The chase has begun whichever of these returns is taken.
    if (!camera || !camera->CanCameraMove || !ModelPrefab || GameManager::SleepMode) return;
    if (stage && stage->CurrentBattleType == BattleType::Cave) return;
    // With 10 targets one more is still added, with 11 none. A model already followed is not added
    // twice.
    if (camera->Rig->targets().size() > MostFollowed || camera->Rig->hasTarget(ModelPrefab)) return;
    const float height = CreatureData->Height * CreateInfo->CreatureScaleR / 1000;
    // Aims at half the scaled height, the middle of the body.
    camera->Rig->addTarget(*ModelPrefab, 0.1f, 0.1f, 3, {0, height * 0.5f});
}

// ---- Its death

void BattleCreature::Die() {
    StatController->SetHp(0);
    // The creature counts as its own killer, so its kill passives are fired as well as those for
    // its death.
    OnDied(this, 0, 0);
}

void BattleCreature::OnDied(const Ref<BattleCreature>& attacker, int skillIndex, int64_t) {
    // Held as Refs because passives may bring this object back as another creature. InitUid then
    // makes fallen none, and the clearing at the end is skipped instead of wiping the new life.
    const Ref<BattleCreature> fallen = this;
    const Ref<BattleCreature> killer = attacker;
    // A companion whose data sets IsPlayer enters neither branch; for it the passives and the
    // clearing are all that happens.
    if (IsPlayer(false)) {
        const Ref<Player> player = Player::Instance;
        if (player && !GameManager::WaveEnd) player->Dead();
    } else if (IsAi()) {
        MonsterDied();
    }

    triggerPassives<OnDie>(fallen, killer, fallen, skillIndex);
    triggerPassives<OnCreatureKill>(killer, killer, fallen, skillIndex);
    triggerPassives<OnKill>(killer, killer, fallen, skillIndex);
    // A companion's kill fires the hero's kill passives too, after its own.
    if (killer && killer->IsFriend()) {
        const Ref<BattleCreature> hero = Player::battleCreature;
        triggerPassives<OnCreatureKill>(hero, hero, fallen, skillIndex);
        triggerPassives<OnKill>(hero, hero, fallen, skillIndex);
    }
    if (!fallen) return;  // it has begun another life meanwhile
    // The queue gets a step of no time between the passives and the clearing, which empties the
    // controllers.
    SkillController->OperationQueue->UpdateQueue(0);
    ClearDataOnDestroy();
}

void BattleCreature::MonsterDied() {
    const bool isElite = enemy && enemy->enemyData && enemy->enemyData->IsElite;
    const Ref<EffectSystem> effects = GameManager::EffectSystem;
    if (!DeadEffect.empty() && effects) {
        // Placed before ReturnEnemy, while the position is surely still that of the fallen
        // monster.
        effects->CreateDeadEffect(DeadEffect, Vec3(TransformController->Position), this);
    }
    if (hpBar && hpBar->isShown()) {
        hpbarElapsed = hpbarUpdate;  // ends the slides that run
        hpBar->setActive(false);
    }
    if (const Ref<UIManager> ui = UIManager::Instance) {
        if (ui->KillCountBar && ui->KillCountBar->onKillCount) ui->KillCountBar->AddGlobalKillCount(1);
        if (ui->BossSpawnComponent && ui->BossSpawnComponent->isShown()) {
            ui->BossSpawnComponent->AddKillScore(isElite);
        }
    }
    const Ref<GuildBattleManager> guildBattle = GuildBattleManager::Instance;
    if (guildBattle && guildBattle->InRankBattle &&
        guildBattle->RankBattleData->BossType == EGuildBossType::KillCount) {
        guildBattle->AddKillCount();
    }
    if (const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance) stage->ReturnEnemy(enemy);
    if (enemy) enemy->EnemyDead();
    // The hero gains HP and MP from a monster's death, whoever struck the blow.
    GiveHealPerKill(Player::battleCreature);
    GiveMpPerKill(Player::battleCreature);
}

void BattleCreature::GiveHealPerKill(const Ref<BattleCreature>& attacker) {
    if (!attacker) return;
    ::StatController& stats = *attacker->StatController;
    // The ratio is in thousandths of the maximum: 50 with 2000 HP gives 100. The result is a whole
    // number, so 5 with 150 HP gives 0.
    const int64_t share = stats.GetFinalStat(StatType::HpRatioPerKill) * stats.GetMaxHp() / 1000;
    stats.GiveHeal(stats.GetFinalStat(StatType::HpPerKill), nullptr, 0, 0, 0, 1, false);
    stats.GiveHeal(share, nullptr, 0, 0, 0, 1, true);
}
void BattleCreature::GiveMpPerKill(const Ref<BattleCreature>& attacker) {
    if (!attacker) return;
    ::StatController& stats = *attacker->StatController;
    const int64_t share = stats.GetFinalStat(StatType::MpRatioPerKill) * stats.GetMaxMp() / 1000;
    // Unlike the heal, both parts go in as one sum: 5 flat and a ratio of 20 with 500 MP give 5 +
    // 10 = 15.
    stats.AddMp(static_cast<int>(stats.GetFinalStat(StatType::MpPerKill) + share));
}

void BattleCreature::ClearDataOnDestroy() {
    // The controllers are emptied, not replaced, since they stay with the creature through its
    // lives.
    StateController->Clear();
    OperationController->Clear(true, true);
    SkillProjectileContainer->Clear();
    SkillController->StopUsingDurationalSkill(true);
    SkillController->CoolTimeManager->ResetCooltimeTimer();
    // From here on it is for creatures driven by the game. The hero keeps the base skill and the
    // passives already given out.
    if (!IsAi()) return;
    SkillController->baseSkillData = nullptr;
    StopMyPassiveSkill();
}
void BattleCreature::StopMyPassiveSkill() {
    // Passive operations are found by the Uid of the one who fired them, so this has to run before
    // InitUid gives a new one.
    for (const auto& creature : BattleCreatureContainer::instance->GetAllCreatures()) {
        CancelMyOperation(creature, true, 0);
    }
}
void BattleCreature::CancelMyOperation(const Ref<BattleCreature>& targetCreature, bool passiveOnly,
                                       int skillIndex) {
    if (!targetCreature) return;
    // Works at both ends: first what already acts on the target is removed, then what this
    // creature still has reserved for it.
    targetCreature->OperationController->RemoveOperationOfFiredCreature(Uid, passiveOnly, skillIndex, 0);
    SkillController->OperationQueue->CancelReserve(targetCreature->Uid, skillIndex);
}

// ---- Skills

List<int> BattleCreature::GetSkillIndexList(bool includeExtra, bool includeBaseAttack) const {
    return CreatureData->GetSkillIndexList(includeExtra, includeBaseAttack);
}

void BattleCreature::AddSkillLevel(int skillIndex, int skillLevel) {
    // Adds to the level already there, where SetSkillLevelData replaces it.
    SkillLevelDictionary.obtain(skillIndex) += skillLevel;
}
void BattleCreature::SetSkillLevelData(const std::string& skillIndex, const std::string& skillLevel) {
    // Text that is no number counts as 0, for the index as well as for the level.
    SetSkillLevelData(parseInt(skillIndex).value_or(0), parseInt(skillLevel).value_or(0));
}

void BattleCreature::InitSkillLevelData() {
    // A stored level of 0 counts as 1. Levels are added, so a second run on the same dictionary
    // would double them.
    const auto add = [this](int skillIndex, int level) { AddSkillLevel(skillIndex, level == 0 ? 1 : level); };
    if (IsFriend()) {
        for (const auto& [index, skill] : GameRoot::instance->FriendSkillDataContainer) {
            add(index, skill->CurrentLevel);
        }
    } else {
        for (const auto& [index, skill] : GameRoot::instance->SkillListDataContainer) {
            add(index, skill->SkillLevel);
        }
    }
}
void BattleCreature::InitSkillSlotData() {
    const Ref<UIManager> ui = UIManager::Instance;
    if (!IsPlayer(false) || !ui) return;
    ui->SetUpSkillSlot(true);
    ui->UpdateSkillSlot();
}
void BattleCreature::UpdateSkillLevelBonus() {
    SkillLevelBonusPanel::MakeTotalSkillLevelDirty();
}

int BattleCreature::GetUserSkillLevel(int skillIndex) {
    const auto skill = GameRoot::instance->SkillDataContainer.get(skillIndex);
    if (skill) return GetUserSkillLevel(*skill);
    DebugLog::LogError("SkillData Invalid" + toText(skillIndex));
    return 1;
}
int BattleCreature::GetUserSkillLevel(const SkillData& skillData) {
    // Before it has a CreateInfo the creature has level 0 in everything; one driven by the game
    // has 1 throughout.
    if (!CreateInfo) return 0;
    if (IsAi()) return 1;
    // A skill may take its level from another one, and 0 means that it follows none. The stone is
    // then looked up under the followed index too.
    const int index = skillData.FollowLevelIndex ? skillData.FollowLevelIndex : skillData.Index;
    const int* learned = SkillLevelDictionary.find(index);
    // With this flag the learned level stands alone, but is at least 1.
    if (skillData.HasTriggerFlag(SkillTriggerFlag::IgnoreBonusSkillLevel, this)) {
        return std::max(learned ? *learned : 1, 1);
    }
    const int bonus = ElementSkillLevel(skillData.SkillAttrType) +
                      static_cast<int>(StatController->GetFinalStat(StatType::AllSkillLevel));
    // Learned at 5, with 2 from the element, 1 for all skills and 3 from the stone, it comes to
    // 11. The same skill unlearned comes to 3 + 1 = 4, as stones count for learned skills alone.
    return learned ? bonus + *learned + StoneLevel(index) : bonus + 1;
}
int BattleCreature::ElementSkillLevel(const std::string& attribute) {
    using enum StatType;
    constexpr std::pair<std::string_view, StatType> Levels[] = {{"Fire", FireSkillLevel},
                                                                {"Water", WaterSkillLevel},
                                                                {"Light", LightSkillLevel},
                                                                {"Dark", DarkSkillLevel},
                                                                {"Passive", PassiveSkillLevel}};
    // An attribute outside the table finds no stat and adds nothing.
    for (const auto& [element, level] : Levels) {
        if (element == attribute) return static_cast<int>(StatController->GetFinalStat(level));
    }
    return 0;
}
int BattleCreature::StoneLevel(int skillIndex) {
    const auto skill = GameRoot::instance->SkillListDataContainer.get(skillIndex);
    // An empty ID and the word "None" both mean that no stone is set.
    if (!skill || skill->EquipSkillStoneID.empty() || skill->EquipSkillStoneID == "None") return 0;
    const auto stone = GameRoot::instance->userSkillStoneItemDataDic.get(skill->EquipSkillStoneID);
    return stone ? stone->StoneBaseOption : 0;
}
