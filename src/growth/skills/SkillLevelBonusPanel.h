#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

class Label;

/// Three levels of owned skills add 1 to the hero's attack power. The panel shows how much that is.
class SkillLevelBonusPanel : public Component {
public:
    void describe(ComponentType& type);

    /// A skill's effective level may have changed.
    static void MakeTotalSkillLevelDirty();
    static void SetSkillLevelBonusPanelStatic();
    void SetSkillLevelBonusPanel();
    void ActiveBonusPanel();
    void LevelBonusTextOnOff(bool active);

protected:
    void onShown() override;
    void onHidden() override;

private:
    static void ApplyTotalLevel();

    static inline Static<int> cachedTotalLevel = 0;  // what the hero's bonus stands for
    static inline Static<bool> SkillLevelChanged = true;
    Ref<Label> AttackPowerValueText, TotalLevelText, TotalLevelTextOuter;
};
