#include "player/BoosterData.h"

#include "platform/NotBuilt.h"

int BoosterData::RemainExpireTime() {
    NOT_BUILT("BoosterData::RemainExpireTime");
    return 0;
}
