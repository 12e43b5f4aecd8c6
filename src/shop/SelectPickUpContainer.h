#pragma once

/// The pick-ups that the player chooses.
class SelectPickUpContainer {
public:
    void InitManager();
};
