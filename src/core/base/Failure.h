#pragma once
#include <stdexcept>
#include <string>
#include <string_view>

/// What ends the present callback: a missing key, an unreadable number, an object that is gone.
/// The game logs it and goes on with the next callback.
class Failure : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

[[noreturn]] void fail(const std::string& what);
[[noreturn]] void failNone(const char* type);
[[noreturn]] void failIndex(int64_t index, int64_t count);

/// A class as its source names it, from `typeid(T).name()`.
std::string className(const char* typeName);
