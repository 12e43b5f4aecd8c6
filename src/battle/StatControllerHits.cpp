/*
 * Works out hits and heals on a creature. GiveDamage builds a Hit, whose steps change one running
 * damage in a fixed order: divisions for long numbers, defence, critical, skill power, modifiers,
 * random spread, then bonuses by kind, element and attack power. After the last damage modifiers
 * HP is set, the number shown, passives triggered, and the creature told of the hit and its death.
 * The damage flags are the caller's own variable, which modifiers and the critical roll may change
 * on the way. Most bonuses multiply what the step before left, so a changed order changes the
 * result.
 */
#include "battle/BattleCreature.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/DamageFlag.h"
#include "battle/DamageModifier.h"
#include "battle/HitPresentation.h"
#include "battle/Player.h"
#include "battle/StatController.h"
#include "battle/StateController.h"
#include "battle/TriggerPassives.h"
#include "core/NumberCalculator.h"
#include "core/Probability.h"
#include "core/base/Numbers.h"
#include "skill/SkillData.h"
#include "skill/operations/OperationController.h"
#include "skill/operations/OperationFieldType.h"
#include "skill/operations/OperationInfo.h"
#include "skill/operations/SkillModifierContainer.h"
#include "stage/BattleDefineDataContainer.h"
#include "stage/CampaignDungeonManager.h"

namespace {
constexpr int64_t Unit = StatController::StatMultiplyFactor;

/// Characters of the number's text.
int lengthOf(int64_t number) {
    // The minus sign counts: -120 gives 4, and 0 gives 1.
    int length = number < 0 ? 2 : 1;
    while (number /= 10) ++length;
    return length;
}
int64_t powerOfTen(int exponent) {
    int64_t power = 1;
    while (exponent-- > 0) power *= 10;
    return power;
}

int64_t finalStat(const Ref<BattleCreature>& creature, StatType type) {
    return creature ? creature->StatController->GetFinalStat(type) : 0;
}
/// A per-mille bonus that may also take away more than there is.
int64_t withBonus(int64_t damage, int64_t thousandths) {
    // The factor stops at 0: -1200 makes 500 into 0, not -100. Only damage that is negative
    // already stays so.
    return StatController::MultAndAddStat(damage, thousandths, 0, true);
}
int64_t withRatio(int64_t damage, int64_t thousandths) {
    // Unlike in withBonus, nothing stops the factor at 0, and a float keeps about seven digits, so
    // long damages are rounded.
    return toLong(static_cast<float>(thousandths + Unit) / 1000 * static_cast<float>(damage));
}

/// The creature's bonus for the element: its own and that for all. The stats: fire, water, light, dark, all.
int64_t elementBonus(const Ref<BattleCreature>& creature, std::string_view element,
                     const std::array<StatType, 5>& stats) {
    constexpr std::string_view Elements[] = {"Fire", "Water", "Light", "Dark"};
    for (int i = 0; i < 4; ++i) {
        // Each caller's stats must stand in the order of Elements, with the one for all last. Fire
        // 100 and all 50 give 150; an element not listed gets 0, without even the bonus for all.
        if (Elements[i] == element) return finalStat(creature, stats[i]) + finalStat(creature, stats[4]);
    }
    return 0;
}

bool isBossInfinite() {
    const Ref<CampaignDungeonManager> stage = CampaignDungeonManager::Instance;
    return stage && stage->BattleDefineData && stage->BattleDefineData->InfiniteBoss;
}

template <class T>
void addOnce(const List<Ref<T>>& modifiers, const Ref<T>& modifier) {
    if (modifier && !modifiers.contains(modifier)) modifiers.add(modifier);
}
template <class T>
bool removeWithOperation(BattleCreature& owner, const List<Ref<T>>& modifiers, const Ref<T>& modifier) {
    if (!modifier || !modifiers.remove(modifier)) return false;
    // Already out of the list when its operation ends, so that a second removal from in there
    // finds nothing and stops.
    const int64_t operationUid = modifier->GetOperationUid();
    if (operationUid > 0) owner.OperationController->RemoveOperationInfo(operationUid);
    return true;
}
/// What one does may end others.
template <class T, class Action>
void forEachValid(const List<Ref<T>>& modifiers, Action action) {
    if (modifiers.isEmpty()) return;  // as nearly always
    for (const Ref<T>& modifier : modifiers.copy()) {
        if (modifier && modifier->IsValid()) action(*modifier);
    }
}
}  // namespace

