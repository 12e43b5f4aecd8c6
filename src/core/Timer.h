#pragma once
#include <cstdint>

class DateTime;

/// The game's own clock in milliseconds. Only the battle loop moves it, so that all that is timed by it
/// keeps step with the battle and stands still with it.
class Timer {
public:
    int64_t _currentTimeMs = 0;
    /// Moves in campaign battles only.
    int64_t _currentTimeMsCampaign = 0;
    /// Since the last key or touch.
    int64_t IdleTime = 0;

    void Set(int64_t currentTimeMs) { _currentTimeMs = currentTimeMs; }
    /// Counts a minute of play time whenever the clock reaches a whole one.
    void Advance(int64_t advancedTimeMs);
    void AdvanceCampaign(int64_t advancedTimeMs) { _currentTimeMsCampaign += advancedTimeMs; }
    int64_t GetCurrentTimeMs() const { return _currentTimeMs; }
    int64_t GetCurrentTimeMsCampaign() const { return _currentTimeMsCampaign; }
    int64_t GetIdleTimeMs() const { return IdleTime; }

    static double TotalMin(DateTime beforeTime, DateTime afterTime);
    static double TotalHour(DateTime beforeTime, DateTime afterTime);
};
