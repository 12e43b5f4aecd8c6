#pragma once
#include "skill/operations/BaseOperationRuntime.h"

// Ratios are thousandths. Flags are names like "NoCritical|IgnoreDefence".

/// Values: damage, flags.
class GetDamage : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag);
};
/// Values: ratio of its firer's attack, flags.
class GetDamageR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
/// Values: ratio of the holder's HP, flags.
class GetDamageByHpR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
/// Values: ratio of the holder's full HP, flags.
class GetDamageByMaxHpR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
/// With every tick. Values: ratio of its firer's attack, none, flags.
class GetDotR : public BaseOperationRuntime {
protected:
    void OnTick() override;
};

/// Value: HP.
class GetHeal : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual void GetInstantHealInfo(int64_t& amount, bool& isPercent);
};
/// Value: ratio of the holder's full HP.
class GetHealByMaxHpR : public GetHeal {
protected:
    void GetInstantHealInfo(int64_t& amount, bool& isPercent) override;
};

/// Value: mana. A negative amount takes it.
class GetMana : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual int GetInstantManaInfo();
};
/// Values: ratio of the holder's full mana, mana besides.
class GetManaR : public GetMana {
protected:
    int GetInstantManaInfo() override;
};
