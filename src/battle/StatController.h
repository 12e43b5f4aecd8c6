#pragma once
#include <array>
#include <optional>

#include "battle/StatType.h"
#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
enum class DamageFlag : int32_t;
enum class DamageModifyPipelinePosition : int32_t;
enum class DamageResultType : int32_t;
enum class HealResultType : int32_t;
class IAttackModifier;
class IDamageFlagModifier;
class IDamageModifier;
class IStatModifier;
class IStatObserver;
enum class OperationFieldType : int32_t;
struct OperationInfo;
struct SkillData;

/// What a creature's stats are now, its HP and MP, and every hit and heal that it takes.
///
/// A stat is computed when it is first asked for and kept until something that it hangs on changes.
class StatController {
public:
    static constexpr int64_t StatMultiplyFactor = 1000;

    explicit StatController(BattleCreature& owner) : Owner(owner) {}

    BattleCreature& Owner;
    int64_t Hp = 0;  // 0: dead
    int Mp = 0;

    // ---- Stats
    int64_t GetFinalStat(StatType type) {
        const auto& known = cacheOf(type).final;
        return known ? *known : CalculateFinalStat(type);
    }
    /// Without what operations change.
    int64_t GetBaseStat(StatType type) const;
    int GetAddedStat(StatType type);
    int GetMultedStat(StatType type);
    // 0 without a creature.
    static int64_t GetBaseStat(const Ref<BattleCreature>& creature, StatType type);
    static int GetAddedStat(const Ref<BattleCreature>& creature, StatType type);
    /// multedStat is in thousandths.
    static int64_t MultAndAddStat(int64_t baseStat, int64_t multedStat, int64_t addedStat,
                                  bool allowNegative = false) {
        const int64_t factor = std::max<int64_t>(StatMultiplyFactor + multedStat, 0);
        const int64_t result = baseStat * factor / StatMultiplyFactor + addedStat;
        return allowNegative ? result : std::max<int64_t>(result, 0);
    }
    int64_t MultAndAddStat(StatType type, int64_t stat, bool allowNegative);
    int64_t GetMaxHp() { return GetFinalStat(StatType::MaxHp); }
    int GetMaxMp() { return static_cast<int>(GetFinalStat(StatType::MaxMp)); }

    void AddModifier(const Ref<IStatModifier>& modifier);
    bool RemoveModifier(const Ref<IStatModifier>& modifier);
    void MakeDirtyModifier(const Ref<IStatModifier>& modifier);
    /// After every change of the creature's own stats.
    void MakeStatDirty(StatType type);
    static void MakeCretureStatDirty(const List<Ref<BattleCreature>>& creatures, StatType type);
    void AnnounceStatChangedToObserver(StatType type);
    void ClearCachedStat();

    // ---- HP and MP
    void SetHp(int64_t hp);
    void SetMp(int mp);
    // False when nothing changed.
    bool AddMp(int amount);
    bool ConsumeMp(int amount);
    /// Never takes the last one.
    bool ConsumeHpRatio(int ratio, int64_t operationUid);
    bool IsAlive() const { return Hp > 0; }
    bool IsDead() const { return Hp <= 0; }
    // In thousandths; with the least HP still 1.
    int GetHpRatioM();
    int GetMpRatioM();
    float HpRatioM() { return static_cast<float>(GetHpRatioM()); }
    float MpRatioM() { return static_cast<float>(GetMpRatioM()); }

    /// One battle step.
    void Update(int deltaTimeMs);
    void RegenTimer(int deltaTimeMs);
    void RegenStat();

    int MultiplyAttackSpeed(int deltaTimeMs);
    int MultiplyCastingSpeed(int deltaTimeMs);
    int MultiplyMoveSpeed(int deltaTimeMs);
    float MultiplyAttackSpeedFloat();
    float MultiplyCastingSpeedFloat();
    /// A whole number: half as fast again is still 1.
    float MultiplyMoveSpeedFloat();

