#pragma once
#include "core/base/Shared.h"

class BattleCreature;
class CoolTimeManager;
class ISkillTriggerInfo;
class OperationQueue;
struct SkillData;
class SkillModifierContainer;
enum class SkillTriggerType : int32_t;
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
    void UseSkillByTrigger(const Shared<ISkillTriggerInfo>& triggerInfo, bool isEquipSkill);
    void StopUsingDurationalSkill(bool isCancel);
    void CancelSkill(int firedSkillIndex);
    void CancelBaseAttack();
};
