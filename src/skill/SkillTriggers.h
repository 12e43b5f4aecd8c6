/*
 * Describes battle events as objects that can be tested against the trigger values of passive
 * skills. The common base holds who and what caused the event and compares the causing skill, and
 * a template ties each class to its SkillTriggerType. Classes with data of their own extend the
 * comparison, and hits share theirs through a second template. Whoever creates an event fills its
 * public fields, or calls the setters, before CheckTriggerValue is asked.
 */
#pragma once
#include <string>

#include "core/base/List.h"
#include "core/base/Ref.h"
#include "skill/SkillAttributeType.h"
#include "skill/SkillTriggerType.h"

class BattleCreature;
enum class DamageFlag : int32_t;
class ITriggerValueGetter;
struct SkillData;

/// An event of the battle that may fire passive skills.
class ISkillTriggerInfo {
public:
    Ref<BattleCreature> TriggerCreature;        // who caused it
    List<Ref<BattleCreature>> TargetCreatures;  // whom it concerns
    int SkillIndex = 0;                         // that caused it

    virtual ~ISkillTriggerInfo() = default;
    virtual SkillTriggerType TriggerType() const = 0;
    /// Whether a passive skill of the creature, with these values, waits for this very event.
    virtual bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                                   const ITriggerValueGetter& valueGetter) const;
};

// Gives the same type in two ways: Type is for code that knows the class at compile time,
// TriggerType() for code that holds just the base.
template <SkillTriggerType Of>
class BaseSkillTrigger : public ISkillTriggerInfo {
public:
    static constexpr SkillTriggerType Type = Of;
    SkillTriggerType TriggerType() const override { return Of; }
};

// These events carry no more than the base fields, so the base check on the causing skill decides
// alone.
class OnTimer : public BaseSkillTrigger<SkillTriggerType::OnTimer> {};
class OnKill : public BaseSkillTrigger<SkillTriggerType::OnKill> {};
class OnDie : public BaseSkillTrigger<SkillTriggerType::OnDie> {};
class OnCoolTime : public BaseSkillTrigger<SkillTriggerType::OnCoolTime> {};
class OnBreakTime : public BaseSkillTrigger<SkillTriggerType::OnBreakTime> {};
class OnStart : public BaseSkillTrigger<SkillTriggerType::OnStart> {
public:
    // Skips the base check too, so neither the skill lists nor the event's fields can hold a
    // passive back.
    bool CheckTriggerValue(const Ref<BattleCreature>&, const ITriggerValueGetter&) const override {
        return true;
    }
};
class OnCreatureKill : public BaseSkillTrigger<SkillTriggerType::OnCreatureKill> {
public:
    bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                           const ITriggerValueGetter& valueGetter) const override;
};
class OnState : public BaseSkillTrigger<SkillTriggerType::OnState> {
public:
    // Either of the two may match the state that the passive names. If both stay empty, just
    // passives that name no state are fired.
    std::string StateType;
    std::string StateGroup;
    bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                           const ITriggerValueGetter& valueGetter) const override;
};
class OnHpRatio : public BaseSkillTrigger<SkillTriggerType::OnHpRatio> {
public:
    // Compared with the bounds as it stands, so it must be on the same scale as the trigger
    // values.
    int HpRatioM = 0;
    bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                           const ITriggerValueGetter& valueGetter) const override;
};

/// The use of an active skill, told to every creature.
class OnActiveSkillTrigger : public BaseSkillTrigger<SkillTriggerType::OnActiveSkill> {
public:
    // What a trigger value may name. The skill's own attribute is of another enum,
    // SkillAttributeType, so the two are compared by name and their spellings must agree.
    NAMED_ENUM_IN(TargetType, Myself, Enemy)
    NAMED_ENUM_IN(AttrType, Default, Fire, Water, Light, Dark, All)

    void SetAttrType(const SkillData& skillData);
    // The result depends on the receiver, so it has to be set again for each creature that is
    // told. Both must exist unless they are the same, because their teams are read.
    void SetSkillTargetType(const Ref<BattleCreature>& owner, const Ref<BattleCreature>& other);
    bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                           const ITriggerValueGetter& valueGetter) const override;

private:
    std::string _targetType;  // what the user of the skill is to the receiver: Myself, Ally or Enemy
    // The default value holds until SetAttrType copies the attribute from the skill's data.
    SkillAttributeType _attrType{};
};

/// A hit, told to one of those whom it concerns.
template <SkillTriggerType Of>
class HitTrigger : public BaseSkillTrigger<Of> {
public:
    // Carried along for the receivers of the event; the check looks at the flags and not at the
    // amount.
    int64_t Amount = 0;
    ::DamageFlag DamageFlag{};
    bool CheckTriggerValue(const Ref<BattleCreature>& firedCreature,
                           const ITriggerValueGetter& valueGetter) const override;
};
class OnDamage : public HitTrigger<SkillTriggerType::OnDamage> {
public:
    // Extra information on top of the hit, which the inherited check doesn't read.
    int64_t FinalHp = 0;
};
class OnAttack : public HitTrigger<SkillTriggerType::OnAttack> {};
class OnBaseAttack : public HitTrigger<SkillTriggerType::OnBaseAttack> {};
class OnCriticalSkill : public HitTrigger<SkillTriggerType::OnCriticalSkill> {};
class OnFriendAttack : public HitTrigger<SkillTriggerType::OnFriendAttack> {};
