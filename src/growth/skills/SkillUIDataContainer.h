#pragma once
#include "core/base/Dictionary.h"

class BattleCreature;
struct DBSkillSlot;
struct SlotData;

/// Which skills the player has put into the slots, in presets. One preset is selected: its skills are those
/// that the hero uses, and they bring others along.
class SkillUIDataContainer {
public:
    using Slots = List<Shared<SlotData>>;
    using SkillOfSlot = Dictionary<int, int>;

    static constexpr int MostSlots = 6;
    static constexpr int Presets = 6;
    static constexpr int Empty = -1;

    Dictionary<int, Slots> PresetSkillSlotDic = New;
    List<int> PresetChapterList = New;  // chapters with a preset of their own, of the same number
    Slots SelectSkillSlotList = New;    // the selected preset's own list

    // ---- Set-up
    void InitManager();
    void SetUpSkillSlotDBData(const List<Shared<DBSkillSlot>>& dbData);
    void SetUpUserSkillSlot();

    // ---- Presets
    /// The skills of the old preset go, unless there is none (0).
    void SetUserSkillSlotList(int PresetIndex, int oldPresetIndex, bool IsEndPreset);
    Slots GetPresetSkillSlotList(int presetIndex) const;
    const Slots& GetSelectSkillSlotList() const { return SelectSkillSlotList; }
    List<int> GetSkillIndexList(int presetIndex) const;
    bool HasChapterPreset(int chapter) const;
    const List<int>& GetPresetChapterList() const { return PresetChapterList; }
    /// The selected preset has it in a slot.
    bool IsSkillSlotRegisted(int skillIndex) const;

    // ---- One skill at a time. 0 changes nothing, Empty empties the slot.
    /// onStart: the hero begins with what the slots hold.
    void RegistSkill(int presetIndex, int slotIndex, int registSkill, bool onStart);
    bool RegistOneSkill(int presetIndex, int slotIndex, int registSkill, bool onStart);
    void ReleaseSkill(int presetIndex, int slotIndex);
    /// What a skill in a slot of the selected preset brings along comes, or goes.
    void CheckRegisterPassiveSkill(int skillIndex, bool isRegister);

    // ---- Changes that the player prepares in a window. `origin` is the preset as it was.
    void ReadyRegistSkillMany(int presetIndex, int slotIndex, int registSkill);
    void ClearReadyRegistSkillData();
    bool HasReadyChangeSkillData() const;
    bool CheckAlreadyEquipSkill(int skillIndex, const SkillOfSlot& origin) const;
    int GetEquipSkillSlotIndex(int skillIndex, const SkillOfSlot& origin) const;
    int GetReadySelectSkill(int slotIndex, const SkillOfSlot& origin) const;
    int GetEmptySkillSlot(const SkillOfSlot& origin);
    bool CheckSkillRuleValid(const List<int>& canUseSkillIndex) const;
    static SkillOfSlot SlotListToDictionary(const Slots& list);
    void ApplyReadyRegiestSkillMany();

    /// The slots that the hero's level has opened.
    int GetMaxSlotCount();
    bool GetOpenSkillInfoWindowOption() const { return OpenSkillInfoWindowOption; }
    void SetOpenSkillInfoWindowOption(bool state);

private:
    void CheckAllSkillSlotReady();
    static bool IsSelected(int presetIndex);
    void RegisterLinked(int skillIndex, bool isRegister);
    void SaveToCharacter() const;
    void AfterChange();

    SkillOfSlot readyRegiestSkillDic = New;
    int readyRegiestPreset = -1;
    int maxSlotCount = 3;
    bool OpenSkillInfoWindowOption = true;  // show a skill before it goes into a slot
};
