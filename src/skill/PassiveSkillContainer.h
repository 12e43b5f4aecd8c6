#pragma once
#include "core/base/Dictionary.h"
#include "core/base/Ref.h"

class BattleCreature;
struct SkillData;
enum class SkillTriggerType : int32_t;

/// Switches a passive skill on or off while it is listed.
class IPassiveToggler {
public:
    virtual ~IPassiveToggler() = default;
    virtual int GetSkillIndex() = 0;
    virtual bool GetEnabled() = 0;
};

/// A passive skill that a creature has.
struct PassiveSkillInfo {
    Shared<::SkillData> SkillData;
    int SkillLevel = 0;
    int64_t TriggerTimeMs = 0;       // since a timed one fired last
    int64_t TriggerStartTimeMs = 0;  // when it fires next
    int SkillIndex = 0;
    SkillTriggerType TriggerType{};
    bool IsStarted = false;  // one that lasts from the start has fired, and holds on
};

/// A creature's passive skills, in the order in which they came.
class PassiveSkillContainer {
public:
    explicit PassiveSkillContainer(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;

    /// One battle step: those that last from the start come and go with their conditions.
    void Update();

    Shared<PassiveSkillInfo> Register(int skillIndex);
    Shared<PassiveSkillInfo> Register(const Shared<SkillData>& skillData, int skillLevel);
    /// Also withdraws what the skill has done to others.
    bool Unregister(int skillIndex);
    bool Unregister(const Shared<PassiveSkillInfo>& passiveSkillInfo);

    bool HasPassiveSkill(SkillTriggerType triggerType) const;
    Shared<PassiveSkillInfo> GetPassiveSkill(int skillIndex) const;
    Shared<PassiveSkillInfo> GetPassiveSkillByIndex(int index) const { return GetPassiveSkill(index); }
    List<Shared<PassiveSkillInfo>> GetPassiveSkillsByTrigger(SkillTriggerType triggerType,
                                                             bool enabledOnly) const;
    const List<Shared<PassiveSkillInfo>>& GetAllPassiveSkills() const { return _passiveSkillInfoList; }

    /// Switched on, and its condition is met.
    bool GetPassiveEnabled(const Shared<SkillData>& skillData) const;
    bool IsToggleEnabled(const Shared<SkillData>& skillData) const;
    /// The last one of a skill decides.
    void AddPassiveToggler(const Ref<IPassiveToggler>& toggler);
    bool RemovePassiveToggler(const Ref<IPassiveToggler>& toggler);

    int64_t GetRandomTriggerTimeMs(const Shared<SkillData>& skillData) const;
    /// Advances the timed ones and gives those that fire now, or none.
    List<Shared<SkillData>> UpdateTriggeredTimerSkillList(int deltaTimeMs);

private:
    void UpdateOnStartSkillCondition();
    void UpdateSkillTriggerTimeMs();
    void RecalculateTimerSkill();
    void CancelOperations(int skillIndex);

    List<Shared<PassiveSkillInfo>> _passiveSkillInfoList = New;
    List<Ref<IPassiveToggler>> _togglerListHolder = New;
    bool ModifierUpdated = true;
    Dictionary<SkillTriggerType, int> OwnerTriggerTypeList = New;
};
