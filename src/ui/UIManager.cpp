#include "ui/UIManager.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(UIManager);

void UIManager::ServerConnectWait(bool, bool) {
    NOT_BUILT("UIManager::ServerConnectWait");
}