    // ---- Hits and heals
    /// The flags come back with what became true of the hit.
    DamageResultType GiveDamage(int64_t amount, const Ref<BattleCreature>& attacker,
                                const Shared<OperationInfo>& operationInfo, int64_t operationUid,
                                int operationNo, const Shared<SkillData>& skillData, int skillLevel,
                                int stackCount, DamageFlag& damageFlag, int64_t& finalDamage, bool IsPercent);
    /// Skill 0 heals without a text.
    HealResultType GiveHeal(int64_t amount, const Ref<BattleCreature>& healer, int64_t buffUid,
                            int operationNo, int skillId, int stackCount, bool IsPercent);
    void ModifyDamage(const Ref<BattleCreature>& attacker, DamageModifyPipelinePosition pipelinePosition,
                      int64_t& amount, DamageFlag& damageFlag);

    void AddAttackModifier(const Ref<IAttackModifier>& modifier);
    void AddDamageModifier(const Ref<IDamageModifier>& modifier);
    void AddFlagModifier(const Ref<IDamageFlagModifier>& modifier);
    // They end the modifier's operation too.
    bool RemoveAttackModifier(const Ref<IAttackModifier>& modifier);
    bool RemoveDamageModifier(const Ref<IDamageModifier>& modifier);
    bool RemoveFlagModifier(const Ref<IDamageFlagModifier>& modifier);
    const List<Ref<IDamageModifier>>& GetDamageModifierList(DamageModifyPipelinePosition position) const;
    /// Takes out those that are no longer valid, as if they had been removed one by one.
    void UpdateDamageModifier(const List<Ref<IDamageModifier>>& modifiers);

    // Ratios are thousandths.
    int64_t GetAttackAmountByPower(int ratio, DamageFlag damageFlag);
    void GetAttackAmountAndFlagByPower(const Shared<SkillData>& skillData, int ratio, DamageFlag& damageFlag,
                                       int64_t& amount);
    static DamageFlag GetDefaultDamageFlag(const Shared<SkillData>& skillData);
    int64_t GetHpAmountByMaxHp(int ratio) { return GetMaxHp() * ratio / StatMultiplyFactor; }
    int64_t GetHpAmountByCurrentHp(int ratio) const { return Hp * ratio / StatMultiplyFactor; }

    // ---- Steps of a hit
    int64_t GetDividedHp() { return std::max<int64_t>(GetFinalStat(StatType::DividedHp), 1); }
    static void CheckPendingDivideHp(int64_t& amount, int64_t& dividedHp, int64_t& lastDivideHp);
    static void DivideOverDamage(int64_t& amount, int64_t& divideDamage);
    int64_t CalculateDamageByDefence(const Ref<BattleCreature>& attacker, int64_t damage,
                                     int64_t piercePower);
    static int64_t ApplyDamageMinMax(int64_t damage, const Ref<BattleCreature>& attacker, int64_t minFactor,
                                     int64_t maxFactor);
    static int64_t ApplyAttributeDamage(int64_t damage, const Ref<BattleCreature>& attacker,
                                        const std::string& attribute);
    static int64_t ApplyAttributeDamage2(int64_t damage, const Ref<BattleCreature>& attacker,
                                         const std::string& attribute);
    int64_t ApplyAttributeWeakness(int64_t damage, const std::string& attribute);
    /// What the creature's skill modifiers add to a field of an operation.
    static int GetModified(const Ref<BattleCreature>& creature, int skillIndex, int operationNo,
                           OperationFieldType fieldType);

private:
    struct Cache {
        std::optional<int64_t> final;
        std::optional<int> added, multed;
    };

    Cache& cacheOf(StatType type) {
        const auto place = static_cast<size_t>(type);
        if (place >= _caches.size()) failIndex(static_cast<int64_t>(type), StatTypeCount);
        return _caches[place];
    }
    int64_t CalculateFinalStat(StatType type);
    int SumOfModifiers(StatType type, int (IStatModifier::*part)()) const;
    int64_t OwnMoveSpeed() const;
    struct Hit;

    std::array<Cache, StatTypeCount> _caches;
    List<Ref<IStatModifier>> statModifiers = New;
    List<Ref<IStatObserver>> _statObserverListHolder = New;
    List<Ref<IAttackModifier>> attackModifiers = New;
    List<Ref<IDamageFlagModifier>> damageFlagModifiers = New;
    List<Ref<IDamageModifier>> damageModifiers_Begin = New;
    List<Ref<IDamageModifier>> damageModifiers_Final = New;
    List<Ref<IDamageModifier>> damageModifiers_Last = New;
    int regenTimer = 0;
};
