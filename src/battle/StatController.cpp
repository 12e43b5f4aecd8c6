/*
 * Computes a creature's stats on demand, keeps its HP and MP, and runs regeneration and speed
 * scaling. A final stat is GetBaseStat, the creature's own data plus what a companion inherits
 * from the hero, with the summed modifiers applied; the results stay in a cache per stat. A change
 * of a modifier, HP or MP goes through MakeStatDirty, which empties the cache entry, tells the
 * observers and passes inherited stats on to companions. Code that alters the creature's data
 * itself must call it too, or old values stay in use.
 */
#include "battle/StatController.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/BattleCreatureCreateInfo.h"
#include "battle/IStatModifier.h"
#include "battle/Player.h"
#include "battle/StatAttributeDataContainer.h"
#include "battle/StatData.h"
#include "core/GameManager.h"
#include "core/base/Numbers.h"

namespace {
const StatData& statsOf(const BattleCreature& creature) {
    const auto& info = creature.CreateInfo;
    return info && info->StatData ? *info->StatData : StatData::NullStat();
}

// 2000 with 150 gives 2000 * 1150 / 1000 = 2300; fractions are dropped.
int64_t scaled(int64_t value, int64_t thousandths) {
    return value * (StatController::StatMultiplyFactor + thousandths) / StatController::StatMultiplyFactor;
}

/// The stat that is to be computed anew when this one changes.
StatType keyOf(StatType type) {
    using enum StatType;
    // GetBaseStat folds these parts into the stat returned here, so that stat's cache is the one
    // that goes stale.
    switch (type) {
        case AddedAttack:
        case AddedAttackR:
        case AttackR2:
        case AttackR3:
        case AttackR4:
            return Attack;
        case AddedDefence:
        case AddedDefenceR:
            return Defence;
        case MaxHpR:
            return MaxHp;
        case MaxMpR:
            return MaxMp;
        default:
            return type;
    }
}
}  // namespace

// ---- Stats

int64_t StatController::CalculateFinalStat(StatType type) {
    const bool allowNegative = StatAttributeDataContainer::IsAllowNegative(type);
    const int64_t value = MultAndAddStat(type, GetBaseStat(type), allowNegative);
    cacheOf(type).final = value;
    return value;
}

int64_t StatController::GetBaseStat(StatType type) const {
    using enum StatType;
    const StatData& stats = statsOf(Owner);
    int64_t base = stats.GetStat(type);
    // A companion gets a share of the hero's base stat, without the hero's modifiers. With 10000
    // for the hero, 1000 deleted and a FriendAttackRatio of 200, 9000 grows to 10800 and the
    // difference of 1800 is added. FriendAttackRatio must not itself be a friend ratio stat, or
    // this call would never end.
    if (Owner.IsFriend() && StatAttributeDataContainer::IsFriendRatioStat(type)) {
        const int64_t inherited =
            GetBaseStat(Player::battleCreature, type) - StatAttributeDataContainer::GetDeleteStatValue(type);
        base += MultAndAddStat(inherited, GetBaseStat(FriendAttackRatio), 0) - inherited;
    }
    switch (type) {
        case MaxHp:
            return scaled(base, stats.GetStat(MaxHpR));
        case MaxMp:
            return scaled(base, stats.GetStat(MaxMpR));
        case Attack:
            // The flat part comes first and the ratios build on each other: 1000 + 200, then 500
            // and 100 thousandths, give 1200, 1800, 1980.
            base += stats.GetStat(AddedAttack);
            for (const StatType ratio : {AddedAttackR, AttackR2, AttackR3, AttackR4}) {
                base = scaled(base, stats.GetStat(ratio));
            }
            return base;
        case Defence:
            return scaled(base + stats.GetStat(AddedDefence), stats.GetStat(AddedDefenceR));
        default:
            return base;
    }
}

int64_t StatController::GetBaseStat(const Ref<BattleCreature>& creature, StatType type) {
    return creature ? creature->StatController->GetBaseStat(type) : 0;
}
int StatController::GetAddedStat(const Ref<BattleCreature>& creature, StatType type) {
    return creature ? creature->StatController->GetAddedStat(type) : 0;
}

