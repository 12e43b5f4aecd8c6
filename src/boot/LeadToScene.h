#pragma once
#include <string>

#include "platform/Routine.h"

/// Shows another scene a second after it is ready, so that the present one never flickers away on a quick
/// device.
Routine LeadToScene(std::string name);
