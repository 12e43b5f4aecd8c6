#pragma once

/// The logins that the account is linked to.
class AccountDataContainer {
public:
    void InitManager();
};
