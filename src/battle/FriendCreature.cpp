/*
 * Sets up a companion and keeps it near the hero. InitFriendCreature looks up its row, creates the
 * battle info, dresses it and starts it; the camera target follows later. From then on each fixed
 * step calls Move, which reads the hero's place and steering from Player and either jumps to the
 * hero, takes a part of the way, or stays.
 */
#include "battle/FriendCreature.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/Player.h"
#include "battle/StateController.h"
#include "battle/TransformController.h"
#include "core/GameManager.h"
#include "core/GameRoot.h"
#include "growth/character/FriendCreatureData.h"
#include "growth/equipment/CostumeData.h"
#include "growth/equipment/CostumeDataContainer.h"
#include "platform/CameraRig.h"
#include "platform/SceneObject.h"
#include "presentation/CameraController.h"
#include "skill/SkillController.h"
#include "skill/UsingSkillInfo.h"
#include "stage/LoadingSystem.h"

COMPONENT(FriendCreature);

using Utility::Vector3;

void FriendCreature::describe(ComponentType& type) {
    type.OPTIONAL(battleCreature);
}

// ---- Its start

void FriendCreature::InitFriendCreature(int index) {
    const GameRoot& root = *GameRoot::instance;
    const FriendCreatureData& row = *root.FriendCreatureDataContainer.at(index);
    // The object must already carry a BattleCreature: unlike in Enemy::Init, none is added here.
    BattleCreature* creature = object().get<BattleCreature>();
    creature->InitUid();
    battleCreature = creature;
    CreateBattleCreatureInfo(row.CreatureIndex);

    const auto costume = root.CostumeManager->CostumeDataDic.get(row.EquipCostume);
    // Without a known equipped costume the companion wears the model "Grade1".
    battleCreature->ApplyModel(costume ? costume->ModelCode : "Grade1", "");
    battleCreature->StartPlayer();
    callLater(&FriendCreature::AddFriendCamera, 2);
}

void FriendCreature::CreateBattleCreatureInfo(int creatureIndex) {
    const auto info = BattleCreatureCreateInfo::CreateInfo(creatureIndex, true, 0, false, false, nullptr);
    battleCreature->IsDelayedAddCreature = true;
    BattleCreatureContainer::instance->Create(info, battleCreature, 0);
}

void FriendCreature::AddFriendCamera() {
    const Ref<CameraController> camera = CameraController::Instance;
    // The check for an existing target keeps the companion from being added to the camera twice.
    if (!camera || !camera->CanCameraMove || camera->Rig->hasTarget(&object())) return;
    camera->Rig->addTarget(object(), 0.5f, 0.5f);
}

// ---- Beside the hero

void FriendCreature::Move() {
    const Ref<BattleCreature> hero = Player::battleCreature;
    if (!battleCreature || !hero) return;
    SkillController& skills = *battleCreature->SkillController;
    TransformController& transform = *battleCreature->TransformController;
    // A skill other than the base attack holds the companion in place, and even the jump below
    // waits for its end.
    if (skills.UsingSkillInfo && !skills.UsingSkillInfo->IsBaseAttack) return;

    constexpr float LeftBehind = 15;  // units
    const Vector3 way = hero->TransformController->Position - transform.Position;
    // Beyond 15 units it is put right on the hero's position. This stands before the checks for
    // sleep mode, loading and life, so those don't prevent the jump.
    if (Vec3(way).length() > LeftBehind) {
        skills.StopUsingDurationalSkill(false);
        transform.SetPositionInternal(hero->TransformController->Position, false);
        return;
    }
    if (GameManager::SleepMode || LoadingSystem::_StartLoading || !battleCreature->IsAlive() ||
        battleCreature->StateController->CannotMoveState()) {
        return;
    }
    ReadSteering();
    // While the hero isn't steered the companion stays where it is, even if a gap of up to 15
    // units remains.
    if (axis == 0 && Yaxis == 0) return;

    // Noted before the skill is stopped, because MoveBy below still has to know of it.
    const bool wasUsingSkill = bool(skills.UsingSkillInfo);
    if (wasUsingSkill) skills.StopUsingDurationalSkill(false);
    // The steering only decides whether to move; the direction is the way to the hero. A fifteenth
    // of it is passed, so a gap of 3 units gives 0.2 and the steps shrink as the companion comes
    // closer.
    transform.MoveBy(way / 15, wasUsingSkill);
    if (battleCreature->CreatureSkeletonAnimation && !skills.UsingSkillInfo) {
        battleCreature->ChangeSkeletonAnimation("Run", 0, false, false);
    }
}

void FriendCreature::ReadSteering() {
    axis = Player::axis;
    Yaxis = Player::Yaxis;
    const Vec3 place = object().worldPosition();
    // Only the direction that leads further out is cancelled. With BoundaryX2 at -8 and the
    // companion at -9, an axis of -1 becomes 0, while 1 stays and leads back in.
    if ((axis == -1 && place.x < Player::BoundaryX2) || (axis == 1 && place.x > Player::BoundaryX1)) axis = 0;
    if ((Yaxis == -1 && place.y < Player::BoundaryY2) || (Yaxis == 1 && place.y > Player::BoundaryY1))
        Yaxis = 0;
}
