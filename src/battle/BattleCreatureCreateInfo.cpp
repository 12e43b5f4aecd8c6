/*
 * Puts together what a creature is made from: its stats by creature index, its rank, its size and
 * its tier. Monsters of tier 1 or more then have their stats scaled by the tier's row, whose
 * factors are in thousandths; players keep the stats as looked up.
 */
#include "battle/BattleCreatureCreateInfo.h"

#include "battle/CreatureData.h"
#include "battle/CreatureStatDataContainer.h"
#include "battle/MonsterTierDataContainer.h"
#include "battle/StatData.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/base/Decimal.h"
#include "core/base/Numbers.h"
#include "stage/DungeonCampDataContainer.h"

Shared<BattleCreatureCreateInfo> BattleCreatureCreateInfo::CreateInfo(
    int creatureIndex, bool isPlayer, int tier, bool isElite, bool isBoss,
    const Shared<CampCreatureInfoData>& infoData) {
    Shared<BattleCreatureCreateInfo> info = New;
    info->CreatureIndex = creatureIndex;
    info->StatData = GameRoot::instance->CreatureStatDataContainerRaw->GetStatData(creatureIndex);
    info->Tier = tier;
    info->IsBoss = isBoss;
    info->IsElite = isElite;
    info->IsPlayer = isPlayer;
    info->CanSendServerSummonnee = infoData && infoData->CanSendServerSummonnee;
    // Without camp data a creature has full size, 1000 thousandths.
    info->CreatureScaleR = infoData ? toInt(infoData->CreatureScale) : 1000;
    // Tier and StatData must be set by now, since the scaling works on both.
    if (tier >= 1 && !isPlayer) info->ScaleByTier();
    return info;
}

void BattleCreatureCreateInfo::ScaleByTier() {
    const auto tier = GameRoot::instance->MonsterTierDataContainer.get(Tier);
    // A tier without a row leaves the stats unscaled.
    if (!tier) return DebugLog::LogWarning("티어데이터 없음" + toText(Tier));
    const auto scale = [this](StatType type, int64_t factor) {
        StatData->SetStat(type, CalculateDecimal(StatData->GetStat(type), factor));
    };
    scale(StatType::Attack, tier->Attack);
    scale(StatType::Defence, tier->Defence);
    scale(StatType::MaxHp, tier->MaxHp);
    scale(StatType::MaxMp, tier->MaxMp);
    scale(StatType::MoveSpeed, tier->MoveSpeed);
    // This one is taken over from the row as it is, not multiplied.
    StatData->SetStat(StatType::DividedHp, tier->DividedHp);
}

int64_t BattleCreatureCreateInfo::CalculateDecimal(int64_t stat, int64_t tierStat) {
    // A stat of 3 with a factor of 1250 gives 3.75, rounded to 4. Integer division would turn 1250
    // / 1000 into 1 and lose the bonus.
    return (Decimal(tierStat) / 1000 * Decimal(stat)).rounded().toLong();
}

bool BattleCreatureData::CanIgnoreState(const std::string& stateType) const {
    return CreatureData && CreatureData->IgnoreCc && CreatureData->IgnoreCc.contains(stateType);
}
