/*
 * Hands the name of the ad call to NOT_BUILT.
 */
#include "boot/AdsHelper.h"

#include "platform/NotBuilt.h"

void AdsHelper::StartAd() {
    NOT_BUILT("AdsHelper::StartAd");
}
