#pragma once
#include <string>

class Shape;

/// How its user moves for a skill.
struct SkillAnimationData {
    int SkillIndex = 0;
    std::string AnimationTrigger;
    float DurationTime = 0;
    bool Loop = false;
    void describe(Shape& shape);
};
