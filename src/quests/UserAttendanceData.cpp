/*
 * Names the attendance record's fields to Shape, in this order.
 */
#include "quests/UserAttendanceData.h"

#include "core/base/Record.h"

void UserAttendanceData::describe(Shape& shape) {
    shape.FIELDS(category, index, rewardedDay, isConfirm, updateTs);
}
