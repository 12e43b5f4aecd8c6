#pragma once
#include <string>

#include "core/base/Enum.h"
#include "core/base/Ref.h"

class BattleCreature;
enum class DamageFlag : int32_t;

NAMED_ENUM(SkillTriggerFlag, None, IgnoreCc, CanUseOnBattleEnd, CanUseWhenDied, IgnoreBonusSkillLevel,
           IgnoreCoolTimeSpeed, IgnoreCoolTimeChange, CancelUsingSkill)
NAMED_ENUM(SkillTargetType, Myself, Ally, Friend, Enemy, RandomEnemy, TriggerTarget, Trigger)

/// One skill.
struct SkillData {
    int Index = 0;
    int FollowLevelIndex = 0;
    int FollowModifyIndex = 0;  // modifiers of that skill change this one
    std::string SkillAttrType;
    DamageFlag DamageAttrTypeEnum{};
    bool UseMyDirectionWhileUse = false;  // its user may turn meanwhile

    // As the creature's skill modifiers change them.
    SkillTargetType GetSkillTargetType(const Ref<BattleCreature>& firedCreature);
    int GetMaxRangeMm(const Ref<BattleCreature>& firedCreature);
    int GetTargetCount(const Ref<BattleCreature>& firedCreature);
    bool HasTriggerFlag(SkillTriggerFlag flag, const Ref<BattleCreature>& firedCreature);
};
