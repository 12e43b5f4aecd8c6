#pragma once
#include "core/Vector3.h"
#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
class CoolTimeManager;
struct FiredOperationInfo;
class ISkillTriggerInfo;
struct OperationData;
class OperationQueue;
class PassiveSkillContainer;
struct SkillData;
class SkillModifierContainer;
struct SkillTickTime;
enum class SkillTriggerType : int32_t;
enum class SkillUseResult : int32_t;
struct UsingSkillInfo;

/// A creature's skills: which it may use, what a use costs and sets off, and the base attack that it goes on
/// with by itself.
class SkillController {
public:
    using Creatures = List<Ref<BattleCreature>>;

    explicit SkillController(BattleCreature& owner);

    BattleCreature& Owner;
    Shared<::UsingSkillInfo> UsingSkillInfo;  // the one that takes time
    Shared<::OperationQueue> OperationQueue;
    Shared<::CoolTimeManager> CoolTimeManager;
    Shared<::PassiveSkillContainer> PassiveSkillContainer;
    Shared<SkillModifierContainer> ModifierContainer;
    Shared<SkillData> baseSkillData;
    Shared<SkillData> reservedSkillData;  // fired as soon as it can be used

    /// At the start of each of the creature's lives.
    void Init();
    void UpdateSkill(int deltaTimeMs);

    // ---- Use. isEquipSkill: put on with equipment, whatever state the creature is in.
    SkillUseResult CanUseSkill(const Shared<SkillData>& skillData, Creatures& targetCreatures,
                               const Creatures& forcedTargetCreatures, bool isAutoUse, bool isEquipSkill);
    SkillUseResult CanUseSkill(const Shared<SkillData>& skillData, const Creatures& forcedTargetCreatures,
                               bool isAutoUse, bool isEquipSkill);
    SkillUseResult UseSkill(const Shared<SkillData>& skillData, const Shared<ISkillTriggerInfo>& triggerInfo,
                            bool isAutoUse, bool isEquipSkill);
    SkillUseResult UseSkillByIndex(int skillIndex, bool isAutoUse, bool isEquipSkill);

    // ---- Firing costs nothing and asks nothing.
    void FireSkill(const Shared<SkillData>& skillData, int skillLevel,
                   const Shared<ISkillTriggerInfo>& triggerInfo, const Creatures& targetCreatures,
                   const Shared<SkillData>& firedSkillData, bool isCanBeCancel, bool isBaseAttack);
    /// A projectile has arrived.
    void FireProjectileSkill(const Shared<SkillData>& skillData, int skillLevel,
                             const Creatures& targetCreatures, Utility::Vector3 firedPosition);
    bool UseNextSkill(const Shared<::UsingSkillInfo>& usingSkillInfo, bool isEquipSkill);
    /// An operation without a condition may always begin.
    static bool CheckMeetCondition(SkillModifierContainer& skillModifier,
                                   const Shared<OperationData>& operationData,
                                   const Shared<FiredOperationInfo>& firedOperationInfo,
                                   const Ref<BattleCreature>& appliedCreature);

    // ---- The reserved skill
    /// A second time takes it back.
    void ReserveSkillByIndex(int skillIndex);
    void ClearReservedSkill() { reservedSkillData = nullptr; }
    bool CanUseReserveSkill();
    void FireReserveSkill();

    // ---- Skills that take time, and the base attack
    void StopUsingDurationalSkill(bool isCancel);
    void CancelSkill(int firedSkillIndex);
    void CancelBaseAttack();
    bool CanFireBaseAttack();

    // ---- Passive skills
    void InitPassiveSkill();
    void InitCustomSkills(const List<Shared<SkillData>>& extraSkillDatas);
    bool HasPassiveSkill(SkillTriggerType triggerType);
    void UseSkillByTrigger(const Shared<ISkillTriggerInfo>& triggerInfo, bool isEquipSkill);

    // ---- Cooldowns
    void StartCooltime(const Shared<SkillData>& skillData);
    void BeginAutoSkillInitialCooltime();
};
