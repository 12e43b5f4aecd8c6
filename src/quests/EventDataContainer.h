#pragma once
#include "core/base/Enum.h"

/// The kinds of event; messages use these names.
NAMED_ENUM(EventDataType, None = -1, ChristmasTree, OnGame, EventBox, Schedule, NewUserOnGame)

/// The events of the season.
class EventDataContainer {
public:
    void InitEventManager();
    void CheckNeedDefaultUserData();
    void ResetEventData();
    bool CheckEventRedDot(EventDataType type);
};
