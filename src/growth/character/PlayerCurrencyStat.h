#pragma once

/// The stat levels that gold buys.
class PlayerCurrencyStat {
public:
    static void CreateFirstStat();
};