int StatController::GetAddedStat(StatType type) {
    std::optional<int>& added = cacheOf(type).added;
    if (!added) added = SumOfModifiers(type, &IStatModifier::GetAddedStat);
    return *added;
}
int StatController::GetMultedStat(StatType type) {
    std::optional<int>& multed = cacheOf(type).multed;
    if (!multed) multed = SumOfModifiers(type, &IStatModifier::GetMultedStat);
    return *multed;
}
int StatController::SumOfModifiers(StatType type, int (IStatModifier::*part)()) const {
    int sum = 0;
    for (const auto& modifier : statModifiers) {
        if (!modifier) continue;
        const List<StatType> types = modifier->GetStatTypes();
        if (types && types.contains(type)) sum += (*modifier.*part)();
    }
    return sum;
}

int64_t StatController::MultAndAddStat(StatType type, int64_t stat, bool allowNegative) {
    return MultAndAddStat(stat, GetMultedStat(type), GetAddedStat(type), allowNegative);
}

void StatController::AddModifier(const Ref<IStatModifier>& modifier) {
    if (!modifier) return;
    // In the list before it is announced, since an observer may ask for the stat at once and must
    // get the new value.
    statModifiers.add(modifier);
    MakeDirtyModifier(modifier);
}
bool StatController::RemoveModifier(const Ref<IStatModifier>& modifier) {
    if (!modifier || !statModifiers.remove(modifier)) return false;
    MakeDirtyModifier(modifier);
    return true;
}
void StatController::MakeDirtyModifier(const Ref<IStatModifier>& modifier) {
    if (!modifier) return;
    for (const StatType type : modifier->GetStatTypes()) MakeStatDirty(type);
}

void StatController::MakeStatDirty(StatType type) {
    const StatType key = keyOf(type);
    // The whole entry goes, sums included, and before the announcement, so that an observer's read
    // computes afresh.
    cacheOf(key) = {};
    AnnounceStatChangedToObserver(key);
    // A change of an inherited stat reaches each companion by way of its FriendAttackRatio, which
    // in the block below dirties every inherited stat. So where Attack is inherited, a change of
    // the hero's Attack renews all inherited stats of a companion, not Attack alone.
    if (Owner.IsPlayer(false) && StatAttributeDataContainer::IsFriendRatioStat(key)) {
        for (const auto& companion : BattleCreatureContainer::instance->GetCompanions()) {
            companion->StatController->MakeStatDirty(StatType::FriendAttackRatio);
        }
    }
    if (key == StatType::FriendAttackRatio && Owner.IsFriend()) {
        for (const StatType inherited : StatAttributeDataContainer::GetFriendRatioStatList()) {
            MakeStatDirty(inherited);
        }
    }
}
void StatController::MakeCretureStatDirty(const List<Ref<BattleCreature>>& creatures, StatType type) {
    if (!creatures) return;
    for (const auto& creature : creatures) {
        if (creature) creature->StatController->MakeStatDirty(type);
    }
}
void StatController::AnnounceStatChangedToObserver(StatType type) {
    for (const auto& observer : _statObserverListHolder) {
        if (observer) observer->OnStatChanged(type);
    }
}
void StatController::ClearCachedStat() {
    // Tells no observer, unlike MakeStatDirty.
    _caches = {};
}

// ---- HP and MP

void StatController::SetHp(int64_t hp) {
    // No limits are applied here, so callers clamp the value first.
    Hp = hp;
    MakeStatDirty(StatType::Hp);
    MakeStatDirty(StatType::HpRatioM);
}
void StatController::SetMp(int mp) {
    Mp = mp;
    MakeStatDirty(StatType::Mp);
    MakeStatDirty(StatType::MpRatioM);
}

