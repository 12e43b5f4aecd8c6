#include "skill/CoolTimeManager.h"

#include "platform/NotBuilt.h"

void CoolTimeManager::ResetCooltimeTimer() {
    NOT_BUILT("CoolTimeManager::ResetCooltimeTimer");
}
