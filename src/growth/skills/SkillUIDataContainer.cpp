/*
 * Keeps the skill slots of every preset and carries a change through to battle, server and screen.
 * Changes come singly through RegistSkill, or are collected by ReadyRegistSkillMany and applied
 * together; both ways use RegistOneSkill and end in AfterChange, which saves the selected slots.
 * Only changes to the selected preset register or remove linked skills on the hero. Set-up runs in
 * order: InitManager, SetUpSkillSlotDBData, then SetUpUserSkillSlot.
 */
#include "growth/skills/SkillUIDataContainer.h"

#include "battle/BattleCreature.h"
#include "battle/Player.h"
#include "core/ConstantDataContainer.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/base/Text.h"
#include "growth/skills/SkillInfoWindow.h"
#include "growth/skills/SkillSlotComponent.h"
#include "growth/skills/SlotData.h"
#include "growth/skills/UserSkillStoneInventory.h"
#include "net/ActionManager.h"
#include "player/CharData.h"
#include "player/ClientUserDataContainer.h"
#include "player/LoginRecords.h"
#include "quests/GuideConditionType.h"
#include "quests/GuideQuestContainer.h"
#include "skill/CoolTimeManager.h"
#include "skill/PassiveSkillContainer.h"
#include "skill/SkillController.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "stage/CampaignDungeonManager.h"
#include "ui/UIManager.h"
#include "ui/windowType.h"

namespace {
constexpr const char* WindowOption = "SkillEquipOpenWindowOption";
constexpr int NewSkillCoolTimeMs = 10'000;

// The member pointer lets one search serve both questions, which slot holds a skill and what a
// slot holds. The first match wins; null means none.
Shared<SlotData> findSlot(const SkillUIDataContainer::Slots& slots, int SlotData::*field, int value) {
    for (const Shared<SlotData>& slot : slots) {
        if ((*slot).*field == value) return slot;
    }
    return nullptr;
}

Shared<SkillData> skillOf(int skillIndex) {
    return GameRoot::instance->SkillDataContainer.get(skillIndex);
}

// Outside a campaign stage there is no instance, and the battle type is None.
BattleType currentBattle() {
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    return stage ? stage->CurrentBattleType : BattleType::None;
}

void reportToGuide(int skillIndex) {
    GameRoot::instance->GuideQuestManager->CheckGuideComplete(GuideConditionType::SetUpSkillSlot,
                                                              toText(skillIndex), false);
}
}  // namespace

// ---- Set-up

void SkillUIDataContainer::InitManager() {
    const GameRoot& root = *GameRoot::instance;
    // Must be read before the slot data, because CheckAllSkillSlotReady makes a preset for each of
    // these chapters.
    if (const auto* chapters = root.ConstantDataDic.find("SkillPresetChapterList")) {
        PresetChapterList = (*chapters)->IntListValue();
    }
    // Without a saved option the default, true, stays.
    if (const std::string* option = root.userClientSaveData.find(WindowOption)) {
        OpenSkillInfoWindowOption = *option == "1";
    }
}

void SkillUIDataContainer::SetUpSkillSlotDBData(const List<Shared<DBSkillSlot>>& dbData) {
    PresetSkillSlotDic = New;
    for (const Shared<DBSkillSlot>& preset : dbData) {
        PresetSkillSlotDic.obtain(preset->Slot, preset->GetSkillSlotDataList());
    }
    CheckAllSkillSlotReady();
}
// Gives presets 1 to 6 and the chapter presets a list even when nothing was stored for them.
// Without one, GetPresetSkillSlotList would hand out a detached list, and skills put into it would
// be lost.
void SkillUIDataContainer::CheckAllSkillSlotReady() {
    for (int preset = 1; preset <= Presets; ++preset) PresetSkillSlotDic.obtain(preset, New);
    for (const int chapter : PresetChapterList) PresetSkillSlotDic.obtain(chapter, New);
}

void SkillUIDataContainer::SetUpUserSkillSlot() {
    // A missing or unreadable number selects preset 1. The old preset 0 keeps the slot buttons out
    // of it at this point.
    const auto selected = parseInt(GameRoot::instance->GetCharDataValue(CharData::SelectPreset));
    SetUserSkillSlotList(selected.value_or(1), 0, false);
}

// ---- Presets

bool SkillUIDataContainer::IsSelected(int presetIndex) {
    // Goes by the character data, which SetUserSkillSlotList doesn't write. The two must agree, or
    // linked skills are registered for the wrong preset.
    return GameRoot::instance->GetCharDataIntValue(CharData::SelectPreset) == presetIndex;
}

