#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// Declares an enum whose names can be read and written: NAMED_ENUM(Grade, None, Rare = 3, Epic).
/// Inside a class it is NAMED_ENUM_IN.
#define NAMED_ENUM(Name, ...)                  \
    enum class Name : int32_t { __VA_ARGS__ }; \
    inline const char* enumMembers(Name) {     \
        return #__VA_ARGS__;                   \
    }
#define NAMED_ENUM_IN(Name, ...)               \
    enum class Name : int32_t { __VA_ARGS__ }; \
    friend const char* enumMembers(Name) {     \
        return #__VA_ARGS__;                   \
    }

struct EnumMember {
    std::string name;
    int32_t number;
};

namespace detail {
std::vector<EnumMember> readEnumMembers(const char* members);
const EnumMember* findEnumMember(const std::vector<EnumMember>& members, std::string_view name);
const EnumMember* findEnumMember(const std::vector<EnumMember>& members, int32_t number);
}  // namespace detail

/// All members in declared order.
template <class E>
const std::vector<EnumMember>& enumMembersOf() {
    static const std::vector<EnumMember> members = detail::readEnumMembers(enumMembers(E()));
    return members;
}

/// The member's name, or its number when it has none.
template <class E>
std::string nameOf(E value) {
    const EnumMember* member = detail::findEnumMember(enumMembersOf<E>(), static_cast<int32_t>(value));
    return member ? member->name : std::to_string(static_cast<int32_t>(value));
}

/// A member by its exact name, or none.
template <class E>
std::optional<E> enumNamed(std::string_view name) {
    const EnumMember* member = detail::findEnumMember(enumMembersOf<E>(), name);
    if (!member) return std::nullopt;
    return static_cast<E>(member->number);
}

template <class E>
constexpr int32_t numberOf(E value) {
    return static_cast<int32_t>(value);
}
