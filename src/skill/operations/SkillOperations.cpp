/*
 * Operations that use skills, register or toggle passive ones, raise skill levels and swap one
 * skill for another. UseSkill acts once at the beginning. The others keep in members what they did
 * in OnBegin, and OnEnd undoes exactly that without reading the operation's values again.
 */
#include "skill/operations/SkillOperations.h"

#include "battle/BattleCreature.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "skill/SkillController.h"

namespace {
// Logs an unknown index itself, so callers only have to stop on null.
Shared<SkillData> findSkill(int index) {
    const Shared<SkillData> skill = GameRoot::instance->SkillDataContainer.get(index);
    if (!skill) DebugLog::LogError("SkillData Invalid" + toText(index));
    return skill;
}
}  // namespace

void UseSkill::OnBegin() {
    const Shared<SkillData> skill = findSkill(OperationInfo->GetValueInt(0));
    if (skill) OperationInfo->Creature->SkillController->UseSkill(skill, nullptr, false, false);
}

void UsePassiveSkill::OnBegin() {
    const int index = OperationInfo->GetValueInt(0);
    if (!findSkill(index)) return;
    _passiveSkillInfoHolder =
        OperationInfo->Creature->SkillController->PassiveSkillContainer->Register(index);
}
// Does nothing if OnBegin found no skill or Register gave nothing back. The member is emptied on
// the way, so a second call would not unregister twice.
void UsePassiveSkill::OnEnd() {
    if (!_passiveSkillInfoHolder) return;
    OperationInfo->Creature->SkillController->PassiveSkillContainer->Unregister(
        std::exchange(_passiveSkillInfoHolder, nullptr));
}

void EnablePassiveSkill::OnBegin() {
    _skillIndexHolder = OperationInfo->GetValueInt(0);
    _enabledHolder = OperationInfo->GetValueBool(1);
    PassiveSkillContainer& passives = *OperationInfo->Creature->SkillController->PassiveSkillContainer;
    // The table is asked last, so an unknown skill is logged only when the passive would really
    // have to be registered.
    if (_enabledHolder && !passives.GetPassiveSkill(_skillIndexHolder) && findSkill(_skillIndexHolder)) {
        passives.Register(_skillIndexHolder);
    }
    // Added after the registration, and also when switching off, where nothing is registered.
    passives.AddPassiveToggler(this);
}
void EnablePassiveSkill::OnEnd() {
    OperationInfo->Creature->SkillController->PassiveSkillContainer->RemovePassiveToggler(this);
}

void AddSkillLevel::OnBegin() {
    _skillIndex = OperationInfo->GetValueInt(0);
    _skillLevel = OperationInfo->GetValueInt(1);
    // A skill without an entry starts from level 1: adding 2 makes 3, and OnEnd brings it back to
    // 1.
    OperationInfo->Creature->SkillLevelDictionary.obtain(_skillIndex, 1) += _skillLevel;
}
void AddSkillLevel::OnEnd() {
    // Subtracts the stored amount instead of restoring an old level, so several such operations on
    // one skill can end in any order.
    if (int* level = OperationInfo->Creature->SkillLevelDictionary.find(_skillIndex)) *level -= _skillLevel;
}

void ChangeSkillByState::OnBegin() {
    const int from = OperationInfo->GetValueInt(0);
    const int to = OperationInfo->GetValueInt(1);
    if (from == 0 || to == 0) return;
    const Dictionary<int, int>& changes = OperationInfo->Creature->SkillChangeDictionary;
    // A skill can be swapped for only one other at a time; the first swap stays and the later one
    // is refused.
    if (changes.contains(from)) return DebugLog::LogError("Duplicate SkillChange Operation");
    changes.add(from, to);
    // Set only after the entry was added, so a refused operation keeps 0 and its OnEnd does not
    // remove the entry of the one that came first.
    fromSkillIndex = from;
}
void ChangeSkillByState::OnEnd() {
    if (fromSkillIndex != 0) OperationInfo->Creature->SkillChangeDictionary.remove(fromSkillIndex);
}
