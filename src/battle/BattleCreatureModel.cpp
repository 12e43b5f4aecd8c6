#include "battle/BattleCreature.h"
#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

void BattleCreature::ApplyModel(const std::string&, const std::string&) {
    NOT_BUILT("BattleCreature::ApplyModel");
}
Ref<SceneObject> BattleCreature::LoadMonsterPrefab(const std::string&, bool) {
    NOT_BUILT("BattleCreature::LoadMonsterPrefab");
    return nullptr;
}
void BattleCreature::AddMiniMapMarker() {
    NOT_BUILT("BattleCreature::AddMiniMapMarker");
}
void BattleCreature::UpdateFlipX() {
    NOT_BUILT("BattleCreature::UpdateFlipX");
}
void BattleCreature::UpdatePlayerModel(CostumePart) {
    NOT_BUILT("BattleCreature::UpdatePlayerModel");
}
void BattleCreature::UpdateFriendModel(CostumePart, int) {
    NOT_BUILT("BattleCreature::UpdateFriendModel");
}
void BattleCreature::ChangeWeapon() {
    NOT_BUILT("BattleCreature::ChangeWeapon");
}
void BattleCreature::ChangeWing() {
    NOT_BUILT("BattleCreature::ChangeWing");
}
void BattleCreature::EquipCostume(int, bool, bool) {
    NOT_BUILT("BattleCreature::EquipCostume");
}
void BattleCreature::ReleaseCostume(CostumePart) {
    NOT_BUILT("BattleCreature::ReleaseCostume");
}
void BattleCreature::UpdateAnimator() {
    NOT_BUILT("BattleCreature::UpdateAnimator");
}
void BattleCreature::ChangeSkeletonAnimation(const std::string&, float, bool, bool) {
    NOT_BUILT("BattleCreature::ChangeSkeletonAnimation");
}
void BattleCreature::ChangeSpeedAnimation(float) {
    NOT_BUILT("BattleCreature::ChangeSpeedAnimation");
}
void BattleCreature::StartDownMotion(float, bool) {
    NOT_BUILT("BattleCreature::StartDownMotion");
}
void BattleCreature::StartWakeUp() {
    NOT_BUILT("BattleCreature::StartWakeUp");
}
void BattleCreature::OnDamage(bool) {
    NOT_BUILT("BattleCreature::OnDamage");
}
Routine BattleCreature::HpBarControl() {
    NOT_BUILT("BattleCreature::HpBarControl");
    co_return;
}
Routine BattleCreature::DamageTextControl() {
    NOT_BUILT("BattleCreature::DamageTextControl");
    co_return;
}