void SkillUIDataContainer::SetUserSkillSlotList(int PresetIndex, int oldPresetIndex, bool IsEndPreset) {
    if (oldPresetIndex != 0) {
        // Called before the list is exchanged, so during this call IsSkillSlotRegisted still
        // answers for the old preset.
        UIManager::Instance->skillSlotList.first()->ChangePresetSkill(oldPresetIndex, PresetIndex,
                                                                      IsEndPreset);
    }
    SelectSkillSlotList = GetPresetSkillSlotList(PresetIndex);
}

// RegistOneSkill and ReleaseSkill edit the list they get here and write nothing back, so the
// result has to stand for the preset's own list and not for a copy of its entries.
SkillUIDataContainer::Slots SkillUIDataContainer::GetPresetSkillSlotList(int presetIndex) const {
    const Slots* slots = PresetSkillSlotDic.find(presetIndex);
    return slots ? *slots : Slots(New);
}
List<int> SkillUIDataContainer::GetSkillIndexList(int presetIndex) const {
    List<int> skills = New;
    // The order is that of the list, not of the slot numbers, and empty slots leave no gap.
    for (const Shared<SlotData>& slot : GetPresetSkillSlotList(presetIndex)) skills.add(slot->SkillIndex);
    return skills;
}
bool SkillUIDataContainer::HasChapterPreset(int chapter) const {
    return PresetChapterList.contains(chapter);
}
bool SkillUIDataContainer::IsSkillSlotRegisted(int skillIndex) const {
    return bool(findSlot(SelectSkillSlotList, &SlotData::SkillIndex, skillIndex));
}

// ---- One skill at a time

void SkillUIDataContainer::RegistSkill(int presetIndex, int slotIndex, int registSkill, bool onStart) {
    const Ref<UIManager> ui = UIManager::Instance;
    // With 0 only the screen is brought up to date. Empty is -1, so it does enter this branch and
    // releases the slot.
    if (registSkill != 0) {
        RegistOneSkill(presetIndex, slotIndex, registSkill, onStart);
        ActionManager::instance->PlayAction_Skill_Equip(registSkill, slotIndex, presetIndex, currentBattle());
        if (!onStart) reportToGuide(registSkill);
        AfterChange();
    }
    if (!onStart) ui->UpdateSkillSlot();
    if (ui->IsWindowOpened(windowType::SkillEquipWindow)) ui->CloseWindow(windowType::SkillEquipWindow);
}

// False means that the skill was refused before anything changed; ApplyReadyRegiestSkillMany
// leaves such a slot out of what it sends.
bool SkillUIDataContainer::RegistOneSkill(int presetIndex, int slotIndex, int registSkill, bool) {
    if (registSkill == 0) return true;
    if (registSkill == Empty) {
        ReleaseSkill(presetIndex, slotIndex);
        return true;
    }
    const Shared<SkillData> skill = skillOf(registSkill);
    if (!skill) {
        DebugLog::LogWarning("스킬 데이터 컨테이너에 스킬이 없음 : " + toText(registSkill));
        return false;
    }
    if (skill->IsPassiveSkill()) {
        DebugLog::LogWarning("패시브 스킬을 등록하려고 하는 중");
        return false;
    }

    const bool isSelected = IsSelected(presetIndex);
    const Slots slots = GetPresetSkillSlotList(presetIndex);
    // A skill sits in one slot of a preset at most. Moving 1010 from slot 1 to slot 3 removes its
    // old entry and linked skills here, and both come back below; its cooldown is left alone.
    if (const Shared<SlotData> before = findSlot(slots, &SlotData::SkillIndex, registSkill)) {
        slots.remove(before);
        if (isSelected) CheckRegisterPassiveSkill(registSkill, false);
    } else {
        // A change of skills is no way around a cooldown.
        CoolTimeManager& coolTimes = *Player::battleCreature->SkillController->CoolTimeManager;
        const CoolTimeTimer* timer = coolTimes.GetCooltimeTimer(registSkill);
        // A new skill waits at least 10 seconds. With 25,000 ms left the timer stays; with 6,000
        // ms left, or no timer, it is set to 10,000.
        if (!timer || timer->DurationTimeMs - timer->ElapsedTimeMs <= NewSkillCoolTimeMs) {
            coolTimes.SetCoolTime(registSkill, NewSkillCoolTimeMs, false);
        }
    }
    if (!IsSkillSlotRegisted(registSkill) && SkillInfoWindow::Instance) {
        SkillInfoWindow::Instance->SetSkillStoneOptionForUI(false);
    }
    if (const Shared<SlotData> place = findSlot(slots, &SlotData::SlotIndex, slotIndex)) {
        // The old skill's links must go before its index is overwritten, since they are looked up
        // by that index.
        if (isSelected) CheckRegisterPassiveSkill(place->SkillIndex, false);
        place->SkillIndex = registSkill;
    } else {
        slots.add(make<SlotData>(SlotData{slotIndex, registSkill}));
    }
    if (isSelected) CheckRegisterPassiveSkill(registSkill, true);
    return true;
}

