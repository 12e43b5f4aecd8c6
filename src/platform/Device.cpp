#include "platform/Device.h"

#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>

#include "core/base/Static.h"
#include "platform/Log.h"

namespace {
Static<std::optional<bool>> setNetworkTo;
}

bool Device::hasNetwork() {
    if (*setNetworkTo) return **setNetworkTo;
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    bool found = false;
    for (const ifaddrs* each = first; each; each = each->ifa_next) {
        const unsigned flags = each->ifa_flags;
        found |= each->ifa_addr && (flags & IFF_RUNNING) && !(flags & IFF_LOOPBACK);
    }
    freeifaddrs(first);
    return found;
}
void Device::setNetwork(bool isThere) {
    setNetworkTo = isThere;
}

int64_t Device::usedMemory() {
    const struct mallinfo2 heap = mallinfo2();
    return static_cast<int64_t>(heap.uordblks + heap.hblkhd);
}

void CrashReports::log(std::string_view text) {
    ::log("crash reports: " + std::string(text));
}
