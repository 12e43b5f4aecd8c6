#include "skill/PassiveSkillContainer.h"

#include "platform/NotBuilt.h"

void PassiveSkillContainer::Update() {
    NOT_BUILT("PassiveSkillContainer::Update");
}
Shared<PassiveSkillInfo> PassiveSkillContainer::Register(int) {
    NOT_BUILT("PassiveSkillContainer::Register");
    return {};
}
Shared<PassiveSkillInfo> PassiveSkillContainer::Register(const Shared<SkillData>&, int) {
    NOT_BUILT("PassiveSkillContainer::Register");
    return {};
}
bool PassiveSkillContainer::Unregister(int) {
    NOT_BUILT("PassiveSkillContainer::Unregister");
    return false;
}
bool PassiveSkillContainer::Unregister(const Shared<PassiveSkillInfo>&) {
    NOT_BUILT("PassiveSkillContainer::Unregister");
    return false;
}
bool PassiveSkillContainer::HasPassiveSkill(SkillTriggerType) const {
    NOT_BUILT("PassiveSkillContainer::HasPassiveSkill");
    return false;
}
Shared<PassiveSkillInfo> PassiveSkillContainer::GetPassiveSkill(int) const {
    NOT_BUILT("PassiveSkillContainer::GetPassiveSkill");
    return {};
}
List<Shared<PassiveSkillInfo>> PassiveSkillContainer::GetPassiveSkillsByTrigger(SkillTriggerType,
                                                                                bool) const {
    NOT_BUILT("PassiveSkillContainer::GetPassiveSkillsByTrigger");
    return New;
}
List<Shared<PassiveSkillInfo>> PassiveSkillContainer::GetAllPassiveSkills() const {
    NOT_BUILT("PassiveSkillContainer::GetAllPassiveSkills");
    return New;
}
bool PassiveSkillContainer::GetPassiveEnabled(const Shared<SkillData>&) const {
    NOT_BUILT("PassiveSkillContainer::GetPassiveEnabled");
    return false;
}
bool PassiveSkillContainer::IsToggleEnabled(const Shared<SkillData>&) const {
    NOT_BUILT("PassiveSkillContainer::IsToggleEnabled");
    return false;
}
void PassiveSkillContainer::AddPassiveToggler(const Ref<IPassiveToggler>&) {
    NOT_BUILT("PassiveSkillContainer::AddPassiveToggler");
}
bool PassiveSkillContainer::RemovePassiveToggler(const Ref<IPassiveToggler>&) {
    NOT_BUILT("PassiveSkillContainer::RemovePassiveToggler");
    return false;
}
int64_t PassiveSkillContainer::GetRandomTriggerTimeMs(const Shared<SkillData>&) const {
    NOT_BUILT("PassiveSkillContainer::GetRandomTriggerTimeMs");
    return 0;
}
List<Shared<SkillData>> PassiveSkillContainer::UpdateTriggeredTimerSkillList(int) {
    NOT_BUILT("PassiveSkillContainer::UpdateTriggeredTimerSkillList");
    return New;
}
void PassiveSkillContainer::UpdateOnStartSkillCondition() {
    NOT_BUILT("PassiveSkillContainer::UpdateOnStartSkillCondition");
}
void PassiveSkillContainer::UpdateSkillTriggerTimeMs() {
    NOT_BUILT("PassiveSkillContainer::UpdateSkillTriggerTimeMs");
}
void PassiveSkillContainer::RecalculateTimerSkill() {
    NOT_BUILT("PassiveSkillContainer::RecalculateTimerSkill");
}
void PassiveSkillContainer::CancelOperations(int) {
    NOT_BUILT("PassiveSkillContainer::CancelOperations");
}
