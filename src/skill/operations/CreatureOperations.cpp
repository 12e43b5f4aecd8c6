/*
 * Carries out operations that act directly on their holder: a change of looks, death, the removal
 * of states and the recovery of the boss's gauge. The two for looks note the old appearance in
 * OnBegin and can restore it in OnEnd, while the others act once in OnBegin and leave nothing to
 * undo. Parameters are read by position from OperationInfo.
 */
#include "skill/operations/CreatureOperations.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/BossHpBarController.h"
#include "battle/CreatureData.h"
#include "battle/MonsterModel.h"
#include "battle/StateController.h"
#include "presentation/CameraController.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonManager.h"

// ---- Looks

void ApplyModel::OnBegin() {
    // Noted before Apply changes the holder, since OnEnd needs the looks from before.
    lastCodeName = OperationInfo->Creature->CreatureData->CodeName;
    lastModelCode = OperationInfo->Creature->CreatureData->ModelCode;
    Apply(OperationInfo->GetValueString(0), OperationInfo->GetValueString(1));
}
void ApplyModel::OnEnd() {
    // Without this value the new looks outlast the operation.
    if (OperationInfo->GetValueBool(2)) Apply(lastCodeName, lastModelCode);
}
void ApplyModel::Apply(const std::string& codeName, const std::string& modelCode) const {
    BattleCreature& holder = *OperationInfo->Creature;
    holder.ApplyModel(codeName, modelCode);
    holder.AnimationTrack = nullptr;  // the new model moves on its own
    holder.LastCreatureIndex = 0;     // the next monster in this body looks like itself
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    const Ref<CameraController> camera = CameraController::Instance;
    // The rest concerns the boss camera, so it is skipped for other creatures and where there is
    // no stage or camera.
    if (!stage || !camera || !holder.CreateInfo->IsBoss) return;
    const auto rules = stage->BattleDefineData;
    // Reads ModelPrefab after the change above, so that the camera gets the current model. OnEnd
    // passes through here too and hands over the restored one.
    if (rules && rules->AddBossToCamera) camera->SetBossCamera(holder.ModelPrefab, rules->BossOffset);
}

void ApplySkin::OnBegin() {
    lastModelCode = OperationInfo->Creature->CreatureData->ModelCode;
    Apply(OperationInfo->GetValueString(0));
}
void ApplySkin::OnEnd() {
    // The way back uses the noted model code as the skin.
    if (OperationInfo->GetValueBool(1)) Apply(lastModelCode);
}
void ApplySkin::Apply(const std::string& skin) const {
    BattleCreature& holder = *OperationInfo->Creature;
    // A holder without a MonsterModel keeps its looks, but its index is still reset.
    if (holder.MonsterModel) holder.MonsterModel->ApplySkin(skin);
    holder.LastCreatureIndex = 0;  // the next monster in this body looks like itself
}

// ---- What happens once

void Die::OnBegin() {
    OperationInfo->Creature->Die();
}
void Cleanse::OnBegin() {
    OperationInfo->Creature->StateController->RemoveNegativeState();
}
void Dispel::OnBegin() {
    OperationInfo->Creature->StateController->RemovePositiveState();
}
void ClearState::OnBegin() {
    OperationInfo->Creature->StateController->RemoveState(OperationInfo->GetValueString(0),
                                                          OperationInfo->GetValueInt(1));
}
void RecoverBreakGuageFull::OnBegin() {
    const Ref<BossHpBarController> bossBar = BossHpBarController::Instance;
    // Does nothing when no boss bar is present or the bar has no tactic data.
    if (bossBar && bossBar->BossTacticData) bossBar->StartRecover();
}
