#pragma once
#include "core/base/Ref.h"
#include "core/base/Shared.h"

class BattleCreature;
enum class DamageFlag : int32_t;
struct SkillData;

/// Where in the course of a hit a modifier of the hit creature takes part.
enum class DamageModifyPipelinePosition : int32_t { Final, Beginning, EndOfFinal };

/// What a modifier does to a hit, in its own words.
enum class DamageModifiedType : int32_t { None, Shield, EscapeDeath, State, Else, AmplifyAttack, Reflected };

/// Changes hits while its operation lives.
class IBaseDamageModifier {
public:
    virtual ~IBaseDamageModifier() = default;
    virtual int64_t GetOperationUid() = 0;
    /// False: it takes no part now, but stays.
    virtual bool IsValid() = 0;
};

/// Belongs to the attacker.
class IAttackModifier : public virtual IBaseDamageModifier {
public:
    virtual bool Modify(const Ref<BattleCreature>& damaged, const Shared<SkillData>& firedSkillData,
                        int64_t& amount, DamageFlag& damageFlag) = 0;
    virtual DamageModifiedType GetModifiedType() = 0;
};

/// Belongs to the creature that is hit.
class IDamageModifier : public virtual IBaseDamageModifier {
public:
    virtual bool Modify(const Ref<BattleCreature>& attacker, int64_t& amount, DamageFlag& damageFlag) = 0;
    virtual DamageModifiedType GetModifiedType() = 0;
    virtual DamageModifyPipelinePosition GetPipelinePosition() = 0;
};

/// Belongs to the attacker and changes only what is true of the hit.
class IDamageFlagModifier : public virtual IBaseDamageModifier {
public:
    virtual bool Modify(const Ref<BattleCreature>& damaged, DamageFlag& damageFlag) = 0;
};
