#pragma once
#include "skill/operations/OperationInfo.h"

/// An operation that waits until it is fired.
struct ReservedOperationInfo {
    Shared<::OperationInfo> OperationInfo;
    int DelayTimeMs = 0;
    int ElapsedTimeMs = 0;
    bool IsFired = false;

    bool IsReadyToFire() const { return ElapsedTimeMs >= DelayTimeMs; }
    bool IsExpired() const { return !OperationInfo || OperationInfo->Expired; }
};
