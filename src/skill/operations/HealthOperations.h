#pragma once
#include "skill/operations/BaseOperationRuntime.h"

class GetDamage : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag);
};
/// By its firer's attack.
class GetDamageR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
class GetDamageByHpR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
class GetDamageByMaxHpR : public GetDamage {
protected:
    void GetInstantDamageInfo(int64_t& amount, DamageFlag& damageFlag) override;
};
/// With every tick, by its firer's attack.
class GetDotR : public BaseOperationRuntime {
protected:
    void OnTick() override;
};

class GetHeal : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual void GetInstantHealInfo(int64_t& amount, bool& isPercent);
};
class GetHealByMaxHpR : public GetHeal {
protected:
    void GetInstantHealInfo(int64_t& amount, bool& isPercent) override;
};

/// Takes mana when the amount is negative.
class GetMana : public BaseOperationRuntime {
protected:
    void OnBegin() override;
    virtual int GetInstantManaInfo();
};
class GetManaR : public GetMana {
protected:
    int GetInstantManaInfo() override;
};
