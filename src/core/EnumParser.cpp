/*
 * Reads an enum value from a table's text. A number is taken as it stands, without asking whether
 * a member has it; otherwise the names between the commas are looked up and their numbers
 * combined.
 */
#include "core/EnumParser.h"

#include "core/base/Failure.h"
#include "core/base/Text.h"

namespace detail {
std::optional<int32_t> parseEnumText(const EnumNames& names, std::string_view text, bool ignoreCase) {
    if (const auto number = parseInt(text)) return number;
    int32_t all = 0;
    for (const std::string& part : split(text, ",")) {
        const std::string_view name = trim(part);
        const EnumMember* member = names.find(name);
        for (const EnumMember& each : names.members()) {
            // An exact match wins; otherwise the first member that differs only in case is taken.
            if (member || !ignoreCase) break;
            if (equalsIgnoringCase(each.name, name)) member = &each;
        }
        if (!member) return std::nullopt;
        // Members 1 and 4 give 5.
        all |= member->number;
    }
    return all;
}

void failEnumText(std::string_view text) {
    fail("no member of the enum: \"" + std::string(text) + "\"");
}
}  // namespace detail
