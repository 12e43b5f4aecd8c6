#pragma once
#include "core/base/List.h"
#include "core/base/Static.h"

class Shape;
struct UserAttendanceData;

/// How many entry keys of a kind the player has after a reset.
struct ResetKeyData {
    int key = 0;  // its item
    int count = 0;
    void describe(Shape& shape);
};

/// The server's answer to the question whether a new day, week or month has begun.
struct ResetPacketData {
    int isDailyReset = 0;
    int isWeeklyReset = 0;
    int isMonthlyReset = 0;
    int recentTime = 0;
    int64_t totalLoginCount = 0;  // 0: not sent
    List<Shared<ResetKeyData>> updateKeyData;
    List<Shared<UserAttendanceData>> attendanceInfo;
    void describe(Shape& shape);
};

/// Limits begin anew when the game server says so, never by the device's clock. The server has reset its own
/// data already; this follows on the client and renews what the windows show.
class ResetDataManager {
public:
    static inline Singleton<ResetDataManager> instance;
    static bool checkInstance() { return instance.exists(); }

    /// The moment of the last answer, in seconds on the server's clock. Things expire by it.
    int RecentTime = -1;

    /// The JSON of the answer; an empty one changes nothing.
    void ApplyAnswer(const std::string& json);
    void SetRecentTime(int time) { RecentTime = time; }
    void ResetDailyData(const List<Shared<ResetKeyData>>& keys);
    void ResetWeeklyData();
    void ResetMonthlyData();

    /// It has not expired yet.
    bool CheckExpireTime(int expireTime) const { return RecentTime < expireTime; }
    bool CheckTimeNotUseMore(int expireTime) const;
    /// A day that has begun counts.
    int RemainExpireDay(int expireTime) const;
};
