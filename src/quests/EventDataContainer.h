#pragma once

/// The events of the season.
class EventDataContainer {
public:
    void InitEventManager();
    void CheckNeedDefaultUserData();
};
