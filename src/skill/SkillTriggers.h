#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"
#include "skill/SkillTriggerType.h"

class BattleCreature;
enum class DamageFlag : int32_t;

/// An event of the battle that may fire passive skills.
class ISkillTriggerInfo {
public:
    Ref<BattleCreature> TriggerCreature;        // who caused it
    List<Ref<BattleCreature>> TargetCreatures;  // whom it concerns
    int SkillIndex = 0;                         // that caused it

    virtual ~ISkillTriggerInfo() = default;
    virtual SkillTriggerType TriggerType() const = 0;
};

template <SkillTriggerType Of>
class BaseSkillTrigger : public ISkillTriggerInfo {
public:
    static constexpr SkillTriggerType Type = Of;
    SkillTriggerType TriggerType() const override { return Of; }
};

class OnKill : public BaseSkillTrigger<SkillTriggerType::OnKill> {};
class OnDie : public BaseSkillTrigger<SkillTriggerType::OnDie> {};
class OnCreatureKill : public BaseSkillTrigger<SkillTriggerType::OnCreatureKill> {};
class OnBreakTime : public BaseSkillTrigger<SkillTriggerType::OnBreakTime> {};
class OnState : public BaseSkillTrigger<SkillTriggerType::OnState> {
public:
    std::string StateType;
    std::string StateGroup;
};
class OnHpRatio : public BaseSkillTrigger<SkillTriggerType::OnHpRatio> {
public:
    int HpRatioM = 0;
};

/// A hit, told to one of those whom it concerns.
template <SkillTriggerType Of>
class HitTrigger : public BaseSkillTrigger<Of> {
public:
    int64_t Amount = 0;
    ::DamageFlag DamageFlag{};
};
class OnDamage : public HitTrigger<SkillTriggerType::OnDamage> {
public:
    int64_t FinalHp = 0;
};
class OnAttack : public HitTrigger<SkillTriggerType::OnAttack> {};
class OnBaseAttack : public HitTrigger<SkillTriggerType::OnBaseAttack> {};
class OnCriticalSkill : public HitTrigger<SkillTriggerType::OnCriticalSkill> {};
class OnFriendAttack : public HitTrigger<SkillTriggerType::OnFriendAttack> {};
