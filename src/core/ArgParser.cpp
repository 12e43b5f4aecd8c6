/*
 * Compares whole parts between colons: 5 is in "1:5:9" but not in "15:9".
 */
#include "core/ArgParser.h"

bool ArgParser::HasValueInt(std::string_view stringValue, int32_t value) {
    const std::vector<std::string> parts = split(stringValue, ":");
    return std::find(parts.begin(), parts.end(), toText(value)) != parts.end();
}
