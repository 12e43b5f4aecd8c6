#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"

struct OperationInfo;

/// The operations that a creature will begin.
class OperationQueue {
public:
    static inline Static<List<Shared<OperationInfo>>> pendingReleaseList = New;

    static void ReleaseOperationInfo(const Shared<OperationInfo>& info);
};
