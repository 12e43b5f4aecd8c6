// How a creature looks: its model, its motions, and how hits show on it.
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/CostumePart.h"
#include "battle/CreatureData.h"
#include "battle/Enemy.h"
#include "battle/MonsterModel.h"
#include "battle/Player.h"
#include "battle/PlayerModel.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/ConstantDataContainer.h"
#include "core/CreateVector3.h"
#include "core/DebugLog.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "core/ResourcesManager.h"
#include "growth/character/FriendCreatureContainer.h"
#include "growth/character/FriendCreatureData.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "net/ActionManager.h"
#include "platform/BetweenSteps.h"
#include "platform/Clips.h"
#include "platform/Log.h"
#include "platform/Model.h"
#include "platform/ModelRenderer.h"
#include "platform/Runtime.h"
#include "platform/SceneObject.h"
#include "platform/Slider.h"
#include "platform/SpriteRenderer.h"
#include "platform/Template.h"
#include "player/CharData.h"
#include "presentation/CameraEffectController.h"
#include "presentation/CreaturePivotData.h"
#include "presentation/MinimapController.h"
#include "skill/SkillController.h"
#include "skill/UsingSkillInfo.h"
#include "stage/CampaignDungeonManager.h"
#include "stage/SpawnCamp.h"
#include "ui/UIManager.h"

namespace {
// Wing motions have a track of their own, so that starting one doesn't replace the body's motion.
constexpr int BodyTrack = 0;
constexpr int WingTrack = 9;
constexpr float DamageTextPause = 0.7f;

template <class T>
T& getOrAdd(SceneObject& object) {
    T* found = object.get<T>();
    return found ? *found : object.add<T>();
}
float speedOf(const UsingSkillInfo& skill, StatController& stats) {
    return skill.IsBaseAttack ? stats.MultiplyAttackSpeedFloat() : stats.MultiplyCastingSpeedFloat();
}
float constantFloat(const std::string& key) {
    return readFloat(GameRoot::instance->ConstantDataDic.at(key)->Value);
}
/// A tree stands in for a missing one.
Shared<Template> monsterNamed(const std::string& code) {
    const Shared<Template> found = BattleCreature::LoadMonsterPrefab(code, true);
    // A template that loads but has no Model among its children counts as missing too.
    if (found && found->original().getInChildren<Model>()) return found;
    const Failure failure("MonsterModel NotFound" + code);
    DebugLog::LogError(failure.what());
    reportFailure("BattleCreature::ApplyModel", failure);
    return BattleCreature::LoadMonsterPrefab("Monster.Tree", true);
}
}  // namespace

// ---- The model

void BattleCreature::ApplyModel(const std::string& forcedCodeName, const std::string& forcedModelCode) {
    if (CreatureData) {
        IsPlayer(true) ? ApplyPlayerModel() : ApplyMonsterModel(forcedCodeName, forcedModelCode);
        SetUpPivots();
        getOrAdd<BetweenSteps>(*ModelPrefab);
    }
    if (forcedCodeName.empty() && CreatureSkeletonAnimation) {
        AnimationTrack = CreatureSkeletonAnimation->play(BodyTrack, "Idle", true);
    }
}

void BattleCreature::ApplyPlayerModel() {
    // Without a model code the path comes from the code name, as with monsters.
    const Shared<Template> source = CreatureData->ModelCode.empty()
                                        ? LoadMonsterPrefab(CreatureData->CodeName, true)
                                        : ResourcesManager::instance->LoadSkeletonCreatureModel(
                                              "Creature/Hero/" + CreatureData->ModelCode);
    // The copy is made once. A later call keeps it and goes on to dress it again.
    if (source && !ModelPrefab) {
        ModelPrefab = &source->copy(&object());
        ModelPrefab->setScale(constantFloat(IsFriend() ? "VozSize" : "PlayerSize"));
        ModelPrefab->setPosition({});
    }
    _PlayerModel = &getOrAdd<PlayerModel>(*ModelPrefab);
    // This comes before the renderer and the animation are taken from the model.
    _PlayerModel->SetUpSkeletonAnimation(false);
    ModelMeshRenderer = _PlayerModel->GetMeshRenderer();
    CreatureSkeletonAnimation = _PlayerModel->ModelSkeletonAnimation;
    // The hero passes 0 for body and weapon here. A friend passes the costume from its row and
    // weapon index 1, and gets no wings.
    _PlayerModel->UpdateSkeletonBody(
        IsFriend() ? GameRoot::instance->FriendCreatureDataContainer.at(1)->EquipCostume : 0);
    _PlayerModel->UpdateSkeletonWeaponModel(IsFriend() ? 1 : 0);
    if (!IsFriend()) _PlayerModel->UpdateSkeletonWingModel();
}

