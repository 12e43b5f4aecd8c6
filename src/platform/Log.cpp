/*
 * Writes developers' texts to stderr and to an optional reader, and counts reported exceptions and
 * passes them on.
 */
#include "platform/Log.h"

#include <cstdio>

#include "core/base/Static.h"

namespace {
Static<std::function<void(LogLevel, std::string_view)>> logReader;
Static<std::function<void(std::string_view, const std::exception&)>> failureReader;
Static<int> failures = 0;

void write(LogLevel level, const char* prefix, std::string_view text) {
#ifndef LIVE_BUILD
    // The length is given because a string_view need not end in a zero.
    std::fprintf(stderr, "%s%.*s\n", prefix, static_cast<int>(text.size()), text.data());
    if (*logReader) (*logReader)(level, text);
#else
    (void)level, (void)prefix, (void)text;
#endif
}
}  // namespace

void log(std::string_view text) {
    write(LogLevel::Note, "", text);
}
void logWarning(std::string_view text) {
    write(LogLevel::Warning, "warning: ", text);
}
void logError(std::string_view text) {
    write(LogLevel::Error, "error: ", text);
}

void setLogReader(std::function<void(LogLevel, std::string_view)> reader) {
    logReader = std::move(reader);
}

void reportFailure(std::string_view where, const std::exception& failure) {
    // Counting and the failure reader also work in the live build, where write does nothing. The
    // log comes first, so it has the text before the reader runs.
    ++*failures;
    logError(std::string(where) + ": " + failure.what());
    if (*failureReader) (*failureReader)(where, failure);
}
int failureCount() {
    return failures;
}
void setFailureReader(std::function<void(std::string_view, const std::exception&)> reader) {
    failureReader = std::move(reader);
}
