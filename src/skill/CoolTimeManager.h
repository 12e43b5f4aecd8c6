#pragma once

/// How long until a creature's skills can be used again.
class CoolTimeManager {
public:
    void ResetCooltimeTimer();
};
