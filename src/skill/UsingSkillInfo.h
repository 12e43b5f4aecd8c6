#pragma once
#include <string>

#include "core/Vector3.h"
#include "core/base/List.h"
#include "core/base/Ref.h"

class BattleCreature;
class ISkillTriggerInfo;
struct SkillData;
struct SkillTickTime;

/// One use of a skill. A creature keeps that of a skill that takes time.
struct UsingSkillInfo {
    Shared<::SkillData> SkillData;
    Shared<::SkillData> FiredSkillData;  // that caused it; itself when nothing did
    int SkillLevel = 0;
    Shared<ISkillTriggerInfo> TriggerInfo;
    List<Ref<BattleCreature>> UsedTargetCreatures;
    List<Ref<BattleCreature>> FiredTargetCreatures;  // the present ones
    Utility::Vector3 UsedTargetPosition;
    int TickIndex = 0;  // of the next one
    int DurationTimeMs = 0;
    int ElapsedTimeMs = 0;
    List<Shared<SkillTickTime>> SkillTickTimeList;
    bool IsCanBeCancel = false;  // by another skill that takes time
    bool IsBaseAttack = false;
    List<std::string> IgnoreStateTypes;  // don't take hold meanwhile

    /// The creature's skill modifiers can replace ticks.
    void InitSkillTickTime(const Ref<BattleCreature>& firedCreature);
    void Update(int deltaTimeMs) { ElapsedTimeMs += deltaTimeMs; }
    bool IsUsing() const { return SkillData && ElapsedTimeMs < DurationTimeMs; }
    bool IsCanBeCanceled() const { return IsCanBeCancel; }
};
