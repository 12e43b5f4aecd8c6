/*
 * Defines AccessoryData::CanAwake, which goes to NOT_BUILT, followed by false.
 */
#include "growth/equipment/AccessoryData.h"

#include "platform/NotBuilt.h"

bool AccessoryData::CanAwake() {
    NOT_BUILT("AccessoryData::CanAwake");
    return false;
}
