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

    // ---- Passive skills
    void InitPassiveSkill();
    void InitCustomSkills(const List<Shared<SkillData>>& extraSkillDatas);
    bool HasPassiveSkill(SkillTriggerType triggerType) const;
    void UseSkillByTrigger(const Shared<ISkillTriggerInfo>& triggerInfo, bool isEquipSkill);

    // ---- Cooldowns
    void StartCooltime(const Shared<SkillData>& skillData);
    void BeginAutoSkillInitialCooltime();

private:
    SkillUseResult CheckSituation(const Shared<SkillData>& skillData);
    Shared<SkillData> ChangedSkill(const Shared<SkillData>& skillData) const;
    void TellOfActiveSkill(const SkillData& skillData, const Creatures& targetCreatures);
    void ViewFirst(const Creatures& targetCreatures);

    void StartVoice(int skillIndex);
    void ShowFiring(const Shared<::UsingSkillInfo>& use);
    static void ShowBossWarning(int skillIndex);

    /// tickTime: only its operations. forcedFiredPosition: not from the creature itself.
    void FireSingleSkill(const ::UsingSkillInfo& use, const Shared<SkillTickTime>& tickTime,
                         const Creatures& targetCreatures, Utility::Vector3 forcedFiredPosition);
    bool TakesPart(const OperationData& operation);
    bool HasRequiredSkill(int skillIndex) const;
    Creatures GetValidTargetList(const Creatures& targetCreatures, int fireTargetRange) const;
    void BeginOperation(const Shared<OperationData>& operation, const ::UsingSkillInfo& use,
                        const Shared<SkillTickTime>& tickTime, const Ref<BattleCreature>& target,
                        const Creatures& targetCreatures, Utility::Vector3 forcedFiredPosition);
    bool CheckCondition(const Shared<OperationData>& operation, const Shared<FiredOperationInfo>& fired);

    void UpdateUsingDurationalSkill(int deltaTimeMs);
    bool WatchTargets(const ::UsingSkillInfo& use);
    void FireUsingDurationalSkill(const Shared<SkillTickTime>& tickTime);
    void CancelReserved(int skillIndex);

    void UpdateBaseAttack();
    bool CanFireBaseAttack() const;
    bool FireAutoSkill();
    /// True when it has to move first.
    bool ApproachToBaseAttack(const SkillData& baseSkill, const Ref<BattleCreature>& target);

    void UpdateTimerTrigger(int deltaTimeMs);

    List<Shared<OperationData>> ValidOperationDataList = New;
    std::vector<int> _firingSkills;  // each set off by the one before it
};
