/*
 * Declares lookups of attendance data by two nested int keys and of its types by one, and the
 * intake of the server's list.
 */
#pragma once
#include "core/base/Dictionary.h"

struct UserAttendanceData;
struct AttendanceData;
struct AttendanceTypeData;

/// The rewards for coming back every day.
class AttendanceDataContainer {
public:
    Dictionary<int, Dictionary<int, Shared<AttendanceData>>> GetAttandanceData();
    Dictionary<int, Shared<AttendanceTypeData>> GetAttandanceTypeData();
    bool CheckHasNewAttendance();
    void ReadyToNewAttendanceData(const List<Shared<UserAttendanceData>>& serverData);
};
