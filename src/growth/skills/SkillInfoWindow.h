#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"
#include "growth/skills/SkillListData.h"
#include "platform/Component.h"

/// The window of one skill.
class SkillInfoWindow : public Component {
public:
    static inline Static<Ref<SkillInfoWindow>> Instance;

    /// What owning the skill adds to the hero's stats.
    static void ApplySkillCollectionOption(const Shared<SkillListData>& skillListData);
    /// The skills in the slots of the selected preset that the player prefers so much.
    static List<int> GetAutoPrefer(SkillListData::AutoPrefer autoPrefer);
    /// The slots or a preference have changed.
    static void MakePreferSetDirty();

    void SetSkillStoneOptionForUI(bool isOn);
};