void BattleCreature::ApplyMonsterModel(const std::string& forcedCodeName,
                                       const std::string& forcedModelCode) {
    const bool isForced = !forcedCodeName.empty();
    // The model is built anew for a forced look or when the creature has become another kind.
    // Otherwise the one at hand stays, which spares loading and copying it.
    if (isForced || LastCreatureIndex != CreatureData->Index) {
        // The old model has to go before ModelPrefab is overwritten, or it would stay under the
        // creature beside the new one.
        if (ModelPrefab) SceneObject::destroy(ModelPrefab);
        const std::string code = isForced ? forcedCodeName : CreatureData->CodeName;
        ModelPrefab = &monsterNamed(code)->copy(&object());
        // A CreatureScaleR of 1500 makes the model 1.5 times its size.
        ModelPrefab->setScale(static_cast<float>(CreateInfo->CreatureScaleR) / 1000);
        const auto vector = [](const List<float>& row) {
            // A missing or empty row counts as zero, so a kind without an offset or rotation needs
            // no entry.
            return row && !row.isEmpty() ? CreateVector3::MakeVector3FromVector2(row) : Vec3();
        };
        ModelOffset = vector(CreatureData->ModelOffset);
        ModelPrefab->setPosition(ModelOffset);
        ModelPrefab->setRotation(vector(CreatureData->ModelRotation));

        if (!ModelPrefab->get<::MonsterModel>()) DebugLog::LogWarning("MonsterModel 스크립트가 없다" + code);
        MonsterModel = &getOrAdd<::MonsterModel>(*ModelPrefab);
        MonsterModel->SetUpSkeletonAnimation();
        ModelMeshRenderer = MonsterModel->GetMeshRenderer();
        CreatureSkeletonAnimation = MonsterModel->ModelSkeletonAnimation;
        const std::string& own = CreatureData->ModelCode;
        // A forced look brings its own skin code. Otherwise the table's model code is the skin,
        // with A1 where the table has none.
        MonsterModel->ApplySkin(isForced ? forcedModelCode : own.empty() ? "A1" : own);
    }
    // Also needed when the model was kept, so it stands outside the branch.
    MonsterModel->CheckMeshEnable();
    LastCreatureIndex = CreatureData->Index;
}

void BattleCreature::SetUpPivots() {
    CreaturePivotData = &getOrAdd<::CreaturePivotData>(*ModelPrefab);
    for (const bool left : {true, false}) {
        CreatureSkeletonAnimation->onEvent(
            left ? "FootStep_L" : "FootStep_R",
            [pivots = CreaturePivotData, left] { pivots->PlayRunEffect(left); });
    }
}

Shared<Template> BattleCreature::LoadMonsterPrefab(const std::string& Code, bool skeletal) {
    const size_t dot = Code.rfind('.');
    // The part up to the last dot becomes the folder: "Monster.Tree" gives
    // "Creature/Monster/Tree". Without a dot the folder is empty, and npos + 1 wraps to 0, so the
    // whole code is the name.
    const std::string folder = dot == Code.npos ? "" : replaceAll(Code.substr(0, dot), ".", "/");
    const std::string path = "Creature/" + folder + "/" + Code.substr(dot + 1);
    ResourcesManager& resources = *ResourcesManager::instance;
    return skeletal ? resources.LoadSkeletonCreatureModel(path) : resources.LoadCreatureModel(path);
}

void BattleCreature::AddMiniMapMarker() {
    const Ref<MinimapController> minimap = MinimapController::Instance;
    if (!minimap) return;
    // The marker is copied once; position, size and picture are set again on each call, so a
    // creature that has changed gets the right ones.
    if (!marker) marker = &minimap->MarkerObject.copy(&object());
    marker->object().setActive(true);
    marker->object().setPosition({});
    // Ten times the model's scale: 1000 gives the model 1 and the marker 10.
    marker->object().setScale(static_cast<float>(CreateInfo->CreatureScaleR) / 100);
    // The first match wins: hero, friend, elite, then the common enemy marker, which also serves
    // creatures without enemy data.
    marker->sprite = IsPlayer(false)                                          ? minimap->playerMarker
                     : IsFriend()                                             ? minimap->friend1Marker
                     : enemy && enemy->enemyData && enemy->enemyData->IsElite ? minimap->eliteMarker
                                                                              : minimap->enemyMarker;
    marker->order = IsPlayer(true) ? 1 : -1;
}

