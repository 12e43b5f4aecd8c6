#pragma once

/// The profile icons.
class ProfileIconContainer {
public:
    void InitManager();
};
