#include "player/RedDotManager.h"

#include "platform/NotBuilt.h"

void RedDotManager::ForceRefreshRedDot() {
    NOT_BUILT("RedDotManager::ForceRefreshRedDot");
}
void RedDotManager::ShowMailRedDot() {
    NOT_BUILT("RedDotManager::ShowMailRedDot");
}
