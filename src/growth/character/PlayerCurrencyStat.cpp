/*
 * Defines the static PlayerCurrencyStat::CreateFirstStat, whose body is one NOT_BUILT call.
 */
#include "growth/character/PlayerCurrencyStat.h"

#include "platform/NotBuilt.h"

void PlayerCurrencyStat::CreateFirstStat() {
    NOT_BUILT("PlayerCurrencyStat::CreateFirstStat");
}