/// One hit on its way to the creature that it is dealt to.
struct StatController::Hit {
    StatController& defender;
    const Ref<BattleCreature> self;  // the creature, while it is still the same one
    const Ref<BattleCreature> attacker;
    const Shared<SkillData> skill;
    const int operationNo;
    const bool isBaseAttack;
    DamageFlag& flags;
    int64_t damage;
    const int skillIndex = skill ? skill->Index : 0;
    // What was divided out of the damage, to keep its numbers small.
    int64_t dividedHp = 1;
    // The power of ten still to be divided out; 1 when nothing waits.
    int64_t pending = 1;
    bool isPendingDivided = false;
    // The power of ten that DivideOverDamage took off and restoreCut puts back.
    int64_t cut = 1;
    BigNumber bigDamage;  // 0, but for a hit that outgrows 64 bits
    int64_t finalHp = 0;

    bool has(DamageFlag flag) const { return HasFlag(flags, flag); }
    int64_t attackerStat(StatType type) const { return finalStat(attacker, type); }
    int64_t defenderStat(StatType type) const { return defender.GetFinalStat(type); }
    int modified(OperationFieldType field) const {
        return GetModified(attacker, skillIndex, operationNo, field);
    }
    /// Without the per-mille modifiers of the attacker.
    int64_t flatAttackerStat(StatType type, OperationFieldType field) const {
        const int64_t sum = GetBaseStat(attacker, type) + GetAddedStat(attacker, type) + modified(field);
        return std::max(static_cast<int>(sum), 0);
    }

    void divideHp(bool isPercent);
    void applyDefence();
    void rollCritical();
    void applySkillPower(int stackCount);
    void applyAttackModifiers();
    void applyKindOfAttack();
    void applyElement();
    void applyAttackPower();
    void dividePending(bool early);
    void restoreCut();
    void show() const;
    void triggerSkills() const;
};

void StatController::Hit::divideHp(bool isPercent) {
    dividedHp = defender.GetDividedHp();
    // A percent hit is not divided here, though dividedHp is still kept for show(). The cut for
    // overlong numbers comes after and applies to both kinds.
    if (dividedHp >= 2 && !isPercent) CheckPendingDivideHp(damage, dividedHp, pending);
    DivideOverDamage(damage, cut);
}

void StatController::Hit::applyDefence() {
    if (!has(DamageFlag::IgnoreDefence)) {
        const int64_t pierce = flatAttackerStat(StatType::PiercePower, OperationFieldType::PiercePower);
        damage = defender.CalculateDamageByDefence(attacker, damage, pierce);
    }
    const int64_t toughness = has(DamageFlag::IgnoreToughness) ? 0 : defenderStat(StatType::Toughness);
    const int64_t weakness = has(DamageFlag::IgnoreWeakness) ? 0 : defenderStat(StatType::Weakness);
    // Capped at 950, so a twentieth still gets through: 1000 at a toughness of 2000 leaves 50, and
    // a weakness of 200 then makes it 60.
    damage = MultAndAddStat(damage, -std::min<int64_t>(toughness, 950), 0);
    damage = MultAndAddStat(damage, static_cast<int>(weakness), 0);
}

void StatController::Hit::rollCritical() {
    if (!has(DamageFlag::Critical | DamageFlag::NoCritical) && attacker) {
        const int64_t chance =
            attackerStat(StatType::CriticalChance) + modified(OperationFieldType::CriticalChance);
        // Set in the caller's flags, where later modifiers, show and triggerSkills find it.
        if (Probability::Random1000(static_cast<float>(chance))) flags |= DamageFlag::Critical;
    }
    // Also for hits that came in as critical. A power of 500 makes 1000 into 1500; without an
    // attacker the power is 0.
    if (has(DamageFlag::Critical)) damage = damage * (Unit + attackerStat(StatType::CriticalPower)) / Unit;
}

