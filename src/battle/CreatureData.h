#pragma once
#include <string>

#include "core/base/List.h"

class Shape;

/// One kind of creature.
struct CreatureData {
    int Index = 0;
    std::string CodeName;
    std::string ModelCode;
    bool IsPlayer = false;  // on the player's side: the hero and the companions
    bool IsFriend = false;  // a companion
    std::string Race;
    int SizeMm = 0;
    List<float> ModelOffset = New;
    List<float> ModelRotation = New;
    int CollisionFactor = 0;
    int PatrolFactor = 0;
    bool CanChasePartyDamaged = false;
    bool CanChasePartyChase = false;
    float Height = 0;
    float DamageEffectRatio = 0;
    List<std::string> IgnoreCc = New;
    bool IgnoreFlip = false;
    bool IsRight = false;  // drawn looking to the right
    bool IgnoreCollision = false;
    bool IgnoreBoundary = false;
    std::string ForcedDeadEffectPath;
    std::string ForcedDeadSoundPath;
    int BaseSkillIndex = 0;
    List<int> SkillIndex = New;
    List<int> ExtraSkill = New;
    void describe(Shape& shape);

    List<int> GetSkillIndexList(bool includeExtra, bool includeBaseAttack) const;
};