void BattleCreature::UpdateFlipX() {
    // Such a kind keeps the rotation that ApplyMonsterModel took from the table.
    if (CreatureData->IgnoreFlip) return;
    bool looksLeft = TransformController->Direction.x <= 0;
    // The player's input overrides the walking direction unless a state forbids moving. During a
    // skill it does so for the hero alone; the others go on looking along their direction.
    if (IsPlayer(true) && Player::axis != 0 && !StateController->CannotMoveState() &&
        (!SkillController->UsingSkillInfo || IsPlayer(false))) {
        looksLeft = Player::axis < 0;
    }
    // IsRight means that the unturned model looks right. With IsRight set and a direction x of -2,
    // looksLeft is true, both agree, and the model is turned by 180 degrees. A direction x of 0
    // counts as left.
    IsFlip = looksLeft == CreatureData->IsRight;
    const Rotation rotation = IsFlip ? Rotation::degrees(0, 180, 0) : Rotation();
    if (ModelPrefab) ModelPrefab->setWorldRotation(rotation);
    if (marker) marker->object().setWorldRotation(rotation);
}

// ---- What it wears

void BattleCreature::UpdatePlayerModel(CostumePart Part) {
    if (Part == CostumePart::Weapon) _PlayerModel->UpdateSkeletonWeaponModel(0);
    if (Part == CostumePart::Wing) _PlayerModel->UpdateSkeletonWingModel();
    if (Part == CostumePart::Body) _PlayerModel->UpdateSkeletonBody(0);
}
void BattleCreature::UpdateFriendModel(CostumePart Part, int costumeIndex) {
    if (Part == CostumePart::Weapon) {
        const int index = GameRoot::instance->FriendCreatureManager->GetFriendIndexUsingCreatureCode(
            CreatureData->CodeName);
        // With -1 the code name belongs to no friend, and the weapon stays as it is.
        if (index != -1) _PlayerModel->UpdateSkeletonWeaponModel(index);
    }
    if (Part == CostumePart::Body) _PlayerModel->UpdateSkeletonBody(costumeIndex);
}
void BattleCreature::ChangeWeapon() {
    _PlayerModel->UpdateSkeletonWeaponModel(IsFriend() ? 1 : 0);
}
void BattleCreature::ChangeWing() {
    _PlayerModel->UpdateSkeletonWingModel();
}

void BattleCreature::EquipCostume(int costumeIndex, bool, bool EquipAtReward) {
    GameRoot& root = *GameRoot::instance;
    const CostumePart part = root.CostumeManager->CostumeDataDic.at(costumeIndex)->EPart();
    constexpr std::pair<CostumePart, CharData> Fields[] = {{CostumePart::Body, CharData::BodyCostume},
                                                           {CostumePart::Weapon, CharData::WeaponCostume},
                                                           {CostumePart::Wing, CharData::WingCostume}};
    // The index is saved in the field of its slot before the model is updated, because
    // UpdatePlayerModel is told the part but not the costume.
    for (const auto& [each, field] : Fields) {
        if (each == part) root.SetCharDataValue(field, toText(costumeIndex));
    }
    if (!EquipAtReward) ActionManager::instance->PlayAction_Costume_Equip(costumeIndex);
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    // The hero is dressed, whichever creature the call was made on. Without a stage, or in a
    // trial, the choice is saved but the model stays as it is.
    if (stage && !stage->IsInTrial) Player::battleCreature->UpdatePlayerModel(part);
}
void BattleCreature::ReleaseCostume(CostumePart part) {
    if (part == CostumePart::Weapon) GameRoot::instance->SetCharDataValue(CharData::WeaponCostume, "None");
    ActionManager::instance->PlayAction_Costume_Release("DediZara", part);
}

// ---- Its motions

