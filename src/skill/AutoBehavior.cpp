#include "skill/AutoBehavior.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(AutoBehavior);

void AutoBehavior::onCreated() {
    NOT_BUILT("AutoBehavior::UseAutoSkill");
}
