/*
 * Describes the rows of SkillAnimationTable and hands them out as a dictionary by SkillIndex, the
 * key under which SkillController looks up the motion of a skill that it fires.
 */
#include "skill/SkillAnimationDataContainer.h"

#include "core/Json_Extension_Method.h"
#include "core/TableRows.h"
#include "skill/SkillAnimationData.h"

static const Table<SkillAnimationData> table("SkillAnimationTable");

void SkillAnimationData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, AnimationTrigger, DurationTime, Loop);
    shape.key(SkillIndex);
    shape.refers(SkillIndex, "SkillTable");
}

Dictionary<int, Shared<SkillAnimationData>> SkillAnimationDataContainer::AddData() {
    return firstByKey(GameRoot::instance->GetTableData<SkillAnimationData>("SkillAnimationTable"),
                      &SkillAnimationData::SkillIndex);
}