void BattleCreature::UpdateAnimator() {
    if (!CreatureSkeletonAnimation) return;
    constexpr int HeroIsNearer = 40;  // so that the player finds it in a crowd
    ModelMeshRenderer->order =
        OrderAt(Vec3(TransformController->Position).y) + (IsPlayer(false) ? HeroIsNearer : 0);
    if (!AnimationTrack) ChangeSkeletonAnimation("Idle", 0, false, false);
    // A scale of 0 means that none has been set, and would freeze the motion if it were used.
    float speed = animationTimeScale == 0 ? 1 : animationTimeScale;
    if (const auto& skill = SkillController->UsingSkillInfo) {
        // Recorded but not multiplied in here: ChangeSkeletonAnimation has already put the skill's
        // speed into animationTimeScale.
        MultiedSpeed = speedOf(*skill, *StatController);
    } else {
        // Without a skill the motion follows the move speed, but not below 0.3, so that a heavily
        // slowed creature still visibly moves: 0.1 becomes 0.3.
        speed = MultiedMoveSpeed = std::max(StatController->MultiplyMoveSpeedFloat(), 0.3f);
    }
    ChangeSpeedAnimation(speed);
}

void BattleCreature::ChangeSpeedAnimation(float speed) {
    if (CurrentAniSpeed == speed) return;
    CurrentAniSpeed = speed;
    if (AnimationTrack) AnimationTrack->speed = speed;
}

bool BattleCreature::CheckAnimations(const Clips& animator) {
    if (!animator.clips) return false;
    int found = 0;
    for (const char* name : {"Attack", "AttackSpeed", "Run"}) found += animator.clips->find(name) ? 1 : 0;
    // All three clips must be there: Attack and Run alone make 2 and fail.
    return found > 2;
}

void BattleCreature::ChangeSkeletonAnimation(const std::string& motionName, float forcedDuration, bool IsLoop,
                                             bool IsInfinite) {
    if (GameManager::SleepMode || !CreatureSkeletonAnimation) return;
    Model& model = *CreatureSkeletonAnimation;
    if (!AnimationTrack) AnimationTrack = model.play(BodyTrack, "Idle", true);
    const auto playing = model.current(BodyTrack);
    // Run and Idle go on when asked for again, so calling this in every step doesn't restart them.
    // Other motions start over, which lets one attack follow another.
    if (playing && playing->name == motionName && (motionName == "Run" || motionName == "Idle")) return;
    // An unknown name is logged, and CurrentAniName keeps its value.
    if (!model.hasAnimation(motionName)) return DebugLog::LogError("animation Null name:" + motionName);
    CurrentAniName = motionName;

    const Shared<UsingSkillInfo>& skill = SkillController->UsingSkillInfo;
    // Running outside a skill takes its speed from MultiedMoveSpeed, which UpdateAnimator keeps up
    // to date. During a skill, Run is treated like any other motion below.
    if (motionName == "Run" && !skill) {
        AnimationTrack = model.play(BodyTrack, "Run", true);
        AnimationTrack->speed = animationTimeScale = MultiedMoveSpeed;
        if (IsPlayer(false) && !IsInfinite) model.queue(BodyTrack, "Idle", true);
        return;
    }
    const bool isOfWings = motionName == "Wingskill" || motionName == "Wing_Dead";
    AnimationTrack = model.play(isOfWings ? WingTrack : BodyTrack, motionName, IsLoop);
    // After the wing skill the wings return to their loop; the delay is the length of the skill's
    // motion.
    if (motionName == "Wingskill") {
        AnimationTrack = model.queue(WingTrack, "Wing", true, _PlayerModel->GetAnimationDuration(motionName));
    }
    const bool isFitted = forcedDuration != 0 && (isOfWings || skill);
    // The motion is sped up or slowed down to fill the forced duration. A motion of 1.2 forced
    // into 0.6 gets a scale of 2, and with an attack speed of 1.5 the step below makes it 3. A
    // forced duration of 0 leaves it at 1.
    animationTimeScale = isFitted ? AnimationTrack->duration / forcedDuration : 1;
    if (skill && !isOfWings) {
        MultiedSpeed = speedOf(*skill, *StatController);
        // A multiplier of 0 is passed over, as it would stop the motion.
        if (MultiedSpeed != 0) animationTimeScale *= MultiedSpeed;
    }
    if (!IsInfinite && !IsLoop) model.queue(BodyTrack, "Idle", true);
    // UpdateAnimator reads the same animationTimeScale while a skill is in use, so the fitted
    // speed lasts.
    AnimationTrack->speed = animationTimeScale;
}

