/*
 * Declares two methods that each return a dictionary of portals by value.
 */
#pragma once
#include "core/base/Dictionary.h"

struct PortalData;

/// The portals between stages.
class PortalDataContainer {
public:
    Dictionary<int, Shared<PortalData>> AddData();
    Dictionary<int, Shared<PortalData>> AddData2();
};
