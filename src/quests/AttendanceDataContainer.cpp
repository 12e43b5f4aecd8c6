/*
 * Answers the attendance queries with fixed results. Each method passes its name to NOT_BUILT; the
 * two tables then come back as New and the check for new attendance as false.
 * ReadyToNewAttendanceData leaves its list unread.
 */
#include "quests/AttendanceDataContainer.h"

#include "platform/NotBuilt.h"

Dictionary<int, Dictionary<int, Shared<AttendanceData>>> AttendanceDataContainer::GetAttandanceData() {
    NOT_BUILT("AttendanceDataContainer::GetAttandanceData");
    return New;
}
Dictionary<int, Shared<AttendanceTypeData>> AttendanceDataContainer::GetAttandanceTypeData() {
    NOT_BUILT("AttendanceDataContainer::GetAttandanceTypeData");
    return New;
}
bool AttendanceDataContainer::CheckHasNewAttendance() {
    NOT_BUILT("AttendanceDataContainer::CheckHasNewAttendance");
    return false;
}
void AttendanceDataContainer::ReadyToNewAttendanceData(const List<Shared<UserAttendanceData>>&) {
    NOT_BUILT("AttendanceDataContainer::ReadyToNewAttendanceData");
}