void StatController::Hit::applySkillPower(int stackCount) {
    if (attacker) {
        damage = MultAndAddStat(damage, modified(OperationFieldType::SkillPowerR),
                                modified(OperationFieldType::SkillPower));
        const bool isBoss = defender.Owner.CreateInfo->IsBoss;
        const int64_t bonus =
            isBoss ? flatAttackerStat(StatType::AttackByBossRatio, OperationFieldType::AttackByBossRatio)
                   : flatAttackerStat(StatType::AttackExcludeBossRatio,
                                      OperationFieldType::AttackExcludeBossRatio);
        damage = MultAndAddStat(damage, bonus, 0);
    }
    // Stacks multiply the flat SkillPower too, and a count of 0 or 1 leaves the damage alone.
    if (stackCount >= 2) damage *= stackCount;
    // Capped at 999, so this power alone cannot bring the factor to 0: of 5000 at least 5 is left.
    damage = damage * (Unit - std::min<int64_t>(defenderStat(StatType::DefencePower), 999)) / Unit;
}

void StatController::Hit::applyAttackModifiers() {
    if (!attacker || !skill) return;
    forEachValid(attacker->StatController->attackModifiers,
                 [this](IAttackModifier& modifier) { modifier.Modify(self, skill, damage, flags); });
}

void StatController::Hit::applyKindOfAttack() {
    using enum StatType;
    if (!isBaseAttack) {
        for (const StatType power : {AddSkillPower, AddSkillPower2}) {
            damage = withBonus(damage, attackerStat(power));
        }
    } else if (attacker) {
        for (const StatType power : {BaseAttackPower, BaseAttackPower2, BaseAttackPower3}) {
            // One after another, not summed: two bonuses of 100 make 1000 into 1210.
            damage = withBonus(damage, attackerStat(power));
        }
        damage = withBonus(damage, defenderStat(BaseAttackWeakness));
    }
}

void StatController::Hit::applyElement() {
    if (!skill || skill->SkillAttrType.empty()) return;
    // Two factors from the attacker, then one from the defender: 200, 100 and 500 turn 1000 into
    // 1200, 1320 and 1980.
    damage = ApplyAttributeDamage(damage, attacker, skill->SkillAttrType);
    damage = ApplyAttributeDamage2(damage, attacker, skill->SkillAttrType);
    damage = defender.ApplyAttributeWeakness(damage, skill->SkillAttrType);
}

void StatController::Hit::applyAttackPower() {
    using enum StatType;
    damage = withBonus(damage, attackerStat(AttackPower));
    damage = withBonus(damage, attackerStat(AttackPower2));
    if (attacker && attacker->IsFriend()) damage = withBonus(damage, attackerStat(AttackPowerFriend));
    damage = withBonus(damage, attackerStat(AttackBonusRatio));
}

/// Early when the damage has grown long, else after all bonuses.
void StatController::Hit::dividePending(bool early) {
    if (pending < 2 || isPendingDivided) return;
    const int length = lengthOf(damage);
    // With 100 pending, a number of 3 digits, the early call waits while the damage has up to 7
    // digits and divides from 8 on. The flag below then keeps the late call from dividing again.
    if (early && lengthOf(pending) + 4 >= length && length < 16) return;
    damage /= pending;
    isPendingDivided = true;
}

void StatController::Hit::restoreCut() {
    const int length = lengthOf(cut) + lengthOf(damage);
    // A product has no more digits than its factors together, and 64 bits hold up to about 9.2 *
    // 10^18, a number of 19 digits. So 18 together fit, as do 19 where the damage does not begin
    // with 9; the rest takes the long way.
    if (length < 19 || (length == 19 && toText(damage)[0] != '9')) {
        damage *= cut;
        return;
    }
    bigDamage = NumberCalculator::MultiplyNumberUsingIntArray(damage, static_cast<float>(cut));
    // The largest numbers do not fit, so the HP is reduced by this near-maximum while the real
    // value goes to the display in bigDamage.
    damage = std::numeric_limits<int64_t>::max() - 1;
}

void StatController::Hit::show() const {
    HitPresentation{self, attacker, has(DamageFlag::Critical), damage, bigDamage, dividedHp * pending}.show();
}

void StatController::Hit::triggerSkills() const {
    const auto fill = [this](auto& trigger) {
        trigger.Amount = damage;
        trigger.DamageFlag = flags;
    };
    // The defender's passives run before the attacker's, and all of them after SetHp, so HpRatioM
    // tells the HP after the hit.
    triggerPassives<OnDamage>(self, attacker, self, skillIndex, [&](OnDamage& trigger) {
        fill(trigger);
        trigger.FinalHp = finalHp;
    });
    triggerPassives<OnHpRatio>(self, attacker, self, skillIndex,
                               [this](OnHpRatio& trigger) { trigger.HpRatioM = defender.GetHpRatioM(); });
    triggerPassives<OnAttack>(attacker, attacker, self, skillIndex, fill);
    if (isBaseAttack) triggerPassives<OnBaseAttack>(attacker, attacker, self, skillIndex, fill);
    if (skillIndex > 0 && has(DamageFlag::Critical)) {
        triggerPassives<OnCriticalSkill>(attacker, attacker, self, skillIndex, fill);
    }
    if (attacker && attacker->IsFriend()) {
        const Ref<BattleCreature> hero = Player::battleCreature;
        triggerPassives<OnFriendAttack>(hero, hero, self, skillIndex, fill);
    }
}

