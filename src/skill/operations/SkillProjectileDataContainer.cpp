/*
 * Describes the fields of the projectile table and loads its rows. AddData fetches them, derives
 * both fire condition types from the condition texts and returns the rows by Index.
 */
#include "skill/operations/SkillProjectileDataContainer.h"

#include "core/EnumParser.h"
#include "core/GameRoot.h"
#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "core/base/Record.h"
#include "skill/operations/SkillProjectileData.h"

static const Table<SkillProjectileData> table("SkillProjectileTable");
void SkillProjectileData::describe(Shape& shape) {
    shape.FIELDS(Index, SkillIndex, SkillFireCondition1, SkillFireCondition2, DurationMs, TickIntervalMs,
                 RadiusMm, Width, MaxProjectileCount, MaxTargetCount, TargetByDistance, SpeedMms,
                 SpawnPosition, FollowTarget, FollowTargetType, DisableFieldOut, RetargetOnDead,
                 ApplyAttackSpeed, AttackSpeedRatio, ApplyCastingSpeed, CastingSpeedRatio,
                 IsBreakTimeProjectile, CheckCanTargeted);
    shape.key(Index);
    shape.refers(SkillIndex, "SkillTable");
}

// The first entry names the type. An empty list gives None, and None as the first type makes
// chooseSkill leave the skill alone.
static SkillProjectileConditionType conditionType(const List<std::string>& condition) {
    return condition.isEmpty() ? SkillProjectileConditionType::None
                               : EnumParser::Parse<SkillProjectileConditionType>(condition.first());
}
Dictionary<int, Shared<SkillProjectileData>> SkillProjectileDataContainer::AddData() {
    const auto rows = GameRoot::instance->GetTableData<SkillProjectileData>("SkillProjectileTable");
    // The rows are shared, so what is written here is also seen through the dictionary returned
    // below. It spares chooseSkill from parsing text in battle.
    for (const auto& row : rows) {
        row->FireConditionType1 = conditionType(row->SkillFireCondition1);
        row->FireConditionType2 = conditionType(row->SkillFireCondition2);
    }
    return firstByKey(rows, &SkillProjectileData::Index);
}
