#pragma once

/// What players show of themselves.
class UserInfoDataContainer {
public:
    void InitManager();
};
