/*
 * Operations that create, fire and destroy projectiles as soon as they begin. A new projectile
 * goes into the container of the creature that fired the operation, while firing and destroying
 * work on the container of the creature that the operation is on. For a new one, the direction and
 * origin are worked out first, then whom it follows and its radius, and all of it is handed over
 * in one call.
 */
#include "skill/operations/ProjectileOperations.h"

#include "battle/BattleCreature.h"
#include "battle/BattleCreatureContainer.h"
#include "battle/TransformController.h"
#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "skill/SkillController.h"
#include "skill/operations/SkillModifierContainer.h"
#include "skill/operations/SkillProjectileContainer.h"
#include "skill/operations/SkillProjectileData.h"

using Utility::Vector3;

// Ends without a projectile when the table has no such row, which is logged, or when the firer is
// gone, which is not.
void CreateProjectile::OnBegin() {
    const int index = OperationInfo->GetValueInt(0);
    const auto row = GameRoot::instance->SkillProjectileDataContainer.get(index);
    if (!row) return DebugLog::LogError("프로젝타일없다" + toText(index));
    const Ref<BattleCreature> firer = GetFiredCreature();
    if (!firer) return;
    const Vector3 forced = OperationInfo->ForcedDirection;
    // A forced direction of about zero counts as none, and the firer's facing is used.
    const Vector3 direction = forced.approximatelyZero() ? firer->TransformController->Direction : forced;
    const Vector3 origin = Origin(*row, *firer);
    firer->SkillProjectileContainer->AddProjectile(OperationInfo, row, firer, OperationInfo->SkillLevel(),
                                                   origin, direction, Followed(*row, origin), GetRadiusMm());
}

// Values 1 and 2 are an offset along the field's axes and do not turn with the firer; value 3
// does. With direction (1000, 0, 0) and value 3 at 2000, the forward shift is (2000, 0, 0).
Vector3 CreateProjectile::Origin(const SkillProjectileData& projectile, const BattleCreature& firer) const {
    const Vector3 offset(OperationInfo->GetValueInt(1), OperationInfo->GetValueInt(2), 0);
    // Here the offset is the whole position, so value 3 and both creatures are left out.
    if (OperationInfo->GetValueBool(4)) return offset;
    // A projectile without speed starts at the operation's creature whatever its SpawnPosition
    // says. The forward shift uses the firer's direction in either case.
    const bool isFromFirer = projectile.SpeedMms != 0 && projectile.SpawnPosition != "Target";
    const BattleCreature& base = isFromFirer ? firer : *OperationInfo->Creature;
    return base.TransformController->Position +
           firer.TransformController->Direction * OperationInfo->GetValueInt(3) / 1000 + offset;
}

// ClosedCreature searches around the origin, which is why that is passed in. Without FollowTarget,
// or with a type not listed here, the result is the operation's own creature.
Ref<BattleCreature> CreateProjectile::Followed(const SkillProjectileData& projectile, Vector3 origin) const {
    const std::string& type = projectile.FollowTargetType;
    if (projectile.FollowTarget) {
        if (type == "SkillTarget") return OperationInfo->TargetCreature();
        if (type == "Myself") return OperationInfo->FiredCreature();
        if (type == "ClosedCreature")
            return BattleCreatureContainer::instance->GetClosedAliveCreature(origin, 1);
    }
    return OperationInfo->Creature;
}

// Uses the modifiers of the firer, not of the creature hit.
int CreateProjectile::GetRadiusMm() const {
    // The member OperationInfo hides the type of the same name, so the type needs the leading
    // colons.
    const ::OperationInfo& operation = *OperationInfo;
    const int radius = operation.FiredCreature()->SkillController->ModifierContainer->GetModifiedInt(
        operation.SkillIndex(), operation.OperationNo(), OperationFieldType::RadiusMm, 0, operation.RadiusMm);
    // The largest int stands for no radius and becomes 0. It is checked after the modifiers, so a
    // Set can still put a real radius in its place.
    return radius == std::numeric_limits<int>::max() ? 0 : radius;
}

void FireProjectileSkill::OnBegin() {
    OperationInfo->Creature->SkillProjectileContainer->FireProjectileSkillByOperation(
        OperationInfo->GetValueInt(0), OperationInfo->GetValueBool(1));
}

// A bad entry is logged and skipped without stopping the rest: "10|x|11" still handles 10 and 11.
void DestroyProjectile::OnBegin() {
    const List<std::string> rows = OperationInfo->GetValueStrings(0, '|');
    if (!rows) return;
    for (const std::string& row : rows) {
        const auto index = parseInt(row);
        if (!index) {
            DebugLog::LogError("DestroyProjectile: " + row);
            continue;
        }
        OperationInfo->Creature->SkillProjectileContainer->DestroyProjectileByOperation(
            *index, OperationInfo->GetValueBool(1));
    }
}
