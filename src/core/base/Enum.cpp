#include "core/base/Enum.h"

#include "core/base/Failure.h"

namespace detail {
// "None, Rare = 3, Epic": the text of the declaration itself, so no second list can go stale.
std::vector<EnumMember> readEnumMembers(const char* members) {
    std::vector<EnumMember> all;
    std::string_view rest = members;
    int32_t next = 0;
    while (!rest.empty()) {
        const size_t comma = rest.find(',');
        std::string_view member = rest.substr(0, comma);
        rest = comma == std::string_view::npos ? "" : rest.substr(comma + 1);
        const size_t from = member.find_first_not_of(' ');
        if (from == std::string_view::npos) continue;
        member = member.substr(from);
        const std::string name(member.substr(0, member.find_first_of(" =")));
        if (const size_t equals = member.find('='); equals != std::string_view::npos) {
            const std::string value(member.substr(member.find_first_not_of(' ', equals + 1)));
            size_t read = 0;
            next = static_cast<int32_t>(std::stoll(value, &read, 0));
            if (value.find_first_not_of(' ', read) != std::string::npos) fail("enum value " + value);
        }
        all.push_back({name, next++});
    }
    return all;
}

const EnumMember* findEnumMember(const std::vector<EnumMember>& members, std::string_view name) {
    for (const EnumMember& member : members) {
        if (member.name == name) return &member;
    }
    return nullptr;
}

const EnumMember* findEnumMember(const std::vector<EnumMember>& members, int32_t number) {
    const auto guess = static_cast<size_t>(number);
    if (guess < members.size() && members[guess].number == number) return &members[guess];
    for (const EnumMember& member : members) {
        if (member.number == number) return &member;
    }
    return nullptr;
}
}  // namespace detail
