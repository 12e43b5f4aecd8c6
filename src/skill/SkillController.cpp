#include "skill/SkillController.h"

#include "battle/SkillUseResult.h"
#include "platform/NotBuilt.h"
#include "skill/CoolTimeManager.h"
#include "skill/operations/OperationQueue.h"
#include "skill/operations/SkillModifierContainer.h"

SkillController::SkillController(BattleCreature& owner)
    : Owner(owner),
      OperationQueue(make<::OperationQueue>(owner)),
      CoolTimeManager(New),
      ModifierContainer(New) {}

void SkillController::Init() {
    NOT_BUILT("SkillController::Init");
}
void SkillController::InitPassiveSkill() {
    NOT_BUILT("SkillController::InitPassiveSkill");
}
void SkillController::UpdateSkill(int) {
    NOT_BUILT("SkillController::UpdateSkill");
}
bool SkillController::HasPassiveSkill(SkillTriggerType) {
    NOT_BUILT("SkillController::HasPassiveSkill");
    return false;
}
void SkillController::UseSkillByTrigger(const Shared<ISkillTriggerInfo>&, bool) {
    NOT_BUILT("SkillController::UseSkillByTrigger");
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
SkillUseResult SkillController::UseSkill(const Shared<SkillData>&, const Shared<ISkillTriggerInfo>&, bool,
                                         bool) {
    NOT_BUILT("SkillController::UseSkill");
    return SkillUseResult::Fail;
}
bool SkillController::CheckMeetCondition(SkillModifierContainer&, const Shared<OperationData>&,
                                         const Shared<FiredOperationInfo>&, const Ref<BattleCreature>&) {
    NOT_BUILT("SkillController::CheckMeetCondition");
    return true;
}
