/*
 * Binds each kind of effect row to its named table and lists the columns that the table fills. The
 * rows share the fields of EffectData, so a describe method picks from the same set, and a field
 * it leaves out keeps its default. Each describe ends in describeSkill, which ties the row to the
 * skill table. A new column therefore needs a field in EffectData and an entry in the describe of
 * every table that has it.
 */
#include "presentation/EffectData.h"

#include "core/base/Record.h"

// The names must stay equal to those that EffectDataContainer::ReadTable builds from its enum,
// such as "ReserveOperation" + "Data".
static const Table<ReserveOperationEffectData> reserveTable("ReserveOperationData");
static const Table<BeginOperationEffectData> beginTable("BeginOperationData");
static const Table<BeginFireSkillEffectData> beginFireTable("BeginFireSkillData");
static const Table<BeginProjectileEffectData> projectileTable("BeginProjectileData");
static const Table<FireOperationEffectData> fireTable("FireOperationData");
static const Table<ObjectApproachEffectData> approachTable("ObjectApproachData");
static const Table<EndOperationEffectData> endTable("EndOperationData");

namespace {
// Takes the common base, so one function serves every row type.
void describeSkill(Shape& shape, const EffectData& row) {
    shape.refers(row.SkillIndex, "SkillTable");
}
}  // namespace

void ReserveOperationEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed, CameraShake,
                 ShakePresetName, HasWarningEffect, ChangeEffectByHasOperation, ChangedEffectData, SoundPath,
                 IsLoopSound);
    describeSkill(shape, *this);
}
// MaterialEffectType arrives as text. EffectDataContainer::AddBeginOperationData later sets
// MaterialEffectTypeEnum from it wherever the text is not empty.
void BeginOperationEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 SyncOperationLifeTime, DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed,
                 CameraShake, ShakePresetName, MaterialEffectType, MaterialEffectTypeEnum,
                 ChangeEffectByHasOperation, ChangedEffectData, SoundPath, IsLoopSound);
    describeSkill(shape, *this);
}
// There is no OperationNo here, so it stays 0 and skill 12 gets the key (12, 0). The lookup of
// replacement rows in EffectSystem relies on that 0.
void BeginFireSkillEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed, CameraShake,
                 ShakePresetName, ChangeEffectByHasOperation, ChangedEffectData, SoundPath, IsLoopSound);
    describeSkill(shape, *this);
}
// SyncOperationLifeTime here ties the effect to its projectile:
// EffectSystem::BeginProjectileEffect copies it into the life of the effect.
void BeginProjectileEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 SyncOperationLifeTime, DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed,
                 CameraShake, ShakePresetName, ChangeEffectByHasOperation, ChangedEffectData, SoundPath,
                 IsLoopSound);
    describeSkill(shape, *this);
}
void FireOperationEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed, CameraShake,
                 ShakePresetName, ChangeEffectByHasOperation, ChangedEffectData, SoundPath, IsLoopSound);
    describeSkill(shape, *this);
}
// UpdatePosition is not among the columns and stays false. EffectSystem::ObjectApproachEffect sets
// the lifetime from the delay of the approach.
void ObjectApproachEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, EffectPositionType, AddedPosition, Scale, DurationTime,
                 DestroyOnBattleEnd, UpdateDirection, UpdateSpeed, CameraShake, ShakePresetName,
                 ChangeEffectByHasOperation, ChangedEffectData, SoundPath, IsLoopSound);
    describeSkill(shape, *this);
}
// IsProjectile is listed for this table alone; in rows of the other tables it stays false.
void EndOperationEffectData::describe(Shape& shape) {
    shape.FIELDS(SkillIndex, OperationNo, EffectPath, IsProjectile, EffectPositionType, AddedPosition, Scale,
                 DurationTime, DestroyOnBattleEnd, UpdatePosition, UpdateDirection, UpdateSpeed, CameraShake,
                 ShakePresetName, ChangeEffectByHasOperation, ChangedEffectData, SoundPath, IsLoopSound);
    describeSkill(shape, *this);
}
