#include "core/base/BigNumber.h"

#include <algorithm>

#include "core/base/Failure.h"

namespace {
[[noreturn]] void failTooLarge() {
    fail("a number of more than " + std::to_string(BigNumber::MostGroups * BigNumber::GroupDigits) +
         " digits");
}
}  // namespace

BigNumber BigNumber::fromLong(int64_t value) {
    if (value < 0) fail("a negative big number " + std::to_string(value));
    return fromGroups({static_cast<int32_t>(value % GroupSize),
                       static_cast<int32_t>(value / GroupSize % GroupSize),
                       static_cast<int32_t>(value / GroupSize / GroupSize)});
}

BigNumber BigNumber::fromGroups(const int32_t* groups, int count) {
    while (count > 1 && groups[count - 1] == 0) --count;
    if (count > MostGroups) failTooLarge();
    BigNumber number;
    number._count = count;
    for (int i = 0; i < count; ++i) {
        if (groups[i] < 0 || groups[i] >= GroupSize) fail("a group of digits " + std::to_string(groups[i]));
        number._groups[i] = groups[i];
    }
    return number;
}

BigNumber operator+(const BigNumber& a, const BigNumber& b) {
    BigNumber sum;
    const int count = std::max({a._count, b._count, 1});
    int32_t carry = 0;
    for (int i = 0; i < count; ++i) {
        const int32_t group = a._groups[i] + b._groups[i] + carry;
        carry = group >= BigNumber::GroupSize;
        sum._groups[i] = group - carry * BigNumber::GroupSize;
    }
    sum._count = count + carry;
    if (carry) {
        if (count == BigNumber::MostGroups) failTooLarge();
        sum._groups[count] = 1;
    }
    return sum;
}

BigNumber operator-(const BigNumber& a, const BigNumber& b) {
    BigNumber rest;
    if (a <= b) return rest;
    int32_t borrow = 0;
    for (int i = 0; i < a._count; ++i) {
        const int32_t group = a._groups[i] - b._groups[i] - borrow;
        borrow = group < 0;
        rest._groups[i] = group + borrow * BigNumber::GroupSize;
        if (rest._groups[i]) rest._count = i + 1;
    }
    return rest;
}

BigNumber BigNumber::shifted(int groups) const {
    if (isZero()) return *this;
    if (groups < 0 || _count + groups > MostGroups) failTooLarge();
    BigNumber number;
    number._count = _count + groups;
    std::copy_n(_groups.begin(), _count, number._groups.begin() + groups);
    return number;
}

std::strong_ordering operator<=>(const BigNumber& a, const BigNumber& b) {
    if (a._count != b._count) return a._count <=> b._count;
    for (int i = a._count - 1; i >= 0; --i) {
        if (a._groups[i] != b._groups[i]) return a._groups[i] <=> b._groups[i];
    }
    return std::strong_ordering::equal;
}

std::string BigNumber::toText() const {
    char digits[MostGroups * GroupDigits];
    char* const end = digits + sizeof digits;
    char* first = end;
    for (int i = 0; i < _count; ++i) {
        int32_t group = _groups[i];
        for (int digit = 0; digit < GroupDigits; ++digit, group /= 10)
            *--first = static_cast<char>('0' + group % 10);
    }
    while (end - first > 1 && *first == '0') ++first;
    return {first, end};
}
