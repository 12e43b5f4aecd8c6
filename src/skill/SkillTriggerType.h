#pragma once
#include "core/base/Enum.h"

/// What fires a passive skill; None for skills that are used.
NAMED_ENUM(SkillTriggerType, None, OnStart, OnAuto, OnTimer, OnAttack, OnBaseAttack, OnDamage, OnHeal,
           OnCriticalSkill, OnKill, OnDie, NextSkill, OnHpRatio, OnState, OnEscapeDeath, OnCoolTime, OnImmune,
           OnActiveSkill, OnMpRatio, OnCreatureKill, OnBreakTime, OnFriendAttack)
