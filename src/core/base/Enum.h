#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

/// Declares an enum whose names can be read and written: NAMED_ENUM(Grade, None, Rare = 3, Epic).
/// Values are numbers, earlier members, or shifts (1 << 4), and these joined by |.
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

/// An enum whose members are bits, to be joined by |.
#define FLAG_ENUM(Name, ...)                               \
    NAMED_ENUM(Name, __VA_ARGS__)                          \
    constexpr Name operator|(Name a, Name b) {             \
        return static_cast<Name>(int32_t(a) | int32_t(b)); \
    }                                                      \
    constexpr Name& operator|=(Name& a, Name b) {          \
        return a = a | b;                                  \
    }                                                      \
    /** The two share a bit. */                            \
    constexpr bool HasFlag(Name flags, Name flag) {        \
        return int32_t(flags) & int32_t(flag);             \
    }

struct EnumMember {
    std::string name;
    int32_t number;
};

namespace detail {
/// The members of one enum, read from the text of its declaration, so that no second list can go stale.
class EnumNames {
public:
    explicit EnumNames(const char* members);
    const std::vector<EnumMember>& members() const { return _members; }
    const EnumMember* find(std::string_view name) const;
    const EnumMember* find(int32_t number) const;

private:
    int32_t valueOf(std::string_view text) const;

    std::vector<EnumMember> _members;
    std::unordered_map<std::string_view, size_t> _byName;
    std::unordered_map<int32_t, size_t> _byNumber;  // the first of several names
};
template <class E>
const EnumNames& enumNames() {
    static const EnumNames names(enumMembers(E()));
    return names;
}
}  // namespace detail

/// All members in declared order.
template <class E>
const std::vector<EnumMember>& enumMembersOf() {
    return detail::enumNames<E>().members();
}

/// The member's name, or its number when it has none.
template <class E>
std::string nameOf(E value) {
    const EnumMember* member = detail::enumNames<E>().find(static_cast<int32_t>(value));
    return member ? member->name : std::to_string(static_cast<int32_t>(value));
}

/// A member by its exact name, or none.
template <class E>
std::optional<E> enumNamed(std::string_view name) {
    const EnumMember* member = detail::enumNames<E>().find(name);
    if (!member) return std::nullopt;
    return static_cast<E>(member->number);
}

template <class E>
constexpr int32_t numberOf(E value) {
    return static_cast<int32_t>(value);
}