DamageResultType StatController::GiveDamage(int64_t amount, const Ref<BattleCreature>& attacker,
                                            const Shared<OperationInfo>& operationInfo, int64_t operationUid,
                                            int operationNo, const Shared<SkillData>& skillData, int,
                                            int stackCount, DamageFlag& damageFlag, int64_t& finalDamage,
                                            bool IsPercent) {
    // Set first, so that the early returns for dead and immune creatures report 0.
    finalDamage = 0;
    if (IsDead()) return DamageResultType::AlreadyDied;

    const bool isBaseAttack = operationInfo && operationInfo->IsBaseAttack();
    Hit hit{*this, &Owner, attacker, skillData, operationNo, isBaseAttack, damageFlag, amount};
    hit.divideHp(IsPercent);
    if (attacker) {
        forEachValid(attacker->StatController->damageFlagModifiers,
                     [&](IDamageFlagModifier& modifier) { modifier.Modify(hit.self, damageFlag); });
    }
    // After the flag modifiers, as one of them may have changed IgnoreImmune.
    if (!hit.has(DamageFlag::IgnoreImmune) && Owner.StateController->IsImmuneToAttack()) {
        return DamageResultType::Immune;
    }

    hit.applyDefence();
    hit.rollCritical();
    hit.applySkillPower(stackCount);
    hit.applyAttackModifiers();
    // The spread is 950 to 1050 thousandths where the attacker has no ratios of its own.
    hit.damage = ApplyDamageMinMax(hit.damage, attacker, 950, 1050);
    hit.applyKindOfAttack();
    hit.applyElement();
    hit.dividePending(true);
    hit.applyAttackPower();
    ModifyDamage(attacker, DamageModifyPipelinePosition::Final, hit.damage, damageFlag);
    hit.dividePending(false);

    const bool neverFalls = Owner.CreateInfo->IsBoss && isBossInfinite();
    const int64_t maxHp = GetMaxHp();
    // A cut hit that already reaches the HP kills as it is. Say 500,000,000,000 was cut by 10,000
    // to 50,000,000: without bonuses that ends 30,000,000 HP, but against 80,000,000 it must first
    // be multiplied back, or the creature would live. A boss that never falls needs the full
    // number too, as its damage is only reported.
    if (hit.cut > 1 && (hit.damage < Hp || neverFalls)) hit.restoreCut();
    ModifyDamage(attacker, DamageModifyPipelinePosition::EndOfFinal, hit.damage, damageFlag);
    // 800 against 500 HP leaves 0, and negative damage heals up to maxHp at most.
    hit.finalHp = std::min(std::max<int64_t>(Hp - hit.damage, 0), maxHp);
    // Such a boss keeps its HP, while finalHp still tells the passives what the hit would have
    // left.
    if (!neverFalls) SetHp(hit.finalHp);
    finalDamage = hit.damage;

    // Read before the passives run, since they may change HP or hand the body to another creature.
    const bool isDeadly = IsDead();
    if (hit.damage >= 1) hit.show();
    hit.triggerSkills();
    // What the triggers did may have sent the creature to its pool, and back as another.
    if (!hit.self) return DamageResultType::Success;
    // True from a fifth of the maximum HP on, such as 200 of 1000.
    Owner.OnDamage(static_cast<float>(hit.damage) >= static_cast<float>(maxHp) * 0.2f);
    if (isDeadly) Owner.OnDied(hit.attacker, hit.skillIndex, operationUid);
    return DamageResultType::Success;
}

