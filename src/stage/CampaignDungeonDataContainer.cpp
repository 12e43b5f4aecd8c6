/*
 * Lists the fields, key and referenced tables of a stage row, and builds a dictionary of the
 * loaded rows under their chapter and dungeon. The rows are asked of the game root, which must
 * exist before the dictionary is built. Gold and experience stay as text in a row until they are
 * first asked for as numbers.
 */
#include "stage/CampaignDungeonDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/NumberCalculator.h"
#include "core/TableRows.h"

static const Table<CampaignDungeonData> table("CampaignDungeonTable");

void CampaignDungeonData::describe(Shape& shape) {
    shape.FIELDS(ChapterIndex, DungeonIndex, BattleType, BattleDefineCode, BossTacticIndex, BattleFieldMap,
                 BattleFieldEffect, BattleFieldCameraFilter, FieldMapSize, FieldMapScale, PlayerMoveBoundary,
                 MaxZoomOutRatio, ZoomDefault, PlayerSpawnPosition, Bgm, CampPositionType, CampPositionIndex,
                 RespawnType, CampIndex, CampCount, RewardIndex, EliteRewardIndex, BossRewardIndex,
                 ClearRewardIndex, Gold, Exp);
    shape.key(ChapterIndex, DungeonIndex);
    shape.refers(BattleDefineCode, "BattleDefineTable");
    shape.refers(BossTacticIndex, "BossTacticTable");
    shape.refers(CampPositionIndex, "FixedCampPositionTable");
    shape.refers(CampIndex, "DungeonCampTable");
    shape.refers(RewardIndex, "RewardTable");
    shape.refers(EliteRewardIndex, "RewardTable");
    shape.refers(BossRewardIndex, "RewardTable");
    shape.refers(ClearRewardIndex, "RewardTable");
}

namespace {
// Parses the text on the first call only, so later changes to it go unnoticed. The reference
// points into the row's own cache and is valid only while the row lives.
const BigNumber& converted(std::optional<BigNumber>& known, const std::string& text) {
    if (!known) known = NumberCalculator::StringNumberToInt(text);
    return *known;
}
}  // namespace

const BigNumber& CampaignDungeonData::IntGold() const {
    return converted(_intGold, Gold);
}
const BigNumber& CampaignDungeonData::IntExp() const {
    return converted(_intExp, Exp);
}

Dictionary<std::pair<int, int>, Shared<CampaignDungeonData>> CampaignDungeonDataContainer::AddData() {
    return firstByKey(
        GameRoot::instance->GetTableData<CampaignDungeonData>("CampaignDungeonTable"),
        [](const CampaignDungeonData& row) { return std::pair(row.ChapterIndex, row.DungeonIndex); });
}
