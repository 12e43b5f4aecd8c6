#pragma once
#include "battle/DamageModifier.h"
#include "skill/operations/BaseOperationRuntime.h"

/// The next hits on its holder do a fixed damage, one for each stack of its state. Values: stacks (0: as many
/// as the state has), damage, flags to add to the hit, any flag to take those off instead.
class SetDamage : public BaseOperationRuntime, public IDamageModifier {
public:
    int64_t GetOperationUid() override { return BaseOperationRuntime::GetOperationUid(); }
    using BaseOperationRuntime::IsValid;
    bool IsValid() override { return OperationInfo->StackCount > 0; }
    bool Modify(const Ref<BattleCreature>& attacker, int64_t& amount, DamageFlag& damageFlag) override;
    DamageModifiedType GetModifiedType() override { return DamageModifiedType::Else; }
    DamageModifyPipelinePosition GetPipelinePosition() override {
        return DamageModifyPipelinePosition::EndOfFinal;
    }

protected:
    void OnBegin() override;
    void OnEnd() override;
    int GetAddStateCount() override;
};

/// Its holder's hits on bosses, or on all others, do more or less, and so do theirs on its holder. Values:
/// true for bosses, thousandths of its own hits, thousandths of theirs.
class ModAttackByBoss : public BaseOperationRuntime, public IAttackModifier, public IDamageModifier {
public:
    int64_t GetOperationUid() override { return BaseOperationRuntime::GetOperationUid(); }
    using BaseOperationRuntime::IsValid;
    bool IsValid() override { return true; }
    bool Modify(const Ref<BattleCreature>& damaged, const Shared<SkillData>& firedSkillData, int64_t& amount,
                DamageFlag& damageFlag) override;
    bool Modify(const Ref<BattleCreature>& attacker, int64_t& amount, DamageFlag& damageFlag) override;
    DamageModifiedType GetModifiedType() override { return DamageModifiedType::Else; }
    DamageModifyPipelinePosition GetPipelinePosition() override {
        return DamageModifyPipelinePosition::Final;
    }

protected:
    void OnInit() override;
    void OnBegin() override;
    void OnEnd() override;

private:
    bool CheckBoss(const Ref<BattleCreature>& creature) const;
    bool ModifyBy(int ratio, const Ref<BattleCreature>& other, int64_t& amount, DamageFlag damageFlag) const;

    bool _isBossHolder = false;
    // In thousandths.
    int _addAttackRatioHolder = 0;
    int _addDamageRatioHolder = 0;
};
