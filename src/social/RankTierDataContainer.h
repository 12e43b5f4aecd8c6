#pragma once

/// The pictures of ranks and tiers.
class RankTierDataContainer {
public:
    void InitManager();
};
