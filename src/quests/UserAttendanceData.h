#pragma once

class Shape;

/// How far the player has come on a board of attendance rewards.
struct UserAttendanceData {
    int category = 0;
    int index = 0;
    int rewardedDay = 0;
    bool isConfirm = false;  // seen since the last reward
    int updateTs = 0;
    void describe(Shape& shape);
};
