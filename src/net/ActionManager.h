#pragma once
#include "core/base/Static.h"

/// Builds one request for each action of the game server.
class ActionManager {
public:
    static inline Singleton<ActionManager> instance;

    bool PlayAction_AliveSession();
    bool PlayAction_Check_Reset();
    bool PlayAction_GetServerTime();
    bool PlayAction_PlayTime();
    bool PlayAction_ApplyData_Exp();
    bool PlayAction_Booster_Active(int itemIndex, bool clientFirst);
    bool PlayAction_Booster_InActive(int itemIndex);
};
