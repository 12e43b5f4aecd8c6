#include "skill/SkillController.h"

#include "battle/SkillUseResult.h"
#include "platform/NotBuilt.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillModifierContainer.h"

SkillController::SkillController(BattleCreature& owner)
    : Owner(owner),
      OperationQueue(make<::OperationQueue>(owner)),
      CoolTimeManager(make<::CoolTimeManager>(owner)),
      PassiveSkillContainer(make<::PassiveSkillContainer>(owner)),
      ModifierContainer(New) {}

void SkillController::Init() {
    NOT_BUILT("SkillController::Init");
}
void SkillController::UpdateSkill(int) {
    NOT_BUILT("SkillController::UpdateSkill");
}
SkillUseResult SkillController::CanUseSkill(const Shared<SkillData>&, Creatures&, const Creatures&, bool,
                                            bool) {
    NOT_BUILT("SkillController::CanUseSkill");
    return {};
}
SkillUseResult SkillController::CanUseSkill(const Shared<SkillData>&, const Creatures&, bool, bool) {
    NOT_BUILT("SkillController::CanUseSkill");
    return {};
}
SkillUseResult SkillController::UseSkill(const Shared<SkillData>&, const Shared<ISkillTriggerInfo>&, bool,
                                         bool) {
    NOT_BUILT("SkillController::UseSkill");
    return {};
}
SkillUseResult SkillController::UseSkillByIndex(int, bool, bool) {
    NOT_BUILT("SkillController::UseSkillByIndex");
    return {};
}
void SkillController::FireSkill(const Shared<SkillData>&, int, const Shared<ISkillTriggerInfo>&,
                                const Creatures&, const Shared<SkillData>&, bool, bool) {
    NOT_BUILT("SkillController::FireSkill");
}
void SkillController::FireProjectileSkill(const Shared<SkillData>&, int, const Creatures&, Utility::Vector3) {
    NOT_BUILT("SkillController::FireProjectileSkill");
}
bool SkillController::UseNextSkill(const Shared<::UsingSkillInfo>&, bool) {
    NOT_BUILT("SkillController::UseNextSkill");
    return false;
}
bool SkillController::CheckMeetCondition(SkillModifierContainer&, const Shared<OperationData>&,
                                         const Shared<FiredOperationInfo>&, const Ref<BattleCreature>&) {
    NOT_BUILT("SkillController::CheckMeetCondition");
    return true;
}
void SkillController::ReserveSkillByIndex(int) {
    NOT_BUILT("SkillController::ReserveSkillByIndex");
}
bool SkillController::CanUseReserveSkill() {
    NOT_BUILT("SkillController::CanUseReserveSkill");
    return false;
}
void SkillController::FireReserveSkill() {
    NOT_BUILT("SkillController::FireReserveSkill");
}
void SkillController::StopUsingDurationalSkill(bool) {
    NOT_BUILT("SkillController::StopUsingDurationalSkill");
}
void SkillController::CancelSkill(int) {
    NOT_BUILT("SkillController::CancelSkill");
}
void SkillController::CancelBaseAttack() {
    NOT_BUILT("SkillController::CancelBaseAttack");
}
bool SkillController::CanFireBaseAttack() {
    NOT_BUILT("SkillController::CanFireBaseAttack");
    return false;
}
void SkillController::InitPassiveSkill() {
    NOT_BUILT("SkillController::InitPassiveSkill");
}
void SkillController::InitCustomSkills(const List<Shared<SkillData>>&) {
    NOT_BUILT("SkillController::InitCustomSkills");
}
bool SkillController::HasPassiveSkill(SkillTriggerType) {
    NOT_BUILT("SkillController::HasPassiveSkill");
    return false;
}
void SkillController::UseSkillByTrigger(const Shared<ISkillTriggerInfo>&, bool) {
    NOT_BUILT("SkillController::UseSkillByTrigger");
}
void SkillController::StartCooltime(const Shared<SkillData>&) {
    NOT_BUILT("SkillController::StartCooltime");
}
void SkillController::BeginAutoSkillInitialCooltime() {
    NOT_BUILT("SkillController::BeginAutoSkillInitialCooltime");
}
