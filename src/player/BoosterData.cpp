/*
 * Keeps the end time of one booster and derives from it whether the booster runs. The end comes
 * from the login's text or from added items; when an addition starts a booster that was not
 * running, the container is told, so that it can list it and renew its sums.
 */
#include "player/BoosterData.h"

#include "core/DateTimeCalculater.h"
#include "core/GameRoot.h"
#include "core/base/Numbers.h"
#include "core/base/Record.h"
#include "core/base/Text.h"
#include "platform/Clock.h"
#include "player/BoosterDataContainer.h"

void BoosterData::describe(Shape& shape) {
    shape.FIELDS(ItemIndex, Type, Value, Target, DurationTime);
    shape.key(ItemIndex);
    shape.refers(ItemIndex, "ItemTable");
}
static const Table<BoosterData> table("BoosterTable");

BoosterType BoosterData::EType() {
    if (eType == BoosterType::None) eType = enumNamed<BoosterType>(Type).value_or(BoosterType::None);
    return eType;
}

int BoosterData::RemainExpireTime() const {
    // An unlimited booster has no end to count down to, so once owned it reports a large fixed
    // rest.
    if (DurationTime == Unlimited) return ExpireTime != 0 ? 9'999'999 : 0;
    const TimeSpan rest = DateTimeCalculater::GetClientTimeFromJavaScriptTime(ExpireTime) - Clock::local();
    return toInt(rest.totalSeconds());
}

void BoosterData::UpdateDBData(const std::string& data) {
    if (data.empty()) return;
    const auto parts = split(data, ";");
    // "1767614400;0" gives that end time and a ReadyServer of 0; a missing or unreadable part also
    // becomes 0.
    ExpireTime = parseLong(parts[0]).value_or(0);
    ReadyServer = parts.size() > 1 ? parseLong(parts[1]).value_or(0) : 0;
}

void BoosterData::AddExpireTimeFromAddItem(int count, bool alreadyAddServer) {
    BoosterDataContainer& boosters = *GameRoot::instance->BoosterManager;
    if (DurationTime == Unlimited) {
        // Has to be read before the next line, which makes the booster active and would hide that
        // it still needs starting.
        const bool wasActive = IsActive();
        ExpireTime = -1;
        if (!wasActive) boosters.ActiveBooster(ItemIndex, false, false);
        return;
    }
    // DurationTime is in minutes: 2 items of 30 give 3600 seconds. A running booster is extended
    // from its end, a finished one starts from now.
    const int seconds = count * DurationTime * 60;
    if (IsActive()) {
        ExpireTime += seconds;
    } else {
        ExpireTime = DateTimeCalculater::GetJavaScriptTimeSpanFromDateTime(Clock::local()) + seconds;
        boosters.ActiveBooster(ItemIndex, alreadyAddServer, false);
    }
}
