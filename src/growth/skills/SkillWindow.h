/*
 * Declares a component with one shared Instance and a panel to open.
 */
#pragma once
#include "core/base/Static.h"
#include "platform/Component.h"

/// The window of skills.
class SkillWindow : public Component {
public:
    static inline Static<Ref<SkillWindow>> Instance;

    void OpenSkillPanel();
};
