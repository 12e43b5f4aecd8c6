/*
 * Describes the creature table, whose skill columns refer to SkillTable, and joins those columns
 * into one list on request.
 */
#include "battle/CreatureData.h"

#include "core/base/Record.h"

static const Table<CreatureData> table("CreatureTable");

void CreatureData::describe(Shape& shape) {
    shape.FIELDS(Index, CodeName, ModelCode, IsPlayer, IsFriend, Race, SizeMm, ModelOffset, ModelRotation,
                 CollisionFactor, PatrolFactor, CanChasePartyDamaged, CanChasePartyChase, Height,
                 DamageEffectRatio, IgnoreCc, IgnoreFlip, IsRight, IgnoreCollision, IgnoreBoundary,
                 ForcedDeadEffectPath, ForcedDeadSoundPath, BaseSkillIndex, SkillIndex, ExtraSkill);
    shape.key(Index);
    shape.refers(BaseSkillIndex, "SkillTable");
    shape.refers(SkillIndex, "SkillTable");
    shape.refers(ExtraSkill, "SkillTable");
    shape.refers(IgnoreCc, "StateTable");
}

List<int> CreatureData::GetSkillIndexList(bool includeExtra, bool includeBaseAttack) const {
    // A copy, so the additions below don't reach the table row. With SkillIndex 11 and 12, base
    // skill 10 and extra skill 13, both flags give 11, 12, 10, 13.
    List<int> skills = SkillIndex.copy();
    // A BaseSkillIndex of 0 stands for no base attack and is left out.
    if (includeBaseAttack && BaseSkillIndex) skills.add(BaseSkillIndex);
    if (includeExtra) skills.addAll(ExtraSkill);
    return skills;
}
