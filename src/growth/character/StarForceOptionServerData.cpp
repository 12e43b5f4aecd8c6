/*
 * Names the fields of a star force option and of the preset that holds a list of them.
 */
#include "growth/character/StarForceOptionServerData.h"

#include "core/base/Record.h"

void StarForceOptionServerData::describe(Shape& shape) {
    shape.FIELDS(SlotNumber, OptionIndex, Value, IsLocked);
}

void DBStarForce::describe(Shape& shape) {
    shape.FIELDS(SlotIndex, OptionList, CopyData);
}