HealResultType StatController::GiveHeal(int64_t amount, const Ref<BattleCreature>& healer, int64_t,
                                        int operationNo, int skillId, int stackCount, bool IsPercent) {
    if (IsDead()) return HealResultType::AlreadyDied;
    const int64_t dividedHp = GetDividedHp();
    if (dividedHp >= 2 && !IsPercent) amount /= dividedHp;
    // 1000 is the normal power: 100 becomes 150 at 1500 and 80 at 800, so unlike in AddMp a low
    // power does reduce.
    amount = MultAndAddStat(amount, static_cast<int>(GetFinalStat(StatType::HpRecoverPower) - Unit), 0);

    const bool isSilent = skillId == 0;
    // Regeneration comes in with skill 0: no healer's bonuses, no stacks and no text.
    if (!isSilent) {
        if (healer) {
            amount = MultAndAddStat(
                amount, GetModified(healer, skillId, operationNo, OperationFieldType::SkillPowerR),
                GetModified(healer, skillId, operationNo, OperationFieldType::SkillPower));
        }
        if (stackCount >= 2) amount *= stackCount;
    }
    // Never under 1, so a heal cannot kill. What goes over the maximum is lost, though showHeal
    // gets the full amount.
    SetHp(std::max<int64_t>(std::min(Hp + amount, GetMaxHp()), 1));
    if (!isSilent) HitPresentation::showHeal(&Owner, healer, amount, dividedHp);
    return HealResultType::Success;
}

// ---- Modifiers

void StatController::ModifyDamage(const Ref<BattleCreature>& attacker,
                                  DamageModifyPipelinePosition pipelinePosition, int64_t& amount,
                                  DamageFlag& damageFlag) {
    forEachValid(GetDamageModifierList(pipelinePosition),
                 [&](IDamageModifier& modifier) { modifier.Modify(attacker, amount, damageFlag); });
}

const List<Ref<IDamageModifier>>& StatController::GetDamageModifierList(
    DamageModifyPipelinePosition position) const {
    switch (position) {
        case DamageModifyPipelinePosition::Final:
            return damageModifiers_Final;
        case DamageModifyPipelinePosition::Beginning:
            return damageModifiers_Begin;
        default:
            return damageModifiers_Last;
    }
}

void StatController::UpdateDamageModifier(const List<Ref<IDamageModifier>>& modifiers) {
    // Removal changes the list, hence the copy. The list must be one of this creature's own, for
    // the operations are ended at Owner.
    for (const auto& modifier : modifiers.copy()) {
        if (modifier && !modifier->IsValid()) removeWithOperation(Owner, modifiers, modifier);
    }
}

void StatController::AddAttackModifier(const Ref<IAttackModifier>& modifier) {
    addOnce(attackModifiers, modifier);
}
void StatController::AddDamageModifier(const Ref<IDamageModifier>& modifier) {
    // The position picks the list here and in RemoveDamageModifier, so it must not change in
    // between, or the removal looks in the wrong list.
    if (modifier) addOnce(GetDamageModifierList(modifier->GetPipelinePosition()), modifier);
}
void StatController::AddFlagModifier(const Ref<IDamageFlagModifier>& modifier) {
    addOnce(damageFlagModifiers, modifier);
}
bool StatController::RemoveAttackModifier(const Ref<IAttackModifier>& modifier) {
    return removeWithOperation(Owner, attackModifiers, modifier);
}
bool StatController::RemoveDamageModifier(const Ref<IDamageModifier>& modifier) {
    return modifier &&
           removeWithOperation(Owner, GetDamageModifierList(modifier->GetPipelinePosition()), modifier);
}
bool StatController::RemoveFlagModifier(const Ref<IDamageFlagModifier>& modifier) {
    return removeWithOperation(Owner, damageFlagModifiers, modifier);
}

// ---- Amounts

int64_t StatController::GetAttackAmountByPower(int ratio, DamageFlag) {
    const int64_t attack = GetFinalStat(StatType::Attack);
    // Multiplying first keeps the remainder: 1999 at 1500 gives 2998, dividing first only 1500.
    // For an attack past 32 bits the product could overflow, and there the lost remainder hardly
    // counts.
    return attack <= std::numeric_limits<int32_t>::max() ? attack * ratio / Unit : attack / Unit * ratio;
}
void StatController::GetAttackAmountAndFlagByPower(const Shared<SkillData>& skillData, int ratio,
                                                   DamageFlag& damageFlag, int64_t& amount) {
    damageFlag = GetDefaultDamageFlag(skillData);
    amount = GetAttackAmountByPower(ratio, damageFlag);
}
DamageFlag StatController::GetDefaultDamageFlag(const Shared<SkillData>& skillData) {
    return skillData->DamageAttrTypeEnum;
}

