#pragma once

/// The manager of currency rows. The rows themselves lie in the registry.
class CurrencyDataContainer {
public:
    void InitMnager() {}
    void GetUserCurrencyCount() {}
};
