/*
 * Works out when a content next resets and when the reward hour after it ends, from its weekdays,
 * its start hour and the server's clock. Both dates come from the same search for the next
 * matching weekday, and differ in the last hour that still counts as today and in how they treat a
 * 0 from that search. Names and weekdays from the table are converted on first use and then kept.
 */
#include "player/ContentsResetData.h"

#include "boot/ServerListDataContainer.h"
#include "core/GameRoot.h"
#include "core/base/Record.h"

void ContentsResetData::describe(Shape& shape) {
    shape.FIELDS(ContentName, ResetType, StartTime, Week);
    shape.key(ContentName, ResetType);
}
static const Table<ContentsResetData> table("ContentsResetTable");

namespace {
DateTime serverTime() {
    return GameRoot::instance->ServerListManager->GetServerTime();
}
}  // namespace

ContentsResetName ContentsResetData::Name() {
    if (_name == ContentsResetName::Null) {
        // A name that the enum does not know stays Null and is looked up again on each call.
        _name = enumNamed<ContentsResetName>(ContentName).value_or(ContentsResetName::Null);
    }
    return _name;
}
ContentsResetType ContentsResetData::Type() {
    if (_type == ContentsResetType::Null) {
        _type = enumNamed<ContentsResetType>(ResetType).value_or(ContentsResetType::Null);
    }
    return _type;
}
const List<int>& ContentsResetData::WeekList() {
    if (!_weekList) {
        if (!Week || Week.isEmpty()) Week = {0, 1, 2, 3, 4, 5, 6};
        _weekList = Week;
    }
    return _weekList;
}

/// To the next of its weekdays. Today counts up to the last hour; later it is found again in a week, as 0.
int ContentsResetData::DaysTo(DateTime now, int lastHour) {
    const int today = static_cast<int>(now.weekday());
    for (int days = 0; days <= 7; ++days) {
        if (days == 0 && now.hour() > lastHour) continue;
        // The weekday wraps at seven: on Wednesday (3) with only Monday (1) listed, days reaches
        // 5, since (3 + 5) % 7 is 1.
        if (WeekList().contains((today + days) % 7)) return days % 7;
    }
    return 6 - today;  // numbers that are no weekday mean Saturday
}

DateTime ContentsResetData::GetNextResetDay() {
    const DateTime now = serverTime();
    int days = DaysTo(now, StartTime);
    // A 0 means either that today's reset still counts or that today's weekday only comes round in
    // a week; the hour tells them apart. With only Wednesday listed and StartTime 5, Wednesday
    // 05:30 gives today at 05:00, and 06:00 gives the Wednesday after.
    if (days == 0 && now.hour() > StartTime) days = 7;
    return now.date() + TimeSpan::days(days) + TimeSpan::hours(StartTime);
}
TimeSpan ContentsResetData::GetNextResetRemainTime() {
    return GetNextResetDay() - serverTime();
}

DateTime ContentsResetData::GetNextEndOnRewardDay() {
    const DateTime now = serverTime();
    // The 0 is not turned into a week here. With only Wednesday listed and StartTime 5, Wednesday
    // 08:00 gives today at 06:00, and the remaining time is minus two hours.
    return now.date() + TimeSpan::days(DaysTo(now, StartTime + 1)) + TimeSpan::hours(StartTime + 1);
}
TimeSpan ContentsResetData::GetNextEndOnRewardTime() {
    return GetNextEndOnRewardDay() - serverTime();
}
