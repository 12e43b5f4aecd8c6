#pragma once
#include "core/base/Ref.h"
#include "core/base/Shared.h"

class BattleCreature;
class CoolTimeManager;
struct FiredOperationInfo;
class ISkillTriggerInfo;
struct OperationData;
class OperationQueue;
struct SkillData;
class SkillModifierContainer;
enum class SkillTriggerType : int32_t;
enum class SkillUseResult : int32_t;
struct UsingSkillInfo;

/// A creature's skills: which it uses, and when.
class SkillController {
public:
    explicit SkillController(BattleCreature& owner);

    BattleCreature& Owner;
    Shared<::UsingSkillInfo> UsingSkillInfo;
    Shared<::OperationQueue> OperationQueue;
    Shared<::CoolTimeManager> CoolTimeManager;
    Shared<SkillModifierContainer> ModifierContainer;
    Shared<SkillData> baseSkillData;

    /// At the start of each of the creature's lives.
    void Init();
    void InitPassiveSkill();
    void UpdateSkill(int deltaTimeMs);
    bool HasPassiveSkill(SkillTriggerType type);
    SkillUseResult UseSkill(const Shared<SkillData>& skillData, const Shared<ISkillTriggerInfo>& triggerInfo,
                            bool IsAutoUse, bool isEquipSkill);
    /// An operation without a condition may always begin.
    static bool CheckMeetCondition(SkillModifierContainer& skillModifier,
                                   const Shared<OperationData>& operationData,
                                   const Shared<FiredOperationInfo>& firedOperationInfo,
                                   const Ref<BattleCreature>& appliedCreature);
    void UseSkillByTrigger(const Shared<ISkillTriggerInfo>& triggerInfo, bool isEquipSkill);
    void StopUsingDurationalSkill(bool isCancel);
    void CancelSkill(int firedSkillIndex);
    void CancelBaseAttack();
};