bool StatController::AddMp(int amount) {
    if (amount <= 0) return false;
    // 1000 is the normal power: 1200 turns 50 MP into 60, while less than 1000 takes nothing away.
    const int64_t bonus = std::max<int64_t>(GetFinalStat(StatType::MpRecoverPower) - StatMultiplyFactor, 0);
    const int64_t filled = std::min<int64_t>(Mp + MultAndAddStat(amount, bonus, 0), GetMaxMp());
    if (filled <= Mp) return false;
    SetMp(static_cast<int>(filled));
    return true;
}
bool StatController::ConsumeMp(int amount) {
    if (amount < 1 || Mp <= 0) return false;
    if (const Ref<GameManager> game = GameManager::Instance; game && game->NoCoolTime) return false;
    // Takes what is there: 30 out of 20 leaves 0 and still returns true, so whether it is enough
    // must be checked before.
    SetMp(std::max(Mp - amount, 0));
    return true;
}
bool StatController::ConsumeHpRatio(int ratio, int64_t) {
    if (ratio < 1) return false;
    const int64_t cost = Hp * ratio / StatMultiplyFactor;
    // A share below one HP costs nothing and reports false, such as 1 thousandth of 500.
    if (cost < 1) return false;
    SetHp(std::max<int64_t>(Hp - cost, 1));
    return true;
}

int StatController::GetHpRatioM() {
    const int64_t most = GetMaxHp();
    if (most <= 0 || Hp == 0) return 0;
    // 1 of 5000 HP would come out as 0, which is the value for the dead.
    return std::max(static_cast<int>(mulDiv(Hp, StatMultiplyFactor, most)), 1);
}
int StatController::GetMpRatioM() {
    const int most = GetMaxMp();
    return most <= 0 ? 0 : static_cast<int>(Mp * StatMultiplyFactor / most);
}

// ---- Time

void StatController::Update(int deltaTimeMs) {
    RegenTimer(deltaTimeMs);
    const Ref<BattleCreature>& summoner = Owner.summonerCreature;
    // wasSet tells a creature that never had a summoner from one whose summoner is gone; only the
    // second dies for it.
    if (!summoner.wasSet() || IsDead()) return;
    // Its body may be another's by now.
    if (!summoner || summoner->StatController->IsDead()) Owner.Die();
}
void StatController::RegenTimer(int deltaTimeMs) {
    regenTimer += deltaTimeMs;
    if (regenTimer < 1000) return;
    RegenStat();
    // The surplus is dropped: with steps of 300 ms the regeneration comes every 1200 ms.
    regenTimer = 0;
}
void StatController::RegenStat() {
    const auto share = [this](int64_t most, StatType ratio) {
        return toLong(roundEven(static_cast<float>(most * GetFinalStat(ratio)) / 1000.0f));
    };
    const auto heal = [this](int64_t amount) { GiveHeal(amount, nullptr, 0, 0, 0, 1, false); };
    // Both shares are taken before the first heal, because healing announces HP to observers,
    // which could change stats.
    const int64_t mp = GetFinalStat(StatType::MpRegen) + share(GetMaxMp(), StatType::MpRegenRatio);
    const int64_t hpShare = share(GetMaxHp(), StatType::HpRegenRatio);
    heal(GetFinalStat(StatType::HpRegen));
    heal(hpShare);
    AddMp(static_cast<int>(mp));
}

int StatController::MultiplyAttackSpeed(int deltaTimeMs) {
    return static_cast<int>(deltaTimeMs * GetFinalStat(StatType::AttackSpeed) / StatMultiplyFactor);
}
int StatController::MultiplyCastingSpeed(int deltaTimeMs) {
    return static_cast<int>(deltaTimeMs * GetFinalStat(StatType::CastingSpeed) / StatMultiplyFactor);
}
int StatController::MultiplyMoveSpeed(int deltaTimeMs) {
    // Measured against the creature's own speed, not 1000: own 2000, now 3000, makes 150 of 100
    // ms.
    return static_cast<int>(deltaTimeMs * GetFinalStat(StatType::MoveSpeed) / OwnMoveSpeed());
}
float StatController::MultiplyAttackSpeedFloat() {
    return GetFinalStat(StatType::AttackSpeed) / 1000.0f;
}
float StatController::MultiplyCastingSpeedFloat() {
    return GetFinalStat(StatType::CastingSpeed) / 1000.0f;
}
float StatController::MultiplyMoveSpeedFloat() {
    return static_cast<float>(GetFinalStat(StatType::MoveSpeed) / OwnMoveSpeed());
}
int64_t StatController::OwnMoveSpeed() const {
    // The plain data value, without modifiers; as a divisor it must not be 0.
    const int64_t speed = statsOf(Owner).GetStat(StatType::MoveSpeed);
    return speed ? speed : 1000;  // also for those who stand still
}
