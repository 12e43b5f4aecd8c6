/*
 * Answers questions about language, network and memory from the system, and writes messages for
 * crash reports and attribution to the log. A value given to setLanguage() or setNetwork() is kept
 * for the whole program and returned before the system is asked; nothing here takes it back.
 */
#include "platform/Device.h"

#include <SDL_locale.h>
#include <ifaddrs.h>
#include <malloc.h>
#include <net/if.h>

#include "core/base/Static.h"
#include "platform/Language.h"
#include "platform/Log.h"

namespace {
Static<std::optional<bool>> setNetworkTo;
Static<std::optional<Language>> setLanguageTo;

// Chinese needs the country to choose the script: "zh" with "HK" is traditional, without a country
// simplified.
Language languageOf(std::string_view language, std::string_view country) {
    if (language == "zh") {
        return country == "TW" || country == "HK" ? Language::ChineseTraditional
                                                  : Language::ChineseSimplified;
    }
    static const std::map<std::string_view, Language> languages = {{"en", Language::English},
                                                                   {"ja", Language::Japanese},
                                                                   {"ko", Language::Korean},
                                                                   {"th", Language::Thai},
                                                                   {"vi", Language::Vietnamese}};
    const auto found = languages.find(language);
    return found == languages.end() ? Language::Unknown : found->second;
}
}  // namespace

Language Device::language() {
    if (*setLanguageTo) return **setLanguageTo;
    // SDL orders the list by preference, so the first entry decides. The list belongs to the
    // caller and holds the strings, so it is freed only after languageOf() has read them;
    // SDL_free() accepts null.
    SDL_Locale* preferred = SDL_GetPreferredLocales();
    const Language language =
        preferred && preferred->language
            ? languageOf(preferred->language, preferred->country ? preferred->country : "")
            : Language::Unknown;
    SDL_free(preferred);
    return language;
}
void Device::setLanguage(Language language) {
    setLanguageTo = language;
}

bool Device::hasNetwork() {
    if (*setNetworkTo) return **setNetworkTo;
    ifaddrs* first = nullptr;
    if (getifaddrs(&first) != 0) return false;
    bool found = false;
    for (const ifaddrs* each = first; each; each = each->ifa_next) {
        const unsigned flags = each->ifa_flags;
        // An interface counts when it has an address, is running and is not the loopback. That
        // shows a link, not that a server can be reached.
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
    // Large blocks that malloc maps on their own are missing from uordblks and are added from
    // hblkhd.
    return static_cast<int64_t>(heap.uordblks + heap.hblkhd);
}

void CrashReports::log(std::string_view text) {
    ::log("crash reports: " + std::string(text));
}
void Attribution::send(std::string_view event) {
    ::log("attribution: " + std::string(event));
}
