/*
 * Turns the text of an enum's declaration into a table of names and numbers that can be searched
 * both ways. The constructor evaluates the members in order, since a value may refer to earlier
 * ones, and builds the two indexes last.
 */
#include "core/base/Enum.h"

#include "core/base/Failure.h"
#include "core/base/Text.h"

namespace detail {
EnumNames::EnumNames(const char* members) {
    int32_t next = 0;
    for (const std::string& each : split(members, ",")) {
        const std::string_view member = trim(each);
        if (member.empty()) continue;
        const size_t equals = member.find('=');
        // An explicit value restarts the count: None, Rare = 3, Epic gives 0, 3, 4.
        if (equals != std::string_view::npos) next = valueOf(member.substr(equals + 1));
        _members.push_back({std::string(trim(member.substr(0, equals))), next++});
    }
    // Only now do the names stay where they are.
    for (size_t i = 0; i < _members.size(); ++i) {
        // The keys are views into _members, which must not change after this. emplace leaves a key
        // that is already there, so the first declared member wins.
        _byName.emplace(_members[i].name, i);
        _byNumber.emplace(_members[i].number, i);
    }
}

int32_t EnumNames::valueOf(std::string_view text) const {
    // Splits at the loosest operator first, as C++ binds << tighter than |: 1 | 1 << 4 is 1 | 16,
    // so 17.
    if (const auto parts = split(text, "|"); parts.size() > 1) {
        int32_t all = 0;
        for (const std::string& part : parts) all |= valueOf(part);
        return all;
    }
    if (const auto shift = split(text, "<<"); shift.size() == 2) {
        return valueOf(shift[0]) << valueOf(shift[1]);
    }
    text = trim(text);
    // The indexes are still empty while the constructor runs, so earlier members are searched here
    // directly.
    for (const EnumMember& member : _members) {
        if (member.name == text) return member.number;
    }
    const std::string number(text);
    size_t read = 0;
    // Base 0 lets stoll take 0x and octal prefixes too. Without a digit among the first two
    // characters read stays 0, and the next line fails.
    const int64_t value = number.find_first_of("0123456789") > 1 ? 0 : std::stoll(number, &read, 0);
    if (read != number.size()) fail("an enum value that is not understood: " + number);
    return static_cast<int32_t>(value);
}

const EnumMember* EnumNames::find(std::string_view name) const {
    const auto found = _byName.find(name);
    return found == _byName.end() ? nullptr : &_members[found->second];
}
const EnumMember* EnumNames::find(int32_t number) const {
    const auto found = _byNumber.find(number);
    return found == _byNumber.end() ? nullptr : &_members[found->second];
}
}  // namespace detail
