#pragma once

/// The manager of currency rows.
class CurrencyDataContainer {
public:
    void InitMnager();
};