// ---- Steps of a hit

void StatController::CheckPendingDivideHp(int64_t& amount, int64_t& dividedHp, int64_t& lastDivideHp) {
    const int length = lengthOf(amount);
    const int dividedLength = lengthOf(dividedHp);
    lastDivideHp = 1;
    // 123,456,789 with a dividedHp of 10,000,000 would leave 12. Instead 100,000 is divided out
    // now, leaving 1234, and 100 waits in lastDivideHp for Hit::dividePending; together they make
    // the same 10,000,000.
    if (length >= 9 && length < dividedLength + 3) {
        // Too little would be left: a part waits until the bonuses are in.
        dividedHp = powerOfTen(dividedLength - 3);
        lastDivideHp = powerOfTen(dividedLength - lengthOf(dividedHp));
    }
    amount /= dividedHp;
}

void StatController::DivideOverDamage(int64_t& amount, int64_t& divideDamage) {
    const int length = lengthOf(amount);
    if (length < 8) return;
    // Keeps eight digits: 123,456,789,012 becomes 12,345,678 and divideDamage grows by 10,000. The
    // digits cut off do not come back.
    const int64_t factor = powerOfTen(length - 8);
    amount /= factor;
    divideDamage *= factor;
}

int64_t StatController::CalculateDamageByDefence(const Ref<BattleCreature>& attacker, int64_t damage,
                                                 int64_t piercePower) {
    const int64_t pierceAll = std::min<int64_t>(finalStat(attacker, StatType::PiercePowerAll), Unit);
    const int64_t pierce = std::min<int64_t>(piercePower, Unit);
    // The two piercings apply one after the other, each at most 1000, so they cannot turn defence
    // negative: 5000 with 200 and 500 goes to 4000, then 2000.
    const int64_t defence =
        GetFinalStat(StatType::Defence) * (Unit - pierceAll) / Unit * (Unit - pierce) / Unit;
    const auto maxHp = static_cast<float>(GetMaxHp());
    // maxHp cancels out: the part taken off is defence / (10000 + defence). A defence of 2000
    // turns 1200 into 1000, and 10000 halves the damage.
    const float shield = static_cast<float>(defence) * 0.01f * maxHp / 100;
    return toLong((1 - shield / (shield + maxHp)) * static_cast<float>(damage));
}

int64_t StatController::ApplyDamageMinMax(int64_t damage, const Ref<BattleCreature>& attacker,
                                          int64_t minFactor, int64_t maxFactor) {
    const auto bound = [&](StatType type, int64_t otherwise) {
        const int64_t factor = finalStat(attacker, type);
        return static_cast<float>(factor ? factor : otherwise) / 1000 * static_cast<float>(damage);
    };
    const float high = bound(StatType::MaxDamageRatio, maxFactor);
    // The lower bound never passes the upper one: with GiveDamage's factors, a minimum of 1200 and
    // no maximum set gives 1050 for both.
    return Probability::RandomDamage(std::min(bound(StatType::MinDamageRatio, minFactor), high), high);
}

int64_t StatController::ApplyAttributeDamage(int64_t damage, const Ref<BattleCreature>& attacker,
                                             const std::string& attribute) {
    using enum StatType;
    return withRatio(damage, elementBonus(attacker, attribute,
                                          {FirePower, WaterPower, LightPower, DarkPower, AllAttrPower}));
}
int64_t StatController::ApplyAttributeDamage2(int64_t damage, const Ref<BattleCreature>& attacker,
                                              const std::string& attribute) {
    using enum StatType;
    return withRatio(damage, elementBonus(attacker, attribute,
                                          {FirePower2, WaterPower2, LightPower2, DarkPower2, AllAttrPower2}));
}
int64_t StatController::ApplyAttributeWeakness(int64_t damage, const std::string& attribute) {
    using enum StatType;
    return withRatio(
        damage, elementBonus(&Owner, attribute,
                             {FireWeakness, WaterWeakness, LightWeakness, DarkWeakness, AllAttrWeakness}));
}

int StatController::GetModified(const Ref<BattleCreature>& creature, int skillIndex, int operationNo,
                                OperationFieldType fieldType) {
    // Hits without a skill have index 0 and so get no change.
    if (skillIndex < 1 || !creature) return 0;
    return creature->SkillController->ModifierContainer->GetModifiedInt(skillIndex, operationNo, fieldType, 0,
                                                                        0);
}
