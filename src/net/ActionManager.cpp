#include "net/ActionManager.h"

#include "platform/NotBuilt.h"

bool ActionManager::PlayAction_AliveSession() {
    NOT_BUILT("ActionManager::PlayAction_AliveSession");
    return false;
}
bool ActionManager::PlayAction_Check_Reset() {
    NOT_BUILT("ActionManager::PlayAction_Check_Reset");
    return false;
}
bool ActionManager::PlayAction_GetServerTime() {
    NOT_BUILT("ActionManager::PlayAction_GetServerTime");
    return false;
}
bool ActionManager::PlayAction_PlayTime() {
    NOT_BUILT("ActionManager::PlayAction_PlayTime");
    return false;
}
bool ActionManager::PlayAction_ApplyData_Exp() {
    NOT_BUILT("ActionManager::PlayAction_ApplyData_Exp");
    return false;
}
bool ActionManager::PlayAction_Booster_Active(int, bool) {
    NOT_BUILT("ActionManager::PlayAction_Booster_Active");
    return false;
}
bool ActionManager::PlayAction_Booster_InActive(int) {
    NOT_BUILT("ActionManager::PlayAction_Booster_InActive");
    return false;
}
