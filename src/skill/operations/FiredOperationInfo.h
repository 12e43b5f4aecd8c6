#pragma once
#include "core/Vector3.h"
#include "core/base/Ref.h"

class BattleCreature;
class ISkillTriggerInfo;
struct OperationData;
struct SkillData;

/// How an operation was fired at one target. All that comes of it shares this record.
///
/// A monster that came back as another is none here, but TargetCreature.wasSet() still tells that there was
/// one.
struct FiredOperationInfo {
    Shared<::OperationData> OperationData;
    Ref<BattleCreature> FiredCreature;
    Ref<BattleCreature> TargetCreature;
    List<Ref<BattleCreature>> TargetCreatures;
    Utility::Vector3 FiredPosition;        // of the creature, or of its projectile
    Utility::Vector3 FiredDirection;       // from there to the target
    Utility::Vector3 FiredTargetPosition;  // where the target was then
    Utility::Vector3 UsedTargetPosition;   // and when the skill's use began
    Shared<ISkillTriggerInfo> TriggerInfo;
    Shared<::SkillData> SkillData;
    /// Whose use set it off: another one for follow-ups and projectiles.
    Shared<::SkillData> FiredSkillData;
    int SkillLevel = 0;
    int TickIndex = 0;
    bool IsBaseAttack = false;

    int SkillIndex() const;
    int OperationNo() const;
};
