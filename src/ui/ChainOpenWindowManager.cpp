/*
 * Each method passes its name to NOT_BUILT and keeps no list of windows. ResolveChainOpenWindow
 * answers false for every type, so no caller learns of a chained window.
 */
#include "ui/ChainOpenWindowManager.h"

#include "platform/NotBuilt.h"

void ChainOpenWindowManager::SetUpLobbyReturnWindowList(ELobbyReturnType) {
    NOT_BUILT("ChainOpenWindowManager::SetUpLobbyReturnWindowList");
}
void ChainOpenWindowManager::RemoveWindow(windowType) {
    NOT_BUILT("ChainOpenWindowManager::RemoveWindow");
}
void ChainOpenWindowManager::StartOpenReturnLobbyWindows() {
    NOT_BUILT("ChainOpenWindowManager::StartOpenReturnLobbyWindows");
}
bool ChainOpenWindowManager::ResolveChainOpenWindow(windowType) {
    NOT_BUILT("ChainOpenWindowManager::ResolveChainOpenWindow");
    return false;
}
