/*
 * Throws the Failure for a message, a missing object or a bad index, and makes type names readable
 * for such messages.
 */
#include "core/base/Failure.h"

#include <cxxabi.h>

#include "core/base/Text.h"

void fail(const std::string& what) {
    throw Failure(what);
}

void failNone(const char* type) {
    fail("used a " + className(type) + " that is gone or was never set");
}

void failIndex(int64_t index, int64_t count) {
    fail("index " + std::to_string(index) + " in a list of " + std::to_string(count));
}

std::string className(const char* typeName) {
    int status = 0;
    char* const name = abi::__cxa_demangle(typeName, nullptr, nullptr, &status);
    const std::string text = name ? name : typeName;
    // The demangler allocates with malloc, so the name is freed here, once copied; free accepts
    // null.
    free(name);
    return replaceAll(text, "(anonymous namespace)::", "");
}