void BattleCreature::StartDownMotion(float duration, bool isInfinite) {
    if (AnimationTrack) AnimationTrack->speed = 1;
    CreatureSkeletonAnimation->play(BodyTrack, "Down1", false);
    // Lying down loops until another motion replaces it, normally Down3 from StartWakeUp.
    CreatureSkeletonAnimation->queue(BodyTrack, "Down2", true);
    // The duration is in milliseconds, the delay in seconds. Getting up begins one second before
    // the end: 3000 gives a delay of 2.
    if (!isInfinite) callLater(&BattleCreature::StartWakeUp, duration / 1000 - 1);
}
void BattleCreature::StartWakeUp() {
    // The creature may have died while it was down, so this is checked when the delay is over.
    if (!IsAlive() || !CreatureSkeletonAnimation->hasAnimation("Down3"))
        return DebugLog::LogError("Down없음");
    CreatureSkeletonAnimation->play(BodyTrack, "Down3", false);
}

// ---- How hits show

void BattleCreature::OnDamage(bool isBigDamage) {
    // A killing hit shows neither text nor bar here. The camp part below runs even then, and in
    // sleep mode too.
    if (StatController->Hp > 0 && !GameManager::SleepMode) ShowDamage(isBigDamage);
    if (!IsAi() || !enemy || enemy->enemyData->Damaged) return;
    // The mark lets the first hit through and stops later ones above, so the camp isn't told again
    // with each hit.
    enemy->enemyData->Damaged = true;
    if (enemy->parentCamp) enemy->parentCamp->ApplyCampAttacked();
}

void BattleCreature::ShowDamage(bool isBigDamage) {
    DmgTextPosition += 0.3f;
    if (IsPlayer(false) && DmgTextPosition > 2.5f) {
        // The hero's texts start again at 0.5 once they pass 2.5; from 0.5 in steps of 0.3 that is
        // the seventh hit. The stopped routine can no longer clear its flag, so it is cleared
        // here, or no reset would ever start again.
        stopRoutine(_damageTextReset);
        WaitDmgTextReset = false;
        DmgTextPosition = 0.5f;
    }
    // While one reset is waiting, further hits start no other. The pause therefore runs from the
    // first hit of a row, not from the last.
    if (!WaitDmgTextReset) _damageTextReset = startRoutine(DamageTextControl());

    if (IsPlayer(false) && isBigDamage) {
        const Ref<UIManager> ui = UIManager::Instance;
        if (ui && ui->CameraEffectController) ui->CameraEffectController->StartDamageFilter();
    }
    if (!IsAi()) return;
    // A second step for creatures run by the AI, so their texts move by 0.6 per hit: 0.5, 1.1,
    // 1.7. Their limit is 3.5.
    DmgTextPosition += 0.3f;
    if (DmgTextPosition > 3.5f) DmgTextPosition = 0.5f;
    if (!hpBar) return;
    // The bar must be active before the routine starts, since HpBarControl gives up on a hidden
    // one.
    hpBar->setActive(true);
    startRoutine(HpBarControl());
}

Routine BattleCreature::DamageTextControl() {
    WaitDmgTextReset = true;
    co_await Wait{DamageTextPause};
    DmgTextPosition = 0.5f;
    WaitDmgTextReset = false;
}

/// Several may run at a time; each hit begins the slide anew.
Routine BattleCreature::HpBarControl() {
    if (!hpBar || !hpBar->isActive() || !hpBarSlider) co_return;
    hpbarElapsed = 0;
    hpbarCount = 0;
    // The slide begins at what the bar shows now, so a hit in the middle of a slide doesn't make
    // it jump.
    const float from = hpBarSlider->value();
    // The slider is checked in each round, because it may be gone after the wait.
    while (hpbarElapsed < hpbarUpdate && hpBarSlider) {
        ++hpbarCount;
        // The progress doubles in each round and gains a shrinking share of the frame time, so the
        // bar starts slowly and then rushes. With frames of 0.02 it goes 0.2, 0.5, 1.07.
        hpbarElapsed = 2 * hpbarElapsed + Time::frame() * 10 / static_cast<float>(hpbarCount);
        // Hp is read anew in each round, so the bar heads for the present value even if it changes
        // during the slide.
        hpBarSlider->setValue(
            blend(from, static_cast<float>(StatController->Hp), hpbarElapsed / hpbarUpdate));
        co_await Wait{0.02f};
    }
}
