#pragma once
#include "core/base/DateTime.h"
#include "core/base/Enum.h"
#include "core/base/List.h"

class Shape;

/// Contents that reset on days of their own, and how; the tables use these names.
NAMED_ENUM(ContentsResetName, Null = -1, WorldBoss, StarTower, Lab, GuildCave, GuildBattle)
NAMED_ENUM(ContentsResetType, Null = -1, Daily, Weekly)

/// On which days and at which hour of the server's clock a content resets. The hour that follows belongs to
/// its rewards.
struct ContentsResetData {
    std::string ContentName;
    std::string ResetType;
    int StartTime = 0;
    List<int> Week;  // 0 is Sunday; none means every day
    void describe(Shape& shape);

    ContentsResetName Name();
    ContentsResetType Type();
    const List<int>& WeekList();

    /// Still today's during the hour itself.
    DateTime GetNextResetDay();
    TimeSpan GetNextResetRemainTime();
    DateTime GetNextEndOnRewardDay();
    /// Negative when the hour was earlier today.
    TimeSpan GetNextEndOnRewardTime();

private:
    int DaysTo(DateTime now, int lastHour);

    ContentsResetName _name = ContentsResetName::Null;
    ContentsResetType _type = ContentsResetType::Null;
    List<int> _weekList;
};
