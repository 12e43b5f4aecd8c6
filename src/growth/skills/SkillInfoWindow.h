#pragma once
#include "core/base/Shared.h"
#include "platform/Component.h"

struct SkillListData;

/// The window of one skill.
class SkillInfoWindow : public Component {
public:
    static void ApplySkillCollectionOption(const Shared<SkillListData>& skillListData);
};