void SkillUIDataContainer::ReleaseSkill(int presetIndex, int slotIndex) {
    const Slots slots = GetPresetSkillSlotList(presetIndex);
    const Shared<SlotData> place = findSlot(slots, &SlotData::SlotIndex, slotIndex);
    if (!place) return;
    slots.remove(place);
    // The entry is still held by place after its removal from the list, so its skill can be read
    // here.
    if (IsSelected(presetIndex)) CheckRegisterPassiveSkill(place->SkillIndex, false);
}

// Links are worked out anew at each call from the skill's awakening and stone. To change either
// for a skill in a selected slot, unregister first and register afterwards; otherwise the links
// removed are not those that were added.
void SkillUIDataContainer::CheckRegisterPassiveSkill(int skillIndex, bool isRegister) {
    const SkillListData& skill = *GameRoot::instance->SkillListDataContainer.at(skillIndex);
    List<int> linked = New;
    if (skill.IsAwake5()) linked.add(skill.MaxAwakeSkillIndex);
    for (const int extra : skill.RegisterExtraSkill) linked.add(extra);
    for (const int index : linked) {
        // RegisterLinked uses the skill's data without a test. An unknown index ends the whole
        // call, stone options included; links handled before it stay as they are.
        if (!skillOf(index)) return DebugLog::LogError("SkillData Invalid" + toText(index));
        RegisterLinked(index, isRegister);
    }
    const Shared<UserSkillStoneInventory> stone = skill.GetSkillStoneData();
    if (!stone) return;
    for (const auto& option : stone->SkillStoneOptionList) RegisterLinked(option->SkillIndex, isRegister);
}
void SkillUIDataContainer::RegisterLinked(int skillIndex, bool isRegister) {
    const Ref<BattleCreature> hero = Player::battleCreature;
    SkillController& skills = *hero->SkillController;
    // A linked active skill is used at once on registering, and its running operations are cleared
    // on removal; the others go in and out of the passive container. The casts to void give both
    // arms of each choice the same type.
    if (skillOf(skillIndex)->IsActiveSkill()) {
        isRegister ? void(skills.UseSkillByIndex(skillIndex, false, true))
                   : void(hero->OperationController->ClearOperationBySkillIndex(skillIndex));
    } else {
        isRegister ? void(skills.PassiveSkillContainer->Register(skillIndex))
                   : void(skills.PassiveSkillContainer->Unregister(skillIndex));
    }
}

void SkillUIDataContainer::AfterChange() {
    SkillInfoWindow::MakePreferSetDirty();
    SaveToCharacter();
}
// "1010||3010|||": by slot.
void SkillUIDataContainer::SaveToCharacter() const {
    std::string text;
    for (int slot = 1; slot <= MostSlots; ++slot) {
        // Separators are written for empty slots too, so the text always has six fields and a
        // field's place tells its slot.
        if (slot > 1) text += '|';
        const auto place = findSlot(SelectSkillSlotList, &SlotData::SlotIndex, slot);
        if (place) text += toText(place->SkillIndex);
    }
    GameRoot::instance->SetCharDataValue(CharData::SkillSlot, text);
}

// ---- Prepared changes

void SkillUIDataContainer::ReadyRegistSkillMany(int presetIndex, int slotIndex, int registSkill) {
    // Changes are collected for one preset at a time; choosing for another drops those made so
    // far. A second choice for the same slot replaces the first.
    if (presetIndex != readyRegiestPreset) {
        readyRegiestSkillDic.clear();
        readyRegiestPreset = presetIndex;
    }
    readyRegiestSkillDic.set(slotIndex, registSkill);
}
void SkillUIDataContainer::ClearReadyRegistSkillData() {
    readyRegiestPreset = -1;
    readyRegiestSkillDic = New;
}
bool SkillUIDataContainer::HasReadyChangeSkillData() const {
    return readyRegiestPreset != -1 && !readyRegiestSkillDic.isEmpty();
}

