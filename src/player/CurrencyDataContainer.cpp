/*
 * Holds one body, which only raises NOT_BUILT under its own name.
 */
#include "player/CurrencyDataContainer.h"

#include "platform/NotBuilt.h"

void CurrencyDataContainer::InitMnager() {
    NOT_BUILT("CurrencyDataContainer::InitMnager");
}
