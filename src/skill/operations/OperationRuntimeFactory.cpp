/*
 * Turns an operation type into a new runtime object that does its work. Rows pairs types with
 * small creator functions, and Creators spreads those rows at compile time into an array indexed
 * by the type's number. Create then needs one range check and one lookup, with no state that
 * changes at run time. To support another type, add a row for it; a type without a row yields
 * nullptr.
 */
#include "skill/operations/OperationRuntimeFactory.h"

#include <array>

#include "battle/StatType.h"
#include "skill/operations/CreatureOperations.h"
#include "skill/operations/DamageModifierOperations.h"
#include "skill/operations/HealthOperations.h"
#include "skill/operations/OperationType.h"
#include "skill/operations/ProjectileOperations.h"
#include "skill/operations/SkillModifierOperations.h"
#include "skill/operations/SkillOperations.h"
#include "skill/operations/SpawnOperations.h"
#include "skill/operations/StatOperations.h"
#include "skill/operations/StateOperations.h"
#include "skill/operations/TimeOperations.h"

namespace {
using Creator = Shared<IOperationRuntime> (*)();

// The arguments are template parameters, so each combination becomes a plain function of its own
// and fits the Creator pointer without storing anything. They must therefore be compile-time
// constants. For example, create<SetAddedStat, StatType::Attack> calls
// make<SetAddedStat>(StatType::Attack).
template <class Runtime, auto... arguments>
Shared<IOperationRuntime> create() {
    return make<Runtime>(arguments...);
}

struct Row {
    OperationType type;
    Creator creator;
};
/// The type has that class, made with these arguments.
#define AS(Type, ...)                            \
    Row {                                        \
        OperationType::Type, create<__VA_ARGS__> \
    }
/// The class of its own name.
#define DOES(Type) AS(Type, Type)
// Stats; MOD is a type that is named after its stat.
#define ADDS(Type, Stat) AS(Type, SetAddedStat, StatType::Stat)
// MOD(Defence) pairs OperationType::ModDefence with SetAddedStat for StatType::Defence. It fits
// only where the type is Mod plus the exact name of the stat; others, such as ModPower for Attack,
// need ADDS.
#define MOD(Stat) ADDS(Mod##Stat, Stat)
// Same shape as ADDS but with the other class: ModPower and ModPowerR both work on Attack, one
// through SetAddedStat and the other through SetMultedStat.
#define MULTIPLIES(Type, Stat) AS(Type, SetMultedStat, StatType::Stat)

using Modify = SkillModifier::ModifyType;
using Field = OperationFieldType;

// The order of rows is free, because each one is placed by the number of its type. One class may
// serve several types: the ModSkill rows differ only in their arguments, while Stun, ImmuneCc,
// Immortal and Frozen get SetStateBase with no argument at all.
constexpr Row Rows[] = {
    // Health and mana
    DOES(GetDamage), DOES(GetDamageR), DOES(GetDamageByHpR), DOES(GetDamageByMaxHpR), DOES(GetDotR),
    DOES(GetHeal), DOES(GetHealByMaxHpR), DOES(GetMana), DOES(GetManaR),
    // Hits
    DOES(SetDamage), DOES(ModAttackByBoss),
    // Stats
    ADDS(ModPower, Attack), MULTIPLIES(ModPowerR, Attack), MULTIPLIES(ModDefenceR, Defence),
    MULTIPLIES(ModMoveSpeedR, MoveSpeed), MULTIPLIES(ModMaxHpR, MaxHp), MULTIPLIES(ModMaxMpR, MaxMp),
    ADDS(ModRecoverPower, HpRecoverPower), ADDS(ModGoldBonus, BonusGoldPercent),
    ADDS(ModExpBonus, BonusExpPercent), ADDS(ModItemBonus, BonusItemPercent),
    ADDS(ModWeaponUpStoneBonus, BonusWeaponUpStonePercent), MOD(Defence), MOD(MoveSpeed), MOD(CriticalPower),
    MOD(CriticalChance), MOD(Weakness), MOD(AttackSpeed), MOD(Toughness), MOD(HitCcChance), MOD(AntiCcChance),
    MOD(MaxDamageRatio), MOD(MinDamageRatio), MOD(HpRegen), MOD(HpRegenRatio), MOD(MpRegen),
    MOD(MpRegenRatio), MOD(MaxHp), MOD(MaxMp), MOD(AttackPower), MOD(AllSkillLevel), MOD(MpPerKill),
    MOD(MpRatioPerKill), MOD(HpPerKill), MOD(HpRatioPerKill), MOD(CoolTimeSpeed), MOD(FirePower),
    MOD(WaterPower), MOD(LightPower), MOD(DarkPower), MOD(AllAttrPower), MOD(AttackByBossRatio),
    MOD(AttackExcludeBossRatio), MOD(FireSkillLevel), MOD(WaterSkillLevel), MOD(DarkSkillLevel),
    MOD(LightSkillLevel), MOD(PassiveSkillLevel), MOD(CastingSpeed), MOD(BreakTimeRatio), MOD(BreakPower),
    MOD(AttackBonusRatio), MOD(MpRecoverPower), MOD(BaseAttackPower), MOD(BaseAttackPower2), MOD(AttackR2),
    MOD(PiercePowerAll), MOD(AddSkillPower), MOD(FireWeakness), MOD(WaterWeakness), MOD(LightWeakness),
    MOD(DarkWeakness), MOD(DefencePower), MOD(LightCoolTimeRatio), MOD(DarkCoolTimeRatio),
    MOD(FireCoolTimeRatio), MOD(WaterCoolTimeRatio), MOD(AllAttrWeakness), MOD(BaseAttackWeakness),
    // Cooldowns and the time of states
    AS(ModCoolTime, ModCoolTime, false), AS(ModCoolTimeR, ModCoolTime, true),
    AS(ModStateTime, ModStateTime, false), AS(ModStateTimeR, ModStateTime, true),
    // States, some with a push, and dashes
    AS(Stun, SetStateBase), AS(ImmuneCc, SetStateBase), AS(Immortal, SetStateBase), AS(Frozen, SetStateBase),
    DOES(Down), DOES(BossDown), DOES(Knockback), DOES(Pulling), DOES(DashToTarget), DOES(DashFromMyself),
    // Skills
    AS(ModSkill, ModSkill, Modify::Add), AS(ModSkillR, ModSkill, Modify::Multi),
    AS(SetSkill, ModSkill, Modify::Set), AS(ModSkillPower, ModSkill, Modify::Add, Field::SkillPower),
    AS(ModSkillPowerR, ModSkill, Modify::Add, Field::SkillPowerR),
    AS(ModSkillEnabled, ModSkill, Modify::Set, Field::Enabled),
    AS(ModSkillDisabled, ModSkill, Modify::Set, Field::Disabled), DOES(UseSkill), DOES(UsePassiveSkill),
    DOES(EnablePassiveSkill), DOES(AddSkillLevel), DOES(ChangeSkillByState),
    // Monsters and projectiles
    DOES(SpawnCreature), DOES(SpawnDungeonCamp), DOES(CreateProjectile), DOES(FireProjectileSkill),
    DOES(DestroyProjectile),
    // The holder itself
    DOES(ApplyModel), DOES(ApplySkin), DOES(Die), DOES(Cleanse), DOES(Dispel), DOES(ClearState),
    DOES(RecoverBreakGuageFull)};

// Built entirely by the compiler. The braces after all set every place to null first, which both
// the check for duplicates and Create depend on.
constexpr auto Creators = [] {
    // The size rests on DestroyProjectile having the highest number of the types that have rows. A
    // row for a type beyond it would index outside the array, which does not compile here, so a
    // new last type with a row must be named in this line.
    std::array<Creator, numberOf(OperationType::DestroyProjectile) + 1> all{};
    for (const Row& row : Rows) {
        Creator& creator = all[numberOf(row.type)];
        // A throw reached during compile-time evaluation stops the build, so a second row for a
        // type cannot silently replace the first.
        if (creator) throw "a type has two rows";
        creator = row.creator;
    }
    return all;
}();
}  // namespace

Shared<IOperationRuntime> OperationRuntimeFactory::Create(OperationType operationType) const {
    // As an unsigned number a negative type becomes very large, so the single comparison below
    // rejects values beyond both ends.
    const auto place = static_cast<size_t>(operationType);
    // A place within range can still be empty, as for None or Silence, and calling a null creator
    // would crash. Callers have to expect nullptr.
    return place < Creators.size() && Creators[place] ? Creators[place]() : nullptr;
}
