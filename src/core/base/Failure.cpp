#include "core/base/Failure.h"

#include <cxxabi.h>

void fail(const std::string& what) {
    throw Failure(what);
}

void failNone(const char* type) {
    int status = 0;
    char* name = abi::__cxa_demangle(type, nullptr, nullptr, &status);
    std::string text = std::string("used a ") + (name ? name : type) + " that is gone or was never set";
    free(name);
    throw Failure(text);
}

void failIndex(int64_t index, int64_t count) {
    throw Failure("index " + std::to_string(index) + " in a list of " + std::to_string(count));
}