int SkillUIDataContainer::GetReadySelectSkill(int slotIndex, const SkillOfSlot& origin) const {
    // A prepared change hides the original, even when it empties the slot. With 1010 in slot 1 and
    // {1: -1, 2: 3010} prepared, slot 1 gives -1, slot 2 gives 3010 and slot 3 gives -1.
    const int* ready = readyRegiestSkillDic.find(slotIndex);
    return ready ? *ready : origin.get(slotIndex, Empty);
}
// Looks through all six slots as they would be after the prepared changes and returns the lowest
// match. Here -1 means no slot.
int SkillUIDataContainer::GetEquipSkillSlotIndex(int skillIndex, const SkillOfSlot& origin) const {
    for (int slot = 1; slot <= MostSlots; ++slot) {
        if (GetReadySelectSkill(slot, origin) == skillIndex) return slot;
    }
    return -1;
}
bool SkillUIDataContainer::CheckAlreadyEquipSkill(int skillIndex, const SkillOfSlot& origin) const {
    return GetEquipSkillSlotIndex(skillIndex, origin) != -1;
}
int SkillUIDataContainer::GetEmptySkillSlot(const SkillOfSlot& origin) {
    // Only opened slots are offered, unlike in the search for a skill above.
    for (int slot = 1, end = GetMaxSlotCount(); slot <= end; ++slot) {
        if (GetReadySelectSkill(slot, origin) == Empty) return slot;
    }
    return -1;
}
// Tests the prepared skills only, not those already in the preset. Emptying a slot is allowed, and
// with nothing prepared the answer is true.
bool SkillUIDataContainer::CheckSkillRuleValid(const List<int>& canUseSkillIndex) const {
    for (const auto& [slot, skill] : readyRegiestSkillDic) {
        if (skill != Empty && !canUseSkillIndex.contains(skill)) return false;
    }
    return true;
}
// Makes the `origin` that the methods above expect, a snapshot that later slot changes don't
// touch.
SkillUIDataContainer::SkillOfSlot SkillUIDataContainer::SlotListToDictionary(const Slots& list) {
    SkillOfSlot skills = New;
    for (const Shared<SlotData>& slot : list) skills.set(slot->SlotIndex, slot->SkillIndex);
    return skills;
}

void SkillUIDataContainer::ApplyReadyRegiestSkillMany() {
    if (!HasReadyChangeSkillData()) return;
    List<int> skills = New, slots = New;
    for (const auto& [slot, skill] : readyRegiestSkillDic) {
        // A refused skill is left out of both lists, so skills and slots still pair up by position
        // in the one action sent below.
        if (!RegistOneSkill(readyRegiestPreset, slot, skill, false)) continue;
        skills.add(skill);
        slots.add(slot);
    }
    ActionManager::instance->PlayAction_Skill_Equip(skills, slots, readyRegiestPreset, currentBattle());
    for (const int skill : skills) reportToGuide(skill);
    AfterChange();
    UIManager::Instance->UpdateSkillSlot();
    // Comes last, because the preset number and the prepared skills are needed until here.
    ClearReadyRegistSkillData();
}

// ---- Slots and the option

int SkillUIDataContainer::GetMaxSlotCount() {
    const auto* levels = GameRoot::instance->ConstantDataDic.find("SkillSlotLockLevel");
    if (!levels) return maxSlotCount;
    constexpr int AlwaysOpen = 3;
    const List<int>& needed = (*levels)->IntListValue();
    // The first three slots need no level; entry 0 belongs to the fourth. With levels 20, 50, 100
    // and a hero at 60, the count goes from 3 to 5 and stops at 100. The levels must rise along
    // the list, as the first one too high ends the search. The count is kept between calls and
    // never falls.
    while (maxSlotCount - AlwaysOpen < needed.count() && needed[maxSlotCount - AlwaysOpen] <= Player::Level) {
        ++maxSlotCount;
    }
    return maxSlotCount;
}

void SkillUIDataContainer::SetOpenSkillInfoWindowOption(bool state) {
    OpenSkillInfoWindowOption = state;
    // InitManager reads "1" as true and anything else as false, so both places must use the same
    // text.
    GameRoot::instance->userClientSaveData.set(WindowOption, state ? "1" : "0");
    ClientUserDataContainer::SaveUserClientSaveData();
}
